import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { Icon } from "@/design/Icon";
import { H6 } from "@/design/Text";
import type { ConsentData } from "@/features/fims/api/records";

/** What the site gets to know. */
export const FimsClaimsList = ({ claims }: { claims: ConsentData["user_metadata"] }) => {
  const theme = useZelvoTheme();
  return (
    <View style={[styles.box, { backgroundColor: ZelvoColors[theme["appBackground-secondary"]] }]}>
      {claims.map(({ display_name, name }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a site may ask for a thing twice, and they never move
        <Fragment key={index}>
          {index > 0 && <Divider />}
          <ClaimListItem label={display_name || name || ""} />
        </Fragment>
      ))}
    </View>
  );
};

const ClaimListItem = ({ label }: { label: string }) => {
  const theme = useZelvoTheme();
  return (
    <View accessible style={styles.row}>
      <H6 style={styles.label}>{label}</H6>
      <View aria-hidden>
        <Icon name="checkTickBig" size={24} color={theme["icon-decorative"]} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { borderRadius: 8, borderCurve: "continuous", paddingHorizontal: 24 },
  row: { flexDirection: "row", alignItems: "center", columnGap: 16, paddingVertical: 16 },
  label: { flex: 1 }
});

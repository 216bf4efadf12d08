import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { Icon } from "@/design/Icon";
import { H6, LabelSmall } from "@/design/Text";
import { getSafeText, type LabelledClaim } from "@/features/dorvan/api/claims";
import { getClaimDisplayValue } from "@/features/dorvan/claimTexts";
import { I18n } from "@/i18n/engine";

interface RequestedClaim {
  readonly claim: LabelledClaim;
  /** the document that has it */
  readonly source: string;
}

const linesOf = (claim: LabelledClaim) =>
  [getClaimDisplayValue(claim)].flat().filter(line => line.trim() !== "");

/** The data that the citizen is about to share. */
export const DorvanRequestedClaimsList = ({ items }: { items: ReadonlyArray<RequestedClaim> }) => {
  const theme = useZelvoTheme();
  return (
    <View style={[styles.box, { backgroundColor: ZelvoColors[theme["appBackground-secondary"]] }]}>
      {items
        .filter(({ claim }) => linesOf(claim).length > 0)
        .map((item, index) => (
          <Fragment key={item.claim.id}>
            {index > 0 && <Divider />}
            <RequestedClaimItem {...item} />
          </Fragment>
        ))}
    </View>
  );
};

const RequestedClaimItem = ({ claim, source }: RequestedClaim) => {
  const theme = useZelvoTheme();
  return (
    <View accessible style={styles.row}>
      <View style={styles.texts}>
        {linesOf(claim).map((line, index) => (
          // an issuer may list a category twice
          // biome-ignore lint/suspicious/noArrayIndexKey: lines never move
          <H6 key={index}>{getSafeText(line)}</H6>
        ))}
        <LabelSmall weight="Regular" color={theme["textBody-tertiary"]}>
          {I18n.t("features.dorvan.generic.dataSource.single", { credentialSource: source })}
        </LabelSmall>
      </View>
      <View aria-hidden>
        <Icon name="checkTickBig" size={24} color={theme["icon-decorative"]} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { borderRadius: 8, borderCurve: "continuous", paddingHorizontal: 24 },
  row: { flexDirection: "row", alignItems: "center", columnGap: 16, paddingVertical: 16 },
  texts: { flex: 1 }
});

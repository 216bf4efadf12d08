import { StyleSheet, View } from "react-native";
import { Badge, type BadgeProps } from "@/design/Badge";
import { ZelvoStyles } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { H6, LabelSmall } from "@/design/Text";
import type { SignatureRequestListView } from "@/features/kesto/api/records";
import { I18n } from "@/i18n/engine";
import { localeDateFormat } from "@/i18n/locale";
import { Pressable } from "@/platform/Pressable";

const badgeOf = (status: SignatureRequestListView["status"]): BadgeProps => {
  switch (status) {
    case "WAIT_FOR_SIGNATURE":
      return { variant: "blue", text: I18n.t("features.kesto.requests.signingInProgress") };
    case "SIGNED":
      return { variant: "turquoise", text: I18n.t("features.kesto.requests.signed") };
    default:
      return {
        variant: "error",
        outline: true,
        text: I18n.t("features.kesto.requests.notAvailable")
      };
  }
};

interface SignatureRequestItemProps {
  item: SignatureRequestListView;
  onPress: () => void;
}

export const SignatureRequestItem = ({
  item: { id, dossier_title, status, created_at },
  onPress
}: SignatureRequestItemProps) => (
  <>
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.row}>
      <View style={styles.heading}>
        <H6 style={ZelvoStyles.flex}>{dossier_title}</H6>
        <Badge {...badgeOf(status)} />
      </View>
      {/* beside the badge there is no room for an id */}
      <LabelSmall weight="Regular" color={useZelvoTheme()["textBody-tertiary"]}>
        {I18n.t("features.kesto.requests.itemSubtitle", {
          date: localeDateFormat(created_at, I18n.t("global.dateFormats.shortFormat")),
          time: localeDateFormat(created_at, I18n.t("global.dateFormats.timeFormat")),
          id
        })}
      </LabelSmall>
    </Pressable>
    <Divider />
  </>
);

const styles = StyleSheet.create({
  row: { paddingVertical: 16 },
  heading: { flexDirection: "row", alignItems: "center", columnGap: 16 }
});

import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoBadgeHSpacing, ZelvoBadgeRadius, ZelvoBadgeVSpacing } from "@/design/constants";
import { useZelvoExperimentalDesign } from "@/design/contexts";
import { BaseTypography } from "@/design/Typography";
import { CredentialType } from "@/features/dorvan/api/credential";
import { I18n } from "@/i18n/engine";

/** text and ground */
const colors: Readonly<Record<string, readonly [string, string]>> = {
  [CredentialType.DRIVING_LICENSE]: ["#5E303E", "#FADCF5"],
  [CredentialType.EUROPEAN_DISABILITY_CARD]: ["#01527F", "#E8EEF4"],
  [CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD]: ["#032D5C", "#ABD8F2"]
};

/** Says that this is only the digital version of a document. The identity has no such badge. */
export const DorvanDigitalVersionBadge = memo(({ credentialType }: { credentialType: string }) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const found = colors[credentialType];
  if (!found) {
    return null;
  }
  const [color, backgroundColor] = found;
  return (
    <View style={[styles.pill, { backgroundColor }]}>
      <BaseTypography
        font="ReadexPro"
        weight="Regular"
        allowFontScaling={isExperimental}
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[styles.text, { color }]}
      >
        {I18n.t("features.dorvan.card.digital")}
      </BaseTypography>
    </View>
  );
});

const styles = StyleSheet.create({
  pill: {
    position: "absolute",
    bottom: 16,
    right: 2,
    borderTopLeftRadius: ZelvoBadgeRadius,
    borderBottomLeftRadius: ZelvoBadgeRadius,
    paddingHorizontal: ZelvoBadgeHSpacing,
    paddingVertical: ZelvoBadgeVSpacing
  },
  text: { fontSize: 12, lineHeight: 16, textTransform: "uppercase" }
});

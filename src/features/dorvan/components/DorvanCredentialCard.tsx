/** A document as the wallet shows it. Who shows it says where a press leads. */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { useZelvoExperimentalDesign } from "@/design/contexts";
import { Tag } from "@/design/Tag";
import { BaseTypography } from "@/design/Typography";
import type { CredentialStatus } from "@/features/dorvan/api/credential";
import {
  getCredentialNameFromType,
  getThemeColorByCredentialType
} from "@/features/dorvan/credentialLooks";
import { LightCard } from "@/features/wallet/components/LightCard";
import { I18n } from "@/i18n/engine";
import { DocumentPaper } from "./DocumentPaper";
import { DorvanDigitalVersionBadge } from "./DorvanDigitalVersionBadge";

const borderColors = {
  valid: "white",
  expiring: "warning-700",
  expired: "error-600",
  pending: "info-700"
} as const satisfies Record<CredentialStatus, ZelvoColor>;

const tags = {
  expiring: { variant: "warning" },
  expired: { variant: "error" },
  pending: {
    variant: "customIcon",
    customIconProps: { iconName: "infoFilled", iconColor: "info-700" }
  }
} as const satisfies Record<string, ComponentProps<typeof Tag>>;

interface DorvanCredentialCardProps {
  credentialType: string;
  status?: CredentialStatus;
  /** only its top */
  isPreview?: boolean;
  /** at most; if not given, the name is whole */
  nameLines?: number;
}

export const DorvanCredentialCard = ({
  credentialType,
  status = "valid",
  isPreview = false,
  nameLines = isPreview ? 2 : undefined
}: DorvanCredentialCardProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const isActive = status === "valid";
  return (
    <View style={isPreview && styles.preview}>
      <LightCard style={styles.card}>
        <DocumentPaper
          credentialType={credentialType}
          isInactive={!isActive}
          width={320}
          height={200}
          // beside the lines of a long name, between the tag and the badge
          emblemPlace={{ x: 200, y: 66, size: 90 }}
        />
        <View style={styles.header}>
          <BaseTypography
            weight="Semibold"
            allowFontScaling={isExperimental}
            numberOfLines={nameLines}
            style={[
              styles.name,
              {
                color: isActive
                  ? getThemeColorByCredentialType(credentialType).textColor
                  : ZelvoColors["grey-700"]
              }
            ]}
          >
            {getCredentialNameFromType(credentialType)}
          </BaseTypography>
          {status !== "valid" && (
            <Tag {...tags[status]} text={I18n.t(`features.dorvan.card.status.${status}`)} />
          )}
        </View>
        <DorvanDigitalVersionBadge credentialType={credentialType} />
        <View
          style={[styles.border, { borderColor: ZelvoColors[borderColors[status]] }]}
          pointerEvents="none"
        />
      </LightCard>
    </View>
  );
};

const RADIUS = 8;

const styles = StyleSheet.create({
  preview: { aspectRatio: 4.5, overflow: "hidden" },
  card: { aspectRatio: 1.6, borderRadius: RADIUS, overflow: "hidden" },
  header: {
    position: "absolute",
    top: 14,
    left: 16,
    right: 16,
    flexDirection: "row",
    columnGap: 16
  },
  name: { flex: 1, fontSize: 16, lineHeight: 20, textTransform: "uppercase" },
  border: { ...StyleSheet.absoluteFill, borderWidth: 2, borderRadius: RADIUS }
});

import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { Icon } from "@/design/Icon";
import { HSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { ActivityIndicator } from "@/ui/classic/ActivityIndicator";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { H5, Label } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";

interface SectionCardProps {
  label: string;
  /** "refresh" once something is known, "show" before */
  status: "loading" | "refresh" | "show";
  accessibilityLabel: string;
  accessibilityHint: string;
  onPress: () => void;
}

/** The first of a stack of cards on the wallet's home: a press loads the others. */
export const SectionCardComponent = ({ label, status, ...button }: SectionCardProps) => {
  const isLoading = status === "loading";
  return (
    <TouchableDefaultOpacity
      {...button}
      accessible
      accessibilityRole="button"
      aria-busy={isLoading}
      disabled={isLoading}
      style={styles.card}
    >
      <View style={[ZelvoStyles.rowSpaceBetween, ZelvoStyles.alignCenter]}>
        <H5 color="white" numberOfLines={1} style={styles.label}>
          {label}
        </H5>
        {isLoading ? (
          <View aria-hidden>
            <ActivityIndicator size="small" color={ZelvoColors.white} />
          </View>
        ) : (
          <View style={[ZelvoStyles.row, ZelvoStyles.alignCenter]}>
            <Label color="white" fontSize="small">
              {I18n.t(`wallet.newPaymentMethod.${status}`).toUpperCase()}
            </Label>
            <HSpacer size={4} />
            <Icon name={status === "refresh" ? "reload" : "chevronRight"} size={16} color="white" />
          </View>
        )}
      </View>
    </TouchableDefaultOpacity>
  );
};

const styles = StyleSheet.create({
  // what follows covers its lower part
  card: {
    height: 88,
    marginBottom: -38,
    padding: 16,
    borderRadius: 8,
    backgroundColor: ZelvoColors.bluegrey,
    transform: [{ perspective: 1200 }, { rotateX: "-20deg" }, { scaleX: 0.99 }]
  },
  label: { flexShrink: 1, paddingRight: 16 }
});

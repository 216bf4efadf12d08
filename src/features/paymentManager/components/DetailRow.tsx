import { StyleSheet, View } from "react-native";
import { Body, H3 } from "@/ui/classic/Text";
import { useGroundColors, ZelvoStyles } from "@/ui/classic/theme";

interface DetailRowProps {
  label: string;
  value: string;
  /** the sum of those above */
  isTotal?: boolean;
}

export const DetailRow = ({ label, value, isTotal = false }: DetailRowProps) => {
  const color = useGroundColors()("bluegreyDark");
  return (
    <View style={[ZelvoStyles.rowSpaceBetween, styles.row]}>
      {isTotal ? (
        <>
          <H3 weight="Bold" color={color} style={styles.label}>
            {label}
          </H3>
          <H3 weight="Bold" color={color}>
            {value}
          </H3>
        </>
      ) : (
        <>
          <Body style={styles.label}>{label}</Body>
          <Body selectable weight="Semibold" color={color} style={styles.value}>
            {value}
          </Body>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { gap: 16, paddingVertical: 4 },
  label: { flexShrink: 1 },
  value: { flexShrink: 1, textAlign: "right" }
});

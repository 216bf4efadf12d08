import { StyleSheet, View } from "react-native";
import { RawCheckBox, TouchableDefaultOpacity } from "@/ui/classic/controls";
import { H4, LabelSmall } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";

export const UnsubscriptionCheckListItem = ({
  title,
  subtitle,
  checked,
  onValueChange
}: {
  title: string;
  subtitle: string;
  checked: boolean;
  onValueChange: (checked: boolean) => void;
}) => {
  const onGround = useGroundColors();
  return (
    <TouchableDefaultOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={`${title}. ${subtitle}`}
      aria-checked={checked}
      onPress={() => onValueChange(!checked)}
      style={styles.row}
    >
      <View style={styles.text}>
        <H4>{title}</H4>
        <LabelSmall weight="Regular" color={onGround("bluegrey")}>
          {subtitle}
        </LabelSmall>
      </View>
      {/* the row itself is the control */}
      <View aria-hidden style={styles.box}>
        <RawCheckBox disabled checked={checked} />
      </View>
    </TouchableDefaultOpacity>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", columnGap: 16, paddingVertical: 16 },
  text: { flex: 1, rowGap: 4 },
  box: { pointerEvents: "none" }
});

import { StyleSheet, View } from "react-native";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { HStack } from "@/design/Stack";
import { H4 } from "@/design/Text";
import type { ProductCategory } from "@/features/bonus/api/merchants";
import { RawCheckBox, TouchableDefaultOpacity } from "@/ui/classic/controls";
import { useGroundColors } from "@/ui/classic/theme";

export const CategoryCheckbox = ({
  text,
  icon,
  value,
  checked,
  onPress
}: {
  text: string;
  icon: ZelvoIcon;
  value: ProductCategory;
  checked: boolean;
  onPress: (value: ProductCategory) => void;
}) => {
  const onGround = useGroundColors();
  return (
    <TouchableDefaultOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={text}
      aria-checked={checked}
      onPress={() => onPress(value)}
      style={styles.row}
    >
      <HStack space={16} style={styles.name}>
        <Icon name={icon} size={20} color={onGround("bluegrey")} />
        <H4 weight="Regular" style={styles.text}>
          {text.toUpperCase()}
        </H4>
      </HStack>
      {/* the row itself is the control */}
      <View aria-hidden style={styles.box}>
        <RawCheckBox disabled checked={checked} />
      </View>
    </TouchableDefaultOpacity>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingVertical: 16 },
  name: { flex: 1, alignItems: "center" },
  text: { flexShrink: 1 },
  box: { pointerEvents: "none" }
});

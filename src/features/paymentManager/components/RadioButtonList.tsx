/** One of several to choose; who shows the list holds the choice. */
import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { Icon } from "@/design/Icon";
import { Pressable } from "@/platform/Pressable";
import { calculateSlop } from "@/ui/classic/controls";
import { ItemSeparatorComponent } from "@/ui/classic/rows";
import { Body } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";

interface RadioItem<Id extends string> {
  readonly id: Id;
  readonly body: string | ReactElement;
  /** what a screen reader says, for a body that is drawn */
  readonly accessibilityLabel?: string;
}

interface RadioButtonListProps<Id extends string> {
  items: ReadonlyArray<RadioItem<Id>>;
  selectedItem?: Id;
  onPress: (id: Id) => void;
  rightSideSelection?: boolean;
  bordered?: boolean;
}

const ICON_SIZE = 24;
const slop = calculateSlop(ICON_SIZE);

export const RadioButtonList = <Id extends string>({
  items,
  selectedItem,
  onPress,
  rightSideSelection = false,
  bordered = false
}: RadioButtonListProps<Id>) => {
  const onGround = useGroundColors();
  return (
    <View accessibilityRole="radiogroup">
      {items.map(({ id, body, accessibilityLabel }) => {
        const isSelected = id === selectedItem;
        const select = () => onPress(id);
        return (
          <View key={id}>
            <View style={[styles.row, rightSideSelection && styles.reversed]}>
              <Pressable
                accessibilityRole="radio"
                aria-checked={isSelected}
                accessibilityLabel={typeof body === "string" ? body : accessibilityLabel}
                hitSlop={slop}
                onPress={select}
              >
                <Icon
                  name={isSelected ? "legRadioOn" : "legRadioOff"}
                  size={ICON_SIZE}
                  color={isSelected ? "blue" : onGround("bluegrey")}
                />
              </Pressable>
              {/* screen readers hear a text from the radio button; any other content speaks for itself */}
              <Pressable accessible={false} tabIndex={-1} onPress={select} style={styles.body}>
                {typeof body === "string" ? <Body aria-hidden>{body}</Body> : body}
              </Pressable>
            </View>
            {bordered && <ItemSeparatorComponent noPadded />}
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16 },
  reversed: { flexDirection: "row-reverse" },
  body: { flex: 1, minHeight: 56, justifyContent: "center", paddingVertical: 12 }
});

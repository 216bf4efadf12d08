/** Further rows of the older lists, and the rule between them. */
import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { Pressable } from "@/platform/Pressable";
import { BadgeComponent, ZelvoBadge } from "./badges";
import { TouchableDefaultOpacity, type TouchableProps } from "./controls";
import { Body, H3, H4, H5, Label } from "./Text";
import { themeVariables, useGroundColors, ZelvoStyles } from "./theme";

const ICON_SIZE = 24;

interface DetailedlistItemComponentProps extends TouchableProps {
  /** top left and top right */
  text11: string;
  text12: string;
  text2: string;
  text3: string;
  isNew?: boolean;
  isPaid?: boolean;
  isSelectionModeEnabled?: boolean;
  isItemSelected?: boolean;
  onPressItem?: () => void;
  onLongPressItem?: () => void;
  children?: ReactNode;
}

export const DetailedlistItemComponent = memo(
  ({
    text11,
    text12,
    text2,
    text3,
    isNew = false,
    isPaid = false,
    isSelectionModeEnabled = false,
    isItemSelected = false,
    onPressItem,
    onLongPressItem,
    children,
    ...touchable
  }: DetailedlistItemComponentProps) => {
    const onGround = useGroundColors();
    const selection = isItemSelected ? "legCheckOn" : "legCheckOff";
    return (
      <TouchableDefaultOpacity
        onPress={onPressItem}
        onLongPress={onLongPressItem}
        style={styles.detailed}
        {...touchable}
      >
        <View style={ZelvoStyles.row}>
          <H5 style={ZelvoStyles.flex}>{text11}</H5>
          <Label weight="Bold" color={onGround("bluegrey")}>
            {text12}
          </Label>
        </View>
        <Body>{text2}</Body>
        <VSpacer size={4} />
        <View style={ZelvoStyles.rowSpaceBetween}>
          <View style={styles.name}>
            {isNew && (
              <View style={styles.nameDot}>
                <BadgeComponent />
              </View>
            )}
            <H3 numberOfLines={2} style={styles.shrinking}>
              {text3}
            </H3>
          </View>
          <View style={styles.end}>
            {isPaid && <ZelvoBadge text={I18n.t("messages.badge.paid")} color="aqua" />}
            <Icon
              name={isSelectionModeEnabled ? selection : "chevronRightListItem"}
              size={ICON_SIZE}
              color="blue"
            />
          </View>
        </View>
        {children}
      </TouchableDefaultOpacity>
    );
  }
);

interface OrderOptionProps<Value extends string> {
  text: string;
  value: Value;
  checked: boolean;
  onPress: (value: Value) => void;
}

export const OrderOption = <Value extends string>({
  text,
  value,
  checked,
  onPress
}: OrderOptionProps<Value>) => {
  const onGround = useGroundColors();
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={checked}
      onPress={() => onPress(value)}
      style={styles.option}
    >
      <H4
        weight={checked ? "Semibold" : "Regular"}
        color={onGround("bluegreyDark")}
        style={styles.shrinking}
      >
        {text}
      </H4>
      <Icon
        name={checked ? "legRadioOn" : "legRadioOff"}
        size={ICON_SIZE}
        color={checked ? "blue" : onGround("bluegrey")}
      />
    </Pressable>
  );
};

export const ItemSeparatorComponent = memo(
  ({ bold = false, noPadded = false }: { bold?: boolean; noPadded?: boolean }) => (
    <View
      style={{
        height: bold ? 2 : StyleSheet.hairlineWidth,
        marginHorizontal: noPadded ? 0 : themeVariables.contentPadding,
        backgroundColor: ZelvoColors[useGroundColors()("bluegreyLight")]
      }}
    />
  )
);

const styles = StyleSheet.create({
  detailed: { paddingVertical: themeVariables.spacerHeight },
  name: { flexDirection: "row", flex: 1, minHeight: 24 },
  nameDot: { marginTop: 6.5, marginRight: 8 },
  end: { flexDirection: "row", alignItems: "center" },
  shrinking: { flexShrink: 1 },
  option: {
    flexDirection: "row",
    justifyContent: "space-between",
    alignItems: "center",
    paddingVertical: 12
  }
});

import { StyleSheet, View } from "react-native";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { AnimatedRadio } from "@/design/Radio";
import { useOwnSelection } from "@/design/Selection";
import { HSpacer } from "@/design/Spacers";
import { H6, LabelSmall, LabelSmallAlt } from "@/design/Text";
import { PressableListItemBase } from "./parts";

export interface ListItemRadioWithAmountProps {
  label: string;
  formattedAmountString: string;
  selected?: boolean;
  onValueChange?: (value: boolean) => void;
  accessibilityLabel?: string;
  isSuggested?: boolean;
  suggestReason?: string;
}

/** One of several offers. */
export const ListItemRadioWithAmount = ({
  label,
  formattedAmountString,
  selected,
  onValueChange,
  accessibilityLabel,
  isSuggested = false,
  suggestReason
}: ListItemRadioWithAmountProps) => {
  const theme = useZelvoTheme();
  const isDark = useIsDark();
  const suggestionColor = isDark ? "hanPurple-250" : "hanPurple-500";
  const { isChecked, toggle } = useOwnSelection(selected, onValueChange);
  return (
    <PressableListItemBase
      accessibilityRole="radio"
      aria-checked={isChecked}
      accessibilityLabel={accessibilityLabel}
      onPress={toggle}
    >
      <View style={styles.shrinking}>
        <LabelSmallAlt numberOfLines={1} color={theme["textBody-default"]}>
          {label}
        </LabelSmallAlt>
        {isSuggested && (
          <View style={styles.suggestion}>
            <Icon name="sparkles" size={16} color={suggestionColor} />
            <HSpacer size={4} />
            <LabelSmall weight="Regular" color={suggestionColor}>
              {suggestReason}
            </LabelSmall>
          </View>
        )}
      </View>
      <View style={styles.end}>
        <HSpacer size={8} />
        <H6 color={theme["interactiveElem-default"]}>{formattedAmountString}</H6>
        <HSpacer size={8} />
        <AnimatedRadio checked={isChecked} />
      </View>
    </PressableListItemBase>
  );
};

const styles = StyleSheet.create({
  shrinking: { flexShrink: 1 },
  suggestion: { flexDirection: "row", alignItems: "center", marginTop: 4 },
  end: { flexDirection: "row", alignItems: "center", pointerEvents: "none" }
});

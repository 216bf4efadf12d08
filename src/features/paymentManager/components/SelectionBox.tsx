/** Something that was chosen, and the way to choose again. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { H4, LabelSmall } from "@/ui/classic/Text";
import { useGroundColors, ZelvoStyles } from "@/ui/classic/theme";

/**
 * Only the two texts are required. Without ctaText the box ends after them, and without a logo the
 * texts start at the edge of the padding.
 */
interface SelectionBoxProps {
  logo?: ReactNode;
  mainText: string;
  subText: string;
  ctaText?: string;
  onPress?: () => void;
  /** makes it one element for screen readers */
  accessibilityLabel?: string;
}

/**
 * onPress decides whether this is a control at all: without it the touchable is disabled and has
 * no button role, so the same box can merely display a choice. Without accessibilityLabel it isn't
 * grouped, and the texts inside remain separate elements.
 */
export const SelectionBox = ({
  logo,
  mainText,
  subText,
  ctaText,
  onPress,
  accessibilityLabel
}: SelectionBoxProps) => {
  // Maps a colour's name to the one for the current ground, so the border needs a further lookup
  // in ZelvoColors while LabelSmall takes the name itself.
  const onGround = useGroundColors();
  return (
    <TouchableDefaultOpacity
      accessible={accessibilityLabel !== undefined}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={onPress && "button"}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.box, { borderColor: ZelvoColors[onGround("bluegreyLight")] }]}
    >
      {logo}
      <View style={ZelvoStyles.flex}>
        <H4 numberOfLines={1}>{mainText}</H4>
        <LabelSmall numberOfLines={1} weight="Regular" color={onGround("bluegrey")}>
          {subText}
        </LabelSmall>
      </View>
      {ctaText !== undefined && <LabelSmall weight="Semibold">{ctaText}</LabelSmall>}
    </TouchableDefaultOpacity>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8
  }
});

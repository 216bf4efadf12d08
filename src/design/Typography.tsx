/** What every type style of the design system is made of. */
import type { KeyboardEvent, ReactNode, Ref } from "react";
import type { TextProps, TextStyle } from "react-native";
import { Text } from "@/platform/Text";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { ZelvoVisualCostants } from "./constants";
import { makeFontStyleObject, type ZelvoFontFamily, type ZelvoFontWeight } from "./fonts";

interface WeightColor {
  readonly weight: ZelvoFontWeight;
  readonly color: ZelvoColor;
}

/** What a screen may say of a text. */
export interface TypographicStyleProps extends Omit<TextProps, "children"> {
  color?: ZelvoColor;
  weight?: ZelvoFontWeight;
  children?: ReactNode;
  ref?: Ref<Text>;
}

export interface TypographyProps extends TypographicStyleProps {
  font?: ZelvoFontFamily;
  fontStyle?: TextStyle;
  defaultWeight?: ZelvoFontWeight;
  defaultColor?: ZelvoColor;
  /** replaces the defaults */
  weightColorFactory?: (weight?: ZelvoFontWeight, color?: ZelvoColor) => WeightColor;
}

export const calculateWeightColor = (
  defaultWeight: ZelvoFontWeight,
  defaultColor: ZelvoColor,
  weight?: ZelvoFontWeight,
  color?: ZelvoColor
): WeightColor => ({ weight: weight ?? defaultWeight, color: color ?? defaultColor });

/** In a browser, keys don't press a text by themselves; a button around it must not hear them. */
const pressByKey = {
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    const isButton = event.currentTarget.getAttribute("role") === "button";
    if (event.key === "Enter" || (event.key === " " && isButton)) {
      event.preventDefault();
      event.stopPropagation();
      event.currentTarget.click();
    }
  }
};

export const BaseTypography = ({
  font,
  fontStyle,
  weight,
  color,
  style,
  children,
  ...text
}: Omit<TypographyProps, "defaultWeight" | "defaultColor" | "weightColorFactory">) => (
  <Text
    maxFontSizeMultiplier={ZelvoVisualCostants.maxFontSizeMultiplier}
    {...text}
    {...(text.onPress && pressByKey)}
    style={[
      makeFontStyleObject(weight, fontStyle?.fontStyle === "italic", font),
      fontStyle,
      color && { color: ZelvoColors[color] },
      style
    ]}
  >
    {children}
  </Text>
);

export const useTypographyFactory = (
  { defaultWeight, defaultColor, weightColorFactory, weight, color, ...props }: TypographyProps,
  ref?: Ref<Text>
) => {
  const resolved = weightColorFactory
    ? weightColorFactory(weight, color)
    : calculateWeightColor(defaultWeight ?? "Regular", defaultColor ?? "black", weight, color);
  return (
    <BaseTypography
      {...props}
      weight={weight ?? resolved.weight}
      color={color ?? resolved.color}
      ref={ref ?? props.ref}
    />
  );
};

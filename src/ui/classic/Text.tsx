/** The older screens' type styles. A caller's style places a text; its size, font and colour stay. */
import type { TextStyle } from "react-native";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { fontSizeMapping, type LabelSize } from "@/design/Text";
import { BaseTypography as Base, type TypographicStyleProps } from "@/design/Typography";
import { type Font, type FontWeight, makeFontStyleObject } from "./fonts";
import { useGroundColors } from "./theme";

/**
 * `weight` is replaced by the weights that the fonts of this folder know.
 */
export interface TextProps extends Omit<TypographicStyleProps, "weight"> {
  weight?: FontWeight;
  isItalic?: boolean;
}

/**
 * What a type style decides for itself. The named styles below set it after spreading the caller's
 * props, so theirs wins.
 */
interface TypeStyle {
  font?: Font;
  fontStyle?: TextStyle;
}

/**
 * Fills in whatever the caller left out; the default colour may depend on the weight.
 */
type WeightColorRule = (
  weight?: FontWeight,
  color?: ZelvoColor
) => { weight: FontWeight; color: ZelvoColor };

/**
 * In a style array the later entry wins, so the caller's `style` goes first: `{ fontSize: 40,
 * marginTop: 8 }` on an H3 keeps its margin but is drawn at 18. Without a `color` no colour is set
 * here. `allowFontScaling` stands before the spread, so a caller can still turn it on.
 */
export const BaseTypography = ({
  font,
  fontStyle,
  weight,
  color,
  isItalic,
  style,
  ...text
}: TextProps & TypeStyle) => (
  <Base
    allowFontScaling={false}
    {...text}
    style={[
      style,
      fontStyle,
      makeFontStyleObject(weight, isItalic, font),
      color && { color: ZelvoColors[color] }
    ]}
  />
);

/**
 * Has to be called as a hook, unconditionally and while rendering, because it reads the ground
 * colours. It returns the finished element, which is why the components below are nothing but a
 * call to it.
 */
export const useTypographyFactory = ({
  weightColorFactory,
  weight,
  color,
  ...props
}: TextProps & TypeStyle & { weightColorFactory: WeightColorRule }) => {
  const onGround = useGroundColors();
  // A colour the caller names is drawn as it is; only a default goes through `onGround`.
  const resolved = weightColorFactory(weight, color);
  return (
    <BaseTypography {...props} weight={resolved.weight} color={color ?? onGround(resolved.color)} />
  );
};

/**
 * A rule whose two defaults don't depend on each other. They are parameter defaults, so undefined
 * brings them in.
 */
const defaults =
  (defaultWeight: FontWeight, defaultColor: ZelvoColor): WeightColorRule =>
  (weight = defaultWeight, color = defaultColor) => ({ weight, color });

export const h1FontSize = 26;
export const h1LineHeight = 32;
export const h1DefaultColor = "bluegreyDark";
export const h1DefaultWeight = "Bold";
export const H1 = (props: TextProps) =>
  useTypographyFactory({
    ...props,
    weightColorFactory: defaults(h1DefaultWeight, h1DefaultColor),
    fontStyle: { fontSize: h1FontSize, lineHeight: h1LineHeight }
  });

export const h2FontSize = 20;
export const h2LineHeight = 24;
export const h2DefaultColor = "bluegreyDark";
export const h2DefaultWeight = "Bold";
export const H2 = (props: TextProps) =>
  useTypographyFactory({
    ...props,
    weightColorFactory: defaults(h2DefaultWeight, h2DefaultColor),
    fontStyle: { fontSize: h2FontSize, lineHeight: h2LineHeight }
  });

export const h3FontSize = 18;
export const h3LineHeight = 22;
/**
 * Parameters are filled from left to right, so the colour's default sees the weight already
 * resolved: no weight becomes "Semibold" and gives "bluegreyDark", while "Bold" gives "white".
 * Swapping the two parameters would break this.
 */
export const calculateH3WeightColor: WeightColorRule = (
  weight = "Semibold",
  color = weight === "Semibold" ? "bluegreyDark" : "white"
) => ({ weight, color });
export const H3 = (props: TextProps) =>
  useTypographyFactory({
    ...props,
    weightColorFactory: calculateH3WeightColor,
    fontStyle: { fontSize: h3FontSize, lineHeight: h3LineHeight }
  });

export const h4FontSize = 16;
export const h4LineHeight = 22;
/**
 * The reverse of H3: no weight becomes "Bold" and gives "bluegreyDark", while "Semibold" gives
 * "white".
 */
export const calculateH4WeightColor: WeightColorRule = (
  weight = "Bold",
  color = weight === "Semibold" ? "white" : "bluegreyDark"
) => ({ weight, color });
export const H4 = (props: TextProps) =>
  useTypographyFactory({
    ...props,
    weightColorFactory: calculateH4WeightColor,
    fontStyle: { fontSize: h4FontSize, lineHeight: h4LineHeight }
  });

export const h5FontSize = 14;
export const h5DefaultColor = "bluegreyDark";
export const h5DefaultWeight = "Semibold";
/**
 * Sets no line height, so that is left to the caller's style or the platform.
 */
export const H5 = (props: TextProps) =>
  useTypographyFactory({
    ...props,
    weightColorFactory: defaults(h5DefaultWeight, h5DefaultColor),
    fontStyle: { fontSize: h5FontSize }
  });

export const bodyFontSize = 16;
export const bodyLineHeight = 24;
export const bodyDefaultColor = "bluegrey";
export const bodyDefaultWeight = "Regular";
export const Body = (props: TextProps) =>
  useTypographyFactory({
    ...props,
    weightColorFactory: defaults(bodyDefaultWeight, bodyDefaultColor),
    fontStyle: { fontSize: bodyFontSize, lineHeight: bodyLineHeight }
  });

export const linkDefaultColor = "blue";
export const linkDefaultWeight = "Semibold";
/**
 * Announced as a link only when it can be pressed. The role stands before the spread so that a
 * caller's own `accessibilityRole` replaces it.
 */
export const Link = (props: TextProps) =>
  useTypographyFactory({
    accessibilityRole: props.onPress && "link",
    ...props,
    weightColorFactory: defaults(linkDefaultWeight, linkDefaultColor),
    fontStyle: { fontSize: 16, textDecorationLine: "underline" }
  });

/**
 * `fontSize` is a name here, not a number: it is taken out of the props and looked up in
 * `fontSizeMapping`.
 */
export const Label = ({ fontSize = "regular", ...props }: TextProps & { fontSize?: LabelSize }) =>
  useTypographyFactory({
    ...props,
    weightColorFactory: defaults("Bold", "blue"),
    fontStyle: { fontSize: fontSizeMapping[fontSize] }
  });

/**
 * Line height is one and a half times the size in both. The keys are also the values that
 * `LabelSmall` accepts, so an entry added here widens its prop.
 */
const smallLabels = {
  regular: { fontSize: 14, lineHeight: 21 },
  small: { fontSize: 12, lineHeight: 18 }
} as const;
export const LabelSmall = ({
  fontSize = "regular",
  ...props
}: TextProps & { fontSize?: keyof typeof smallLabels }) =>
  useTypographyFactory({
    ...props,
    weightColorFactory: defaults("Bold", "blue"),
    fontStyle: smallLabels[fontSize]
  });

/**
 * The one style here that names its font; the others leave it to `makeFontStyleObject`.
 */
export const Monospace = (props: TextProps) =>
  useTypographyFactory({
    ...props,
    weightColorFactory: defaults("Regular", "bluegrey"),
    font: "RobotoMono",
    fontStyle: { fontSize: 16 }
  });

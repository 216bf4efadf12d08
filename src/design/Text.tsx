/** The type styles. Each has its sizes in the classic and in the new look. */
import type { Ref } from "react";
import type { TextProps } from "react-native";
import { Text } from "@/platform/Text";
import { ZelvoVisualCostants } from "./constants";
import { useZelvoExperimentalDesign, useZelvoTheme } from "./contexts";
import { makeFontStyleObject, type ZelvoFontFamily, type ZelvoFontWeight } from "./fonts";
import {
  type TypographicStyleProps,
  type TypographyProps,
  useTypographyFactory
} from "./Typography";

type Size = readonly [fontSize: number, lineHeight: number];

interface TypeStyle {
  readonly classic: Size;
  readonly experimental: Size;
  readonly fonts: readonly [classic: ZelvoFontFamily, experimental: ZelvoFontFamily];
  readonly weights: readonly [classic: ZelvoFontWeight, experimental: ZelvoFontWeight];
  readonly dynamicTypeRamp: TypographyProps["dynamicTypeRamp"];
}

const heading = (
  classic: Size,
  experimental: Size,
  dynamicTypeRamp: TypeStyle["dynamicTypeRamp"],
  weights: TypeStyle["weights"] = ["Semibold", "Semibold"]
): TypeStyle => ({
  classic,
  experimental,
  fonts: ["TitilliumSansPro", "ReadexPro"],
  weights,
  dynamicTypeRamp
});

const text = (
  size: Size,
  dynamicTypeRamp: TypeStyle["dynamicTypeRamp"],
  weight: ZelvoFontWeight = "Regular",
  font: ZelvoFontFamily = "TitilliumSansPro"
): TypeStyle => ({
  classic: size,
  experimental: size,
  fonts: [font, font],
  weights: [weight, weight],
  dynamicTypeRamp
});

const styles = {
  hero: heading([35, 44], [32, 44], "largeTitle"),
  h1: heading([31, 40], [28, 38], "largeTitle"),
  h2: heading([28, 36], [26, 34], "title1"),
  h3: heading([24, 32], [22, 32], "title2"),
  h4: heading([22, 30], [20, 28], "title2"),
  h5: heading([20, 28], [18, 26], "title3"),
  h6: heading([18, 25], [16, 24], "headline", ["Semibold", "Regular"]),
  body: text([16, 24], "body"),
  bodyMonospace: text([16, 24], "body", "Medium", "DMMono"),
  caption: text([12, 18], "caption1"),
  chip: text([12, 16], "caption1"),
  labelHeader: heading([14, 20], [14, 18], undefined, ["Semibold", "Regular"]),
  buttonText: heading([16, 20], [16, 20], "callout", ["Bold", "Regular"]),
  labelSmallAlt: heading([14, 21], [14, 21], "footnote", ["Semibold", "Regular"]),
  mdH1: heading([28, 36], [26, 34], "title1"),
  mdH2: heading([24, 32], [22, 32], "title2"),
  mdH3: heading([22, 30], [20, 28], "title2"),
  mdH4: heading([20, 28], [18, 26], "title3"),
  mdH5: heading([18, 25], [16, 24], "headline"),
  mdH6: heading([16, 24], [14, 21], "headline")
} satisfies Record<string, TypeStyle>;
/** @public */
export const h6FontSize = styles.h6.experimental[0];
/** @public */
export const h6LineHeight = styles.h6.experimental[1];

export const bodyFontSize = styles.body.classic[0];
export const buttonTextFontSize = styles.buttonText.classic[0];

const sized = ([fontSize, lineHeight]: Size) => ({ fontSize, lineHeight });

const { maxFontSizeMultiplier: mostOfAll } = ZelvoVisualCostants;

/** Texts grow with the phone's setting in the new look only, and only so far; where room is scarce, less. */
const scaling = (isExperimental: boolean, most: number | null = mostOfAll) => ({
  allowFontScaling: isExperimental,
  maxFontSizeMultiplier: Math.min(most ?? mostOfAll, mostOfAll)
});

/** What a control says in a size and colour of its own. */
export const ControlText = ({ style, ...text }: TextProps & { ref?: Ref<Text> }) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const font = isExperimental
    ? makeFontStyleObject("Regular", false, "ReadexPro")
    : makeFontStyleObject("Semibold", false, "TitilliumSansPro");
  return <Text {...scaling(isExperimental)} {...text} style={[font, style]} />;
};

const useTypeStyle = (style: TypeStyle, { ref, ...props }: TypographicStyleProps) => {
  const theme = useZelvoTheme();
  const { isExperimental } = useZelvoExperimentalDesign();
  const look = isExperimental ? 1 : 0;
  return useTypographyFactory(
    {
      ...props,
      font: style.fonts[look],
      defaultWeight: style.weights[look],
      defaultColor: theme["textBody-default"],
      fontStyle: sized(isExperimental ? style.experimental : style.classic),
      dynamicTypeRamp: style.dynamicTypeRamp,
      ...scaling(isExperimental, props.maxFontSizeMultiplier)
    },
    ref
  );
};

export const Hero = (props: TypographicStyleProps) => useTypeStyle(styles.hero, props);
export const H1 = (props: TypographicStyleProps) => useTypeStyle(styles.h1, props);
export const H2 = (props: TypographicStyleProps) => useTypeStyle(styles.h2, props);
export const H3 = (props: TypographicStyleProps) => useTypeStyle(styles.h3, props);
export const H4 = (props: TypographicStyleProps) => useTypeStyle(styles.h4, props);
export const H5 = (props: TypographicStyleProps) => useTypeStyle(styles.h5, props);
export const H6 = (props: TypographicStyleProps) => useTypeStyle(styles.h6, props);
export const Body = (props: TypographicStyleProps) => useTypeStyle(styles.body, props);
export const BodyMonospace = (props: TypographicStyleProps) =>
  useTypeStyle(styles.bodyMonospace, props);
export const Caption = (props: TypographicStyleProps) => useTypeStyle(styles.caption, props);
export const Chip = (props: TypographicStyleProps) => useTypeStyle(styles.chip, props);
export const LabelHeader = (props: TypographicStyleProps) =>
  useTypeStyle(styles.labelHeader, props);
export const ButtonText = (props: TypographicStyleProps) => useTypeStyle(styles.buttonText, props);
export const LabelSmallAlt = (props: TypographicStyleProps) =>
  useTypeStyle(styles.labelSmallAlt, props);
export const MdH1 = (props: TypographicStyleProps) => useTypeStyle(styles.mdH1, props);
export const MdH2 = (props: TypographicStyleProps) => useTypeStyle(styles.mdH2, props);
export const MdH3 = (props: TypographicStyleProps) => useTypeStyle(styles.mdH3, props);
export const MdH4 = (props: TypographicStyleProps) => useTypeStyle(styles.mdH4, props);
export const MdH5 = (props: TypographicStyleProps) => useTypeStyle(styles.mdH5, props);
export const MdH6 = (props: TypographicStyleProps) => useTypeStyle(styles.mdH6, props);

const labelSizes = {
  regular: [16, 24],
  small: [14, 21],
  mini: [12, 18]
} as const satisfies Record<string, Size>;
export type LabelSize = keyof typeof labelSizes;
export const fontSizeMapping = {
  regular: labelSizes.regular[0],
  small: labelSizes.small[0],
  mini: labelSizes.mini[0]
} as const;

interface LabelProps extends TypographicStyleProps {
  fontSize?: LabelSize;
}

const useLabel = ({ ref, fontSize = "regular", ...props }: LabelProps, own: TypographyProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  return useTypographyFactory(
    {
      ...props,
      font: "TitilliumSansPro",
      fontStyle: sized(labelSizes[fontSize]),
      dynamicTypeRamp: "footnote",
      ...scaling(isExperimental),
      ...own
    },
    ref
  );
};

export const Label = (props: LabelProps) =>
  useLabel(props, {
    defaultWeight: "Bold",
    defaultColor: useZelvoTheme()["textBody-default"]
  });

/** A text that is pressed inside or beside others. */
export const LabelLink = ({ style, accessibilityRole = "link", ...props }: LabelProps) =>
  useLabel(
    { ...props, accessibilityRole, style: [{ textDecorationLine: "underline" }, style] },
    { defaultWeight: "Bold", defaultColor: useZelvoTheme()["interactiveElem-default"] }
  );

export const LabelSmall = ({
  fontSize = "regular",
  ...props
}: TypographicStyleProps & { fontSize?: "regular" | "small" }) =>
  useLabel(
    { ...props, fontSize: fontSize === "small" ? "mini" : "small" },
    { defaultWeight: "Bold", defaultColor: "blue" }
  );

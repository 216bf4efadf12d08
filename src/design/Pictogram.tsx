/** Illustrations in two tints, drawn by name. */
import { useId } from "react";
import Svg, { Defs, G, Mask, Path, Rect, type SvgProps } from "react-native-svg";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { useZelvoTheme } from "./contexts";
import { hands, type Role, type Shape, symbols, type Thing, things } from "./pictograms/shapes";
import {
  type Composition,
  type ZelvoPictogram,
  type ZelvoPictogramBleed,
  ZelvoPictograms
} from "./pictograms/table";
import { type ZelvoTheme, ZelvoThemeDark, ZelvoThemeLight } from "./themes";

export type { ZelvoPictogram, ZelvoPictogramBleed };

type ColorValues = Readonly<Record<Role, string>>;

const colorValuesOf = (theme: ZelvoTheme): ColorValues => ({
  hands: ZelvoColors[theme["pictogram-hands"]],
  main: ZelvoColors[theme["pictogram-tint-main"]],
  secondary: ZelvoColors[theme["pictogram-tint-secondary"]],
  tertiary: ZelvoColors[theme["pictogram-tint-tertiary"]]
});

/** For a light surface, or for a dark one, whatever the app's theme. */
const fixedColors = {
  "dark-content": colorValuesOf(ZelvoThemeLight),
  "light-content": colorValuesOf(ZelvoThemeDark)
};

interface PictogramProps<Name> extends Omit<SvgProps, "color"> {
  name: Name;
  size?: number | `${number}%`;
  color?: ZelvoColor;
  pictogramStyle?: "default" | keyof typeof fixedColors;
}

const useColorValues = (style: PictogramProps<unknown>["pictogramStyle"] = "default") => {
  const theme = useZelvoTheme();
  return style === "default" ? colorValuesOf(theme) : fixedColors[style];
};

const drawn = ({ d, role, line }: Shape, colors: ColorValues) =>
  line ? (
    <Path
      key={d}
      d={d}
      stroke={colors[role]}
      strokeWidth={line}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  ) : (
    <Path key={d} d={d} fill={colors[role]} fillRule="evenodd" />
  );

const SYMBOL_LINE = 11;

/** An object with its symbol. */
const Subject = ({
  composition: [thing, symbol],
  colors
}: {
  composition: Composition;
  colors: ColorValues;
}) => {
  const { shapes, at }: Thing = things[thing];
  const [x, y, scale] = at;
  return (
    <>
      {shapes.map(shape => drawn(shape, colors))}
      {symbols[symbol] !== "" && (
        <G transform={`translate(${x} ${y}) scale(${scale})`}>
          {drawn(
            { d: symbols[symbol], role: "secondary", line: SYMBOL_LINE / Math.max(scale, 0.7) },
            colors
          )}
        </G>
      )}
    </>
  );
};

const HAND_LINE = 6;

export const Pictogram = ({
  name,
  size = 120,
  color = "aqua",
  pictogramStyle,
  ...svg
}: PictogramProps<ZelvoPictogram>) => {
  const colors = useColorValues(pictogramStyle);
  // a browser looks an id up in the whole page
  const id = useId();
  const composition: Composition = ZelvoPictograms[name];
  const hand = composition[2] && hands[composition[2]];
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 240 240"
      fill="none"
      {...svg}
      color={ZelvoColors[color]}
    >
      {hand && (
        <Defs>
          <Mask id={id} maskUnits="userSpaceOnUse" x="0" y="0" width="240" height="240">
            <Rect width="240" height="240" fill="white" />
            <Path d={hand.outline} fill="black" />
          </Mask>
        </Defs>
      )}
      <G mask={hand && `url(#${id})`}>
        <Subject composition={composition} colors={colors} />
      </G>
      {hand &&
        [hand.outline, hand.inner].map(d => drawn({ d, role: "hands", line: HAND_LINE }, colors))}
    </Svg>
  );
};

/** Runs off its right and lower edges: for the corner of a banner. */
export const PictogramBleed = ({
  name,
  size = 80,
  color = "aqua",
  pictogramStyle,
  ...svg
}: PictogramProps<ZelvoPictogramBleed>) => {
  const colors = useColorValues(pictogramStyle);
  return (
    <Svg
      width={size}
      height={size}
      viewBox="4 -10 176 176"
      fill="none"
      {...svg}
      color={ZelvoColors[color]}
    >
      <Subject composition={ZelvoPictograms[name]} colors={colors} />
    </Svg>
  );
};

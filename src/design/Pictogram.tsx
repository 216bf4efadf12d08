/** Illustrations in the theme's tints, drawn by name. */
import { useId } from "react";
import Svg, { Circle, Defs, G, Mask, Path, Rect, type SvgProps } from "react-native-svg";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { useZelvoThemeContext } from "./contexts";
import {
  type Hand,
  hands,
  type Role,
  type Shape,
  symbols,
  type Thing,
  things
} from "./pictograms/shapes";
import {
  type Composition,
  type ZelvoPictogram,
  type ZelvoPictogramBleed,
  ZelvoPictograms,
  ZelvoPictogramsBleed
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

const colorValues = {
  "dark-content": colorValuesOf(ZelvoThemeLight),
  "light-content": colorValuesOf(ZelvoThemeDark)
};
const styleOfTheme = { light: "dark-content", dark: "light-content" } as const;

interface PictogramProps<Name> extends Omit<SvgProps, "color"> {
  name: Name;
  size?: number | `${number}%`;
  color?: ZelvoColor;
  /** for a light surface or for a dark one, whatever the app's theme */
  pictogramStyle?: "default" | keyof typeof colorValues;
}

interface DrawingProps extends Omit<PictogramProps<unknown>, "name"> {
  composition: Composition;
  isBleed?: boolean;
}

const WHOLE = "0 0 240 240";
/** Its right edge runs through the cuffs. */
const BLEED = "-8 4 230 230";

/** Without a hand the object moves from the corner to the middle. */
const MIDDLE = "translate(14 18) scale(1.1)";
const HAND_LINE = 7;
const SYMBOL_LINE = 10;
const BADGE_LINE = 7;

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

const Subject = ({
  composition: [thing, symbol],
  colors
}: {
  composition: Composition;
  colors: ColorValues;
}) => {
  const { shapes, at, badge }: Thing = things[thing];
  const [x, y, scale] = at;
  const [role, line] = badge
    ? (["main", BADGE_LINE] as const)
    : (["secondary", SYMBOL_LINE] as const);
  return (
    <>
      {shapes.map(shape => drawn(shape, colors))}
      {symbols[symbol] !== "" && (
        <>
          {badge && <Circle cx={x} cy={y} r={32} fill={colors.tertiary} />}
          <G transform={`translate(${x} ${y}) scale(${scale})`}>
            {drawn({ d: symbols[symbol], role, line: line / scale }, colors)}
          </G>
        </>
      )}
    </>
  );
};

const Drawing = ({
  composition,
  pictogramStyle = "default",
  color = "aqua",
  size,
  isBleed = false,
  ...svg
}: DrawingProps) => {
  const { themeType } = useZelvoThemeContext();
  const colors =
    colorValues[pictogramStyle === "default" ? styleOfTheme[themeType] : pictogramStyle];
  // a browser looks an id up in the whole page
  const id = useId();
  const hand: Hand | undefined = composition[2] && hands[composition[2]];
  const turn = isBleed ? hand?.bleed : undefined;
  const subject = <Subject composition={composition} colors={colors} />;
  return (
    <Svg
      aria-hidden
      width={size}
      height={size}
      viewBox={isBleed ? BLEED : WHOLE}
      fill="none"
      {...svg}
      color={ZelvoColors[color]}
    >
      {hand ? (
        <>
          <Defs>
            <Mask id={id} maskUnits="userSpaceOnUse" x="0" y="0" width="240" height="240">
              <Rect width="240" height="240" fill="white" />
              <Path d={hand.outline} fill="black" transform={turn} />
            </Mask>
          </Defs>
          <G mask={`url(#${id})`}>{subject}</G>
          <G transform={turn}>
            {drawn({ d: hand.outline, role: "hands", line: HAND_LINE }, colors)}
            {drawn({ d: hand.inner, role: "hands", line: HAND_LINE }, colors)}
            {drawn({ d: hand.cuff, role: "hands" }, colors)}
          </G>
        </>
      ) : (
        <G transform={MIDDLE}>{subject}</G>
      )}
    </Svg>
  );
};

export const Pictogram = ({ name, size = 120, ...props }: PictogramProps<ZelvoPictogram>) => (
  <Drawing {...props} size={size} composition={ZelvoPictograms[name]} />
);

export const PictogramBleed = ({
  name,
  size = 80,
  ...props
}: PictogramProps<ZelvoPictogramBleed>) => (
  <Drawing {...props} size={size} composition={ZelvoPictogramsBleed[name]} isBleed />
);

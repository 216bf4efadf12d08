/** What bonus cards are printed on: a ticket with a notch at its upper and its lower edge. */
import { useId } from "react";
import { StyleSheet } from "react-native";
import Svg, { Circle, ClipPath, Defs, G, LinearGradient, Path, Rect, Stop } from "react-native-svg";

const WIDTH = 328;
const HEIGHT = 205;
const NOTCH = 256;
const R = 14.6;

const arc = (x: number, y: number, isCorner: boolean) =>
  `a${R} ${R} 0 0 ${isCorner ? 1 : 0} ${x * R} ${y * R}`;
const ticket = [
  `M${R} 0`,
  `H${NOTCH - R}${arc(2, 0, false)}H${WIDTH - R}${arc(1, 1, true)}`,
  `V${HEIGHT - R}${arc(-1, 1, true)}`,
  `H${NOTCH + R}${arc(-2, 0, false)}H${R}${arc(-1, -1, true)}`,
  `V${R}${arc(1, -1, true)}Z`
].join("");

const outline = { d: ticket, fill: "none", stroke: "#000", strokeOpacity: 0.12 };
const canvas = {
  "aria-hidden": true,
  width: "100%",
  height: "100%",
  viewBox: `0 0 ${WIDTH} ${HEIGHT}`,
  style: StyleSheet.absoluteFill
};

export const VarekCardSvgBackground = () => (
  <Svg {...canvas}>
    <Path d={ticket} fill="#DDEBFA" />
    <Path {...outline} strokeWidth={1} />
  </Svg>
);

export const DodCardSvgBackground = () => {
  // a browser looks an id up in the whole page
  const id = useId();
  return (
    <Svg {...canvas}>
      <Defs>
        <ClipPath id={`${id}ticket`}>
          <Path d={ticket} />
        </ClipPath>
        <LinearGradient id={`${id}dawn`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#FFF0D9" />
          <Stop offset="1" stopColor="#D9E9FF" />
        </LinearGradient>
      </Defs>
      <G clipPath={`url(#${id}ticket)`}>
        <Rect width={WIDTH} height={HEIGHT} fill={`url(#${id}dawn)`} />
        <Circle cx={300} cy={190} r={110} fill="#BFDCFF" fillOpacity={0.6} />
        <Circle cx={330} cy={60} r={70} fill="#FFD9C7" fillOpacity={0.6} />
        <Circle cx={20} cy={215} r={80} fill="#FFE3A6" fillOpacity={0.5} />
      </G>
      <Path {...outline} strokeWidth={2} />
    </Svg>
  );
};

import { useState } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";

const CORNER = 24;
const NOTCH = 16;
/** where the notches are, as a part of the height */
const NOTCH_POSITION = 0.76;

/** A ticket: round corners, and half a circle missing on either side. */
const outlineOf = (width: number, height: number) => {
  const notch = height * NOTCH_POSITION;
  const corner = (x: number, y: number) => `A${CORNER} ${CORNER} 0 0 1 ${x} ${y}`;
  const bite = (x: number, y: number) => `A${NOTCH} ${NOTCH} 0 0 0 ${x} ${y}`;
  return [
    `M${CORNER} 0H${width - CORNER}${corner(width, CORNER)}`,
    `V${notch - NOTCH}${bite(width, notch + NOTCH)}V${height - CORNER}${corner(width - CORNER, height)}`,
    `H${CORNER}${corner(0, height - CORNER)}V${notch + NOTCH}${bite(0, notch - NOTCH)}V${CORNER}${corner(CORNER, 0)}Z`
  ].join("");
};

interface BonusCardShapeProps {
  /** "mask" fills the outline; "draw-on-top" covers what lies outside it of a background of the caller's */
  mode: "mask" | "draw-on-top";
  color: ZelvoColor;
}

/** Fills its parent. */
export const BonusCardShape = ({ mode, color }: BonusCardShapeProps) => {
  const theme = useZelvoTheme();
  const [size, setSize] = useState({ width: 0, height: 0 });
  const { width, height } = size;
  const isMask = mode === "mask";
  const outline = outlineOf(width, height);
  return (
    <View
      aria-hidden
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {height > 0 && (
        <Svg width={width} height={height}>
          <Path
            d={isMask ? outline : `M0 0H${width}V${height}H0Z${outline}`}
            fillRule="evenodd"
            fill={ZelvoColors[isMask ? color : theme["appBackground-primary"]]}
          />
        </Svg>
      )}
    </View>
  );
};

import { useId, useReducer } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Circle, Defs, Mask, Rect } from "react-native-svg";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";

const CORNER = 24;
const NOTCH = 16;
/** where the notches are, as a part of the height */
const NOTCH_POSITION = "76%";

const full = { width: "100%", height: "100%" } as const;

interface BonusCardShapeProps {
  /** "mask" fills the outline; "draw-on-top" covers what lies outside it of a background of the caller's */
  mode: "mask" | "draw-on-top";
  color: ZelvoColor;
}

/** Fills its parent with a ticket: round corners, and half a circle missing on either side. */
export const BonusCardShape = ({ mode, color }: BonusCardShapeProps) => {
  const theme = useZelvoTheme();
  const mask = useId();
  // phones compute percentages only once: after the first size, with each further one the drawing is made anew
  const [sizes, countSize] = useReducer((count: number) => count + 1, 0);
  const isMask = mode === "mask";
  // a mask shows what lies below its white
  const [inside, outside] = isMask ? ["white", "black"] : ["black", "white"];
  return (
    <View aria-hidden style={StyleSheet.absoluteFill} onLayout={countSize}>
      {/* all in parts of its size: measured first, it would come a frame after what stands on it */}
      <Svg key={Math.max(sizes, 1)} {...full}>
        <Defs>
          <Mask id={mask}>
            <Rect {...full} fill={outside} />
            <Rect {...full} rx={CORNER} fill={inside} />
            {["0%", "100%"].map(side => (
              <Circle key={side} cx={side} cy={NOTCH_POSITION} r={NOTCH} fill={outside} />
            ))}
          </Mask>
        </Defs>
        <Rect
          {...full}
          fill={ZelvoColors[isMask ? color : theme["appBackground-primary"]]}
          mask={`url(#${mask})`}
        />
      </Svg>
    </View>
  );
};

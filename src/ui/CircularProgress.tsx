import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Circle, G } from "react-native-svg";

type CircularProgressProps = PropsWithChildren<{
  size: number;
  radius?: number;
  strokeWidth: number;
  strokeColor: string;
  strokeBgColor: string;
  /** percent */
  progress: number;
}>;

/** A ring that closes clockwise from the top around what it holds. */
export const CircularProgress = ({
  size,
  radius = size / 2,
  strokeWidth,
  strokeColor,
  strokeBgColor,
  progress,
  children
}: CircularProgressProps) => {
  const length = 2 * Math.PI * radius;
  const inner = radius - strokeWidth;
  const ring = {
    cx: size / 2,
    cy: size / 2,
    r: radius - strokeWidth / 2,
    strokeWidth
  };
  return (
    <View style={styles.centred}>
      <Svg aria-hidden width={size} height={size} viewBox={`0 0 ${size} ${size}`} fill="none">
        <G transform={`rotate(-90 ${size / 2} ${size / 2})`}>
          <Circle {...ring} stroke={strokeBgColor} />
          <Circle
            {...ring}
            stroke={strokeColor}
            strokeLinecap="round"
            strokeDasharray={`${length}`}
            strokeDashoffset={length * (1 - progress / 100)}
          />
        </G>
      </Svg>
      <View style={[styles.inside, { width: inner * 2, height: inner * 2, borderRadius: inner }]}>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  // what is larger loses the same on every side
  inside: {
    position: "absolute",
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden"
  }
});

/** Letters and digits in bars that any scanner reads, dark on white in every theme. */
import JsBarcode from "jsbarcode";
import { useMemo, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { ZelvoColors } from "@/design/colors";

/** Without so many empty bars on either side scanners miss where the code begins. */
const QUIET_BARS = 10;

/** Browsers may lay the drawing between two pixels, phones don't; React Native's types don't know it. */
const crisp = { shapeRendering: "crispEdges" } as object;

/** One character for each bar: "1" is a dark one. */
const barsOf = (text: string, format: string): string => {
  const drawing: { encodings?: ReadonlyArray<{ data: string }> } = {};
  JsBarcode(drawing, text, { format });
  return (drawing.encodings ?? []).map(({ data }) => data).join("");
};

interface BarcodeProps {
  text: string;
  format?: "CODE128" | "CODE39";
  /** points; narrower where there is no room */
  barWidth: number;
  height: number;
}

/** As wide as its parent, which leaves it the room beside the bars. */
export const Barcode = ({ text, format = "CODE128", barWidth, height }: BarcodeProps) => {
  const { scale } = useWindowDimensions();
  const [width, setWidth] = useState(0);
  const bars = useMemo(() => barsOf(text, format), [text, format]);
  // all in whole pixels of the screen, or the edges would blur
  const room = Math.floor(width * scale);
  const widest = Math.floor(room / (bars.length + 2 * QUIET_BARS));
  const bar = Math.max(1, Math.min(Math.round(barWidth * scale), widest));
  const start = Math.floor((room - bars.length * bar) / 2);
  const tall = Math.round(height * scale);
  const path = Array.from(
    bars.matchAll(/1+/g),
    ({ index, 0: { length } }) =>
      `M${start + index * bar} 0h${length * bar}v${tall}h-${length * bar}z`
  ).join("");
  return (
    <View
      aria-hidden
      style={{ height, backgroundColor: ZelvoColors.white }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <Svg width={width} height={height}>
          <Path {...crisp} d={path} transform={`scale(${1 / scale})`} fill={ZelvoColors.black} />
        </Svg>
      )}
    </View>
  );
};

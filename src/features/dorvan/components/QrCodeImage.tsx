/** A text as a QR code that any scanner reads, dark on its own light ground in every theme. */
import { useMemo } from "react";
import { useWindowDimensions, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { encode } from "uqr";
import { ZelvoColors } from "@/design/colors";
import { Skeleton } from "@/design/Skeleton";

/** Scanners need so much empty ground on every side, in modules. */
const QUIET_ZONE = 4;

/** Cameras lose modules of a single pixel. */
const LEAST_PIXELS = 2;

/** Browsers may lay the drawing between two pixels, phones don't; React Native's types don't know it. */
const crisp = { shapeRendering: "crispEdges" } as object;

/** Nothing for a text that is too long for any code. */
const modulesOf = (text: string): ReadonlyArray<ReadonlyArray<boolean>> | undefined => {
  try {
    return encode(text, { ecc: "H", border: QUIET_ZONE }).data;
  } catch {
    return undefined;
  }
};

interface QrCodeImageProps {
  /** the text to encode */
  value: string;
  /** in points, or as a part of the window's width: "28.5%" */
  size?: number | `${number}%`;
  backgroundColor?: string;
  accessibilityLabel?: string;
}

export const QrCodeImage = ({
  value,
  size = 200,
  backgroundColor = ZelvoColors.white,
  accessibilityLabel = "QR Code"
}: QrCodeImageProps) => {
  const { scale, width } = useWindowDimensions();
  const modules = useMemo(() => modulesOf(value), [value]);
  const wanted = typeof size === "number" ? size : (Number.parseFloat(size) / 100) * width;
  if (!modules) {
    return <Skeleton width={wanted} height={wanted} radius={16} />;
  }
  // all in whole pixels of the screen, or the edges would blur
  const pixels = Math.max(LEAST_PIXELS, Math.floor((wanted * scale) / modules.length));
  const box = Math.max(Math.floor(wanted * scale), pixels * modules.length);
  const start = Math.floor((box - pixels * modules.length) / 2);
  const path = modules
    .flatMap((row, y) =>
      Array.from(
        row
          .map(isDark => (isDark ? "1" : "0"))
          .join("")
          .matchAll(/1+/g),
        ({ index, 0: { length } }) =>
          `M${start + index * pixels} ${start + y * pixels}h${length * pixels}v${pixels}h-${length * pixels}z`
      )
    )
    .join("");
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={accessibilityLabel}>
      <Svg width={box / scale} height={box / scale} style={{ backgroundColor }}>
        <Path {...crisp} d={path} transform={`scale(${1 / scale})`} fill={ZelvoColors.black} />
      </Svg>
    </View>
  );
};

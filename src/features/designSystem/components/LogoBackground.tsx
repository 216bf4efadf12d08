import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useId, useState } from "react";
import { Image, PixelRatio, StyleSheet, useWindowDimensions, View } from "react-native";
import Svg, { Defs, FeGaussianBlur, Filter, Image as SvgImage } from "react-native-svg";
import { hexToRgba } from "@/design/colors";
import { os } from "@/platform/os";

const BLUR = 40;
/** Phones blur by few pixels, and each at its own scale: so the logo is drawn this much smaller. */
const SHRINK = 16;
/** what the blur spreads over */
const AROUND = 3 * BLUR;

interface LogoBackgroundProps {
  uri: string;
  /** where the logo turns about the right edge */
  top: number;
  height: number;
  /** of the screen, into which the logo fades */
  color: string;
}

/** Browsers draw a sign of their own for a picture that isn't loaded: the logo shows only once it is. */
const useIsLoaded = (uri: string) => {
  const [loaded, setLoaded] = useState<string>();
  useEffect(() => {
    let isWanted = true;
    Image.prefetch(uri).then(
      () => isWanted && setLoaded(uri),
      () => undefined
    );
    return () => {
      isWanted = false;
    };
  }, [uri]);
  return loaded === uri;
};

/** A logo so large and blurred that only its colours are left. */
export const LogoBackground = ({ uri, top, height, color }: LogoBackgroundProps) => {
  const { width } = useWindowDimensions();
  // a browser looks an id up in the whole page
  const id = useId();
  const isLoaded = useIsLoaded(uri);
  const side = (width + 2 * AROUND) / SHRINK;
  const clear = hexToRgba(color, 0);
  return (
    <View style={[styles.background, { height }]} aria-hidden>
      {isLoaded && (
        <View
          style={{
            position: "absolute",
            left: width / 2 - AROUND,
            top: -AROUND,
            width: side * SHRINK,
            height: side * SHRINK,
            opacity: os.isAndroid ? 0.6 : 0.7,
            transformOrigin: [width / 2 + AROUND, top + AROUND, 0],
            transform: [{ rotate: "45rad" }, { scale: 1.75 }]
          }}
        >
          <Svg
            width={side}
            height={side}
            style={{ transformOrigin: "top left", transform: [{ scale: SHRINK }] }}
          >
            <Defs>
              <Filter id={id} filterUnits="userSpaceOnUse" x="0" y="0" width={side} height={side}>
                <FeGaussianBlur
                  stdDeviation={(BLUR / SHRINK) * (os.isAndroid ? PixelRatio.get() : 1)}
                />
              </Filter>
            </Defs>
            <SvgImage
              href={uri}
              x={AROUND / SHRINK}
              y={AROUND / SHRINK}
              width={width / SHRINK}
              height={width / SHRINK}
              preserveAspectRatio="xMidYMid slice"
              filter={`url(#${id})`}
            />
          </Svg>
        </View>
      )}
      <LinearGradient style={StyleSheet.absoluteFill} colors={[clear, clear, color]} />
    </View>
  );
};

const styles = StyleSheet.create({
  background: { position: "absolute", top: 0, left: 0, right: 0, overflow: "hidden" }
});

/** What fills the pages about a screen's layout. */
import type { ComponentType, PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme, ZelvoThemeContextProvider } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { Text } from "@/platform/Text";
import { FocusAwareStatusBar } from "@/ui/classic/controls";
import { Body as ClassicBody, H2 } from "@/ui/classic/Text";

interface RepeatedTextProps {
  times?: number;
  /** between the text and the number of its line; none: no number */
  beforeNumber?: string;
  style?: ComponentType<PropsWithChildren>;
}

export const RepeatedText = ({ times = 50, beforeNumber, style: Line = Body }: RepeatedTextProps) =>
  Array.from({ length: times }, (_, index) => index + 1).map(line => (
    <Line key={line}>
      {beforeNumber === undefined ? "Repeated text" : `Repeated text${beforeNumber}${line}`}
    </Line>
  ));

export const FromStartToEnd = () => (
  <>
    <H2 accessibilityRole="header">Start</H2>
    <RepeatedText style={ClassicBody} />
    <H2 accessibilityRole="header">End</H2>
  </>
);

/** Stays white in the dark theme, up to the phone's upper edge. */
export const WhitePage = ({ children }: PropsWithChildren) => (
  <ZelvoThemeContextProvider theme="light">
    <FocusAwareStatusBar barStyle="dark-content" />
    {children}
  </ZelvoThemeContextProvider>
);

interface SampleBarProps {
  text: string;
  /** of the box that holds the text */
  height: number;
  opacity?: number;
  /** at the screen's sides */
  margin?: number;
  /** the edge of the screen at which it lies over the content; none: it stands below */
  over?: "top" | "bottom";
}

/** A dark box on a translucent blue, which shows where the phone's edges begin. */
export const SampleBar = ({
  text,
  height,
  opacity = 1,
  margin = ZelvoVisualCostants.appMarginDefault,
  over
}: SampleBarProps) => {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.bar,
        { paddingHorizontal: margin },
        over === "top" && { ...styles.over, top: 0, paddingTop: top },
        over === "bottom" && { ...styles.over, bottom: 0, paddingBottom: bottom }
      ]}
    >
      <View
        style={[styles.centred, { height, backgroundColor: hexToRgba(ZelvoColors.black, opacity) }]}
      >
        <Text style={styles.barText}>{text}</Text>
      </View>
    </View>
  );
};

interface BlockProps {
  text: string;
  /** the theme's own, unless given */
  background?: ZelvoColor;
  color?: ZelvoColor;
}

export const Block = ({ text, background, color }: BlockProps) => {
  const theme = useZelvoTheme();
  return (
    <View
      style={[
        styles.centred,
        styles.block,
        { backgroundColor: ZelvoColors[background ?? theme["appBackground-secondary"]] }
      ]}
    >
      <Text style={{ color: ZelvoColors[color ?? theme["textBody-tertiary"]] }}>{text}</Text>
    </View>
  );
};

export const Blocks = () =>
  Array.from({ length: 9 }, (_, index) => `Block ${index}`).map(text => (
    <View key={text}>
      <Block text={text} />
      <VSpacer size={4} />
    </View>
  ));

const styles = StyleSheet.create({
  bar: { width: "100%", backgroundColor: hexToRgba(ZelvoColors["blueZelvo-500"], 0.7) },
  over: { position: "absolute" },
  centred: { width: "100%", alignItems: "center", justifyContent: "center" },
  barText: { color: ZelvoColors.white },
  block: { aspectRatio: 1.6 }
});

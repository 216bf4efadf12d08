/*
 * Renders a static catalogue page of loading indicators, each labelled and framed. Samples sit on
 * a panel that picks both its background and the theme handed to its children, so an indicator is
 * seen in the colours meant for that surface. One sample is alive: a timer in its own component
 * feeds a number into a progress bar for as long as the page is mounted. Everything else is drawn
 * from fixed values, and the samples share no state.
 */
import { type PropsWithChildren, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import { ZelvoThemeContextProvider } from "@/design/contexts";
import { LoadingSpinner } from "@/design/LoadingSpinner";
import { Pictogram } from "@/design/Pictogram";
import { ProgressLoader } from "@/design/ProgressLoader";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { I18n } from "@/i18n/engine";
import { CircularProgress } from "@/ui/CircularProgress";
import { ActivityIndicator } from "@/ui/classic/ActivityIndicator";
import { LoadingIndicator } from "@/ui/LoadingIndicator";

/**
 * Names the surface, not the theme: "default" gives a white panel with the light theme, "primary"
 * a coloured panel with the dark one.
 */
type Variant = "default" | "primary";

/** Keeps its colour, whatever the app's theme. */
const Panel = ({ variant, children }: PropsWithChildren<{ variant: Variant }>) => (
  <ZelvoThemeContextProvider theme={variant === "default" ? "light" : "dark"}>
    <View style={[styles.panel, variant === "default" ? ZelvoStyles.bgWhite : styles.primary]}>
      {children}
    </View>
  </ZelvoThemeContextProvider>
);

/**
 * The flex-start frame shrinks to its content, so a small spinner gets a small box. The progress
 * bars below use the frame without that style and keep the full width.
 */
const SpinnerViewerBox = ({
  name,
  variant = "default",
  children
}: PropsWithChildren<{ name: string; variant?: Variant }>) => (
  <DSComponentViewerBox name={name}>
    <View style={[styles.frame, styles.ownWidth]}>
      <Panel variant={variant}>{children}</Panel>
    </View>
  </DSComponentViewerBox>
);

/**
 * Ten ticks make one round of the bar, so a full sweep takes 10 × 500 ms = 5 s.
 */
const TICK_MS = 500;

const ProgressLoaderViewerBox = () => {
  // Kept here and not in the page, so that a tick re-renders this box alone.
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    // Runs 0, 10, … 90 and then (90 + 10) % 100 = 0, so 100 itself is never shown. The updater
    // form is needed because the effect runs once and would otherwise keep adding to the first
    // value.
    const timer = setInterval(() => setProgress(last => (last + 10) % 100), TICK_MS);
    // Without this the interval would go on setting state after the page is left.
    return () => clearInterval(timer);
  }, []);
  return (
    <View style={styles.frame}>
      <Panel variant="default">
        <ProgressLoader progress={progress} />
      </Panel>
      <Panel variant="primary">
        <ProgressLoader progress={90} color="white" />
      </Panel>
    </View>
  );
};

/**
 * The radius is half the size (94 of 188), so change the two together.
 */
const CircularProgressViewerBox = () => (
  <CircularProgress
    size={188}
    radius={94}
    strokeWidth={3}
    progress={10}
    strokeBgColor={ZelvoColors.greyLight}
    strokeColor={ZelvoColors.blue}
  >
    <View style={styles.picture}>
      <Pictogram name="nfcScaniOS" size="100%" />
    </View>
  </CircularProgress>
);

export const DSLoaders = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="Activity Indicator">
        <SpinnerViewerBox name="ActivityIndicator · Large size, primary legacy color">
          <ActivityIndicator
            size="large"
            color={ZelvoColors.blue}
            accessibilityLabel={I18n.t("global.accessibility.activityIndicator.label")}
            testID="activityIndicator"
          />
        </SpinnerViewerBox>
      </SampleSection>
      <SampleSection title="Loading Indicator">
        <SpinnerViewerBox name="LoadingIndicator, with predefined visual attributes">
          <LoadingIndicator />
        </SpinnerViewerBox>
      </SampleSection>
      <SampleSection title="Loading Spinner">
        <SpinnerViewerBox name="LoadingSpinner · Size 24, primary color">
          <LoadingSpinner color="blueZelvo-500" />
        </SpinnerViewerBox>
        <SpinnerViewerBox name="LoadingSpinner · Size 24, white color" variant="primary">
          <LoadingSpinner color="white" />
        </SpinnerViewerBox>
        <SpinnerViewerBox name="LoadingSpinner · Size 48, default color">
          <LoadingSpinner size={48} />
        </SpinnerViewerBox>
      </SampleSection>
      <SampleSection title="ProgressLoader">
        <ProgressLoaderViewerBox />
      </SampleSection>
      <SampleSection title="CircularProgress">
        <CircularProgressViewerBox />
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);

/**
 * Declared after the components that use it, which works because they read it while rendering,
 * once the module has been evaluated.
 */
const styles = StyleSheet.create({
  frame: {
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 16,
    borderCurve: "continuous",
    borderColor: hexToRgba(ZelvoColors.black, 0.15)
  },
  ownWidth: { alignSelf: "flex-start" },
  panel: { padding: 16 },
  primary: { backgroundColor: ZelvoColors["blueZelvo-500"] },
  picture: { width: 218, height: 218 }
});

/*
 * Previews one animated pictogram at a time above a list of radio items. The chosen label is the
 * screen's state: a press stores it, and the next render looks up the entry whose name and loop
 * flag drive the animation. The stage floats over the scroll view, so the list's top padding has
 * to allow for the stage's height.
 */
import { LinearGradient } from "expo-linear-gradient";
import { lazy, Suspense, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { RadioGroup } from "@/design/RadioGroup";
import { ContentWrapper } from "@/design/Stack";

/**
 * The call stays at module level because a lazy component made during render would be a new type
 * each time and lose its state.
 */
const AnimatedPictogram = lazy(
  () => import("@/features/designSystem/components/AnimatedPictogram")
);

const welcome = { label: "Welcome", name: "welcome", loop: false } as const;
/**
 * A label serves as value and id in the radio group and as the lookup key, so it must be unique.
 */
const pictograms = [
  welcome,
  { label: "Empty", name: "empty", loop: true },
  { label: "Scan Card (iOS)", name: "scanCardIos", loop: true },
  { label: "Scan Card (Android)", name: "scanCardAndroid", loop: true },
  { label: "Umbrella", name: "umbrella", loop: true },
  { label: "Error", name: "error", loop: true },
  { label: "Fatal Error", name: "fatalError", loop: true },
  { label: "Lock", name: "lock", loop: true },
  { label: "Search", name: "search", loop: true },
  { label: "Success", name: "success", loop: true },
  { label: "Warning", name: "warning", loop: true }
] as const;

const SIZE = 180;
const FADE = 32;
const margin = ZelvoVisualCostants.appMarginDefault;
/**
 * Picture plus the padding above and below it: a margin of 24 would give 180 + 48 = 228, and the
 * list would then start at 228 + 32 = 260, just below the fade.
 */
const stageHeight = SIZE + 2 * margin;

export const DSAnimatedPictograms = () => {
  const { bottom } = useSafeAreaInsets();
  const background = ZelvoColors[useZelvoTheme()["appBackground-primary"]];
  const [label, setLabel] = useState<string>(welcome.label);
  // The state is typed as a plain string, so find may return undefined; the fallback keeps name
  // and loop defined.
  const { name, loop } = pictograms.find(pictogram => pictogram.label === label) ?? welcome;
  return (
    <View style={styles.screen}>
      <View style={[styles.stage, { backgroundColor: background }]}>
        <Suspense>
          <AnimatedPictogram name={name} size={SIZE} loop={loop} />
        </Suspense>
        <LinearGradient
          style={styles.fade}
          colors={[background, hexToRgba(background, 0)]}
          pointerEvents="none"
        />
      </View>
      <ScrollView
        contentContainerStyle={{ paddingTop: stageHeight + FADE, paddingBottom: FADE + bottom }}
      >
        <ContentWrapper>
          <RadioGroup<string>
            type="radioListItem"
            items={pictograms.map(pictogram => ({ value: pictogram.label, id: pictogram.label }))}
            selectedItem={label}
            onPress={setLabel}
          />
        </ContentWrapper>
      </ScrollView>
    </View>
  );
};

/**
 * A top of 100% hangs the fade just under the stage, where the rows scroll beneath it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  stage: {
    position: "absolute",
    zIndex: 1,
    top: 0,
    left: 0,
    right: 0,
    height: stageHeight,
    paddingVertical: margin,
    alignItems: "center"
  },
  fade: { position: "absolute", top: "100%", left: 0, right: 0, height: FADE }
});

/** What a developer or tester sees over the app while the debug mode is on. */
import { useState } from "react";
import { FlatList, type PressableProps, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { debugDataSelector } from "@/app/store/debug";
import { currentRouteSelector } from "@/app/store/navigation";
import { getAppVersion } from "@/core/versions";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "@/design/colors";
import { useIsDark } from "@/design/contexts";
import { makeFontStyleObject } from "@/design/fonts";
import { Icon } from "@/design/Icon";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { os } from "@/platform/os";
import { Pressable } from "@/platform/Pressable";
import { Text } from "@/platform/Text";
import { useZelvoSelector } from "@/ui/hooks/store";
import { DebugPrettyPrint } from "./DebugPrettyPrint";

const faint = (color: ZelvoColor, opacity: number) => hexToRgba(ZelvoColors[color], opacity);

/** Its texts are dark: what shines through must not be. */
const useChip = (color: ZelvoColor = "white") => [
  styles.chip,
  { backgroundColor: faint(color, useIsDark() ? 0.9 : 0.4) }
];

const Chip = (props: PressableProps) => (
  <Pressable accessibilityRole="button" style={[useChip(), styles.wide]} {...props} />
);

export const TallixTestIndicator = () => (
  <View style={[useChip(), styles.row, styles.middling]}>
    <Icon name="productTallix" color="grey-850" size={20} />
    <Text style={[styles.capitals, styles.test]}>Test</Text>
  </View>
);

export const TallixTestIndicatorOverlay = () => (
  <SafeAreaView style={styles.overlay}>
    <TallixTestIndicator />
  </SafeAreaView>
);

export const DebugDataIndicator = ({ onPress }: { onPress: () => void }) => {
  const chip = useChip("warning-500");
  const count = Object.keys(useZelvoSelector(debugDataSelector)).length;
  return (
    count > 0 && (
      <Pressable
        accessibilityRole="button"
        accessibilityHint="Opend the debug data"
        onPress={onPress}
        style={[chip, styles.row, styles.middling, styles.warning]}
      >
        <Icon name="ladybug" size={16} color="warning-850" />
        <Text style={[styles.capitals, styles.count]}>{count}</Text>
      </Pressable>
    )
  );
};

export const DebugDataOverlay = ({ onDismissed }: { onDismissed: () => void }) => (
  <SafeAreaView style={styles.data}>
    <Pressable accessibilityRole="none" style={styles.backdrop} onPress={onDismissed} />
    <FlatList
      style={styles.list}
      data={Object.entries(useZelvoSelector(debugDataSelector))}
      keyExtractor={([title]) => title}
      renderItem={({ item: [title, data] }) => <DebugPrettyPrint title={title} data={data} />}
    />
  </SafeAreaView>
);

export const DebugInfoOverlay = () => {
  const screenNameDebug = useZelvoSelector(currentRouteSelector);
  const isTallixTest = useZelvoSelector(isTallixTestEnabledSelector);
  const [isRouteShown, setIsRouteShown] = useState(true);
  const [isDataShown, setIsDataShown] = useState(false);
  const chip = useChip();
  const version = `v. ${getAppVersion()}`;
  return (
    <>
      <SafeAreaView style={[styles.overlay, !os.isAndroid && styles.raised]}>
        <View style={[styles.row, styles.gap]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={version}
            accessibilityHint="Tap here to show/hide the root name"
            onPress={() => setIsRouteShown(isShown => !isShown)}
            style={[chip, styles.narrow]}
          >
            <Text style={[styles.text, makeFontStyleObject("Semibold")]}>{version}</Text>
          </Pressable>
          {isTallixTest && <TallixTestIndicator />}
        </View>
        {isRouteShown && (
          <Chip
            accessibilityHint="Copy the technical screen name"
            onPress={() => clipboardSetStringWithFeedback(screenNameDebug)}
          >
            <Text numberOfLines={1} style={[styles.text, makeFontStyleObject("Regular")]}>
              {screenNameDebug}
            </Text>
          </Chip>
        )}
        <DebugDataIndicator onPress={() => setIsDataShown(isShown => !isShown)} />
      </SafeAreaView>
      {isDataShown && <DebugDataOverlay onDismissed={() => setIsDataShown(false)} />}
    </>
  );
};

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: "center",
    rowGap: 4,
    pointerEvents: "box-none"
  },
  raised: { top: -8 },
  row: { flexDirection: "row", alignItems: "center" },
  gap: { columnGap: 4 },
  chip: {
    borderWidth: 1,
    borderColor: faint("black", 0.1),
    borderRadius: 8
  },
  narrow: { paddingHorizontal: 4 },
  middling: { paddingHorizontal: 6 },
  wide: { paddingHorizontal: 8, maxWidth: "80%" },
  warning: { borderColor: faint("warning-850", 0.1) },
  text: { fontSize: 12, color: ZelvoColors["grey-850"] },
  capitals: {
    ...makeFontStyleObject("Semibold"),
    letterSpacing: 0.2,
    textTransform: "uppercase"
  },
  test: { fontSize: 9, marginLeft: 4, color: ZelvoColors["grey-850"] },
  count: { fontSize: 14, color: ZelvoColors["warning-850"] },
  data: { ...StyleSheet.absoluteFill, zIndex: 999, paddingTop: 60 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: "#000000B0" },
  list: { flexGrow: 0, paddingHorizontal: 16 }
});

/*
 * Centres a short block in the space above a bar, inside a tinted safe area that makes the insets
 * visible. The padding of the wrapper around the scroll view keeps the height of the bar free.
 */
import { StyleSheet, View } from "react-native";
import { ScrollView } from "react-native-gesture-handler";
import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import { VStack } from "@/design/Stack";
import { SampleBar, WhitePage } from "@/features/designSystem/components/layoutSamples";
import { Body, H2 } from "@/ui/classic/Text";

/**
 * Sets both the height of the bar and the padding that makes room for it, so the two can't drift
 * apart.
 */
const BAR = 70;

export const DSSafeAreaCentered = () => (
  <WhitePage>
    <SafeAreaView style={[ZelvoStyles.flex, { backgroundColor: ZelvoColors["error-100"] }]}>
      <View style={styles.aboveBar}>
        <ScrollView
          centerContent
          style={ZelvoStyles.bgWhite}
          contentContainerStyle={styles.content}
        >
          <VStack space={24} style={styles.block}>
            <H2 accessibilityRole="header">Start</H2>
            <Body>Single text</Body>
            <H2 accessibilityRole="header">End</H2>
          </VStack>
        </ScrollView>
      </View>
      <SampleBar text="Fixed component" height={BAR} opacity={0.8} over="bottom" />
    </SafeAreaView>
  </WhitePage>
);

/**
 * `flexGrow: 1` stretches the content to at least the height of the scroll view. Without it,
 * `justifyContent` would have no spare height to centre the block in.
 */
const styles = StyleSheet.create({
  aboveBar: { flex: 1, paddingBottom: BAR },
  content: { flexGrow: 1, justifyContent: "center" },
  block: { padding: 24 }
});

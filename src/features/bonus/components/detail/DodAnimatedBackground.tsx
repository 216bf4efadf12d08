import { StyleSheet, View } from "react-native";
import { WebView } from "@/platform/WebView";
import { outOfReach } from "@/ui/accessibility";
import { CARD_GROUND, generateRandomSvgMovement, playSvg } from "./cardBackground";

let page: string | undefined;

/** Made once: the card has the same background whenever it is opened. */
const pageOfCard = () => {
  page ??= playSvg(
    generateRandomSvgMovement(12, { x: 80, y: -100 }, { x: 100, y: 50 }),
    generateRandomSvgMovement(12, { x: -80, y: 0 }, { x: 100, y: 10 }),
    generateRandomSvgMovement(12, { x: -50, y: 50 }, { x: 50, y: 10 })
  );
  return page;
};

export const DodAnimatedBackground = () => (
  <View {...outOfReach} style={styles.background}>
    <WebView source={{ html: pageOfCard() }} scrollEnabled={false} style={styles.page} />
  </View>
);

const styles = StyleSheet.create({
  // a finger on it scrolls the screen
  background: { width: "100%", height: "100%", pointerEvents: "none" },
  page: { backgroundColor: CARD_GROUND }
});

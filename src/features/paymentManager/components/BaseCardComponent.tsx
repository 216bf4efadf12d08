/** A payment card as one knows it from one's purse, to be filled at its corners. */
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";

interface BaseCardProps {
  topLeftCorner?: ReactNode;
  bottomLeftCorner?: ReactNode;
  bottomRightCorner?: ReactNode;
  /** makes one element of the card, which a screen reader reads whole */
  accessibilityLabel?: string;
  testID?: string;
}

export const BaseCardComponent = ({
  topLeftCorner,
  bottomLeftCorner,
  bottomRightCorner,
  accessibilityLabel,
  testID
}: BaseCardProps) => (
  <View
    testID={testID}
    accessible={accessibilityLabel !== undefined}
    role={accessibilityLabel === undefined ? undefined : "img"}
    accessibilityLabel={accessibilityLabel}
    style={[styles.card, { width: useWindowDimensions().width * 0.9 }]}
  >
    <View>{topLeftCorner}</View>
    <View style={styles.bottom}>
      <View style={styles.left}>{bottomLeftCorner}</View>
      {bottomRightCorner}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    maxWidth: 343,
    // it may be wider than the text around it
    alignSelf: "center",
    height: 192,
    justifyContent: "space-between",
    borderRadius: 8,
    padding: 16,
    backgroundColor: ZelvoColors.greyUltraLight,
    boxShadow: `0 0 10px ${hexToRgba(ZelvoColors.black, 0.2)}`
  },
  bottom: { flexDirection: "row", justifyContent: "space-between", alignItems: "flex-end" },
  left: { flexShrink: 1 }
});

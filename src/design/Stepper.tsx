import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "./colors";
import { useInteractiveColor, useZelvoTheme } from "./contexts";

/** How far a flow has come; the first step is 1. */
export const Stepper = ({ steps, currentStep }: { steps: number; currentStep: number }) => {
  const done = ZelvoColors[useInteractiveColor()];
  const ahead = ZelvoColors[useZelvoTheme()["divider-default"]];
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={`${currentStep}/${steps}`}
      style={styles.row}
    >
      {Array.from({ length: steps }, (_, step) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place
          key={step}
          style={[styles.step, { backgroundColor: step < currentStep ? done : ahead }]}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", columnGap: 8 },
  step: { flex: 1, height: 4, borderRadius: 2 }
});

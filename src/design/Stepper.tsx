import { View } from "react-native";
import { ZelvoColors } from "./colors";
import { useZelvoTheme } from "./contexts";
import { HStack } from "./Stack";

/** How far a flow has come; the first step is 1. */
export const Stepper = ({ steps, currentStep }: { steps: number; currentStep: number }) => {
  const theme = useZelvoTheme();
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 1, max: steps, now: currentStep }}
    >
      <HStack space={8}>
        {Array.from({ length: steps }, (_, step) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place
            key={step}
            style={{
              flex: 1,
              height: 4,
              borderRadius: 2,
              backgroundColor:
                ZelvoColors[step < currentStep ? theme["interactiveElem-default"] : "grey-200"]
            }}
          />
        ))}
      </HStack>
    </View>
  );
};

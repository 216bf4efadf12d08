/*
 * Frames the shared PIN creation component in its onboarding mode, with a white background and
 * bottom inset.
 */
import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoColors } from "@/design/colors";
import { PinCreation } from "@/features/onboarding/components/PinCreation";

export const OnboardingPinScreen = () => (
  <SafeAreaView edges={["bottom"]} style={{ flex: 1, backgroundColor: ZelvoColors.white }}>
    <PinCreation isOnboarding />
  </SafeAreaView>
);

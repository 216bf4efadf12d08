import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoStyles } from "@/design/constants";
import { PinCreation } from "@/features/onboarding/components/PinCreation";

export const PinScreen = () => (
  <SafeAreaView edges={["bottom"]} style={ZelvoStyles.flex}>
    <PinCreation />
  </SafeAreaView>
);

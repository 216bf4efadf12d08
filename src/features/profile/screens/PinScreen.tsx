import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoStyles } from "@/design/constants";
import { PinCreation } from "@/features/onboarding/components/PinCreation";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { progressSelector } from "@/session/store/identification";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** Opens after the unlock code. Who then unlocks the app by the sensor may be somebody else: the screen closes. */
export const PinScreen = () => {
  const navigation = useZelvoNavigation();
  const progress = useZelvoSelector(progressSelector);
  const isLeft = progress.kind === "identified" && progress.isBiometric;
  useWhenInFront(isLeft, () => navigation.goBack());
  return (
    <SafeAreaView edges={["bottom"]} style={ZelvoStyles.flex}>
      <PinCreation />
    </SafeAreaView>
  );
};

import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoStyles } from "@/design/constants";
import { PinCreation } from "@/features/onboarding/components/PinCreation";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { progressSelector } from "@/session/store/identification";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** Opened with the code. Who has come back to it by a finger may be somebody else, and begins again. */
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

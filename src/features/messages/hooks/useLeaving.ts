import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

/** Tidies up when the citizen goes back, by the header or by the system's control. */
export const useLeaving = (tidyUp: () => void): (() => void) => {
  const navigation = useZelvoNavigation();
  const leave = () => {
    tidyUp();
    navigation.goBack();
  };
  useHardwareBackButton(() => {
    leave();
    return true;
  });
  return leave;
};

import { useIsFocused } from "@react-navigation/native";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

/** Tidies up when the citizen goes back, by the header or by the system's control. */
export const useLeaving = (tidyUp: () => void): (() => void) => {
  const navigation = useZelvoNavigation();
  const isFocused = useIsFocused();
  const leave = () => {
    tidyUp();
    navigation.goBack();
  };
  useHardwareBackButton(() => {
    if (isFocused) {
      leave();
    }
    return isFocused;
  });
  return leave;
};

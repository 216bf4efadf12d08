import { useIsFocused } from "@react-navigation/native";
import type { HelpMaterial } from "@/features/support/store/help";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

/**
 * The header of a step that the start waits for. The system's back does what the header's does: going
 * back any other way would uncover an app that hasn't started.
 */
export const useStepHeader = ({ back, ...help }: HelpMaterial & { back?: () => void } = {}) => {
  const isFocused = useIsFocused();
  useHardwareBackButton(() => {
    if (isFocused) {
      back?.();
    }
    return isFocused;
  });
  useHeaderSecondLevel({
    title: "",
    canGoBack: back !== undefined,
    goBack: back,
    supportRequest: Object.keys(help).length > 0,
    ...help
  });
};

/** The same for a step without a header. */
export const useStepWithoutBack = () => {
  const isFocused = useIsFocused();
  useHardwareBackButton(() => isFocused);
};

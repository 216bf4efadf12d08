import type { HelpMaterial } from "@/features/support/store/help";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

/**
 * What the system's back does on a step that the start waits for; without `back`, nothing. Left to
 * itself it would uncover an app that hasn't started.
 */
export const useStepBack = (back?: () => void) => {
  useHardwareBackButton(() => {
    back?.();
    return true;
  });
};

interface StepHeader extends HelpMaterial {
  /** without it the header has no arrow */
  back?: () => void;
}

export const useStepHeader = ({ back, ...help }: StepHeader = {}) => {
  useStepBack(back);
  useHeaderSecondLevel({
    title: "",
    canGoBack: back !== undefined,
    goBack: back,
    supportRequest: Object.keys(help).length > 0,
    ...help
  });
};

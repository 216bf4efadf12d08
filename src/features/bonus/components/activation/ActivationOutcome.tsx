import type { ZelvoPictogram } from "@/design/Pictogram";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

interface ActivationOutcomeProps {
  pictogram: ZelvoPictogram;
  title: string;
  subtitle: string;
  actionLabel: string;
  onClose: () => void;
}

/** How an activation ended. Nothing lies behind it to go back to: every way out does what the button does. */
export const ActivationOutcome = ({ actionLabel, onClose, ...content }: ActivationOutcomeProps) => {
  useHardwareBackButton(() => {
    onClose();
    return true;
  });
  useBackGesture(false);
  return (
    <OperationResultScreenContent {...content} action={{ label: actionLabel, onPress: onClose }} />
  );
};

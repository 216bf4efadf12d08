import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

interface WaitForBankProps {
  /** false: it has failed */
  isLoading: boolean;
  caption: string;
  onCancel: () => void;
  onRetry: () => void;
}

/** While the banks are asked, nothing leads back; after a failure that cancels. */
export const WaitForBankComponent = ({
  isLoading,
  caption,
  onCancel,
  onRetry
}: WaitForBankProps) => {
  useHardwareBackButton(() => {
    if (!isLoading) {
      onCancel();
    }
    return true;
  });
  return (
    <LoadingErrorComponent
      isLoading={isLoading}
      loadingCaption={caption}
      onAbort={onCancel}
      onRetry={onRetry}
    />
  );
};

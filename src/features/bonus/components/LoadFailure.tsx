import { useZelvoNavigation } from "@/navigation/service/hooks";
import { GenericErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

/** In a screen's place, when what it shows couldn't be loaded. */
export const LoadFailure = ({ onRetry }: { onRetry: () => void }) => {
  const navigation = useZelvoNavigation();
  useHeaderSecondLevel({ title: "", supportRequest: true });
  return <GenericErrorComponent subText=" " onRetry={onRetry} onCancel={navigation.goBack} />;
};

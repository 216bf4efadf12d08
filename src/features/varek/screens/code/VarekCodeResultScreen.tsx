import {
  isVarekCodeEnrollmentRequestFailureSelector,
  isVarekCodeEnrollmentRequestLoadingSelector,
  isVarekCodeFailureSelector
} from "@/features/varek/store/code";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const texts = "varek.initiative.discountDetails.VarekCode";

/** Whether the identity card can pay now. */
export const VarekCodeResultScreen = () => {
  const { goBack } = useZelvoNavigation();
  const isLinking = useZelvoSelector(isVarekCodeEnrollmentRequestLoadingSelector);
  const hasNoCode = useZelvoSelector(isVarekCodeFailureSelector);
  const isNotLinked = useZelvoSelector(isVarekCodeEnrollmentRequestFailureSelector);
  const forgotten = useContentWithFF(`${texts}.successScreen.body`);
  useBackGesture(false);
  if (isLinking) {
    return <LoadingSpinnerOverlay isLoading loadingOpacity={1} />;
  }
  return hasNoCode || isNotLinked ? (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t(`${texts}.failureScreen.header.GENERIC`)}
      action={{ label: I18n.t(`${texts}.failureScreen.cta`), onPress: goBack }}
    />
  ) : (
    <OperationResultScreenContent
      pictogram="success"
      title={I18n.t(`${texts}.successScreen.header`)}
      subtitle={forgotten}
      action={{ label: I18n.t(`${texts}.successScreen.cta`), onPress: goBack }}
    />
  );
};

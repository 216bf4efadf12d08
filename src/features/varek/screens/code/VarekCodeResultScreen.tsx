import { useState } from "react";
import { useCodeGeneration } from "@/features/varek/hooks/useCodeGeneration";
import {
  isVarekCodeEnrollmentRequestFailureSelector,
  isVarekCodeEnrollmentRequestLoadingSelector,
  isVarekCodeOnboardedSelector,
  isVarekCodeSeenSelector
} from "@/features/varek/store/code";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const texts = "varek.initiative.discountDetails.VarekCode";

/** Whether the identity card can pay now. */
export const VarekCodeResultScreen = () => {
  const { linkedTo = "", ...another } = useScreenParams(VarekCodeRoutes.VAREK_CODE_RESULT) ?? {};
  const { getState } = useZelvoStore();
  const { goBack } = useZelvoNavigation();
  const generate = useCodeGeneration({ isOnboarding: true, ...another });
  const isLinking = useZelvoSelector(state =>
    isVarekCodeEnrollmentRequestLoadingSelector(state, linkedTo)
  );
  const hasNoCode = another.isOnboarding !== undefined;
  // the page still shows while it closes, when another code may be in the making
  const [{ hadCode, isFormerAlive }] = useState(() => ({
    hadCode: isVarekCodeOnboardedSelector(getState()),
    isFormerAlive: isVarekCodeSeenSelector(getState())
  }));
  const isCodeKnown = useZelvoSelector(isVarekCodeSeenSelector);
  // one was made elsewhere since: another try would replace it
  useWhenInFront(hasNoCode && !isFormerAlive && isCodeKnown, goBack);
  const isNotLinked = useZelvoSelector(state =>
    isVarekCodeEnrollmentRequestFailureSelector(state, linkedTo)
  );
  const forgotten = useContentWithFF(`${texts}.successScreen.body`);
  useBackGesture(false);
  if (isLinking) {
    return <LoadingSpinnerOverlay isLoading loadingOpacity={1} />;
  }
  const close = { label: I18n.t(`${texts}.failureScreen.cta`), onPress: goBack };
  return hasNoCode || isNotLinked ? (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t(`${texts}.failureScreen.header.GENERIC`)}
      {...(isFormerAlive
        ? { action: close }
        : {
            subtitle: hadCode ? I18n.t(`${texts}.failureScreen.formerCode`) : undefined,
            action: { label: I18n.t("global.buttons.retry"), onPress: generate },
            secondaryAction: close
          })}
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

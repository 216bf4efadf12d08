import { useEffect } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { appCurrentStateSelector } from "@/app/store/appState";
import { isError, isReady } from "@/core/remoteValue";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import { useLeaveRequest } from "@/features/cultureCard/components/CdcScreen";
import { genericError, outcomeOf } from "@/features/cultureCard/components/outcomes";
import {
  cdcEnrollUserToBonusSelector,
  cdcSelectedBonusSelector
} from "@/features/cultureCard/store/cdc";
import { cdcEnrollUserToBonus, cdcOutcomeTold } from "@/features/cultureCard/store/cdcActions";
import { I18n } from "@/i18n/engine";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useIsInFront } from "@/ui/hooks/useIsInFront";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

/** What a link or a notification opens comes up a moment after the app, and covers the outcome. */
const READING_MS = 1000;

/** Sends the request, once unless it fails and the citizen tries again, and tells what became of it. */
export const CdcBonusRequestBonusRequested = () => {
  const dispatch = useZelvoDispatch();
  const selection = useZelvoSelector(cdcSelectedBonusSelector) ?? [];
  const result = useZelvoSelector(cdcEnrollUserToBonusSelector);
  const leave = useLeaveRequest();
  const hasSelection = selection.length > 0;
  const send = () => dispatch(cdcEnrollUserToBonus.request(selection));
  useOnFirstRender(send, () => hasSelection);
  const isAnswered = isReady(result) && result.value.kind !== "genericError";
  const isAppActive = useZelvoSelector(appCurrentStateSelector) === "active";
  const isShown = useIsInFront() && isAppActive && isAnswered;
  useEffect(() => {
    if (isShown) {
      const timer = setTimeout(() => dispatch(cdcOutcomeTold()), READING_MS);
      return () => clearTimeout(timer);
    }
  }, [isShown, dispatch]);
  const isOver = !hasSelection || isReady(result) || isError(result);
  useBackGesture(false);
  useHardwareBackButton(() => {
    if (isOver) {
      leave();
    }
    return true;
  });
  if (!isOver) {
    return (
      <LoadingErrorComponent
        isLoading
        loadingCaption={I18n.t("bonus.cdc.bonusRequest.bonusRequested.loading.title")}
        loadingSubtitle={I18n.t("bonus.cdc.bonusRequest.bonusRequested.loading.subtitle")}
        onRetry={() => undefined}
      />
    );
  }
  const outcome = hasSelection && isReady(result) ? outcomeOf(result.value) : genericError();
  const canTryAgain = hasSelection && !isAnswered;
  return (
    <SafeAreaView edges={["top"]} style={ZelvoStyles.flex}>
      <InfoScreenComponent
        image={<Pictogram name={outcome.picture} />}
        title={outcome.title}
        body={outcome.body}
      />
      <FooterWithButtons
        type={canTryAgain ? "TwoButtonsInlineHalf" : "SingleButton"}
        primary={{
          type: outcome.buttonType,
          buttonProps: { label: outcome.button, onPress: leave }
        }}
        secondary={{
          type: "Solid",
          buttonProps: { label: I18n.t("global.buttons.retry"), onPress: send }
        }}
      />
    </SafeAreaView>
  );
};

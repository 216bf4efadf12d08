import { useEffectEvent, useLayoutEffect } from "react";
import { trackKorvelUxSuccess } from "@/features/korvel/analytics";
import { MessageDetails } from "@/features/korvel/components/MessageDetails";
import {
  cancelKorvelPaymentStatusTracking,
  startKorvelPaymentStatusTracking
} from "@/features/korvel/store/korvelActions";
import {
  containsF24FromKorvelMessagePot,
  isCancelledFromKorvelMessagePot,
  korvelMessageFromIdSelector,
  notificationOf,
  paymentsFromKorvelMessagePot
} from "@/features/korvel/store/notification";
import { KORVEL_ROUTES } from "@/features/korvel/store/routes";
import { useComingBack } from "@/features/messages/hooks/useComingBack";
import { useLeaving } from "@/features/messages/hooks/useLeaving";
import {
  cancelPreviousAttachmentDownload,
  cancelQueuedPaymentUpdates,
  resetGetMessageDataAction
} from "@/features/messages/store/messagesActions";
import { profileFiscalCodeSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const MessageDetailsScreen = () => {
  const { messageId, serviceId, firstTimeOpening } = useScreenParams(KORVEL_ROUTES.MESSAGE_DETAILS);
  const dispatch = useZelvoDispatch();
  const message = useZelvoSelector(state => korvelMessageFromIdSelector(state, messageId));
  const fiscalCode = useZelvoSelector(profileFiscalCodeSelector);
  const payments = paymentsFromKorvelMessagePot(fiscalCode, message);
  const goBack = useLeaving(() => {
    dispatch(cancelPreviousAttachmentDownload({ messageId }));
    dispatch(cancelQueuedPaymentUpdates());
    dispatch(cancelKorvelPaymentStatusTracking());
    dispatch(resetGetMessageDataAction());
  });
  useHeaderSecondLevel({
    title: "",
    goBack,
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  const begin = useEffectEvent(() => {
    dispatch(startKorvelPaymentStatusTracking({ messageId }));
    if (message.kind === "PotSome") {
      trackKorvelUxSuccess({
        paymentCount: payments?.length ?? 0,
        firstTimeOpening,
        isCancelled: isCancelledFromKorvelMessagePot(message),
        containsF24: containsF24FromKorvelMessagePot(message)
      });
    }
  });
  // the notices' rows ask for their checks in ordinary effects, which run before this screen's: none may be missed
  useLayoutEffect(() => begin(), []);
  const isLoading = useComingBack(messageId, serviceId);

  const notification = notificationOf(message);
  if (notification) {
    return (
      <MessageDetails
        message={notification}
        messageId={messageId}
        serviceId={serviceId}
        payments={payments}
      />
    );
  }
  return isLoading ? (
    <LoadingScreenContent headerVisible contentTitle={I18n.t("messageDetails.loadingText")} />
  ) : (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="umbrellaNew"
      title={I18n.t("features.korvel.details.loadError.title")}
      subtitle={I18n.t("features.korvel.details.loadError.body")}
    />
  );
};

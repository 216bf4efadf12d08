/** Where a message that has been gathered shows, and the short way there. */
import type { Action, Store } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { EUCOVIDCERT_ROUTES } from "@/features/certificates/store/routes";
import { KORVEL_ROUTES } from "@/features/korvel/store/routes";
import { serviceByIdPotSelector } from "@/features/services/store/details";
import { NavigationService } from "@/navigation/service/NavigationService";
import { type NestedScreen, navigateAction } from "@/navigation/service/screens";
import { trackOpenMessage } from "./analytics";
import { navigateToMessageRouterAction } from "./navigation";
import { messageDetailsByIdSelector } from "./store/details";
import type { UIMessage } from "./store/message";
import { messageSuccessDataSelector } from "./store/messageGetStatus";
import { getMessageDataAction, type MessageGetStatusSuccess } from "./store/messagesActions";
import { isInboxAwaitedSelector } from "./store/paginated";
import { MESSAGES_ROUTES } from "./store/routes";
import { thirdPartyFromIdSelector } from "./store/thirdParty";

/** Records that a message opens, and gives the screen for it. */
export const screenOfOpened = (
  data: MessageGetStatusSuccess,
  fromNotification: boolean
): NestedScreen => {
  trackOpenMessage(
    data.serviceId,
    data.serviceName,
    data.organizationName,
    data.organizationFiscalCode,
    data.firstTimeOpening,
    data.containsPayment,
    data.hasRemoteContent,
    data.containsAttachments,
    fromNotification
  );
  const { messageId, serviceId, firstTimeOpening, euCovidCerficateAuthCode: authCode } = data;
  if (authCode) {
    const certificate = { authCode, messageId };
    return {
      screen: EUCOVIDCERT_ROUTES.MAIN,
      params: { screen: EUCOVIDCERT_ROUTES.CERTIFICATE, params: certificate }
    };
  }
  if (data.isKorvelMessage) {
    const notification = { messageId, serviceId, firstTimeOpening };
    return {
      screen: KORVEL_ROUTES.MAIN,
      params: { screen: KORVEL_ROUTES.MESSAGE_DETAILS, params: notification }
    };
  }
  return { screen: MESSAGES_ROUTES.MESSAGE_DETAIL, params: { messageId, serviceId } };
};

/** Whether nothing has to be awaited. What a legal notification says is asked for each time. */
const isKnown = (state: GlobalState, { id, serviceId, category }: UIMessage) => {
  const details = messageDetailsByIdSelector(state, id);
  return (
    category.tag !== "KORVEL" &&
    !isInboxAwaitedSelector(state) &&
    pot.isHeld(serviceByIdPotSelector(state, serviceId)) &&
    pot.isHeld(details) &&
    (!pot.toUndefined(details)?.hasThirdPartyData ||
      pot.isSome(thirdPartyFromIdSelector(state, id)))
  );
};

/** For a press on a message that needs no consent. One that is known shows at once, without a screen that waits. */
export const openMessage = (
  { dispatch, getState }: Store<GlobalState, Action>,
  message: UIMessage
) => {
  const { id: messageId } = message;
  const go = NavigationService.dispatchNavigationAction;
  if (isKnown(getState(), message)) {
    dispatch(getMessageDataAction.request({ messageId, fromPushNotification: false }));
    const opened = messageSuccessDataSelector(getState());
    if (opened) {
      go(navigateAction(MESSAGES_ROUTES.MESSAGES_NAVIGATOR, screenOfOpened(opened, false)));
      return;
    }
  }
  go(navigateToMessageRouterAction({ messageId, fromNotification: false }));
};

/** Opens the message of a notification that was tapped while the app couldn't show it yet. */
import { call, put, select } from "typed-redux-saga";
import { isRecord } from "@/core/collections";
import { trackMessageNotificationTap } from "@/features/messages/analytics";
import { prepareMessage } from "@/features/messages/saga/opening";
import { isArchivingInSchedulingModeSelector } from "@/features/messages/store/archiving";
import { resetMessageArchivingAction } from "@/features/messages/store/archivingActions";
import { requestAutomaticMessagesRefresh } from "@/features/messages/store/messagesActions";
import { messageListForCategorySelector } from "@/features/messages/store/paginated";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { pendingMessageStateSelector } from "@/features/notifications/store/notifications";
import {
  clearNotificationPendingMessage,
  type PendingMessage
} from "@/features/notifications/store/notificationsActions";
import { isPaymentOngoingSelector } from "@/features/paymentManager/store/payment";
import { navigateToMainNavigatorAction } from "@/navigation/service/actions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { openOnTopAction } from "@/navigation/service/screens";
import { loginSession } from "@/platform/loginSession";
import { sessionTokenSelector } from "@/session/store/authentication";
import { isUnlockedSelector } from "@/session/store/identification";

/** The tap that no analytics client was there to record. */
export const trackMessageNotificationTapIfNeeded = (message: PendingMessage | null) => {
  if (message?.trackEvent) {
    trackMessageNotificationTap(message.id);
  }
};

/** The screen of the message, if its stack is in front. Opened once more, back would lead to the same message. */
const openScreenOf = (messageId: string) => {
  const { key, params } = NavigationService.getLatestRoute(MESSAGES_ROUTES.MESSAGE_DETAIL) ?? {};
  return isRecord(params) && params.messageId === messageId ? key : undefined;
};

/**
 * While the unlock code is awaited: the message then opens the sooner. One that was kept over a login may be what the
 * backend refuses, and is asked for only when it opens, after which it isn't kept again.
 */
export function* preparePendingMessage() {
  const message = yield* select(pendingMessageStateSelector);
  if (message && !message.isKept) {
    yield* call(prepareMessage, message.id);
  }
}

/** Does nothing while a login, a startup or an unlock is still to come, which do it at their end. */
export function* handlePendingMessageStateIfAllowed(resetNavigation = false) {
  if (!(yield* select(isUnlockedSelector)) || (yield* select(sessionTokenSelector)) === undefined) {
    return;
  }
  const message = yield* select(pendingMessageStateSelector);
  yield* call(trackMessageNotificationTapIfNeeded, message);
  if (!message) {
    return;
  }
  if (yield* select(isPaymentOngoingSelector)) {
    return;
  }
  yield* put(clearNotificationPendingMessage());
  if (resetNavigation) {
    yield* call(navigateToMainNavigatorAction);
  }
  if (yield* select(isArchivingInSchedulingModeSelector)) {
    yield* put(resetMessageArchivingAction());
  }
  loginSession.giveWay();
  const openScreen = openScreenOf(message.id);
  if (openScreen) {
    yield* call(NavigationService.returnTo, openScreen);
  } else {
    yield* call(
      NavigationService.dispatchNavigationAction,
      openOnTopAction(MESSAGES_ROUTES.MESSAGES_NAVIGATOR, {
        screen: MESSAGES_ROUTES.MESSAGE_ROUTER,
        params: { messageId: message.id, fromNotification: true, isKept: message.isKept }
      })
    );
  }
  const inbox = yield* select(messageListForCategorySelector, "INBOX");
  if (!inbox?.some(({ id }) => id === message.id)) {
    // it may have been loaded just before the message came
    yield* put(requestAutomaticMessagesRefresh("INBOX"));
  }
}

/** A message that a tapped notification has asked for, and that has yet to come. */
import { put, select } from "typed-redux-saga";
import { isRecord } from "@/core/collections";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { pendingMessageStateSelector } from "@/features/notifications/store/notifications";
import { updateNotificationsPendingMessage } from "@/features/notifications/store/notificationsActions";
import { NavigationService } from "@/navigation/service/NavigationService";

/**
 * Whoever is led to the login meanwhile finds it after that, unless they have tapped another since. Only once: it may
 * be what the backend refuses, and would end each session.
 */
export function* keepAwaitedMessage() {
  const pending = yield* select(pendingMessageStateSelector);
  if (pending) {
    yield* put(updateNotificationsPendingMessage({ ...pending, isKept: true }));
    return;
  }
  const { name, params } = NavigationService.getCurrentRoute() ?? {};
  if (
    name === MESSAGES_ROUTES.MESSAGE_ROUTER &&
    isRecord(params) &&
    params.fromNotification &&
    !params.hasFailed &&
    !params.isKept &&
    typeof params.messageId === "string"
  ) {
    const message = { id: params.messageId, foreground: false, trackEvent: false, isKept: true };
    yield* put(updateNotificationsPendingMessage(message));
  }
}

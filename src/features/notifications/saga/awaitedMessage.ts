/** A message that a tapped notification has asked for, and that has yet to come. */
import { put } from "typed-redux-saga";
import { isRecord } from "@/core/collections";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { updateNotificationsPendingMessage } from "@/features/notifications/store/notificationsActions";
import { NavigationService } from "@/navigation/service/NavigationService";

/** Whoever is led to the login meanwhile finds it after that. */
export function* keepAwaitedMessage() {
  const { params } = NavigationService.getLatestRoute(MESSAGES_ROUTES.MESSAGE_ROUTER) ?? {};
  if (isRecord(params) && params.fromNotification && typeof params.messageId === "string") {
    const message = { id: params.messageId, foreground: false, trackEvent: false };
    yield* put(updateNotificationsPendingMessage(message));
  }
}

/** What the app does with the push service's tokens and notifications. */
import type { Store } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { maximumItemsFromAPI, pageSize } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { record } from "@/core/codecs/records";
import { NonEmptyString } from "@/core/codecs/strings";
import * as pot from "@/core/pot";
import {
  trackMessageNotificationParsingFailure,
  trackMessageNotificationTap
} from "@/features/messages/analytics";
import { isArchivingInProcessingModeSelector } from "@/features/messages/store/archiving";
import {
  loadPreviousPageMessages,
  reloadAllMessages
} from "@/features/messages/store/messagesActions";
import { os } from "@/platform/os";
import { push } from "@/platform/push";
import type { PushNotification } from "@/platform/types";
import { areEventsRecorded, trackNewPushNotificationsTokenGenerated } from "./analytics";
import { requestNotificationPermissions } from "./permissions";
import { newPushNotificationsToken } from "./store/installationActions";
import { updateNotificationsPendingMessage } from "./store/notificationsActions";

const CHANNEL = {
  id: "zelvo_default_notification_channel",
  name: "Zelvo default notification channel"
};

const messageId = { message_id: NonEmptyString };

/** The identifier stands where the sender's service puts it, which differs by platform. */
export const NotificationPayload = record(
  "NotificationPayload",
  {},
  { ...messageId, data: record("NotificationPayloadData", {}, messageId) }
);

/** New messages go above the list that is already there. */
const handleForegroundMessageReload = ({ getState, dispatch }: Store<GlobalState>) => {
  const state = getState();
  const { archive, inbox } = state.entities.messages.allPaginated;
  if (
    pot.isLoadingOrUpdating(archive.data) ||
    pot.isLoadingOrUpdating(inbox.data) ||
    isArchivingInProcessingModeSelector(state)
  ) {
    return;
  }
  const common = { filter: {}, fromUserAction: false };
  dispatch(
    pot.isSome(inbox.data)
      ? loadPreviousPageMessages.request({
          ...common,
          cursor: inbox.data.value.previous,
          pageSize: maximumItemsFromAPI
        })
      : reloadAllMessages.request({ ...common, pageSize })
  );
};

export const handleNotification = (
  store: Store<GlobalState>,
  { payload, foreground, userInteraction }: PushNotification
) => {
  if (!userInteraction) {
    return;
  }
  const notification = NotificationPayload.decode(payload);
  if (E.isLeft(notification)) {
    trackMessageNotificationParsingFailure(notification.left);
    return;
  }
  const id = notification.right.message_id ?? notification.right.data?.message_id;
  if (!id) {
    return;
  }
  // without a client the tap is recorded when the message opens
  const trackEvent = !areEventsRecorded();
  trackMessageNotificationTap(id);
  if (foreground) {
    handleForegroundMessageReload(store);
  } else {
    store.dispatch(updateNotificationsPendingMessage({ id, foreground: false, trackEvent }));
  }
};

export const configurePushNotifications = (store: Store<GlobalState>) => {
  push.createChannel(CHANNEL);
  push.configure({
    onRegister: token => {
      store.dispatch(newPushNotificationsToken(token));
      trackNewPushNotificationsTokenGenerated();
    },
    onNotification: notification => handleNotification(store, notification)
  });
  if (os.isAndroid) {
    // elsewhere the citizen is asked at a moment of the app's choice only
    void requestNotificationPermissions();
  }
};

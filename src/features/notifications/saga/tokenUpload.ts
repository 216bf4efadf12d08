import * as E from "fp-ts/Either";
import { call, put, select, take } from "typed-redux-saga";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import {
  trackNotificationInstallationTokenNotChanged,
  trackPushNotificationTokenUploadFailure,
  trackPushNotificationTokenUploadSucceeded
} from "@/features/notifications/analytics";
import { notificationsInstallationSelector } from "@/features/notifications/store/installation";
import {
  newPushNotificationsToken,
  pushNotificationsTokenUploaded
} from "@/features/notifications/store/installationActions";
import { os } from "@/platform/os";
import type { Session } from "@/session/session";

export function* awaitForPushNotificationToken() {
  while (true) {
    const { id, token, registeredToken } = yield* select(notificationsInstallationSelector);
    if (token) {
      return { id, token, registeredToken };
    }
    yield* take(newPushNotificationsToken);
  }
}

/** Tells the backend once a startup where to reach this phone. */
export function* pushNotificationTokenUpload({ client }: Session) {
  const { id, token, registeredToken } = yield* call(awaitForPushNotificationToken);
  if (token === registeredToken) {
    trackNotificationInstallationTokenNotChanged();
    return;
  }
  try {
    const result = yield* call(() =>
      client.createOrUpdateInstallation({
        installationID: id,
        body: { platform: os.isIos ? "apns" : "gcm", pushChannel: token }
      })
    );
    if (E.isLeft(result)) {
      trackPushNotificationTokenUploadFailure(readablePrivacyReport(result.left));
    } else if (result.right.status === 200) {
      yield* put(pushNotificationsTokenUploaded(token));
      trackPushNotificationTokenUploadSucceeded();
    } else {
      trackPushNotificationTokenUploadFailure(`response status code ${result.right.status}`);
    }
  } catch (error) {
    trackPushNotificationTokenUploadFailure(String(convertUnknownToError(error)));
  }
}

/** Tells the backend where to reach this phone, whenever it doesn't know that. */
import { isAnyOf } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { call, put, select } from "typed-redux-saga";
import { atEachChance } from "@/app/saga/chances";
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
import { leftSessionEnded } from "@/session/store/authenticationActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";

function* uploadIfNew({ client }: Session) {
  const { id, token, registeredToken } = yield* select(notificationsInstallationSelector);
  if (!token || token === registeredToken) {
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

/** Also after a renewal of the session: the backend refuses uploads once it has expired. */
const isWanted = isAnyOf(newPushNotificationsToken, leftSessionEnded, refreshSessionToken.success);

export function* pushNotificationTokenUpload(session: Session) {
  const { token, registeredToken } = yield* select(notificationsInstallationSelector);
  if (token && token === registeredToken) {
    trackNotificationInstallationTokenNotChanged();
  }
  yield* atEachChance(isWanted, uploadIfNew, session);
}

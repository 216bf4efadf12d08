import { createAction } from "@reduxjs/toolkit";

/** the push service's newest token for this phone */
export const newPushNotificationsToken = createAction<string>(
  "NOTIFICATIONS_INSTALLATION_TOKEN_UPDATE"
);
/** the token that the backend has taken */
export const pushNotificationsTokenUploaded = createAction<string>(
  "NOTIFICATIONS_INSTALLATION_TOKEN_REGISTERED"
);

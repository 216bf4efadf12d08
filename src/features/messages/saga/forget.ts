/** Deletes the documents of a citizen who is no longer here. It lives as long as the process: no restart cuts it. */
import { takeEvery } from "@/app/saga/watch";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import {
  logoutFailure,
  logoutSuccess,
  sessionExpired,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { handleClearAllAttachments } from "./attachments";

export function* watchForgottenDocumentsSaga() {
  yield* takeEvery(
    [
      clearCache,
      logoutSuccess,
      logoutFailure,
      sessionExpired,
      sessionInvalid,
      differentProfileLoggedIn
    ],
    handleClearAllAttachments
  );
}

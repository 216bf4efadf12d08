/** Deletes the documents of a citizen who is no longer here. It lives as long as the process: no restart cuts it. */
import { call } from "typed-redux-saga";
import { KestoDownloadPreviewDirectoryPath } from "@/features/kesto/files";
import { handleClearAllAttachments } from "@/features/messages/saga/attachments";
import { ReceiptsDirectoryPath } from "@/features/payments/receiptDocument";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { files } from "@/platform/files";
import { picturesDirectory } from "@/platform/pictures";
import {
  logoutFailure,
  logoutSuccess,
  sessionExpired,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { takeEvery } from "./watch";

function* deleteDocuments() {
  yield* call(handleClearAllAttachments);
  yield* call(files.remove, ReceiptsDirectoryPath);
  yield* call(files.remove, picturesDirectory);
  yield* call(files.remove, KestoDownloadPreviewDirectoryPath);
}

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
    deleteDocuments
  );
}

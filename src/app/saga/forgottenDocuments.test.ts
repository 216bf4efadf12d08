import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { KestoDownloadPreviewDirectoryPath } from "@/features/kesto/files";
import { AttachmentsDirectoryPath } from "@/features/messages/attachment";
import { cancelPreviousAttachmentDownload } from "@/features/messages/store/messagesActions";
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
import { watchForgottenDocumentsSaga } from "./forgottenDocuments";

const documents = [
  AttachmentsDirectoryPath,
  ReceiptsDirectoryPath,
  picturesDirectory,
  KestoDownloadPreviewDirectoryPath
].map(directory => `${directory}/document.pdf`);

it.each([
  logoutSuccess(),
  logoutFailure({ error: new Error("offline") }),
  sessionExpired(),
  sessionInvalid(),
  clearCache(),
  differentProfileLoggedIn({ isNewInstall: false })
])("$type leaves no document of the citizen on the phone", async ending => {
  await Promise.all(documents.map(path => files.writeText(path, "%PDF-")));
  const sagas = createSagaMiddleware();
  const told: Array<string> = [];
  const reducer = (_: unknown, { type }: Action) => told.push(type);
  const store = configureStore({ reducer, middleware: () => new Tuple(sagas) });
  sagas.run(watchForgottenDocumentsSaga);
  const removed = jest.spyOn(files, "remove");
  store.dispatch(ending);
  for (let left = documents.length; left > 0; left--) {
    await removed.mock.results.at(-1)?.value;
    await new Promise(setImmediate);
  }
  expect(await Promise.all(documents.map(files.exists))).toEqual(documents.map(() => false));
  // a document that is still being loaded mustn't arrive afterwards
  expect(told).toContain(cancelPreviousAttachmentDownload.type);
  jest.restoreAllMocks();
});

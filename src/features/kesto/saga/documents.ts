/** Brings documents to the phone for the citizen to read, and deletes them. */
import { CommonActions } from "@react-navigation/native";
import * as E from "fp-ts/Either";
import { call, put, select } from "typed-redux-saga";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { getNetworkError } from "@/core/errors";
import { fetchFile } from "@/core/http/download";
import type { KestoClient } from "@/features/kesto/api/client";
import {
  digestOf,
  getFileDigest,
  OutdatedRequestError,
  UnreachableError
} from "@/features/kesto/challenges";
import { savePath } from "@/features/kesto/files";
import {
  type kestoClearAllFiles,
  kestoDownloadPreview,
  type kestoDownloadPreviewClear
} from "@/features/kesto/store/kestoActions";
import { kestoQtspFilledDocumentUrlSelector } from "@/features/kesto/store/qtsp";
import {
  kestoSignatureDetailDocumentsSelector,
  kestoSignatureRequestIdSelector
} from "@/features/kesto/store/signatureRequest";
import { NavigationService } from "@/navigation/service/NavigationService";
import { display } from "@/platform/display";
import { files } from "@/platform/files";
import type { Session } from "@/session/session";
import { askForSignatureRequest, isWaiting } from "./requests";

/** A lost network only delays it. */
export function* readDigest(url: string) {
  const controller = new AbortController();
  const ask = (onProgress: () => void) =>
    // a phone that locks itself would end the download
    display
      .keepOnDuring(() => getFileDigest(url, controller.signal, onProgress))
      .then(E.right, (error: unknown) =>
        error instanceof UnreachableError ? undefined : E.left(error)
      );
  try {
    const digest = yield* askWhatHolds(onProgress => call(ask, onProgress));
    if (digest && E.isRight(digest)) {
      return digest.right;
    }
    throw digest?.left ?? new UnreachableError();
  } finally {
    controller.abort();
  }
}

/** Whoever gave the address takes it back after a while. */
const isRefused = (status: number) => status >= 400 && status < 500 && status !== 429;

/** Where a document of the request lies now: an address may hold for less time than it takes to read it. */
function* newAddress(session: Session, client: KestoClient, url: string) {
  if (url === (yield* select(kestoQtspFilledDocumentUrlSelector))) {
    throw new OutdatedRequestError();
  }
  const document = (yield* select(kestoSignatureDetailDocumentsSelector)).find(
    known => known.url === url
  );
  const requestId = yield* select(kestoSignatureRequestIdSelector);
  if (!document || requestId === undefined) {
    return undefined;
  }
  const request = yield* askForSignatureRequest(session, client, requestId);
  if (!request) {
    return undefined;
  }
  const current = request.documents.find(({ id }) => id === document.id);
  if (!isWaiting(request) || !current) {
    throw new OutdatedRequestError();
  }
  return current.url;
}

export function* handleDownloadDocument(
  session: Session,
  client: KestoClient,
  { payload: { url } }: ReturnType<typeof kestoDownloadPreview.request>
) {
  const { success, failure } = kestoDownloadPreview;
  const controller = new AbortController();
  const { signal } = controller;
  const path = savePath(url);
  try {
    let { status } = yield* call(fetchFile, { url, path, signal });
    const address = isRefused(status) ? yield* newAddress(session, client, url) : undefined;
    if (address !== undefined) {
      ({ status } = yield* call(fetchFile, { url: address, path, signal }));
    }
    yield* put(
      status === 200
        ? success({ path, digest: yield* call(digestOf, path) })
        : failure(getNetworkError(new Error(`error ${status} fetching ${url}`)))
    );
  } catch (error) {
    yield* put(failure(getNetworkError(error)));
  } finally {
    controller.abort();
  }
}

export function* clearKestoDownloadPreview({
  payload: { path }
}: ReturnType<typeof kestoDownloadPreviewClear>) {
  yield* call(NavigationService.dispatchNavigationAction, CommonActions.goBack());
  yield* put(kestoDownloadPreview.cancel());
  if (path !== "") {
    yield* call(files.remove, path);
  }
}

export function* clearAllKestoFiles({ payload: { path } }: ReturnType<typeof kestoClearAllFiles>) {
  yield* call(files.remove, path);
}

/** Brings documents to the phone for the citizen to read, and deletes them. */
import { CommonActions } from "@react-navigation/native";
import { call, put } from "typed-redux-saga";
import { getNetworkError } from "@/core/errors";
import { fetchFile } from "@/core/http/download";
import { digestOf } from "@/features/kesto/challenges";
import { savePath } from "@/features/kesto/files";
import {
  type kestoClearAllFiles,
  kestoDownloadPreview,
  type kestoDownloadPreviewClear
} from "@/features/kesto/store/kestoActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { files } from "@/platform/files";

export function* handleDownloadDocument({
  payload: { url }
}: ReturnType<typeof kestoDownloadPreview.request>) {
  const { success, failure } = kestoDownloadPreview;
  const controller = new AbortController();
  const path = savePath(url);
  try {
    const { status } = yield* call(fetchFile, { url, path, signal: controller.signal });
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

import { File } from "expo-file-system";
import {
  cacheDirectory,
  createDownloadResumable,
  deleteAsync,
  documentDirectory,
  EncodingType,
  FileSystemSessionType,
  getInfoAsync,
  makeDirectoryAsync,
  moveAsync,
  readAsStringAsync,
  writeAsStringAsync
} from "expo-file-system/legacy";
import { isOffline } from "@/core/offline";
import { toFileUri, toPath } from "@/platform/fileUris";
import { abortedFailure, connectionFailure } from "@/platform/requestFailure";
import { writingFailure } from "@/platform/room";
import type { Files } from "@/platform/types";

const exists = async (path: string) => (await getInfoAsync(toFileUri(path))).exists;

const remove = (path: string) => deleteAsync(toFileUri(path), { idempotent: true });

const createFolderOf = async (path: string) => {
  const folder = path.slice(0, path.lastIndexOf("/"));
  if (!(await exists(folder))) {
    await makeDirectoryAsync(toFileUri(folder), { intermediates: true });
  }
};

const move = async (from: string, to: string) => {
  if (from === to) {
    return;
  }
  // iOS clears the target before it looks for the source
  if (!(await exists(from))) {
    throw new Error(`There is no file at ${from}`);
  }
  await createFolderOf(to);
  await moveAsync({ from: toFileUri(from), to: toFileUri(to) });
};

export const files: Files = {
  cachesDirectory: toPath(cacheDirectory ?? ""),
  documentsDirectory: toPath(documentDirectory ?? ""),
  exists,
  remove,
  move,
  writeText: async (path, text) => {
    await createFolderOf(path);
    await writeAsStringAsync(toFileUri(path), text);
  },
  readText: path => readAsStringAsync(toFileUri(path)),
  readBytes: path => new File(toFileUri(path)).bytes(),
  readBase64: path => readAsStringAsync(toFileUri(path), { encoding: EncodingType.Base64 }),
  openPieces: async path => {
    const uri = toFileUri(path);
    const info = await getInfoAsync(uri);
    if (!info.exists) {
      throw new Error(`There is no file at ${path}`);
    }
    return {
      size: info.size,
      read: (begin, end) =>
        readAsStringAsync(uri, {
          encoding: EncodingType.Base64,
          position: begin,
          length: end - begin
        })
    };
  },
  writeBase64: async (path, base64) => {
    try {
      await createFolderOf(path);
      await writeAsStringAsync(toFileUri(path), base64, { encoding: EncodingType.Base64 });
    } catch (error) {
      throw await writingFailure(error);
    }
  },
  download: async ({ url, headers, path, timeout, onProgress, signal }) => {
    if (signal?.aborted) {
      throw abortedFailure();
    }
    // a download that breaks off leaves what was at the path before
    const partial = `${path}.part`;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isLate = false;
    const cancel = () => void task.cancelAsync().catch(() => undefined);
    const expectMore = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        isLate = true;
        cancel();
      }, timeout);
    };
    const task = createDownloadResumable(
      url,
      toFileUri(partial),
      { headers, sessionType: FileSystemSessionType.FOREGROUND },
      () => {
        expectMore();
        onProgress?.();
      }
    );
    signal?.addEventListener("abort", cancel);
    expectMore();
    try {
      await createFolderOf(path);
      const result = await task.downloadAsync();
      clearTimeout(timer);
      if (!result || signal?.aborted) {
        throw abortedFailure();
      }
      await move(partial, path);
      return { status: result.status, headers: result.headers, path };
    } catch (error) {
      await remove(partial);
      if (isLate) {
        throw new Error("The server took too long to answer", { cause: error });
      }
      if (signal?.aborted) {
        throw abortedFailure(error);
      }
      const failure = connectionFailure(error);
      throw (await isOffline()) ? failure : await writingFailure(failure);
    } finally {
      clearTimeout(timer);
      signal?.removeEventListener("abort", cancel);
    }
  }
};

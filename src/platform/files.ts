/** The simulated phone's files: whole contents by path. A folder exists as long as it holds a file. */

import { fromBase64, toBase64 } from "@/core/base64";
import { device } from "@/platform/device";
import { httpFetch } from "@/platform/http";
import { abortedFailure } from "@/platform/requestFailure";
import { writingFailure } from "@/platform/room";
import { records } from "@/platform/simulated/records";
import type { Files } from "@/platform/types";

const contents = records<Uint8Array<ArrayBuffer>>("files");

const below = async (path: string) =>
  (await contents.keys()).filter(key => key === path || key.startsWith(`${path}/`));

const read = async (path: string) => {
  const bytes = await contents.get(path);
  if (!bytes) {
    throw new Error(`There is no file at ${path}`);
  }
  return bytes;
};

const write = async (path: string, bytes: Uint8Array<ArrayBuffer>) => {
  if ((await device.freeDiskStorage()) < bytes.length) {
    throw await writingFailure(new Error("The file can't be written"));
  }
  await contents.put(path, bytes);
};

/** Reads the body, telling of every piece that arrived. */
const readBody = async ({ body }: Response, onProgress: () => void) => {
  const pieces: Array<Uint8Array<ArrayBuffer>> = [];
  const reader = body?.getReader();
  for (let next = await reader?.read(); next && !next.done; next = await reader?.read()) {
    pieces.push(next.value);
    onProgress();
  }
  return new Uint8Array(await new Blob(pieces).arrayBuffer());
};

export const files: Files = {
  cachesDirectory: "/phone/caches",
  documentsDirectory: "/phone/documents",
  exists: async path => (await below(path)).length > 0,
  remove: async path => contents.delete(await below(path)),
  move: async (from, to) => {
    if (from === to) {
      return;
    }
    const moved = await below(from);
    if (moved.length === 0) {
      throw new Error(`There is no file at ${from}`);
    }
    for (const path of moved) {
      await contents.put(to + path.slice(from.length), await read(path));
    }
    await contents.delete(moved);
  },
  writeText: (path, text) => write(path, new TextEncoder().encode(text)),
  readText: async path => new TextDecoder().decode(await read(path)),
  readBytes: read,
  readBase64: async path => toBase64(await read(path)),
  openPieces: async path => {
    const bytes = await read(path);
    return {
      size: bytes.length,
      read: async (begin, end) => toBase64(bytes.subarray(begin, end))
    };
  },
  writeBase64: async (path, base64) => write(path, fromBase64(base64)),
  download: async ({ url, headers, path, timeout, onProgress, signal }) => {
    const controller = new AbortController();
    const abort = () => controller.abort();
    signal?.addEventListener("abort", abort);
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isLate = false;
    const expectMore = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        isLate = true;
        abort();
      }, timeout);
    };
    try {
      if (signal?.aborted) {
        throw abortedFailure();
      }
      expectMore();
      const response = await httpFetch(url, { headers, signal: controller.signal });
      const body = await readBody(response, () => {
        expectMore();
        onProgress?.();
      });
      clearTimeout(timer);
      await write(path, body);
      return { status: response.status, headers: Object.fromEntries(response.headers), path };
    } catch (error) {
      if (isLate) {
        throw new Error("The server took too long to answer", { cause: error });
      }
      throw controller.signal.aborted ? abortedFailure(error) : error;
    } finally {
      clearTimeout(timer);
      signal?.removeEventListener("abort", abort);
    }
  }
};

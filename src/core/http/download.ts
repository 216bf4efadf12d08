import { fetchTimeout } from "@/app/config";
import { fromBase64 } from "@/core/base64";
import { isPage } from "@/core/http/body";
import { files } from "@/platform/files";
import { random } from "@/platform/random";

interface WantedFile {
  readonly url: string;
  readonly headers?: Record<string, string>;
  /** Only a file that came whole, with an answer 200, replaces what is there. */
  readonly path: string;
  /** how long it may stand still */
  readonly timeout?: number;
  /** for each piece that comes */
  readonly onProgress?: () => void;
  readonly signal: AbortSignal;
}

/** Programs also write tables and letters as pages, which Excel and Word open by these endings. */
const MAY_BE_PAGE = /\.(?:html?|xls|doc)$/i;

const holdsPage = async (path: string) => {
  const { size, read } = await files.openPieces(path);
  return isPage(fromBase64(await read(0, Math.min(size, 128))));
};

/** Loads into a file beside `path`, and moves it there once it is whole, unless `signal` was aborted meanwhile. */
export const fetchFile = async ({
  url,
  headers = {},
  path,
  timeout = fetchTimeout,
  onProgress,
  signal
}: WantedFile) => {
  const unfinished = `${path.slice(0, path.lastIndexOf("/"))}/${random.uuid()}.part`;
  try {
    const answer = await files.download({
      url,
      headers,
      path: unfinished,
      timeout,
      onProgress,
      signal
    });
    if (answer.status === 200 && !MAY_BE_PAGE.test(path) && (await holdsPage(unfinished))) {
      throw new Error("A page came in the file's place");
    }
    if (answer.status === 200 && !signal.aborted) {
      await files.move(unfinished, path);
      if (signal.aborted) {
        await files.remove(path);
      }
    }
    return answer;
  } finally {
    await files.remove(unfinished);
  }
};

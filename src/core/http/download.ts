import { fetchTimeout } from "@/app/config";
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

/** What comes lies beside its place until it is whole and still wanted: nothing lands once `signal` is aborted. */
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

import { os } from "@/platform/os";
import { connectionFailure } from "@/platform/requestFailure";

const isJson = (response: Response) =>
  /[/+]json\b/i.test(response.headers.get("content-type") ?? "");

/**
 * Android's fetch gives a body that broke off as if it were whole (expo/expo#50213). Of a refusal, the status says
 * enough.
 */
const mayBeHalf = ({ ok }: Response) => os.isAndroid && ok;
const bytesDue = ({ headers }: Response) => Number(headers.get("content-length"));

/** Reads the body and keeps it with the answer, whose own methods then give it as often as asked. */
export const readWholeBody = async (response: Response): Promise<Response> => {
  let text: string | undefined;
  let json: unknown;
  let bytes: ArrayBuffer | undefined;
  try {
    // phones turn an answer into text far faster than a script can from its bytes
    if (isJson(response)) {
      text = await response.text();
      // a text that begins otherwise was never JSON, not even when it was whole
      if (
        mayBeHalf(response) &&
        (/^\s*[[{]/.test(text) || (text === "" && bytesDue(response) > 0))
      ) {
        json = JSON.parse(text);
      }
    } else {
      bytes = await response.arrayBuffer();
      if (mayBeHalf(response) && bytes.byteLength < bytesDue(response)) {
        throw new Error("The body broke off");
      }
    }
  } catch (error) {
    throw connectionFailure(error);
  }
  const readText = async () => (text ??= new TextDecoder().decode(bytes));
  const readBytes = async () => bytes ?? new TextEncoder().encode(text).buffer;
  return Object.defineProperties(response, {
    text: { value: readText },
    json: { value: async () => json ?? JSON.parse(await readText()) },
    arrayBuffer: { value: readBytes }
  });
};

/** Somebody else may answer in a server's place, such as a gateway, a firewall or a proxy: with a page. */
export const isPage = (begin: Uint8Array): boolean =>
  /^\s*(?:<\?xml[^>]*>\s*)?<(?:!doctype )?html/i.test(
    new TextDecoder().decode(begin.subarray(0, 128))
  );

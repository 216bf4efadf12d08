import { connectionFailure } from "@/platform/requestFailure";

const isJson = (response: Response) =>
  /[/+]json\b/i.test(response.headers.get("content-type") ?? "");

/** Reads the body and keeps it with the answer, whose own methods then give it as often as asked. */
export const readWholeBody = async (response: Response): Promise<Response> => {
  let text: string | undefined;
  let bytes: ArrayBuffer | undefined;
  try {
    // phones turn an answer into text far faster than a script can from its bytes
    if (isJson(response)) {
      text = await response.text();
    } else {
      bytes = await response.arrayBuffer();
    }
  } catch (error) {
    throw connectionFailure(error);
  }
  const readText = async () => (text ??= new TextDecoder().decode(bytes));
  const readBytes = async () => bytes ?? new TextEncoder().encode(text).buffer;
  return Object.defineProperties(response, {
    text: { value: readText },
    json: { value: async () => JSON.parse(await readText()) },
    arrayBuffer: { value: readBytes }
  });
};

import { encodeBase64 } from "@/platform/base64";

export const toBase64 = (bytes: Uint8Array): string => encodeBase64(bytes);

/** without padding */
export const toBase64Url = (bytes: Uint8Array): string =>
  toBase64(bytes).replace(/=+$/, "").replace(/\+/g, "-").replace(/\//g, "_");

/** Fails on what isn't Base64. */
export const fromBase64 = (text: string): Uint8Array<ArrayBuffer> => {
  const characters = atob(text);
  const bytes = new Uint8Array(characters.length);
  // `Uint8Array.from` takes 25 times as long, seconds for a large document
  for (let i = 0; i < bytes.length; i++) {
    bytes[i] = characters.charCodeAt(i);
  }
  return bytes;
};

/** A length that Base64 writes without padding; a call takes a limited number of arguments. */
const CHUNK = 0x1800;

export const encodeBase64 = (bytes: Uint8Array): string => {
  if (typeof bytes.toBase64 === "function") {
    return bytes.toBase64();
  }
  let text = "";
  for (let i = 0; i < bytes.length; i += CHUNK) {
    // spread out, the bytes take six times as long
    text += btoa(Reflect.apply(String.fromCharCode, undefined, bytes.subarray(i, i + CHUNK)));
  }
  return text;
};

const CHUNK = 0x8000;

export const toBase64 = (bytes: Uint8Array): string => {
  let text = "";
  // in chunks: a call takes a limited number of arguments
  for (let i = 0; i < bytes.length; i += CHUNK) {
    text += String.fromCharCode(...bytes.subarray(i, i + CHUNK));
  }
  return btoa(text);
};

import { random } from "@/platform/random";

const CHARACTERS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
/** bytes above it would make some characters likelier than others */
const FAIR = 256 - (256 % CHARACTERS.length);

/** Good for secrets. */
export const generateRandomAlphaNumericString = (length: number): string => {
  let text = "";
  while (text.length < length) {
    for (const byte of random.bytes(length - text.length)) {
      text += byte < FAIR ? CHARACTERS[byte % CHARACTERS.length] : "";
    }
  }
  return text;
};

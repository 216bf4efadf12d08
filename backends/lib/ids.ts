/** Identifiers that look and sort like those of the real backends. */
import { randomBytes } from "node:crypto";

const alphabet = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";

const digits = (value: number, length: number) => {
  let text = "";
  for (let rest = value; text.length < length; rest = Math.floor(rest / 32)) {
    text = alphabet.charAt(rest % 32) + text;
  }
  return text;
};

/** Sorts by time; the second argument keeps ids of one moment apart. */
export const ulid = (time: number, serial: number) => digits(time, 10) + digits(serial, 16);

export const secret = (prefix = "") => prefix + randomBytes(24).toString("base64url");

/** A notice number of the kind that begins with 3, with its check digits. */
export const noticeNumber = (segregation: string, serial: number) => {
  const head = `3${segregation}${String(serial).padStart(13, "0")}`;
  return head + String(BigInt(head) % 93n).padStart(2, "0");
};

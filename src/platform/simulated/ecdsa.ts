/** Web Crypto gives r and s side by side; phones and servers exchange them as a DER sequence. */
const INTEGER = 0x02;
const SEQUENCE = 0x30;

const derInteger = (bytes: Uint8Array): ReadonlyArray<number> => {
  const start = bytes.findIndex(byte => byte !== 0);
  const digits = start === -1 ? [0] : [...bytes.subarray(start)];
  // a leading 1 bit would read as a negative number
  const positive = digits[0]! >= 0x80 ? [0, ...digits] : digits;
  return [INTEGER, positive.length, ...positive];
};

/** For curves up to 256 bits, whose sequence is shorter than 128 bytes. */
export const derSignature = (raw: Uint8Array): Uint8Array => {
  const half = raw.length / 2;
  const content = [...derInteger(raw.subarray(0, half)), ...derInteger(raw.subarray(half))];
  return Uint8Array.of(SEQUENCE, content.length, ...content);
};

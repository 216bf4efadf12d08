/**
 * An elliptic signature is two numbers, r and s. Phones write them as a DER sequence, servers read them side
 * by side. For curves of 256 bits.
 */
const INTEGER = 0x02;
const SEQUENCE = 0x30;
const NUMBER_BYTES = 32;

const malformed = () => new Error("The signature isn't written as DER");

const derInteger = (bytes: Uint8Array): ReadonlyArray<number> => {
  const start = bytes.findIndex(byte => byte !== 0);
  const digits = start === -1 ? [0] : [...bytes.subarray(start)];
  // a leading 1 bit would read as a negative number
  const positive = digits[0]! >= 0x80 ? [0, ...digits] : digits;
  return [INTEGER, positive.length, ...positive];
};

export const toDer = (signature: Uint8Array): Uint8Array => {
  const content = [
    ...derInteger(signature.subarray(0, NUMBER_BYTES)),
    ...derInteger(signature.subarray(NUMBER_BYTES))
  ];
  return Uint8Array.of(SEQUENCE, content.length, ...content);
};

/** Always 64 bytes, however short the numbers are. */
export const fromDer = (der: Uint8Array): Uint8Array => {
  const signature = new Uint8Array(2 * NUMBER_BYTES);
  let at = 2;
  for (const end of [NUMBER_BYTES, 2 * NUMBER_BYTES]) {
    const [tag, length = 0, first] = der.subarray(at);
    at += 2 + length;
    // without the zero that only keeps it positive
    const number = der.subarray(at - length + Number(first === 0), at);
    if (tag !== INTEGER || number.length > NUMBER_BYTES) {
      throw malformed();
    }
    signature.set(number, end - number.length);
  }
  if (der[0] !== SEQUENCE || at !== der.length) {
    throw malformed();
  }
  return signature;
};

/** Reads DER, in which certificates are written. */
interface Value {
  /** the bytes that say what it is, such as "30" for a sequence */
  tag: string;
  content: Buffer;
}

/** Values that stand side by side; fails on what isn't DER. */
export const readDer = (der: Buffer): ReadonlyArray<Value> => {
  const values: Array<Value> = [];
  let at = 0;
  while (at < der.length) {
    const start = at;
    let isTagLonger = (der.readUInt8(at++) & 0x1f) === 0x1f;
    while (isTagLonger) {
      isTagLonger = der.readUInt8(at++) >= 0x80;
    }
    const tag = der.toString("hex", start, at);
    let length = der.readUInt8(at++);
    if (length >= 0x80) {
      const lengthBytes = length - 0x80;
      length = der.readUIntBE(at, lengthBytes);
      at += lengthBytes;
    }
    values.push({ tag, content: der.subarray(at, at + length) });
    at += length;
  }
  return values;
};

/** Goes down through the first value of each tag. */
export const findInDer = (der: Buffer, ...tags: ReadonlyArray<string>) =>
  tags.reduce<Buffer | undefined>(
    (outer, wanted) => outer && readDer(outer).find(({ tag }) => tag === wanted)?.content,
    der
  );

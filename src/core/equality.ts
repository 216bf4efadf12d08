import { isRecord } from "@/core/collections";

const isPlain = (value: object) => {
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/** Compares lists, plain records and dates by what they hold, anything else as `Object.is` does. */
export const isDeepEqual = (a: unknown, b: unknown): boolean => {
  if (Object.is(a, b)) {
    return true;
  }
  if (a instanceof Date && b instanceof Date) {
    return Object.is(a.getTime(), b.getTime());
  }
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((item, index) => isDeepEqual(item, b[index]));
  }
  if (!isRecord(a) || !isRecord(b) || !isPlain(a) || !isPlain(b)) {
    return false;
  }
  const members = Object.keys(a);
  return (
    members.length === Object.keys(b).length &&
    members.every(member => member in b && isDeepEqual(a[member], b[member]))
  );
};

/** What Hermes, the phones' engine, lacks of the language; to be imported before anything else. */
if (!("toSorted" in Array.prototype)) {
  Object.defineProperty(Array.prototype, "toSorted", {
    value<T>(this: ReadonlyArray<T>, compare?: (a: T, b: T) => number) {
      return [...this].sort(compare);
    },
    configurable: true,
    writable: true
  });
}

/** What the machines' definitions share: their steps are given to them when they start. */
export const notImplemented = (): never => {
  throw new Error("Not implemented");
};

/** of a step that failed; nothing for any other event */
export const errorOf = (event: object): unknown =>
  "error" in event && event.error ? event.error : undefined;

import { createAction } from "@reduxjs/toolkit";

/** Asks whether the phone holds what has changed up to now. */
export const storingAwaited = createAction<{
  /** keys of stored entries */
  readonly entries: ReadonlyArray<string>;
  /** called once; false: the phone refuses, as a full one does, and is asked again later */
  readonly onEnd: (isStored: boolean) => void;
}>("STORING_AWAITED");

/** "Done" is true once the phone holds it: a killed app forgets the rest. */
import type { Action } from "@reduxjs/toolkit";
import { storingAwaited } from "@/app/store/storing";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";

/** Whether all is stored that has changed in these entries. */
export const isStored = (
  dispatch: (action: Action) => unknown,
  entries: ReadonlyArray<string>
): Promise<boolean> =>
  new Promise(onEnd => {
    dispatch(storingAwaited({ entries, onEnd }));
  });

export const tellOnceStored = async (
  dispatch: (action: Action) => unknown,
  entries: ReadonlyArray<string>,
  done: string
): Promise<void> => {
  if (await isStored(dispatch, entries)) {
    ZelvoToast.success(done);
  } else {
    ZelvoToast.error(I18n.t("global.notStored"));
  }
};

import * as O from "fp-ts/Option";
import { call, getContext, put, select } from "typed-redux-saga";
import { captureException } from "@/analytics/crashReports";
import type { GlobalState } from "@/app/root/state";
import {
  dorvanCredentialsEidSelector,
  dorvanDocumentsSelector
} from "@/features/dorvan/store/credentials";
import {
  dorvanIntegrityKeyTagSelector,
  dorvanKeyTagsSelector
} from "@/features/dorvan/store/dorvan";
import { dorvanKeysDeleted, dorvanKeysMade } from "@/features/dorvan/store/dorvanActions";
import { keyStore } from "@/platform/keyStore";

const neededSelector = (state: GlobalState): ReadonlySet<string> =>
  new Set([
    ...(O.toUndefined(O.map((tag: string) => [tag])(dorvanIntegrityKeyTagSelector(state))) ?? []),
    ...[
      O.toUndefined(dorvanCredentialsEidSelector(state)),
      ...dorvanDocumentsSelector(state)
    ].flatMap(credential => (credential ? [credential.keyTag] : []))
  ]);

/**
 * Deletes those of the keys that nothing needs, once the phone has stored that: an app killed in between
 * would come back to a document without its key. What the key store refuses is tried again later.
 */
export function* deleteKeysSaga(tags: ReadonlyArray<string>) {
  yield* put(dorvanKeysMade(tags));
  const saved = yield* getContext<(key: string) => Promise<void>>("saved");
  yield* call(saved, "dorvanCredentials");
  yield* call(saved, "dorvan");
  const needed = yield* select(neededSelector);
  for (const tag of tags.filter(each => !needed.has(each))) {
    try {
      yield* call(keyStore.deleteKey, tag);
      yield* put(dorvanKeysDeleted([tag]));
    } catch (error) {
      captureException(error);
    }
  }
}

/** Those that an issuance made and no document took. */
export function* deleteUnusedKeysSaga() {
  yield* call(deleteKeysSaga, yield* select(dorvanKeyTagsSelector));
}

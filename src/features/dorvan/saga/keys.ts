import * as O from "fp-ts/Option";
import { call, put, select } from "typed-redux-saga";
import { captureException } from "@/analytics/crashReports";
import type { GlobalState } from "@/app/root/state";
import { untilStored } from "@/app/saga/storing";
import {
  dorvanCredentialsEidSelector,
  dorvanDocumentsSelector
} from "@/features/dorvan/store/credentials";
import {
  dorvanIntegrityKeyTagSelector,
  dorvanKeyTagsSelector,
  walletEntries
} from "@/features/dorvan/store/dorvan";
import { dorvanKeysDeleted, dorvanKeysMade } from "@/features/dorvan/store/dorvanActions";
import { keyStore } from "@/platform/keyStore";

/** of the keys to which the wallet's documents are bound */
export const holderTagsSelector = (state: GlobalState): ReadonlyArray<string> =>
  [O.toUndefined(dorvanCredentialsEidSelector(state)), ...dorvanDocumentsSelector(state)].flatMap(
    credential => (credential ? [credential.keyTag] : [])
  );

const withoutNeeded = (state: GlobalState, tags: ReadonlyArray<string>) => {
  const needed = [
    O.toUndefined(dorvanIntegrityKeyTagSelector(state)),
    ...holderTagsSelector(state)
  ];
  return tags.filter(tag => !needed.includes(tag));
};

/**
 * Deletes those of the keys that nothing needs, once the phone has stored that: an app killed in between
 * would come back to a document without its key. What the key store refuses is tried again later.
 */
export function* deleteKeysSaga(tags: ReadonlyArray<string>) {
  yield* put(dorvanKeysMade(tags));
  // a document that is removed while this is being stored has a turn of its own
  const unneeded = yield* select(withoutNeeded, tags);
  yield* untilStored(walletEntries);
  for (const tag of yield* select(withoutNeeded, unneeded)) {
    try {
      yield* call(keyStore.deleteKey, tag);
      yield* put(dorvanKeysDeleted([tag]));
    } catch (error) {
      captureException(error);
    }
  }
}

/** Deletes keys that no document uses. Also notes the documents' own keys, which may be replaced one day. */
export function* deleteUnusedKeysSaga() {
  const made = yield* select(dorvanKeyTagsSelector);
  yield* call(deleteKeysSaga, [...made, ...(yield* select(holderTagsSelector))]);
}

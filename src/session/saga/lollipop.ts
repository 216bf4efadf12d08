/** Makes sure that the device has its key, and that a session belongs to it. */
import * as O from "fp-ts/Option";
import { call, delay, put, select } from "typed-redux-saga";
import type { PublicSession } from "@/api/backend/session";
import { isRecord } from "@/core/collections";
import { convertUnknownToError } from "@/core/errors";
import { assertionRefOf, generateKeyInfo } from "@/core/signing/keyInfo";
import { patiently } from "@/core/timers";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { keyStore } from "@/platform/keyStore";
import { os } from "@/platform/os";
import { random } from "@/platform/random";
import type { PublicKey } from "@/platform/types";
import {
  trackLollipopIsKeyStrongboxBackedFailure,
  trackLollipopIsKeyStrongboxBackedSuccess,
  trackLollipopKeyGenerationFailure,
  trackLollipopKeyGenerationSuccess,
  trackUnexpectedRequestId
} from "@/session/analytics";
import { sessionInvalid } from "@/session/store/authenticationActions";
import { leftSessionsSelector } from "@/session/store/leftSessions";
import {
  isDeviceSupportedSelector,
  lollipopKeyTagSelector,
  lollipopPublicKeySelector
} from "@/session/store/lollipop";
import {
  lollipopKeyTagSave,
  lollipopRemovePublicKey,
  lollipopSetPublicKey,
  lollipopSetSupportedDevice
} from "@/session/store/lollipopActions";
import { restartCleanApplication } from "./sessionExpired";

const SESSION_REFUSED_PAUSE_MS = 1000;

const checkPublicKeyExists = (keyTag: string) =>
  keyStore.getPublicKey(keyTag).then(
    () => true,
    () => false
  );

function* trackKeyGenerationFailure(error: unknown) {
  if (yield* select(isMixpanelEnabled)) {
    trackLollipopKeyGenerationFailure(convertUnknownToError(error).message);
  }
}

export function* deleteCryptoKeyPair(keyTag: string) {
  if (!(yield* call(checkPublicKeyExists, keyTag))) {
    return;
  }
  try {
    yield* call(keyStore.deleteKey, keyTag);
    yield* put(lollipopRemovePublicKey());
  } catch (error) {
    yield* call(trackKeyGenerationFailure, error);
  }
}

export function* generateCryptoKeyPair(keyTag: string) {
  try {
    yield* call(deleteCryptoKeyPair, keyTag);
    // only two tries: on a phone that can't keep keys, the citizen should learn it soon
    const publicKey = yield* call(() => patiently(() => keyStore.generate(keyTag), { tries: 2 }));
    yield* put(lollipopSetPublicKey({ publicKey }));
    if (yield* select(isMixpanelEnabled)) {
      trackLollipopKeyGenerationSuccess(publicKey.kty);
    }
  } catch (error) {
    yield* call(trackKeyGenerationFailure, error);
  }
}

export const isKeyMissing = (error: unknown) => isRecord(error) && error.code === "KEY_NOT_FOUND";

export function* generateLollipopKeySaga() {
  const stored = yield* select(lollipopKeyTagSelector);
  if (O.isNone(stored)) {
    const keyTag = random.uuid();
    yield* put(lollipopKeyTagSave({ keyTag }));
    yield* call(generateCryptoKeyPair, keyTag);
    return;
  }
  try {
    // another key would end the session
    const read = () => keyStore.getPublicKey(stored.value);
    const publicKey = yield* call(() => patiently(read, { isFinal: isKeyMissing }));
    yield* put(lollipopSetPublicKey({ publicKey }));
  } catch {
    yield* call(generateCryptoKeyPair, stored.value);
  }
}

/** True: the device has no key, and nothing can go on. */
export function* checkPublicKeyAndBlockIfNeeded() {
  const hasKey = O.isSome(yield* select(lollipopPublicKeySelector));
  if (hasKey !== (yield* select(isDeviceSupportedSelector))) {
    yield* put(lollipopSetSupportedDevice(hasKey));
  }
  return !hasKey;
}

export function* getKeyInfo() {
  const keyTag = yield* select(lollipopKeyTagSelector);
  return generateKeyInfo(keyTag, yield* select(lollipopPublicKeySelector));
}

/** After a logout: the key of the ended session goes, the next startup makes one under the new tag. */
export function* deleteCurrentLollipopKeyAndGenerateNewKeyTag() {
  const keyTag = yield* select(lollipopKeyTagSelector);
  const left = yield* select(leftSessionsSelector);
  // the key of a session that the backend may still hold open is deleted once that has ended
  const isWanted = left.some(({ keyInfo }) => keyInfo?.keyTag === O.toUndefined(keyTag));
  if (O.isSome(keyTag) && !isWanted) {
    yield* call(deleteCryptoKeyPair, keyTag.value);
  }
  yield* put(lollipopKeyTagSave({ keyTag: random.uuid() }));
}

/** False: the session was made for another key, and has ended. */
export function* checkLollipopSessionAssertionAndInvalidateIfNeeded(
  publicKey: O.Option<PublicKey>,
  session: O.Option<PublicSession>
) {
  if (
    O.isSome(publicKey) &&
    O.isSome(session) &&
    session.value.lollipopAssertionRef === assertionRefOf(publicKey.value)
  ) {
    return true;
  }
  trackUnexpectedRequestId();
  yield* put(sessionInvalid());
  yield* delay(SESSION_REFUSED_PAUSE_MS);
  yield* call(restartCleanApplication);
  return false;
}

/** Tells whether the key lives in the phone's secure element. */
export const handleIsKeyStrongboxBacked = async (keyTag: string | undefined): Promise<void> => {
  if (!os.isAndroid || keyTag === undefined) {
    return;
  }
  try {
    trackLollipopIsKeyStrongboxBackedSuccess(await keyStore.isKeyStrongboxBacked(keyTag));
  } catch (error) {
    trackLollipopIsKeyStrongboxBackedFailure(convertUnknownToError(error).message);
  }
};

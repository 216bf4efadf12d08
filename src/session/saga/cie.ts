/** Asks the phone what a login with the identity card needs. */
import { call, put } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import type { AsyncAction } from "@/core/actions";
import { convertUnknownToError } from "@/core/errors";
import { startTimer } from "@/core/timers";
import { cardReader } from "@/platform/cardReader";
import {
  cieIsSupported,
  hasApiLevelSupport,
  hasNFCFeature,
  nfcIsEnabled
} from "@/session/store/cieActions";

const NFC_POLLING_MS = 1500;

const checkWith = (family: AsyncAction<void, boolean, Error>) =>
  function* (ask: () => Promise<boolean>) {
    try {
      yield* put(family.success(yield* call(ask)));
    } catch (error) {
      yield* put(family.failure(convertUnknownToError(error)));
    }
  };

export const checkCieAvailabilitySaga = checkWith(cieIsSupported);
export const checkHasApiLevelSupportSaga = checkWith(hasApiLevelSupport);
export const checkHasNfcFeatureSaga = checkWith(hasNFCFeature);

/** Goes on until the citizen has switched NFC on. */
export function* checkNfcEnablementSaga() {
  try {
    while (true) {
      const isEnabled = yield* call(cardReader.isNFCEnabled);
      yield* put(nfcIsEnabled.success(isEnabled));
      if (isEnabled) {
        return;
      }
      yield* call(startTimer, NFC_POLLING_MS);
    }
  } catch (error) {
    yield* put(nfcIsEnabled.failure(convertUnknownToError(error)));
  }
}

export function* watchCieAuthenticationSaga() {
  yield* takeLatest(nfcIsEnabled.request, checkNfcEnablementSaga);
  yield* call(checkCieAvailabilitySaga, cardReader.isCIEAuthenticationSupported);
  yield* call(checkHasApiLevelSupportSaga, cardReader.hasApiLevelSupport);
  yield* call(checkHasNfcFeatureSaga, cardReader.hasNFCFeature);
}

export function* stopCieManager() {
  try {
    yield* call(cardReader.stopListeningNFC);
  } catch {
    // the reader may never have listened
  }
}

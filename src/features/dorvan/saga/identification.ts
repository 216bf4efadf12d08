import { call, put } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { convertUnknownToError } from "@/core/errors";
import { isNfcEnabled } from "@/features/dorvan/identityCard";
import { dorvanCieIsSupported, dorvanNfcIsEnabled } from "@/features/dorvan/store/dorvanActions";
import { cardReader } from "@/platform/cardReader";

function* handleNfcEnabledSaga() {
  try {
    yield* put(dorvanNfcIsEnabled.success(yield* call(isNfcEnabled)));
  } catch (error) {
    yield* put(dorvanNfcIsEnabled.failure(convertUnknownToError(error)));
  }
}

function* handleCieSupportedSaga() {
  try {
    const isSupported = yield* call(cardReader.isCIEAuthenticationSupported);
    yield* put(dorvanCieIsSupported.success(isSupported));
  } catch (error) {
    yield* put(dorvanCieIsSupported.failure(convertUnknownToError(error)));
  }
}

export function* watchDorvanIdentificationSaga() {
  yield* takeLatest(dorvanNfcIsEnabled.request, handleNfcEnabledSaga);
  yield* takeLatest(dorvanCieIsSupported.request, handleCieSupportedSaga);
}

/** Asks the citizen for the unlock code, and turns the outcome into what it means for the session. */
import * as O from "fp-ts/Option";
import { call, put, race, type SagaGenerator, select, take, takeLatest } from "typed-redux-saga";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { handlePendingMessageStateIfAllowed } from "@/features/notifications/saga/pendingMessage";
import { deletePin, getPin } from "@/session/pin";
import { checkCurrentSession, sessionInvalid } from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { type IdentificationResult, progressSelector } from "@/session/store/identification";
import {
  type IdentificationOptions,
  identificationCancel,
  identificationForceLogout,
  identificationPinReset,
  identificationRequest,
  identificationReset,
  identificationStart,
  identificationSuccess
} from "@/session/store/identificationActions";

/** "failed": the code can't be read, so the session has ended; never go on unlocked. */
export function* readPinOrEndSession() {
  for (const _attempt of [1, 2]) {
    try {
      return yield* call(getPin);
    } catch {
      // the storage may be busy for a moment
    }
  }
  yield* put(sessionInvalid());
  yield* put(startApplicationInitialization());
  return "failed" as const;
}

function* waitIdentificationResult() {
  const { cancelled, pinReset, forceLogout } = yield* race({
    cancelled: take(identificationCancel),
    pinReset: take(identificationPinReset),
    forceLogout: take(identificationForceLogout),
    success: take(identificationSuccess)
  });
  if (cancelled) {
    return "cancel" as const;
  }
  if (pinReset || forceLogout) {
    yield* put(sessionInvalid());
    if (pinReset) {
      yield* call(deletePin);
    }
    yield* put(identificationReset());
    return "pinreset" as const;
  }
  if (!(yield* select(isFastLoginEnabledSelector))) {
    yield* put(checkCurrentSession.request());
  }
  return "success" as const;
}

/** For callers that hold the code already. */
export function* startAndReturnIdentificationResult(
  pin: string,
  options?: Partial<IdentificationOptions>
): SagaGenerator<IdentificationResult> {
  const progress = yield* select(progressSelector);
  if (progress.kind === "started" && progress.isValidatingTask) {
    // Whoever waits for that confirmation must not take this unlock for it.
    yield* put(identificationCancel());
  }
  yield* put(identificationStart(pin, options));
  return yield* waitIdentificationResult();
}

function* startAndHandleIdentificationResult({
  payload
}: ReturnType<typeof identificationRequest>) {
  const pin = yield* call(readPinOrEndSession);
  if (pin === "failed" || O.isNone(pin)) {
    return;
  }
  const result = yield* startAndReturnIdentificationResult(pin.value, payload);
  if (result === "pinreset") {
    yield* put(startApplicationInitialization());
  } else if (result === "success") {
    yield* call(handlePendingMessageStateIfAllowed);
  }
}

export function* watchIdentification() {
  yield* takeLatest(identificationRequest, startAndHandleIdentificationResult);
}

/** Asks the citizen for the unlock code, and turns the outcome into what it means for the session. */
import * as O from "fp-ts/Option";
import type { Task } from "redux-saga";
import {
  call,
  cancel,
  delay,
  fork,
  put,
  race,
  type SagaGenerator,
  select,
  spawn,
  take
} from "typed-redux-saga";
import { untilStored } from "@/app/saga/storing";
import { takeEvery } from "@/app/saga/watch";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { ZelvoToast } from "@/design/toasts";
import { handlePendingMessageStateIfAllowed } from "@/features/notifications/saga/pendingMessage";
import { paymentsCurrentStateSelector } from "@/features/paymentManager/store/payments";
import {
  paymentDeletePayment,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { I18n } from "@/i18n/engine";
import { requireRoom } from "@/platform/room";
import { deletePin, getPin } from "@/session/pin";
import {
  authenticationPersistConfig,
  authenticationStateSelector
} from "@/session/store/authentication";
import {
  checkCurrentSession,
  sessionExpired,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import {
  type IdentificationResult,
  isConfirmingSelector,
  isUnlockDueSelector
} from "@/session/store/identification";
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

const PAYMENT_DELETION_TIMEOUT_MS = 3000;
const STORAGE_TIMEOUT_MS = 3000;

/** Why the storage may have refused, where the citizen can help it. */
const tellOfMissingRoom = () =>
  requireRoom().catch(() => ZelvoToast.error(I18n.t("global.noRoom.title")));

/**
 * When it isn't certain whose unlock code the phone holds, nobody stays logged in. It runs by itself: a caller
 * that belongs to the session ends with it, and nobody would lead the citizen to the login.
 */
export function* endUnguardedSession() {
  yield* spawn(function* end() {
    yield* put(sessionInvalid());
    yield* call(tellOfMissingRoom);
    // a prompt that is still open would stand over the login
    yield* put(identificationReset());
    yield* put(startApplicationInitialization());
  });
}

/** "failed": the code can't be read, so the session has ended; never go on unlocked. */
export function* readPinOrEndSession() {
  try {
    return yield* call(getPin);
  } catch {
    yield* call(endUnguardedSession);
    return "failed" as const;
  }
}

/** Only while the session lasts can a payment under way be given up. */
function* deleteActivePayment() {
  if ((yield* select(paymentsCurrentStateSelector)).kind !== "ACTIVATED") {
    return;
  }
  yield* put(runDeleteActivePaymentSaga());
  // at launch nobody answers: the worker of the payments starts after the unlock
  yield* race({
    outcome: take([paymentDeletePayment.success, paymentDeletePayment.failure]),
    timeout: delay(PAYMENT_DELETION_TIMEOUT_MS)
  });
}

/** False: the storage refuses it, and an app killed now would come back to the session before. */
function* isSessionStored() {
  const { timeout } = yield* race({
    stored: call(untilStored, [authenticationPersistConfig.key]),
    timeout: delay(STORAGE_TIMEOUT_MS)
  });
  return !timeout;
}

/**
 * Deletes the unlock code. Call it once the session that it guards has ended, or was replaced. False: the storage kept
 * the code; if it was given up, the next login deletes it.
 */
export function* forgetPin() {
  if (!(yield* call(isSessionStored))) {
    return false;
  }
  try {
    yield* call(deletePin);
    return true;
  } catch {
    return false;
  }
}

function* waitIdentificationResult() {
  const { cancelled, pinReset, forceLogout, sessionEnd } = yield* race({
    cancelled: take(identificationCancel),
    pinReset: take(identificationPinReset),
    forceLogout: take(identificationForceLogout),
    success: take(identificationSuccess),
    sessionEnd: take([sessionExpired, sessionInvalid])
  });
  if (cancelled) {
    return "cancel" as const;
  }
  if (sessionEnd) {
    // whoever ended it leads on
    return "failure" as const;
  }
  if (pinReset) {
    yield* call(deleteActivePayment);
  }
  if (pinReset || forceLogout) {
    yield* put(sessionInvalid());
    // the prompt has gone with the session: what it covered must not show meanwhile
    yield* put(startupLoadSuccess(StartupStatusEnum.NOT_AUTHENTICATED));
    // the tries come back only when the code guards nothing any more
    if (yield* call(forgetPin)) {
      yield* put(identificationReset());
    }
    yield* put(startApplicationInitialization());
    return "pinreset" as const;
  }
  if (!(yield* select(isFastLoginEnabledSelector))) {
    yield* put(checkCurrentSession.request());
  }
  return "success" as const;
}

/** The code that is typed next, such as to reach a tapped message, must not authorise what was asked before. */
export function* endConfirmation() {
  if (yield* select(isConfirmingSelector)) {
    yield* put(identificationCancel());
  }
}

/** For callers that hold the code already. */
export function* startAndReturnIdentificationResult(
  pin: string,
  options?: Partial<IdentificationOptions>
): SagaGenerator<IdentificationResult> {
  yield* call(endConfirmation);
  yield* put(identificationStart(pin, options));
  return yield* waitIdentificationResult();
}

export function* watchIdentification() {
  let prompt: Task | undefined;

  function* ask(options: IdentificationOptions) {
    const pin = yield* call(readPinOrEndSession);
    if (pin === "failed") {
      return;
    }
    // a session may end while the code is read; one that is being ended stays guarded
    const hasSession = "sessionToken" in (yield* select(authenticationStateSelector));
    if (O.isNone(pin) || !hasSession) {
      // there is nothing to unlock
      yield* put(identificationReset());
      return;
    }
    const result = yield* startAndReturnIdentificationResult(pin.value, options);
    if (result === "success") {
      yield* call(handlePendingMessageStateIfAllowed);
    } else if (result === "cancel") {
      // by whomever: the citizen, or what they open from outside the app
      options.identificationCancelData?.onCancel();
    }
  }

  yield* takeEvery(identificationRequest, function* handleRequest({ payload }) {
    if (payload.isValidatingTask && (yield* select(isUnlockDueSelector))) {
      // the code that is typed to get in must not confirm anything else
      payload.identificationCancelData?.onCancel();
      return;
    }
    yield* call(endConfirmation);
    if (prompt) {
      yield* cancel(prompt);
    }
    prompt = yield* fork(ask, payload);
  });
}

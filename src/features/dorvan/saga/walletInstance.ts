/**
 * The wallet's instance at its provider. Requests are answered one by one: each attestation takes the place
 * of the key before, and of the attestation that stood for it.
 */

import * as O from "fp-ts/Option";
import type { TakeableChannel } from "redux-saga";
import { call, cancelled, put, select, spawn, take } from "typed-redux-saga";
import { guarded } from "@/app/saga/watch";
import { DeferredPromise } from "@/core/deferred";
import {
  ensureIntegrityServiceIsReady,
  generateIntegrityHardwareKeyTag,
  isIntegrityKeyRefused
} from "@/features/dorvan/integrity";
import { isDeviceUnsupported, WalletKeyLostError } from "@/features/dorvan/issuanceFailures";
import {
  dorvanIntegrityKeyTagSelector,
  dorvanLifecycleIsOperationalOrValid,
  dorvanLifecycleIsValidSelector,
  dorvanWalletInstanceAttestationSelector
} from "@/features/dorvan/store/dorvan";
import {
  dorvanKeysMade,
  dorvanRemoveIntegrityKeyTag,
  dorvanWalletInstanceAttestationStore,
  dorvanWalletInstanceRequest,
  type WalletInstanceRequest
} from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import {
  dorvanIsWalletInstanceAttestationValidSelector,
  getAttestation,
  outlastsIssuance,
  registerWalletInstance,
  revokeCurrentWalletInstance
} from "@/features/dorvan/walletProvider";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { alert } from "@/platform/alert";
import { os } from "@/platform/os";
import { isKeyMissing } from "@/session/saga/lollipop";
import type { Session } from "@/session/session";
import {
  WalletInstanceNotFoundError,
  WalletInstanceRevokedError,
  WalletProviderResponseError
} from "@/walletProtocol/errors";
import { handleWalletInstanceResetSaga } from "./lifecycle";

function* create(session: Session) {
  const held = yield* select(dorvanIntegrityKeyTagSelector);
  if (O.isSome(held)) {
    return held.value;
  }
  // removes what an earlier instance has left, without waiting for the deletion of its keys
  yield* spawn(guarded, handleWalletInstanceResetSaga);
  const tag = yield* call(generateIntegrityHardwareKeyTag);
  if (os.isAndroid) {
    yield* put(dorvanKeysMade([tag]));
  }
  yield* call(registerWalletInstance, tag, session);
  return tag;
}

/** Asks twice before the wallet counts as gone or the phone as untrusted: the citizen would lose all documents. */
const getCertainAttestation = (tag: string, session: Session) =>
  getAttestation(tag, session).catch((error: unknown) => {
    if (!isWalletInstanceGone(error) && !isDeviceUnsupported(error)) {
      throw error;
    }
    return getAttestation(tag, session);
  });

/** Who asked while another was being answered gets the same attestation. */
function* attest(session: Session) {
  const held = yield* select(dorvanWalletInstanceAttestationSelector);
  if (held !== undefined && outlastsIssuance(held)) {
    return held;
  }
  const tag = yield* select(dorvanIntegrityKeyTagSelector);
  if (O.isNone(tag)) {
    throw new WalletKeyLostError("integrityKeyTag is not present");
  }
  // the old attestation is worth nothing from now on: its key is replaced before the provider answers
  yield* put(dorvanWalletInstanceAttestationStore(""));
  try {
    const attestation = yield* call(getCertainAttestation, tag.value, session);
    yield* put(dorvanWalletInstanceAttestationStore(attestation));
    return attestation;
  } catch (error) {
    if (!isKeyMissing(error)) {
      throw error;
    }
    // documents stay until the citizen gives them up
    if (!(yield* select(dorvanLifecycleIsValidSelector))) {
      // the next try registers anew
      yield* put(dorvanRemoveIntegrityKeyTag());
    }
    throw new WalletKeyLostError("The integrity key is gone", { cause: error });
  }
}

/** what the provider answers about a wallet that has ended already */
const ENDED = [403, 404];

const hasEnded = (error: unknown) =>
  error instanceof WalletProviderResponseError &&
  error.isOfProvider &&
  ENDED.includes(error.statusCode);

/** What this phone can't use any more has ended, too, whatever the provider knows of it. */
function* isStillInUse(session: Session) {
  const tag = yield* select(dorvanIntegrityKeyTagSelector);
  try {
    yield* call(attest, session);
    return true;
  } catch (error) {
    const isUsable =
      O.isSome(tag) &&
      !isWalletUnusable(error) &&
      !isDeviceUnsupported(error) &&
      !(yield* call(isIntegrityKeyRefused, tag.value));
    if (isUsable) {
      throw error;
    }
    return false;
  }
}

function* revoke(session: Session) {
  // an app killed from here on asks at its next start whether the provider still knows the wallet
  yield* put(dorvanWalletInstanceAttestationStore(""));
  // the provider ends the citizen's newest wallet, which may be on another phone by now
  if (!(yield* call(isStillInUse, session))) {
    return "";
  }
  yield* put(dorvanWalletInstanceAttestationStore(""));
  try {
    yield* call(revokeCurrentWalletInstance, session);
  } catch (error) {
    if (!hasEnded(error)) {
      throw error;
    }
  }
  return "";
}

const operations = { create, attest, revoke };

function* answer(session: Session, { operation, onSuccess, onFailure }: WalletInstanceRequest) {
  try {
    const result: string = yield* call(operations[operation], session);
    onSuccess(result);
  } catch (error) {
    onFailure(error);
  } finally {
    if (yield* cancelled()) {
      onFailure(new Error("The session has ended"));
    }
  }
}

export function* answerWalletInstanceRequests(
  session: Session,
  requests: TakeableChannel<ReturnType<typeof dorvanWalletInstanceRequest>>
) {
  while (true) {
    const { payload } = yield* take(requests);
    yield* call(answer, session, payload);
  }
}

/** The provider no longer knows this phone's wallet. */
export const isWalletInstanceGone = (error: unknown): boolean =>
  error instanceof WalletInstanceRevokedError || error instanceof WalletInstanceNotFoundError;

/** Only a new activation helps. */
export const isWalletUnusable = (error: unknown): boolean =>
  isWalletInstanceGone(error) || error instanceof WalletKeyLostError;

/** Its documents go without the citizen's doing. */
const tellDeactivated = () =>
  alert.show(
    I18n.t("features.dorvan.deactivated.title"),
    I18n.t("features.dorvan.deactivated.body"),
    [
      { text: I18n.t("global.buttons.close"), style: "cancel" },
      {
        text: I18n.t("features.dorvan.deactivated.action"),
        onPress: () =>
          NavigationService.resume(DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.DISCOVERY.INFO })
      }
    ]
  );

/** An attestation that is needed anyway shows whether the provider still knows the wallet. */
export function* getAttestationOrResetWalletInstance() {
  if (yield* select(dorvanIsWalletInstanceAttestationValidSelector)) {
    return;
  }
  const { e1: attestation, e2: onSuccess, e3: onFailure } = DeferredPromise<string>();
  yield* put(dorvanWalletInstanceRequest({ operation: "attest", onSuccess, onFailure }));
  try {
    yield* call(() => attestation);
  } catch (error) {
    if (isWalletInstanceGone(error)) {
      if (yield* select(dorvanLifecycleIsValidSelector)) {
        yield* call(tellDeactivated);
      }
      yield* call(handleWalletInstanceResetSaga);
    }
  }
}

/** Shows nothing: whatever else fails is met again when the wallet is used. */
export function* checkWalletInstanceStateSaga() {
  try {
    yield* call(ensureIntegrityServiceIsReady);
  } catch {
    // it is prepared again before it is needed
  }
  if (yield* select(dorvanLifecycleIsOperationalOrValid)) {
    yield* call(getAttestationOrResetWalletInstance);
  }
}

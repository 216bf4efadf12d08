/** The certificates that were opened, by authorisation code. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { msSince } from "@/core/dates";
import { getNetworkErrorMessage } from "@/core/errors";
import { type KeyedPots, readPot, toError, toLoading, toNone, toSome } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import { clearCache } from "@/features/profile/store/profileActions";
import { type EUCovidCertificateResponse, euCovidCertificateGet } from "./euCovidCertActions";

type StoredCertificate = EUCovidCertificateResponse & { readonly lastUpdate: Date };

export interface EuCovidCertState {
  readonly byAuthCode: KeyedPots<StoredCertificate, Error>;
  /** the code asked for last; a request for any other has ended */
  readonly lastRequested?: string;
}

const FRESH_MS = 3_600_000;

const initialState: EuCovidCertState = { byAuthCode: {} };

/** Refusals may have passed. A certificate stays until there is another answer: a failure says nothing of it. */
const withoutRefusal = (state: EuCovidCertState["byAuthCode"], authCode: string) =>
  pot.toUndefined(readPot(authCode, state))?.kind === "success" ? state : toNone(authCode, state);

const euCovidCertByAuthCodeReducer = (
  state: EuCovidCertState["byAuthCode"],
  action: Action
): EuCovidCertState["byAuthCode"] => {
  if (euCovidCertificateGet.request.match(action)) {
    return toLoading(action.payload, withoutRefusal(state, action.payload));
  }
  if (euCovidCertificateGet.success.match(action)) {
    const { payload } = action;
    if (
      payload.kind === "temporarilyNotAvailable" &&
      pot.isSome(readPot(payload.authCode, state))
    ) {
      // this says nothing of the certificate that is held
      return toError(payload.authCode, state, new Error(payload.kind));
    }
    return toSome(payload.authCode, state, { ...payload, lastUpdate: new Date() });
  }
  if (euCovidCertificateGet.failure.match(action)) {
    const { payload } = action;
    return toError(payload.authCode, state, new Error(getNetworkErrorMessage(payload)));
  }
  return state;
};

export const euCovidCertReducer = (
  state: EuCovidCertState = initialState,
  action: Action
): EuCovidCertState => {
  if (clearCache.match(action)) {
    return initialState;
  }
  const byAuthCode = euCovidCertByAuthCodeReducer(state.byAuthCode, action);
  if (euCovidCertificateGet.request.match(action)) {
    return { byAuthCode, lastRequested: action.payload };
  }
  return byAuthCode === state.byAuthCode ? state : { ...state, byAuthCode };
};

export const euCovidCertificateFromAuthCodeSelector = (
  { features }: GlobalState,
  authCode: string
) => readPot(authCode, features.euCovidCert.byAuthCode);

/** As it is held now: a certificate that is issued anew has another code. */
export const euCovidCertificateQrCodeSelector = (state: GlobalState, authCode: string) => {
  const held = pot.toUndefined(euCovidCertificateFromAuthCodeSelector(state, authCode));
  return held?.kind === "success" && held.value.kind === "valid"
    ? held.value.qrCode.content
    : undefined;
};

/** It was asked for, but a request for another certificate came before its answer. */
export const euCovidCertificateWasInterruptedSelector = (state: GlobalState, authCode: string) =>
  pot.isLoading(euCovidCertificateFromAuthCodeSelector(state, authCode)) &&
  state.features.euCovidCert.lastRequested !== authCode;

/** Only a certificate lasts, for an hour: refusals may have passed. */
export const euCovidCertificateShouldBeLoadedSelector = (state: GlobalState, authCode: string) => {
  const held = euCovidCertificateFromAuthCodeSelector(state, authCode);
  return !(
    pot.isStrictSome(held) &&
    held.value.kind === "success" &&
    msSince(held.value.lastUpdate.getTime()) < FRESH_MS
  );
};

/** For who comes back to a certificate. */
export const euCovidCertificateIsOldSelector = (state: GlobalState, authCode: string) => {
  const held = euCovidCertificateFromAuthCodeSelector(state, authCode);
  return (
    pot.isSomeOrSomeError(held) &&
    held.value.kind === "success" &&
    euCovidCertificateShouldBeLoadedSelector(state, authCode)
  );
};

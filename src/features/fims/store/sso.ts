/** The sign-in under way: which site, what it wants to know, and how far it has come. */
import { createReducer } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { isDebugModeEnabledSelector } from "@/app/store/debug";
import * as pot from "@/core/pot";
import { getDomainFromUrl } from "@/features/fims/api/addresses";
import type { ConsentData } from "@/features/fims/api/records";
import {
  type FimsErrorState,
  fimsCancelOrAbortAction,
  fimsFlowClosed,
  fimsGetConsentsListAction,
  fimsGetRedirectUrlAndOpenIABAction
} from "./fimsActions";

export type FimsFlowState =
  /** none, or the last one has ended */
  | "idle"
  /** what the site wants to know is on its way, or shown */
  | "consents"
  | "in-app-browser-loading"
  /** the provider is told that the citizen doesn't consent */
  | "abort"
  /** begins anew once the app has started with the renewed session */
  | "fastLogin_forced_restart";

export interface FimsSSOState {
  readonly consentsData: pot.Pot<ConsentData, FimsErrorState>;
  /** of the button that led here */
  readonly ctaText?: string;
  readonly currentFlowState: FimsFlowState;
  /** it has begun anew with a session just renewed */
  readonly isSessionRenewed?: boolean;
  readonly relyingPartyServiceId?: string;
  readonly relyingPartyUrl?: string;
}

const initialState: FimsSSOState = { consentsData: pot.none, currentFlowState: "idle" };

type OnFlowState<R> = (state: FimsFlowState) => R;

export const foldFimsFlowState = <R>(
  state: FimsFlowState,
  ...[onConsents, onInAppBrowserLoading, onAbort, onForcedRestart, onIdle]: [
    onConsents: OnFlowState<R>,
    onInAppBrowserLoading: OnFlowState<R>,
    onAbort: OnFlowState<R>,
    onForcedRestart: OnFlowState<R>,
    onIdle: OnFlowState<R>
  ]
): R => {
  switch (state) {
    case "in-app-browser-loading":
      return onInAppBrowserLoading(state);
    case "abort":
      return onAbort(state);
    case "fastLogin_forced_restart":
      return onForcedRestart(state);
    case "idle":
      return onIdle(state);
    default:
      return onConsents(state);
  }
};

const no = () => false;
const yes = () => true;

/** One that was cancelled, or has failed, is over, whatever it still waited for. */
export const shouldRestartFimsAuthAfterFastLoginFailure = (
  { consentsData, currentFlowState }: FimsSSOState,
  { payload }: ReturnType<typeof startApplicationInitialization>
): boolean =>
  payload?.handleSessionExpiration === true &&
  foldFimsFlowState(
    currentFlowState,
    () => pot.isLoading(consentsData) || pot.isStrictSome(consentsData),
    yes,
    no,
    // the app starts once more before the sign-in could begin anew
    yes,
    no
  );

export const abortUrlFromConsentsPot = (consents: FimsSSOState["consentsData"]): O.Option<string> =>
  O.fromNullable(pot.toUndefined(consents)?._links.abort.href);

const failed = (state: FimsSSOState, { payload }: { readonly payload: FimsErrorState }) => ({
  ...state,
  currentFlowState: "idle" as const,
  consentsData: pot.toError(state.consentsData, payload)
});

export const fimsSSOReducer = createReducer(initialState, builder =>
  builder
    .addCase(startApplicationInitialization, (state, action) => {
      if (shouldRestartFimsAuthAfterFastLoginFailure(state, action)) {
        return {
          ctaText: state.ctaText,
          relyingPartyUrl: state.relyingPartyUrl,
          currentFlowState: "fastLogin_forced_restart",
          consentsData: pot.none
        };
      }
      // an error that was shown before the phone was unlocked still stands
      return action.payload?.handleSessionExpiration ? state : initialState;
    })
    .addCase(fimsGetConsentsListAction.request, (state, { payload: { ctaText, ctaUrl } }) => ({
      ctaText,
      relyingPartyUrl: ctaUrl,
      currentFlowState: "consents",
      consentsData: pot.noneLoading,
      isSessionRenewed: state.currentFlowState === "fastLogin_forced_restart"
    }))
    .addCase(fimsGetConsentsListAction.success, (state, { payload }) => ({
      ...state,
      consentsData: pot.some(payload),
      relyingPartyServiceId: payload.service_id
    }))
    .addCase(fimsGetRedirectUrlAndOpenIABAction.request, state => ({
      ...state,
      currentFlowState: "in-app-browser-loading",
      consentsData: pot.none
    }))
    .addCase(fimsGetRedirectUrlAndOpenIABAction.success, state => ({
      ...state,
      currentFlowState: "idle"
    }))
    .addCase(fimsGetConsentsListAction.failure, failed)
    .addCase(fimsGetRedirectUrlAndOpenIABAction.failure, failed)
    .addCase(fimsCancelOrAbortAction, state => ({
      ...state,
      currentFlowState: O.isSome(abortUrlFromConsentsPot(state.consentsData)) ? "abort" : "idle"
    }))
    .addCase(fimsFlowClosed, () => initialState)
);

const sso = ({ features }: GlobalState) => features.fims.sso;

export const fimsConsentsDataSelector = (state: GlobalState) => sso(state).consentsData;
export const fimsRelyingPartyUrlSelector = (state: GlobalState) => sso(state).relyingPartyUrl;
/** @public */
export const fimsRelyingPartyDomainSelector = (state: GlobalState) =>
  getDomainFromUrl(fimsRelyingPartyUrlSelector(state) ?? "");
export const fimsCtaTextSelector = (state: GlobalState) => sso(state).ctaText;
export const relyingPartyServiceIdSelector = (state: GlobalState) =>
  sso(state).relyingPartyServiceId;
export const isFimsSessionRenewedSelector = (state: GlobalState) =>
  sso(state).isSessionRenewed === true;
/** It may be relative to the provider's origin. */
export const fimsPartialAbortUrl = (state: GlobalState) =>
  O.toUndefined(abortUrlFromConsentsPot(fimsConsentsDataSelector(state)));

const errorSelector = (state: GlobalState) => {
  const consents = fimsConsentsDataSelector(state);
  return pot.isError(consents) ? consents.error : undefined;
};
export const fimsErrorTagSelector = (state: GlobalState) =>
  errorSelector(state) && isDebugModeEnabledSelector(state)
    ? "DEBUG"
    : errorSelector(state)?.errorTag;
export const fimsErrorStateSelector = (state: GlobalState) =>
  errorSelector(state)?.[isDebugModeEnabledSelector(state) ? "debugMessage" : "standardMessage"];

/** What the citizen waits for; nothing once the site's wishes are known, or can't be had. */
export const fimsLoadingStateSelector = (state: GlobalState): FimsFlowState | undefined => {
  const { consentsData, currentFlowState } = sso(state);
  const isOver =
    currentFlowState === "consents" &&
    !pot.isLoading(consentsData) &&
    !pot.isStrictNone(consentsData);
  return isOver ? undefined : currentFlowState;
};

export const fimsRelyingPartyUrlIfFastLoginSelector = (state: GlobalState) =>
  sso(state).currentFlowState === "fastLogin_forced_restart"
    ? fimsRelyingPartyUrlSelector(state)
    : undefined;

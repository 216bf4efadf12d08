/** The payment code: with the electronic identity card, it pays by the initiatives it is linked to. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy } from "@/app/store/loaded";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import type { NetworkError } from "@/core/errors";
import { type KeyedPots, readPot, toError, toLoading, toSome } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { varekInitiativePaymentMethodsSelector } from "./configuration";
import { varekInitiativeDetailsSelector } from "./initiative";
import {
  varekCodeCieBannerClose,
  varekCodeSeen,
  varekEnrollCode,
  varekGenerateCode,
  varekGetCodeStatus,
  varekResetCode
} from "./spendingActions";

/** The citizen has a code. */
const isOnboarded = createReducer<pot.Pot<boolean, NetworkError>>(pot.none, builder =>
  builder
    .addCase(varekGetCodeStatus.request, pot.toLoading)
    .addCase(varekGetCodeStatus.success, (_, { payload: { isVarekCodeEnabled } }) =>
      isVarekCodeEnabled === undefined ? pot.none : pot.some(isVarekCodeEnabled)
    )
    .addCase(varekGetCodeStatus.failure, (state, { payload }) => pot.toError(state, payload))
    .addCase(varekGenerateCode.success, () => pot.some(true))
);

type Links = KeyedPots<true, NetworkError>;

export const codeReducer = combineReducers({
  isOnboarded,
  /** the one just made; never stored */
  code: loadedBy(varekGenerateCode, {
    read: ({ varekCode }) => varekCode,
    emptiedBy: [varekResetCode]
  }),
  /** false once another code may have been made, until it shows: the one that the citizen knows is dead then */
  isSeen: createReducer(true, builder =>
    builder
      .addCase(varekCodeSeen, (_, { payload }) => payload)
      .addCase(differentProfileLoggedIn, () => true)
  ),
  /** by initiative: how the last linking to it ended */
  enrollmentRequest: createReducer<Links>({}, builder =>
    builder
      .addCase(varekEnrollCode.request, (state: Links, { payload }) =>
        toLoading(payload.initiativeId, state)
      )
      .addCase(varekEnrollCode.success, (state: Links, { payload }) =>
        toSome(payload.initiativeId, state, true)
      )
      .addCase(varekEnrollCode.failure, (state: Links, { payload }) =>
        toError(payload.initiativeId, state, payload.error)
      )
      .addCase(varekResetCode, () => ({}))
  ),
  /** by initiative: the banner of the payment code was closed */
  isVarekInitiativeBannerClosed: createReducer<Readonly<Record<string, true>>>({}, builder =>
    builder.addCase(varekCodeCieBannerClose, (state, { payload }) => ({
      ...state,
      [payload.initiativeId]: true
    }))
  )
});

export const varekCodePersistConfig: PersistConfig = {
  path: ["features", "varek", "code"],
  key: "code",
  storage: keyValueStorage,
  whitelist: ["isVarekInitiativeBannerClosed", "isSeen"]
};

const codeSliceSelector = ({ features }: GlobalState) => features.varek.code;

export const isVarekCodeSeenSelector = (state: GlobalState) => codeSliceSelector(state).isSeen;
export const varekCodeStatusSelector = (state: GlobalState) => codeSliceSelector(state).isOnboarded;
export const isVarekCodeOnboardedSelector = (state: GlobalState) =>
  pot.getOrElse(varekCodeStatusSelector(state), false);
export const isVarekCodeFailureSelector = (state: GlobalState) =>
  pot.isError(codeSliceSelector(state).code);
export const isVarekCodeLoadingSelector = (state: GlobalState) =>
  pot.isLoading(codeSliceSelector(state).code);
export const varekCodeSelector = (state: GlobalState) =>
  pot.getOrElse(codeSliceSelector(state).code, "");
const linkSelector = (state: GlobalState, initiativeId: string) =>
  readPot(initiativeId, codeSliceSelector(state).enrollmentRequest);
export const isVarekCodeEnrollmentRequestLoadingSelector = (
  state: GlobalState,
  initiativeId: string
) => pot.isLoading(linkSelector(state, initiativeId));
export const isVarekCodeEnrollmentRequestFailureSelector = (
  state: GlobalState,
  initiativeId: string
) => pot.isError(linkSelector(state, initiativeId));

/**
 * The initiative that shows isn't linked to a code that the citizen has seen, and they haven't closed the banner that
 * says so.
 */
export const showVarekCodeBannerSelector = (state: GlobalState) => {
  const initiative = pot.toUndefined(varekInitiativeDetailsSelector(state));
  if (
    initiative === undefined ||
    codeSliceSelector(state).isVarekInitiativeBannerClosed[initiative.initiativeId]
  ) {
    return false;
  }
  const instruments = varekInitiativePaymentMethodsSelector(state);
  // linking a code that may be linked already does no harm
  return pot.isSome(instruments)
    ? instruments.value.initiativeId === initiative.initiativeId &&
        !(
          isVarekCodeSeenSelector(state) &&
          instruments.value.instrumentList.some(each => each.instrumentType === "VAREKCODE")
        )
    : pot.isError(instruments);
};

/** The answer that decides whether the banner shows hasn't come yet. */
export const isVarekCodeBannerAwaitedSelector = (state: GlobalState) => {
  const initiativeId = pot.toUndefined(varekInitiativeDetailsSelector(state))?.initiativeId ?? "";
  const instruments = varekInitiativePaymentMethodsSelector(state);
  return !(
    codeSliceSelector(state).isVarekInitiativeBannerClosed[initiativeId] ||
    pot.isError(instruments) ||
    pot.toUndefined(instruments)?.initiativeId === initiativeId
  );
};

/** The citizen's part in each pilot programme, by the programme's identifier. */
import { createAction, createReducer } from "@reduxjs/toolkit";
import type { Subscription, SubscriptionState } from "@/api/backend/trials";
import { dorvanTrialId } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { asyncAction } from "@/core/actions";
import * as pot from "@/core/pot";
import { clearCache } from "@/features/profile/store/profileActions";

interface Failure {
  readonly trialId: string;
  readonly error: Error;
}

/** asks for the state */
export const trialSystemActivationStatus = asyncAction("TRIAL_SYSTEM_ACTIVATION_STATUS")<
  string,
  Subscription,
  Failure
>();
/** takes part */
export const trialSystemActivationStatusUpsert = asyncAction("TRIAL_SYSTEM_ACTIVATION_UPSERT")<
  string,
  Subscription,
  Failure
>();
export const trialSystemActivationStatusReset = createAction<string>(
  "TRIAL_SYSTEM_ACTIVATION_STATUS_RESET"
);

type Entry = pot.Pot<SubscriptionState, Error>;
export type TrialSystemState = Readonly<Record<string, Entry>>;

const initialState: TrialSystemState = {};

const toUpdating = (entry: Entry): Entry => {
  const state = pot.toUndefined(entry);
  const isIn = state === "ACTIVE" || state === "SUBSCRIBED";
  return pot.toUpdating(entry, isIn ? "UNSUBSCRIBED" : "SUBSCRIBED");
};

export const trialSystemActivationStatusReducer = createReducer(initialState, builder => {
  const change = (state: TrialSystemState, id: string, next: (entry: Entry) => Entry) => ({
    ...state,
    [id]: next(state[id] ?? pot.none)
  });
  const succeed = (state: TrialSystemState, { payload }: { payload: Subscription }) =>
    change(state, payload.trialId, () => pot.some(payload.state));
  const fail = (state: TrialSystemState, { payload }: { payload: Failure }) =>
    change(state, payload.trialId, entry => pot.toError(entry, payload.error));
  builder
    .addCase(trialSystemActivationStatus.request, (state, { payload }) =>
      change(state, payload, pot.toLoading)
    )
    .addCase(trialSystemActivationStatus.success, succeed)
    .addCase(trialSystemActivationStatus.failure, fail)
    .addCase(trialSystemActivationStatusReset, (state, { payload }) =>
      change(state, payload, () => pot.none)
    )
    .addCase(trialSystemActivationStatusUpsert.request, (state, { payload }) =>
      change(state, payload, toUpdating)
    )
    .addCase(trialSystemActivationStatusUpsert.success, succeed)
    .addCase(trialSystemActivationStatusUpsert.failure, fail)
    .addCase(clearCache, () => initialState);
});

export const trialSystemActivationStatusSelector = ({ trialSystem }: GlobalState) => trialSystem;

const entryOf = (id: string | undefined) => (state: GlobalState) =>
  trialSystemActivationStatusSelector(state)[id ?? ""] ?? pot.none;

export const trialStatusSelector = (id: string) => (state: GlobalState) =>
  pot.toUndefined(entryOf(id)(state));
export const isLoadingTrialStatusSelector = (id: string) => (state: GlobalState) =>
  pot.isLoading(entryOf(id)(state));
export const isUpdatingTrialStatusSelector = (id: string) => (state: GlobalState) =>
  pot.isUpdating(entryOf(id)(state));
export const isTrialActiveSelector = (id: string) => (state: GlobalState) =>
  trialStatusSelector(id)(state) === "ACTIVE";
/** The citizen is offered the wallet. */
export const isDorvanTrialActiveSelector = isTrialActiveSelector(dorvanTrialId ?? "");

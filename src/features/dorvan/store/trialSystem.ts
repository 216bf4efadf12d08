/** The citizen's part in each pilot programme, by the programme's identifier. */
import { createAction, createReducer } from "@reduxjs/toolkit";
import type { Subscription, SubscriptionState } from "@/api/backend/trials";
import { dorvanTrialId } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { asyncAction } from "@/core/actions";
import {
  type KeyedPots,
  readPot,
  toError,
  toLoading,
  toNone,
  toSome,
  toUpdating
} from "@/core/keyedPots";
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

export type TrialSystemState = KeyedPots<SubscriptionState, Error>;

const initialState: TrialSystemState = {};

export const trialSystemActivationStatusReducer = createReducer(initialState, builder => {
  const succeed = (state: TrialSystemState, { payload }: { payload: Subscription }) =>
    toSome(payload.trialId, state, payload.state);
  const fail = (state: TrialSystemState, { payload }: { payload: Failure }) =>
    toError(payload.trialId, state, payload.error);
  builder
    .addCase(trialSystemActivationStatus.request, (state: TrialSystemState, { payload }) =>
      toLoading(payload, state)
    )
    .addCase(trialSystemActivationStatus.success, succeed)
    .addCase(trialSystemActivationStatus.failure, fail)
    .addCase(trialSystemActivationStatusReset, (state: TrialSystemState, { payload }) =>
      toNone(payload, state)
    )
    .addCase(trialSystemActivationStatusUpsert.request, (state: TrialSystemState, { payload }) => {
      const held = pot.toUndefined(readPot(payload, state));
      const isIn = held === "ACTIVE" || held === "SUBSCRIBED";
      return toUpdating(payload, state, isIn ? "UNSUBSCRIBED" : "SUBSCRIBED");
    })
    .addCase(trialSystemActivationStatusUpsert.success, succeed)
    .addCase(trialSystemActivationStatusUpsert.failure, fail)
    .addCase(clearCache, () => initialState);
});

export const trialSystemActivationStatusSelector = ({ trialSystem }: GlobalState) => trialSystem;

const entryOf = (id: string | undefined) => (state: GlobalState) =>
  readPot(id ?? "", trialSystemActivationStatusSelector(state));

export const trialStatusSelector = (id: string) => (state: GlobalState) =>
  pot.toUndefined(entryOf(id)(state));
export const isLoadingTrialStatusSelector = (id: string) => (state: GlobalState) =>
  pot.isLoading(entryOf(id)(state));
export const isUpdatingTrialStatusSelector = (id: string) => (state: GlobalState) =>
  pot.isUpdating(entryOf(id)(state));
export const isTrialActiveSelector = (id: string) => (state: GlobalState) =>
  trialStatusSelector(id)(state) === "ACTIVE";
/** The citizen takes part in the wallet's pilot programme. */
export const isDorvanTrialActiveSelector = isTrialActiveSelector(dorvanTrialId ?? "");

/** What the app knows of the citizen's European youth card. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { remoteLoadedBy } from "@/app/store/loaded";
import { isSpreading } from "@/core/dates";
import type { NetworkError } from "@/core/errors";
import {
  getValue,
  isLoading,
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import {
  dodEycaActivation,
  dodEycaActivationCancel,
  dodEycaActivationStatusRequest,
  dodEycaStatus,
  type EycaActivationStatus
} from "./eycaActions";

export type EycaActivationState = RemoteValue<EycaActivationStatus, NetworkError>;

const activationReducer = createReducer<EycaActivationState>(remoteUndefined, builder =>
  builder
    .addCase(dodEycaActivation.request, () => remoteLoading)
    .addCase(dodEycaActivationStatusRequest, () => remoteLoading)
    // nothing ends the wait any more
    .addCase(dodEycaActivationCancel, state => (isLoading(state) ? remoteUndefined : state))
    .addCase(dodEycaActivation.success, (_, { payload }) => remoteReady(payload))
    .addCase(dodEycaActivation.failure, (_, { payload }) => remoteError(payload))
);

export const eycaReducer = combineReducers({
  activation: activationReducer,
  /** when the last activation was first seen completed */
  completedAt: createReducer<number | null>(null, builder =>
    builder
      .addCase(dodEycaActivation.request, () => null)
      .addCase(dodEycaActivation.success, (completedAt, { payload }) =>
        payload === "COMPLETED" ? (completedAt ?? Date.now()) : completedAt
      )
  ),
  details: remoteLoadedBy(dodEycaStatus)
});

export const eycaActivationStatusSelector = ({ bonus }: GlobalState) => bonus.dod.eyca.activation;
export const dodEycaActivationStatus = (state: GlobalState) =>
  getValue(eycaActivationStatusSelector(state));
export const dodEycaActivationLoading = (state: GlobalState) =>
  isLoading(eycaActivationStatusSelector(state));
/** Not all of the backend may know of the card yet. */
export const isEycaJustActivatedSelector = ({ bonus }: GlobalState, now: number) => {
  const { completedAt } = bonus.dod.eyca;
  return completedAt !== null && isSpreading(completedAt, now);
};

export const eycaDetailSelector = ({ bonus }: GlobalState) => bonus.dod.eyca.details;
export const eycaCardSelector = (state: GlobalState) => {
  const detail = getValue(eycaDetailSelector(state));
  return detail?.status === "FOUND" ? detail.card : undefined;
};

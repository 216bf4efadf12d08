/** What the app knows of the citizen's European youth card. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { remoteLoadedBy } from "@/app/store/loaded";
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
  details: remoteLoadedBy(dodEycaStatus)
});

export const eycaActivationStatusSelector = ({ bonus }: GlobalState) => bonus.dod.eyca.activation;
export const dodEycaActivationStatus = (state: GlobalState) =>
  getValue(eycaActivationStatusSelector(state));
export const dodEycaActivationLoading = (state: GlobalState) =>
  isLoading(eycaActivationStatusSelector(state));

export const eycaDetailSelector = ({ bonus }: GlobalState) => bonus.dod.eyca.details;
export const eycaCardSelector = (state: GlobalState) => {
  const detail = getValue(eycaDetailSelector(state));
  return detail?.status === "FOUND" ? detail.card : undefined;
};

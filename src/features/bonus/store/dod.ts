/** What the app knows of the citizen's youth card. */
import { combineReducers, createReducer, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { createSource } from "@/app/store/sources";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import type { Card, DodActivationDetail } from "@/features/bonus/api/card";
import { bucketReducer, type DodBucketState, type DodOtpState, otpReducer } from "./discountCodes";
import {
  type DodActivationProgress,
  DodActivationProgressEnum,
  dodActivationComplete,
  dodActivationStatus,
  dodDetails,
  dodRequestActivation,
  dodUnsubscribe,
  noDodCard
} from "./dodActions";
import { type EycaState, eycaReducer } from "./eyca";
import {
  categoriesReducer,
  type DodCategoriesState,
  type DodMerchantsState,
  merchantsReducer
} from "./merchants";

export interface DodActivationState {
  readonly status: DodActivationProgress;
  /** of the activation that was completed */
  readonly value?: DodActivationDetail;
}

export interface DodDetailState {
  readonly information: pot.Pot<Card, NetworkError>;
}

export type DodUnsubscribeState = RemoteValue<true, NetworkError>;

export interface DodState {
  readonly activation: DodActivationState;
  readonly detail: DodDetailState;
  readonly merchants: DodMerchantsState;
  readonly categories: DodCategoriesState;
  readonly otp: DodOtpState;
  readonly bucket: DodBucketState;
  readonly eyca: EycaState;
  readonly unsubscribe: DodUnsubscribeState;
}

const activationReducer = createReducer<DodActivationState>(
  { status: DodActivationProgressEnum.UNDEFINED },
  builder => {
    const inProgress = (state: DodActivationState): DodActivationState => ({
      ...state,
      status: DodActivationProgressEnum.PROGRESS
    });
    builder
      .addCase(dodRequestActivation, inProgress)
      .addCase(dodActivationStatus.request, inProgress)
      .addCase(dodActivationStatus.success, (_, { payload }) => ({
        status: payload.status,
        value: payload.activation
      }))
      .addCase(dodActivationStatus.failure, state => ({
        ...state,
        status: DodActivationProgressEnum.ERROR
      }));
  }
);

export const youthCard = createSource(dodDetails, {
  isAnswer: error => error === noDodCard,
  changedBy: [dodActivationComplete, dodUnsubscribe.success]
});
const noInformation: DodDetailState = { information: pot.none };
const detailReducer = createReducer(noInformation, builder =>
  builder
    .addCase(dodDetails.request, ({ information }) => ({ information: pot.toLoading(information) }))
    .addCase(dodDetails.success, (_, { payload }) => ({ information: pot.some(payload) }))
    .addCase(dodDetails.failure, ({ information }, { payload }) => ({
      information: pot.toError(information, payload)
    }))
    .addCase(dodUnsubscribe.success, () => noInformation)
);

const unsubscribeReducer = createReducer<DodUnsubscribeState>(remoteUndefined, builder =>
  builder
    .addCase(dodUnsubscribe.request, () => remoteLoading)
    .addCase(dodUnsubscribe.success, () => remoteReady(true))
    .addCase(dodUnsubscribe.failure, (_, { payload }) => remoteError(payload))
    .addCase(dodDetails.request, () => remoteUndefined)
    .addCase(dodActivationComplete, () => remoteUndefined)
);

export const dodReducer = combineReducers({
  activation: activationReducer,
  detail: detailReducer,
  merchants: merchantsReducer,
  categories: categoriesReducer,
  otp: otpReducer,
  bucket: bucketReducer,
  eyca: eycaReducer,
  unsubscribe: unsubscribeReducer
});

export const activationSelector = ({ bonus }: GlobalState) => bonus.dod.activation;
/** All that hasn't failed shows as loading. */
export const isDodActivationLoading = (state: GlobalState) =>
  activationSelector(state).status !== DodActivationProgressEnum.ERROR;

export const dodDetailSelector = ({ bonus }: GlobalState) => bonus.dod.detail.information;
export const isDodDetailsLoading = (state: GlobalState) => pot.isLoading(dodDetailSelector(state));
/** What is known for certain: not while it is read again, nor after that failed. */
export const dodDetailsInformationSelector = createSelector(dodDetailSelector, information =>
  pot.isStrictSome(information) && information.value.status !== "PENDING"
    ? information.value
    : undefined
);
export const isDodInformationAvailableSelector = (state: GlobalState) =>
  dodDetailsInformationSelector(state) !== undefined;
/** undefined: nobody knows yet */
export const isDodEnrolledSelector = (state: GlobalState): boolean | undefined => {
  const information = dodDetailSelector(state);
  if (pot.isError(information)) {
    return false;
  }
  return pot.isStrictSome(information) ? information.value.status !== "PENDING" : undefined;
};

export const dodUnsubscribeSelector = ({ bonus }: GlobalState) => bonus.dod.unsubscribe;

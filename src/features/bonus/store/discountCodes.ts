/** Codes that the citizen has asked for, for the discount that is open. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import {
  type DodBucketCodeResult,
  dodCodeFromBucket,
  dodCodeFromBucketReceived,
  dodCodeFromBucketReset,
  dodGenerateOtp,
  type ReceivedOtp,
  resetOtpState,
  selectMerchantDiscount
} from "./merchantsActions";

export interface DodOtpState {
  /** the former one stays until there is another */
  readonly data: pot.Pot<ReceivedOtp, NetworkError>;
}

export interface DodBucketState {
  readonly data: RemoteValue<DodBucketCodeResult, NetworkError>;
  /** by discount: the last one that its pool, which may have no other, gave the citizen */
  readonly received: Readonly<Record<string, string>>;
}

const noOtp: DodOtpState = { data: pot.none };

export const otpReducer = createReducer(noOtp, builder =>
  builder
    .addCase(dodGenerateOtp.request, ({ data }) => ({ data: pot.toLoading(data) }))
    .addCase(dodGenerateOtp.success, (_, { payload }) => ({ data: pot.some(payload) }))
    .addCase(dodGenerateOtp.failure, ({ data }, { payload }) => ({
      data: pot.toError(data, payload)
    }))
    .addCase(resetOtpState, () => noOtp)
    .addCase(selectMerchantDiscount, () => noOtp)
);

const noBucket: DodBucketState = { data: remoteUndefined, received: {} };
const withoutAnswer = (state: DodBucketState): DodBucketState => ({
  ...state,
  data: remoteUndefined
});

export const bucketReducer = createReducer(noBucket, builder =>
  builder
    .addCase(dodCodeFromBucket.request, state => ({ ...state, data: remoteLoading }))
    .addCase(dodCodeFromBucket.success, (state, { payload }) => ({
      ...state,
      data: remoteReady(payload)
    }))
    .addCase(dodCodeFromBucket.failure, (state, { payload }) => ({
      ...state,
      data: remoteError(payload)
    }))
    .addCase(dodCodeFromBucketReceived, (state, { payload: { discountId, code } }) => ({
      ...state,
      received: { ...state.received, [discountId]: code }
    }))
    .addCase(dodCodeFromBucketReset, withoutAnswer)
    .addCase(selectMerchantDiscount, withoutAnswer)
    .addCase(differentProfileLoggedIn, () => noBucket)
);

export const dodBucketPersistConfig: PersistConfig = {
  path: ["bonus", "dod", "bucket"],
  key: "dodBucket",
  storage: keyValueStorage,
  whitelist: ["received"]
};

export const dodOtpDataSelector = ({ bonus }: GlobalState) => bonus.dod.otp.data;
export const dodBucketSelector = ({ bonus }: GlobalState) => bonus.dod.bucket.data;
export const dodReceivedBucketCodesSelector = ({ bonus }: GlobalState) => bonus.dod.bucket.received;

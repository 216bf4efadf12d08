/** Codes that the citizen has asked for, for the discount that is open. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import type { Otp } from "@/features/bonus/api/card";
import {
  type DodBucketCodeResult,
  dodCodeFromBucket,
  dodCodeFromBucketReset,
  dodGenerateOtp,
  resetOtpState,
  selectMerchantDiscount
} from "./merchantsActions";

export interface DodOtpState {
  readonly data: RemoteValue<Otp, NetworkError>;
}

export interface DodBucketState {
  readonly data: RemoteValue<DodBucketCodeResult, NetworkError>;
}

const noCode = { data: remoteUndefined };

export const otpReducer = createReducer<DodOtpState>(noCode, builder =>
  builder
    .addCase(dodGenerateOtp.request, () => ({ data: remoteLoading }))
    .addCase(dodGenerateOtp.success, (_, { payload }) => ({ data: remoteReady(payload) }))
    .addCase(dodGenerateOtp.failure, (_, { payload }) => ({ data: remoteError(payload) }))
    .addCase(resetOtpState, () => noCode)
    .addCase(selectMerchantDiscount, () => noCode)
);

export const bucketReducer = createReducer<DodBucketState>(noCode, builder =>
  builder
    .addCase(dodCodeFromBucket.request, () => ({ data: remoteLoading }))
    .addCase(dodCodeFromBucket.success, (_, { payload }) => ({ data: remoteReady(payload) }))
    .addCase(dodCodeFromBucket.failure, (_, { payload }) => ({ data: remoteError(payload) }))
    .addCase(dodCodeFromBucketReset, () => noCode)
    .addCase(selectMerchantDiscount, () => noCode)
);

export const dodOtpDataSelector = ({ bonus }: GlobalState) => bonus.dod.otp.data;
export const dodBucketSelector = ({ bonus }: GlobalState) => bonus.dod.bucket.data;

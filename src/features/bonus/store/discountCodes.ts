/** Codes that the citizen has asked for, for the discount that is open. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, remoteLoadedBy } from "@/app/store/loaded";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import {
  dodCodeFromBucket,
  dodCodeFromBucketReceived,
  dodCodeFromBucketReset,
  dodGenerateOtp,
  resetOtpState,
  selectMerchantDiscount
} from "./merchantsActions";

export const otpReducer = combineReducers({
  data: loadedBy(dodGenerateOtp, { emptiedBy: [resetOtpState, selectMerchantDiscount] })
});

const noCodes: Readonly<Record<string, string>> = {};
export const bucketReducer = combineReducers({
  data: remoteLoadedBy(dodCodeFromBucket, {
    emptiedBy: [dodCodeFromBucketReset, selectMerchantDiscount, differentProfileLoggedIn]
  }),
  /** by discount: the last one that its pool, which may have no other, gave the citizen */
  received: createReducer(noCodes, builder =>
    builder
      .addCase(dodCodeFromBucketReceived, (codes, { payload: { discountId, code } }) => ({
        ...codes,
        [discountId]: code
      }))
      .addCase(differentProfileLoggedIn, () => noCodes)
  )
});

export const dodBucketPersistConfig: PersistConfig = {
  path: ["bonus", "dod", "bucket"],
  key: "dodBucket",
  storage: keyValueStorage,
  whitelist: ["received"]
};

export const dodOtpDataSelector = ({ bonus }: GlobalState) => bonus.dod.otp.data;
export const dodBucketSelector = ({ bonus }: GlobalState) => bonus.dod.bucket.data;
export const dodReceivedBucketCodesSelector = ({ bonus }: GlobalState) => bonus.dod.bucket.received;

import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { Otp } from "@/features/bonus/api/card";
import type {
  Discount,
  DiscountBucketCode,
  Merchant,
  OfflineMerchant,
  OnlineMerchant,
  ProductCategory,
  ProductCategoryWithNewDiscountsCount
} from "@/features/bonus/api/merchants";

export interface MerchantsSearch {
  readonly productCategories?: ReadonlyArray<ProductCategory>;
}

export const dodOnlineMerchants = asyncAction("DOD_ONLINE_MERCHANTS")<
  MerchantsSearch,
  ReadonlyArray<OnlineMerchant>,
  NetworkError
>();
export const dodOfflineMerchants = asyncAction("DOD_OFFLINE_MERCHANTS")<
  MerchantsSearch,
  ReadonlyArray<OfflineMerchant>,
  NetworkError
>();
/** by its identifier */
export const dodSelectedMerchant = asyncAction("DOD_SELECTED_MERCHANT")<
  string,
  Merchant,
  NetworkError
>();
export const dodCategories = asyncAction("DOD_CATEGORIES")<
  void,
  ReadonlyArray<ProductCategoryWithNewDiscountsCount>,
  NetworkError
>();

/** The citizen opens a discount: whatever was asked for another one counts no longer. */
export const selectMerchantDiscount = createAction<Discount>("DOD_SELECT_MERCHANT_DISCOUNT");
export const setMerchantDiscountCode = createAction<string>("DOD_SET_MERCHANT_DISCOUNT_CODE");
export const resetMerchantDiscountCode = createAction("DOD_RESET_MERCHANT_DISCOUNT_CODE");

/** No code is left, or this citizen gets none: pressing again doesn't help. */
export type NoCode = "notFound" | "refused";

/** Told to the screen that asks, and only while its discount is open. */
interface Callbacks {
  readonly onSuccess: () => void;
  readonly onError: (reason?: NoCode) => void;
}

export interface ReceivedOtp extends Otp {
  /** By the phone's clock, which may differ from that of `expires_at`. */
  readonly receivedAt: number;
}

export const dodGenerateOtp = asyncAction("DOD_GENERATE_OTP")<
  Callbacks,
  ReceivedOtp,
  NetworkError
>();
export const resetOtpState = createAction("DOD_OTP_STATE_RESET");

export type DodBucketCodeResult =
  | { readonly kind: "success"; readonly value: DiscountBucketCode }
  | { readonly kind: NoCode }
  | { readonly kind: "unhandled" };

export const dodCodeFromBucket = asyncAction("DOD_BUCKET_CODE")<
  Callbacks & { readonly discountId: string },
  DodBucketCodeResult,
  NetworkError
>();
export const dodCodeFromBucketReset = createAction("DOD_BUCKET_CODE_RESET");
/** A pool has given the citizen this code, whether or not they still wait for it. */
export const dodCodeFromBucketReceived = createAction<{
  readonly discountId: string;
  readonly code: string;
}>("DOD_BUCKET_CODE_RECEIVED");

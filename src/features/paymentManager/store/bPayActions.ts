/** The BANCOMAT Pay accounts that banks find of a citizen, and that the citizen adds one by one. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { BPay } from "@/features/paymentManager/api/instruments";
import type { RawPaymentMethod } from "@/features/paymentManager/api/methodKinds";

export const walletAddBPayStart = createAction("WALLET_ONBOARDING_BPAY_START");
export const walletAddBPayCompleted = createAction("WALLET_ONBOARDING_BPAY_COMPLETED");
export const walletAddBPayCancel = createAction("WALLET_ONBOARDING_BPAY_CANCEL");
export const walletAddBPayBack = createAction("WALLET_ONBOARDING_BPAY_BACK");
/** tells the reason */
export const walletAddBPayFailure = createAction<string>("WALLET_ONBOARDING_BPAY_FAILURE");

/** At the bank of this code; without one, at all of them. */
export const searchUserBPay = asyncAction("WALLET_ONBOARDING_BPAY_SEARCH")<
  string | undefined,
  ReadonlyArray<BPay>,
  NetworkError
>();
export const addBPayToWalletAction = asyncAction("WALLET_ONBOARDING_BPAY_ADD")<
  BPay,
  RawPaymentMethod<"BPay">,
  NetworkError
>();

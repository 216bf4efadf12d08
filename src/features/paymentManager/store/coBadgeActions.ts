/** The cards of other circuits that banks find of a citizen, and that the citizen adds one by one. */
import { createAction } from "@reduxjs/toolkit";
import type { CoBadgeServices } from "@/api/content/banks";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { CobadgeResponse, PaymentInstrument } from "@/features/paymentManager/api/instruments";
import type { RawPaymentMethod } from "@/features/paymentManager/api/methodKinds";

/** the code of a bank; none for all of them */
type Bank = string | undefined;

export const walletAddCoBadgeStart = createAction<Bank>("WALLET_ONBOARDING_COBADGE_START");
export const walletAddCoBadgeCompleted = createAction("WALLET_ONBOARDING_COBADGE_COMPLETED");
export const walletAddCoBadgeCancel = createAction("WALLET_ONBOARDING_COBADGE_CANCEL");
export const walletAddCoBadgeBack = createAction("WALLET_ONBOARDING_COBADGE_BACK");
/** tells the reason */
export const walletAddCoBadgeFailure = createAction<string>("WALLET_ONBOARDING_COBADGE_FAILURE");

export const searchUserCoBadge = asyncAction("WALLET_ONBOARDING_COBADGE_SEARCH")<
  Bank,
  CobadgeResponse,
  NetworkError
>();
/** The search that was under way isn't known any more: the next one begins anew. */
export const coBadgeSearchForgotten = createAction("WALLET_ONBOARDING_COBADGE_SEARCH_FORGOTTEN");

export const addCoBadgeToWallet = asyncAction("WALLET_ONBOARDING_COBADGE_ADD")<
  PaymentInstrument,
  RawPaymentMethod<"CreditCard">,
  NetworkError
>();
/** Which banks take part. */
export const loadCoBadgeAbiConfiguration = asyncAction("WALLET_ONBOARDING_COBADGE_LOAD_ABI_CONFIG")<
  void,
  CoBadgeServices,
  NetworkError
>();

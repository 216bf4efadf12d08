/** The PagoBANCOMAT cards that banks find of a citizen, and that the citizen adds one by one. No screen asks yet. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { Card, Message } from "@/features/paymentManager/api/instruments";
import type { RawPaymentMethod } from "@/features/paymentManager/api/methodKinds";

export const walletAddBancomatStart = createAction("WALLET_ONBOARDING_BANCOMAT_START");
/** @public */
export const walletAddBancomatCompleted = createAction("WALLET_ONBOARDING_BANCOMAT_COMPLETED");
/** @public */
export const walletAddBancomatCancel = createAction("WALLET_ONBOARDING_BANCOMAT_CANCEL");
/** @public */
export const walletAddBancomatFailure = createAction("WALLET_ONBOARDING_BANCOMAT_FAILURE");
/** @public */
export const walletAddBancomatBack = createAction("WALLET_ONBOARDING_BANCOMAT_BACK");

export interface FoundPans {
  readonly cards: ReadonlyArray<Card>;
  readonly messages: ReadonlyArray<Message>;
}
/** At the bank of this code; without one, at all of them. */
export const searchUserPans = asyncAction("WALLET_ONBOARDING_BANCOMAT_LOAD_PANS")<
  string | undefined,
  FoundPans,
  NetworkError
>();
export const addBancomatToWallet = asyncAction("WALLET_ONBOARDING_BANCOMAT_ADD")<
  Card,
  RawPaymentMethod<"Bancomat">,
  Error
>();

/** How the addition of a method ended: its page tells it in the address that it returns to. */
import type * as t from "io-ts";
import { enumeration } from "@/core/codecs/records";

export const WalletOnboardingOutcomeEnum = {
  SUCCESS: "0",
  GENERIC_ERROR: "1",
  AUTH_ERROR: "2",
  TIMEOUT: "4",
  CANCELED_BY_USER: "8",
  INVALID_SESSION: "14",
  ALREADY_ONBOARDED: "15",
  BPAY_NOT_FOUND: "16"
} as const;

export const WalletOnboardingOutcome = enumeration(
  "WalletOnboardingOutcome",
  WalletOnboardingOutcomeEnum
);
export type WalletOnboardingOutcome = t.TypeOf<typeof WalletOnboardingOutcome>;

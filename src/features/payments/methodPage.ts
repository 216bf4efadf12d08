/** The page at which a provider confirms a new payment method. */
import type { GlobalState } from "@/app/root/state";
import { parsedUrl } from "@/core/urls";
import { os } from "@/platform/os";
import { WalletPaymentOutcome } from "./api/checkout/outcomes";
import { WalletOnboardingOutcome, WalletOnboardingOutcomeEnum } from "./api/wallet/outcomes";
import { selectPaymentsAtBank } from "./store/atBank";
import { selectMethodPage } from "./store/methods";

/** The system's browser leads back by it. On Android another app could claim it too, or lead to it. */
export const ONBOARDING_CALLBACK_URL_SCHEMA = "zelvowallet";
const ONBOARDING_OUTCOME_PATH = "/wallets/outcomes";

export interface OnboardingResult {
  readonly outcome: WalletOnboardingOutcome;
  /** the new method's */
  readonly walletId?: string;
}

export const resultIn = (address: string): OnboardingResult => {
  const query = parsedUrl(address)?.searchParams;
  const outcome = query?.get("outcome");
  return {
    outcome: WalletOnboardingOutcome.is(outcome)
      ? outcome
      : WalletOnboardingOutcomeEnum.GENERIC_ERROR,
    walletId: query?.get("walletId") ?? undefined
  };
};

/** A bank's page leads back by the same address, however late, but names no method. */
export const mayBePayments = ({ outcome, walletId }: OnboardingResult, state: GlobalState) =>
  os.isAndroid &&
  walletId === undefined &&
  WalletPaymentOutcome.is(outcome) &&
  selectPaymentsAtBank(state).some(({ url }) => url);

export interface LeftPageEnd {
  readonly end: OnboardingResult;
  /** of the methods that were there before, if they were known */
  readonly knownIds?: ReadonlyArray<string>;
}

/** No provider waits that long: what leads back later is another page. */
const MOST_MS = 60 * 60_000;

/** Android may deliver an earlier page's link again: its method was there before this page opened. */
export const isEarlierPageEnd = (address: string, state: GlobalState): boolean => {
  const { outcome, walletId = "" } = resultIn(address);
  const { knownIds = [] } = selectMethodPage(state) ?? {};
  return outcome === WalletOnboardingOutcomeEnum.SUCCESS && knownIds.includes(walletId);
};

/** The result of an addition whose screen was closed; nothing if the address is another page's. */
export const leftPageEndIn = (
  address: string,
  state: GlobalState
): OnboardingResult | undefined => {
  const left = selectMethodPage(state);
  const isRecent = left !== null && Date.now() - left.openedAt < MOST_MS;
  const isOutcome =
    address.startsWith(`${ONBOARDING_CALLBACK_URL_SCHEMA}:`) &&
    address.includes(ONBOARDING_OUTCOME_PATH);
  const end = resultIn(address);
  const isOthers =
    isEarlierPageEnd(address, state) ||
    // the link for a new method names it
    (end.outcome === WalletOnboardingOutcomeEnum.SUCCESS && mayBePayments(end, state));
  return os.isAndroid && isRecent && isOutcome && !isOthers ? end : undefined;
};

/** The page at which the citizen confirms a payment to their bank: what it is for, and what it ended with. */
import type { Action, Store } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { ZelvoToast } from "@/design/toasts";
import { profileFiscalCodeSelector } from "@/features/profile/store/profile";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import {
  getWalletPaymentOutcomeEnumByValue,
  WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "./api/checkout/outcomes";
import { paymentCompletedSuccess } from "./store/checkoutActions";
import { totalAmountSelector } from "./store/checkoutRequests";
import { walletPaymentRptIdSelector } from "./store/checkoutSelectors";
import { selectOngoingPaymentHistory } from "./store/history";
import { storePaymentOutcomeToHistory } from "./store/historyActions";

const { SUCCESS, WAITING_CONFIRMATION_EMAIL, DUPLICATE_ORDER } = WalletPaymentOutcomeEnum;

/** The system's browser leads back by it. On Android another app could claim it too. */
export const WALLET_WEBVIEW_OUTCOME_SCHEMA = "zelvowallet";

/** Of the address that the page led back to. One that tells none leaves open whether the bank was asked. */
export const outcomeIn = (address: string): WalletPaymentOutcome => {
  const outcome = URL.canParse(address) && new URL(address).searchParams.get("outcome");
  return WalletPaymentOutcome.is(outcome) ? outcome : WAITING_CONFIRMATION_EMAIL;
};

export const paymentAtBank = (state: GlobalState) => ({
  citizen: profileFiscalCodeSelector(state),
  rptId: walletPaymentRptIdSelector(state),
  /** in euro cents */
  total: totalAmountSelector(state)
});

const paidKinds: Partial<Record<WalletPaymentOutcome, "COMPLETED" | "DUPLICATED">> = {
  [SUCCESS]: "COMPLETED",
  [DUPLICATE_ORDER]: "DUPLICATED"
};

const titleOf = (outcome: WalletPaymentOutcome, amount: string): string => {
  const name = getWalletPaymentOutcomeEnumByValue(outcome);
  switch (name) {
    case "DUPLICATE_ORDER":
      return I18n.t("wallet.errors.DUPLICATED");
    case undefined:
    case "INVALID_SESSION":
    case "KO_RETRIABLE":
    case "ORDER_NOT_PRESENT":
      return I18n.t("wallet.payment.outcome.GENERIC_ERROR.title");
    default:
      return I18n.t(`wallet.payment.outcome.${name}.title`, { amount });
  }
};

/**
 * For a payment whose steps are gone. Another notice may be in front by then, which must not take this outcome for
 * its own, or another citizen.
 */
export const settleElsewhere = (
  { dispatch, getState }: Pick<Store<GlobalState, Action>, "dispatch" | "getState">,
  { citizen, rptId, total }: ReturnType<typeof paymentAtBank>,
  outcome: WalletPaymentOutcome
): void => {
  const state = getState();
  if (rptId === undefined || profileFiscalCodeSelector(state) !== citizen) {
    return;
  }
  if (selectOngoingPaymentHistory(state)?.rptId === rptId) {
    dispatch(storePaymentOutcomeToHistory(outcome));
  }
  const kind = paidKinds[outcome];
  if (kind) {
    dispatch(paymentCompletedSuccess({ rptId, kind }));
  }
  const amount = formatNumberCentsToAmount(total, true, "right");
  const title = titleOf(outcome, amount);
  (outcome === SUCCESS ? ZelvoToast.success : ZelvoToast.error)(title);
};

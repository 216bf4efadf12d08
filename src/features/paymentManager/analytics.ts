import { eventOf, reasonOf, type Tracker, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import type { RptId } from "@/core/codecs/paymentNotice";
import { getNetworkErrorMessage } from "@/core/errors";
import { addCreditCardOutcomeCode, paymentOutcomeCode } from "./store/outcomeCodes";
import {
  abortRunningPayment,
  paymentAttiva,
  paymentCheck,
  paymentCompletedSuccess,
  paymentDeletePayment,
  paymentExecuteStart,
  paymentIdPolling,
  paymentInitializeState,
  paymentVerifica,
  paymentWebViewEnd
} from "./store/paymentsActions";
import {
  fetchTransactionsFailure,
  fetchTransactionsRequest,
  fetchTransactionsSuccess
} from "./store/transactionsActions";
import {
  addCreditCardWebViewEnd,
  addWalletCreditCardFailure,
  addWalletCreditCardInit,
  addWalletCreditCardRequest,
  addWalletNewCreditCardFailure,
  addWalletNewCreditCardSuccess,
  deleteAllPaymentMethodsByFunction,
  deleteWalletFailure,
  deleteWalletRequest,
  deleteWalletSuccess,
  fetchWalletsFailure,
  fetchWalletsSuccess,
  paymentUpdateWalletPsp,
  refreshPMTokenWhileAddCreditCard,
  setFavouriteWalletFailure,
  setFavouriteWalletRequest,
  setFavouriteWalletSuccess,
  updatePaymentStatus
} from "./store/walletsActions";

const noticeOf = ({ rptId }: { readonly rptId: RptId }) => ({ ...rptId });
const asReason = (reason: unknown) => ({ reason });

const trackEvents = trackerOf([
  // saved methods
  eventOf(fetchWalletsSuccess, ({ length }) => ({ count: length })),
  eventOf(fetchWalletsFailure, reasonOf),
  eventOf(addWalletCreditCardInit),
  eventOf(addWalletCreditCardRequest),
  eventOf(addWalletCreditCardFailure, failure => ({
    reason: failure.kind,
    error: failure.kind === "GENERIC_ERROR" ? failure.reason : "n/a"
  })),
  eventOf(addWalletNewCreditCardSuccess),
  eventOf(addWalletNewCreditCardFailure),
  eventOf(addCreditCardWebViewEnd, exitType => ({ exitType })),
  eventOf(addCreditCardOutcomeCode, (outCome = "") => ({ outCome })),
  eventOf(refreshPMTokenWhileAddCreditCard.request),
  eventOf(refreshPMTokenWhileAddCreditCard.success),
  eventOf(refreshPMTokenWhileAddCreditCard.failure, reasonOf),
  eventOf(deleteWalletRequest),
  eventOf(deleteWalletSuccess),
  eventOf(deleteWalletFailure, reasonOf),
  eventOf(deleteAllPaymentMethodsByFunction.request),
  eventOf(deleteAllPaymentMethodsByFunction.success),
  eventOf(deleteAllPaymentMethodsByFunction.failure, ({ error }) => reasonOf(error)),
  eventOf(setFavouriteWalletRequest),
  eventOf(setFavouriteWalletSuccess),
  eventOf(setFavouriteWalletFailure, reasonOf),
  eventOf(updatePaymentStatus.request),
  eventOf(updatePaymentStatus.success, ({ paymentMethod }) => ({ tallix: paymentMethod?.tallix })),
  eventOf(updatePaymentStatus.failure, error => ({ reason: getNetworkErrorMessage(error) })),
  eventOf(paymentUpdateWalletPsp.request),
  eventOf(paymentUpdateWalletPsp.success),
  eventOf(paymentUpdateWalletPsp.failure, reasonOf),

  // past payments
  eventOf(fetchTransactionsRequest),
  eventOf(fetchTransactionsSuccess, ({ data, total = -1 }) => ({ count: data.length, total })),
  eventOf(fetchTransactionsFailure, reasonOf),

  // the payment under way
  eventOf(paymentInitializeState),
  eventOf(paymentVerifica.request, noticeOf),
  eventOf(paymentVerifica.success, ({ importoSingoloVersamento: amount }) => ({ amount })),
  eventOf(paymentVerifica.failure, asReason),
  eventOf(paymentAttiva.request, noticeOf),
  eventOf(paymentAttiva.success),
  eventOf(paymentAttiva.failure, asReason),
  eventOf(paymentIdPolling.request),
  eventOf(paymentIdPolling.success),
  eventOf(paymentIdPolling.failure, asReason),
  eventOf(paymentCheck.request),
  eventOf(paymentCheck.success),
  eventOf(paymentCheck.failure, reasonOf),
  eventOf(paymentExecuteStart.request),
  eventOf(paymentExecuteStart.success),
  eventOf(paymentExecuteStart.failure, reasonOf),
  eventOf(paymentWebViewEnd, ({ reason: exitType, paymentMethodType }) => ({
    exitType,
    paymentMethodType
  })),
  eventOf(paymentOutcomeCode, ({ outcome: outCome = "", paymentMethodType }) => ({
    outCome,
    paymentMethodType
  })),
  eventOf(paymentCompletedSuccess, ({ kind, transaction }) =>
    kind === "COMPLETED" ? { amount: transaction?.amount.amount, kind } : { kind }
  ),
  eventOf(abortRunningPayment),
  eventOf(paymentDeletePayment.request),
  eventOf(paymentDeletePayment.success),
  eventOf(paymentDeletePayment.failure, reasonOf)
]);

export const trackPaymentManagerAction: Tracker = (client, action) => {
  trackEvents(client, action);
  if (paymentCompletedSuccess.match(action) && action.payload.kind === "COMPLETED") {
    client.trackCharge(action.payload.transaction?.amount.amount ?? -1);
  }
};

export const trackWalletsLoadRequest = () => mixpanelTrack("WALLETS_LOAD_REQUEST");
export const trackNoPayableMethods = () => mixpanelTrack("NO_PAYABLE_METHODS");
export const trackNoActivePayableMethods = () => mixpanelTrack("NO_ACTIVE_PAYABLE_METHODS");
export const trackPaymentStatusSwitchIdNotInWalletList = () =>
  mixpanelTrack("PAYMENT_STATUS_SWITCH_ID_NOT_IN_WALLET_LIST");

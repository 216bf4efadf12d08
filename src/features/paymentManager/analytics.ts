import { eventOf, reasonOf, type Tracker, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import type { RptId } from "@/core/codecs/paymentNotice";
import { getNetworkErrorMessage, type NetworkError } from "@/core/errors";
import type { CobadgeResponse } from "./api/instruments";
import {
  addBPayToWalletAction,
  searchUserBPay,
  walletAddBPayBack,
  walletAddBPayCancel,
  walletAddBPayCompleted,
  walletAddBPayFailure,
  walletAddBPayStart
} from "./store/bPayActions";
import {
  addCoBadgeToWallet,
  loadCoBadgeAbiConfiguration,
  searchUserCoBadge,
  walletAddCoBadgeBack,
  walletAddCoBadgeCancel,
  walletAddCoBadgeCompleted,
  walletAddCoBadgeFailure,
  walletAddCoBadgeStart
} from "./store/coBadgeActions";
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
  searchPaypalPsp,
  walletAddPaypalBack,
  walletAddPaypalCancel,
  walletAddPaypalCompleted,
  walletAddPaypalFailure,
  walletAddPaypalOutcome,
  walletAddPaypalPspSelected,
  walletAddPaypalRefreshPMToken,
  walletAddPaypalStart
} from "./store/paypalActions";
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
  paymentUpdateWalletPsp,
  refreshPMTokenWhileAddCreditCard,
  sendAddCobadgeMessage,
  setFavouriteWalletFailure,
  setFavouriteWalletRequest,
  setFavouriteWalletSuccess,
  updatePaymentStatus
} from "./store/walletsActions";

const noticeOf = ({ rptId }: { readonly rptId: RptId }) => ({ ...rptId });
const asReason = (reason: unknown) => ({ reason });

const networkReasonOf = (error: NetworkError) => ({ reason: getNetworkErrorMessage(error) });
const searchedAt = (abi = "all") => ({ abi });

const trackCobadgeResponse = ({ payload, status }: CobadgeResponse) => {
  const providers = payload?.searchRequestMetadata;
  return (
    providers && {
      serviceProviders: providers.map(({ serviceProviderName }) => serviceProviderName).join(", "),
      anyServiceError: providers.some(({ executionStatus }) => executionStatus === "KO"),
      anyServicePending: providers.some(({ executionStatus }) => executionStatus === "PENDING"),
      count: payload.paymentInstruments?.length,
      status,
      ...Object.fromEntries(
        providers.flatMap(
          ({ serviceProviderName: name, executionStatus, retrievedInstrumentsCount }) =>
            name === undefined
              ? []
              : [
                  [`${name}executionStatus`, executionStatus],
                  [`${name}retrievedInstrumentsCount`, retrievedInstrumentsCount]
                ]
        )
      )
    }
  );
};

const trackEvents = trackerOf([
  // saved methods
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
  eventOf(paymentDeletePayment.failure, reasonOf),

  // BANCOMAT Pay accounts
  eventOf(walletAddBPayStart),
  eventOf(walletAddBPayCompleted),
  eventOf(walletAddBPayCancel),
  eventOf(walletAddBPayBack),
  eventOf(walletAddBPayFailure, asReason),
  eventOf(searchUserBPay.request, searchedAt),
  eventOf(searchUserBPay.success, accounts => ({
    count: accounts.length,
    serviceStateList: accounts.map(({ serviceState }) => serviceState)
  })),
  eventOf(searchUserBPay.failure, networkReasonOf),
  eventOf(addBPayToWalletAction.request),
  eventOf(addBPayToWalletAction.success),
  eventOf(addBPayToWalletAction.failure, networkReasonOf),

  // PayPal accounts
  eventOf(walletAddPaypalStart),
  eventOf(walletAddPaypalCompleted),
  eventOf(walletAddPaypalCancel),
  eventOf(walletAddPaypalBack),
  eventOf(walletAddPaypalFailure),
  eventOf(walletAddPaypalRefreshPMToken.request),
  eventOf(walletAddPaypalRefreshPMToken.success),
  eventOf(walletAddPaypalRefreshPMToken.failure, reasonOf),
  eventOf(walletAddPaypalPspSelected, ({ name: psp }) => ({ psp })),
  eventOf(walletAddPaypalOutcome, outcome => ({ outcome })),
  eventOf(searchPaypalPsp.request),
  eventOf(searchPaypalPsp.success, ({ length }) => ({ count: length })),
  eventOf(searchPaypalPsp.failure, networkReasonOf),

  // cards of other circuits
  eventOf(walletAddCoBadgeStart, abi => ({ abi })),
  eventOf(walletAddCoBadgeCompleted),
  eventOf(walletAddCoBadgeCancel),
  eventOf(walletAddCoBadgeBack),
  eventOf(walletAddCoBadgeFailure, reason => ({ reason })),
  eventOf(searchUserCoBadge.request, searchedAt),
  eventOf(searchUserCoBadge.success, trackCobadgeResponse),
  eventOf(searchUserCoBadge.failure, networkReasonOf),
  eventOf(addCoBadgeToWallet.request),
  eventOf(addCoBadgeToWallet.success, ({ info }) => ({ abi: info.issuerAbiCode })),
  eventOf(addCoBadgeToWallet.failure, networkReasonOf),
  eventOf(loadCoBadgeAbiConfiguration.request),
  eventOf(loadCoBadgeAbiConfiguration.success, services => ({
    serviceProviders: Object.keys(services),
    ...Object.fromEntries(
      Object.entries(services).map(([name, { status }]) => [`${name}service`, status])
    )
  })),
  eventOf(loadCoBadgeAbiConfiguration.failure, networkReasonOf),
  eventOf(sendAddCobadgeMessage, canAdd => ({ canAdd }))
]);

export const trackPaymentManagerAction: Tracker = (client, action) => {
  trackEvents(client, action);
  if (paymentCompletedSuccess.match(action) && action.payload.kind === "COMPLETED") {
    client.trackCharge(action.payload.transaction?.amount.amount ?? -1);
  }
};

export const trackWalletsLoadRequest = () => mixpanelTrack("WALLETS_LOAD_REQUEST");
export const trackWalletsLoadSuccess = (count: number) =>
  mixpanelTrack("WALLETS_LOAD_SUCCESS", { count });
export const trackNoPayableMethods = () => mixpanelTrack("NO_PAYABLE_METHODS");
export const trackNoActivePayableMethods = () => mixpanelTrack("NO_ACTIVE_PAYABLE_METHODS");
export const trackPaymentStatusSwitchIdNotInWalletList = () =>
  mixpanelTrack("PAYMENT_STATUS_SWITCH_ID_NOT_IN_WALLET_LIST");

/** One search; `isUnderWay`: it was begun before, and is only asked for what it has found by now. */
export const searchTracker = (isUnderWay: boolean) => {
  const event = `WALLET_ONBOARDING_COBADGE_SEARCH_${isUnderWay ? "WITH" : "WITHOUT"}_TOKEN`;
  return {
    request: (abi?: string) => mixpanelTrack(`${event}_REQUEST`, searchedAt(abi)),
    success: (response: CobadgeResponse) =>
      mixpanelTrack(`${event}_SUCCESS`, trackCobadgeResponse(response)),
    failure: (error: NetworkError) => mixpanelTrack(`${event}_FAILURE`, networkReasonOf(error))
  };
};

export const trackCoBadgeStartResult = (
  screen: "All" | "Enabled" | "Disabled" | "Unavailable",
  abi?: string
) =>
  mixpanelTrack(
    "WALLET_ONBOARDING_COBADGE_SCREEN_START_RESULT",
    abi ? { screen, abi } : { screen }
  );
export const trackCoBadgeBankNotFound = (issuerAbiCode: string) =>
  mixpanelTrack("COBADGE_CHOSEN_BANK_SCREEN_ABI_NOT_FOUND", { issuerAbiCode });

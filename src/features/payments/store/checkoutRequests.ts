/** What the steps of a payment ask of the platform, once the citizen has chosen all that it takes. */
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { AuthorizationRequest, FeesRequest, NewTransactionRequest } from "./checkoutActions";
import {
  walletPaymentDetailsSelector,
  walletPaymentRptIdSelector,
  walletPaymentSelectedPaymentMethodIdOptionSelector,
  walletPaymentSelectedPaymentMethodManagementOptionSelector,
  walletPaymentSelectedPspSelector,
  walletPaymentSelectedWalletIdOptionSelector,
  walletPaymentTransactionSelector,
  walletPaymentUserWalletsSelector
} from "./checkoutSelectors";

export const newTransactionRequestSelector = (
  state: GlobalState
): NewTransactionRequest | undefined => {
  const notice = pot.toUndefined(walletPaymentDetailsSelector(state));
  const rptId = notice?.rptId ?? walletPaymentRptIdSelector(state);
  return notice && rptId ? { paymentNotices: [{ rptId, amount: notice.amount }] } : undefined;
};

/** What every later step is about. */
const chosen = (state: GlobalState) => {
  const notice = pot.toUndefined(walletPaymentDetailsSelector(state));
  const transaction = pot.toUndefined(walletPaymentTransactionSelector(state));
  const paymentMethodId = walletPaymentSelectedPaymentMethodIdOptionSelector(state);
  return notice && transaction && paymentMethodId !== undefined
    ? {
        transaction,
        payment: transaction.payments[0],
        paymentAmount: notice.amount,
        paymentMethodId,
        walletId: walletPaymentSelectedWalletIdOptionSelector(state)
      }
    : undefined;
};

/** Only a saved PayPal account belongs to one provider. */
const providerOfWallet = (state: GlobalState, id: string | undefined) => {
  const saved = pot.toUndefined(walletPaymentUserWalletsSelector(state));
  const details = saved?.find(({ walletId }) => walletId === id)?.details;
  return details && "pspId" in details ? details.pspId : undefined;
};

export const feesRequestSelector = (state: GlobalState): FeesRequest | undefined => {
  const all = chosen(state);
  if (!all) {
    return undefined;
  }
  const { payment, paymentAmount, paymentMethodId, walletId } = all;
  const transferList = payment?.transferList ?? [];
  return {
    paymentToken: payment?.paymentToken,
    paymentMethodId,
    walletId,
    paymentAmount,
    transferList,
    isAllCCP: payment?.isAllCCP,
    primaryCreditorInstitution: transferList[0]?.paFiscalCode,
    idPsp: providerOfWallet(state, walletId)
  };
};

export const authorizationRequestSelector = (
  state: GlobalState
): AuthorizationRequest | undefined => {
  const all = chosen(state);
  const offer = walletPaymentSelectedPspSelector(state);
  const rptId = walletPaymentRptIdSelector(state);
  return all && offer && rptId
    ? {
        rptId,
        paymentAmount: all.paymentAmount,
        paymentFees: offer.taxPayerFee ?? 0,
        pspId: offer.idPsp ?? "",
        isAllCCP: all.payment?.isAllCCP ?? false,
        transactionId: all.transaction.transactionId,
        walletId: all.walletId,
        paymentMethodId: all.paymentMethodId,
        paymentMethodManagement: walletPaymentSelectedPaymentMethodManagementOptionSelector(state)
      }
    : undefined;
};

/** In euro cents, with the fee; nothing until both are known. */
export const totalAmountSelector = (state: GlobalState): number => {
  const notice = pot.toUndefined(walletPaymentDetailsSelector(state));
  const offer = walletPaymentSelectedPspSelector(state);
  return notice && offer ? notice.amount + (offer.taxPayerFee ?? 0) : 0;
};

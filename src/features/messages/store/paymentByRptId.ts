/** The notices that were paid with this installation. */
import type { Action } from "@reduxjs/toolkit";
import type { MessageCategory } from "@/api/backend/messageContent";
import type { GlobalState } from "@/app/root/state";
import type { Transform } from "@/app/store/persistence";
import { RptIdFromString } from "@/core/codecs/paymentNotice";
import { paymentCompletedSuccess as legacyPaymentCompletedSuccess } from "@/features/paymentManager/store/paymentsActions";
import { paymentCompletedSuccess } from "@/features/payments/store/checkoutActions";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { updatePaymentForMessage } from "./messagesActions";

interface PaidNotice {
  readonly kind: "COMPLETED" | "DUPLICATED";
  /** of a payment through the payment manager */
  readonly transactionId?: number;
  /** an earlier run of the app knew it already */
  readonly isFormer?: true;
}

export type PaymentByRptIdState = Readonly<Record<string, PaidNotice>>;

const initialState: PaymentByRptIdState = {};

/** The platform may not know of it yet, or say once more that it can be paid. */
const isJustPaid = (notice: PaidNotice | undefined) =>
  notice?.kind === "COMPLETED" && !notice.isFormer;

/** Who opens what they have just paid reads that it was paid already, which doesn't make it somebody else's payment. */
const withNotice = (state: PaymentByRptIdState, rptId: string, notice: PaidNotice) =>
  notice.kind === "DUPLICATED" && isJustPaid(state[rptId]) ? state : { ...state, [rptId]: notice };

export const paymentByRptIdReducer = (
  state: PaymentByRptIdState = initialState,
  action: Action
): PaymentByRptIdState => {
  if (legacyPaymentCompletedSuccess.match(action)) {
    const { kind, rptId, transaction } = action.payload;
    const notice = kind === "COMPLETED" ? { kind, transactionId: transaction?.id } : { kind };
    return withNotice(state, RptIdFromString.encode(rptId), notice);
  }
  if (paymentCompletedSuccess.match(action)) {
    const { kind, rptId } = action.payload;
    return withNotice(state, rptId, { kind });
  }
  if (updatePaymentForMessage.success.match(action)) {
    const { [action.payload.paymentId]: notice, ...others } = state;
    // it can be paid: whoever said that somebody else had was wrong, and an older payment may have been reversed
    return notice && !isJustPaid(notice) ? others : state;
  }
  return differentProfileLoggedIn.match(action) ? initialState : state;
};

export const FormerPaymentsTransform: Transform = {
  write: value => value,
  read: (value, member) =>
    member === "paymentByRptId"
      ? Object.fromEntries(
          Object.entries(value as PaymentByRptIdState).map(([rptId, notice]) => [
            rptId,
            { ...notice, isFormer: true }
          ])
        )
      : value
};

export const paymentsByRptIdSelector = ({ entities }: GlobalState) => entities.paymentByRptId;

export const isPaidNotice = (payments: PaymentByRptIdState, category: MessageCategory) =>
  category.tag === "PAYMENT" && payments[category.rptId] !== undefined;

export const isPaymentMessageWithPaidNoticeSelector = (
  state: GlobalState,
  category: MessageCategory
) => isPaidNotice(paymentsByRptIdSelector(state), category);

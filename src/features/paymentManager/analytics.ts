import { eventOf, reasonOf, trackerOf } from "@/analytics/actionEvents";
import { paymentDeletePayment, paymentInitializeState } from "./store/paymentsActions";
import {
  fetchTransactionsFailure,
  fetchTransactionsRequest,
  fetchTransactionsSuccess
} from "./store/transactionsActions";

export const trackPaymentManagerAction = trackerOf([
  eventOf(paymentInitializeState),
  eventOf(paymentDeletePayment.request),
  eventOf(paymentDeletePayment.success),
  eventOf(paymentDeletePayment.failure, reasonOf),
  eventOf(fetchTransactionsRequest),
  eventOf(fetchTransactionsSuccess, ({ data, total = -1 }) => ({ count: data.length, total })),
  eventOf(fetchTransactionsFailure, reasonOf)
]);

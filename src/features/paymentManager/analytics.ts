import { eventOf, reasonOf, trackerOf } from "@/analytics/actionEvents";
import { paymentDeletePayment, paymentInitializeState } from "./store/paymentsActions";

export const trackPaymentManagerAction = trackerOf([
  eventOf(paymentInitializeState),
  eventOf(paymentDeletePayment.request),
  eventOf(paymentDeletePayment.success),
  eventOf(paymentDeletePayment.failure, reasonOf)
]);

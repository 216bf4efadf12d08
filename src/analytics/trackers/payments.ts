import { paymentDeletePayment, paymentInitializeState } from "@/legacy/store/paymentsActions";
import { eventOf, reasonOf } from "./rules";

export const paymentEvents = [
  eventOf(paymentInitializeState),
  eventOf(paymentDeletePayment.request),
  eventOf(paymentDeletePayment.success),
  eventOf(paymentDeletePayment.failure, reasonOf)
];

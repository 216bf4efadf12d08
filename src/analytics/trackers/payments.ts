import {
  paymentDeletePayment,
  paymentInitializeState
} from "@/features/paymentManager/store/paymentsActions";
import { eventOf, reasonOf } from "./rules";

export const paymentEvents = [
  eventOf(paymentInitializeState),
  eventOf(paymentDeletePayment.request),
  eventOf(paymentDeletePayment.success),
  eventOf(paymentDeletePayment.failure, reasonOf)
];

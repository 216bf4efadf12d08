/** Leads back, after a payment, to the screen from which it began. */
import { call, put, select } from "typed-redux-saga";
import { takeEvery } from "@/app/saga/watch";
import { entrypointRouteSelector } from "@/features/paymentManager/store/payment";
import {
  backToEntrypointPayment,
  paymentInitializeEntrypointRoute,
  paymentInitializeState
} from "@/features/paymentManager/store/paymentsActions";
import { NavigationService } from "@/navigation/service/NavigationService";

function* noteEntrypoint() {
  const route = NavigationService.getCurrentRoute();
  if (route?.key) {
    yield* put(paymentInitializeEntrypointRoute({ name: route.name, key: route.key }));
  }
}

function* leadBack() {
  const route = yield* select(entrypointRouteSelector);
  if (route) {
    yield* call(NavigationService.returnTo, route.key);
    yield* put(paymentInitializeState());
  }
}

export function* watchPaymentInitializeSaga() {
  yield* takeEvery(paymentInitializeState, noteEntrypoint);
}

export function* watchBackToEntrypointPaymentSaga() {
  yield* takeEvery(backToEntrypointPayment, leadBack);
}

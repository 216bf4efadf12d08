/** Adds a card or an account that a bank has found. */
import type { Action } from "@reduxjs/toolkit";
import { call, put } from "typed-redux-saga";
import { getNetworkError, isTimeoutError } from "@/core/errors";
import type { Access, PaymentManagerClient } from "@/features/paymentManager/api/client";
import {
  fromPatchedWalletV2ToRawPaymentMethod,
  type RawPaymentMethod
} from "@/features/paymentManager/api/methodKinds";
import { getPaymentMethodHash } from "@/features/paymentManager/store/paymentMethods";
import {
  fetchWalletsRequest,
  fetchWalletsSuccess
} from "@/features/paymentManager/store/walletsActions";
import { outcomeOf, type PaymentManager } from "./outcome";
import { getWallets } from "./wallets";

interface Addition<Method extends RawPaymentMethod> {
  readonly ask: (access: Access) => ReturnType<PaymentManagerClient["addPans"]>;
  readonly isOfKind: (method: RawPaymentMethod | undefined) => method is Method;
  /** by which it is known among the saved methods */
  readonly hash: string | undefined;
  /** what a failure says when it isn't among them */
  readonly notFound: string;
  readonly success: (method: Method) => Action;
  readonly failure: (error: Error) => Action;
}

/** After a lost answer the list tells whether the method is there. */
export function* addFoundMethod<Method extends RawPaymentMethod>(
  paymentManager: PaymentManager,
  { ask, isOfKind, hash, notFound, success, failure }: Addition<Method>
) {
  const findIn = (methods: ReadonlyArray<RawPaymentMethod | undefined>): Method | undefined =>
    hash === undefined
      ? undefined
      : methods.filter(isOfKind).find(method => getPaymentMethodHash(method) === hash);
  let added: Method | undefined;
  let isLost = false;
  const outcome = yield* outcomeOf(paymentManager, ask, {
    answers: {
      200: ({ data = [] }) => {
        added = findIn(data.map(fromPatchedWalletV2ToRawPaymentMethod));
        return added ? success(added) : failure(new Error(notFound));
      }
    },
    failure: error => {
      isLost = isTimeoutError(getNetworkError(error));
      return failure(error);
    },
    insists: true
  });
  if (isLost) {
    const list = yield* call(getWallets, paymentManager);
    added = fetchWalletsSuccess.match(list)
      ? findIn(list.payload.map(({ paymentMethod }) => paymentMethod))
      : undefined;
    yield* put(added ? success(added) : outcome);
    return;
  }
  yield* put(outcome);
  if (added) {
    // however the citizen goes on from here, the wallet shows it
    yield* put(fetchWalletsRequest());
  }
}

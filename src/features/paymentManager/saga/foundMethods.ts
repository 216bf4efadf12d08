/** Adds a card or an account that a bank has found. */
import type { Action } from "@reduxjs/toolkit";
import { call, put } from "typed-redux-saga";
import { getNetworkError, isTimeoutError } from "@/core/errors";
import type { Access, PaymentManagerClient } from "@/features/paymentManager/api/client";
import {
  convertWalletV2toWalletV1,
  type LegacyWallet
} from "@/features/paymentManager/api/convertWallet";
import type { RawPaymentMethod } from "@/features/paymentManager/api/methodKinds";
import { getPaymentMethodHash } from "@/features/paymentManager/store/paymentMethods";
import {
  fetchWalletsFailure,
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

/** Hashes of what was sent, until the payment manager is seen to have it. */
const unconfirmed = new Set<string | undefined>();

/** After a lost answer the list tells whether the method is there, and so it does before another try. */
export function* addFoundMethod<Method extends RawPaymentMethod>(
  paymentManager: PaymentManager,
  { ask, isOfKind, hash, notFound, success, failure }: Addition<Method>
) {
  const successIn = (wallets: ReadonlyArray<LegacyWallet>): Action | undefined => {
    const method =
      hash === undefined
        ? undefined
        : wallets
            .map(({ paymentMethod }) => paymentMethod)
            .filter(isOfKind)
            .find(found => getPaymentMethodHash(found) === hash);
    if (method) {
      unconfirmed.delete(hash);
    }
    return method && success(method);
  };
  /** Gives nothing when the method isn't there. */
  function* lookForIt() {
    const list = yield* call(getWallets, paymentManager);
    if (fetchWalletsFailure.match(list)) {
      return failure(list.payload);
    }
    return fetchWalletsSuccess.match(list) ? successIn(list.payload) : undefined;
  }

  const known = unconfirmed.has(hash) ? yield* call(lookForIt) : undefined;
  if (known) {
    yield* put(known);
    return;
  }
  unconfirmed.add(hash);
  let saved: ReadonlyArray<LegacyWallet> | undefined;
  const outcome = yield* outcomeOf(paymentManager, ask, {
    answers: {
      200: ({ data = [] }) => {
        const wallets = data.map(convertWalletV2toWalletV1);
        const added = successIn(wallets);
        saved = added && wallets;
        return added ?? failure(new Error(notFound));
      }
    },
    failure,
    insists: true,
    *ifLost(lost) {
      return isTimeoutError(getNetworkError(lost)) ? yield* lookForIt() : undefined;
    }
  });
  if (saved) {
    // however the citizen goes on from here, the wallet shows it
    yield* put(fetchWalletsSuccess(saved));
    // a list that was asked for before would lack it
    yield* put(fetchWalletsRequest());
  }
  yield* put(outcome);
}

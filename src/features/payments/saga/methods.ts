/** The citizen's saved payment methods: they are listed, shown, switched, removed and added. */
import type { Action } from "@reduxjs/toolkit";
import { call, put, race, select, take } from "typed-redux-saga";
import { askUntilClear, askWhatHolds } from "@/app/saga/lostAnswer";
import { takeEvery, takeLatest, unlessChanged } from "@/app/saga/watch";
import { failed, getGenericError, getNetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { WalletClient } from "@/features/payments/api/wallet/client";
import { mapWalletIdToCardKey, mapWalletsToCards } from "@/features/payments/methods";
import { hasPaymentFeature, withTallixSwitched } from "@/features/payments/store/methodRules";
import {
  savedMethodIdsSelector,
  savedMethodSelector,
  selectPaymentMethodDetails,
  withoutRemoved
} from "@/features/payments/store/methods";
import {
  getPaymentsWalletUserMethods,
  methodRemovedAction,
  paymentsDeleteMethodAction,
  paymentsFindAddedMethodAction,
  paymentsGetMethodDetailsAction,
  paymentsOnboardingGetMethodsAction,
  paymentsOnboardingPageOpenedAction,
  paymentsStartOnboardingAction,
  paymentsToggleTallixCapabilityAction
} from "@/features/payments/store/methodsActions";
import { replaceCards } from "@/features/wallet/saga/cards";
import { walletAddCards, walletRemoveCards } from "@/features/wallet/store/walletActions";
import { paymentsOutcome, paymentsRequest } from "./platformSession";

const reason = ({ status }: { readonly status: number }) => `response status code ${status}`;

export function* handleGetPaymentsWalletUserMethods(client: WalletClient) {
  const { success, failure } = getPaymentsWalletUserMethods;
  const outcome = yield* paymentsOutcome(
    tallixPlatformSessionToken =>
      client.getZelvoPaymentWalletsByIdUser({ tallixPlatformSessionToken }),
    { answers: { 200: success, 404: () => success({ wallets: [] }) }, failure: failed(failure) }
  );
  if (success.match(outcome)) {
    const wallets = withoutRemoved(yield* select(), outcome.payload.wallets ?? []);
    yield* replaceCards("payment", mapWalletsToCards(wallets));
    yield* put(success({ wallets }));
  } else {
    yield* put(outcome);
  }
}

// one method

const read = (client: WalletClient, walletId: string, onGone?: () => void) => {
  const { success } = paymentsGetMethodDetailsAction;
  const failure = (error: Error) =>
    paymentsGetMethodDetailsAction.failure({ ...getNetworkError(error), walletId });
  return paymentsOutcome(
    tallixPlatformSessionToken =>
      client.getZelvoPaymentWalletById({ tallixPlatformSessionToken, walletId }),
    {
      answers: {
        200: method => {
          if (method.status === "DELETED") {
            onGone?.();
          }
          return success(method);
        },
        404: () => {
          onGone?.();
          return failure(new Error(reason({ status: 404 })));
        }
      },
      failure,
      reason
    }
  );
};

export function* handleGetWalletDetails(
  client: WalletClient,
  { payload: { walletId } }: ReturnType<typeof paymentsGetMethodDetailsAction.request>
) {
  let isGone = false;
  const { outcome } = yield* race({
    outcome: call(read, client, walletId, () => {
      isGone = true;
    }),
    removed: take(
      (action: Action) =>
        paymentsDeleteMethodAction.success.match(action) && action.payload === walletId
    )
  });
  if (isGone) {
    yield* put(walletRemoveCards([mapWalletIdToCardKey(walletId)]));
    yield* put(paymentsDeleteMethodAction.success(walletId));
    // nothing of it stays on the screen
    yield* put(paymentsGetMethodDetailsAction.cancel());
  } else if (outcome && paymentsGetMethodDetailsAction.success.match(outcome)) {
    const wallets = withoutRemoved(yield* select(), [outcome.payload]);
    yield* put(walletAddCards(mapWalletsToCards(wallets)));
  }
  yield* put(outcome ?? paymentsGetMethodDetailsAction.cancel());
}

/** For whoever lost the answer to a change; nothing when nobody can tell. */
const readNow = (client: WalletClient, walletId: string, lost: Error) =>
  askWhatHolds(function* () {
    let isGone = false;
    const now = yield* read(client, walletId, () => {
      isGone = true;
    });
    const method = paymentsGetMethodDetailsAction.success.match(now) ? now.payload : undefined;
    return isGone || method ? { isGone, method } : undefined;
  }, lost);

export function* handleDeleteWalletDetails(
  client: WalletClient,
  { payload }: ReturnType<typeof paymentsDeleteMethodAction.request>
) {
  const { walletId, onSuccess, onFailure } = payload;
  const { success, failure } = paymentsDeleteMethodAction;
  const removed = () => success(walletId);
  const outcome = yield* paymentsOutcome(
    tallixPlatformSessionToken =>
      client.deleteZelvoPaymentWalletById({ tallixPlatformSessionToken, walletId }),
    {
      // a method that isn't there has been removed before
      answers: { 204: removed, 404: removed },
      failure: failed(failure),
      reason,
      *ifLost(lost) {
        return (yield* readNow(client, walletId, lost))?.isGone ? removed() : undefined;
      }
    }
  );
  if (success.match(outcome)) {
    yield* put(walletRemoveCards([mapWalletIdToCardKey(walletId)]));
    yield* put(methodRemovedAction(walletId));
  }
  yield* put(outcome);
  (success.match(outcome) ? onSuccess : onFailure)?.();
}

export function* handleToggleTallixCapability(
  client: WalletClient,
  { payload }: ReturnType<typeof paymentsToggleTallixCapabilityAction.request>
) {
  const { walletId, onSuccess, onFailure } = payload;
  const { success, failure } = paymentsToggleTallixCapabilityAction;
  const held = yield* select(savedMethodSelector, walletId);
  if (!held) {
    yield* put(failure(getGenericError(new Error("walletDetails is undefined"))));
    onFailure?.();
    return;
  }
  const applications = withTallixSwitched(held.applications);
  const switched = success({ walletId, applications });
  const outcome = yield* paymentsOutcome(
    tallixPlatformSessionToken =>
      client.updateZelvoPaymentWalletApplicationsById({
        tallixPlatformSessionToken,
        walletId,
        body: { applications }
      }),
    {
      answers: { 204: () => switched },
      failure: failed(failure),
      reason,
      *ifLost(lost) {
        const now = (yield* readNow(client, walletId, lost))?.method;
        return now && hasPaymentFeature(now) !== hasPaymentFeature(held) ? switched : undefined;
      }
    }
  );
  if (success.match(outcome) && pot.isNone(yield* select(selectPaymentMethodDetails))) {
    // only the list had the method, and still shows how it was before
    yield* put(paymentsGetMethodDetailsAction.success({ ...held, applications }));
  }
  yield* put(outcome);
  (success.match(outcome) ? onSuccess : onFailure)?.();
}

// a new method

export function* handleGetPaymentMethods(client: WalletClient) {
  const { success, failure } = paymentsOnboardingGetMethodsAction;
  yield* paymentsRequest(
    tallixPlatformSessionToken =>
      client.getAllPaymentMethodsForZelvo({ tallixPlatformSessionToken }),
    { answers: { 200: success }, failure: failed(failure), reason }
  );
}

export function* handleStartWalletOnboarding(
  client: WalletClient,
  { payload: { paymentMethodId } }: ReturnType<typeof paymentsStartOnboardingAction.request>
) {
  const { success, failure, cancel } = paymentsStartOnboardingAction;
  const body = { applications: ["TALLIX"], useDiagnosticTracing: true, paymentMethodId };
  const { outcome } = yield* race({
    outcome: call(() =>
      paymentsOutcome(
        tallixPlatformSessionToken =>
          client.createZelvoPaymentWallet({ tallixPlatformSessionToken, body }),
        { answers: { 201: success }, failure: failed(failure), reason }
      )
    ),
    givenUp: take(cancel)
  });
  if (outcome) {
    yield* put(outcome);
  }
}

export function* handleFindAddedMethod({
  payload: { knownIds, onEnd }
}: ReturnType<typeof paymentsFindAddedMethodAction>) {
  const { request, success, failure } = getPaymentsWalletUserMethods;
  const found = yield* askUntilClear(
    function* () {
      yield* put(request());
      const answer: Action = yield* take([success, failure]);
      const ids = yield* select(savedMethodIdsSelector);
      return success.match(answer)
        ? { walletId: ids.find(id => !knownIds.includes(id)) }
        : undefined;
    },
    ({ walletId }) => walletId === undefined,
    undefined,
    false
  );
  yield* call(onEnd, found);
}

export function* watchPaymentsMethodsSaga(client: WalletClient) {
  yield* takeLatest(
    getPaymentsWalletUserMethods.request,
    handleGetPaymentsWalletUserMethods,
    client
  );
  yield* takeLatest(paymentsGetMethodDetailsAction.request, handleGetWalletDetails, client);
  // several changes may run at once
  yield* takeEvery(paymentsDeleteMethodAction.request, handleDeleteWalletDetails, client);
  yield* takeEvery(
    paymentsToggleTallixCapabilityAction.request,
    handleToggleTallixCapability,
    client
  );
  yield* takeLatest(paymentsOnboardingGetMethodsAction.request, handleGetPaymentMethods, client);
  yield* takeLatest(paymentsStartOnboardingAction.request, handleStartWalletOnboarding, client);
  // what another page adds is told at its own end
  const find = unlessChanged([paymentsOnboardingPageOpenedAction], handleFindAddedMethod);
  yield* takeLatest(paymentsFindAddedMethodAction, find);
}

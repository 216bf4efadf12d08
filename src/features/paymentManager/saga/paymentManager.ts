/** Serves the former payment system for as long as the citizen's session lasts: saved methods, payments, providers. */
import * as E from "fp-ts/Either";
import { fork, put, select } from "typed-redux-saga";
import { BackendClient } from "@/api/backend/client";
import { ContentClient } from "@/api/content/client";
import {
  apiUrlPrefix,
  fetchTallixTimeout,
  tallixApiUrlPrefix,
  tallixApiUrlPrefixTest
} from "@/app/config";
import { loadDocument } from "@/app/content/saga/content";
import { waitBackoffError } from "@/app/saga/backoff";
import { forkGuarded, takeEvery, takeLatest, unlessChanged } from "@/app/saga/watch";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { cautiousFetch, defaultRetryingFetch } from "@/core/http/fetch";
import { createPaymentManagerClient } from "@/features/paymentManager/api/client";
import { createProviderChoices } from "@/features/paymentManager/api/providerChoices";
import { createSessionManager } from "@/features/paymentManager/api/sessionManager";
import { loadAbi } from "@/features/paymentManager/store/banks";
import { paymentOutcomeCode } from "@/features/paymentManager/store/outcomeCodes";
import {
  abortRunningPayment,
  paymentAttiva,
  paymentCheck,
  paymentCompletedSuccess,
  paymentExecuteStart,
  paymentFoundOpen,
  paymentIdPolling,
  paymentInitializeState,
  paymentVerifica,
  pspForPaymentV2,
  pspForPaymentV2WithCallbacks,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import {
  fetchPsp,
  fetchTransactionRequest,
  fetchTransactionsFailure,
  fetchTransactionsRequest,
  fetchTransactionsRequestWithExpBackoff
} from "@/features/paymentManager/store/transactionsActions";
import {
  addWalletCreditCardEnd,
  addWalletCreditCardFailure,
  addWalletCreditCardRequest,
  addWalletCreditCardWithBackoffRetryRequest,
  deleteAllPaymentMethodsByFunction,
  deleteWalletRequest,
  fetchWalletsFailure,
  fetchWalletsRequest,
  fetchWalletsRequestWithExpBackoff,
  isFavouriteChosen,
  paymentUpdateWalletPsp,
  runStartOrResumeAddCreditCardSaga,
  setWalletSessionEnabled,
  updatePaymentStatus,
  walletPaymentHandlersInitialized
} from "@/features/paymentManager/store/walletsActions";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { isProfileEmailValidatedSelector } from "@/features/profile/store/profile";
import { profileLoadSuccess, profileUpsert } from "@/features/profile/store/profileActions";
import { formatRequestedTokenString } from "@/session/saga/checkSession";
import type { Session } from "@/session/session";
import { walletTokenSelector } from "@/session/store/authentication";
import { sessionInformationLoadSuccess } from "@/session/store/authenticationActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { watchBancomatSaga } from "./bancomat";
import { watchBPaySaga } from "./bPay";
import { watchCoBadgeSaga } from "./coBadge";
import {
  abortRunningPaymentSaga,
  deleteActivePaymentSaga,
  deleteLeftPaymentSaga,
  deleteUnsuccessfulActivePaymentSaga,
  paymentsDeleteUncompletedSaga,
  watchDeletions
} from "./givingUp";
import { startOrResumeAddCreditCardSaga } from "./newCard";
import type { PaymentManager } from "./outcome";
import {
  getPspV2,
  getPspV2WithCallbacks,
  paymentAttivaRequestHandler,
  paymentCheckRequestHandler,
  paymentIdPollingRequestHandler,
  paymentStartRequest,
  paymentVerificaRequestHandler
} from "./payment";
import { watchPaypalOnboardingSaga } from "./paypal";
import {
  fetchPspRequestHandler,
  fetchTransactionRequestHandler,
  fetchTransactionsRequestHandler
} from "./transactions";
import {
  addWalletCreditCardRequestHandler,
  deleteAllPaymentMethodsByFunctionRequestHandler,
  deleteWalletRequestHandler,
  getWallets,
  setFavouriteWalletRequestHandler,
  updatePaymentStatusSaga,
  updateWalletPspRequestHandler
} from "./wallets";

function* createPaymentManager(session: Session) {
  const isTest = yield* select(isTallixTestEnabledSelector);
  const client = createPaymentManagerClient(isTest ? tallixApiUrlPrefixTest : tallixApiUrlPrefix);
  let walletToken = yield* select(walletTokenSelector);
  // each renewal of the app's session makes it void; the startup that follows may fail to read the next one
  yield* takeEvery(refreshSessionToken.success, () => {
    walletToken = undefined;
  });
  yield* takeEvery(sessionInformationLoadSuccess, ({ payload }) => {
    walletToken = payload.walletToken;
  });
  const readWalletToken = async () => {
    while (session.renewal) {
      await session.renewal;
    }
    const fields = formatRequestedTokenString(false, ["walletToken"]);
    const answer = await session.client.getSession({ fields });
    return E.isRight(answer) && answer.right.status === 200
      ? answer.right.value.walletToken
      : undefined;
  };
  const startSession = async (): Promise<string | undefined> => {
    const held = walletToken;
    const token = held ?? (await readWalletToken());
    const answer = token && (await client.getSession({ walletToken: token }));
    if (!answer || E.isLeft(answer)) {
      return undefined;
    }
    if (answer.right.status === 401 && held !== undefined) {
      // a renewal makes it void before the app hears of the next one
      walletToken = walletToken === held ? undefined : walletToken;
      return startSession();
    }
    return answer.right.status === 200 ? answer.right.value.data.sessionToken : undefined;
  };
  const manager = createSessionManager(startSession);
  return {
    client,
    manager,
    providerChoices: createProviderChoices()
  } satisfies PaymentManager;
}

/** Only who has confirmed their e-mail address has a session there. */
function* checkProfile() {
  yield* put(setWalletSessionEnabled(yield* select(isProfileEmailValidatedSelector)));
}

/** A late answer counts for no other card. */
const whileAddingCard = <A extends ReadonlyArray<unknown>>(step: (...args: A) => Generator) =>
  unlessChanged([addWalletCreditCardEnd], step);

function* watchSavedMethods(paymentManager: PaymentManager) {
  yield* takeLatest(fetchWalletsRequest, getWallets, paymentManager);
  yield* takeLatest(fetchWalletsRequestWithExpBackoff, function* load() {
    yield* waitBackoffError(fetchWalletsFailure);
    yield* put(fetchWalletsRequest());
  });
  yield* takeLatest(
    addWalletCreditCardRequest,
    whileAddingCard(addWalletCreditCardRequestHandler),
    paymentManager
  );
  yield* takeLatest(
    addWalletCreditCardWithBackoffRetryRequest,
    whileAddingCard(function* add({ payload }: ReturnType<typeof addWalletCreditCardRequest>) {
      yield* waitBackoffError(addWalletCreditCardFailure);
      yield* put(addWalletCreditCardRequest(payload));
    })
  );
  yield* takeLatest(
    runStartOrResumeAddCreditCardSaga,
    startOrResumeAddCreditCardSaga,
    paymentManager
  );
  yield* takeLatest(isFavouriteChosen, setFavouriteWalletRequestHandler, paymentManager);
  yield* takeLatest(paymentUpdateWalletPsp.request, updateWalletPspRequestHandler, paymentManager);
  yield* takeLatest(
    deleteAllPaymentMethodsByFunction.request,
    deleteAllPaymentMethodsByFunctionRequestHandler,
    paymentManager
  );
  // not only the latest: each may concern another method
  yield* takeEvery(deleteWalletRequest, deleteWalletRequestHandler, paymentManager);
  yield* takeEvery(updatePaymentStatus.request, updatePaymentStatusSaga, paymentManager);
}

function* watchTransactions(paymentManager: PaymentManager) {
  yield* takeLatest(fetchTransactionsRequest, fetchTransactionsRequestHandler, paymentManager);
  yield* takeLatest(fetchTransactionsRequestWithExpBackoff, function* load({ payload }) {
    yield* waitBackoffError(fetchTransactionsFailure);
    yield* put(fetchTransactionsRequest(payload));
  });
  // the list may lack what was paid
  yield* takeEvery(paymentCompletedSuccess, function* showNewest() {
    yield* put(fetchTransactionsRequestWithExpBackoff({ start: 0 }));
  });
  yield* takeLatest(fetchTransactionRequest, fetchTransactionRequestHandler, paymentManager);
  yield* takeLatest(fetchPsp.request, fetchPspRequestHandler, paymentManager);
}

/** The answer of a step counts for the payment that asked, and for no later one. */
const whilePaying = <A extends ReadonlyArray<unknown>>(step: (...args: A) => Generator) =>
  unlessChanged([paymentInitializeState, paymentVerifica.request], step);

function* watchPayment(session: Session, paymentManager: PaymentManager) {
  // the payment platform takes its time
  const { getVerificaRpt, postAttivaRpt } = BackendClient(
    apiUrlPrefix,
    session.token,
    {},
    defaultRetryingFetch(fetchTallixTimeout, 0),
    cautiousFetch(fetchTallixTimeout, 0)
  );
  yield* takeLatest(
    paymentVerifica.request,
    unlessChanged([paymentInitializeState], paymentVerificaRequestHandler),
    session,
    getVerificaRpt
  );
  yield* takeLatest(
    paymentAttiva.request,
    whilePaying(paymentAttivaRequestHandler),
    session,
    postAttivaRpt
  );
  // even after the payment is left, an identifier that is on its way is awaited
  yield* takeEvery(paymentIdPolling.request, paymentIdPollingRequestHandler, session);
  yield* takeLatest(paymentCheck.request, whilePaying(paymentCheckRequestHandler), paymentManager);
  yield* takeLatest(pspForPaymentV2.request, whilePaying(getPspV2), paymentManager);
  yield* takeLatest(pspForPaymentV2WithCallbacks, getPspV2WithCallbacks);
  yield* takeLatest(
    paymentExecuteStart.request,
    unlessChanged([paymentExecuteStart.cancel], whilePaying(paymentStartRequest)),
    paymentManager
  );

  yield* fork(watchDeletions, session, paymentManager);
  yield* takeEvery([paymentVerifica.request, paymentFoundOpen], deleteLeftPaymentSaga);
  yield* takeLatest(runDeleteActivePaymentSaga, deleteActivePaymentSaga);
  yield* takeLatest(paymentOutcomeCode, deleteUnsuccessfulActivePaymentSaga);
  yield* takeLatest(abortRunningPayment, abortRunningPaymentSaga);
}

/** Waits for nothing before it listens: the screens ask as soon as the citizen is in. */
export function* watchPaymentManagerSaga(session: Session) {
  const paymentManager = yield* createPaymentManager(session);
  const { setSessionEnabled } = paymentManager.manager;
  yield* fork(setSessionEnabled, yield* select(isProfileEmailValidatedSelector));
  yield* takeEvery([profileLoadSuccess, profileUpsert.success], checkProfile);
  yield* takeLatest(setWalletSessionEnabled, ({ payload }) => setSessionEnabled(payload));

  yield* watchSavedMethods(paymentManager);
  yield* watchBancomatSaga(paymentManager);
  yield* watchBPaySaga(paymentManager);
  yield* watchCoBadgeSaga(paymentManager);
  yield* watchPaypalOnboardingSaga(paymentManager);
  yield* watchTransactions(paymentManager);
  yield* watchPayment(session, paymentManager);
  yield* takeLatest(loadAbi.request, () =>
    loadDocument(ContentClient().getAbiList, loadAbi, readablePrivacyReport)
  );
  // first of all: a request without a token makes others that have none fail
  yield* forkGuarded(paymentsDeleteUncompletedSaga);
  yield* put(walletPaymentHandlersInitialized());
}

/** BANCOMAT Pay accounts: the screens that lead to them, the search at the banks, and what the citizen adds. */
import type { NavigationState } from "@react-navigation/native";
import { call, put, race } from "typed-redux-saga";
import { screenClosed } from "@/app/saga/screens";
import { takeLatest } from "@/app/saga/watch";
import {
  executeWorkUnit,
  type WorkUnitResult,
  withResetNavigationStack
} from "@/app/saga/workUnit";
import { ROUTES } from "@/app/store/routes";
import { isRecord } from "@/core/collections";
import { getNetworkError } from "@/core/errors";
import { isRawBPay } from "@/features/paymentManager/api/methodKinds";
import { navigateToOnboardingBPaySearchStartScreen } from "@/features/paymentManager/navigation";
import {
  addBPayToWalletAction,
  searchUserBPay,
  walletAddBPayBack,
  walletAddBPayCancel,
  walletAddBPayCompleted,
  walletAddBPayFailure,
  walletAddBPayStart
} from "@/features/paymentManager/store/bPayActions";
import { WALLET_ONBOARDING_BPAY_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { addFoundMethod } from "./foundMethods";
import { belowChooser, inWalletHome } from "./landings";
import { outcomeOf, type PaymentManager } from "./outcome";

// the screens

const unit = {
  startScreenNavigation: navigateToOnboardingBPaySearchStartScreen,
  startScreenName: WALLET_ONBOARDING_BPAY_ROUTES.START,
  complete: walletAddBPayCompleted,
  cancel: walletAddBPayCancel,
  back: walletAddBPayBack,
  failure: walletAddBPayFailure
};

/** Who has come from the chooser is done with it; a payment goes on with the new account. */
const landingFrom =
  (start: ReturnType<typeof NavigationService.getCurrentRoute>) =>
  (result: WorkUnitResult, routes: NavigationState["routes"]) => {
    // Only the chooser has to be taken away. A flow begun on another screen, or left by the way
    // back, keeps its routes as they are.
    if (start?.name !== ROUTES.WALLET_ADD_PAYMENT_METHOD || result === "back") {
      return routes;
    }
    const { inPayment, isForNotice } = isRecord(start.params) ? start.params : {};
    // What counts is that inPayment is there, not what it holds: an empty object already means a
    // payment, whereas isForNotice must be exactly true.
    const isPaying = inPayment !== undefined || isForNotice === true;
    if (isPaying) {
      // With the payment and the chooser open, completing leaves the payment on top. Giving up
      // keeps both, so that another method can be chosen.
      return result === "completed" ? belowChooser(routes) : routes;
    }
    return inWalletHome(routes);
  };

function* bPayWorkUnit() {
  // The route must be read before the unit opens its first screen; afterwards the current route
  // would be one of the flow's own.
  const landing = landingFrom(NavigationService.getCurrentRoute());
  return yield* withResetNavigationStack(() => executeWorkUnit(unit), { landing });
}

/**
 * The race cancels whichever side loses. When the screens are closed first, the unit stops where
 * it is and its landing is no longer applied.
 */
function* addBPayToWalletSaga() {
  yield* race({
    flow: call(bPayWorkUnit),
    // the citizen has gone back, or a link has led elsewhere: nothing leads anywhere from there
    left: call(screenClosed, WALLET_ONBOARDING_BPAY_ROUTES.MAIN)
  });
}

// the accounts

function* handleSearchUserBPay(
  paymentManager: PaymentManager,
  { payload: abi }: ReturnType<typeof searchUserBPay.request>
) {
  const { client } = paymentManager;
  const { success, failure } = searchUserBPay;
  // outcomeOf returns an action, which the outer put dispatches. An answer of 200 without data and
  // a 404 both become an empty list, so a citizen whom no bank knows sees no error.
  yield* put(
    yield* outcomeOf(paymentManager, access => client.searchBPay({ ...access, abi }), {
      answers: { 200: ({ data = [] }) => success(data), 404: () => success([]) },
      failure: error => failure(getNetworkError(error)),
      insists: true
    })
  );
}

function* handleAddpayToWallet(
  paymentManager: PaymentManager,
  { payload: account }: ReturnType<typeof addBPayToWalletAction.request>
) {
  const { client } = paymentManager;
  const { success, failure } = addBPayToWalletAction;
  // The account goes out as a list of one. Its uidHash then tells it apart among the methods of
  // this kind; if none matches, the addition fails with the notFound message.
  yield* addFoundMethod(paymentManager, {
    ask: access => client.addBPayToWallet({ ...access, body: { data: [account] } }),
    isOfKind: isRawBPay,
    hash: account.uidHash,
    notFound: "cannot find added bpay in wallets list response",
    success,
    failure: error => failure(getNetworkError(error))
  });
}

export function* watchBPaySaga(paymentManager: PaymentManager) {
  // The handlers below get the payment manager first and the action after it. The flow of screens
  // asks the backend for nothing itself and so does without.
  yield* takeLatest(walletAddBPayStart, addBPayToWalletSaga);
  yield* takeLatest(searchUserBPay.request, handleSearchUserBPay, paymentManager);
  yield* takeLatest(addBPayToWalletAction.request, handleAddpayToWallet, paymentManager);
}

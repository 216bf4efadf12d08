/** Leads through the screens that add a PayPal account, and asks for what they need. */
import type { NavigationState } from "@react-navigation/native";
import { call, put, race } from "typed-redux-saga";
import { screenClosed } from "@/app/saga/screens";
import { takeLatest, unlessChanged } from "@/app/saga/watch";
import {
  executeWorkUnit,
  type WorkUnitResult,
  withResetNavigationStack
} from "@/app/saga/workUnit";
import { ROUTES } from "@/app/store/routes";
import { getNetworkError } from "@/core/errors";
import { convertPayPalPsp } from "@/features/paymentManager/psps";
import { PAYPAL_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import {
  paypalFlowBounds,
  searchPaypalPsp,
  walletAddPaypalBack,
  walletAddPaypalCancel,
  walletAddPaypalCompleted,
  walletAddPaypalFailure,
  walletAddPaypalRefreshPMToken,
  walletAddPaypalStart
} from "@/features/paymentManager/store/paypalActions";
import { fetchWalletsRequestWithExpBackoff } from "@/features/paymentManager/store/walletsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { aroundChooser, belowChooser } from "./landings";
import { outcomeOf, type PaymentManager, refreshPageToken } from "./outcome";

const { MAIN, START } = PAYPAL_ROUTES.ONBOARDING;

const unit = {
  startScreenNavigation: () =>
    NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
      screen: MAIN,
      params: { screen: START }
    }),
  startScreenName: START,
  complete: walletAddPaypalCompleted,
  back: walletAddPaypalBack,
  cancel: walletAddPaypalCancel,
  failure: walletAddPaypalFailure
};

/** The account's page, over the first screen of the stack that the flow began in. */
const atAccount = (routes: NavigationState["routes"]) => {
  const params = { screen: ROUTES.WALLET_PAYPAL_DETAIL };
  const wallet = routes.at(-1);
  const stack = wallet?.state;
  if (!wallet || stack?.stale !== false || stack.routes.length < 2) {
    return [...aroundChooser(routes), { name: ROUTES.WALLET_NAVIGATOR, params }];
  }
  const state = { ...stack, routes: stack.routes.slice(0, 1), index: 0 };
  return [...routes.slice(0, -1), { ...wallet, params, state }];
};

function* addPaypalToWallet({ payload: onCompleted }: ReturnType<typeof walletAddPaypalStart>) {
  const landing = (result: WorkUnitResult, routes: NavigationState["routes"]) => {
    if (result !== "completed" || onCompleted === undefined) {
      return routes;
    }
    return onCompleted === "back" ? belowChooser(routes) : atAccount(routes);
  };
  let end: WorkUnitResult | undefined;
  function* paypalWorkOnboaringUnit() {
    end = yield* executeWorkUnit(unit);
    return end;
  }
  yield* race({
    flow: call(withResetNavigationStack, paypalWorkOnboaringUnit, { landing }),
    left: call(screenClosed, MAIN)
  });
  if (end === undefined) {
    // by a swipe, or because a link has led elsewhere
    yield* put(walletAddPaypalBack());
  }
  if (end !== "completed") {
    // the citizen may have agreed on the page all the same
    yield* put(fetchWalletsRequestWithExpBackoff());
  }
}

function* handlePaypalSearchPsp(paymentManager: PaymentManager) {
  const { success, failure } = searchPaypalPsp;
  yield* put(
    yield* outcomeOf(paymentManager, paymentManager.client.searchPayPalPsp, {
      answers: { 200: ({ data }) => success(data.map(convertPayPalPsp)) },
      failure: error => failure(getNetworkError(error)),
      insists: true
    })
  );
}

export function* watchPaypalOnboardingSaga(paymentManager: PaymentManager) {
  yield* takeLatest(walletAddPaypalStart, addPaypalToWallet);
  yield* takeLatest(searchPaypalPsp.request, handlePaypalSearchPsp, paymentManager);
  // a late token would open the page of the next account
  yield* takeLatest(
    walletAddPaypalRefreshPMToken.request,
    unlessChanged(paypalFlowBounds, refreshPageToken),
    paymentManager,
    walletAddPaypalRefreshPMToken
  );
}

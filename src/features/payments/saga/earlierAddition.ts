/**
 * Android may end the app while the citizen is on the page of a method's provider, which stays: its link then reaches an
 * app in which no screen waits for it. Nor does one where the session has ended meanwhile, or the citizen has gone
 * elsewhere. That screen opens again, and so does the notice that waited for the method.
 */
import { call, put, race, select, take } from "typed-redux-saga";
import { nextLink, untilSessionHolds } from "@/app/saga/links";
import { leftPageEndIn } from "@/features/payments/methodPage";
import { type MethodPage, selectMethodPage } from "@/features/payments/store/methods";
import {
  paymentsInitOnboardingWithRptIdToResume,
  paymentsOnboardingPageEndedAction,
  paymentsOnboardingScreenLeftAction,
  paymentsStartOnboardingAction
} from "@/features/payments/store/methodsActions";
import { PaymentsOnboardingRoutes } from "@/features/payments/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { openOnTopAction } from "@/navigation/service/screens";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";

const { PAYMENT_ONBOARDING_NAVIGATOR, PAYMENT_ONBOARDING_SELECT_METHOD } = PaymentsOnboardingRoutes;

/** as long as a provider waits for the citizen, by what they are told */
const ADDITION_MS = 15 * 60_000;

function* finish({ openedAt, knownIds, end: keptEnd }: MethodPage, isOfThisRun: boolean) {
  const end = keptEnd ?? (yield* nextLink(leftPageEndIn, isOfThisRun));
  // this run may be ended as well
  yield* put(paymentsOnboardingPageEndedAction(end));
  const isNoticeWaiting = Date.now() - openedAt < ADDITION_MS;
  // an addition begun meanwhile would open its own page
  yield* put(paymentsStartOnboardingAction.cancel());
  yield* call(untilSessionHolds);
  // the citizen may have paid the waiting notice in another way since
  const rptId = (yield* select(selectMethodPage))?.rptId;
  if (rptId !== undefined && isNoticeWaiting) {
    yield* put(paymentsInitOnboardingWithRptIdToResume({ rptId }));
  }
  NavigationService.dispatchNavigationAction(
    openOnTopAction(PAYMENT_ONBOARDING_NAVIGATOR, {
      screen: PAYMENT_ONBOARDING_SELECT_METHOD,
      params: { end, knownIds }
    })
  );
}

/** Another page takes its place, or it was of a citizen who has left. */
function* untilForgotten({ openedAt }: MethodPage) {
  while ((yield* select(selectMethodPage))?.openedAt === openedAt) {
    yield* take("*");
  }
}

export function* finishEarlierAdditionSaga() {
  let isOfThisRun = false;
  while (true) {
    const page = yield* select(selectMethodPage);
    if (page) {
      yield* race({
        finished: call(finish, page, isOfThisRun),
        forgotten: call(untilForgotten, page)
      });
    }
    yield* take([paymentsOnboardingScreenLeftAction, sessionExpired, sessionInvalid]);
    isOfThisRun = true;
  }
}

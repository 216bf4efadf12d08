/**
 * The system may end the app while the citizen proves who they are at their provider, or in the card's app. Their
 * answer then reaches a new run of it, by the link that starts it or later, and the wallet's issuance goes on there.
 */
import { call, delay, put, race, select, take } from "typed-redux-saga";
import { nextLink, untilSessionHolds } from "@/app/saga/links";
import { isIdentificationAnswer } from "@/features/dorvan/identityProviders";
import type { BegunIdentification } from "@/features/dorvan/machine/eidIssuanceMachine";
import { dorvanIdentificationSelector } from "@/features/dorvan/store/dorvan";
import {
  dorvanIdentificationAnswered,
  dorvanIdentificationEnded
} from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { openAnewAction } from "@/navigation/service/screens";

const { IDENTIFICATION, ISSUANCE } = DORVAN_ROUTES;

/** Whoever comes back later has given it up. */
const LONGEST_WAIT_MS = 3_600_000;

const answerTo =
  ({ identification: { mode } }: BegunIdentification) =>
  (url: string) =>
    isIdentificationAnswer(url, mode) && /[?&](code|error)=/.test(url) ? url : undefined;

function* finish(begun: BegunIdentification) {
  const callbackUrl = begun.callbackUrl || (yield* nextLink(answerTo(begun)));
  // this run may be ended as well
  yield* put(dorvanIdentificationAnswered({ ...begun, callbackUrl }));
  yield* call(untilSessionHolds);
  // with machines of its own, whatever the citizen has begun meanwhile; what fails leads back to the choice
  NavigationService.dispatchNavigationAction(
    openAnewAction(DORVAN_ROUTES.MAIN, [IDENTIFICATION.MODE_SELECTION, ISSUANCE.EID_PREVIEW])
  );
}

/** Ends once the identification was replaced, used, or deleted with the other data of its citizen. */
function* untilForgotten({ codeVerifier }: BegunIdentification) {
  while ((yield* select(dorvanIdentificationSelector))?.codeVerifier === codeVerifier) {
    yield* take("*");
  }
}

export function* finishEarlierIdentificationSaga() {
  const begun = yield* select(dorvanIdentificationSelector);
  if (begun) {
    const { isTooLate } = yield* race({
      finished: call(finish, begun),
      forgotten: call(untilForgotten, begun),
      isTooLate: delay(begun.begunAt + LONGEST_WAIT_MS - Date.now())
    });
    if (isTooLate) {
      yield* put(dorvanIdentificationEnded());
    }
  }
}

import { StackActions } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { call, race, select, take } from "typed-redux-saga";
import { dorvanBypassIdentityMatch } from "@/app/config";
import { screenClosed } from "@/app/saga/screens";
import {
  dorvanCredentialsEidSelector,
  selectFiscalCodeFromEid
} from "@/features/dorvan/store/credentials";
import { dorvanLifecycleIdentityCheckCompleted } from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { profileFiscalCodeSelector } from "@/features/profile/store/profile";
import { NavigationService } from "@/navigation/service/NavigationService";

/** The wallet may hold the documents of another citizen, who used this phone before: this one says what becomes of them. */
export function* checkDorvanIdentitySaga() {
  // also of a wallet that can't be used at the moment
  if (O.isNone(yield* select(dorvanCredentialsEidSelector))) {
    return;
  }
  const fiscalCode = yield* select(profileFiscalCodeSelector);
  if (dorvanBypassIdentityMatch || fiscalCode === (yield* select(selectFiscalCodeFromEid))) {
    return;
  }
  const screen = DORVAN_ROUTES.IDENTITY_NOT_MATCHING_SCREEN;
  let isAnswered = false;
  while (!isAnswered) {
    yield* call(() => NavigationService.navigate(DORVAN_ROUTES.MAIN, { screen }));
    // whatever takes the question away is no answer, and nothing else of the app can be used before
    const { answer } = yield* race({
      answer: take(dorvanLifecycleIdentityCheckCompleted),
      closed: call(screenClosed, screen)
    });
    isAnswered = answer !== undefined;
  }
  yield* call(() => NavigationService.dispatchNavigationAction(StackActions.popToTop()));
}

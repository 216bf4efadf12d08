import { StackActions } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { call, select, take } from "typed-redux-saga";
import { dorvanBypassIdentityMatch } from "@/app/config";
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
  yield* call(() =>
    NavigationService.navigate(DORVAN_ROUTES.MAIN, {
      screen: DORVAN_ROUTES.IDENTITY_NOT_MATCHING_SCREEN
    })
  );
  yield* take(dorvanLifecycleIdentityCheckCompleted);
  yield* call(() => NavigationService.dispatchNavigationAction(StackActions.popToTop()));
}

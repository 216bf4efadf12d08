/** How the startup shows a step and goes on after it. */
import { StackActions } from "@react-navigation/native";
import { call, take } from "typed-redux-saga";
import { closeScreens } from "@/app/saga/workUnit";
import { awaitedNavigators, ROUTES } from "@/app/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { type NestedScreen, navigateAction } from "@/navigation/service/screens";

/** Acts on the outermost stack: without `target`, a step of several screens would only return to its first one. */
export const popToTop = () =>
  NavigationService.dispatchNavigationAction({
    ...StackActions.popToTop(),
    target: NavigationService.getCurrentState()?.key
  });

export const backToMain = () =>
  NavigationService.dispatchNavigationAction(navigateAction(ROUTES.MAIN));

export const showOnboardingScreen = (screen: NestedScreen) =>
  NavigationService.navigate(ROUTES.ONBOARDING, screen);

/** Shows a step, waits until its screen reports the end, and leaves no screen of it behind. */
export function* stepUntil(show: () => void, ending: { readonly type: string }) {
  yield* call(show);
  yield* take(ending.type);
  yield* call(popToTop);
}

/**
 * An earlier start may have left a step open that has got its answer meanwhile: nobody would take another one.
 * What lies over it, such as the help, stays.
 */
export const closeAnsweredSteps = () => closeScreens(...awaitedNavigators);

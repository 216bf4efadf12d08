/** A flow of several screens that a worker starts and waits for until its screens say how it ended. */
import {
  CommonActions,
  type NavigationState,
  type PartialRoute,
  type Route
} from "@react-navigation/native";
import type { Action } from "@reduxjs/toolkit";
import { call, type SagaGenerator, take } from "typed-redux-saga";
import { navigateToWorkunitGenericFailureScreen } from "@/navigation/service/actions";
import { NavigationService } from "@/navigation/service/NavigationService";
import type { Screen } from "@/navigation/service/screens";

interface ActionCreator {
  readonly type: string;
}

export interface WorkUnit {
  readonly startScreenNavigation: () => void;
  readonly startScreenName: string;
  readonly complete: ActionCreator;
  readonly cancel: ActionCreator;
  readonly back: ActionCreator;
  readonly failure: ActionCreator;
}

export type WorkUnitResult = "completed" | "cancel" | "back" | "failure";
type WorkUnitSaga = () => SagaGenerator<WorkUnitResult>;

export function* executeWorkUnit(unit: WorkUnit): SagaGenerator<WorkUnitResult> {
  const currentRoute = NavigationService.getCurrentRouteName();
  if (currentRoute !== undefined && currentRoute !== unit.startScreenName) {
    yield* call(unit.startScreenNavigation);
  }
  const results: Readonly<Record<string, WorkUnitResult>> = {
    [unit.complete.type]: "completed",
    [unit.cancel.type]: "cancel",
    [unit.back.type]: "back",
    [unit.failure.type]: "failure"
  };
  const { type } = yield* take<Action<string>>(Object.keys(results));
  return results[type] ?? "failure";
}

/** A failed flow ends on the generic failure screen. */
export function* withFailureHandling(unit: WorkUnitSaga): SagaGenerator<WorkUnitResult> {
  const result = yield* call(unit);
  if (result === "failure") {
    yield* call(navigateToWorkunitGenericFailureScreen);
  }
  return result;
}

const rootState = () => NavigationService.getNavigator().current?.getRootState();

const withoutScreen = (state: NavigationState, screen: Screen): NavigationState => {
  const routes = state.routes.filter(({ name }) => name !== screen);
  return { ...state, routes, index: routes.length - 1 };
};

/** Takes a flow's screen away, and nothing that was begun before or after it. */
export const closeScreen = (screen: Screen) => {
  const state = rootState();
  if (state?.routes.some(({ name }) => name === screen)) {
    NavigationService.dispatchNavigationAction(CommonActions.reset(withoutScreen(state, screen)));
  }
};

/** Which routes the outermost stack has after a flow, given those that it leaves. */
type Landing = (
  result: WorkUnitResult,
  left: NavigationState
) => ReadonlyArray<NavigationState["routes"][number] | PartialRoute<Route<string>>>;

interface WayBack {
  /** of a flow that others may cover: it alone is taken away, and what was begun meanwhile stays */
  readonly ownScreen?: Screen;
  /** for a flow that leads on: the citizen never sees the place where it began in between */
  readonly landing?: Landing;
}

/** However the flow ends, the citizen is back where it began. */
export function* withResetNavigationStack(
  unit: WorkUnitSaga,
  { ownScreen, landing }: WayBack = {}
): SagaGenerator<WorkUnitResult> {
  const before = rootState();
  const result = yield* call(unit);
  const state = ownScreen ? rootState() : before;
  const left = state && ownScreen ? withoutScreen(state, ownScreen) : state;
  if (left) {
    const routes = landing?.(result, left);
    const after = routes ? { ...left, routes: [...routes], index: routes.length - 1 } : left;
    yield* call(NavigationService.dispatchNavigationAction, CommonActions.reset(after));
  }
  return result;
}

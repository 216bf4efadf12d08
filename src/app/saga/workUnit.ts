/** A flow of several screens that a worker starts and waits for until its screens say how it ended. */
import type { NavigationState } from "@react-navigation/native";
import type { Action } from "@reduxjs/toolkit";
import { call, type SagaGenerator, take } from "typed-redux-saga";
import { navigateToWorkunitGenericFailureScreen } from "@/navigation/service/actions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { isOneOf, resetAction, routesAfter } from "@/navigation/service/routesAfter";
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

/** Takes the screens of a flow away, and nothing that was begun before or after them. */
export const closeScreens = (...screens: ReadonlyArray<Screen>) => {
  const state = rootState();
  const isGone = isOneOf(screens);
  if (state?.routes.some(isGone)) {
    NavigationService.dispatchNavigationAction(
      resetAction(state, routesAfter(state.routes, { isGone }))
    );
  }
};

/** Which routes the outermost stack has after a flow, given those that it leaves. */
type Landing = (
  result: WorkUnitResult,
  left: NavigationState["routes"]
) => Parameters<typeof resetAction>[1];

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
  if (state) {
    const left = ownScreen
      ? routesAfter(state.routes, { isGone: isOneOf([ownScreen]) })
      : state.routes;
    const routes = landing ? landing(result, left) : left;
    yield* call(NavigationService.dispatchNavigationAction, resetAction(state, routes));
  }
  return result;
}

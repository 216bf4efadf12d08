/** Which screens of a stack stay when something ends there. */
import {
  CommonActions,
  type NavigationState,
  type PartialRoute,
  type Route
} from "@react-navigation/native";
import { beginsPile, holdsFlow } from "./screens";

interface Opened {
  readonly key: string;
  readonly name: string;
  readonly params?: unknown;
}

type Is = (route: Opened) => boolean;

interface Ending {
  /** what ends: the latest of these, and the others in its pile */
  readonly own?: Is;
  /** may have led there: the nearest below goes with it, whatever was read in between, but not beyond another flow */
  readonly openers?: Is;
  /** shows what is no more, in whichever pile it lies */
  readonly isGone?: Is;
}

const nothing: Is = () => false;

export const isOneOf =
  (names: ReadonlyArray<string>): Is =>
  ({ name }) =>
    names.includes(name);

export const routesAfter = <R extends Opened>(
  routes: ReadonlyArray<R>,
  { own = nothing, openers = nothing, isGone = nothing }: Ending
): Array<R> => {
  const upToOwn = routes.slice(0, routes.findLastIndex(own) + 1);
  const pile = upToOwn.findLastIndex(beginsPile);
  const below = upToOwn.slice(0, -1).findLast(route => openers(route) || holdsFlow([route]));
  return routes.filter(
    (route, index) =>
      !(index >= pile && own(route)) && !(route === below && openers(route)) && !isGone(route)
  );
};

/** Leaves only these screens in the stack, the last in front, wherever the citizen is; without them, all of `state`. */
export const resetAction = (
  state: NavigationState,
  routes?: ReadonlyArray<NavigationState["routes"][number] | PartialRoute<Route<string>>>
) =>
  Object.assign(
    CommonActions.reset(
      routes ? { ...state, routes: [...routes], index: routes.length - 1 } : state
    ),
    { target: state.key }
  );

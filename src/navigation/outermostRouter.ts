/** How the outermost stacks differ from the framework's. */
import type { NavigationAction, Router, StackNavigationState } from "@react-navigation/native";
import { isRecord } from "@/core/collections";
import { beginsPile, PILE, type ScreenList } from "./service/screens";

type Place = StackNavigationState<ScreenList>;
type Identities = Parameters<Router<Place, NavigationAction>["getStateForAction"]>[2];

const payloadOf = ({ payload }: NavigationAction): Readonly<Record<string, unknown>> =>
  isRecord(payload) ? payload : {};

/** whether the screen to which an action leads is open, but only below the pile in front */
const leadsBelow = ({ routes }: Place, action: NavigationAction, options: Identities) => {
  const { name, params, merge } = payloadOf(action);
  const getId = options.routeGetIdList[String(name)];
  const idOf = (given: unknown) => getId?.({ params: isRecord(given) ? given : {} });
  const id = idOf(params);
  const found = routes.findLastIndex(
    route => route.name === name && (id === undefined || idOf(route.params) === id)
  );
  // the first screen lies below all piles, and what returns to one certain screen keeps its parameters
  return !merge && found > 0 && found < routes.findLastIndex(beginsPile);
};

/** The same action, but it opens a new screen in place of going back. One with a `getId` comes to the front. */
const leadingOn = <Action extends NavigationAction>(action: Action): Action => {
  switch (action.type) {
    case "NAVIGATE":
      return { ...action, payload: { ...payloadOf(action), pop: false } };
    case "POP_TO":
      return { ...action, type: "REPLACE" };
    default:
      return action;
  }
};

/** For a stack whose first screen no other one has. */
export const routerFrom =
  (first: keyof ScreenList) =>
  <Action extends NavigationAction>(
    router: Router<Place, Action>
  ): Partial<Router<Place, Action>> => ({
    /**
     * The login and what lies behind it share help and the page of a failure. When the stack of one takes the other's
     * place, the framework would keep such a page, alone, and nothing would lead on from it.
     */
    getStateForRouteNamesChange: (place, options) =>
      place.routeNames.includes(first)
        ? router.getStateForRouteNamesChange(place, options)
        : router.getInitialState(options),
    /**
     * What opens over all others, such as a tapped message, begins a pile. Going to a screen returns to one that is
     * open in the pile in front, and to the first screen, but never to what was begun before.
     */
    getStateForAction: (place, action, options) => {
      const isBelow = leadsBelow(place, action, options);
      const next = router.getStateForAction(place, isBelow ? leadingOn(action) : action, options);
      if (!next || action.type === "RESET") {
        return next;
      }
      const routes = next.routes.map((route, index) => {
        const isNew = place.routes.every(({ key }) => key !== route.key);
        const isFirst =
          payloadOf(action).pop === false ||
          // it takes the place of a pile's first screen
          place.routes.slice(index, index + 1).some(beginsPile);
        return isNew && isFirst ? { ...route, key: `${PILE}${route.key}` } : route;
      });
      return { ...next, routes } as Place;
    }
  });

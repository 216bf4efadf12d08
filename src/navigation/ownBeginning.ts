/** How the outermost stacks differ from the framework's. */
import type { NavigationAction, Router, StackNavigationState } from "@react-navigation/native";
import { isRecord } from "@/core/collections";
import type { ScreenList } from "./service/screens";

type Place = StackNavigationState<ScreenList>;

/** what the key of a pile's first screen begins with */
const PILE = "pile:";

const returns = ({ type, payload }: NavigationAction) =>
  type === "POP_TO" || (type === "NAVIGATE" && isRecord(payload) && payload.pop === true);

const opensOverAll = ({ payload }: NavigationAction) =>
  isRecord(payload) &&
  (payload.pop === false || (isRecord(payload.params) && payload.params.isApart === true));

const beginsPile = (route: { readonly key: string } | undefined) =>
  route?.key.startsWith(PILE) === true;

/** For a stack whose first screen no other one has. */
export const beginningWith =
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
     * What opens over all others, such as a tapped message, begins a pile of its own. Going to a screen returns to one
     * that is open in the pile in front, and not to what was begun before. The first screen is found from everywhere,
     * and so is what has an identity.
     */
    getStateForAction: (place, action, options) => {
      const payload: unknown = action.payload;
      const { name = "", params } = isRecord(payload) ? payload : {};
      const identityOf = options.routeGetIdList[String(name)];
      const isFoundEverywhere =
        name === first || identityOf?.({ params: isRecord(params) ? params : {} }) !== undefined;
      const isInPile = returns(action) && !isFoundEverywhere;
      const start = isInPile ? Math.max(place.routes.findLastIndex(beginsPile), 0) : 0;
      const pile = { ...place, routes: place.routes.slice(start), index: place.index - start };
      const next = router.getStateForAction(start > 0 ? pile : place, action, options);
      const isOpen = ({ key }: { readonly key?: string }) =>
        key === undefined || place.routes.some(route => route.key === key);
      if (!next || (start === 0 && next.routes.every(isOpen))) {
        return next;
      }
      const routes = [...place.routes.slice(0, start), ...next.routes].map((route, index) =>
        // what takes the place of a pile's first screen is the first one then
        !isOpen(route) && (opensOverAll(action) || beginsPile(place.routes[index]))
          ? { ...route, key: `${PILE}${route.key}` }
          : route
      );
      return { ...next, routes, index: routes.length - 1 } as Place;
    }
  });

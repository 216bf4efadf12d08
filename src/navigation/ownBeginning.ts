/**
 * The login and what lies behind it share help and the page of a failure. When the stack of one takes the other's
 * place, the framework would keep such a page, alone, and nothing would lead on from it.
 */
import type { NavigationAction, Router, StackNavigationState } from "@react-navigation/native";
import type { ScreenList } from "./service/screens";

type Place = StackNavigationState<ScreenList>;

/** For a stack whose first screen no other one has. */
export const beginningWith =
  (first: keyof ScreenList) =>
  <Action extends NavigationAction>(
    router: Router<Place, Action>
  ): Partial<Router<Place, Action>> => ({
    getStateForRouteNamesChange: (place, options) =>
      place.routeNames.includes(first)
        ? router.getStateForRouteNamesChange(place, options)
        : router.getInitialState(options)
  });

/** Where a flow that adds a method ends, given the screens from before it. */
import type { NavigationState } from "@react-navigation/native";
import { ROUTES } from "@/app/store/routes";
import { holdsFlow } from "@/navigation/service/screens";

type Routes = NavigationState["routes"];

/** What stays around the chooser's stack: the tabs, and all else only where another flow lies there. */
export const aroundChooser = (routes: Routes): Routes => {
  const others = routes.slice(0, -1);
  return holdsFlow(others) ? others : routes.slice(0, 1);
};

export const inWalletHome = (routes: Routes): Routes => {
  const left = aroundChooser(routes);
  return left.length > 1
    ? left
    : left.map(tabs => ({ ...tabs, params: { screen: ROUTES.WALLET_HOME } }));
};

/** The payment that wanted a method lies right below the chooser. */
export const belowChooser = (routes: Routes): Routes => {
  const around = routes.slice(0, -1);
  const wallet = routes.at(-1);
  const stack = wallet?.state;
  if (!wallet || stack?.stale !== false || stack.routes.length < 2) {
    return around;
  }
  const state = { ...stack, routes: stack.routes.slice(0, -1), index: stack.routes.length - 2 };
  return [...around, { ...wallet, state }];
};

/** Lets what runs outside any screen move the citizen between screens. */
import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState
} from "@react-navigation/native";
import { ROUTES } from "@/app/store/routes";
import { isRecord } from "@/core/collections";
import { trackNavigatorUndefined } from "./analytics";
import { isOneOf, resetAction, routesAfter } from "./routesAfter";
import {
  type Destination,
  holdsFlow,
  type NestedScreen,
  navigateAction,
  type Screen
} from "./screens";

/** The container attaches itself when it mounts and leaves when it unmounts. */
export const navigationRef = createNavigationContainerRef();

// The container reports it once; it stays true for the life of the process.
let isNavigationReady = false;

const container = () => navigationRef.current ?? undefined;

export const getIsNavigationReady = () => isNavigationReady && container() !== undefined;
export const setNavigationReady = () => {
  isNavigationReady = true;
};

/** Asked anew each time: after a logout the stack of the next login is another one. */
export const isMainNavigatorReady = (state: NavigationState | undefined): boolean =>
  state?.routes[0]?.name === ROUTES.MAIN;

const reportIfNotReady = (method: "navigate" | "dispatchNavigationAction") => {
  if (!getIsNavigationReady()) {
    trackNavigatorUndefined(method);
  }
};

/**
 * Going to a screen that is already open returns to it, on each level that the parameters name. The
 * framework would put a second one on top and leave the old page alive below.
 */
export const returning = (params: unknown): unknown =>
  isRecord(params) && typeof params.screen === "string"
    ? { pop: true, ...params, params: returning(params.params) }
    : params;

const returningAction = (action: NavigationAction): NavigationAction => {
  const payload: unknown = action.payload;
  return action.type === "NAVIGATE" && isRecord(payload)
    ? {
        ...action,
        payload: { ...payload, pop: payload.pop ?? true, params: returning(payload.params) }
      }
    : action;
};

let openPath: ((path: string, isOwn?: boolean) => void) | undefined;
/** The container says how it opens the addresses of its screens. */
export const setPathOpener = (open: typeof openPath) => {
  openPath = open;
};

const getCurrentRoute = () => container()?.getCurrentRoute();

interface Route {
  readonly key?: string;
  readonly name?: string;
  readonly params?: object;
  readonly state?: Place;
}

interface Place {
  readonly key?: string;
  readonly index?: number;
  readonly routes: ReadonlyArray<Route>;
}

/** A navigator that was only just opened has no screens yet, but knows the first one. */
const holds = (place: Place | undefined, name: Screen): boolean =>
  place?.routes.some(
    route =>
      route.name === name ||
      (route.state
        ? holds(route.state, name)
        : isRecord(route.params) && route.params.screen === name)
  ) ?? false;

const latestOf = (place: Place | undefined, name: Screen): Route | undefined =>
  place?.routes.reduceRight<Route | undefined>(
    (found, route) => found ?? (route.name === name ? route : latestOf(route.state, name)),
    undefined
  );

/** The navigator in which a screen is open, and the screen's name. */
const homeOf = (
  place: Place | undefined,
  key: string
): { target?: string; name: string } | undefined => {
  const route = place?.routes.find(candidate => candidate.key === key);
  if (route?.name !== undefined) {
    return { target: place?.key, name: route.name };
  }
  for (const { state } of place?.routes ?? []) {
    const home = homeOf(state, key);
    if (home) {
      return home;
    }
  }
  return undefined;
};

/** Closes all that has opened over a screen, which keeps its parameters. If the screen is gone, the main tabs show. */
const returnTo = (key: string) => {
  const home = homeOf(container()?.getRootState(), key);
  NavigationService.dispatchNavigationAction(
    home
      ? { ...CommonActions.navigate(home.name, undefined, { merge: true }), target: home.target }
      : navigateAction(ROUTES.MAIN)
  );
};

/**
 * Brings an open flow over all that has opened since, which would close when the citizen goes back to it. `screen`: one
 * without which it isn't that flow
 */
const raise = (name: string, screen?: Screen) => {
  const state = container()?.getRootState();
  const flow = state?.routes.findLast(
    route => route.name === name && (screen === undefined || holds({ routes: [route] }, screen))
  );
  if (state && flow && flow !== state.routes.at(-1)) {
    const others = state.routes.filter(route => route !== flow);
    container()?.dispatch(resetAction(state, [...others, flow]));
  }
};

/** To a flow that can't go on in two places: one that was begun comes to the front. */
const resume = <Name extends Screen>(...destination: Destination<Name>) => {
  raise(destination[0]);
  NavigationService.navigate(...destination);
};

/**
 * Ends a flow and its screens, but for those of another pile below, and closes all else above the main tabs, unless
 * another flow lies there. `isGone`: by its parameters, a screen shows what is no more, in whichever pile it lies
 */
const close = (
  screens: ReadonlyArray<Screen>,
  tab?: NestedScreen,
  isGone: (params: unknown) => boolean = () => false
) => {
  const state = container()?.getRootState();
  const routes = routesAfter(state?.routes ?? [], {
    own: isOneOf(screens),
    isGone: ({ params }) => isGone(params)
  });
  if (state && holdsFlow(routes)) {
    container()?.dispatch(resetAction(state, routes));
  } else {
    NavigationService.navigate(ROUTES.MAIN, tab);
  }
};

/** The keys of the screen in front and of the navigators that it stands in, the outermost first. */
const keysInFront = (place: Place | undefined): ReadonlyArray<string | undefined> => {
  const route = place?.routes[place.index ?? 0];
  return route ? [route.key, ...keysInFront(route.state)] : [];
};

/** Acts once, as soon as the screen that is now in front no longer is. Gives what calls that off. */
const onceLeft = (act: () => void): (() => void) => {
  let screen = keysInFront(container()?.getRootState()).at(-1);
  const stop = navigationRef.addListener("state", () => {
    const keys = keysInFront(container()?.getRootState());
    if (keys.includes(screen)) {
      // a navigator that was only just opened names its screen later
      screen = keys.at(-1);
    } else {
      stop();
      act();
    }
  });
  return stop;
};

/**
 * Acts once, as soon as the screen is in front, which may be at once. One that is closed before never is. Gives what
 * calls that off.
 */
const onceInFront = (key: string | undefined, act: () => void): (() => void) => {
  if (getCurrentRoute()?.key === key) {
    act();
    return () => {};
  }
  const stop = navigationRef.addListener("state", () => {
    if (getCurrentRoute()?.key === key) {
      stop();
      act();
    } else if (key === undefined || !homeOf(container()?.getRootState(), key)) {
      stop();
    }
  });
  return stop;
};

export const NavigationService = {
  navigate: <Name extends Screen>(...destination: Destination<Name>) => {
    reportIfNotReady("navigate");
    if (isNavigationReady) {
      container()?.dispatch(returningAction(navigateAction(...destination)));
    }
  },
  dispatchNavigationAction: (action: NavigationAction) => {
    reportIfNotReady("dispatchNavigationAction");
    container()?.dispatch(returningAction(action));
  },
  returnTo,
  raise,
  resume,
  close,
  /** to one of the app's own addresses, such as "/main/wallet"; `isOwn`: false for one that anybody may have written */
  linkTo: (path: string, isOwn?: boolean) => openPath?.(path, isOwn),
  getNavigator: () => navigationRef,
  getCurrentRouteName: () => getCurrentRoute()?.name,
  getCurrentRouteKey: () => getCurrentRoute()?.key,
  getCurrentRoute,
  /** in front, or covered by others */
  isOpen: (name: Screen) => holds(container()?.getRootState(), name),
  /** the uppermost of this name in the stack in front */
  getLatestRoute: (name: Screen) =>
    latestOf(container()?.getRootState()?.routes.at(-1)?.state, name),
  onceLeft,
  onceInFront,
  getCurrentState: () => container()?.getState(),
  getIsNavigationReady,
  setNavigationReady,
  getIsMainNavigatorReady: () => isMainNavigatorReady(container()?.getRootState())
};

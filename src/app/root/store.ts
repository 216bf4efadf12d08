/** The app's one store, with its workers and what of it is stored. */
import { configureStore, Tuple } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import createSagaMiddleware from "redux-saga";
import { captureException } from "@/analytics/crashReports";
import { actionTracking } from "@/analytics/tracker";
import { holdToasts, ZelvoToast } from "@/design/toasts";
import { preferredLanguageSelector } from "@/features/profile/store/persistedPreferences";
import { phoneLocale, setLocale } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { isRootModalOpenSelector } from "@/navigation/store/rootModal";
import { appState } from "@/platform/appState";
import { dropAlerts, holdAlerts, locateAlerts, releaseAlerts } from "@/platform/heldAlerts";
import { push } from "@/platform/push";
import { loggedInAuthSelector } from "@/session/store/authentication";
import { isCoveredSelector } from "@/session/store/identification";
import { endAfterJourney, isAtRest } from "./journey";
import { persistedEntries } from "./persistedEntries";
import { createPersistor, type Persistor } from "./persistor";
import { rootReducer } from "./reducer";
import { root } from "./saga";

const workers = createSagaMiddleware({
  onError: captureException,
  // for what must not happen before the phone remembers it
  context: { saved: ((...asked) => persistor.saved(...asked)) satisfies Persistor["saved"] }
});

export const store = configureStore({
  reducer: rootReducer,
  // actions and state carry dates, errors and functions by design
  middleware: () => new Tuple(workers, actionTracking),
  devTools: false
});

export const persistor = createPersistor(store, persistedEntries, captureException);

// the system may end an app in the background without a word
appState.onChange(state => {
  if (state !== "active") {
    void persistor.flush();
  }
});

endAfterJourney();

locateAlerts(NavigationService.getCurrentRouteKey);

const holdUnreadToasts = () =>
  holdToasts(isRootModalOpenSelector(store.getState()) || appState.current() === "background");
appState.onChange(holdUnreadToasts);
store.subscribe(holdUnreadToasts);

let wasLoggedIn = false;
store.subscribe(() => {
  const state = store.getState();
  const isLoggedIn = loggedInAuthSelector(state) !== undefined;
  if (wasLoggedIn && !isLoggedIn) {
    dropAlerts();
    ZelvoToast.hideAll();
    // they may name who has written to the citizen, and of what
    push.dismissAll();
  }
  wasLoggedIn = isLoggedIn;
  if (isCoveredSelector(state)) {
    holdAlerts();
  } else {
    releaseAlerts();
  }
});

let knownPhoneLocale: string | undefined;
const chooseLocale = () => {
  knownPhoneLocale = phoneLocale();
  return setLocale(O.toUndefined(preferredLanguageSelector(store.getState())) ?? knownPhoneLocale);
};
// storage that stays closed is told of in the phone's own language
const closedStorage = setTimeout(chooseLocale, 5000);
// the citizen may come back from the phone's settings; another language draws all screens anew, and would end what is
// under way there
appState.onChange(state => {
  const hasChanged = knownPhoneLocale !== undefined && knownPhoneLocale !== phoneLocale();
  if (state === "active" && hasChanged && isAtRest()) {
    void chooseLocale();
  }
});

/**
 * Resolves when the workers listen. They find what is stored: none takes a known phone for a new one. No text
 * is made before the citizen's language is there.
 */
export const started = persistor.restored.then(async () => {
  clearTimeout(closedStorage);
  await chooseLocale();
  workers.run(root);
});

/** Toasts, alerts, notifications and the language aren't drawn by the screens, and follow the state from here. */
import * as O from "fp-ts/Option";
import type { Store } from "redux";
import { holdToasts, ZelvoToast } from "@/design/toasts";
import { preferredLanguageSelector } from "@/features/profile/store/persistedPreferences";
import { phoneLocale, setLocale } from "@/i18n/engine";
import { isAtRest } from "@/navigation/service/atRest";
import { NavigationService } from "@/navigation/service/NavigationService";
import { isRootModalOpenSelector } from "@/navigation/store/rootModal";
import { appState } from "@/platform/appState";
import { dropAlerts, holdAlerts, locateAlerts, releaseAlerts } from "@/platform/heldAlerts";
import { loginSession } from "@/platform/loginSession";
import { push } from "@/platform/push";
import { loggedInAuthSelector } from "@/session/store/authentication";
import { isCoveredSelector } from "@/session/store/identification";
import type { GlobalState } from "./state";

const followLogin = (store: Store<GlobalState>) => {
  let wasLoggedIn = false;
  store.subscribe(() => {
    const state = store.getState();
    const isLoggedIn = loggedInAuthSelector(state) !== undefined;
    if (wasLoggedIn && !isLoggedIn) {
      dropAlerts();
      ZelvoToast.hideAll();
      // notifications may say who has written to the citizen, and about what
      push.dismissAll();
    }
    wasLoggedIn = isLoggedIn;
    if (isCoveredSelector(state)) {
      holdAlerts();
    } else {
      releaseAlerts();
    }
  });
};

const followLanguage = (store: Store<GlobalState>) => {
  let knownPhoneLocale: string | undefined;
  const chooseLocale = () => {
    knownPhoneLocale = phoneLocale();
    return setLocale(
      O.toUndefined(preferredLanguageSelector(store.getState())) ?? knownPhoneLocale
    );
  };
  // the citizen may have changed the language in the phone's settings; the new one redraws all screens, which would end
  // what is under way on them
  appState.onChange(state => {
    const hasChanged = knownPhoneLocale !== undefined && knownPhoneLocale !== phoneLocale();
    if (state === "active" && hasChanged && isAtRest()) {
      void chooseLocale();
    }
  });
  return chooseLocale;
};

/** Returns what sets the citizen's language, or the phone's where they chose none. */
export const followState = (store: Store<GlobalState>) => {
  locateAlerts(NavigationService.getCurrentRouteKey);
  let isBeneathPage = false;
  const holdUnreadToasts = () =>
    holdToasts(
      isBeneathPage ||
        isRootModalOpenSelector(store.getState()) ||
        appState.current() === "background"
    );
  loginSession.onPageOver(isOpen => {
    isBeneathPage = isOpen;
    holdUnreadToasts();
  });
  appState.onChange(holdUnreadToasts);
  store.subscribe(holdUnreadToasts);
  followLogin(store);
  return followLanguage(store);
};

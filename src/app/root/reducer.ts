import { type Action, combineReducers, type Reducer } from "@reduxjs/toolkit";
import { contentReducer, initialContentState } from "@/app/content/store/content";
import { backendServicesStatusReducer } from "@/app/status/store/backendStatus";
import { versionInfoReducer } from "@/app/status/store/versionInfo";
import { appStateReducer } from "@/app/store/appState";
import { backoffErrorReducer } from "@/app/store/backoffError";
import { debugReducer } from "@/app/store/debug";
import { entitiesAfterLogout, entitiesReducer } from "@/app/store/entities";
import { featuresReducer } from "@/app/store/features";
import { installationReducer } from "@/app/store/installation";
import { navigationReducer } from "@/app/store/navigation";
import { startupReducer } from "@/app/store/startup";
import { bonusReducer } from "@/features/bonus/store/bonus";
import { dodWithoutCard } from "@/features/bonus/store/dod";
import { dorvanWithoutSession } from "@/features/dorvan/store/dorvan";
import { trialSystemActivationStatusReducer } from "@/features/dorvan/store/trialSystem";
import { messagesSearchReducer } from "@/features/messages/store/search";
import { notificationsReducer } from "@/features/notifications/store/notifications";
import { emailValidationReducer } from "@/features/onboarding/store/emailValidation";
import { onboardingReducer } from "@/features/onboarding/store/onboarding";
import { legacyPaymentsReducer } from "@/features/paymentManager/store/payments";
import { legacyWalletReducer } from "@/features/paymentManager/store/wallet";
import { paymentsAfterLogout } from "@/features/payments/store/payments";
import { crossSessionsReducer } from "@/features/profile/store/crossSessions";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import {
  persistedPreferencesAfterLogout,
  persistedPreferencesReducer
} from "@/features/profile/store/persistedPreferences";
import { preferencesReducer } from "@/features/profile/store/preferences";
import { profileReducer } from "@/features/profile/store/profile";
import { userDataProcessingReducer } from "@/features/profile/store/userDataProcessing";
import { supportReducer } from "@/features/support/store/assistanceTools";
import { varekWithoutCitizen } from "@/features/varek/store/varek";
import { walletAfterLogout } from "@/features/wallet/store/wallet";
import { authenticationReducer } from "@/session/store/authentication";
import { logoutFailure, logoutSuccess } from "@/session/store/authenticationActions";
import { cieReducer } from "@/session/store/cie";
import { identificationReducer } from "@/session/store/identification";
import { leftSessionsReducer, withLeftSession } from "@/session/store/leftSessions";
import { loginFeaturesAfterLogout } from "@/session/store/loginFeatures";
import { lollipopAfterLogout, lollipopReducer } from "@/session/store/lollipop";
import { stateRestored } from "./persistor";
import type { GlobalState } from "./state";

export const appReducer: Reducer<GlobalState> = combineReducers({
  appState: appStateReducer,
  navigation: navigationReducer,
  backoffError: backoffErrorReducer,
  wallet: legacyWalletReducer,
  versionInfo: versionInfoReducer,
  backendStatus: backendServicesStatusReducer,
  preferences: preferencesReducer,
  search: messagesSearchReducer,
  cie: cieReducer,
  bonus: bonusReducer,
  assistanceTools: supportReducer,
  startup: startupReducer,
  authentication: authenticationReducer,
  identification: identificationReducer,
  features: featuresReducer,
  onboarding: onboardingReducer,
  notifications: notificationsReducer,
  profile: profileReducer,
  userDataProcessing: userDataProcessingReducer,
  entities: entitiesReducer,
  debug: debugReducer,
  persistedPreferences: persistedPreferencesReducer,
  installation: installationReducer,
  payments: legacyPaymentsReducer,
  content: contentReducer,
  emailValidation: emailValidationReducer,
  crossSessions: crossSessionsReducer,
  lollipop: lollipopReducer,
  leftSessions: leftSessionsReducer,
  trialSystem: trialSystemActivationStatusReducer
});

/** Keeps the developer's switch, and drops what screens have published. */
const debugWithoutData = ({ debug }: GlobalState, initial: GlobalState) => ({
  ...initial.debug,
  isDebugModeEnabled: debug.isDebugModeEnabled
});

/**
 * What outlives a session. Every branch and sub-branch that isn't named here starts again from its
 * initial state, and is stored so.
 */
const afterLogout = (state: GlobalState, initial: GlobalState): GlobalState => ({
  ...initial,
  // the phone only tells it when it changes
  appState: state.appState,
  backendStatus: state.backendStatus,
  features: {
    ...initial.features,
    loginFeatures: loginFeaturesAfterLogout(
      state.features.loginFeatures,
      initial.features.loginFeatures
    ),
    dorvan: dorvanWithoutSession(state.features.dorvan),
    varek: varekWithoutCitizen(state.features.varek),
    wallet: walletAfterLogout(state.features.wallet, initial.features.wallet),
    payments: paymentsAfterLogout(state.features.payments, initial.features.payments),
    profileSettings: state.features.profileSettings
  },
  bonus: { ...initial.bonus, dod: dodWithoutCard(state.bonus.dod, initial.bonus.dod) },
  debug: debugWithoutData(state, initial),
  notifications: state.notifications,
  entities: entitiesAfterLogout(state.entities, initial.entities),
  persistedPreferences: persistedPreferencesAfterLogout(state.persistedPreferences),
  payments: state.payments,
  content: { ...initialContentState, contextualHelp: state.content.contextualHelp },
  crossSessions: state.crossSessions,
  lollipop: lollipopAfterLogout(state.lollipop),
  leftSessions: state.leftSessions
});

/** Keeps what belongs to the phone, or to the citizen who has just logged in; the rest was the former citizen's. */
const forAnotherCitizen = (state: GlobalState, initial: GlobalState): GlobalState => ({
  ...initial,
  appState: state.appState,
  navigation: state.navigation,
  versionInfo: state.versionInfo,
  backendStatus: state.backendStatus,
  preferences: state.preferences,
  cie: state.cie,
  startup: state.startup,
  authentication: state.authentication,
  features: {
    ...initial.features,
    loginFeatures: state.features.loginFeatures,
    mixpanel: state.features.mixpanel,
    ingress: state.features.ingress,
    dorvan: dorvanWithoutSession(state.features.dorvan),
    varek: varekWithoutCitizen(state.features.varek)
  },
  notifications: state.notifications,
  profile: state.profile,
  entities: { ...initial.entities, calendarEvents: state.entities.calendarEvents },
  persistedPreferences: state.persistedPreferences,
  debug: debugWithoutData(state, initial),
  installation: state.installation,
  content: state.content,
  crossSessions: state.crossSessions,
  lollipop: state.lollipop,
  leftSessions: state.leftSessions
});

const withoutLastCitizen = (state: GlobalState, action: Action): GlobalState => {
  const initial = () => appReducer(undefined, { type: "INITIAL_STATE" });
  if (logoutSuccess.match(action) || logoutFailure.match(action)) {
    return afterLogout(state, initial());
  }
  return differentProfileLoggedIn.match(action) && !action.payload.isNewInstall
    ? forAnotherCitizen(state, initial())
    : state;
};

/** The reducer of the whole tree: first come changes to several branches at once, then each branch's own reducer. */
export const rootReducer = (state: GlobalState | undefined, action: Action): GlobalState =>
  stateRestored.match(action)
    ? // the persistor built the payload from this very tree
      appReducer(action.payload as GlobalState, action)
    : appReducer(state && withoutLastCitizen(withLeftSession(state, action), action), action);

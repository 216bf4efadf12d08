import { type Action, combineReducers, type Reducer } from "@reduxjs/toolkit";
import { contentReducer, initialContentState } from "@/app/content/store/content";
import { backendServicesStatusReducer } from "@/app/status/store/backendStatus";
import { versionInfoReducer } from "@/app/status/store/versionInfo";
import { appStateReducer } from "@/app/store/appState";
import { backoffErrorReducer } from "@/app/store/backoffError";
import { debugReducer } from "@/app/store/debug";
import { entitiesReducer } from "@/app/store/entities";
import { featuresReducer } from "@/app/store/features";
import { installationReducer } from "@/app/store/installation";
import { navigationReducer } from "@/app/store/navigation";
import { startupReducer } from "@/app/store/startup";
import { bonusReducer } from "@/features/bonus/store/bonus";
import { trialSystemActivationStatusReducer } from "@/features/dorvan/store/trialSystem";
import { messagesSearchReducer } from "@/features/messages/store/search";
import { notificationsReducer } from "@/features/notifications/store/notifications";
import { emailValidationReducer } from "@/features/onboarding/store/emailValidation";
import { onboardingReducer } from "@/features/onboarding/store/onboarding";
import { paymentManagerPaymentsReducer } from "@/features/paymentManager/store/payments";
import { paymentManagerWalletReducer } from "@/features/paymentManager/store/wallet";
import { crossSessionsReducer } from "@/features/profile/store/crossSessions";
import {
  initialPreferencesState,
  persistedPreferencesReducer
} from "@/features/profile/store/persistedPreferences";
import { preferencesReducer } from "@/features/profile/store/preferences";
import { profileReducer } from "@/features/profile/store/profile";
import { profileSettingsReducerInitialState } from "@/features/profile/store/profileSettings";
import { userDataProcessingReducer } from "@/features/profile/store/userDataProcessing";
import { supportReducer } from "@/features/support/store/assistanceTools";
import { authenticationReducer } from "@/session/store/authentication";
import { logoutFailure, logoutSuccess } from "@/session/store/authenticationActions";
import { cieReducer } from "@/session/store/cie";
import { cieLoginInitialState } from "@/session/store/cieLogin";
import { identificationReducer } from "@/session/store/identification";
import { initialLollipopState, lollipopReducer } from "@/session/store/lollipop";
import { stateRestored } from "./persistor";
import type { GlobalState } from "./state";

export const appReducer: Reducer<GlobalState> = combineReducers({
  appState: appStateReducer,
  navigation: navigationReducer,
  backoffError: backoffErrorReducer,
  wallet: paymentManagerWalletReducer,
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
  payments: paymentManagerPaymentsReducer,
  content: contentReducer,
  emailValidation: emailValidationReducer,
  crossSessions: crossSessionsReducer,
  lollipop: lollipopReducer,
  trialSystem: trialSystemActivationStatusReducer
});

/**
 * What outlives a session. Every branch and sub-branch that isn't named here starts again from its
 * initial state, and is stored so: the next citizen must find nothing of the one before.
 */
const afterLogout = (state: GlobalState, initial: GlobalState): GlobalState => {
  const { features } = state;
  const { loginFeatures, profileSettings, dorvan } = features;
  return {
    ...initial,
    backendStatus: state.backendStatus,
    content: { ...initialContentState, contextualHelp: state.content.contextualHelp },
    crossSessions: state.crossSessions,
    entities: {
      ...initial.entities,
      organizations: state.entities.organizations,
      paymentByRptId: state.entities.paymentByRptId,
      calendarEvents: state.entities.calendarEvents
    },
    features: {
      ...initial.features,
      loginFeatures: {
        ...initial.features.loginFeatures,
        fastLogin: {
          ...initial.features.loginFeatures.fastLogin,
          securityAdviceAcknowledged: {
            ...initial.features.loginFeatures.fastLogin.securityAdviceAcknowledged,
            acknowledged: loginFeatures.fastLogin.securityAdviceAcknowledged.acknowledged
          }
        },
        cieLogin: {
          ...cieLoginInitialState,
          isCieIDFeatureEnabled: loginFeatures.cieLogin.isCieIDFeatureEnabled
        }
      },
      profileSettings: {
        ...profileSettingsReducerInitialState,
        showProfileBanner: profileSettings.showProfileBanner,
        hasUserAcknowledgedSettingsBanner: profileSettings.hasUserAcknowledgedSettingsBanner
      },
      dorvan: {
        ...initial.features.dorvan,
        issuance: dorvan.issuance,
        lifecycle: dorvan.lifecycle,
        credentials: dorvan.credentials
      }
    },
    notifications: state.notifications,
    payments: state.payments,
    persistedPreferences: {
      ...initialPreferencesState,
      isMixpanelEnabled: state.persistedPreferences.isMixpanelEnabled,
      // a citizen who had refused biometrics is asked again
      isFingerprintEnabled: state.persistedPreferences.isFingerprintEnabled ? true : undefined
    },
    lollipop: { ...initialLollipopState, keyTag: state.lollipop.keyTag }
  };
};

/** The reducer of the whole tree: the branches', with the resets that concern several of them. */
export const rootReducer = (state: GlobalState | undefined, action: Action): GlobalState => {
  if (stateRestored.match(action)) {
    // the persistor built the payload from this very tree
    return appReducer(action.payload as GlobalState, action);
  }
  return state && (logoutSuccess.match(action) || logoutFailure.match(action))
    ? appReducer(afterLogout(state, appReducer(undefined, { type: "INITIAL_STATE" })), action)
    : appReducer(state, action);
};

import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import type { ComponentType, ReactNode } from "react";
import { Provider } from "react-redux";
import { openScreen } from "@/../tests/openScreen";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import type { InitializedProfile } from "@/api/backend/profile";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { OptInScreen } from "@/features/login/screens/OptInScreen";
import * as analytics from "@/features/onboarding/analytics";
import { FingerprintScreen } from "@/features/onboarding/screens/biometricScreens";
import { OnboardingNotificationsPreferencesScreen } from "@/features/onboarding/screens/OnboardingNotificationsPreferencesScreen";
import { OnboardingServicesPreferenceScreen } from "@/features/onboarding/screens/OnboardingServicesPreferenceScreen";
import { OnboardingShareDataScreen } from "@/features/onboarding/screens/OnboardingShareDataScreen";
import { OnboardingTosScreen } from "@/features/onboarding/screens/OnboardingTosScreen";
import { servicesOptinCompleted, tosAccepted } from "@/features/onboarding/store/onboardingActions";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import {
  type ProfileUpdate,
  profileLoadRequest,
  profileLoadSuccess,
  profileUpdatesEnded,
  profileUpsert
} from "@/features/profile/store/profileActions";
import { tosConfigSelector } from "@/features/profile/store/tos";
import { localeIT } from "@/i18n/texts/it";
import {
  answerBiometricPrompt,
  biometricPrompt,
  biometricState
} from "@/platform/simulated/biometricPrompt";
import { resetPhone } from "@/platform/simulated/phone";
import type { WebViewProps } from "@/platform/webViewTypes";
import { mayUserActivateBiometric } from "@/session/biometrics";
import { logoutRequest } from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { EmailForwardingScreen } from "./EmailForwardingScreen";
import { LogoutScreen } from "./LogoutScreen";
import { NotificationsPreferencesScreen } from "./NotificationsPreferencesScreen";
import { ProfileDataScreen } from "./ProfileDataScreen";
import { RemoveAccountSuccess } from "./RemoveAccountSuccess";
import { SecurityScreen } from "./SecurityScreen";
import { ServicesPreferenceScreen } from "./ServicesPreferenceScreen";
import { ShareDataScreen } from "./ShareDataScreen";

/** A sheet that always lies open: the real one needs a screen that measures. */
jest.mock("@/ui/sheets/bottomSheet", () => {
  const sheet = ({ component, footer }: { component: ReactNode; footer?: ReactNode }) => ({
    present: () => undefined,
    dismiss: () => undefined,
    bottomSheet: (
      <>
        {component}
        {footer}
      </>
    )
  });
  return { useZelvoBottomSheetModal: sheet, useZelvoBottomSheetAutoresizableModal: sheet };
});

let mockPage: WebViewProps | undefined;
jest.mock("@/platform/WebView", () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  }
}));

const Stack = createStackNavigator();

beforeEach(resetPhone);

const { confirm, notNow, activate2 } = localeIT.global.buttons;
const { quickConfig, manualConfig } = localeIT.services.optIn.preferences;
const { shareData, dontShare, dontShareData } = localeIT.profile.main.privacy.shareData.screen.cta;
const { button_accept_lv: aYear, button_decline_lv: aMonth } = localeIT.authentication.opt_in;
const goOn = localeIT.onboarding.notifications.continue;
const previews = "preview-switch";
const reminders = "reminders-switch";

const profile = (update: ProfileUpdate) => profileUpsert.request(update);
const services = (mode: "AUTO" | "MANUAL") => profile({ service_preferences_settings: { mode } });
const notifications = (previewsOn: boolean, remindersOn: boolean) =>
  profile({
    reminder_status: remindersOn ? "ENABLED" : "DISABLED",
    push_notifications_content_type: previewsOn ? "FULL" : "ANONYMOUS"
  });

type Press = string | readonly [testID: string, isOn: boolean];

const press = (wanted: Press) => {
  if (typeof wanted !== "string") {
    fireEvent(screen.getByTestId(wanted[0]), "switchValueChange", wanted[1]);
    return;
  }
  const found = screen.getAllByText(wanted).at(-1);
  fireEvent.press(found ?? screen.root);
};

const decisions: ReadonlyArray<string> = [
  setMixpanelEnabled,
  setFastLoginOptIn,
  profileUpsert.request,
  logoutRequest,
  preferenceFingerprintIsEnabledSaveSuccess
].map(({ type }) => type);

const open = (Screen: ComponentType, before: ReadonlyArray<Action> = []) => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  before.forEach(store.dispatch);
  const dispatch = jest.spyOn(store, "dispatch");
  const params = { isFirstOnboarding: true, identifier: "SPID" };
  render(
    <Provider store={store}>
      <NavigationContainer initialState={{ routes: [{ name: ROUTES.MAIN, params }] }}>
        <Stack.Navigator>
          <Stack.Screen name={ROUTES.MAIN} component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  return () => dispatch.mock.calls.map(([action]) => action);
};

// what the citizen has decided, and nothing else, leaves the screen
it.each<[string, ComponentType, ReadonlyArray<Press>, Action | undefined]>([
  ["a session of a year", OptInScreen, [aYear], setFastLoginOptIn({ enabled: true })],
  ["a session of a month", OptInScreen, [aMonth], setFastLoginOptIn({ enabled: false })],
  [
    "notifications as offered",
    OnboardingNotificationsPreferencesScreen,
    [goOn],
    notifications(true, true)
  ],
  [
    "no previews",
    OnboardingNotificationsPreferencesScreen,
    [[previews, false], goOn],
    notifications(false, true)
  ],
  [
    "no reminders",
    OnboardingNotificationsPreferencesScreen,
    [[reminders, false], goOn],
    notifications(true, false)
  ],
  [
    "previews off, later",
    NotificationsPreferencesScreen,
    [[previews, false]],
    profile({ push_notifications_content_type: "ANONYMOUS" })
  ],
  [
    "previews on, later",
    NotificationsPreferencesScreen,
    [[previews, true]],
    profile({ push_notifications_content_type: "FULL" })
  ],
  [
    "reminders off, later",
    NotificationsPreferencesScreen,
    [[reminders, false]],
    profile({ reminder_status: "DISABLED" })
  ],
  [
    "reminders on, later",
    NotificationsPreferencesScreen,
    [[reminders, true]],
    profile({ reminder_status: "ENABLED" })
  ],
  ["all services", OnboardingServicesPreferenceScreen, [quickConfig.title], services("AUTO")],
  [
    "services one by one, unconfirmed",
    OnboardingServicesPreferenceScreen,
    [manualConfig.title],
    undefined
  ],
  [
    "services one by one",
    OnboardingServicesPreferenceScreen,
    [manualConfig.title, confirm],
    services("MANUAL")
  ],
  ["all services, later", ServicesPreferenceScreen, [quickConfig.title], services("AUTO")],
  [
    "services one by one, later, unconfirmed",
    ServicesPreferenceScreen,
    [manualConfig.title],
    undefined
  ],
  [
    "services one by one, later",
    ServicesPreferenceScreen,
    [manualConfig.title, confirm],
    services("MANUAL")
  ],
  ["analytics", OnboardingShareDataScreen, [shareData], setMixpanelEnabled(true)],
  ["no analytics", OnboardingShareDataScreen, [dontShare, confirm], setMixpanelEnabled(false)],
  ["no analytics, later", ShareDataScreen, [dontShareData, confirm], setMixpanelEnabled(false)],
  ["no analytics, later, unconfirmed", ShareDataScreen, [dontShareData], undefined],
  [
    "no fingerprint",
    FingerprintScreen,
    [notNow],
    preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false })
  ],
  [
    "every message by e-mail",
    EmailForwardingScreen,
    [["ListItemSwitch", true]],
    profile({ is_email_enabled: true, blocked_inbox_or_channels: {} })
  ],
  [
    "no message by e-mail",
    EmailForwardingScreen,
    [["ListItemSwitch", false]],
    profile({ is_email_enabled: false })
  ],
  ["the end of the session", LogoutScreen, [], logoutRequest({ withApiCall: true })],
  [
    "the end of the account",
    RemoveAccountSuccess,
    [localeIT.profile.main.privacy.removeAccount.success.cta],
    logoutRequest({ withApiCall: true })
  ]
])("%s", async (_, Screen, pressed, sent) => {
  const dispatched = open(Screen);
  for (const one of pressed) {
    await act(async () => press(one));
  }
  expect(dispatched().filter(({ type }) => decisions.includes(type))).toEqual(sent ? [sent] : []);
});

it("the first run goes on once the profile tells of a choice whose answer got lost", async () => {
  const held = (mode: "LEGACY" | "AUTO") =>
    profileLoadSuccess({ service_preferences_settings: { mode } } as InitializedProfile);
  const { count, dispatch } = openScreen(
    { [ROUTES.ONBOARDING_SERVICES_PREFERENCE]: OnboardingServicesPreferenceScreen },
    { params: { isFirstOnboarding: true }, earlier: [held("LEGACY")] }
  );
  await act(async () => press(quickConfig.title));
  await dispatch(profileUpdatesEnded(new Error()));
  // the sheet has the other one
  const goOn = () => fireEvent.press(screen.getAllByText(confirm)[0]!);
  goOn();
  expect(count(servicesOptinCompleted)).toBe(0);

  await dispatch(profileLoadRequest(), held("AUTO"));
  goOn();
  expect(count(servicesOptinCompleted)).toBe(1);
});

it.each([
  [shareData, true],
  [confirm, false]
])("who chooses %s is heard though that can't be recorded", async (answer, isShared) => {
  jest.useFakeTimers();
  const record = jest.spyOn(analytics, "trackMixpanelSetEnabled").mockRejectedValue(new Error());
  const dispatched = open(OnboardingShareDataScreen);
  await act(async () => press(answer));
  await act(async () => jest.runAllTimers());
  expect(dispatched()).toContainEqual(setMixpanelEnabled(isShared));
  expect(record).toHaveBeenCalled();
  record.mockRestore();
  jest.useRealTimers();
});

it("the switch that is saved keeps the keyboard and the reader, the other one waits", async () => {
  // nothing else is read
  const held = { reminder_status: "ENABLED" } as InitializedProfile;
  open(NotificationsPreferencesScreen, [profileLoadSuccess(held)]);
  await act(async () => press([previews, true]));
  const isDisabled = [previews, reminders].map(
    id => screen.getByTestId(id).props.accessibilityState.disabled
  );
  expect(isDisabled).toEqual([false, true]);
});

it.each<[string, ReadonlyArray<Action>, boolean]>([
  ["nothing, as after a login", [], true],
  ["a finger", [identificationSuccess({ isBiometric: true })], true],
  ["the code", [identificationSuccess({ isBiometric: false })], false]
])(
  "who has unlocked the app by %s gives the code before fingers count",
  async (_, unlock, isAsked) => {
    const dispatched = open(FingerprintScreen, unlock);
    await act(async () => press(activate2));
    expect(biometricPrompt.get() !== undefined).toBe(!isAsked);
    const asked = dispatched().filter(identificationRequest.match);
    expect(asked.map(({ payload }) => payload.isCodeNeeded)).toEqual(isAsked ? [true] : []);
  }
);

it.each([
  ["no finger", true, ROUTES.ONBOARDING_MISSING_DEVICE_BIOMETRIC],
  ["no lock either", false, ROUTES.ONBOARDING_MISSING_DEVICE_PIN]
])(
  "who has %s left on the phone reads how to get one, instead of a button that does nothing",
  async (_, isScreenLockSet, next) => {
    const { navigation } = openScreen(
      { [ROUTES.ONBOARDING_FINGERPRINT]: FingerprintScreen, [ROUTES.ONBOARDING]: undefined },
      { earlier: [identificationSuccess({ isBiometric: false })] }
    );
    biometricState.update(state => ({ ...state, isEnrolled: false, isScreenLockSet }));
    await act(async () => press(activate2));
    expect(navigation.getCurrentRoute()?.params).toMatchObject({ screen: next });
  }
);

it.each([
  [ROUTES.PROFILE_DATA, ProfileDataScreen],
  [ROUTES.PROFILE_PREFERENCES_EMAIL_FORWARDING, EmailForwardingScreen],
  [ROUTES.PROFILE_PREFERENCES_NOTIFICATIONS, NotificationsPreferencesScreen],
  [ROUTES.PROFILE_PREFERENCES_SERVICES, ServicesPreferenceScreen]
])("%s asks for what another phone may have changed, without a veil", async (name, Screen) => {
  const held = { service_preferences_settings: { mode: "AUTO" } } as InitializedProfile;
  const { count } = openScreen({ [name]: Screen }, { earlier: [profileLoadSuccess(held)] });
  await waitFor(() => expect(count(profileLoadRequest)).toBe(1));
  expect(screen.queryByTestId("refreshIndicator")).toBeNull();
});

it("the unlock code is changed only by who knows it", async () => {
  const dispatched = open(SecurityScreen, []);
  await act(async () => press(localeIT.identification.unlockCode.reset.button_short));
  const asked = dispatched().filter(identificationRequest.match);
  expect(asked).toMatchObject([{ payload: { isCodeNeeded: true } }]);
});

it("fingers are switched on later by the code, too", async () => {
  biometricState.update(state => ({ ...state, sensor: "BIOMETRICS" }));
  const dispatched = open(SecurityScreen, [identificationSuccess({ isBiometric: true })]);
  const { title } = localeIT.profile.security.list.biometric_recognition;
  const row = await screen.findByText(title, { includeHiddenElements: true });
  await act(async () => fireEvent(row, "switchValueChange", true));
  const asked = dispatched().filter(identificationRequest.match);
  expect(asked).toMatchObject([{ payload: { isCodeNeeded: true } }]);
  expect(biometricPrompt.get()).toBeUndefined();
});

it.each([
  ["by a finger that counts", true, "match", false],
  ["by nobody else's", true, "fail", true],
  ["by anybody, once none counts any more", false, undefined, false]
] as const)("fingers are switched off %s", async (_, isPermitted, gesture, isLeft) => {
  biometricState.update(state => ({ ...state, sensor: "TOUCH_ID" }));
  if (isPermitted) {
    await mayUserActivateBiometric();
  }
  const on = preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: true });
  const dispatched = open(SecurityScreen, [on]);
  const { title } = localeIT.profile.security.list.biometric_recognition;
  const row = await screen.findByText(title, { includeHiddenElements: true });
  await act(async () => fireEvent(row, "switchValueChange", false));
  await act(async () => void (gesture && answerBiometricPrompt(gesture)));
  const saved = dispatched().filter(preferenceFingerprintIsEnabledSaveSuccess.match);
  expect(saved.map(({ payload }) => payload.isFingerprintEnabled)).toEqual(isLeft ? [] : [false]);
});

it("who accepts new terms accepts those in force, not the ones of before", async () => {
  const held = {
    accepted_tos_version: 3,
    service_preferences_settings: { mode: "AUTO" }
  } as InitializedProfile;
  const dispatched = open(OnboardingTosScreen, [profileLoadSuccess(held)]);
  await act(async () => mockPage?.onLoadEnd?.({ url: "", title: "" }));
  screen.getByText(localeIT.profile.main.privacy.privacyPolicy.updated);
  await act(async () => press(localeIT.onboarding.tos.accept));
  const { tos_version } = tosConfigSelector(rootReducer(undefined, { type: "" }));
  expect(dispatched().filter(tosAccepted.match)).toEqual([tosAccepted(tos_version)]);
});

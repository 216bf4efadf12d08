/*
 * Checks how the e-mail confirmation page behaves in a real navigator and store. The first test
 * renders the page by hand with fake timers, because it counts calls to a mocked focus function as
 * the profile changes. The others go through openFromSigning, which puts the page over a chosen
 * route and loads a profile first, then they look at the current route or the store. Profiles come
 * from profileWith, so the confirmed flag is what differs between cases.
 */
import { NavigationContainer, StackActions } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { openScreen } from "@/../tests/openScreen";
import { type InitializedProfile, ServicesPreferencesModeEnum } from "@/api/backend/profile";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { emailValidationSelector } from "@/features/onboarding/store/emailValidation";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import type { ScreenList } from "@/navigation/service/screens";
import { backHandlers } from "@/platform/backHandlers";
import { screenReader } from "@/platform/screenReader";
import { EmailValidationSendEmailScreen } from "./EmailValidationSendEmailScreen";

const Stack = createStackNavigator<ScreenList>();

const profileWith = (is_email_validated: boolean) =>
  ({
    has_profile: true,
    email: "ada@example.it",
    is_email_validated,
    service_preferences_settings: { mode: ServicesPreferencesModeEnum.AUTO }
  }) as InitializedProfile;

it("a screen reader reads on from the title when the address is confirmed", () => {
  jest.useFakeTimers();
  const focus = jest.spyOn(screenReader, "focus").mockReturnValue();
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  // Two separate acts are needed: the first flushes the effects caused by the new profile, so that
  // timers they set exist before the second moves the clock on. The 100 ms stay well below the
  // countdown's one-second interval.
  const load = (is_email_validated: boolean) => {
    act(() => {
      store.dispatch(profileLoadSuccess(profileWith(is_email_validated)));
    });
    act(() => jest.advanceTimersByTime(100));
  };
  // The profile is in the store before the first render, so the page starts out unconfirmed.
  load(false);
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name={ROUTES.ONBOARDING_EMAIL_VERIFICATION_SCREEN}
            component={EmailValidationSendEmailScreen}
            initialParams={{ isOnboarding: true }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  // Loading the same unconfirmed profile again leaves the element's key at "false true", so one
  // focus call is expected; the confirmed profile makes it "true true", mounts a new element and
  // brings the second.
  load(false);
  expect(focus).toHaveBeenCalledTimes(1);
  load(true);
  expect(focus).toHaveBeenCalledTimes(2);
  // only "Continue" leads on to the start, which waits
  expect(backHandlers.ask()).toBe(true);
});

const SigningEmailStack = () => (
  <Stack.Navigator>
    <Stack.Screen
      name={ROUTES.EMAIL_VERIFICATION_SCREEN}
      component={EmailValidationSendEmailScreen}
      initialParams={{ isKestoEditEmailFlow: true }}
    />
  </Stack.Navigator>
);

const openFromSigning = (over: keyof ScreenList, isConfirmed: boolean) =>
  openScreen(
    {
      [ROUTES.PROFILE_NAVIGATOR]: SigningEmailStack,
      [KESTO_ROUTES.MAIN]: undefined,
      [ROUTES.MAIN]: undefined
    },
    { over, earlier: [profileLoadSuccess(profileWith(isConfirmed))] }
  );

it.each([
  ["goes on", KESTO_ROUTES.MAIN],
  ["was left meanwhile, and isn't opened again", ROUTES.MAIN]
])("a signing for which the address was changed %s", (_, below) => {
  // The address is already confirmed, so "Continue" is on screen at once. Both cases expect the
  // route that lay below, which a jump to a fixed signing route would fail.
  const { navigation } = openFromSigning(below, true);
  fireEvent.press(screen.getByText(I18n.t("global.buttons.continue")));
  expect(navigation.getCurrentRoute()?.name).toBe(below);
});

it("the confirmation is looked for again after another such page has come and gone", () => {
  const { navigation, store } = openFromSigning(ROUTES.MAIN, false);
  // The pushed page takes the focus and later stops the polling as it unmounts. The flag must
  // still end up true, so the page below has to start it anew on regaining focus.
  act(() => navigation.dispatch(StackActions.push(ROUTES.PROFILE_NAVIGATOR)));
  act(() => navigation.goBack());
  expect(emailValidationSelector(store.getState()).isEmailValidationPollingRunning).toBe(true);
});

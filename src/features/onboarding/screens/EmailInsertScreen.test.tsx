import { CommonActions } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { type InitializedProfile, ServicesPreferencesModeEnum } from "@/api/backend/profile";
import { ROUTES } from "@/app/store/routes";
import { ZelvoToast } from "@/design/toasts";
import { ProfileError } from "@/features/profile/errors";
import {
  profileLoadSuccess,
  profileUpdatesEnded,
  profileUpsert
} from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { EmailInsertScreen } from "./EmailInsertScreen";

const Profile = createStackNavigator();
const ProfileStack = () => (
  <Profile.Navigator>
    <Profile.Screen name="menu">{() => null}</Profile.Screen>
    <Profile.Screen
      name={ROUTES.INSERT_EMAIL_SCREEN}
      component={EmailInsertScreen}
      initialParams={{ isOnboarding: false }}
    />
    <Profile.Screen name={ROUTES.EMAIL_VERIFICATION_SCREEN}>{() => null}</Profile.Screen>
    <Profile.Screen name="privacy">{() => null}</Profile.Screen>
  </Profile.Navigator>
);

const held = {
  has_profile: true,
  version: 1,
  email: "ada@example.it",
  is_email_validated: true,
  service_preferences_settings: { mode: ServicesPreferencesModeEnum.AUTO }
} as InitializedProfile;

/** The citizen has asked for another address, and no answer has come. */
const changeAddress = async () => {
  const { store, navigation } = openScreen(
    { [ROUTES.PROFILE_NAVIGATOR]: ProfileStack },
    { earlier: [profileLoadSuccess(held)] }
  );
  const go = (step: () => void) => act(async () => step());
  await go(() => navigation.dispatch(CommonActions.navigate(ROUTES.INSERT_EMAIL_SCREEN)));
  fireEvent.changeText(screen.getByTestId("email-insert"), "ada@example.com");
  await go(() => fireEvent.press(screen.getByText(I18n.t("global.buttons.continue"))));
  return {
    open: (name: string) => go(() => navigation.dispatch(CommonActions.navigate(name))),
    back: () => go(() => navigation.goBack()),
    succeed: (is_email_validated = false) =>
      go(() => {
        const newValue = {
          ...held,
          version: 2,
          email: "ada@example.com",
          is_email_validated
        } as InitializedProfile;
        store.dispatch(profileUpsert.success({ value: held, newValue }));
        store.dispatch(profileUpdatesEnded(undefined));
      }),
    fail: (error: Error) => go(() => store.dispatch(profileUpdatesEnded(error))),
    shown: () => navigation.getCurrentRoute()?.name
  };
};

it("can't be left while the start waits for it, though the address is confirmed meanwhile", () => {
  openScreen(
    { [ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN]: EmailInsertScreen, [ROUTES.MAIN]: undefined },
    { params: { isOnboarding: true }, over: ROUTES.MAIN, earlier: [profileLoadSuccess(held)] }
  );
  screen.getByLabelText(I18n.t("global.accessibility.contextualHelp.open.label"));
  expect(screen.queryByLabelText(I18n.t("global.buttons.back"))).toBeNull();
});

it("leads on once no other screen lies over it", async () => {
  const { open, back, succeed, shown } = await changeAddress();
  await open("privacy");
  await succeed();
  expect(shown()).toBe("privacy");
  await back();
  expect(shown()).toBe(ROUTES.EMAIL_VERIFICATION_SCREEN);
  await back();
  expect(shown()).toBe(ROUTES.INSERT_EMAIL_SCREEN);
});

it("leads on with an address that counts as confirmed at once", async () => {
  const { succeed, shown } = await changeAddress();
  await succeed(true);
  expect(shown()).toBe(ROUTES.EMAIL_VERIFICATION_SCREEN);
});

const failed = new Error("500");
const taken = new ProfileError("taken", "PROFILE_EMAIL_IS_NOT_UNIQUE_ERROR");

it.each([
  ["here", failed, "toast", "email.edit.upsert_ko"],
  ["gone", failed, "toast", "email.edit.upsert_ko"],
  ["here", taken, "alert", "email.insert.alertTitle"],
  ["gone", taken, "toast", "email.insert.alertTitle"]
] as const)(
  "tells the citizen who is %s of a failure: %s, by %s",
  async (place, error, way, text) => {
    const told: Array<unknown> = [];
    jest.spyOn(ZelvoToast, "error").mockImplementation(message => void told.push("toast", message));
    jest.spyOn(alert, "show").mockImplementation(title => void told.push("alert", title));
    const { back, fail, shown } = await changeAddress();
    if (place === "gone") {
      await back();
      expect(shown()).toBe("menu");
    }
    await fail(error);
    expect(told).toEqual([way, I18n.t(text)]);
  }
);

it.each([
  ["that the login brought is sent on as it is", false, held.email, 1],
  ["that is somebody else's is neither offered nor sent again", true, "", 0]
])("in the first run, an address %s", (_, is_email_already_taken, offered, sent) => {
  const service_preferences_settings = { mode: ServicesPreferencesModeEnum.LEGACY };
  const profile = { ...held, is_email_already_taken, service_preferences_settings };
  const { count } = openScreen(
    { [ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN]: EmailInsertScreen },
    { params: { isOnboarding: true }, earlier: [profileLoadSuccess(profile)] }
  );
  const input = screen.getByTestId("email-insert");
  expect(input.props.value).toBe(offered);
  fireEvent.changeText(input, held.email);
  fireEvent.press(screen.getByText(I18n.t("global.buttons.continue")));
  expect(count(profileUpsert.request)).toBe(sent);
});

it("a blank that the phone puts behind an address doesn't count", () => {
  const { dispatched } = openScreen(
    { [ROUTES.INSERT_EMAIL_SCREEN]: EmailInsertScreen },
    { params: { isOnboarding: false }, earlier: [profileLoadSuccess(held)] }
  );
  const input = screen.getByTestId("email-insert");
  fireEvent.changeText(input, "ada@example.com ");
  expect(input.props.value).toBe("ada@example.com");
  fireEvent.press(screen.getByText(I18n.t("global.buttons.continue")));
  expect(dispatched.find(profileUpsert.request.match)?.payload).toMatchObject({
    email: "ada@example.com"
  });
});

it.each([
  ["ada@example.it", true],
  ["Ada@example.it", true],
  // the backend mails by itself
  ["ada@example.com", false]
])("%s, given once more, has its e-mail asked for: %s", async (email, sendEmailAtFirstRender) => {
  const unconfirmed = { ...held, is_email_validated: false };
  const { dispatch, navigation } = openScreen(
    { [ROUTES.INSERT_EMAIL_SCREEN]: EmailInsertScreen, [ROUTES.PROFILE_NAVIGATOR]: undefined },
    {
      params: { isOnboarding: false, isEditingPreviouslyInsertedEmailMode: true },
      earlier: [profileLoadSuccess(unconfirmed)]
    }
  );
  fireEvent.changeText(screen.getByTestId("email-insert"), email);
  fireEvent.press(screen.getByText(I18n.t("global.buttons.continue")));
  const newValue = { ...unconfirmed, version: 2, email } as InitializedProfile;
  await dispatch(
    profileUpsert.success({ value: unconfirmed, newValue }),
    profileUpdatesEnded(undefined)
  );
  expect(navigation.getCurrentRoute()?.params).toMatchObject({
    params: { sendEmailAtFirstRender }
  });
});

import { fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { I18n, setLocale } from "@/i18n/engine";
import { alerts } from "@/platform/simulated/alerts";
import { LanguagesPreferencesScreen } from "./LanguagesPreferencesScreen";

afterEach(() => setLocale("it"));

it("marks the phone's language where none was chosen, and leads to any other", async () => {
  await setLocale("en-GB");
  openScreen({ [ROUTES.PROFILE_PREFERENCES_LANGUAGE]: LanguagesPreferencesScreen });
  const press = (name: string) => fireEvent.press(screen.getByRole("radio", { name }));
  const spoken = screen.getByRole("radio", { checked: true });
  expect(spoken).toHaveAccessibleName(I18n.t("locales.en"));
  press(I18n.t("locales.en"));
  expect(alerts.get()).toEqual([]);
  press(I18n.t("locales.it"));
  expect(alerts.get()).toMatchObject([{ title: expect.stringContaining(I18n.t("locales.it")) }]);
});

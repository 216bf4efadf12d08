import { act, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { InitializedProfile } from "@/api/backend/profile";
import { ROUTES } from "@/app/store/routes";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { EmailAlreadyTakenScreen, ValidateEmailScreen } from "./checkEmailScreens";

const profile = (email: string, is_email_already_taken: boolean) =>
  profileLoadSuccess({
    has_profile: true,
    email,
    is_email_already_taken,
    service_preferences_settings: { mode: "AUTO" }
  } as InitializedProfile);

it.each([
  ["isn't confirmed", ROUTES.CHECK_EMAIL_NOT_VERIFIED, ValidateEmailScreen, false],
  ["is somebody else's", ROUTES.CHECK_EMAIL_ALREADY_TAKEN, EmailAlreadyTakenScreen, true]
])("whose address %s is asked about the one given since", (_, route, component, isTaken) => {
  const { store } = openScreen(
    { [route]: component },
    { earlier: [profile("ada@example.it", isTaken)] }
  );
  expect(screen.getByText(/ada@example\.it/)).toBeTruthy();
  act(() => void store.dispatch(profile("ada@example.com", false)));
  expect(screen.getByText(I18n.t("email.cduScreens.validateMail.title"))).toBeTruthy();
  expect(screen.getByText(/ada@example\.com/)).toBeTruthy();
});

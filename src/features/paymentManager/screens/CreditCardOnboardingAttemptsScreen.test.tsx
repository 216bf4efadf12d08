import { act, screen } from "@testing-library/react-native";
import { initialContent, versionDocument } from "@/../backends/data/status";
import { openScreen } from "@/../tests/openScreen";
import type { VersionInfo } from "@/api/content/versions";
import { versionInfoLoadSuccess } from "@/app/status/store/versionInfoActions";
import { ROUTES } from "@/app/store/routes";
import { I18n } from "@/i18n/engine";
import { CreditCardOnboardingAttemptsScreen } from "./CreditCardOnboardingAttemptsScreen";

it("gives way to a reminder while the app is too old for payments", async () => {
  const { store } = openScreen({
    [ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN]: CreditCardOnboardingAttemptsScreen
  });
  const needs = (version: string) =>
    act(async () =>
      store.dispatch(
        versionInfoLoadSuccess({
          ...versionDocument(initialContent),
          min_app_version_tallix: { ios: version, android: version }
        } as unknown as VersionInfo)
      )
    );
  const empty = I18n.t("wallet.creditCard.onboardingAttempts.emptyTitle");
  const reminder = I18n.t("wallet.alert.titleTallixUpdateApp");
  const shown = () => [empty, reminder].map(text => screen.queryByText(text) !== null);
  expect(shown()).toEqual([true, false]);
  await needs("999.0.0");
  expect(shown()).toEqual([false, true]);
  await needs("1.0.0");
  expect(shown()).toEqual([true, false]);
});

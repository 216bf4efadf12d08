import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { initialContent, versionDocument } from "@/../backends/data/status";
import type { VersionInfo } from "@/api/content/versions";
import { rootReducer } from "@/app/root/reducer";
import { versionInfoLoadSuccess } from "@/app/status/store/versionInfoActions";
import { ROUTES } from "@/app/store/routes";
import { I18n } from "@/i18n/engine";
import type { ScreenList } from "@/navigation/service/screens";
import { CreditCardOnboardingAttemptsScreen } from "./CreditCardOnboardingAttemptsScreen";

const Stack = createStackNavigator<ScreenList>();

it("gives way to a reminder while the app is too old for payments", async () => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const needs = (version: string) =>
    act(async () =>
      store.dispatch(
        versionInfoLoadSuccess({
          ...versionDocument(initialContent),
          min_app_version_tallix: { ios: version, android: version }
        } as unknown as VersionInfo)
      )
    );
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name={ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN}
            component={CreditCardOnboardingAttemptsScreen}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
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

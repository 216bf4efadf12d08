import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import type { Card } from "@/features/bonus/api/card";
import { dodDetails } from "@/features/bonus/store/dodActions";
import { localeIT } from "@/i18n/texts/it";
import type { ScreenList } from "@/navigation/service/screens";
import { alerts } from "@/platform/simulated/alerts";
import { RemoveAccountDetails } from "./RemoveAccountDetails";

const { removeAccount } = localeIT.profile.main.privacy;
const Stack = createStackNavigator<ScreenList>();

it("waits for the youth card on a slow network, and warns who holds one", async () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  store.dispatch(dodDetails.request());
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name={ROUTES.PROFILE_REMOVE_ACCOUNT_DETAILS}
            component={RemoveAccountDetails}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  const remove = () =>
    fireEvent.press(screen.getByRole("button", { name: removeAccount.details.cta }));
  remove();
  expect([store.getState().identification.progress.kind, alerts.get()]).toEqual([
    "unidentified",
    []
  ]);
  await act(async () => void store.dispatch(dodDetails.success({ status: "ACTIVATED" } as Card)));
  remove();
  expect(alerts.get()).toMatchObject([{ title: removeAccount.alert.activeBonusTitle }]);
});

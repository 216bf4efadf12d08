import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import type { Card } from "@/features/bonus/api/card";
import { dodDetails } from "@/features/bonus/store/dodActions";
import {
  RemoveAccountMotivationEnum,
  removeAccountMotivation
} from "@/features/profile/store/profileActions";
import { localeIT } from "@/i18n/texts/it";
import type { ScreenList } from "@/navigation/service/screens";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import { identificationRequest } from "@/session/store/identificationActions";
import { RemoveAccountDetails } from "./RemoveAccountDetails";

const { removeAccount } = localeIT.profile.main.privacy;
const Stack = createStackNavigator<ScreenList>();

it("waits for the youth card on a slow network, and warns who holds one", async () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  store.dispatch(dodDetails.request());
  const dispatch = jest.spyOn(store, "dispatch");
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

  // who goes on shows by the code that the account is theirs
  pressAlertButton(removeAccount.alert.cta.continue);
  const [request] = dispatch.mock.lastCall ?? [];
  expect(request).toMatchObject({
    type: identificationRequest.type,
    payload: { isValidatingTask: true }
  });
  if (identificationRequest.match(request)) {
    request.payload.identificationSuccessData?.onSuccess();
  }
  expect(dispatch).toHaveBeenLastCalledWith(
    removeAccountMotivation({ reason: RemoveAccountMotivationEnum.UNDEFINED })
  );
});

import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { type InitializedProfile, ServicesPreferencesModeEnum } from "@/api/backend/profile";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import type { ScreenList } from "@/navigation/service/screens";
import { screenReader } from "@/platform/screenReader";
import { EmailValidationSendEmailScreen } from "./EmailValidationSendEmailScreen";

const Stack = createStackNavigator<ScreenList>();

it("a screen reader reads on from the title when the address is confirmed", () => {
  jest.useFakeTimers();
  const focus = jest.spyOn(screenReader, "focus").mockReturnValue();
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  const load = (is_email_validated: boolean) => {
    act(() => {
      const profile = {
        has_profile: true,
        email: "ada@example.it",
        is_email_validated,
        service_preferences_settings: { mode: ServicesPreferencesModeEnum.AUTO }
      };
      store.dispatch(profileLoadSuccess(profile as InitializedProfile));
    });
    act(() => jest.advanceTimersByTime(100));
  };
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
  load(false);
  expect(focus).toHaveBeenCalledTimes(1);
  load(true);
  expect(focus).toHaveBeenCalledTimes(2);
});

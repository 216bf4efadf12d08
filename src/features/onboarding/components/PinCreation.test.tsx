import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import * as O from "fp-ts/Option";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { localeIT } from "@/i18n/texts/it";
import { secureStorageFaults } from "@/platform/secureStorage";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import { getPin } from "@/session/pin";
import { PinCreation } from "./PinCreation";

const { pin, pinConfirmation } = localeIT.onboarding;
const Stack = createStackNavigator();
const Creation = () => <PinCreation isOnboarding />;

it("keeps a code that is hard to guess and was typed twice the same", async () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  render(
    <Provider store={store}>
      <NavigationContainer>
        <BottomSheetModalProvider>
          <Stack.Navigator>
            <Stack.Screen name={ROUTES.ONBOARDING_PIN} component={Creation} />
          </Stack.Navigator>
        </BottomSheetModalProvider>
      </NavigationContainer>
    </Provider>
  );
  const press = (digit: string) => fireEvent.press(screen.getByRole("button", { name: digit }));
  const type = async (code: string) => {
    for (const digit of code) {
      await act(async () => press(digit));
    }
  };
  const isTold = (title: string) => waitFor(() => expect(alerts.get()).toMatchObject([{ title }]));

  // a busy phone hands on several presses before it draws again
  await act(async () => [..."123456"].forEach(press));
  await isTold(pin.errors.invalid.title);
  await act(async () => pressAlertButton(pin.errors.invalid.cta));
  // the digits stay for a moment, as wrong ones
  await waitFor(() => expect(screen.getByTestId("pin-creation").props.value ?? "").toBe(""));

  await type("273645");
  await type("273646");
  await isTold(pinConfirmation.errors.match.title);
  expect(await getPin()).toEqual(O.none);
  await act(async () => pressAlertButton(pinConfirmation.errors.match.cta));

  // the storage refuses it once: nobody gets in without a code
  secureStorageFaults.set({ store: { code: "E", message: "full" } });
  await type("273645");
  await type("273645");
  await waitFor(() => expect(screen.getByTestId("pin-confirmation").props.value ?? "").toBe(""));
  expect(store.getState().identification.progress.kind).toBe("unidentified");
  secureStorageFaults.set({});
  await type("273645");
  await waitFor(async () => expect(await getPin()).toEqual(O.some("273645")));
});

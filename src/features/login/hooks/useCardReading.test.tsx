import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore } from "@reduxjs/toolkit";
import { act, render, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { cardLogin } from "@/features/login/cardLogin";
import { navigationRef } from "@/navigation/service/NavigationService";
import { holdCard, identityCard, isReading } from "@/platform/cardReader";
import { useCardReading } from "./useCardReading";

const Stack = createStackNavigator();
const Page = () => null;
const Reader = () => {
  useCardReading();
  return null;
};

it.each([
  [3, "PIN", 2],
  [1, "last PIN", 0],
  [0, "PIN after the last", 0]
])(
  "a card with %i tries left is asked once for a wrong %s",
  async (triesLeft, _, remainingCount) => {
    identityCard.update(card => ({ ...card, triesLeft }));
    cardLogin.begin({ ciePin: "00000000", authorizationUri: "https://idp.example/login" });
    const store = configureStore({
      reducer: rootReducer,
      middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
    });
    render(
      <Provider store={store}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator>
            <Stack.Screen name={ROUTES.CIE_CARD_READER_SCREEN} component={Reader} />
            <Stack.Screen name={ROUTES.CIE_WRONG_PIN_SCREEN} component={Page} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    );
    // nobody else can take the PIN
    expect(cardLogin.take()).toBeUndefined();
    await waitFor(() => expect(isReading.get()).toBe(true));
    // it stays at the phone
    for (let times = 0; times < 3; times++) {
      await act(() => holdCard("identityCard"));
    }
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: ROUTES.CIE_WRONG_PIN_SCREEN,
      params: { remainingCount }
    });
    expect(identityCard.get().triesLeft).toBe(remainingCount);
  }
);

import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { setDebugCurrentRouteName } from "@/app/store/debugActions";
import { ROUTES } from "@/app/store/routes";
import { isWindowSecure } from "@/platform/secureWindow";
import { FlagSecureComponent } from "./FlagSecure";

it("nothing captures the screen on which a card is typed, and any other may be captured", () => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  render(
    <Provider store={store}>
      <FlagSecureComponent />
    </Provider>
  );
  for (const route of [ROUTES.WALLET_ADD_CARD, ROUTES.WALLET_HOME]) {
    act(() => void store.dispatch(setDebugCurrentRouteName(route)));
    expect(isWindowSecure.get()).toBe(route === ROUTES.WALLET_ADD_CARD);
  }
});

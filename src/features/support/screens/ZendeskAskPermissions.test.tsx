import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import {
  getZendeskToken,
  zendeskSelectedCategory,
  zendeskStopPolling,
  zendeskSupportCompleted
} from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { zendeskKESTOCategory } from "@/features/support/ticketFields";
import type { ScreenList } from "@/navigation/service/screens";
import { isSupportDeskInstalled, supportDesk } from "@/platform/supportDesk";
import {
  idpSelected,
  loginSuccess,
  sessionInformationLoadSuccess
} from "@/session/store/authenticationActions";
import { ZendeskAskPermissions } from "./ZendeskAskPermissions";

const Stack = createStackNavigator<ScreenList>();

const matter = { assistanceForPayment: false, assistanceForCard: false, assistanceForKesto: true };

const openScreen = (...earlier: ReadonlyArray<Action>) => {
  const dispatched: Array<unknown> = [];
  const note: Middleware = () => next => action => {
    dispatched.push(action);
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  for (const action of [...earlier, zendeskSelectedCategory(zendeskKESTOCategory)]) {
    store.dispatch(action);
  }
  dispatched.length = 0;
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name={ZENDESK_ROUTES.ASK_PERMISSIONS}
            component={ZendeskAskPermissions}
            initialParams={matter}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  return { store, dispatched };
};

it.each([
  ["a mail", "Non consentire", true],
  ["a desk that closes at once", "Consenti", false]
])(
  "%s ends the polling that the request's end begins, and a second press does nothing",
  (_, button, hasDesk) => {
    isSupportDeskInstalled.set(hasDesk);
    const { dispatched } = openScreen();
    fireEvent.press(screen.getByText(button));
    fireEvent.press(screen.getByText(button));
    expect(dispatched).toEqual([zendeskSupportCompleted(), zendeskStopPolling()]);
  }
);

it("a request that begins here is the citizen's: the desk opens with their token", () => {
  isSupportDeskInstalled.set(true);
  const identify = jest.spyOn(supportDesk, "identify");
  const openTicket = jest.spyOn(supportDesk, "openTicket").mockImplementation(() => {
    expect(identify).toHaveBeenLastCalledWith({ token: "support" });
  });
  const { store, dispatched } = openScreen(
    idpSelected({ id: "posteid", name: "Poste ID", logo: "", profileUrl: "" }),
    loginSuccess({ token: "session", idp: "posteid" })
  );
  fireEvent.press(screen.getByText("Consenti"));
  expect(dispatched).toEqual([getZendeskToken.request()]);
  expect(openTicket).not.toHaveBeenCalled();
  act(() => {
    store.dispatch(sessionInformationLoadSuccess({ zendeskToken: "support" }));
    store.dispatch(getZendeskToken.success());
  });
  expect(openTicket).toHaveBeenCalledTimes(1);
});

import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import {
  zendeskSelectedCategory,
  zendeskStopPolling,
  zendeskSupportCompleted
} from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { zendeskKESTOCategory } from "@/features/support/ticketFields";
import type { ScreenList } from "@/navigation/service/screens";
import { isSupportDeskInstalled } from "@/platform/supportDesk";
import { ZendeskAskPermissions } from "./ZendeskAskPermissions";

const Stack = createStackNavigator<ScreenList>();

it.each([
  ["a mail", "Non consentire", true],
  ["a desk that closes at once", "Consenti", false]
])(
  "%s ends the polling that the request's end begins, and a second press does nothing",
  (_, button, hasDesk) => {
    isSupportDeskInstalled.set(hasDesk);
    const dispatched: Array<unknown> = [];
    const note: Middleware = () => next => action => {
      dispatched.push(action);
      return next(action);
    };
    const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
    store.dispatch(zendeskSelectedCategory(zendeskKESTOCategory));
    dispatched.length = 0;
    render(
      <Provider store={store}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen
              name={ZENDESK_ROUTES.ASK_PERMISSIONS}
              component={ZendeskAskPermissions}
              initialParams={{
                assistanceForPayment: false,
                assistanceForCard: false,
                assistanceForKesto: true
              }}
            />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    );
    fireEvent.press(screen.getByText(button));
    fireEvent.press(screen.getByText(button));
    expect(dispatched).toEqual([zendeskSupportCompleted(), zendeskStopPolling()]);
  }
);

import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { korvelActivationUpsert } from "@/features/korvel/store/korvelActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { useScreenParams } from "@/navigation/service/hooks";
import { identificationStart, identificationSuccess } from "@/session/store/identificationActions";
import { KorvelServiceCta } from "./KorvelServiceCta";

const Page = () => <KorvelServiceCta {...useScreenParams(SERVICES_ROUTES.SERVICE_DETAIL)} />;
const Stack = createStackNavigator();

it("a link that switches the notifications on does so once the citizen has unlocked", () => {
  const request = jest.fn();
  const note: Middleware = () => next => action => {
    if (korvelActivationUpsert.request.match(action)) {
      request(action.payload.value);
    }
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  store.dispatch(identificationStart("890123"));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name={SERVICES_ROUTES.SERVICE_DETAIL}
            component={Page}
            initialParams={{ serviceId: "korvel-notifiche", activate: true }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  expect(request).not.toHaveBeenCalled();
  act(() => void store.dispatch(identificationSuccess({ isBiometric: false })));
  expect(request.mock.calls).toEqual([[true]]);
});

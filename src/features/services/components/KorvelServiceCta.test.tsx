import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { korvelActivationUpsert } from "@/features/korvel/store/korvelActions";
import {
  loadServicePreference,
  type ServicePreferenceValue
} from "@/features/services/store/detailsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { useScreenParams } from "@/navigation/service/hooks";
import { identificationStart, identificationSuccess } from "@/session/store/identificationActions";
import { KorvelServiceCta } from "./KorvelServiceCta";

const Page = () => <KorvelServiceCta {...useScreenParams(SERVICES_ROUTES.SERVICE_DETAIL)} />;
const Stack = createStackNavigator();
const serviceId = "korvel-notifiche";

const open = (activate: boolean, ...before: ReadonlyArray<Action>) => {
  const request = jest.fn();
  const note: Middleware = () => next => action => {
    if (korvelActivationUpsert.request.match(action)) {
      request(action.payload.value);
    }
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  before.forEach(store.dispatch);
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name={SERVICES_ROUTES.SERVICE_DETAIL}
            component={Page}
            initialParams={{ serviceId, activate }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  return { store, request };
};

it("a link that switches the notifications on does so once the citizen has unlocked", () => {
  const { store, request } = open(true, identificationStart("890123"));
  expect(request).not.toHaveBeenCalled();
  act(() => void store.dispatch(identificationSuccess({ isBiometric: false })));
  expect(request.mock.calls).toEqual([[true]]);
});

it.each([true, false])("the button turns over whether they are on: %p", isOn => {
  const value = { inbox: isOn } as ServicePreferenceValue; // nothing else is read
  const { request } = open(
    false,
    loadServicePreference.request(serviceId),
    loadServicePreference.success({ id: serviceId, kind: "success", value })
  );
  expect(request).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole("button", { name: /attiva/i }));
  expect(request.mock.calls).toEqual([[!isOn]]);
});

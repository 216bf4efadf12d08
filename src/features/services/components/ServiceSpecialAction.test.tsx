import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import type { BackendStatus } from "@/api/content/backendStatus";
import { rootReducer } from "@/app/root/reducer";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import {
  loadServicePreference,
  type ServicePreferenceValue
} from "@/features/services/store/detailsActions";
import { I18n } from "@/i18n/engine";
import { ServiceSpecialAction } from "./ServiceSpecialAction";

const Stack = createStackNavigator();
const serviceId = "s";
const update = I18n.t("btnUpdateApp");
const activate = I18n.t("features.korvel.service.activate");

it.each([
  ["an ordinary one", undefined, true, "0.0.1", []],
  ["the legal notifications", "korvel", true, "0.0.1", [activate]],
  ["the legal notifications, in an app too old for them", "korvel", true, "999.0.0", [update]],
  ["the legal notifications, while they are off", "korvel", false, "0.0.1", []],
  ["one that this app doesn't know", "new", true, "0.0.1", [update]]
])("a service offers what it stands for: %s", (_, name, enabled, version, expected) => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const min_app_version = { android: version, ios: version };
  const config = { korvel: { enabled, min_app_version } };
  store.dispatch(backendStatusLoadSuccess({ config } as unknown as BackendStatus)); // nothing else is read
  store.dispatch(loadServicePreference.request(serviceId));
  const value = { inbox: false } as ServicePreferenceValue;
  store.dispatch(loadServicePreference.success({ id: serviceId, kind: "success", value }));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="service">
            {() => <ServiceSpecialAction serviceId={serviceId} customSpecialFlowOpt={name} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  const buttons = screen.queryAllByRole("button").map(({ props }) => props.accessibilityLabel);
  expect(buttons).toEqual(expected);
});

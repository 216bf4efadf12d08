import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { applicationInitialized } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { useEngagementScreen } from "@/features/messages/hooks/useEngagementScreen";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import { I18n } from "@/i18n/engine";
import { navigationRef } from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { SystemNotificationPermissionsScreen } from "./SystemNotificationPermissionsScreen";

const Stack = createStackNavigator<ScreenList>();
const Inbox = () => {
  useEngagementScreen();
  return null;
};

it("asks over the inbox for the permission to notify, and not again after a no", async () => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const { SYSTEM_NOTIFICATION_PERMISSIONS } = NOTIFICATIONS_ROUTES;
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ animation: "none" }}>
          <Stack.Screen name={ROUTES.MAIN} component={Inbox} />
          <Stack.Screen
            name={SYSTEM_NOTIFICATION_PERMISSIONS}
            component={SystemNotificationPermissionsScreen}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  const place = () => navigationRef.getCurrentRoute()?.name;
  expect(place()).toBe(ROUTES.MAIN);
  await act(async () => void store.dispatch(applicationInitialized({ actionsToWaitFor: [] })));
  expect(place()).toBe(SYSTEM_NOTIFICATION_PERMISSIONS);
  const no = I18n.t("notifications.modal.secondaryButton");
  await act(async () => fireEvent.press(screen.getByRole("button", { name: no })));
  expect(place()).toBe(ROUTES.MAIN);
});

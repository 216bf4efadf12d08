import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import {
  type UserDataProcessing,
  type UserDataProcessingChoice,
  UserDataProcessingChoiceEnum,
  UserDataProcessingStatusEnum
} from "@/api/backend/userData";
import { rootReducer } from "@/app/root/reducer";
import { ROUTES } from "@/app/store/routes";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing,
  upsertUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { localeIT } from "@/i18n/texts/it";
import type { ScreenList } from "@/navigation/service/screens";
import { alerts } from "@/platform/simulated/alerts";
import { DownloadProfileDataScreen } from "./DownloadProfileDataScreen";
import { PrivacyMainScreen } from "./PrivacyMainScreen";

const { DELETE, DOWNLOAD } = UserDataProcessingChoiceEnum;
const { exportData, removeAccount } = localeIT.profile.main.privacy;
const Stack = createStackNavigator<ScreenList>();

const pending = (choice: UserDataProcessingChoice): UserDataProcessing => ({
  choice,
  status: UserDataProcessingStatusEnum.PENDING,
  version: 1
});
const error = new Error("refused");
const told = () => shownToasts.get().map(({ message }) => message);

/** The menu with the backend's answers to what it asks first. */
const openMenu = async (removal?: UserDataProcessing) => {
  ZelvoToast.hideAll();
  alerts.update(() => []);
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name={ROUTES.PROFILE_PRIVACY_MAIN} component={PrivacyMainScreen} />
          <Stack.Screen name={ROUTES.PROFILE_DOWNLOAD_DATA} component={DownloadProfileDataScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  const happens = (action: Action) => act(async () => void store.dispatch(action));
  await happens(loadUserDataProcessing.success({ choice: DELETE, value: removal }));
  await happens(loadUserDataProcessing.success({ choice: DOWNLOAD }));
  return happens;
};

it("the request for a copy is checked once its own load has ended", async () => {
  const happens = await openMenu();
  fireEvent.press(screen.getByText(exportData.title));
  await happens(loadUserDataProcessing.request(DELETE));
  await happens(loadUserDataProcessing.success({ choice: DELETE, value: pending(DELETE) }));
  expect(alerts.get()).toEqual([]);
  await happens(loadUserDataProcessing.success({ choice: DOWNLOAD, value: pending(DOWNLOAD) }));
  expect(alerts.get()).toMatchObject([{ title: exportData.alert.oldRequest }]);
});

it("the screen that asks for a copy stays after a failure, and closes once the backend has the request", async () => {
  const happens = await openMenu();
  fireEvent.press(screen.getByText(exportData.title));
  await happens(loadUserDataProcessing.success({ choice: DOWNLOAD }));

  fireEvent.press(await screen.findByText(exportData.cta));
  await happens(upsertUserDataProcessing.failure({ choice: DOWNLOAD, error }));
  // the button is back, for another try
  fireEvent.press(await screen.findByText(exportData.cta));
  await happens(upsertUserDataProcessing.success(pending(DOWNLOAD)));
  await waitFor(() => expect(screen.queryByText(exportData.cta)).toBeNull());
  await screen.findByText(localeIT.profile.preferences.list.wip);
});

it.each([
  [UserDataProcessingStatusEnum.PENDING, removeAccount.alert.oldRequestSubtitle, 2],
  [UserDataProcessingStatusEnum.WIP, removeAccount.alert.runningRequestSubtitle, 1]
])("a removal that is %s offers only what can still be done", async (status, message, ways) => {
  await openMenu({ ...pending(DELETE), status });
  fireEvent.press(screen.getByText(removeAccount.title));
  expect(alerts.get()).toMatchObject([{ message, buttons: { length: ways } }]);
});

it("a withdrawn removal is gone, though it can't be read again", async () => {
  const happens = await openMenu(pending(DELETE));
  const badge = () => screen.queryByText(localeIT.profile.preferences.list.wip);
  expect(badge()).not.toBeNull();

  await happens(deleteUserDataProcessing.request(DELETE));
  await happens(deleteUserDataProcessing.success({ choice: DELETE }));
  await happens(loadUserDataProcessing.request(DELETE));
  await happens(loadUserDataProcessing.failure({ choice: DELETE, error }));
  expect([badge(), told()]).toEqual([null, []]);
});

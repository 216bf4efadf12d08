import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import {
  type UserDataProcessing,
  type UserDataProcessingChoice,
  UserDataProcessingChoiceEnum,
  UserDataProcessingStatusEnum
} from "@/api/backend/userData";
import { ROUTES } from "@/app/store/routes";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing,
  upsertUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { localeIT } from "@/i18n/texts/it";
import { navigationRef } from "@/navigation/service/NavigationService";
import { alerts } from "@/platform/simulated/alerts";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { DownloadProfileDataScreen } from "./DownloadProfileDataScreen";
import { PrivacyMainScreen } from "./PrivacyMainScreen";

const { DELETE, DOWNLOAD } = UserDataProcessingChoiceEnum;
const { exportData, removeAccount } = localeIT.profile.main.privacy;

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
  const { dispatch: happens } = openScreen({
    [ROUTES.PROFILE_PRIVACY_MAIN]: PrivacyMainScreen,
    [ROUTES.PROFILE_DOWNLOAD_DATA]: DownloadProfileDataScreen
  });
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

it.each([
  ["opens its page", loadUserDataProcessing.success({ choice: DOWNLOAD }), exportData.cta],
  [
    "tells its failure",
    loadUserDataProcessing.failure({ choice: DOWNLOAD, error }),
    exportData.error
  ]
])(
  "a press whose answer comes under the prompt for the unlock code %s after it, once",
  async (_, answer, text) => {
    const happens = await openMenu();
    const shown = () => [
      ...told(),
      ...(screen.queryByText(exportData.cta) ? [exportData.cta] : [])
    ];
    fireEvent.press(screen.getByText(exportData.title));
    await happens(identificationRequest());
    await happens(answer);
    expect(shown()).toEqual([]);
    await happens(identificationSuccess({ isBiometric: false }));
    expect(shown()).toEqual([text]);

    ZelvoToast.hideAll();
    await act(async () => navigationRef.navigate(ROUTES.PROFILE_PRIVACY_MAIN));
    await happens(identificationRequest());
    await happens(identificationSuccess({ isBiometric: false }));
    expect(shown()).toEqual([]);
  }
);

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

import { act, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { BackendStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { trialSystemActivationStatus } from "@/features/dorvan/store/trialSystem";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { I18n } from "@/i18n/engine";
import { MessageList } from "./MessageList";

const min_app_version = { android: "0.0.0", ios: "0.0.0" };
// nothing else of it matters here
const status = {
  is_alive: true,
  config: { dorvan: { enabled: true, min_app_version }, newPaymentSection: { min_app_version } }
} as unknown as BackendStatus;
// the tests' settings name no programme
const invitation = trialSystemActivationStatus.success({ trialId: "", state: "ACTIVE" } as never);
const started = startupLoadSuccess(StartupStatusEnum.AUTHENTICATED);

const Inbox = () => <MessageList category="INBOX" />;
const open = () =>
  openScreen(
    { [MESSAGES_ROUTES.MESSAGES_HOME]: Inbox, [ROUTES.SETTINGS_MAIN]: undefined },
    {
      earlier: [backendStatusLoadSuccess(status), startupLoadSuccess(StartupStatusEnum.ONBOARDING)]
    }
  );

const moved = I18n.t("settings.informativeBanner.content");
const wallet = I18n.t("features.dorvan.discovery.banner.content");
const banners = () => [moved, wallet].filter(text => screen.queryByText(text));

it("the banner above the messages changes only while nobody sees it", async () => {
  const early = open();
  expect(banners()).toEqual([moved]);
  await early.dispatch(invitation, started);
  expect(banners()).toEqual([wallet]);
  screen.unmount();

  const { dispatch, navigation } = open();
  await dispatch(started);
  await dispatch(invitation);
  expect(banners()).toEqual([moved]);
  await act(async () => navigation.navigate(ROUTES.SETTINGS_MAIN as never));
  await act(async () => navigation.goBack());
  expect(banners()).toEqual([wallet]);
});

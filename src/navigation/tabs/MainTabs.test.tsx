import { screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { I18n } from "@/i18n/engine";
import { MainTabNavigator } from "./MainTabs";

it("covers the tabs until the citizen is in, and not while a later start goes on", async () => {
  const onboarding = startupLoadSuccess(StartupStatusEnum.ONBOARDING);
  const { dispatch } = openScreen({ [ROUTES.MAIN]: MainTabNavigator }, { earlier: [onboarding] });
  const isCovered = () => screen.queryByText(I18n.t("global.remoteStates.wait")) !== null;
  expect(isCovered()).toBe(true);
  await dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  expect(isCovered()).toBe(false);
  await dispatch(onboarding);
  expect(isCovered()).toBe(false);
});

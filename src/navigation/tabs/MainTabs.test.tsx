import { act, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { InitializedProfile } from "@/api/backend/profile";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { HELD_MS } from "@/ui/hooks/useHasLasted";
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

const waiting = I18n.t("global.remoteStates.wait");

it.each([
  ["a login", StartupStatusEnum.NOT_AUTHENTICATED, "Ciao Maria!"],
  ["any other start", StartupStatusEnum.INITIAL, waiting]
])("after %s there is something to read until the next page", (_, earlier, first) => {
  jest.useFakeTimers();
  openScreen(
    { [ROUTES.MAIN]: MainTabNavigator },
    {
      earlier: [
        startupLoadSuccess(earlier),
        profileLoadSuccess({ name: "Maria" } as InitializedProfile),
        startupLoadSuccess(StartupStatusEnum.ONBOARDING)
      ]
    }
  );
  const headings = () => screen.getAllByRole("heading").map(({ props }) => props.children);
  expect(headings()).toEqual([first]);
  act(() => jest.advanceTimersByTime(HELD_MS));
  expect(headings()).toEqual([waiting]);
  jest.useRealTimers();
});

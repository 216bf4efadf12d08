import { act } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import * as analytics from "@/analytics/client";
import { ROUTES } from "@/app/store/routes";
import { WALLET_ONBOARDING_COBADGE_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { CoBadgeStartScreen } from "./CoBadgeStartScreen";

it("where the way begins is told once, not at each return", () => {
  const track = jest.spyOn(analytics, "mixpanelTrack");
  const { navigation } = openScreen({
    [WALLET_ONBOARDING_COBADGE_ROUTES.START]: CoBadgeStartScreen,
    [ROUTES.MAIN]: undefined
  });
  act(() => NavigationService.navigate(ROUTES.MAIN));
  act(() => navigation.goBack());
  expect(track.mock.calls).toEqual([
    ["WALLET_ONBOARDING_COBADGE_SCREEN_START_RESULT", { screen: "All" }]
  ]);
});

import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { startBackend } from "@/../backends/testing";
import { openScreen } from "@/../tests/openScreen";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { appState } from "@/platform/appState";
import { pressBack } from "@/platform/backButton";
import { openedLinks } from "@/platform/links";
import { DodMerchantLandingWebview } from "./DodMerchantLandingWebview";

const { DISCOUNT, LANDING_WEBVIEW } = DOD_ROUTES.DETAILS.MERCHANTS;

it("back leads through the shop's pages first, and what no phone loads opens in its browser", async () => {
  const backend = await startBackend();
  const { navigation } = openScreen(
    { [LANDING_WEBVIEW]: DodMerchantLandingWebview },
    { over: DISCOUNT, params: { landingPageUrl: `${backend.url}/config.js` } }
  );
  const page = await screen.findByTestId("shop-page");
  const tell = (canGoBack: boolean) =>
    fireEvent(page, "navigationStateChange", { url: "", title: "", loading: false, canGoBack });
  tell(true);
  act(pressBack);
  expect(appState.current()).toBe("active");
  tell(false);
  act(pressBack);
  expect(appState.current()).toBe("background");

  fireEvent(page, "loadEnd", { url: "", title: "" });
  const request = { url: "http://cinema.example/", isTopFrame: true };
  fireEvent(page, "shouldStartLoadWithRequest", request);
  await waitFor(() => expect(openedLinks.get()).toEqual([request.url]));
  expect(navigation.getCurrentRoute()?.name).toBe(LANDING_WEBVIEW);
  await backend.close();
});

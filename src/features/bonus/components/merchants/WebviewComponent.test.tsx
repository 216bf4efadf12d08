import { fireEvent, screen, waitFor } from "@testing-library/react-native";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { I18n } from "@/i18n/engine";
import { WebviewComponent } from "./WebviewComponent";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
}));

let backend: RunningBackend;
beforeEach(async () => {
  backend = await startBackend();
});
afterEach(() => backend.close());

const error = () => screen.findByText(I18n.t("wallet.errors.GENERIC_ERROR"));

it("tells the shop whence the citizen comes, again when the page is tried again", async () => {
  const path = "/shops/shop-vettore/landing";
  const uri = backend.url + path;
  backend.addFault({ path, kind: "status", status: 503, times: 1 });
  const referrer = "https://giovani.example/d1";
  const source = { uri, headers: { referer: referrer, "X-Tallix-DOD-Referer": referrer } };
  openScreen({ [ROUTES.MAIN]: () => <WebviewComponent source={source} /> });
  await error();
  expect(mockTrack.mock.calls).toEqual([
    ["DOD_LANDING_PAGE_LOAD_ERROR", expect.objectContaining({ uri, statusCode: 503 })]
  ]);
  fireEvent.press(screen.getByText(I18n.t("global.buttons.retry")));
  await waitFor(() => expect(screen.queryByTestId("refreshIndicator")).toBeNull());
  const headers = { referer: referrer, "x-tallix-dod-referer": referrer };
  expect(backend.requests(path)).toMatchObject([{ headers }, { headers, status: 200 }]);
});

it.each(["file:///data/app/keys", "javascript:alert(1)", "zelvoit://main/wallet"])(
  "never loads %s",
  async uri => {
    openScreen({ [ROUTES.MAIN]: () => <WebviewComponent source={{ uri }} /> });
    await error();
    expect(screen.queryByTestId("shop-page")).toBeNull();
  }
);

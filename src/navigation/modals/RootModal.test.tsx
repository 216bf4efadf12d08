import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, within } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { Provider } from "react-redux";
import {
  type ContentSettings,
  initialContent,
  statusDocument,
  versionDocument
} from "@/../backends/data/status";
import { BackendStatus } from "@/api/content/backendStatus";
import { VersionInfo } from "@/api/content/versions";
import { rootReducer } from "@/app/root/reducer";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { versionInfoLoadSuccess } from "@/app/status/store/versionInfoActions";
import { retryStartup, startupTransientError } from "@/app/store/startupActions";
import { I18n } from "@/i18n/engine";
import { SafeArea } from "@/platform/SafeArea";
import { changeSettings } from "@/platform/simulated/phone";
import { identificationFailure, identificationStart } from "@/session/store/identificationActions";
import { lollipopSetSupportedDevice } from "@/session/store/lollipopActions";
import { refreshTokenTransientError, retryTokenRefresh } from "@/session/store/tokenRefreshActions";
import { RootModal } from "./RootModal";

jest.mock("@/platform/Cover", () => jest.requireActual("@/platform/Cover.native"));
jest.mock("react-native-screens", () => ({ FullWindowOverlay: "full-window-overlay" }));

const decoded = <T,>(codec: t.Decoder<unknown, T>, value: unknown): T =>
  E.getOrElse<unknown, T>(() => {
    throw new Error("The document is refused");
  })(codec.decode(value));

const systemsAre = (status: ContentSettings["status"]) =>
  backendStatusLoadSuccess(
    decoded(BackendStatus, statusDocument("https://api.example", { ...initialContent, status }))
  );

/** two answers in a row, before they count as off */
const systemsOff = [systemsAre("notAlive"), systemsAre("notAlive")];
const locked = identificationStart("890123");

const dispatched: Array<unknown> = [];
const open = () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: () =>
      new Tuple<[Middleware]>(() => next => action => {
        dispatched.push(action);
        return next(action);
      })
  });
  render(
    <Provider store={store}>
      <BottomSheetModalProvider>
        <RootModal />
      </BottomSheetModalProvider>
    </Provider>
  );
  return (...actions: ReadonlyArray<Action>) => {
    for (const action of actions) {
      act(() => void store.dispatch(action));
    }
  };
};

it.each<readonly [string, ReadonlyArray<Action>, Action]>([
  [
    "start",
    [
      startupTransientError({
        kind: "GET_PROFILE_DOWN",
        getProfileRetries: 0,
        getSessionRetries: 0,
        showError: true
      })
    ],
    retryStartup()
  ],
  ["renewal of the session", [refreshTokenTransientError()], retryTokenRefresh()]
])("offers another try after a failed %s", (_, failure, another) => {
  open()(...failure);
  fireEvent.press(screen.getByText(I18n.t("global.buttons.retry")));
  expect(dispatched.at(-1)).toEqual(another);
});

it("shows the gravest of what keeps the citizen out", () => {
  const happen = open();
  const startupFailure = { kind: "GET_PROFILE_DOWN", showError: true } as const;
  const retries = { getProfileRetries: 0, getSessionRetries: 0 };
  const versions = versionDocument({ ...initialContent, appTooOld: true });
  happen(
    startupTransientError({ ...startupFailure, ...retries }),
    versionInfoLoadSuccess(decoded(VersionInfo, versions)),
    ...systemsOff,
    lollipopSetSupportedDevice(false)
  );
  const titles = {
    device: I18n.t("unsupportedDevice.title"),
    systems: I18n.t("systemsOff.title"),
    version: I18n.t("titleUpdateApp"),
    startup: I18n.t("fastLogin.userInteraction.sessionExpired.transientError.title")
  };
  const shown = () =>
    Object.entries(titles)
      .filter(([, title]) => screen.queryByText(title))
      .map(([name]) => name);

  expect(shown()).toEqual(["device"]);
  happen(lollipopSetSupportedDevice(true));
  expect(shown()).toEqual(["systems"]);
  happen(systemsAre("alive"));
  expect(shown()).toEqual(["version"]);
});

it.each<readonly [string, string, ReadonlyArray<Action>]>([
  ["the code", I18n.t("identification.unlockCode.reset.button"), [locked]],
  [
    "the wait after wrong codes",
    I18n.t("identification.fail.tooManyAttempts"),
    [locked, ...Array.from({ length: 5 }, identificationFailure)]
  ],
  ["what else keeps the citizen out", I18n.t("systemsOff.title"), systemsOff]
])("on iOS %s stands above the pages and sheets of the system", (_, title, actions) => {
  changeSettings({ os: "ios" });
  open()(...actions);
  const [overlay] = screen.UNSAFE_getAllByType("full-window-overlay" as never);
  expect(overlay && within(overlay).getByText(new RegExp(title))).toBeTruthy();
  // or what closes it may lie behind the battery's symbol
  expect(overlay?.findAllByType(SafeArea)).toHaveLength(1);
});

import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { configureStore } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react-native";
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
import { startupTransientError } from "@/app/store/startupActions";
import { I18n } from "@/i18n/engine";
import { lollipopSetSupportedDevice } from "@/session/store/lollipopActions";
import { RootModal } from "./RootModal";

const decoded = <T,>(codec: t.Decoder<unknown, T>, value: unknown): T =>
  E.getOrElse<unknown, T>(() => {
    throw new Error("The document is refused");
  })(codec.decode(value));

const systemsAre = (status: ContentSettings["status"]) =>
  backendStatusLoadSuccess(
    decoded(BackendStatus, statusDocument("https://api.example", { ...initialContent, status }))
  );

it("shows the gravest of what keeps the citizen out", () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  const startupFailure = { kind: "GET_PROFILE_DOWN", showError: true } as const;
  const retries = { getProfileRetries: 0, getSessionRetries: 0 };
  store.dispatch(startupTransientError({ ...startupFailure, ...retries }));
  const versions = versionDocument({ ...initialContent, appTooOld: true });
  store.dispatch(versionInfoLoadSuccess(decoded(VersionInfo, versions)));
  // two answers in a row, before the systems count as off
  store.dispatch(systemsAre("notAlive"));
  store.dispatch(systemsAre("notAlive"));
  store.dispatch(lollipopSetSupportedDevice(false));
  render(
    <Provider store={store}>
      <BottomSheetModalProvider>
        <RootModal />
      </BottomSheetModalProvider>
    </Provider>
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
  act(() => void store.dispatch(lollipopSetSupportedDevice(true)));
  expect(shown()).toEqual(["systems"]);
  act(() => void store.dispatch(systemsAre("alive")));
  expect(shown()).toEqual(["version"]);
});

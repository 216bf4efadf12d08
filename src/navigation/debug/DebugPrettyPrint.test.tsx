import { configureStore } from "@reduxjs/toolkit";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { setDebugModeEnabled } from "@/app/store/debugActions";
import { ZelvoToast } from "@/design/toasts";
import { files } from "@/platform/files";
import { shareSheet } from "@/platform/share";
import { DebugPrettyPrint } from "./DebugPrettyPrint";

const path = `${files.cachesDirectory}/profile.json`;

it.each([
  ["shared", true],
  ["not shared", false]
])("nothing of the debug data stays on the phone once they were %s", async (_, isShared) => {
  const store = configureStore({ reducer: rootReducer });
  store.dispatch(setDebugModeEnabled(true));
  const showError = jest.spyOn(ZelvoToast, "error").mockReturnValue(undefined as never);
  const open = jest.spyOn(shareSheet, "open").mockImplementation(async () => {
    expect(await files.readText(path)).toBe('{\n  "email": "maria@example.it"\n}');
    if (!isShared) {
      throw new Error("No app takes it");
    }
    return { success: true, message: "" };
  });
  render(
    <Provider store={store}>
      <DebugPrettyPrint title="profile" data={{ email: "maria@example.it" }} />
    </Provider>
  );
  fireEvent.press(screen.getByLabelText("share"));
  await waitFor(() => expect(open).toHaveBeenCalled());
  await waitFor(async () => expect(await files.exists(path)).toBe(false));
  expect(showError).toHaveBeenCalledTimes(isShared ? 0 : 1);
  jest.restoreAllMocks();
});

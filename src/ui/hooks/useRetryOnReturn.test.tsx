import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { applicationChangeState } from "@/app/store/applicationActions";
import { changeSettings } from "@/platform/simulated/phone";
import { useRetryOnReturn } from "./useRetryOnReturn";

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

it("tries a few times after the first failure, and after each return of the citizen or the network", async () => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const move = (state: "active" | "background") =>
    act(async () => void store.dispatch(applicationChangeState(state)));
  const retry = jest.fn();
  await move("active");
  const { rerender } = renderHook((hasFailed: boolean) => useRetryOnReturn(hasFailed, retry), {
    initialProps: false,
    wrapper: ({ children }: { children: React.ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    )
  });
  /** how often it is tried in a minute while each try is refused */
  const tries = async () => {
    for (let second = 0; second < 60; second++) {
      const before = retry.mock.calls.length;
      await act(() => jest.advanceTimersByTimeAsync(1000));
      if (retry.mock.calls.length > before) {
        rerender(false);
        rerender(true);
      }
    }
    return retry.mock.calls.splice(0).length;
  };
  rerender(true);
  expect(await tries()).toBe(3);

  await move("background");
  expect(await tries()).toBe(0);
  await move("active");
  rerender(false);
  rerender(true);
  expect(await tries()).toBe(3);

  await act(async () => {
    changeSettings({ isOnline: false });
    changeSettings({ isOnline: true });
  });
  rerender(false);
  rerender(true);
  expect(await tries()).toBe(3);
});

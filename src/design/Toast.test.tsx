import { act, render, screen } from "@testing-library/react-native";
import { ToastProvider } from "./Toast";
import { ZelvoToast } from "./toasts";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it("shows a toast raised before its layer for its whole time", () => {
  ZelvoToast.error("No network");
  act(() => jest.advanceTimersByTime(60_000));
  render(<ToastProvider />);
  expect(screen.getByText("No network")).toBeTruthy();
  act(() => jest.advanceTimersByTime(4900));
  expect(screen.getByText("No network")).toBeTruthy();
  act(() => jest.advanceTimersByTime(200));
  expect(screen.queryByText("No network")).toBeNull();
});

import { act, render, screen } from "@testing-library/react-native";
import { screenReader } from "@/platform/screenReader";
import { ToastProvider } from "./Toast";
import { holdToasts, ZelvoToast } from "./toasts";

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

it("neither shows nor announces a toast that is held, and then gives it its whole time", () => {
  const announce = jest.spyOn(screenReader, "announce");
  render(<ToastProvider />);
  act(() => {
    holdToasts(true);
    ZelvoToast.success("Removed");
  });
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.queryByText("Removed")).toBeNull();
  expect(announce).not.toHaveBeenCalled();
  act(() => holdToasts(false));
  act(() => jest.advanceTimersByTime(4900));
  expect(screen.getByText("Removed")).toBeTruthy();
  expect(announce).toHaveBeenCalledTimes(1);
});

import { act, render, screen } from "@testing-library/react-native";
import { screenReader } from "@/platform/screenReader";
import { ToastProvider } from "./Toast";
import { toastPlace } from "./toastPlace";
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

const measured = { height: 48, titleEnd: 0, top: 24 };
const highSheet = { start: 60, titleEnd: 132 };

it.each([
  ["the header", {}, measured, 88],
  ["a title below it", {}, { ...measured, titleEnd: 150 }, 158],
  ["a header that an alert pushes down", { alert: { end: 90 } }, measured, 154],
  ["the title of a sheet up to the phone's edge", { sheet: highSheet }, measured, 140],
  ["a low sheet, above which they fit", { sheet: { start: 88, titleEnd: 160 } }, measured, 32]
])("toasts leave free %s", (_, front, heights, top) => {
  expect(toastPlace.topOf(front, heights)).toBe(top);
});

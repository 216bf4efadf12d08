import { NavigationContext } from "@react-navigation/native";
import { act, render, screen } from "@testing-library/react-native";
import { View } from "react-native";
import { screenReader } from "@/platform/screenReader";
import { ButtonSolid } from "./Button";
import { ToastProvider } from "./Toast";
import { toastPlace } from "./toastPlace";
import { holdToasts, ZelvoToast } from "./toasts";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  ZelvoToast.hideAll();
  jest.useRealTimers();
});

it("shows a toast raised before its layer for its whole time", () => {
  ZelvoToast.error("No network");
  act(() => jest.advanceTimersByTime(60_000));
  render(<ToastProvider />);
  expect(screen.getByText("No network")).toBeTruthy();
  act(() => jest.advanceTimersByTime(3900));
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
  act(() => jest.advanceTimersByTime(3900));
  expect(screen.getByText("Removed")).toBeTruthy();
  expect(announce).toHaveBeenCalledTimes(1);
});

it("shows two at once, and the next for its whole time after them", () => {
  render(<ToastProvider />);
  act(() => ["First", "Second", "Third"].forEach(ZelvoToast.info));
  expect(screen.getByText("Second")).toBeTruthy();
  expect(screen.queryByText("Third")).toBeNull();
  act(() => jest.advanceTimersByTime(4100));
  expect(screen.queryByText("Second")).toBeNull();
  act(() => jest.advanceTimersByTime(3800));
  expect(screen.getByText("Third")).toBeTruthy();
});

it("minds the buttons of the screen in front, not of those below it", () => {
  const screenOf = (label: string, isInFront: boolean) => (
    <NavigationContext value={{ isFocused: () => isInFront } as never}>
      <ButtonSolid label={label} onPress={jest.fn()} />
    </NavigationContext>
  );
  jest.mocked(View.prototype.measureInWindow).mockImplementation(report => report(0, 500, 300, 48));
  render(
    <>
      {screenOf("Below", false)}
      {screenOf("In front", true)}
    </>
  );
  const tell = jest.fn();
  toastPlace.measureControls(390, tell);
  expect(tell.mock.calls).toEqual([[[{ start: 500, end: 548 }]]]);

  // on the page beside this one
  jest.mocked(View.prototype.measureInWindow).mockImplementation(report => report(390, 0, 300, 48));
  toastPlace.measureControls(390, tell);
  expect(tell).toHaveBeenLastCalledWith([]);
});

const room = { height: 48, start: 24, end: 568, controls: [] };
const bar = { start: 500, end: 568 };
const button = { start: 430, end: 478 };

it.each([
  ["above the phone's own bar or keyboard", {}, 560],
  ["above a bar", { controls: [bar] }, 492],
  ["above all buttons that leave no room between them", { controls: [button, bar] }, 422],
  ["below a button that does", { controls: [{ start: 380, end: 428 }, bar] }, 492],
  ["where a hidden bar was", { controls: [{ start: 560, end: 560 }] }, 560],
  ["on the phone, whatever fills it", { controls: [{ start: 60, end: 568 }] }, 80],
  ["above a low sheet", { controls: [bar], sheet: { start: 88, titleEnd: 160 } }, 80],
  ["below the title of a high sheet", { sheet: { start: 60, titleEnd: 132 } }, 188]
])("toasts stand %s", (_, front, end) => {
  expect(toastPlace.endOf({ ...room, ...front })).toBe(end);
});

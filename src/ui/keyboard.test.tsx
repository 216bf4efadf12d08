import { act, fireEvent, render, screen } from "@testing-library/react-native";
import {
  Keyboard,
  type KeyboardEvent,
  type KeyboardEventName,
  StyleSheet,
  View
} from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { changeSettings } from "@/platform/simulated/phone";
import { AboveKeyboard } from "./keyboard";

const WINDOW = 800;
const HEADER = 100;
const KEYBOARD = 300;

const frame = { height: 0 };
beforeEach(() => {
  frame.height = WINDOW - HEADER;
  jest
    .mocked(View.prototype.measureInWindow)
    .mockImplementation(report => report(0, HEADER, 390, frame.height));
});

const addListener = jest.spyOn(Keyboard, "addListener");
const tell = (name: KeyboardEventName) => {
  const endCoordinates = { screenX: 0, screenY: WINDOW - KEYBOARD, width: 390, height: KEYBOARD };
  const event: KeyboardEvent = { duration: 0, easing: "keyboard", endCoordinates };
  const listener = addListener.mock.calls.findLast(([heard]) => heard === name)?.[1];
  act(() => listener?.(event));
};
const leftEmpty = () =>
  StyleSheet.flatten(screen.getByTestId("content").parent?.parent?.props.style).paddingBottom;

it.each([
  ["android", "keyboardDidShow", "keyboardDidHide"],
  ["ios", "keyboardWillShow", "keyboardWillHide"]
] as const)("ends right above the keyboard on %s", (os, shown, hidden) => {
  changeSettings({ os });
  render(
    <AboveKeyboard>
      <View testID="content" />
    </AboveKeyboard>
  );
  tell(shown);
  expect(leftEmpty()).toBe(KEYBOARD);
  // the phone has made the window smaller by itself
  frame.height -= KEYBOARD;
  fireEvent(screen.getByTestId("content"), "layout", {});
  expect(leftEmpty()).toBe(0);
  frame.height += KEYBOARD;
  tell(hidden);
  expect(leftEmpty()).toBe(0);
});

it("ends there, too, if the page still grew into its place as the keyboard came up", () => {
  jest.useFakeTimers();
  changeSettings({ os: "android" });
  render(
    <AboveKeyboard>
      <View testID="content" />
    </AboveKeyboard>
  );
  frame.height -= 50;
  tell("keyboardDidShow");
  frame.height += 50;
  act(() => jest.runOnlyPendingTimers());
  expect(leftEmpty()).toBe(KEYBOARD);
  jest.useRealTimers();
});

it.each([
  ["a footer, which keeps clear of it", true, 0],
  ["nothing", false, 40]
])("without a keyboard leaves the phone's lower edge to %s", (_, hasFooter, empty) => {
  changeSettings({ os: "ios" });
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 0, right: 0, bottom: 40, left: 0 }}>
      <AboveKeyboard hasFooter={hasFooter}>
        <View testID="content" />
      </AboveKeyboard>
    </SafeAreaInsetsContext.Provider>
  );
  expect(leftEmpty()).toBe(empty);
});

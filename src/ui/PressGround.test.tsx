import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { BlockButtons } from "@/design/BlockButtons";
import { NumberPad } from "@/design/NumberPad";
import { restPressedSpot } from "@/design/singlePress";
import { screenReaderState } from "@/platform/screenReader";
import { PressGround } from "./PressGround";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
});

const place = { pageX: 100, pageY: 700 };
const covered = () => screen.queryByTestId("RestingSpot") !== null;

/** A finger on the button, wherever that stands: it meets what lies over it. */
const press = (name: string) => {
  screen.root.props.onStartShouldSetResponderCapture({ nativeEvent: place });
  if (!covered()) {
    fireEvent.press(screen.getByRole("button", { name }));
  }
};

const Steps = ({ onSign }: { onSign: () => void }) => {
  const [hasRead, setHasRead] = useState(false);
  return (
    <BlockButtons
      type="SingleButton"
      primary={
        hasRead
          ? { type: "Solid", buttonProps: { label: "Sign", onPress: onSign } }
          : { type: "Outline", buttonProps: { label: "Read", onPress: () => setHasRead(true) } }
      }
    />
  );
};

it("a hasty second press doesn't reach the button that has taken the place of the first", () => {
  const sign = jest.fn();
  render(
    <PressGround>
      <Steps onSign={sign} />
    </PressGround>
  );
  press("Read");
  press("Sign");
  expect(sign).not.toHaveBeenCalled();
  expect(screen.getByTestId("RestingSpot")).toHaveStyle({ left: 56, top: 656 });
  act(() => jest.advanceTimersByTime(400));
  press("Sign");
  expect(sign).toHaveBeenCalledTimes(1);
});

it("holds off nobody who types a code, or presses by a screen reader", async () => {
  render(
    <PressGround>
      <NumberPad onNumberPress={() => undefined} />
    </PressGround>
  );
  const change = () => act(async () => restPressedSpot());
  // the touch passes the ground first, then the pad
  const touch = () => {
    for (const view of screen.root.findAll(
      ({ type, props }) => typeof type === "string" && props.onStartShouldSetResponderCapture
    )) {
      view.props.onStartShouldSetResponderCapture({ nativeEvent: place });
    }
  };
  touch();
  await change();
  expect(covered()).toBe(false);

  screen.root.props.onStartShouldSetResponderCapture({ nativeEvent: place });
  await change();
  expect(covered()).toBe(true);
  await act(async () => screenReaderState.set({ isEnabled: true }));
  expect(covered()).toBe(false);
});

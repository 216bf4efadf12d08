import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { BlockButtons } from "@/design/BlockButtons";
import { ButtonOutline } from "@/design/Button";
import { NativeSwitch } from "@/design/NativeSwitch";
import { NumberPad } from "@/design/NumberPad";
import { backButton } from "@/platform/backButton";
import { expectUnseenPress, HASTE_MS, restPressedSpot } from "@/platform/hastyPresses";
import { screenReaderState } from "@/platform/screenReader";
import { PressGround } from "./PressGround";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
});

/** Whether a finger that comes down there presses anything. */
const touches = (pageX = 100, pageY = 700) => {
  const stopPropagation = jest.fn();
  const event = { nativeEvent: { pageX, pageY }, stopPropagation };
  // claimed by the ground, a touch couldn't scroll
  expect(screen.root.props.onStartShouldSetResponderCapture(event)).toBe(false);
  return stopPropagation.mock.calls.length === 0;
};

const press = (name: string) => touches() && fireEvent.press(screen.getByRole("button", { name }));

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
  // as far as a finger strays, and not to the next tab of a narrow phone
  expect([touches(120, 710), touches(163)]).toEqual([false, true]);
  act(() => jest.advanceTimersByTime(HASTE_MS));
  press("Sign");
  expect(sign).toHaveBeenCalledTimes(1);
});

it("of presses that a busy phone hands on at once, the first one counts", () => {
  const back = jest.fn();
  render(
    <PressGround>
      <ButtonOutline label="Back" onPress={back} />
    </PressGround>
  );
  const tap = () => {
    press("Back");
    fireEvent(screen.root, "touchEnd");
  };
  const draw = () => act(() => jest.advanceTimersByTime(1));
  tap();
  draw();
  tap();
  expect(back).toHaveBeenCalledTimes(2);
  draw();
  tap();
  tap();
  expect(back).toHaveBeenCalledTimes(3);
  draw();
  tap();
  expect(back).toHaveBeenCalledTimes(4);
});

it("a finger that drums presses nothing of what it has brought until it stops", () => {
  render(<PressGround>{null}</PressGround>);
  const drum = () => {
    act(() => jest.advanceTimersByTime(250));
    return touches();
  };
  touches();
  restPressedSpot();
  expect([drum(), drum(), drum(), drum()]).toEqual([false, false, false, false]);
  act(() => jest.advanceTimersByTime(HASTE_MS));
  expect(touches()).toBe(true);

  // where the whole screen rests, it doesn't do so for longer
  expectUnseenPress();
  restPressedSpot();
  expect([drum(), drum()]).toEqual([false, true]);
});

it("a hasty second press doesn't turn a switch that has come, which the phone itself moves", () => {
  const onValueChange = jest.fn();
  render(
    <PressGround>
      <NativeSwitch testID="switch" value={false} onValueChange={onValueChange} />
    </PressGround>
  );
  const turn = () => fireEvent(screen.getByTestId("switch"), "valueChange", true);
  touches();
  restPressedSpot();
  touches();
  turn();
  expect(onValueChange).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(HASTE_MS));
  touches();
  turn();
  expect(onValueChange).toHaveBeenCalledWith(true);
});

it("only a change that soon follows a press is taken for its own", () => {
  render(<PressGround>{null}</PressGround>);
  touches();
  act(() => jest.advanceTimersByTime(3100));
  restPressedSpot();
  expect(touches()).toBe(true);

  // somewhere on the screen: one change answers to it, not those that follow
  expectUnseenPress();
  restPressedSpot();
  expect(touches(10, 10)).toBe(false);
  act(() => jest.advanceTimersByTime(HASTE_MS));
  restPressedSpot();
  expect(touches(10, 10)).toBe(true);
});

it("holds off nobody who types a code, or presses by a screen reader", async () => {
  const pad = <NumberPad onNumberPress={() => undefined} />;
  render(<PressGround>{pad}</PressGround>);
  const change = () => act(async () => restPressedSpot());
  touches();
  await change();
  expect(touches()).toBe(true);

  screen.rerender(<PressGround>{null}</PressGround>);
  expect(touches()).toBe(false);
  await act(async () => screenReaderState.set({ isEnabled: true }));
  expect(touches()).toBe(true);
  await act(async () => screenReaderState.set({ isEnabled: false }));
});

it("VoiceOver's gesture for back does what the phone's control would", () => {
  const leave = jest.fn(() => true);
  render(<PressGround>{null}</PressGround>);
  const stop = backButton.onPress(leave);
  fireEvent(screen.root, "accessibilityEscape");
  expect(leave).toHaveBeenCalledTimes(1);
  stop();
});

import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { BlockButtons } from "./BlockButtons";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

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
  render(<Steps onSign={sign} />);
  const press = () => fireEvent.press(screen.getByRole("button"));
  press();
  press();
  expect(sign).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(400));
  press();
  expect(sign).toHaveBeenCalledTimes(1);
});

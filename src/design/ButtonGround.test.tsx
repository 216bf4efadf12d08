import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { ButtonOutline, ButtonSolid } from "./Button";
import { ButtonGround } from "./ButtonGround";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const Screens = () => {
  const [isNext, setIsNext] = useState(false);
  return (
    <>
      <ButtonSolid label="Continue" onPress={() => setIsNext(true)} />
      {isNext && <ButtonSolid label="Pay" onPress={() => undefined} />}
      {isNext && <ButtonOutline label="Close" onPress={() => undefined} />}
    </>
  );
};

it("a hasty second press reaches no button but the one that was pressed", () => {
  render(
    <ButtonGround>
      <Screens />
    </ButtonGround>
  );
  const outOfReach = () =>
    ["Continue", "Pay", "Close"].filter(
      name => screen.getByRole("button", { name }).props.style.at?.(-1)?.pointerEvents === "none"
    );
  fireEvent.press(screen.getByRole("button"));
  expect(outOfReach()).toEqual(["Pay", "Close"]);
  act(() => jest.advanceTimersByTime(400));
  expect(outOfReach()).toEqual([]);
});

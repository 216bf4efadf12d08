import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { ButtonSolid } from "./Button";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it("acts once for a hasty double press, never while it is loading, and again afterwards", () => {
  const pay = jest.fn();
  const button = (loading: boolean) => <ButtonSolid label="Pay" loading={loading} onPress={pay} />;
  const press = () => fireEvent.press(screen.getByRole("button", { name: "Pay" }));
  render(button(false));
  press();
  press();
  expect(pay).toHaveBeenCalledTimes(1);

  screen.rerender(button(true));
  act(() => jest.advanceTimersByTime(1000));
  press();
  expect(pay).toHaveBeenCalledTimes(1);
  expect(screen.getByRole("button", { name: "Pay", busy: true, disabled: true })).toBeTruthy();

  screen.rerender(button(false));
  press();
  expect(pay).toHaveBeenCalledTimes(2);
});

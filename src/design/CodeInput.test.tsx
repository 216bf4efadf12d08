import { fireEvent, render, screen } from "@testing-library/react-native";
import { announcements } from "@/platform/screenReader";
import { CodeInput, OTPInput } from "./CodeInput";

test("a completed code is checked once, however often it is drawn and whatever is typed after it", () => {
  const tried: Array<string> = [];
  // a new callback on each draw, as screens make them
  const show = (value: string) => (
    <CodeInput
      length={6}
      value={value}
      onValidate={code => {
        tried.push(code);
        return false;
      }}
    />
  );
  render(show(""));
  for (const value of ["1", "12", "123", "1234", "12345", "123456", "123456", "1234567"]) {
    screen.rerender(show(value));
    screen.rerender(show(value));
  }
  expect(tried).toEqual(["123456"]);

  screen.rerender(show(""));
  // seven presses before the screen is drawn again
  screen.rerender(show("7654321"));
  expect(tried).toEqual(["123456", "765432"]);
});

test("a reader hears how many digits are in after each key, and none of the digits", () => {
  const show = (value: string) => <CodeInput length={6} value={value} onValidate={() => false} />;
  render(show(""));
  const heard = (value: string) => {
    announcements.update(() => []);
    screen.rerender(show(value));
    return announcements.get().map(({ text }) => text);
  };
  expect(["7", "75", "7", "", "7", "75"].map(heard)).toEqual(
    [1, 2, 1, 0, 1, 2].map(count => [
      `Hai inserito ${count} ${count === 1 ? "cifra" : "cifre"} su 6`
    ])
  );
  expect(heard("")).toEqual([]);
  screen.getByLabelText("Hai inserito 0 cifre su 6");
});

test("a code pasted in groups keeps all its digits, and one that is too long gives none", () => {
  const onValueChange = jest.fn();
  render(<OTPInput testID="pin" length={8} value="" onValueChange={onValueChange} />);
  const field = screen.getByTestId("pin");
  // a phone cuts what is longer than the field takes
  fireEvent.changeText(field, "1234 5678".slice(0, field.props.maxLength));
  fireEvent.changeText(field, "987654321");
  expect(onValueChange.mock.calls).toEqual([["12345678"]]);
});

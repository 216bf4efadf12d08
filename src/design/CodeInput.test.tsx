import { render, screen } from "@testing-library/react-native";
import { CodeInput } from "./CodeInput";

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

import { fireEvent, render, screen } from "@testing-library/react-native";
import { TextInput, TextInputPassword, TextInputValidation } from "./TextInput";

it("a card's number is written in groups, and handed on without them", () => {
  const typed: Array<string> = [];
  const card = (value: string) => (
    <TextInput
      placeholder="Carta"
      inputType="credit-card"
      value={value}
      onChangeText={next => {
        typed.push(next);
        screen.rerender(card(next));
      }}
    />
  );
  render(card(""));
  const field = screen.getByLabelText("Carta");
  const shown = ["4000", "40001", "4000 1234-56789010", "4000 "].map(text => {
    fireEvent.changeText(field, text);
    return field.props.value;
  });
  expect(shown).toEqual(["4000", "4000 1", "4000 1234 5678 9010", "4000"]);
  expect(typed).toEqual(["4000", "40001", "4000123456789010", "4000"]);
});

it("an error takes the place of the help below the field", () => {
  const show = (isTried: boolean) => (
    <TextInputValidation
      placeholder="Nome"
      bottomMessage="Almeno 3 caratteri"
      errorMessage="Troppo corto"
      isTried={isTried}
      onValidate={({ length }) => length > 2}
      value="Al"
      onChangeText={() => undefined}
    />
  );
  render(show(false));
  expect(screen.getByText("Almeno 3 caratteri")).toBeVisible();
  screen.rerender(show(true));
  expect(screen.queryByText("Almeno 3 caratteri")).toBeNull();
  expect(screen.getByText("Troppo corto")).toBeVisible();
});

it("a password can be read while its switch is on", () => {
  render(
    <TextInputPassword placeholder="Password" value="segreta" onChangeText={() => undefined} />
  );
  const isMasked = () => screen.getByLabelText("Password").props.secureTextEntry;
  const states = [isMasked()];
  for (const _ of "12") {
    fireEvent.press(screen.getByRole("switch"));
    states.push(isMasked());
  }
  expect(states).toEqual([true, false, true]);
});

import { fireEvent, render, screen } from "@testing-library/react-native";
import { ListItemSwitch } from "./listItems/ListItemSwitch";
import { CheckboxLabel } from "./Selection";

it("a tick reports the opposite of what is shown, also after its caller changed it", () => {
  const onValueChange = jest.fn();
  const show = (checked?: boolean) => (
    <CheckboxLabel label="Accetto" checked={checked} onValueChange={onValueChange} />
  );
  const press = () => fireEvent.press(screen.getByRole("checkbox"));
  render(show(false));
  screen.rerender(show(true));
  press();
  screen.rerender(show(false));
  press();
  screen.rerender(show());
  press();
  expect(onValueChange.mock.calls).toEqual([[false], [true], [false]]);
});

it("a switch stays where the reader is while its change is saved, and changes nothing more", () => {
  const onChange = jest.fn();
  const show = (isLoading: boolean) => (
    <ListItemSwitch label="Messaggi" value isLoading={isLoading} onSwitchValueChange={onChange} />
  );
  render(show(false));
  const before = screen.getByLabelText("Messaggi");
  screen.rerender(show(true));
  expect(screen.getByLabelText("Messaggi")).toBe(before);
  expect(before).toBeBusy();
  fireEvent(before, "valueChange", false);
  expect(onChange).not.toHaveBeenCalled();
});

it.each([false, true])("the link of a row leads on unless it is disabled: %s", disabled => {
  const onPress = jest.fn();
  render(
    <ListItemSwitch label="Anteprima" disabled={disabled} action={{ label: "Perché?", onPress }} />
  );
  expect(screen.getByText("Perché?").props.onPress === undefined).toBe(disabled);
});

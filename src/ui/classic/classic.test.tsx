/*
 * Checks the behaviour of the older components that is easiest to break by accident: what a mask
 * keeps, when callbacks fire and with what, and what is shown for values at the edge of a range.
 * Most of it works through rendered elements and spies, while `applyMask` is called directly. Each
 * test builds its own tree and mocks, so none depends on the order in which they run.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions
} from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { StyleSheet, Switch, View } from "react-native";
import * as pot from "@/core/pot";
import { CustomBadge } from "./badges";
import { CheckBox, RemoteSwitch } from "./controls";
import { DodDiscountValueBox } from "./infoBlocks";
import { LabelledItem } from "./LabelledItem";
import { ListItemComponent } from "./ListItemComponent";
import { applyMask } from "./MaskedTextInput";
import { H3, H4 } from "./Text";

// The first two rows are a pair: the gap is written along with the fifth digit, and a text of four
// digits ends without it, so that deleting isn't undone. In "1x2-31999" the "x" and the "-" are
// skipped, and the last three digits find no place left.
it.each([
  ["42424", "9999 9999", "4242 4"],
  ["4242 ", "9999 9999", "4242"],
  ["12/", "99/99", "12"],
  ["1x2-31999", "99/99", "12/31"],
  ["IT60 X054", "AA99A9999", "IT60X054"]
])("writes %j into the mask %j as %j", (text, mask, masked) => {
  expect(applyMask(text, mask)).toBe(masked);
});

// "12345" is masked to "1234 5" first, and the raw value is then made from that, not from what was
// typed.
it("gives the masked and the raw text of an entry", () => {
  const onChangeText = jest.fn();
  render(
    <LabelledItem
      testID="pan"
      inputMaskProps={{
        mask: "9999 9999",
        // Replaces the first space only, which is enough for a mask with a single gap.
        getRawValue: masked => masked.replace(" ", ""),
        includeRawValueInChangeText: true,
        onChangeText
      }}
    />
  );
  fireEvent.changeText(screen.getByTestId("panInputMask"), "12345");
  expect(onChangeText).toHaveBeenCalledWith("1234 5", "12345");
});

it("a field that listens for the navigation acts when its screen is covered, not when it is redrawn", () => {
  const Stack = createStackNavigator<{ search: undefined; details: undefined }>();
  const navigation = createNavigationContainerRef<{ search: undefined; details: undefined }>();
  // Same tree with another handler, so a rerender changes nothing but `close`.
  const app = (close: () => void) => (
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: "none" }}>
        <Stack.Screen name="search">
          {() => <LabelledItem hasNavigationEvents onPress={close} inputProps={{}} />}
        </Stack.Screen>
        <Stack.Screen name="details" component={View} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  const first = jest.fn();
  const latest = jest.fn();
  render(app(first));
  // The new handler arrives while the screen is still in front; this alone must not call it.
  screen.rerender(app(latest));
  expect(latest).not.toHaveBeenCalled();
  // Pushing covers the search screen without unmounting it. The latest handler has to run, once,
  // and not the one from the first render.
  act(() => navigation.dispatch(StackActions.push("details")));
  expect(first).not.toHaveBeenCalled();
  expect(latest).toHaveBeenCalledTimes(1);
});

it("a remote switch can be flipped only while its value is known and at rest", () => {
  const flip = jest.fn();
  const retry = jest.fn();
  // Mounts a new switch for each state, and `screen` then refers to the last one rendered.
  const show = (value: pot.Pot<boolean, string>) =>
    render(<RemoteSwitch value={value} onValueChange={flip} onRetry={retry} testID="pay" />);

  // A failed change keeps the known value, so the switch shows false and can be tried again.
  show(pot.someError(false, "refused"));
  expect(screen.UNSAFE_getByType(Switch).props).toMatchObject({ value: false });
  fireEvent(screen.UNSAFE_getByType(Switch), "valueChange", true);
  expect(flip).toHaveBeenCalledWith(true);

  // While an update runs, the value on its way is shown, true rather than the old false, and the
  // switch is locked.
  show(pot.someUpdating(false, true));
  expect(screen.UNSAFE_getByType(Switch).props).toMatchObject({ value: true, disabled: true });

  // With no value at all there is nothing to flip, and a retry button stands there instead.
  show(pot.noneError("offline"));
  fireEvent.press(screen.getByRole("button", { name: "Riprova" }));
  expect(retry).toHaveBeenCalledTimes(1);

  // Loading hides the switch even though an earlier value is known.
  show(pot.someLoading(true));
  expect(screen.UNSAFE_queryByType(Switch)).toBeNull();
});

it("whoever presses a row with a switch flips it", () => {
  const flip = jest.fn();
  // `switchValue` stays false throughout, so a flip always asks for true.
  const row = (isOff: boolean) => (
    <ListItemComponent
      isLongPressEnabled
      title="Dichiaro di essere maggiorenne"
      accessibilityRole="switch"
      switchValue={false}
      switchDisabled={isOff}
      onSwitchValueChanged={flip}
    />
  );
  render(row(false));
  fireEvent.press(screen.getByRole("switch"));
  screen.rerender(row(true));
  fireEvent.press(screen.getByRole("switch"));
  // Compares the whole list of calls: one from the enabled row, and none added by the press on the
  // disabled one.
  expect(flip.mock.calls).toEqual([[true]]);
});

// `checked` is true in both renders. A box that followed the prop would report false twice; one
// that keeps its own state reports false, then true.
it("a check box starts as told and keeps its own state from there", () => {
  const onValueChange = jest.fn();
  render(<CheckBox checked onValueChange={onValueChange} />);
  const press = () => fireEvent.press(screen.getByTestId("RawCheckbox"));
  press();
  screen.rerender(<CheckBox checked onValueChange={onValueChange} />);
  press();
  expect(onValueChange.mock.calls).toEqual([[false], [true]]);
});

// Both sides of each limit: 99 is still written out and 100 is not; a discount of 0 is shown,
// while 100 and the fraction 12.5 become dashes.
it.each([
  [<CustomBadge key="" badgeValue={99} />, "99"],
  [<CustomBadge key="" badgeValue={100} />, "99+"],
  [<DodDiscountValueBox key="" value={0} />, "-0%"],
  [<DodDiscountValueBox key="" value={100} />, "--%"],
  [<DodDiscountValueBox key="" value={12.5} />, "--%"]
])("%#: shows only what it can say", (element, text) => {
  // The counter is hidden from screen readers, so the query has to ask for hidden elements too.
  render(element);
  expect(screen.getByText(text, { includeHiddenElements: true })).toBeTruthy();
});

it("a caller's style places a text but doesn't change its type; the colour follows the weight", () => {
  render(
    <>
      <H3 style={{ fontSize: 40, marginTop: 8 }}>three</H3>
      <H3 weight="Bold">bold</H3>
      <H4 weight="Semibold">four</H4>
    </>
  );
  // Merges the nested style arrays as they would be drawn, the later entry winning.
  const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
  expect(styleOf("three")).toMatchObject({ fontSize: 18, marginTop: 8, color: "#17324D" });
  // Bold on an H3 and Semibold on an H4 are the weights that turn the default colour white.
  expect([styleOf("bold").color, styleOf("four").color]).toEqual(["#FFFFFF", "#FFFFFF"]);
});

import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { screenReaderState } from "@/platform/screenReader";
import { LinkedText, withoutLinks } from "./LinkedText";

it.each([
  ["Accetto.", "Accetto.", []],
  ["Leggo le [condizioni](@DOCUMENT_URL), poi firmo.", "Leggo le condizioni, poi firmo.", ["own"]],
  [
    "![Privacy](@PRIVACY_URL) e [sito](https://a.example/b)",
    "Privacy e sito",
    ["own", "https://a.example/b"]
  ],
  ["[Uno](a)[Uno](a) (tre) [quattro]", "UnoUno (tre) [quattro]", ["a", "a"]]
])("%s", (text, shown, opened) => {
  const onPress = jest.fn();
  render(<LinkedText text={text} replacementUrl="own" onPress={onPress} />);
  expect(screen.getByText(shown)).toBeTruthy();
  expect(withoutLinks(text)).toBe(shown);
  for (const link of screen.queryAllByRole("link")) {
    fireEvent.press(link);
  }
  expect(onPress.mock.calls.flat()).toEqual(opened);
});

it("ticks the box of its clause for a finger, and leaves that to the box with a reader", () => {
  const tick = jest.fn();
  const text = "Leggo le [condizioni](a)";
  render(<LinkedText text={text} replacementUrl="own" onPress={jest.fn()} onLabelPress={tick} />);
  const press = () => fireEvent.press(screen.getByText("Leggo le condizioni"));
  press();
  act(() => screenReaderState.set({ isEnabled: true }));
  press();
  expect(tick).toHaveBeenCalledTimes(1);
});

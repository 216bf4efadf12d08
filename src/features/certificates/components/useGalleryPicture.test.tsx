import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { View } from "react-native";
import { ZelvoToast } from "@/design/toasts";
import { photos } from "@/platform/photoLibrary";
import { Text } from "@/platform/Text";
import { useGalleryPicture } from "./useGalleryPicture";

const Certificate = () => {
  const { view, take, onLogoEnd, onTextShownChange, flash } = useGalleryPicture();
  return (
    <View ref={view}>
      <Text onPress={take}>take</Text>
      <Text onPress={onLogoEnd}>logo</Text>
      <Text onPress={() => onTextShownChange(true)}>text</Text>
      <Text onPress={() => onTextShownChange(false)}>no text</Text>
      {flash}
    </View>
  );
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it.each([
  ["no text, take, logo", 0, "error"],
  ["no text, take, logo, text", 1, "success"],
  ["no text, text, take", 1, "success"],
  ["text, no text, take, logo", 0, "error"]
] as const)("after %s there are %d pictures", async (events, count, outcome) => {
  const told = jest.spyOn(ZelvoToast, outcome).mockReturnValue(undefined as never);
  photos.set([]);
  render(<Certificate />);
  for (const event of events.split(", ")) {
    fireEvent.press(screen.getByText(event));
  }
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(photos.get()).toHaveLength(count);
  expect(told).toHaveBeenCalledTimes(1);
});

import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { ZelvoToast } from "@/design/toasts";
import { openedLinks } from "@/platform/links";
import { ClassicHtml } from "./ClassicHtml";

test.each([
  ["https://ministero.example", true],
  ["mailto:carta@ministero.example", true],
  ["tel:800123456", true],
  ["javascript:alert(1)", false]
])("a link leads to who is named there, and to nothing else: %s", async (address, isOpened) => {
  const error = jest.spyOn(ZelvoToast, "error").mockClear().mockReturnValue();
  openedLinks.set([]);
  render(<ClassicHtml content={`<a href="${address}">qui</a>`} />);
  fireEvent.press(await screen.findByText("qui"));
  await waitFor(() =>
    expect([openedLinks.get(), error.mock.calls.length]).toEqual(
      isOpened ? [[address], 0] : [[], 1]
    )
  );
});

import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "@/platform/Text";
import { PagedList } from "./PagedList";

const held = {};

it("asks again for a page that failed when the citizen drags a list that fits the screen", () => {
  const onEnd = jest.fn();
  const list = (isBusy: boolean) => (
    <PagedList
      testID="list"
      data={["a"]}
      renderItem={({ item }) => <Text>{item}</Text>}
      held={held}
      isBusy={isBusy}
      onEnd={onEnd}
    />
  );
  const { rerender } = render(list(false));
  const shown = screen.getByTestId("list");
  fireEvent(shown, "contentSizeChange", 400, 100);
  for (const view of shown.findAll(
    ({ type, props }) => typeof type === "string" && props.onLayout
  )) {
    fireEvent(view, "layout", { nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 100 } } });
  }
  fireEvent(shown, "layout", { nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 800 } } });
  expect(onEnd).toHaveBeenCalledTimes(1);

  rerender(list(true));
  fireEvent(shown, "scrollBeginDrag");
  rerender(list(false));
  fireEvent(shown, "contentSizeChange", 400, 100);
  expect(onEnd).toHaveBeenCalledTimes(1);

  fireEvent(shown, "scrollBeginDrag");
  expect(onEnd).toHaveBeenCalledTimes(2);
});

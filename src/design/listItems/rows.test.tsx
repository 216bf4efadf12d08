import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { memo, Profiler } from "react";
import { FlatList } from "react-native";
import { ListItemNav } from "./ListItemNav";

const HEIGHT = 60;
const draws = new Map<string, number>();
const open = jest.fn();

const Row = memo(({ name }: { name: string }) => (
  <Profiler id={name} onRender={id => draws.set(id, (draws.get(id) ?? 0) + 1)}>
    <ListItemNav value={name} icon="message" onPress={open} />
  </Profiler>
));

test("in a long list neither a press nor scrolling draws a row again", () => {
  jest.useFakeTimers();
  const names = Array.from({ length: 10_000 }, (_, index) => `row ${index}`);
  render(
    <FlatList
      testID="list"
      data={names}
      keyExtractor={name => name}
      getItemLayout={(_, index) => ({ index, length: HEIGHT, offset: HEIGHT * index })}
      renderItem={({ item }) => <Row name={item} />}
    />
  );
  const row = screen.getByText("row 1");
  fireEvent(row, "pressIn");
  fireEvent.press(row);
  fireEvent(row, "pressOut");
  expect(open).toHaveBeenCalledTimes(1);

  const atFirst = draws.size;
  const list = screen.getByTestId("list");
  fireEvent(list, "layout", { nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 800 } } });
  fireEvent(list, "contentSizeChange", 390, HEIGHT * names.length);
  for (const y of [200, 400, 600]) {
    fireEvent.scroll(list, {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 390, height: HEIGHT * names.length },
        layoutMeasurement: { width: 390, height: 800 }
      }
    });
    act(() => jest.advanceTimersByTime(1000));
  }
  expect(draws.size).toBeGreaterThan(atFirst);
  expect(draws.size).toBeLessThan(200);
  expect(new Set(draws.values())).toEqual(new Set([1]));
  jest.useRealTimers();
});

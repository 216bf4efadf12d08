import { type Ref, useRef } from "react";
import { FlatList, type FlatListProps, View } from "react-native";

/** of the list's visible height */
const NEAR = 0.1;

interface PagedListProps<Row> extends Omit<FlatListProps<Row>, "onEndReached"> {
  readonly data: ReadonlyArray<Row>;
  readonly renderItem: NonNullable<FlatListProps<Row>["renderItem"]>;
  /** what holds the rows: another object after each load */
  readonly held: object | undefined;
  /** while anything of the list is loading */
  readonly isBusy: boolean;
  /** asks for the next page, if there is one */
  readonly onEnd: () => void;
  readonly ref?: Ref<FlatList<Row>>;
}

/**
 * A list that loads while it is read: once for what it holds, when the citizen comes to its end or is still there
 * after a page has come. A page that failed is asked for again when they come back to the end, or drag on there.
 *
 * A list's own `onEndReached` speaks once a height, perhaps before the last row is drawn or while something loads,
 * and then stays silent.
 */
export const PagedList = <Row,>({
  data,
  renderItem,
  held,
  isBusy,
  onEnd,
  onLayout,
  onContentSizeChange,
  onScroll,
  onScrollBeginDrag,
  ...props
}: PagedListProps<Row>) => {
  const measures = useRef({ offset: 0, visible: 0, content: 0 });
  // until its last row was drawn, nobody knows how long the list is
  const drawn = useRef(0);
  const toldFor = useRef<object>(undefined);
  const check = () => {
    const { offset, visible, content } = measures.current;
    // a covered screen measures nothing, and what shows that a page is loading lengthens the list for a while
    if (!held || isBusy || visible === 0 || content === 0 || drawn.current !== data.length) {
      return;
    }
    if (content - offset - visible > visible * NEAR) {
      toldFor.current = undefined;
    } else if (toldFor.current !== held) {
      toldFor.current = held;
      onEnd();
    }
  };
  return (
    <FlatList
      {...props}
      data={data}
      renderItem={row => (
        <>
          {renderItem(row)}
          {row.index === data.length - 1 && (
            <View
              key={row.index}
              onLayout={() => {
                drawn.current = row.index + 1;
                check();
              }}
            />
          )}
        </>
      )}
      onLayout={event => {
        measures.current.visible = event.nativeEvent.layout.height;
        check();
        onLayout?.(event);
      }}
      onContentSizeChange={(width, height) => {
        measures.current.content = height;
        check();
        onContentSizeChange?.(width, height);
      }}
      onScroll={event => {
        const { contentOffset, layoutMeasurement, contentSize } = event.nativeEvent;
        measures.current = {
          offset: contentOffset.y,
          visible: layoutMeasurement.height,
          content: contentSize.height
        };
        check();
        onScroll?.(event);
      }}
      onScrollBeginDrag={event => {
        // what is loading needs no second request, should it fail
        if (!isBusy) {
          toldFor.current = undefined;
          check();
        }
        onScrollBeginDrag?.(event);
      }}
    />
  );
};

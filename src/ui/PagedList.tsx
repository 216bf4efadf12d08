import { type Ref, useEffect, useEffectEvent, useRef } from "react";
import { FlatList, type FlatListProps, StyleSheet, View } from "react-native";
import { ButtonLink } from "@/design/Button";
import { I18n } from "@/i18n/engine";

interface PagedListProps<Row> extends Omit<FlatListProps<Row>, "onEndReached"> {
  readonly data: ReadonlyArray<Row>;
  readonly renderItem: NonNullable<FlatListProps<Row>["renderItem"]>;
  /** what holds the rows: another object after each load */
  readonly held: object | undefined;
  /** while anything of the list is loading */
  readonly isBusy: boolean;
  /** asks for the next page, if there is one */
  readonly onEnd: () => void;
  /** after a page that failed: the citizen can ask for it below the last row */
  readonly onRetry: (() => void) | false | undefined;
  /** how near the end counts as there, in parts of the list's visible height */
  readonly onEndReachedThreshold?: number;
  readonly ref?: Ref<FlatList<Row>>;
}

/**
 * A list that loads while it is read: once for what it holds, when the citizen comes to its end or is still there
 * after a page has come, or after another load that was in its way. A page that failed is asked for again when they
 * come back to the end, drag on there, or press "Riprova".
 *
 * A list's own `onEndReached` is called only once for each height of its content, perhaps before the last row is drawn
 * or while something loads.
 */
export const PagedList = <Row,>({
  data,
  renderItem,
  held,
  isBusy,
  onEnd,
  onRetry,
  onEndReachedThreshold = 0.1,
  ListFooterComponent,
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
  const isNearEnd = () => {
    const { offset, visible, content } = measures.current;
    return content - offset - visible <= visible * onEndReachedThreshold;
  };
  const check = () => {
    const { visible, content } = measures.current;
    // at first nothing is measured, and what shows that a page is loading lengthens the list for a while
    const isMeasured = visible > 0 && content > 0 && drawn.current === data.length;
    if (held && !isBusy && isMeasured && toldFor.current !== held && isNearEnd()) {
      toldFor.current = held;
      onEnd();
    }
  };
  const onFree = useEffectEvent(check);
  useEffect(() => {
    if (held && !isBusy) {
      onFree();
    }
  }, [held, isBusy]);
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
      ListFooterComponent={
        held && onRetry ? (
          <View style={styles.end}>
            <ButtonLink
              label={I18n.t("global.buttons.retry")}
              onPress={() => {
                // what is under way may not bring the page
                toldFor.current = isBusy ? undefined : held;
                onRetry();
              }}
            />
          </View>
        ) : (
          ListFooterComponent
        )
      }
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
        if (!isBusy && !isNearEnd()) {
          toldFor.current = undefined;
        }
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

const styles = StyleSheet.create({ end: { alignSelf: "center", paddingVertical: 16 } });

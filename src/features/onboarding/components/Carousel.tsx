import { type ComponentType, type Ref, useImperativeHandle, useRef } from "react";
import { FlatList, type FlatListProps, useWindowDimensions, View } from "react-native";

export interface CarouselHandle {
  scrollToIndex(index: number, animated?: boolean): void;
}

type CarouselProps<Page extends object> = Pick<
  FlatListProps<Page>,
  | "snapToAlignment"
  | "decelerationRate"
  | "pagingEnabled"
  | "viewabilityConfig"
  | "contentContainerStyle"
  | "initialScrollIndex"
  | "onViewableItemsChanged"
  | "keyExtractor"
  | "style"
  | "testID"
> & {
  data: ReadonlyArray<Page>;
  Component: ComponentType<Page>;
  scrollEnabled?: boolean;
  itemsGap?: number;
  itemsPerTime?: number;
  ref?: Ref<CarouselHandle>;
};

/** Pages side by side, as wide as the window unless several show at a time. */
export const Carousel = <Page extends object>({
  data,
  Component,
  scrollEnabled = true,
  itemsGap = 0,
  itemsPerTime = 1,
  ref,
  ...list
}: CarouselProps<Page>) => {
  const { width } = useWindowDimensions();
  const pages = useRef<FlatList<Page>>(null);
  useImperativeHandle(ref, () => ({
    scrollToIndex: (index, animated = true) => pages.current?.scrollToIndex({ index, animated })
  }));
  const pageWidth =
    data.length === 1 && itemsPerTime === 1 ? width : width / itemsPerTime - 2 * itemsGap;
  return (
    <FlatList
      {...list}
      ref={pages}
      horizontal
      data={data}
      scrollEnabled={scrollEnabled}
      showsHorizontalScrollIndicator={false}
      snapToInterval={width - itemsGap * itemsPerTime}
      getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
      renderItem={({ item }) => (
        <View style={{ width: pageWidth, marginRight: itemsGap }}>
          <Component {...item} />
        </View>
      )}
    />
  );
};

/** Pages side by side that a swipe changes. */
import {
  Children,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState
} from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View
} from "react-native";
import { outOfReach } from "./accessibility";

export interface PagerHandle {
  setPage(index: number): void;
}

interface PagerProps {
  children: ReactNode;
  initialPage?: number;
  /** told of each page that comes to rest, the first one included */
  onPageSelected: (index: number) => void;
  ref?: Ref<PagerHandle>;
}

export const Pager = ({ children, initialPage = 0, onPageSelected, ref }: PagerProps) => {
  const { width } = useWindowDimensions();
  const pages = useRef<ScrollView>(null);
  const [selected, setSelected] = useState(initialPage);
  const report = useEffectEvent(onPageSelected);
  useEffect(() => report(selected), [selected]);
  const keepPage = useEffectEvent((pageWidth: number) =>
    pages.current?.scrollTo({ x: selected * pageWidth, animated: false })
  );
  // when the window changes its width
  useEffect(() => keepPage(width), [width]);
  useImperativeHandle(ref, () => ({
    setPage: index => pages.current?.scrollTo({ x: index * width, animated: true })
  }));
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = nativeEvent.contentOffset.x / width;
    const nearest = Math.round(page);
    if (Math.abs(page - nearest) < 0.01) {
      setSelected(nearest);
    }
  };
  return (
    <ScrollView
      ref={pages}
      horizontal
      pagingEnabled
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentOffset={{ x: initialPage * width, y: 0 }}
      scrollEventThrottle={16}
      onScroll={onScroll}
      style={styles.filling}
      contentContainerStyle={styles.pages}
    >
      {Children.map(children, (page, index) => (
        <View style={[styles.page, { width }]} {...(index !== selected && outOfReach)}>
          {page}
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  filling: { flex: 1 },
  pages: { height: "100%" },
  page: { height: "100%" }
});

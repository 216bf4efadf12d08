/** Pages side by side, which a swipe changes unless the screen does. */
import { useFocusEffect } from "@react-navigation/native";
import {
  Children,
  type ReactNode,
  type Ref,
  useCallback,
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
import { SightGround } from "@/design/inSight";
import { outOfReach } from "./accessibility";
import { useReducedMotion } from "./ReducedMotion";

export interface PagerHandle {
  setPage(index: number): void;
}

interface PagerProps {
  children: ReactNode;
  initialPage?: number;
  /** the one to show: swipes do nothing then */
  page?: number;
  /** told of each page that comes to rest, the first one included */
  onPageSelected?: (index: number) => void;
  ref?: Ref<PagerHandle>;
}

export const Pager = ({ children, initialPage = 0, page, onPageSelected, ref }: PagerProps) => {
  const { width } = useWindowDimensions();
  const pages = useRef<ScrollView>(null);
  const [reached, setReached] = useState(initialPage);
  const selected = page ?? reached;
  const report = useEffectEvent((index: number) => onPageSelected?.(index));
  useEffect(() => report(selected), [selected]);
  const animated = !useReducedMotion();
  const turnTo = (index: number) => pages.current?.scrollTo({ x: index * width, animated });
  const follow = useEffectEvent(turnTo);
  useEffect(() => {
    if (page !== undefined) {
      follow(page);
    }
  }, [page]);
  const keepPage = (pageWidth: number) =>
    pages.current?.scrollTo({ x: selected * pageWidth, animated: false });
  const followWindow = useEffectEvent(keepPage);
  // while another screen covers them, pages take no scrolling
  useFocusEffect(useCallback(() => followWindow(width), [width]));
  useImperativeHandle(ref, () => ({ setPage: turnTo }));
  const laidOutWidth = useRef(width);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // phones round it to pixels
    if (Math.abs(laidOutWidth.current - width) >= 1) {
      // the phone was turned: the old place isn't where the citizen went
      return;
    }
    const position = nativeEvent.contentOffset.x / width;
    const nearest = Math.round(position);
    if (Math.abs(position - nearest) < 0.01) {
      setReached(nearest);
    }
  };
  return (
    <ScrollView
      ref={pages}
      onLayout={({ nativeEvent }) => {
        laidOutWidth.current = nativeEvent.layout.width;
        keepPage(width);
      }}
      horizontal
      pagingEnabled
      scrollEnabled={page === undefined}
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentOffset={{ x: initialPage * width, y: 0 }}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onMomentumScrollEnd={onScroll}
      style={styles.filling}
      contentContainerStyle={styles.pages}
    >
      {Children.map(children, (child, index) => (
        <View
          style={[styles.page, { width }, selected !== reached && styles.turning]}
          {...(index !== selected && outOfReach)}
        >
          <SightGround isHidden={index !== selected}>{child}</SightGround>
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  filling: { flex: 1 },
  pages: { height: "100%" },
  page: { height: "100%" },
  // a second press would meet whatever button slides by
  turning: { pointerEvents: "none" }
});

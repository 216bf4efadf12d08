import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue } from "react-native-reanimated";

const MAX_SCALE = 5;

interface Place {
  readonly scale: number;
  /** from the middle */
  readonly x: number;
  readonly y: number;
}

interface Move {
  readonly factor?: number;
  /** what stays where it is while the rest grows, from the middle */
  readonly around?: { readonly x: number; readonly y: number };
  readonly dx?: number;
  readonly dy?: number;
}

/** The next place: never smaller than the frame, and never out of it. */
export const movedPlace = (
  place: Place,
  frame: { readonly width: number; readonly height: number },
  { factor = 1, around = { x: 0, y: 0 }, dx = 0, dy = 0 }: Move
): Place => {
  "worklet";
  const scale = Math.min(Math.max(place.scale * factor, 1), MAX_SCALE);
  const growth = scale / place.scale;
  const within = (offset: number, side: number) => {
    const most = (side * (scale - 1)) / 2;
    return Math.min(Math.max(offset, -most), most);
  };
  return {
    scale,
    x: within(around.x - (around.x - place.x) * growth + dx, frame.width),
    y: within(around.y - (around.y - place.y) * growth + dy, frame.height)
  };
};

interface WheelEvent {
  readonly nativeEvent: {
    readonly deltaY: number;
    readonly clientX: number;
    readonly clientY: number;
  };
  readonly currentTarget: Element;
}

/** Two fingers enlarge what it shows, one moves it. In a browser the wheel and the mouse do. */
export const PanAndZoom = ({ children, testID }: PropsWithChildren<{ testID?: string }>) => {
  const frame = useSharedValue({ width: 0, height: 0 });
  const place = useSharedValue<Place>({ scale: 1, x: 0, y: 0 });
  const move = (change: Move) => {
    "worklet";
    place.set(movedPlace(place.get(), frame.get(), change));
  };
  const fromMiddle = (x: number, y: number) => {
    "worklet";
    const { width, height } = frame.get();
    return { x: x - width / 2, y: y - height / 2 };
  };
  const pinch = Gesture.Pinch().onChange(({ scaleChange, focalX, focalY }) => {
    move({ factor: scaleChange, around: fromMiddle(focalX, focalY) });
  });
  const pan = Gesture.Pan().onChange(({ changeX, changeY }) => {
    move({ dx: changeX, dy: changeY });
  });
  const wheel = {
    onWheel: ({ nativeEvent, currentTarget }: WheelEvent) => {
      const { left, top } = currentTarget.getBoundingClientRect();
      move({
        factor: Math.exp(-nativeEvent.deltaY / 500),
        around: fromMiddle(nativeEvent.clientX - left, nativeEvent.clientY - top)
      });
    }
  };
  const placed = useAnimatedStyle(() => {
    const { scale, x, y } = place.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan)}>
      <View
        {...wheel}
        testID={testID}
        style={styles.frame}
        onLayout={({ nativeEvent }) => frame.set(nativeEvent.layout)}
      >
        <Animated.View style={[styles.content, placed]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: "hidden" },
  content: { flex: 1 }
});

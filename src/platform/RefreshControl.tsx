/** Pulling a list down to have it loaded again: React Native has that on phones only. */
import { type PropsWithChildren, useEffect, useEffectEvent, useRef, useState } from "react";
import { ActivityIndicator, type RefreshControlProps, View } from "react-native";
import { followDrags } from "@/platform/simulated/drags";

const HEIGHT = 56;
/** the list follows the finger at half its pace */
const RESISTANCE = 0.5;

/** Stands around its list. */
export const RefreshControl = ({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  style,
  children
}: PropsWithChildren<RefreshControlProps>) => {
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const canPull = useEffectEvent(() => enabled && !refreshing);
  const release = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= HEIGHT) {
      onRefresh?.();
    }
  });
  useEffect(() => {
    const element: unknown = box.current;
    if (typeof HTMLElement === "undefined" || !(element instanceof HTMLElement)) {
      return undefined;
    }
    return followDrags(element, ["mouse", "touch"], ({ dx, dy }) => {
      const isAtTop = (element.lastElementChild?.scrollTop ?? 0) <= 0;
      if (!isAtTop || dy <= Math.abs(dx) || !canPull()) {
        return undefined;
      }
      const distanceOf = (drag: { dy: number }) => Math.max(0, drag.dy * RESISTANCE);
      return {
        move: drag => setPulled(distanceOf(drag)),
        end: drag => release(distanceOf(drag))
      };
    });
  }, []);
  const height = refreshing ? HEIGHT : Math.min(pulled, HEIGHT * 1.5);
  return (
    <View ref={box} style={[style, { overflow: "hidden" }]}>
      <View style={{ height, overflow: "hidden", justifyContent: "center" }}>
        {height > 0 && (
          <ActivityIndicator color={tintColor} animating={refreshing} hidesWhenStopped={false} />
        )}
      </View>
      {children}
    </View>
  );
};

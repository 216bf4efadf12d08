import { type PropsWithChildren, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { notePress, restingSpot } from "@/design/singlePress";
import { useScreenReader } from "./accessibility";

/** as far as a finger strays between two quick presses, to each side */
const REACH = 44;

/**
 * Around the whole app: a hasty second press never reaches what the first one has brought to the front. Only
 * fingers are held off. A reader presses by touches of its own, so nothing is while one is on.
 */
export const PressGround = ({ children }: PropsWithChildren) => {
  const spot = useSyncExternalStore(restingSpot.subscribe, restingSpot.get, restingSpot.get);
  const hasReader = useScreenReader();
  return (
    <View
      style={ZelvoStyles.flex}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY } }) => {
        notePress({ x: pageX, y: pageY });
        return false;
      }}
    >
      {children}
      {spot && !hasReader && (
        <View
          testID="RestingSpot"
          // without anything to show, Android would leave it out
          collapsable={false}
          style={[styles.spot, { left: spot.x - REACH, top: spot.y - REACH }]}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  spot: { position: "absolute", width: 2 * REACH, height: 2 * REACH }
});

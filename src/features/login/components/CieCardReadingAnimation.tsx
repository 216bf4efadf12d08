/*
 * Draws a ring around a pictogram to show how the reading of an identity card goes. While
 * `isMoving` holds, an effect runs a looping animation whose listener copies the value, as a whole
 * percentage, into the state that the ring is drawn from. Completion overrides that state and
 * shows a full ring.
 */
import { useEffect, useState } from "react";
import { Animated, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { useIsInSight } from "@/design/inSight";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { ReadingState } from "@/features/login/cardReading";
import { CircularProgress } from "@/ui/CircularProgress";
import { useReducedMotion } from "@/ui/ReducedMotion";

interface CieCardReadingAnimationProps {
  readingState: ReadingState;
  circleColor: string;
  pictogramName: ZelvoPictogram;
}

const SIZE = 180;

/**
 * A ring that fills again and again while the card is being read: how long that takes is unknown. For who
 * wants less motion it fills once, at the end.
 */
export const CieCardReadingAnimation = ({
  readingState,
  circleColor,
  pictogramName
}: CieCardReadingAnimationProps) => {
  const track = ZelvoColors[useZelvoTheme()["divider-default"]];
  const [progress, setProgress] = useState(0);
  const isInSight = useIsInSight();
  // Out of sight there is no animation either, which saves a render for each percent.
  const isMoving = !useReducedMotion() && isInSight && readingState === ReadingState.reading;
  useEffect(() => {
    // `progress` keeps its last value here. After an error that doesn't show, as the ring then
    // takes the colour of its track.
    if (!isMoving) {
      return undefined;
    }
    const value = new Animated.Value(0);
    // Rounding keeps renders few: React skips a state that is equal to the last.
    value.addListener(({ value: percent }) => setProgress(Math.round(percent)));
    const way = (toValue: number, duration: number) =>
      Animated.timing(value, { toValue, duration, easing: t => t, useNativeDriver: false });
    // One round takes 18 seconds: 60% in the first 8, then the other 40% in 10, so it slows down
    // towards the end.
    const filling = Animated.loop(Animated.sequence([way(60, 8000), way(100, 10_000)]));
    filling.start();
    // Without this the loop would go on setting state after the reading or the component had
    // ended.
    return () => {
      filling.stop();
      value.removeAllListeners();
    };
  }, [isMoving]);
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants">
      <CircularProgress
        size={SIZE}
        radius={SIZE / 2}
        strokeWidth={3}
        strokeBgColor={track}
        strokeColor={readingState === ReadingState.error ? track : circleColor}
        progress={readingState === ReadingState.completed ? 100 : progress}
      >
        <View style={{ flex: 1, alignItems: "center", justifyContent: "center" }}>
          <Pictogram name={pictogramName} size={120} />
        </View>
      </CircularProgress>
    </View>
  );
};

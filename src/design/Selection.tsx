/** Ticks and boxes. They show what the caller holds; whoever draws them gives role and state. */
import type { ReactNode } from "react";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming
} from "react-native-reanimated";
import Svg, { Path } from "react-native-svg";
import { haptics } from "@/platform/haptics";
import { Pressable } from "@/platform/Pressable";
import { ZelvoColors } from "./colors";
import {
  ZelvoSelectionTickLegacyVisualParams as classic,
  ZelvoSelectionTickVisualParams as tick
} from "./constants";
import { useZelvoExperimentalDesign, useZelvoTheme } from "./contexts";
import { ZelvoSpringValues } from "./motion";
import { NativeSwitch } from "./NativeSwitch";
import { HSpacer } from "./Spacers";
import { H6 } from "./Text";

const { size, borderWidth } = tick;

/** A tick that is drawn from left to right as the progress goes from 0 to 1. */
export const AnimatedTick = ({
  progress,
  stroke
}: {
  progress: SharedValue<number>;
  stroke: string;
}) => {
  const shown = useAnimatedStyle(() => ({ width: Math.max(0, progress.value) * size }));
  return (
    <Animated.View style={[styles.tick, shown]}>
      <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" fill="none">
        <Path
          d="M7 12.5l3.4 3.4L17 9"
          stroke={stroke}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Animated.View>
  );
};

const useTickColors = () => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const { borderColorOffState, bgColorOnState } = isExperimental ? tick : classic;
  return { border: ZelvoColors[borderColorOffState], fill: ZelvoColors[bgColorOnState] };
};

/** 0 unchecked, 1 checked: the fill springs, the tick takes its time. */
const useSelectionProgress = (checked: boolean) => {
  const fill = useSharedValue(checked ? 1 : 0);
  const drawn = useSharedValue(checked ? 1 : 0);
  useEffect(() => {
    const target = checked ? 1 : 0;
    fill.set(withSpring(target, ZelvoSpringValues.selection));
    drawn.set(withTiming(target, { duration: 400, easing: Easing.elastic(1) }));
  }, [checked, fill, drawn]);
  return { fill, drawn };
};

/** The drawing of every control that is ticked: a frame, a fill that grows over it, a tick. */
export const TickMark = ({ checked, radius }: { checked: boolean; radius: number }) => {
  const colors = useTickColors();
  const { fill, drawn } = useSelectionProgress(checked);
  const grown = useAnimatedStyle(() => ({
    opacity: fill.value,
    transform: [{ scale: interpolate(fill.value, [0, 1], [0.5, 1]) }]
  }));
  const round = { borderRadius: radius };
  return (
    <View style={styles.box}>
      <View style={[styles.frame, round, { borderColor: colors.border }]} />
      <Animated.View style={[styles.frame, round, { backgroundColor: colors.fill }, grown]} />
      {checked && <AnimatedTick progress={drawn} stroke={ZelvoColors[tick.tickColor]} />}
    </View>
  );
};

export const AnimatedCheckbox = ({ checked = false }: { checked?: boolean }) => (
  <TickMark checked={checked} radius={5} />
);

/** Marks a selected message. */
export const AnimatedMessageCheckbox = ({ checked = false }: { checked?: boolean }) => (
  <TickMark checked={checked} radius={size / 2} />
);

/**
 * The state of a control that may be held by its caller: `selected` decides what shows, while each press
 * reports the opposite of what the control itself has come to.
 */
export const useOwnSelection = (
  selected: boolean | undefined,
  onValueChange: ((value: boolean) => void) | undefined
) => {
  const own = useRef(selected ?? false);
  const [shown, setShown] = useState(own.current);
  const toggle = () => {
    haptics.trigger("impactLight");
    own.current = !own.current;
    setShown(own.current);
    onValueChange?.(own.current);
  };
  return { isChecked: selected ?? shown, toggle };
};

interface LabelledControlProps {
  role: "checkbox" | "radio";
  label: string;
  checked: boolean;
  disabled?: boolean;
  onPress: () => void;
  control: ReactNode;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
}

/** A control with its text; both are pressed as one. */
export const LabelledControl = ({
  role,
  label,
  checked,
  disabled = false,
  control,
  accessibilityLabel,
  ...pressable
}: LabelledControlProps) => {
  const theme = useZelvoTheme();
  return (
    <Pressable
      {...pressable}
      disabled={disabled}
      accessibilityRole={role}
      aria-checked={checked}
      accessibilityLabel={accessibilityLabel}
      style={[styles.labelled, disabled && styles.disabled]}
    >
      <View aria-hidden style={styles.untouchable}>
        {control}
      </View>
      {label !== "" && (
        <>
          <HSpacer size={8} />
          <H6 color={theme["textBody-default"]} style={styles.shrinking}>
            {label}
          </H6>
        </>
      )}
    </Pressable>
  );
};

interface CheckboxLabelProps {
  /** may be empty: then say in `accessibilityLabel` what is ticked */
  label: string;
  checked?: boolean;
  disabled?: boolean;
  onValueChange?: (value: boolean) => void;
  accessibilityLabel?: string;
  testID?: string;
}

/** What the caller holds, or the control itself while the caller holds nothing. */
const useShownValue = (
  checked: boolean | undefined,
  onValueChange: ((value: boolean) => void) | undefined
) => {
  const [own, setOwn] = useState(checked ?? false);
  const change = (value: boolean) => {
    setOwn(value);
    onValueChange?.(value);
  };
  return [checked ?? own, change] as const;
};

export const CheckboxLabel = ({ checked, onValueChange, ...label }: CheckboxLabelProps) => {
  const [isChecked, change] = useShownValue(checked, onValueChange);
  return (
    <LabelledControl
      {...label}
      role="checkbox"
      checked={isChecked}
      onPress={() => {
        haptics.trigger("impactLight");
        change(!isChecked);
      }}
      control={<AnimatedCheckbox checked={isChecked} />}
    />
  );
};

export const SwitchLabel = ({
  label,
  checked,
  disabled,
  onValueChange
}: Omit<CheckboxLabelProps, "accessibilityLabel">) => {
  const theme = useZelvoTheme();
  const [isOn, change] = useShownValue(checked, onValueChange);
  return (
    <View
      aria-disabled={disabled}
      style={[styles.labelled, styles.centred, disabled && styles.disabled]}
    >
      <NativeSwitch
        accessibilityLabel={label}
        disabled={disabled}
        value={isOn}
        onValueChange={change}
      />
      <HSpacer size={8} />
      <H6 aria-hidden color={theme["textBody-default"]} style={styles.shrinking}>
        {label}
      </H6>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { width: size, height: size },
  frame: { ...StyleSheet.absoluteFill, borderWidth, borderColor: "transparent" },
  tick: { position: "absolute", height: size, overflow: "hidden" },
  labelled: { flexDirection: "row", alignSelf: "flex-start", alignItems: "flex-start" },
  centred: { alignItems: "center" },
  disabled: { opacity: 0.5 },
  untouchable: { pointerEvents: "none" },
  shrinking: { flexShrink: 1 }
});

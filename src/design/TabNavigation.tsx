/** A row of tabs above the content that they switch. The caller holds the selection. */
import { Children, cloneElement, type ReactElement, useEffect, useState } from "react";
import {
  type GestureResponderEvent,
  type LayoutChangeEvent,
  StyleSheet,
  useWindowDimensions,
  View
} from "react-native";
import { ScrollView } from "react-native-gesture-handler";
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring
} from "react-native-reanimated";
import { Pressable } from "@/platform/Pressable";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "./colors";
import { useIsDark, useZelvoExperimentalDesign } from "./contexts";
import { Icon, type ZelvoIcon } from "./Icon";
import { useScaleStyle, useSpringPressProgressValue, ZelvoSpringValues } from "./motion";
import { HSpacer } from "./Spacers";
import { LabelHeader } from "./Text";

type TabState = "default" | "selected" | "disabled";

interface TabColors {
  readonly border: Record<TabState, string>;
  readonly background: Record<"default" | "selected", string>;
  readonly foreground: Record<TabState, ZelvoColor>;
}

const { white } = ZelvoColors;
const clear = hexToRgba(white, 0);
const pressedBackground = hexToRgba(white, 0.1);

const onDark: TabColors = {
  border: { default: clear, selected: white, disabled: hexToRgba(white, 0.5) },
  background: { default: clear, selected: white },
  foreground: { default: "white", selected: "black", disabled: "white" }
};

/** The new look first, then the classic one. */
const colorSets: Record<"light" | "dark", readonly [TabColors, TabColors]> = {
  light: [
    {
      border: {
        default: ZelvoColors["grey-300"],
        selected: ZelvoColors["blueZelvo-500"],
        disabled: ZelvoColors["grey-300"]
      },
      background: { default: white, selected: ZelvoColors["blueZelvo-50"] },
      foreground: { default: "black", selected: "blueZelvo-500", disabled: "grey-700" }
    },
    {
      border: { default: ZelvoColors["grey-300"], selected: ZelvoColors.blue, disabled: white },
      background: { default: white, selected: hexToRgba(ZelvoColors.blue, 0.1) },
      foreground: { default: "black", selected: "blue", disabled: "grey-700" }
    }
  ],
  dark: [onDark, onDark]
};

interface TabItemProps {
  label: string;
  icon?: ZelvoIcon;
  iconSelected?: ZelvoIcon;
  color?: "light" | "dark";
  selected?: boolean;
  disabled?: boolean;
  /** stretches instead of hugging its content */
  fullWidth?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
}

export const TabItem = ({
  label,
  icon,
  iconSelected,
  color = "light",
  selected = false,
  disabled = false,
  fullWidth = false,
  ...pressable
}: TabItemProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const isDark = useIsDark();
  const { border, background, foreground } =
    colorSets[isDark ? "dark" : color][isExperimental ? 0 : 1];
  const { progress, onPressIn, onPressOut } = useSpringPressProgressValue(
    ZelvoSpringValues.selection
  );
  const scale = useScaleStyle(progress);
  const selection = useSharedValue(0);
  useEffect(() => {
    selection.set(withSpring(selected ? 1 : 0, ZelvoSpringValues.selection));
  }, [selected, selection]);

  const state: TabState = selected ? "selected" : disabled ? "disabled" : "default";
  const restBorder = border[state];
  const look = useAnimatedStyle(() =>
    selected
      ? {
          backgroundColor: interpolateColor(
            selection.value,
            [0, 1],
            [pressedBackground, background.selected]
          ),
          borderColor: interpolateColor(selection.value, [0, 1], [border.default, border.selected])
        }
      : {
          backgroundColor: interpolateColor(
            progress.value,
            [0, 1],
            [background.default, pressedBackground]
          ),
          borderColor: restBorder
        }
  );
  const shownIcon = (selected && iconSelected) || icon;
  return (
    <Pressable
      {...pressable}
      disabled={disabled}
      accessibilityRole="tab"
      aria-selected={selected}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
    >
      <Animated.View
        style={[
          styles.pill,
          !fullWidth && styles.ownWidth,
          disabled && styles.disabled,
          look,
          scale
        ]}
      >
        {shownIcon && (
          <>
            <Icon name={shownIcon} size={16} color={foreground[state]} />
            <HSpacer size={4} />
          </>
        )}
        <LabelHeader color={foreground[state]}>{label}</LabelHeader>
      </Animated.View>
    </Pressable>
  );
};

const alignments = {
  start: "flex-start",
  center: "center",
  end: "flex-end",
  stretch: "space-between"
} as const;

type Tab = ReactElement<TabItemProps>;

interface TabNavigationProps {
  children: Tab | ReadonlyArray<Tab>;
  selectedIndex?: number;
  tabAlignment?: keyof typeof alignments;
  color?: "light" | "dark";
  onItemPress?: (index: number) => void;
}

export const TabNavigation = ({
  children,
  selectedIndex,
  tabAlignment = "center",
  color = "light",
  onItemPress
}: TabNavigationProps) => {
  const [widest, setWidest] = useState(0);
  const tabs = Children.toArray(children) as Array<Tab>;
  const { width: available } = useWindowDimensions();
  // equal places would push the last tab out of a narrow screen
  const isTight =
    tabAlignment === "stretch" && tabs.length * (widest + GAP) - GAP + 2 * MARGIN > available;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width } = nativeEvent.layout;
    setWidest(last => Math.max(last, width));
  };
  return (
    <ScrollView
      horizontal
      centerContent
      showsHorizontalScrollIndicator={false}
      role="tablist"
      style={styles.bar}
      contentContainerStyle={[styles.row, { justifyContent: alignments[tabAlignment] }]}
    >
      {tabs.map((tab, index) => (
        <View
          key={tab.key}
          onLayout={measure}
          style={[
            styles.place,
            tabAlignment !== "start" && !isTight && styles.roomyPlace,
            index < tabs.length - 1 && styles.gap,
            tabAlignment === "stretch" && !isTight && { minWidth: widest }
          ]}
        >
          {cloneElement(tab, {
            color,
            selected: selectedIndex === index,
            onPress: event => {
              tab.props.onPress?.(event);
              onItemPress?.(index);
            }
          })}
        </View>
      ))}
    </ScrollView>
  );
};

const MARGIN = 24;
const GAP = 8;

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 64,
    borderCurve: "continuous"
  },
  ownWidth: { alignSelf: "flex-start" },
  disabled: { opacity: 0.5 },
  row: { flexGrow: 1, paddingHorizontal: MARGIN },
  // not where tabs are aligned at the start: short ones would have gaps between them
  roomyPlace: { minWidth: 100 },
  place: { flexGrow: 0, flexShrink: 0, alignItems: "center" },
  gap: { marginEnd: GAP }
});

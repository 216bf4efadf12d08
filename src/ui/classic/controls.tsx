/** What the older screens press, tick and switch. */
import { useIsFocused } from "@react-navigation/native";
import { type PropsWithChildren, type ReactNode, useState } from "react";
import {
  ActivityIndicator,
  LayoutAnimation,
  type PressableProps,
  StatusBar,
  type StatusBarProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle
} from "react-native";
import Animated, { Easing, useAnimatedStyle, withTiming } from "react-native-reanimated";
import type { Pot } from "@/core/pot";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { IconButton } from "@/design/IconButton";
import { NativeSwitch } from "@/design/NativeSwitch";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { Pressable } from "@/platform/Pressable";
import { themeVariables, useGroundColors, ZelvoStyles, ZelvoStyleVariables } from "./theme";

export interface TouchableProps extends Omit<PressableProps, "style"> {
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
}

/** Doesn't dim when pressed, unless asked to. */
export const TouchableDefaultOpacity = ({ activeOpacity, style, ...props }: TouchableProps) => (
  <Pressable
    {...props}
    style={activeOpacity ? ({ pressed }) => [style, pressed && { opacity: activeOpacity }] : style}
  />
);

/** How far a small control must reach out on each side to be hit with a finger. */
export const calculateSlop = (size: number): number =>
  Math.max(0, Math.ceil((themeVariables.minTouchableAreaSize - size) / 2));

const ICON_SIZE = 24;
const iconSlop = calculateSlop(ICON_SIZE);

export const CopyButtonComponent = ({ textToCopy }: { textToCopy: string }) => (
  <IconButton
    icon="copy"
    accessibilityLabel={I18n.t("global.buttons.copy")}
    onPress={() => clipboardSetStringWithFeedback(textToCopy)}
  />
);

/** The last status bar drawn holds, so a covered screen must take its own away. */
export const FocusAwareStatusBar = (props: StatusBarProps) =>
  useIsFocused() && <StatusBar {...props} />;

interface RawCheckBoxProps {
  checked?: boolean;
  disabled?: boolean;
  onPress?: () => void;
}

export const RawCheckBox = ({ checked = false, disabled = false, onPress }: RawCheckBoxProps) => {
  const theme = useZelvoTheme();
  const onGround = useGroundColors();
  return (
    <TouchableDefaultOpacity
      testID="RawCheckbox"
      disabled={disabled}
      onPress={onPress}
      hitSlop={iconSlop}
      style={[
        styles.box,
        {
          borderColor: ZelvoColors[checked ? "blue" : onGround("bluegrey")],
          backgroundColor: ZelvoColors[theme["appBackground-primary"]]
        }
      ]}
    >
      {checked && (
        <View style={styles.tick}>
          <Icon name="checkTickBig" size={18} color="blue" />
        </View>
      )}
    </TouchableDefaultOpacity>
  );
};

/** Holds its own state; `checked` is only where it starts. */
export const CheckBox = ({
  checked = false,
  disabled,
  onValueChange
}: Omit<RawCheckBoxProps, "onPress"> & { onValueChange?: (value: boolean) => void }) => {
  const [isChecked, setIsChecked] = useState(checked);
  return (
    <RawCheckBox
      checked={isChecked}
      disabled={disabled}
      onPress={() => {
        setIsChecked(!isChecked);
        onValueChange?.(!isChecked);
      }}
    />
  );
};

interface RemoteSwitchProps {
  value: Pot<boolean, unknown>;
  onValueChange?: (value: boolean) => void;
  onRetry?: () => void;
  accessibilityLabel?: string;
  testID?: string;
}

export const RemoteSwitch = ({
  value,
  onValueChange,
  onRetry,
  accessibilityLabel,
  testID
}: RemoteSwitchProps) => {
  const theme = useZelvoTheme();
  switch (value.kind) {
    case "PotSome":
    case "PotSomeError":
      return (
        <NativeSwitch
          testID={testID}
          value={value.value}
          onValueChange={onValueChange}
          accessibilityLabel={accessibilityLabel}
        />
      );
    case "PotSomeUpdating":
      return (
        <NativeSwitch
          testID={testID}
          disabled
          value={value.newValue}
          accessibilityLabel={accessibilityLabel}
        />
      );
    case "PotNoneError":
      return (
        <TouchableDefaultOpacity
          accessibilityRole="button"
          accessibilityLabel={I18n.t("global.genericRetry")}
          hitSlop={iconSlop}
          onPress={onRetry}
          style={styles.switchPlace}
        >
          <Icon name="reload" size={ICON_SIZE} color="blue" testID={testID} />
        </TouchableDefaultOpacity>
      );
    default:
      return (
        <View style={styles.switchPlace}>
          <ActivityIndicator
            size="small"
            color={ZelvoColors[theme["textBody-default"]]}
            accessibilityLabel={I18n.t("global.remoteStates.loading")}
            testID={testID}
          />
        </View>
      );
  }
};

interface RawAccordionProps {
  header?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  animated?: boolean;
}

export const RawAccordion = ({
  header,
  headerStyle,
  accessibilityLabel,
  animated = true,
  children
}: PropsWithChildren<RawAccordionProps>) => {
  const [isOpen, setIsOpen] = useState(false);
  const turned = useAnimatedStyle(() => {
    const angle = isOpen ? "0deg" : "-180deg";
    const still = isOpen ? "-90deg" : "-270deg";
    return {
      transform: [
        { rotate: animated ? withTiming(angle, { duration: 300, easing: Easing.linear }) : still }
      ]
    };
  });
  const state = I18n.t(`global.accessibility.${isOpen ? "expanded" : "collapsed"}`);
  return (
    <View style={styles.accordion}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel ? `${accessibilityLabel}, ${state}` : state}
        onPress={() => {
          if (animated) {
            LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
          }
          setIsOpen(!isOpen);
        }}
        style={[ZelvoStyles.rowSpaceBetween, headerStyle]}
      >
        <View style={styles.accordionHeader}>{header}</View>
        <Animated.View testID="ArrowAccordion" style={[styles.chevron, turned]}>
          <Icon name="chevronTop" size={ICON_SIZE} color="blue" />
        </Animated.View>
      </Pressable>
      {isOpen && children}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    width: ICON_SIZE,
    height: ICON_SIZE,
    borderWidth: 2,
    borderRadius: 4
  },
  tick: { position: "absolute", top: -2, left: -2, paddingHorizontal: 3, paddingVertical: 3 },
  switchPlace: {
    width: ZelvoStyleVariables.switchWidth,
    alignItems: "center",
    justifyContent: "center"
  },
  accordion: { flexGrow: 1, flexShrink: 1 },
  accordionHeader: { flex: 1, paddingRight: themeVariables.contentPadding },
  chevron: { alignSelf: "center" }
});

/** The buttons with a label, and the round ones without. */
import { type ReactNode, useRef } from "react";
import { type GestureResponderEvent, Pressable, StyleSheet, View } from "react-native";
import Animated, { interpolateColor, useAnimatedStyle } from "react-native-reanimated";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "./colors";
import { ZelvoButtonLegacyStyles, ZelvoButtonStyles, ZelvoIconButtonStyles } from "./constants";
import { useZelvoExperimentalDesign } from "./contexts";
import { Icon, type ZelvoIcon } from "./Icon";
import { LoadingSpinner } from "./LoadingSpinner";
import { usePressProgress, useScaleStyle } from "./motion";
import { HSpacer } from "./Spacers";
import { ButtonText } from "./Text";

type ButtonColor = "primary" | "danger" | "contrast";

interface Look {
  readonly background: string;
  readonly pressed: string;
  readonly label: ZelvoColor;
  readonly border?: string;
}

const clear = hexToRgba(ZelvoColors.white, 0);
const faint = (color: string) => ({
  background: hexToRgba(color, 0),
  pressed: hexToRgba(color, 0.1)
});

/** By colour: the classic look, then the new one. */
const solidLooks: Record<ButtonColor, readonly [Look, Look]> = {
  primary: [
    { background: ZelvoColors.blue, pressed: ZelvoColors["blue-600"], label: "white" },
    {
      background: ZelvoColors["blueZelvo-500"],
      pressed: ZelvoColors["blueZelvo-600"],
      label: "white"
    }
  ],
  danger: [
    { background: ZelvoColors["error-600"], pressed: ZelvoColors["error-850"], label: "white" },
    { background: ZelvoColors["error-600"], pressed: ZelvoColors["error-850"], label: "white" }
  ],
  contrast: [
    { background: ZelvoColors.white, pressed: ZelvoColors["blue-50"], label: "blue" },
    { background: ZelvoColors.white, pressed: ZelvoColors["blueZelvo-50"], label: "blueZelvo-500" }
  ]
};

const outlined = (color: ZelvoColor): Look => ({
  ...faint(ZelvoColors[color]),
  label: color,
  border: ZelvoColors[color]
});
const outlineLooks: Record<ButtonColor, readonly [Look, Look]> = {
  primary: [outlined("blue"), outlined("blueZelvo-500")],
  danger: [outlined("error-600"), outlined("error-600")],
  contrast: [outlined("white"), outlined("white")]
};

interface CommonProps {
  label: string;
  onPress: (event: GestureResponderEvent) => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
  disabled?: boolean;
  icon?: ZelvoIcon;
  iconPosition?: "start" | "end";
}

const Content = ({
  label,
  icon,
  iconPosition = "start",
  color
}: Pick<CommonProps, "label" | "icon" | "iconPosition"> & { color: ZelvoColor }) => {
  const sign = icon && <Icon name={icon} size={20} color={color} />;
  return (
    <View style={ZelvoButtonStyles.buttonInner}>
      {sign && iconPosition === "start" && (
        <>
          {sign}
          <HSpacer size={8} />
        </>
      )}
      <ButtonText numberOfLines={1} color={color} style={styles.label}>
        {label}
      </ButtonText>
      {sign && iconPosition === "end" && (
        <>
          <HSpacer size={8} />
          {sign}
        </>
      )}
    </View>
  );
};

interface FrameProps extends Omit<CommonProps, "label" | "icon" | "iconPosition"> {
  look: Look;
  fullWidth: boolean;
  isBusy?: boolean;
  children: ReactNode;
}

const Frame = ({
  look,
  fullWidth,
  isBusy = false,
  disabled = false,
  children,
  ...pressable
}: FrameProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const base = isExperimental ? ZelvoButtonStyles : ZelvoButtonLegacyStyles;
  const { progress, onPressIn, onPressOut } = usePressProgress();
  const scale = useScaleStyle(progress);
  const background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.value, [0, 1], [look.background, look.pressed])
  }));
  return (
    <Pressable
      {...pressable}
      disabled={disabled || isBusy}
      accessibilityRole="button"
      accessibilityState={{ disabled, busy: isBusy }}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      style={!fullWidth && ZelvoButtonStyles.dimensionsDefault}
    >
      <Animated.View
        style={[
          base.button,
          base.buttonSizeDefault,
          look.border !== undefined && { borderWidth: 1, borderColor: look.border },
          disabled && styles.disabled,
          background,
          scale
        ]}
      >
        {children}
      </Animated.View>
    </Pressable>
  );
};

export interface ButtonSolidProps extends CommonProps {
  color?: ButtonColor;
  fullWidth?: boolean;
  /** its action runs: presses do nothing */
  loading?: boolean;
}

/** a hasty second press comes before the screen has been drawn again, and must not act twice */
const DOUBLE_PRESS_MS = 400;

export const ButtonSolid = ({
  color = "primary",
  fullWidth = false,
  loading = false,
  label,
  icon,
  iconPosition,
  accessibilityLabel = label,
  onPress,
  ...button
}: ButtonSolidProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const look = solidLooks[color][isExperimental ? 1 : 0];
  const lastPress = useRef(0);
  return (
    <Frame
      {...button}
      look={look}
      fullWidth={fullWidth}
      isBusy={loading}
      accessibilityLabel={accessibilityLabel}
      onPress={event => {
        const now = Date.now();
        if (Math.abs(now - lastPress.current) > DOUBLE_PRESS_MS) {
          lastPress.current = now;
          onPress(event);
        }
      }}
    >
      {loading ? (
        <LoadingSpinner color={look.label} />
      ) : (
        <Content label={label} icon={icon} iconPosition={iconPosition} color={look.label} />
      )}
    </Frame>
  );
};

export interface ButtonOutlineProps extends CommonProps {
  color?: ButtonColor;
  fullWidth?: boolean;
}

export const ButtonOutline = ({
  color = "primary",
  fullWidth = false,
  label,
  icon,
  iconPosition,
  accessibilityLabel = label,
  ...button
}: ButtonOutlineProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const look = outlineLooks[color][isExperimental ? 1 : 0];
  return (
    <Frame {...button} look={look} fullWidth={fullWidth} accessibilityLabel={accessibilityLabel}>
      <Content label={label} icon={icon} iconPosition={iconPosition} color={look.label} />
    </Frame>
  );
};

export interface ButtonLinkProps extends CommonProps {
  color?: "primary" | "contrast";
}

export const ButtonLink = ({
  color = "primary",
  label,
  icon,
  iconPosition,
  disabled = false,
  accessibilityLabel = label,
  ...button
}: ButtonLinkProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const { progress, onPressIn, onPressOut } = usePressProgress();
  const scale = useScaleStyle(progress);
  const labelColor: ZelvoColor =
    color === "contrast" ? "white" : isExperimental ? "blueZelvo-500" : "blue";
  return (
    <Pressable
      {...button}
      disabled={disabled}
      hitSlop={14}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled }}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      style={ZelvoButtonStyles.dimensionsDefault}
    >
      <Animated.View style={[ZelvoButtonStyles.buttonLink, disabled && styles.disabled, scale]}>
        <Content label={label} icon={icon} iconPosition={iconPosition} color={labelColor} />
      </Animated.View>
    </Pressable>
  );
};

interface RoundButtonProps {
  icon: ZelvoIcon;
  onPress: () => void;
  accessibilityLabel: string;
  accessibilityHint?: string;
  disabled?: boolean;
  testID?: string;
}

const RoundButton = ({
  icon,
  look,
  isLarge = false,
  disabled = false,
  ...pressable
}: RoundButtonProps & { look: Look; isLarge?: boolean }) => {
  const { progress, onPressIn, onPressOut } = usePressProgress();
  const scale = useScaleStyle(progress, 0.95);
  const background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.value, [0, 1], [look.background, look.pressed])
  }));
  return (
    <Pressable
      {...pressable}
      disabled={disabled}
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
    >
      <Animated.View
        style={[
          ZelvoIconButtonStyles.button,
          isLarge ? ZelvoIconButtonStyles.buttonSizeLarge : ZelvoIconButtonStyles.buttonSizeDefault,
          disabled && styles.disabled,
          background,
          scale
        ]}
      >
        <Icon name={icon} color={look.label} />
      </Animated.View>
    </Pressable>
  );
};

export const IconButtonSolid = ({
  color = "primary",
  ...button
}: RoundButtonProps & { color?: "primary" | "contrast" }) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  return <RoundButton {...button} isLarge look={solidLooks[color][isExperimental ? 1 : 0]} />;
};

const containedLooks = {
  primary: { ...faint(ZelvoColors.blue), label: "blue" },
  neutral: {
    background: ZelvoColors["grey-50"],
    pressed: ZelvoColors["grey-200"],
    label: "grey-850"
  },
  contrast: { background: clear, pressed: hexToRgba(ZelvoColors.white, 0.2), label: "white" }
} as const satisfies Record<string, Look>;

export const IconButtonContained = ({
  color = "primary",
  ...button
}: RoundButtonProps & { color?: keyof typeof containedLooks }) => (
  <RoundButton {...button} look={containedLooks[color]} />
);

const styles = StyleSheet.create({
  label: { flexShrink: 1 },
  disabled: { opacity: 0.4 }
});

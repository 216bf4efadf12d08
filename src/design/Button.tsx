/** The buttons with a label. */
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { restPressedSpot } from "@/platform/hastyPresses";
import { Pressable } from "@/platform/Pressable";
import {
  type ButtonColor,
  ButtonFrame,
  clearLook,
  type PressableButtonProps,
  solidLooks
} from "./ButtonFrame";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { ZelvoButtonLegacyStyles, ZelvoButtonStyles, ZelvoStyles } from "./constants";
import { useInteractiveColor, useZelvoExperimentalDesign, useZelvoTheme } from "./contexts";
import { Icon, type ZelvoIcon } from "./Icon";
import { LoadingSpinner } from "./LoadingSpinner";
import { useScaleStyle, useSpringPressProgressValue } from "./motion";
import { useSinglePress } from "./singlePress";
import { ButtonText } from "./Text";
import { useFreeOfToasts } from "./toastPlace";

interface LabelProps {
  label: string;
  icon?: ZelvoIcon;
  iconPosition?: "start" | "end";
}

const ButtonLabel = ({
  label,
  icon,
  iconPosition = "start",
  color
}: LabelProps & { color: ZelvoColor }) => (
  <View style={[styles.content, iconPosition === "end" && styles.reversed]}>
    {icon && <Icon name={icon} size={20} color={color} />}
    <ButtonText numberOfLines={2} color={color} style={styles.label}>
      {label}
    </ButtonText>
  </View>
);

interface CommonProps extends LabelProps, PressableButtonProps {
  color?: ButtonColor;
  /** as wide as what is around it, not as its label */
  fullWidth?: boolean;
  /** fills the row that it stands in, whose height may come from a neighbour with a longer label */
  fillsRow?: boolean;
}

const useLook = (fullWidth?: boolean, fillsRow?: boolean) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const { button, buttonSizeDefault } = isExperimental
    ? ZelvoButtonStyles
    : ZelvoButtonLegacyStyles;
  const outline = (ink: ZelvoColor) => ({ ...clearLook(ink), border: ZelvoColors[ink] });
  return {
    looks: {
      Solid: solidLooks[isExperimental ? "experimental" : "classic"],
      Outline: {
        primary: outline(useInteractiveColor()),
        danger: outline(useZelvoTheme().errorText),
        contrast: outline("white")
      }
    },
    frame: {
      // a label of two large lines makes it higher
      shape: [
        button,
        styles.rows,
        { minHeight: buttonSizeDefault.height },
        fullWidth && styles.narrowSides,
        fillsRow && styles.filling
      ],
      style: [
        !fullWidth && ZelvoButtonStyles.dimensionsDefault,
        fillsRow && [ZelvoStyles.row, styles.filling]
      ]
    }
  };
};

export interface ButtonSolidProps extends CommonProps {
  /** its action runs: presses do nothing */
  loading?: boolean;
}
export type ButtonOutlineProps = CommonProps;

/** For a place whose button changes its type: the keyboard and the reader stay on it. */
export const TypedButton = ({
  type,
  color = "primary",
  fullWidth,
  fillsRow,
  loading = false,
  label,
  icon,
  iconPosition,
  accessibilityLabel = label,
  onPress,
  ...button
}: ButtonSolidProps & { type: "Solid" | "Outline" }) => {
  const { looks, frame } = useLook(fullWidth, fillsRow);
  const press = useSinglePress();
  const look = looks[type][color];
  return (
    <ButtonFrame
      {...button}
      {...frame}
      look={look}
      isBusy={loading}
      accessibilityLabel={accessibilityLabel}
      onPress={
        type === "Outline"
          ? onPress
          : event =>
              press(() => {
                // a solid button mostly leads to a screen that has its own button in the same place
                restPressedSpot();
                onPress(event);
              })
      }
    >
      {/* the label keeps its room, so that the button doesn't change its width */}
      <View aria-hidden={loading || undefined} style={[styles.room, loading && styles.invisible]}>
        <ButtonLabel label={label} icon={icon} iconPosition={iconPosition} color={look.label} />
      </View>
      {loading && (
        <View style={styles.spinner}>
          <LoadingSpinner color={look.label} />
        </View>
      )}
    </ButtonFrame>
  );
};

export const ButtonSolid = (props: ButtonSolidProps) => <TypedButton {...props} type="Solid" />;
export const ButtonOutline = (props: ButtonOutlineProps) => (
  <TypedButton {...props} type="Outline" />
);

export interface ButtonLinkProps extends LabelProps, PressableButtonProps {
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
  const interactive = useInteractiveColor();
  const { progress, onPressIn, onPressOut } = useSpringPressProgressValue();
  const scale = useScaleStyle(progress);
  return (
    <Pressable
      {...button}
      ref={useFreeOfToasts()}
      disabled={disabled}
      hitSlop={14}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      style={ZelvoButtonStyles.dimensionsDefault}
    >
      <Animated.View style={[ZelvoButtonStyles.buttonLink, disabled && styles.disabled, scale]}>
        <ButtonLabel
          label={label}
          icon={icon}
          iconPosition={iconPosition}
          color={color === "contrast" ? "white" : interactive}
        />
      </Animated.View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  filling: { flexGrow: 1, flexShrink: 1 },
  rows: { paddingVertical: 4 },
  // a third of a small screen still holds a word
  narrowSides: { paddingHorizontal: 16 },
  room: { flexShrink: 1 },
  content: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    flexShrink: 1,
    columnGap: 8
  },
  reversed: { flexDirection: "row-reverse" },
  label: { flexShrink: 1, textAlign: "center" },
  disabled: { opacity: 0.4 },
  invisible: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" }
});

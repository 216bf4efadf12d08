/** The buttons with an icon and no label: bare, filled or tinted. */
import Animated, { interpolateColor, useAnimatedProps } from "react-native-reanimated";
import { Pressable } from "@/platform/Pressable";
import { ButtonFrame, type ButtonLook, type PressableButtonProps, solidLooks } from "./ButtonFrame";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "./colors";
import { ZelvoIconButtonStyles } from "./constants";
import {
  useInteractiveColor,
  useIsDark,
  useZelvoExperimentalDesign,
  useZelvoTheme
} from "./contexts";
import { AnimatedIcon, Icon, IconClassComponent, type ZelvoIcon } from "./Icon";
import { useScaleStyle, useSpringPressProgressValue, ZelvoScaleValues } from "./motion";
import type { ZelvoTheme } from "./themes";

interface IconColors {
  readonly rest: string;
  readonly pressed: string;
  readonly disabled: string;
}

const contrast: IconColors = {
  rest: ZelvoColors.white,
  pressed: hexToRgba(ZelvoColors.white, 0.85),
  disabled: hexToRgba(ZelvoColors.white, 0.25)
};

const classic = {
  primary: {
    rest: ZelvoColors.blue,
    pressed: ZelvoColors["blue-600"],
    disabled: hexToRgba(ZelvoColors.blue, 0.25)
  },
  neutral: {
    rest: ZelvoColors.black,
    pressed: ZelvoColors.bluegreyDark,
    disabled: ZelvoColors.grey
  },
  contrast
} satisfies Record<string, IconColors>;

const experimental = (theme: ZelvoTheme): Record<keyof typeof classic, IconColors> => {
  const rest = ZelvoColors[theme["interactiveElem-default"]];
  return {
    primary: {
      rest,
      pressed: ZelvoColors[theme["interactiveElem-pressed"]],
      disabled: hexToRgba(rest, 0.25)
    },
    neutral: { ...classic.neutral, pressed: ZelvoColors["grey-850"] },
    contrast
  };
};

const PressedIcon = Animated.createAnimatedComponent(IconClassComponent);

const pressedScale = ZelvoScaleValues.exaggeratedButton.pressedState;

export interface IconButtonProps {
  icon: ZelvoIcon;
  color?: keyof typeof classic;
  iconSize?: number;
  disabled?: boolean;
  onPress?: () => void;
  accessibilityLabel: string;
  accessibilityHint?: string;
  testID?: string;
}

export const IconButton = ({
  icon,
  color = "primary",
  iconSize = 24,
  disabled = false,
  ...pressable
}: IconButtonProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const theme = useZelvoTheme();
  const isDark = useIsDark();
  const colors = (isExperimental ? experimental(theme) : classic)[
    isDark && color === "neutral" ? "contrast" : color
  ];
  const { progress, onPressIn, onPressOut } = useSpringPressProgressValue();
  const scale = useScaleStyle(progress, pressedScale);
  const pressed = useAnimatedProps(() => ({
    color: interpolateColor(progress.value, [0, 1], [colors.rest, colors.pressed])
  }));
  return (
    <Pressable
      {...pressable}
      disabled={disabled}
      hitSlop={8}
      accessibilityRole="button"
      onPressIn={onPressIn}
      onPressOut={onPressOut}
    >
      <Animated.View
        style={[
          ZelvoIconButtonStyles.button,
          ZelvoIconButtonStyles.buttonSizeSmall,
          !disabled && scale
        ]}
      >
        {disabled ? (
          <AnimatedIcon name={icon} size={iconSize} color={colors.disabled} />
        ) : (
          <PressedIcon name={icon} size={iconSize} color={colors.rest} animatedProps={pressed} />
        )}
      </Animated.View>
    </Pressable>
  );
};

interface RoundButtonProps extends PressableButtonProps {
  icon: ZelvoIcon;
  accessibilityLabel: string;
}

export const IconButtonSolid = ({
  color = "primary",
  icon,
  ...button
}: RoundButtonProps & { color?: "primary" | "contrast" }) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const look = solidLooks[isExperimental ? "experimental" : "classic"][color];
  return (
    <ButtonFrame
      {...button}
      look={look}
      shape={[ZelvoIconButtonStyles.button, ZelvoIconButtonStyles.buttonSizeLarge]}
      pressedScale={pressedScale}
    >
      <Icon name={icon} color={look.label} />
    </ButtonFrame>
  );
};

const tinted = (color: ZelvoColor, label: ZelvoColor = color): ButtonLook => ({
  background: hexToRgba(ZelvoColors[color], 0.1),
  pressed: hexToRgba(ZelvoColors[color], 0.25),
  label
});

export const IconButtonContained = ({
  color = "primary",
  icon,
  ...button
}: RoundButtonProps & { color?: "primary" | "neutral" | "contrast" }) => {
  const theme = useZelvoTheme();
  const looks = {
    primary: tinted(useInteractiveColor()),
    neutral: tinted(theme["icon-default"], theme["textBody-secondary"]),
    contrast: tinted("white")
  };
  const look = looks[color];
  return (
    <ButtonFrame
      {...button}
      look={look}
      shape={[ZelvoIconButtonStyles.button, ZelvoIconButtonStyles.buttonSizeDefault]}
      pressedScale={pressedScale}
    >
      <Icon name={icon} color={look.label} />
    </ButtonFrame>
  );
};

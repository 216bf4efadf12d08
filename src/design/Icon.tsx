import { View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { type IconDrawing, type ZelvoIcon, ZelvoIcons } from "./icons/drawings";

export type { ZelvoIcon };

interface IconShape {
  name: ZelvoIcon;
  /** points, or a part of a square container */
  size?: number | `${number}%`;
}

const WEIGHT = 1.6;

/** In a colour that was worked out, not taken from the palette. */
export const AnimatedIcon = ({ name, size = 24, color }: IconShape & { color: string }) => {
  const { lines, solid }: IconDrawing = ZelvoIcons[name];
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      {solid && <Path d={solid} fill={color} fillRule="evenodd" />}
      {lines && (
        <Path
          d={lines}
          stroke={color}
          strokeWidth={WEIGHT}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Svg>
  );
};

interface IconProps extends IconShape {
  color?: ZelvoColor;
  /** without one the icon is decoration */
  accessibilityLabel?: string;
  testID?: string;
}

export const Icon = ({ color = "bluegrey", accessibilityLabel, testID, ...shape }: IconProps) => {
  const drawing = <AnimatedIcon {...shape} color={ZelvoColors[color]} />;
  return accessibilityLabel || testID ? (
    <View
      accessible={accessibilityLabel !== undefined}
      role={accessibilityLabel ? "img" : undefined}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
    >
      {drawing}
    </View>
  ) : (
    drawing
  );
};

import { Component, createRef, type RefObject } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import Svg, { Path } from "react-native-svg";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { type IconDrawing, ZelvoIcons } from "./icons/paths";

export { ZelvoIcons };
export type ZelvoIcon = ZelvoIcons;

interface IconShape {
  name: ZelvoIcon;
  /** points, or a part of a square container */
  size?: number | `${number}%`;
}

interface ColoredIconProps extends IconShape {
  /** a value, not a key of the palette */
  color: string;
}

interface DrawnIconProps extends ColoredIconProps {
  ref?: RefObject<Svg | null>;
}

/** In a colour that was worked out, not taken from the palette. */
export const AnimatedIcon = ({ name, size = 24, color, ref }: DrawnIconProps) => {
  const { solid, lines }: IconDrawing = ZelvoIcons[name];
  // the paths take the drawing's colour, so that an animation has one place to write to
  return (
    <Svg
      aria-hidden
      ref={ref}
      width={size}
      height={size}
      viewBox="0 0 256 256"
      color={color}
      fill="none"
    >
      {solid && <Path d={solid} fill="currentColor" />}
      {lines && (
        <Path
          d={lines}
          stroke="currentColor"
          strokeWidth={16}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Svg>
  );
};

/** The same drawing for `createAnimatedComponent`: its `color` can change with every frame. */
export class IconClassComponent extends Component<ColoredIconProps> {
  private readonly drawing: RefObject<Svg | null> = createRef();

  /** What the animation writes to: on a phone the drawing, in a browser its element. */
  getAnimatableRef() {
    const drawing: (Svg & { elementRef?: RefObject<unknown> }) | null = this.drawing.current;
    return drawing?.elementRef?.current ?? drawing;
  }

  override render() {
    return <AnimatedIcon {...this.props} ref={this.drawing} />;
  }
}

interface IconProps extends IconShape {
  color?: ZelvoColor;
  /** without one the icon is decoration */
  accessibilityLabel?: string;
  accessible?: boolean;
  testID?: string;
}

export const Icon = ({
  color = "bluegrey",
  accessibilityLabel,
  accessible = accessibilityLabel !== undefined,
  testID,
  ...shape
}: IconProps) => {
  const drawing = <AnimatedIcon {...shape} color={ZelvoColors[color]} />;
  return accessibilityLabel || testID ? (
    <View
      accessible={accessible}
      role={accessibilityLabel ? "img" : undefined}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      style={typeof shape.size === "string" && { width: shape.size, height: shape.size }}
    >
      {drawing}
    </View>
  ) : (
    drawing
  );
};

/** A frame that scans a code, in the colour of the text around it. */
export const IconNavWallet = ({ size, style }: { size: number; style?: StyleProp<ViewStyle> }) => (
  <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" style={style}>
    <Path
      d={ZelvoIcons.navScan.solid}
      transform={`scale(${24 / 256})`}
      fill="currentColor"
      fillRule="evenodd"
    />
  </Svg>
);

/** Pills, dots and counters. */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Circle } from "react-native-svg";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { useFontScale } from "@/platform/fontScale";
import { BaseTypography } from "./Text";
import { themeVariables, useGroundColors } from "./theme";

/**
 * Each part is optional, as a colour need not come in both variants.
 */
interface Scheme {
  /** of a solid one */
  readonly fill?: ZelvoColor;
  readonly text?: ZelvoColor;
  /** border and text of an outlined one */
  readonly outline?: ZelvoColor;
}

/**
 * `satisfies` checks the entries against Scheme yet keeps their exact keys, from which the `color`
 * prop takes its allowed names.
 */
const schemes = {
  blue: { fill: "blue", text: "white", outline: "blue" },
  white: { fill: "white", text: "bluegrey", outline: "white" },
  aqua: { fill: "aqua", text: "bluegreyDark" },
  grey: { fill: "grey", text: "white", outline: "bluegreyDark" },
  red: { fill: "red", text: "white", outline: "red" },
  orange: { outline: "orange" }
} satisfies Record<string, Scheme>;

interface ZelvoBadgeProps {
  text: string;
  variant?: "solid" | "outline";
  color?: keyof typeof schemes;
  small?: boolean;
  testID?: string;
  labelTestID?: string;
}

export const ZelvoBadge = ({
  text,
  variant = "solid",
  color = "blue",
  small = false,
  testID,
  labelTestID
}: ZelvoBadgeProps) => {
  // Read as a Scheme, so that a part the entry lacks comes back as undefined and its style is
  // simply left unset.
  const scheme: Scheme = schemes[color];
  const onGround = useGroundColors();
  // Only the outline is adapted to the ground, since it is drawn straight on it. A solid badge
  // brings its own background, so its colours are used as they are.
  const outline = scheme.outline && onGround(scheme.outline);
  const isSolid = variant === "solid";
  // Padding and radius are multiplied alike to keep the pill's shape: a scale of 2 gives 2.5, 20
  // and 50.
  const scale = useFontScale();
  return (
    <View
      testID={testID}
      style={[
        styles.badge,
        { paddingVertical: 1.25 * scale, paddingHorizontal: 10 * scale, borderRadius: 25 * scale },
        isSolid
          ? { backgroundColor: scheme.fill && ZelvoColors[scheme.fill] }
          : { borderWidth: 1, borderColor: outline && ZelvoColors[outline] }
      ]}
    >
      <BaseTypography
        testID={labelTestID}
        weight="Semibold"
        color={isSolid ? scheme.text : outline}
        fontStyle={small ? styles.smallText : styles.text}
      >
        {text}
      </BaseTypography>
    </View>
  );
};

/** A dot for what is new. */
export const BadgeComponent = memo(({ color }: { color?: string }) => (
  <Svg aria-hidden width={10} height={10}>
    <Circle cx={5} cy={5} r={5} fill={color || themeVariables.contentPrimaryBackground} />
  </Svg>
));

/**
 * The highest count written out in full.
 */
const MOST = 99;

/** Counts over the corner of the icon that it follows. */
export const CustomBadge = memo(({ badgeValue = 0 }: { badgeValue?: number }) => {
  // Zero, a negative value and a missing one draw nothing at all, not an empty circle.
  if (badgeValue <= 0) {
    return null;
  }
  // 99 stays "99"; 100 becomes "99+", so a whole number never takes more than three characters.
  const text = badgeValue > MOST ? `${MOST}+` : `${badgeValue}`;
  // The width follows the length of the text: "7" takes 20, "42" takes 24, and "99+" looks past
  // the end of the array and falls back to 28.
  return (
    <View aria-hidden style={[styles.counter, { width: [20, 24][text.length - 1] ?? 28 }]}>
      <BaseTypography
        testID="badgeTestID"
        weight="Bold"
        color="white"
        fontStyle={styles.counterText}
      >
        {text}
      </BaseTypography>
    </View>
  );
});

/**
 * Both axes are needed, as `textAlignVertical` is what centres the text on Android.
 */
const centred = { textAlign: "center", textAlignVertical: "center" } as const;

/**
 * The counter is taken out of the layout and placed against its parent, so it doesn't shift its
 * neighbours. Its radius is half its height, which makes a circle at width 20 and a pill at the
 * wider ones.
 */
const styles = StyleSheet.create({
  badge: { alignItems: "center", justifyContent: "center" },
  text: { ...centred, fontSize: 14, lineHeight: 20 },
  smallText: { ...centred, fontSize: 11, lineHeight: 16 },
  counter: {
    position: "absolute",
    left: 12,
    bottom: 10,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: 10,
    borderColor: ZelvoColors.white,
    backgroundColor: themeVariables.brandPrimary
  },
  counterText: { ...centred, fontSize: 10 }
});

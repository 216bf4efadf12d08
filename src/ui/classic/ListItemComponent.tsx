/** A row of the older lists: a title with a dot or badge, and a chevron, a switch or an icon at its end. */
import {
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle
} from "react-native";
import { Divider } from "@/design/Divider";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { NativeSwitch } from "@/design/NativeSwitch";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { Pressable } from "@/platform/Pressable";
import { outOfReach } from "@/ui/accessibility";
import { BadgeComponent, ZelvoBadge } from "./badges";
import { BaseTypography, Body } from "./Text";
import { useGroundColors, ZelvoStyles } from "./theme";

/**
 * Size of the chevron when `iconSize` is left out, and of an `iconName` icon unless
 * `smallIconSize` lets `iconSize` through.
 */
const ICON_SIZE = 24;

/**
 * What the component doesn't take out by name, such as `onLongPress` and `testID`, reaches the
 * row's Pressable through `...row`. `onPress` is taken out because it has to be weighed against
 * the switch first.
 */
interface ListItemComponentProps
  extends Pick<
    PressableProps,
    | "onPress"
    | "onLongPress"
    | "accessibilityLabel"
    | "accessibilityRole"
    | "accessibilityState"
    | "testID"
  > {
  title: string;
  /** as many lines as it takes */
  useExtendedTitle?: boolean;
  subTitle?: string;
  /** as many lines as it takes */
  useExtendedSubTitle?: boolean;
  /**
   * 0 counts as not given: the fallback is `||`, so it ends up as 24 too.
   */
  paddingRightDescription?: number;
  hasBadge?: boolean;
  titleBadge?: string;
  /**
   * Greys the title. Whether a press does something is decided by `onPress` and the switch props
   * instead.
   */
  isItemDisabled?: boolean;
  /** takes the place of the chevron or switch */
  iconName?: ZelvoIcon;
  /** of the chevron; of the icon only with `smallIconSize` */
  iconSize?: number;
  smallIconSize?: boolean;
  iconOnTop?: boolean;
  /**
   * Wins over the chevron, the switch and `iconName` alike: the end of the row stays empty.
   */
  hideIcon?: boolean;
  /** a switch instead of the chevron */
  isLongPressEnabled?: boolean;
  /**
   * Left out, it counts as off, so the first flip asks for true.
   */
  switchValue?: boolean;
  onSwitchValueChanged?: (value: boolean) => void;
  switchDisabled?: boolean;
  /**
   * The React key of the switch: a new one mounts a fresh switch instead of updating the old.
   */
  keySwitch?: string;
  isLastItem?: boolean;
  /**
   * Either this or `isLastItem` drops the divider together with the space before it; the space
   * above the row stays.
   */
  hideSeparator?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const ListItemComponent = ({
  title,
  useExtendedTitle = false,
  subTitle,
  useExtendedSubTitle = false,
  paddingRightDescription,
  hasBadge = false,
  titleBadge,
  isItemDisabled = false,
  iconName,
  iconSize = ICON_SIZE,
  smallIconSize = false,
  iconOnTop = false,
  hideIcon = false,
  isLongPressEnabled = false,
  switchValue,
  onSwitchValueChanged,
  switchDisabled = false,
  keySwitch,
  isLastItem = false,
  hideSeparator = false,
  style,
  onPress,
  ...row
}: ListItemComponentProps) => {
  // The usual title colour goes through this before it is drawn, while the grey of a disabled item
  // is used as it is.
  const onGround = useGroundColors();
  // The three ends exclude each other: `hideIcon` beats `iconName`, which beats the switch, and
  // the chevron is what remains.
  const hasSwitch = isLongPressEnabled && !iconName && !hideIcon;
  // The row keeps no state: the new value is the opposite of the `switchValue` prop, so false
  // gives `onSwitchValueChanged(true)`, and gives it again on the next press until the caller
  // passes true. It is undefined for a disabled switch or a missing callback, which leaves a row
  // without `onPress` with nothing to press.
  const flip =
    hasSwitch && !switchDisabled && onSwitchValueChanged
      ? () => onSwitchValueChanged(!switchValue)
      : undefined;
  // The caller's `onPress` wins over the flip. In that case the switch is wrapped in a Pressable
  // of its own below, or a finger could no longer flip it.
  const press = onPress ?? flip;
  // drawn only: the row is what one presses, with a finger, a key or a reader
  const control = (
    <View {...outOfReach} style={styles.control}>
      <NativeSwitch
        key={keySwitch}
        value={switchValue}
        onValueChange={onSwitchValueChanged}
        disabled={switchDisabled}
      />
    </View>
  );
  // The order of the row's props matters: the "button" role stands before `...row`, so a caller
  // can make it a "switch", while `onPress` comes after it. Without something to press there is no
  // default role either.
  return (
    <>
      <VSpacer size={16} />
      <Pressable
        accessibilityRole={press ? "button" : undefined}
        {...row}
        onPress={press}
        // a browser knows no state but this
        aria-checked={row.accessibilityState?.checked}
        style={[ZelvoStyles.rowSpaceBetween, style]}
      >
        <View style={ZelvoStyles.flex}>
          <View style={ZelvoStyles.rowSpaceBetween}>
            <View style={styles.titleLine}>
              {hasBadge && (
                <View style={styles.titleDot}>
                  <BadgeComponent />
                </View>
              )}
              <BaseTypography
                numberOfLines={useExtendedTitle ? undefined : 2}
                weight="Semibold"
                color={isItemDisabled ? "grey" : onGround("bluegreyDark")}
                fontStyle={styles.title}
              >
                {title}
              </BaseTypography>
              <HSpacer size={16} />
              {titleBadge && (
                <View style={styles.titleBadge}>
                  <ZelvoBadge small text={titleBadge} />
                </View>
              )}
            </View>
            {hasSwitch &&
              (onPress ? (
                // the row's own press means something else
                <Pressable aria-hidden tabIndex={-1} onPress={flip}>
                  {control}
                </Pressable>
              ) : (
                control
              ))}
            {!hasSwitch && !iconName && !hideIcon && (
              <Icon name="chevronRightListItem" size={iconSize} color="blue" />
            )}
          </View>
          {subTitle && (
            <Body
              numberOfLines={useExtendedSubTitle ? undefined : 1}
              style={{ textAlign: "left", paddingRight: paddingRightDescription || 24 }}
            >
              {subTitle}
            </Body>
          )}
        </View>
        {iconName && !hideIcon && (
          <View style={iconOnTop ? styles.topIcon : styles.icon}>
            <Icon name={iconName} size={smallIconSize ? iconSize : ICON_SIZE} color="blue" />
          </View>
        )}
      </Pressable>
      {!isLastItem && !hideSeparator && (
        <>
          <VSpacer size={16} />
          <Divider />
        </>
      )}
    </>
  );
};

/**
 * `pointerEvents: "none"` lets a touch on the drawn switch fall through to the Pressable around
 * it, so one tap can't be handled twice. `flexShrink` makes a long title wrap or be cut instead of
 * pushing its badge out of the line.
 */
const styles = StyleSheet.create({
  control: { pointerEvents: "none" },
  titleLine: { flexDirection: "row", flex: 1 },
  title: { fontSize: 18, lineHeight: 24, flexShrink: 1 },
  titleDot: { marginTop: 6, marginRight: 8 },
  titleBadge: { marginTop: 4, marginRight: 4, alignSelf: "flex-start" },
  icon: { justifyContent: "center" },
  topIcon: { alignSelf: "flex-start" }
});

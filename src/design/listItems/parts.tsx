/** What the rows of lists share: their frame, how they answer to a finger, their texts. */
import type { PropsWithChildren, ReactNode } from "react";
import {
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  View,
  type ViewStyle
} from "react-native";
import Animated from "react-native-reanimated";
import type { ZelvoColor } from "@/design/colors";
import {
  ZelvoListItemStyles,
  ZelvoListItemVisualParams,
  ZelvoSelectionListItemStyles
} from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { useListItemSpringAnimation } from "@/design/motion";
import { H6, LabelSmall } from "@/design/Text";
import { Pressable } from "@/platform/Pressable";

export type OnPress = (event: GestureResponderEvent) => void;

/** What every row takes for those who can't see it, and for tests. */
export interface RowAccessibility {
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
}

interface PressableRowProps extends Omit<PressableProps, "children" | "style"> {
  children?: ReactNode;
  /** of the box that shrinks under the finger */
  innerStyle?: StyleProp<ViewStyle>;
}

const PressableRow = ({ innerStyle, children, ...pressable }: PressableRowProps) => {
  const { onPressIn, onPressOut, animatedScaleStyle, animatedBackgroundStyle } =
    useListItemSpringAnimation();
  return (
    <Pressable
      accessible
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      onTouchEnd={onPressOut}
      {...pressable}
    >
      <Animated.View
        style={[
          ZelvoListItemStyles.listItem,
          pressable.disabled && { opacity: 0.5 },
          animatedBackgroundStyle
        ]}
        needsOffscreenAlphaCompositing={Boolean(pressable.disabled)}
      >
        <Animated.View style={[innerStyle, animatedScaleStyle]}>{children}</Animated.View>
      </Animated.View>
    </Pressable>
  );
};

/** A pressable row that a screen fills with content of its own. */
export const PressableListItemBase = ({
  accessibilityRole,
  ...row
}: Omit<PressableRowProps, "innerStyle">) => (
  <PressableRow
    {...row}
    accessibilityRole={accessibilityRole || "button"}
    innerStyle={ZelvoListItemStyles.listItemInner}
  />
);

/** A row to read. With a label of its own it is one element for screen readers. */
export const StaticRow = ({
  accessible,
  accessibilityLabel,
  testID,
  children
}: PropsWithChildren<{ accessible?: boolean; accessibilityLabel?: string; testID?: string }>) => (
  <View
    accessible={accessible}
    accessibilityLabel={accessibilityLabel}
    role={accessibilityLabel ? "group" : undefined}
    testID={testID}
    style={ZelvoListItemStyles.listItem}
  >
    <View style={ZelvoListItemStyles.listItemInner}>{children}</View>
  </View>
);

/** A row that is one choice: its control at the end, a description below. */
export const SelectionRow = ({
  start,
  label,
  end,
  description,
  ...row
}: Omit<PressableRowProps, "children" | "innerStyle"> & {
  start?: ReactNode;
  label: string;
  end: ReactNode;
  description?: ReactNode;
}) => {
  const theme = useZelvoTheme();
  return (
    <PressableRow {...row}>
      <View style={ZelvoSelectionListItemStyles.listItemInner}>
        <View style={styles.leading}>
          {start}
          <H6 color={theme["textBody-default"]} style={styles.shrinking}>
            {label}
          </H6>
        </View>
        <View aria-hidden style={[styles.control, styles.untouchable]}>
          {end}
        </View>
      </View>
      {description && <SelectionDescription>{description}</SelectionDescription>}
    </PressableRow>
  );
};

export const SelectionDescription = ({ children }: { children: ReactNode }) => (
  <LabelSmall
    weight="Regular"
    color={useZelvoTheme()["textBody-tertiary"]}
    style={styles.description}
  >
    {children}
  </LabelSmall>
);

/** Before the texts. */
export const RowIcon = ({
  name,
  color = "grey-450",
  gap = ZelvoListItemVisualParams.iconMargin
}: {
  name: ZelvoIcon;
  color?: ZelvoColor;
  gap?: number;
}) => (
  <View style={{ marginRight: gap }}>
    <Icon name={name} color={color} size={ZelvoListItemVisualParams.iconSize} />
  </View>
);

/** At the end: a press leads on. */
export const RowChevron = ({ color, testID }: { color: ZelvoColor; testID?: string }) => (
  <Icon
    name="chevronRightListItem"
    color={color}
    size={ZelvoListItemVisualParams.chevronSize}
    testID={testID}
  />
);

/** The main line: a text in the row's style, anything else as it comes. */
export const RowValue = ({
  children,
  color,
  numberOfLines
}: {
  children: ReactNode;
  color?: ZelvoColor;
  numberOfLines?: number;
}) => {
  const theme = useZelvoTheme();
  return typeof children === "string" ? (
    <H6 color={color ?? theme["textBody-default"]} numberOfLines={numberOfLines}>
      {children}
    </H6>
  ) : (
    children
  );
};

/** A small line above or below the main one. */
export const RowCaption = ({
  children,
  color,
  weight = "Regular"
}: {
  children: ReactNode;
  color?: ZelvoColor;
  weight?: "Regular" | "Semibold";
}) => {
  const theme = useZelvoTheme();
  return typeof children === "string" ? (
    <LabelSmall weight={weight} color={color ?? theme["textBody-tertiary"]}>
      {children}
    </LabelSmall>
  ) : (
    children
  );
};

const textOf = (value: ReactNode) => (typeof value === "string" ? value : "");

/** What a reader says of two lines when the screen gives no words of its own. */
export const spokenRow = (own: string | undefined, first: ReactNode, second: ReactNode): string =>
  own || `${textOf(first)}; ${textOf(second)}`;

const styles = {
  leading: { flexDirection: "row", flexShrink: 1 },
  shrinking: { flexShrink: 1 },
  control: { marginLeft: 8 },
  untouchable: { pointerEvents: "none" },
  description: { marginTop: 4 }
} as const;

/** One message in a list. Its height depends on nothing but its badge, so that the list needn't measure it. */
import type { ImageURISource, PressableProps } from "react-native";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { Avatar } from "@/design/Avatar";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { useListItemSpringAnimation } from "@/design/motion";
import { AnimatedMessageCheckbox } from "@/design/Selection";
import { Skeleton } from "@/design/Skeleton";
import { Tag } from "@/design/Tag";
import { Body, Caption, H6, LabelSmall } from "@/design/Text";
import { EnhancedHeight, SkeletonHeight, StandardHeight } from "@/features/messages/listRules";
import type { MessageBadge } from "@/features/messages/rowTexts";
import { Pressable } from "@/platform/Pressable";
import { AVATAR_SIZE, DoubleAvatar } from "./DoubleAvatar";

export interface MessageListItemProps
  extends Pick<PressableProps, "accessibilityActions" | "onAccessibilityAction"> {
  organizationName: string;
  formattedDate: string;
  serviceName: string;
  messageTitle: string;
  isRead: boolean;
  badge?: MessageBadge;
  doubleAvatar: boolean;
  serviceLogos: ReadonlyArray<ImageURISource>;
  selected: boolean;
  accessibilityLabel: string;
  onPress: () => void;
  onLongPress: () => void;
  testID?: string;
}

export const MessageListItem = ({
  organizationName,
  formattedDate,
  serviceName,
  messageTitle,
  isRead,
  badge,
  doubleAvatar,
  serviceLogos,
  selected,
  ...pressable
}: MessageListItemProps) => {
  const theme = useZelvoTheme();
  const selectedGround = ZelvoColors[useIsDark() ? "blueZelvo-850" : "blueZelvo-50"];
  const { onPressIn, onPressOut, animatedScaleStyle, animatedBackgroundStyle } =
    useListItemSpringAnimation();
  return (
    <Pressable
      accessibilityRole="button"
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      onTouchEnd={onPressOut}
      {...pressable}
    >
      <Animated.View
        style={[
          { minHeight: badge ? EnhancedHeight : StandardHeight },
          selected ? { backgroundColor: selectedGround } : animatedBackgroundStyle
        ]}
      >
        <Animated.View style={[styles.row, animatedScaleStyle]}>
          <View aria-hidden style={styles.logo}>
            {doubleAvatar ? (
              <DoubleAvatar backgroundLogoUri={serviceLogos} />
            ) : (
              <Avatar size="small" logoUri={serviceLogos} />
            )}
            {selected && (
              <View style={styles.checkbox}>
                <AnimatedMessageCheckbox checked />
              </View>
            )}
          </View>
          <View style={styles.texts}>
            <View style={styles.line}>
              <H6 numberOfLines={1} style={styles.growing}>
                {organizationName}
              </H6>
              <LabelSmall weight="Regular" color={theme["textBody-tertiary"]}>
                {formattedDate}
              </LabelSmall>
            </View>
            <View style={styles.line}>
              <Body numberOfLines={2} style={styles.growing}>
                <Body weight="Semibold">{serviceName}</Body>
                <Caption color={theme["icon-default"]}> • </Caption>
                {messageTitle}
              </Body>
              {!isRead && (
                <View
                  style={[
                    styles.unread,
                    { backgroundColor: ZelvoColors[theme["interactiveElem-default"]] }
                  ]}
                />
              )}
            </View>
            {badge && (
              <View style={[styles.line, styles.badges]}>
                <Tag text={badge.text} variant={badge.variant} />
                {badge.attachments && (
                  <Tag variant="attachment" iconAccessibilityLabel={badge.attachments} />
                )}
              </View>
            )}
          </View>
        </Animated.View>
      </Animated.View>
    </Pressable>
  );
};

export const MessageListItemSkeleton = ({ accessibilityLabel }: { accessibilityLabel: string }) => (
  <View accessible role="group" accessibilityLabel={accessibilityLabel} style={styles.skeleton}>
    <Skeleton width={AVATAR_SIZE} height={AVATAR_SIZE} radius={8} />
    <View style={styles.texts}>
      <View style={[styles.line, styles.skeletonLine]}>
        <View style={styles.growing}>
          <Skeleton width="100%" height={16} radius={8} />
        </View>
        <Skeleton width={30} height={16} radius={8} />
      </View>
      <Skeleton width="100%" height={8} radius={8} />
      <View style={{ height: 15 }} />
      <Skeleton width="100%" height={8} radius={8} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  logo: { alignSelf: "flex-start", marginTop: 16 },
  checkbox: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none"
  },
  texts: { flex: 1, marginLeft: 8 },
  line: { flexDirection: "row", alignItems: "center", columnGap: 8 },
  growing: { flex: 1 },
  unread: {
    width: 14,
    height: 14,
    borderRadius: 7
  },
  badges: { marginTop: 8 },
  skeleton: {
    height: SkeletonHeight,
    flexDirection: "row",
    paddingVertical: 16,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  skeletonLine: { columnGap: 12, marginBottom: 13 }
});

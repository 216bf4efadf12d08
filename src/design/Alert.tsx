/** What the citizen has to know, in the place that it concerns. */
import type { PropsWithChildren, Ref } from "react";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { SafeAreaInsetsContext, useSafeAreaInsets } from "react-native-safe-area-context";
import { Pressable } from "@/platform/Pressable";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { ZelvoAlertRadius } from "./constants";
import { Icon, type ZelvoIcon } from "./Icon";
import { useModuleSpringAnimation } from "./motion";
import { H6, LabelSmall } from "./Text";

export interface StatusLook {
  readonly icon: ZelvoIcon;
  readonly background: ZelvoColor;
  readonly graphics: ZelvoColor;
  readonly text: ZelvoColor;
}

/** The same for everything that tells of an outcome. */
export const statusLooks = {
  info: { icon: "infoFilled", background: "info-100", graphics: "info-700", text: "info-850" },
  warning: {
    icon: "warningFilled",
    background: "warning-100",
    graphics: "warning-700",
    text: "warning-850"
  },
  error: { icon: "errorFilled", background: "error-100", graphics: "error-600", text: "error-850" },
  success: {
    icon: "success",
    background: "success-100",
    graphics: "success-700",
    text: "success-850"
  }
} as const satisfies Record<string, StatusLook>;

interface AlertProps {
  variant: keyof typeof statusLooks;
  content: string;
  title?: string;
  action?: string;
  onPress?: () => void;
  /** from edge to edge */
  fullWidth?: boolean;
  testID?: string;
  ref?: Ref<View>;
}

export const Alert = ({
  variant,
  content,
  title,
  action,
  onPress,
  fullWidth = false,
  testID,
  ref
}: AlertProps) => {
  const { icon, background, graphics, text } = statusLooks[variant];
  const { handlePressIn, handlePressOut, animatedStyle } = useModuleSpringAnimation();
  const box = (
    <Animated.View
      style={[
        styles.box,
        fullWidth ? styles.wide : styles.rounded,
        { backgroundColor: ZelvoColors[background] },
        !fullWidth && animatedStyle
      ]}
    >
      <Icon name={icon} size={24} color={graphics} />
      <View style={styles.texts}>
        {title && (
          <H6 weight="Semibold" color={text} style={styles.title}>
            {title}
          </H6>
        )}
        <LabelSmall weight="Regular" color={text}>
          {content}
        </LabelSmall>
        {action && (
          <LabelSmall weight="Bold" color={text} style={styles.action}>
            {action}
          </LabelSmall>
        )}
      </View>
    </Animated.View>
  );
  return action && onPress ? (
    <Pressable
      ref={ref}
      testID={testID}
      accessibilityRole="button"
      onPress={onPress}
      onPressIn={handlePressIn}
      onPressOut={handlePressOut}
    >
      {box}
    </Pressable>
  ) : (
    <View ref={ref} testID={testID} accessible role="alert">
      {box}
    </View>
  );
};

/** An alert above everything else of the app; what is below it no longer touches the phone's upper edge. */
export const AlertEdgeToEdgeWrapper = ({
  alertProps,
  children
}: PropsWithChildren<{ alertProps?: Pick<AlertProps, "content" | "variant"> }>) => {
  const insets = useSafeAreaInsets();
  return (
    <View style={styles.fill}>
      {alertProps && (
        <View
          style={{
            paddingTop: insets.top,
            backgroundColor: ZelvoColors[statusLooks[alertProps.variant].background]
          }}
        >
          <Alert {...alertProps} fullWidth />
        </View>
      )}
      <SafeAreaInsetsContext.Provider value={alertProps ? { ...insets, top: 0 } : insets}>
        <View style={styles.fill}>{children}</View>
      </SafeAreaInsetsContext.Provider>
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  box: { flexDirection: "row", alignItems: "flex-start", padding: 16 },
  wide: { paddingHorizontal: 24, paddingVertical: 12 },
  rounded: { borderRadius: ZelvoAlertRadius, borderCurve: "continuous" },
  texts: { flex: 1, marginLeft: 12, alignSelf: "center" },
  title: { marginBottom: 4 },
  action: { marginTop: 8 }
});

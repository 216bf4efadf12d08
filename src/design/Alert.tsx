/** What the citizen has to know, in the place that it concerns. */
import type { PropsWithChildren, Ref } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext, useSafeAreaInsets } from "react-native-safe-area-context";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { ZelvoAlertRadius } from "./constants";
import { Icon, type ZelvoIcon } from "./Icon";
import { H4, LabelSmall } from "./Text";

const variants = {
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
} as const satisfies Record<
  string,
  { icon: ZelvoIcon; background: ZelvoColor; graphics: ZelvoColor; text: ZelvoColor }
>;

export interface AlertProps {
  variant: keyof typeof variants;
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
  const { icon, background, graphics, text } = variants[variant];
  const inner = (
    <View
      style={[
        styles.box,
        fullWidth ? styles.wide : styles.rounded,
        { backgroundColor: ZelvoColors[background] }
      ]}
    >
      <Icon name={icon} size={24} color={graphics} />
      <View style={styles.texts}>
        {title && (
          <H4 color={text} style={styles.title}>
            {title}
          </H4>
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
    </View>
  );
  return action && onPress ? (
    <Pressable ref={ref} testID={testID} accessibilityRole="button" onPress={onPress}>
      {inner}
    </Pressable>
  ) : (
    <View ref={ref} testID={testID} accessible role="alert">
      {inner}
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
            backgroundColor: ZelvoColors[variants[alertProps.variant].background]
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

/*
 * Wraps React Native's spinner so that it turns only while useIsInSight says so; when stopped it
 * stays visible, since hidesWhenStopped is off.
 */
import { ActivityIndicator as SystemIndicator } from "react-native";
import { useIsInSight } from "@/design/inSight";
import { themeVariables } from "./theme";

interface ActivityIndicatorProps {
  size?: "small" | "large";
  /**
   * An empty string falls back to the brand colour too, as a missing one does.
   */
  color?: string;
  accessibilityLabel?: string;
  testID?: string;
}

/** The phone's own. */
export const ActivityIndicator = ({
  size = "large",
  color,
  testID = "rn-activity-indicator",
  accessibilityLabel
}: ActivityIndicatorProps) => (
  <SystemIndicator
    animating={useIsInSight()}
    hidesWhenStopped={false}
    size={size}
    color={color || themeVariables.brandPrimary}
    accessible={accessibilityLabel !== undefined}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
  />
);

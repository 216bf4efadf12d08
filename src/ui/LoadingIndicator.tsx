import { useZelvoTheme } from "@/design/contexts";
import { LoadingSpinner } from "@/design/LoadingSpinner";
import { I18n } from "@/i18n/engine";

interface LoadingIndicatorProps {
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
}

export const LoadingIndicator = ({
  accessibilityLabel = I18n.t("global.accessibility.activityIndicator.label"),
  accessibilityHint = I18n.t("global.accessibility.activityIndicator.hint"),
  testID = "LoadingIndicator"
}: LoadingIndicatorProps) => (
  <LoadingSpinner
    size={48}
    color={useZelvoTheme()["interactiveElem-default"]}
    accessibilityLabel={accessibilityLabel}
    accessibilityHint={accessibilityHint}
    testID={testID}
  />
);

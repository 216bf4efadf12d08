/*
 * Shows that a service couldn't be loaded, with a way back and a retry, and hides the navigation
 * header for as long as it is mounted.
 */
import { useLayoutEffect } from "react";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const ServiceDetailsFailure = ({ onRetry }: { onRetry: () => void }) => {
  const navigation = useZelvoNavigation();
  // A layout effect runs before the screen is painted, so the header isn't seen for a moment above
  // the error.
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: false });
    // The options belong to the screen and outlive this component; without this, the page drawn
    // after a successful retry would have no header.
    return () => navigation.setOptions({ headerShown: true });
  }, [navigation]);
  const text = (key: "title" | "subtitle" | "back" | "retry") =>
    I18n.t(`services.details.failure.${key}`);
  return (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={text("title")}
      subtitle={text("subtitle")}
      action={{
        label: text("back"),
        accessibilityLabel: text("back"),
        onPress: navigation.goBack,
        testID: "service-details-failure-back"
      }}
      secondaryAction={{
        label: text("retry"),
        accessibilityLabel: text("retry"),
        onPress: onRetry,
        testID: "service-details-failure-retry"
      }}
    />
  );
};

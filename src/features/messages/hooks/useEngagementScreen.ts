import { useEffect } from "react";
import { shouldShowEngagementScreenSelector } from "@/features/notifications/store/notifications";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

/** Asks once for the permission to notify. */
export const useEngagementScreen = () => {
  const navigation = useZelvoNavigation();
  const isInFront = useIsInFront();
  const isDue = useZelvoSelector(shouldShowEngagementScreenSelector) && isInFront;
  useEffect(() => {
    if (isDue) {
      navigation.navigate(NOTIFICATIONS_ROUTES.SYSTEM_NOTIFICATION_PERMISSIONS);
    }
  }, [isDue, navigation]);
};

import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { shouldShowEngagementScreenSelector } from "@/features/notifications/store/notifications";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { isInFront, useIsInFront } from "@/ui/hooks/useIsInFront";

/** Asks once for the permission to notify. */
export const useEngagementScreen = () => {
  const navigation = useZelvoNavigation();
  const screen = useContext(NavigationContext);
  const isFree = useIsInFront();
  const isDue = useZelvoSelector(shouldShowEngagementScreenSelector) && isFree;
  useEffect(() => {
    // a sheet may have opened in the same moment: then its end brings this back
    if (isDue && isInFront(screen)) {
      navigation.navigate(NOTIFICATIONS_ROUTES.SYSTEM_NOTIFICATION_PERMISSIONS);
    }
  }, [isDue, navigation, screen]);
};

import { NavigationContext } from "@react-navigation/native";
import { useContext } from "react";
import { shouldShowEngagementScreenSelector } from "@/features/notifications/store/notifications";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { isInFront } from "@/ui/hooks/useIsInFront";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** Asks once for the permission to notify. */
export const useEngagementScreen = () => {
  const navigation = useZelvoNavigation();
  const screen = useContext(NavigationContext);
  useWhenInFront(useZelvoSelector(shouldShowEngagementScreenSelector), () => {
    // a sheet may have opened in the same moment: then its end brings this back
    if (isInFront(screen)) {
      navigation.navigate(NOTIFICATIONS_ROUTES.SYSTEM_NOTIFICATION_PERMISSIONS);
    }
  });
};

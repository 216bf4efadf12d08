import { createSelector } from "@reduxjs/toolkit";
import { useEffect } from "react";
import { isDebugModeEnabledSelector } from "@/app/store/debug";
import { currentRouteSelector } from "@/app/store/navigation";
import { ROUTES } from "@/app/store/routes";
import { secureWindow } from "@/platform/secureWindow";
import { useZelvoSelector } from "@/ui/hooks/store";

/** Screens that no capture may show. */
export const screenBlackList: ReadonlySet<string> = new Set([ROUTES.WALLET_ADD_CARD]);

export const isAllowedSnapshotCurrentScreen = createSelector(
  [currentRouteSelector, isDebugModeEnabledSelector],
  (route, isDebugging) => isDebugging || !screenBlackList.has(route)
);

export const FlagSecureComponent = () => {
  const isAllowed = useZelvoSelector(isAllowedSnapshotCurrentScreen);
  useEffect(() => {
    if (isAllowed) {
      secureWindow.deactivate();
    } else {
      secureWindow.activate();
    }
  }, [isAllowed]);
  return null;
};

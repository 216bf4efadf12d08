/** The navigation and the layers above it, tied to the life of the phone's app. */

import { useEffect } from "react";
import { StatusBar } from "react-native";
import { applicationChangeState } from "@/app/store/applicationActions";
import { isDebugModeEnabledSelector } from "@/app/store/debug";
import { isStartupLoaded } from "@/app/store/startup";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { ZelvoColors } from "@/design/colors";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { configurePushNotifications } from "@/features/notifications/configure";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { ZelvoNavigationContainer } from "@/navigation/Container";
import { DebugInfoOverlay, TallixTestIndicatorOverlay } from "@/navigation/debug/DebugOverlay";
import { FlagSecureComponent } from "@/navigation/debug/FlagSecure";
import { RootModal } from "@/navigation/modals/RootModal";
import { isRootModalOpenSelector } from "@/navigation/store/rootModal";
import { useIsVeiled } from "@/navigation/useIsVeiled";
import { appState } from "@/platform/appState";
import { os } from "@/platform/os";
import { secureWindow } from "@/platform/secureWindow";
import { splash } from "@/platform/splash";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { HELD_MS } from "@/ui/hooks/useHasLasted";
import { LightModalGround, LightModalRoot } from "@/ui/LightModal";

/** The phone's own picture stays until there is a page to see. */
const useSplash = () => {
  const isCovered = useZelvoSelector(isRootModalOpenSelector);
  const isStarting = useZelvoSelector(isStartupLoaded) === StartupStatusEnum.INITIAL;
  const isWaiting = (useIsVeiled() || isStarting) && !isCovered;
  useEffect(() => {
    if (!isWaiting) {
      splash.hide();
      return;
    }
    const timer = setTimeout(splash.hide, HELD_MS);
    return () => clearTimeout(timer);
  }, [isWaiting]);
};

export const RootContainer = () => {
  const store = useZelvoStore();
  const theme = useZelvoTheme();
  const isDark = useIsDark();
  const isDebugging = useZelvoSelector(isDebugModeEnabledSelector);
  const isTallixTest = useZelvoSelector(isTallixTestEnabledSelector);
  useEffect(() => {
    secureWindow.coverWhenLeft();
    configurePushNotifications(store);
    const report = (state: ReturnType<typeof appState.current>) =>
      store.dispatch(applicationChangeState(state));
    report(appState.current());
    const stop = appState.onChange(report);
    return stop;
  }, [store]);
  useSplash();
  return (
    <>
      <StatusBar
        barStyle={isDark ? "light-content" : "dark-content"}
        backgroundColor={ZelvoColors[theme["appBackground-primary"]]}
      />
      {os.isAndroid && <FlagSecureComponent />}
      <LightModalGround>
        <ZelvoNavigationContainer />
        {isDebugging && <DebugInfoOverlay />}
        {isTallixTest && !isDebugging && <TallixTestIndicatorOverlay />}
      </LightModalGround>
      <RootModal />
      <LightModalRoot />
    </>
  );
};

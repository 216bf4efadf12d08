/** The navigation and the layers above it, tied to the life of the phone's app. */

import { useEffect } from "react";
import { StatusBar } from "react-native";
import { applicationChangeState } from "@/app/store/applicationActions";
import { isDebugModeEnabledSelector } from "@/app/store/debug";
import { ZelvoColors } from "@/design/colors";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { configurePushNotifications } from "@/features/notifications/configure";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { ZelvoNavigationContainer } from "@/navigation/Container";
import { DebugInfoOverlay, TallixTestIndicatorOverlay } from "@/navigation/debug/DebugOverlay";
import { FlagSecureComponent } from "@/navigation/debug/FlagSecure";
import { RootModal } from "@/navigation/modals/RootModal";
import { appState } from "@/platform/appState";
import { os } from "@/platform/os";
import { secureWindow } from "@/platform/secureWindow";
import { splash } from "@/platform/splash";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { LightModalGround, LightModalRoot } from "@/ui/LightModal";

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
    splash.hide();
    return stop;
  }, [store]);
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

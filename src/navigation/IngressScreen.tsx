/** What shows until the start has come to a stack. */
import { type RefObject, useEffect, useRef, useState } from "react";
import type { View } from "react-native";
import { isMixpanelInitializedSelector } from "@/analytics/store/mixpanel";
import { isBackendStatusLoadedSelector } from "@/app/status/store/backendStatus";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { network } from "@/platform/network";
import { os } from "@/platform/os";
import { screenReader } from "@/platform/screenReader";
import { setAccessibilityFocus } from "@/ui/accessibility";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { ModalSectionStatusComponent } from "./StatusMessages";
import {
  trackIngressCdnSystemError,
  trackIngressScreen,
  trackIngressServicesSlowDown,
  trackIngressTimeout
} from "./service/analytics";
import { setIsBlockingScreen } from "./store/ingress";

const SLOW_MS = 5000;
const GIVE_UP_MS = 10_000;

export const IngressScreen = () => {
  const dispatch = useZelvoDispatch();
  const isAnalyticsOn = useZelvoSelector(isMixpanelInitializedSelector);
  const consent = useZelvoSelector(isMixpanelEnabled);
  const [isOffline, setIsOffline] = useState(false);
  const [isBlocking, setIsBlocking] = useState(false);
  const [isSlow, setIsSlow] = useState(false);
  const title = I18n.t(isSlow ? "startup.title2" : "startup.title");

  useEffect(() => {
    // the loader below speaks by itself on Android
    if (os.isIos) {
      screenReader.announce(title, { queue: true });
    }
  }, [title]);
  useEffect(() => {
    if (isAnalyticsOn && consent !== false) {
      trackIngressScreen();
    }
  }, [isAnalyticsOn, consent]);
  useEffect(() => {
    const timers = [
      setTimeout(() => setIsSlow(true), SLOW_MS),
      setTimeout(() => {
        setIsBlocking(true);
        dispatch(setIsBlockingScreen());
      }, GIVE_UP_MS)
    ];
    const stop = () => timers.forEach(clearTimeout);
    network.isConnected().then(
      isConnected => {
        if (isConnected !== true) {
          stop();
          setIsOffline(true);
        }
      },
      () => undefined
    );
    return stop;
  }, [dispatch]);

  if (isOffline) {
    return (
      <OperationResultScreenContent
        testID="device-connection-lost-id"
        pictogram="lostConnection"
        title={I18n.t("startup.connection_lost.title")}
        subtitle={I18n.t("startup.connection_lost.description")}
      />
    );
  }
  if (isBlocking) {
    return <IngressBlockingScreen />;
  }
  return (
    <>
      <ModalSectionStatusComponent
        sticky
        sectionKey="ingress"
        trackingAction={trackIngressServicesSlowDown}
      />
      <LoadingScreenContent
        testID="ingress-screen-loader-id"
        contentTitle={title}
        tellsDelay={false}
      />
    </>
  );
};

const IngressBlockingScreen = () => {
  const content = useRef<View>(null);
  const isStatusLoaded = useZelvoSelector(isBackendStatusLoadedSelector);
  const consent = useZelvoSelector(isMixpanelEnabled);
  useEffect(() => setAccessibilityFocus(content as RefObject<unknown>), []);
  useEffect(() => {
    if (consent !== false) {
      (isStatusLoaded ? trackIngressTimeout : trackIngressCdnSystemError)();
    }
  }, [isStatusLoaded, consent]);
  const texts = isStatusLoaded
    ? ("startup.slowdowns_results_screen" as const)
    : ("startup.cdn_unreachable_results_screen" as const);
  return (
    <OperationResultScreenContent
      ref={content}
      testID="device-blocking-screen-id"
      pictogram={isStatusLoaded ? "time" : "umbrellaNew"}
      title={I18n.t(`${texts}.title`)}
      subtitle={I18n.t(`${texts}.subtitle`)}
    />
  );
};

/** Events of the screens' frame: which one shows, the waiting screen, and what covers the whole app. */
import { mixpanelTrack } from "@/analytics/client";
import { action, screen } from "@/analytics/events";
import { noAnalyticsRoutes } from "@/analytics/noAnalyticsRoutes";
import { startIsOver } from "@/analytics/startSettled";
import { ROUTES } from "@/app/store/routes";

/** They stand for screens that are still on their way. */
const waitingRoutes: ReadonlySet<string> = new Set([ROUTES.INGRESS, ROUTES.AUTHENTICATION]);

export const trackScreen = (previous: string | undefined, next: string) => {
  if (previous === next || waitingRoutes.has(next)) {
    return;
  }
  startIsOver();
  if (!noAnalyticsRoutes.has(next)) {
    mixpanelTrack("SCREEN_CHANGE_V2", { SCREEN_NAME: next });
  }
  mixpanelTrack("SCREEN_CHANGE", { SCREEN_NAME: next });
};

export const trackNavigatorUndefined = (method: "navigate" | "dispatchNavigationAction") =>
  mixpanelTrack("NAVIGATION_SERVICE_NAVIGATOR_UNDEFINED", { method });

export const trackIngressScreen = () => screen("INITIALIZATION_LOADING");
export const trackIngressServicesSlowDown = () => mixpanelTrack("INGRESS_SERVICES_SLOW_DOWN");
export const trackIngressTimeout = () => mixpanelTrack("INGRESS_TIMEOUT");
export const trackIngressCdnSystemError = () => mixpanelTrack("INGRESS_CDN_SYSTEM_ERROR");

/** `minimum`: the oldest versions that still work */
export const trackUpdateAppModal = (minimum: { ios: string; android: string } | undefined) =>
  mixpanelTrack("UPDATE_APP_MODAL", {
    minVersioniOS: minimum?.ios,
    minVersionAndroid: minimum?.android
  });
export const trackForcedUpdateScreen = () => screen("APP_FORCED_UPDATE");
export const trackUpdateAppButton = () => action("APP_UPDATE_EXIT");

/** Events of the start, of the app as a whole and of its contents. */
import { eventOf, reasonOf, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import { fault, tech } from "@/analytics/events";
import { buildEventProperties } from "@/analytics/properties";
import {
  contentMunicipalityLoad,
  loadContextualHelpData,
  loadIdps
} from "@/app/content/store/contentActions";
import { applicationChangeState } from "@/app/store/applicationActions";
import type { StartupTransientError } from "@/app/store/startupActions";
import {
  clearKeychainError,
  getKeychainError,
  removeKeychainError,
  setKeychainError
} from "@/core/secureStorage";
import { device } from "@/platform/device";

export const trackApplicationAction = trackerOf([
  eventOf(
    applicationChangeState,
    status => ({ APPLICATION_STATE_NAME: status }),
    "APP_STATE_CHANGE"
  )
]);

export const trackContentAction = trackerOf([
  eventOf(loadContextualHelpData.request),
  eventOf(loadContextualHelpData.success),
  eventOf(loadContextualHelpData.failure, reasonOf),
  eventOf(loadIdps.request),
  eventOf(loadIdps.success),
  eventOf(loadIdps.failure, reasonOf),
  eventOf(contentMunicipalityLoad.failure, ({ error, codiceCatastale }) => ({
    ...reasonOf(error),
    codice_catastale: codiceCatastale
  }))
]);

/** An error that nobody caught. */
export const trackApplicationError = (type: "js" | "native", error: string) =>
  mixpanelTrack("APPLICATION_ERROR", {
    TYPE: type,
    ERROR: error,
    APP_VERSION: device.readableVersion
  });

/** Tells of the secure storage's last failure of each kind, and forgets them. */
export const trackKeychainFailures = () => {
  const failures = [
    ["KEY_CHAIN_GET_GENERIC_PASSWORD_FAILURE", getKeychainError],
    ["KEY_CHAIN_SET_GENERIC_PASSWORD_FAILURE", setKeychainError],
    ["KEY_CHAIN_REMOVE_GENERIC_PASSWORD_FAILURE", removeKeychainError]
  ] as const;
  for (const [event, reason] of failures) {
    if (reason) {
      mixpanelTrack(event, { reason, ...buildEventProperties("TECH", undefined) });
    }
  }
  clearKeychainError();
};

/** `action`: the type of the failure that a request is held back for */
export const trackBackoffTime = (action: string, delay: number) =>
  mixpanelTrack("GET_BACKOFF_TIME", { action, delay });

const waitFor = (late: string, done: string) => ({
  trackLate: () => mixpanelTrack(late),
  trackDone: (elapsedTime: number) => mixpanelTrack(done, { elapsedTime })
});
export const navigationServiceWait = waitFor(
  "NAVIGATION_SERVICE_INITIALIZATION_TIMEOUT",
  "NAVIGATION_SERVICE_INITIALIZATION_COMPLETED"
);
export const mainNavigatorWait = waitFor(
  "MAIN_NAVIGATOR_STACK_READY_TIMEOUT",
  "MAIN_NAVIGATOR_STACK_READY_OK"
);

type FailedRead = Exclude<StartupTransientError["kind"], "NOT_SET">;

const failedReads = {
  GET_SESSION_DOWN: "GET_SESSION_ERROR",
  GET_PROFILE_DOWN: "GET_PROFILE_ERROR"
};

export const trackStartupTransientError = (kind: FailedRead) => tech(failedReads[kind]);

const transientErrorScreen = (kind: FailedRead) => (isLogin: boolean) =>
  fault(`${failedReads[kind]}_SCREEN`, { error_flow: isLogin ? "login" : "access" });
export const trackGetSessionEndpointTransientErrorScreen = transientErrorScreen("GET_SESSION_DOWN");
export const trackGetProfileEndpointTransientErrorScreen = transientErrorScreen("GET_PROFILE_DOWN");

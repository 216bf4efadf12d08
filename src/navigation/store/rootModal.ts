import type { GlobalState } from "@/app/root/state";
import { isBackendServicesStatusOffSelector } from "@/app/status/store/backendStatus";
import { isAppSupportedSelector } from "@/app/status/store/versionInfo";
import { startupTransientErrorSelector } from "@/app/store/startup";
import { isCoveredSelector } from "@/session/store/identification";
import { isDeviceSupportedSelector } from "@/session/store/lollipop";
import {
  isFastLoginUserInteractionNeededForSessionExpiredSelector,
  tokenRefreshSelector
} from "@/session/store/tokenRefresh";

/** Whether one of the pages of `RootModal` covers the whole app: nobody reads what lies beneath. */
export const isRootModalOpenSelector = (state: GlobalState): boolean =>
  isCoveredSelector(state) ||
  ["in-progress", "transient-error", "no-pin-error"].includes(tokenRefreshSelector(state).kind) ||
  isFastLoginUserInteractionNeededForSessionExpiredSelector(state) ||
  startupTransientErrorSelector(state).showError === true ||
  isBackendServicesStatusOffSelector(state) ||
  !isAppSupportedSelector(state) ||
  !isDeviceSupportedSelector(state);

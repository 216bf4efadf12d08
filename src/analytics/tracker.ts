/** Many events come from the actions that pass through the store, while the analytics client is held. */
import { isAction, type Middleware } from "@reduxjs/toolkit";
import { trackApplicationAction, trackContentAction } from "@/app/analytics";
import type { GlobalState } from "@/app/root/state";
import { trackBonusAction } from "@/features/bonus/analytics";
import { trackEuCovidCertificateActions } from "@/features/certificates/analytics";
import { trackCdc } from "@/features/cultureCard/analytics";
import { trackKestoAction } from "@/features/kesto/analytics";
import { kestoEnvironmentSelector } from "@/features/kesto/store/signatureRequest";
import {
  trackMessagesAction,
  trackMessagesActionsPostDispatch
} from "@/features/messages/analytics";
import { trackPaymentManagerAction } from "@/features/paymentManager/analytics";
import { trackProfileAction } from "@/features/profile/analytics";
import { trackServicesAction } from "@/features/services/analytics";
import { trackZendesk } from "@/features/support/analytics";
import { trackSessionAction } from "@/session/analytics";
import type { Tracker } from "./actionEvents";
import { mixpanel } from "./client";
import { captureException } from "./crashReports";

/** Each tells of its own actions, and sees them before the reducers and workers do. */
const trackers: ReadonlyArray<Tracker> = [
  trackApplicationAction,
  trackBonusAction,
  trackCdc,
  trackContentAction,
  trackEuCovidCertificateActions,
  trackMessagesAction,
  trackPaymentManagerAction,
  trackProfileAction,
  trackServicesAction,
  trackSessionAction,
  trackZendesk
];

/** The citizen's action goes on, whatever happens to its event. */
const isolated = (track: () => void) => {
  try {
    track();
  } catch (error) {
    captureException(error);
  }
};

export const trackAction: Tracker = (client, action) => {
  for (const track of trackers) {
    isolated(() => track(client, action));
  }
};

export const actionTracking: Middleware<Record<never, never>, GlobalState> =
  store => next => action => {
    if (mixpanel && isAction(action)) {
      trackAction(mixpanel, action);
      const client = mixpanel;
      isolated(() => trackKestoAction(kestoEnvironmentSelector(store.getState()))(client, action));
    }
    const result = next(action);
    if (mixpanel && isAction(action)) {
      isolated(() => trackMessagesActionsPostDispatch(action, store.getState()));
    }
    return result;
  };

/** Many events come from the actions that pass through the store, while the analytics client is held. */
import { isAction, type Middleware } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { trackMessagesActionsPostDispatch } from "@/features/messages/analytics";
import { mixpanel } from "./client";
import { contentEvents, trackContentAction } from "./trackers/content";
import { paymentEvents } from "./trackers/payments";
import { profileEvents } from "./trackers/profile";
import { type Tracker, trackerOf } from "./trackers/rules";
import { sessionEvents } from "./trackers/session";
import { trackZendesk } from "./trackers/support";

export const trackAction = trackerOf([
  ...sessionEvents,
  ...profileEvents,
  ...contentEvents,
  ...paymentEvents
]);

/** They see an action before the reducers and workers do. */
const trackers: ReadonlyArray<Tracker> = [trackAction, trackContentAction, trackZendesk];

/** The citizen's action goes on, whatever happens to its event. */
const isolated = (track: () => void) => {
  try {
    track();
  } catch {
    // the event is lost
  }
};

export const actionTracking: Middleware<Record<never, never>, GlobalState> =
  store => next => action => {
    const client = mixpanel;
    if (client && isAction(action)) {
      for (const track of trackers) {
        isolated(() => track(client, action));
      }
    }
    const result = next(action);
    if (mixpanel && isAction(action)) {
      isolated(() => trackMessagesActionsPostDispatch(action, store.getState()));
    }
    return result;
  };

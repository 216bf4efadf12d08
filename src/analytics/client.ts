/** The one gate through which events leave the app. It is open while the citizen's choice allows it. */
import { mixpanelToken, mixpanelUrl } from "@/app/config";
import { device } from "@/platform/device";
import { type AnalyticsClient, type AnalyticsProperties, openAnalyticsClient } from "./service";

/** the service needs a moment to send the last events before it stops listening */
const OPT_OUT_DELAY_MS = 1000;

/** The client held now, if any. Read it each time: a refusal empties it. */
export let mixpanel: AnalyticsClient | undefined;

/** Holds a new client and returns it; nothing when one is held already, or the build names no project. */
export const openMixpanel = (): AnalyticsClient | undefined => {
  if (mixpanel || !mixpanelToken) {
    return undefined;
  }
  const client = openAnalyticsClient(mixpanelToken, mixpanelUrl, () => {
    // so that the next `openMixpanel` tries again
    if (mixpanel === client) {
      mixpanel = undefined;
    }
  });
  mixpanel = client;
  return client;
};

/** Does nothing while no client is held. */
export const mixpanelTrack = (event: string, properties?: AnalyticsProperties): void => {
  mixpanel?.track(event, properties);
};

export const identifyMixpanel = (): void => {
  mixpanel?.identify(device.id);
};

export const resetMixpanel = (): void => {
  mixpanel?.reset();
};

export const terminateMixpanel = (): void => {
  const client = mixpanel;
  if (!client) {
    return;
  }
  mixpanel = undefined;
  client.close();
  setTimeout(() => client.optOut(), OPT_OUT_DELAY_MS);
};

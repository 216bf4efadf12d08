import type { FlowType } from "@/analytics/properties";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import { trackMixpanelDeclined, trackMixpanelSetEnabled } from "@/features/onboarding/analytics";
import { useZelvoStore } from "@/ui/hooks/store";

/** The client needs a moment to start before it can record that it may. */
const CLIENT_START_MS = 1000;

/** Whether the app may learn how it is used: each answer is recorded while the client runs. */
export const useDataSharing = () => {
  const { dispatch, getState } = useZelvoStore();
  return {
    share: (flow: FlowType) => {
      dispatch(setMixpanelEnabled(true));
      // also after the screen is gone
      setTimeout(() => void trackMixpanelSetEnabled(true, flow, getState()), CLIENT_START_MS);
    },
    stopSharing: async (flow: FlowType) => {
      trackMixpanelDeclined(flow);
      await trackMixpanelSetEnabled(false, flow, getState()).catch(() => undefined);
      dispatch(setMixpanelEnabled(false));
    }
  };
};

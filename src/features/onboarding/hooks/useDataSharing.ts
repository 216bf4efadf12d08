import type { FlowType } from "@/analytics/properties";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import { trackMixpanelDeclined, trackMixpanelSetEnabled } from "@/features/onboarding/analytics";
import { useZelvoStore } from "@/ui/hooks/store";

/** the analytics client needs a moment to start before it can record this very choice */
const CLIENT_START_MS = 1000;

/** Whether the app may learn how it is used: each answer is recorded while the client runs. */
export const useDataSharing = () => {
  const { dispatch, getState } = useZelvoStore();
  /** The answer counts though it can't be recorded. */
  const record = (isShared: boolean, flow: FlowType) =>
    trackMixpanelSetEnabled(isShared, flow, getState()).catch(() => undefined);
  return {
    share: (flow: FlowType) => {
      dispatch(setMixpanelEnabled(true));
      // also after the screen is gone
      setTimeout(() => record(true, flow), CLIENT_START_MS);
    },
    stopSharing: async (flow: FlowType) => {
      trackMixpanelDeclined(flow);
      await record(false, flow);
      dispatch(setMixpanelEnabled(false));
    }
  };
};

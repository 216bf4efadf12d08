import type { GlobalState } from "@/app/root/state";
import { openMixpanel } from "./client";
import { updateMixpanelProfileProperties } from "./profileProperties";
import { updateMixpanelSuperProperties } from "./superProperties";

/** Opens the analytics client and describes phone and citizen to it. One that is held already stays as it is. */
export const initializeMixPanel = async (state: GlobalState): Promise<void> => {
  if (openMixpanel()) {
    await updateMixpanelSuperProperties(state);
    await updateMixpanelProfileProperties(state);
  }
};

/** The analytics service's library, which keeps and sends in the app's own way what is unsent. */
import { Mixpanel } from "mixpanel-react-native";
import { MixpanelNetwork } from "mixpanel-react-native/javascript/mixpanel-network";
import { MixpanelPersistent } from "mixpanel-react-native/javascript/mixpanel-persistent";
import { MixpanelQueueManager } from "mixpanel-react-native/javascript/mixpanel-queue";
import { keyValueStore } from "@/platform/keyValueStore";
import { loadQueue, QUEUES, saveQueue } from "./unsentEvents";

Object.assign(MixpanelPersistent.prototype, { loadQueue, saveQueue });

const send = MixpanelNetwork.sendRequest;
const underWay = new Set<string>();

/**
 * The library begins anew every ten seconds, whether or not the last sending has ended. Each of them would then
 * remove as many events as it had sent: the same ones first, and then others that never left.
 */
MixpanelNetwork.sendRequest = async request => {
  const { endpoint } = request;
  if (underWay.has(endpoint)) {
    throw new Error("The events before are still on their way");
  }
  underWay.add(endpoint);
  try {
    return await send(request);
  } finally {
    underWay.delete(endpoint);
  }
};

export const openLibrary = async (token: string): Promise<Mixpanel> => {
  MixpanelPersistent.getInstance(keyValueStore);
  // a queue that came after the first event would replace it; the library itself forgets changes of the profile
  for (const type of QUEUES) {
    await MixpanelQueueManager.initialize(token, type);
  }
  return new Mixpanel(token, true, false, keyValueStore);
};

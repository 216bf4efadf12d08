/** The analytics service's library; how unsent events are kept and sent is decided by the app. */
import { Mixpanel } from "mixpanel-react-native";
import { MixpanelNetwork } from "mixpanel-react-native/javascript/mixpanel-network";
import { MixpanelPersistent } from "mixpanel-react-native/javascript/mixpanel-persistent";
import { MixpanelQueueManager } from "mixpanel-react-native/javascript/mixpanel-queue";
import { DeferredPromise } from "@/core/deferred";
import { keyValueStore } from "@/platform/keyValueStore";
import { loadQueue, QUEUES, saveQueue, sendings, writeUnsentEvents } from "./unsentEvents";

Object.assign(MixpanelPersistent.prototype, { loadQueue, saveQueue });

const send = MixpanelNetwork.sendRequest;
const LONGEST_SENDING_MS = 30_000;
/**
 * One try for each sending, since the next one takes the same events: the library would try for a minute more, even
 * after an opt-out.
 */
const ONLY_TRY = { retryCount: 5 };

/**
 * The library begins anew every ten seconds, whether or not the last sending has ended. Each of them would then
 * remove as many events as it had sent: the same ones first, and then others that never left.
 */
MixpanelNetwork.sendRequest = async request => {
  const { endpoint } = request;
  if (sendings.has(endpoint)) {
    throw new Error("The events before are still on their way");
  }
  const { e1: isGivenUp, e3: giveUp } = DeferredPromise<never>();
  const end = () => giveUp(new Error("Nobody waits for the answer any more"));
  const timer = setTimeout(end, LONGEST_SENDING_MS);
  sendings.set(endpoint, end);
  try {
    const answer = await Promise.race([send({ ...request, ...ONLY_TRY }), isGivenUp]);
    // once the library has removed what was sent: else a restarted app would send it again
    setTimeout(writeUnsentEvents);
    return answer;
  } finally {
    clearTimeout(timer);
    sendings.delete(endpoint);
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

import NetInfo, { type NetInfoState } from "@react-native-community/netinfo";
import { patiently } from "@/core/timers";
import type { NetworkService } from "@/platform/types";

// on iPhones it would ask a server of Google's every minute, for an answer that the app doesn't use
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Before the phone has looked, and where its system refuses to, it is told as unknown and not connected. */
const isKnown = ({ type }: NetInfoState) => String(type) !== "unknown";

export const network: NetworkService = {
  isConnected: () =>
    patiently(
      async () => {
        const state = await NetInfo.fetch();
        if (!isKnown(state)) {
          throw new Error("The phone can't tell");
        }
        return state.isConnected ?? undefined;
      },
      { tries: 3 }
    ),
  onReconnect: listener => {
    // the first call only tells how things stand
    let isLost = false;
    return NetInfo.addEventListener(state => {
      const isConnected = isKnown(state) ? state.isConnected : null;
      if (isConnected && isLost) {
        listener();
      }
      isLost = isConnected === null ? isLost : !isConnected;
    });
  }
};

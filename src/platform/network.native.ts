import NetInfo from "@react-native-community/netinfo";
import type { NetworkService } from "@/platform/types";

// on iPhones it would ask a server of Google's every minute, for an answer that the app doesn't use
NetInfo.configure({ reachabilityShouldRun: () => false });

export const network: NetworkService = {
  isConnected: async () => (await NetInfo.fetch()).isConnected ?? undefined,
  onReconnect: listener => {
    // the first call only tells how things stand
    let isLost = false;
    return NetInfo.addEventListener(({ isConnected }) => {
      if (isConnected && isLost) {
        listener();
      }
      isLost = isConnected === null ? isLost : !isConnected;
    });
  }
};

import { settings } from "@/platform/simulated/phone";
import type { NetworkService } from "@/platform/types";

export const network: NetworkService = {
  isConnected: async () => settings.get().isOnline,
  onReconnect: listener => {
    let wasOnline = settings.get().isOnline;
    return settings.subscribe(() => {
      const { isOnline } = settings.get();
      const isBack = isOnline && !wasOnline;
      wasOnline = isOnline;
      if (isBack) {
        listener();
      }
    });
  }
};

import NetInfo from "@react-native-community/netinfo";
import type { NetworkService } from "@/platform/types";

export const network: NetworkService = {
  isConnected: async () => (await NetInfo.fetch()).isConnected ?? undefined
};

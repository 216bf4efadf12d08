import { settings } from "@/platform/simulated/phone";
import type { NetworkService } from "@/platform/types";

export const network: NetworkService = { isConnected: async () => settings.get().isOnline };

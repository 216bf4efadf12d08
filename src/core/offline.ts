import { network } from "@/platform/network";

/** A phone that can't tell counts as connected. */
export const isOffline = () =>
  network.isConnected().then(
    isConnected => isConnected === false,
    () => false
  );

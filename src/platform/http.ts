import { connectionFailure, requestFailure } from "@/platform/requestFailure";
import { settings } from "@/platform/simulated/phone";
import type { HttpFetch } from "@/platform/types";

/** Fails when the phone is offline, also when it loses the network before the answer came. */
export const httpFetch: HttpFetch = async (input, init) => {
  if (!settings.get().isOnline) {
    throw connectionFailure();
  }
  let stopWatching: () => void = () => undefined;
  const lostNetwork = new Promise<never>((_, reject) => {
    stopWatching = settings.subscribe(() => {
      if (!settings.get().isOnline) {
        reject(connectionFailure());
      }
    });
  });
  try {
    return await Promise.race([globalThis.fetch(input, init), lostNetwork]);
  } catch (error) {
    throw requestFailure(error, init?.signal);
  } finally {
    stopWatching();
  }
};

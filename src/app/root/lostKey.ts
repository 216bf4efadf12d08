/**
 * After some system updates Android refuses the key of its secure storage for good. Only time tells that from a
 * storage that is busy.
 */
import { delayAsync } from "@/core/timers";
import { keyValueStore } from "@/platform/keyValueStore";
import { os } from "@/platform/os";
import { secureStorage } from "@/platform/secureStorage";
import { authenticationPersistConfig } from "@/session/store/authentication";

/** stored, since the citizen is asked to close the app and to try again later */
const REFUSED_SINCE = "secureStorageRefusedSince";
const FOR_GOOD_MS = 2 * 60_000;
const PAUSE_MS = 1000;
/** of each start, however long ago the first refusal was */
const LEAST_TRIES = 30;

const isRefused = () =>
  secureStorage.read(`persist:${authenticationPersistConfig.key}`).then(
    () => false,
    () => true
  );

/** Waits until the storage opens, or has refused for so long that its key is lost. An iPhone's always opens again. */
export const isKeyLost = async (): Promise<boolean> => {
  if (os.isIos || !(await isRefused())) {
    return false;
  }
  const noted = await keyValueStore.getItem(REFUSED_SINCE);
  // the clock may have been set back meanwhile
  const since = Math.min(Number(noted ?? Number.POSITIVE_INFINITY), Date.now());
  await keyValueStore.setItem(REFUSED_SINCE, String(since));
  for (let tries = 1; tries < LEAST_TRIES || Date.now() - since < FOR_GOOD_MS; tries++) {
    await delayAsync(PAUSE_MS);
    if (!(await isRefused())) {
      return false;
    }
  }
  return true;
};

/** The next refusal is timed anew. */
export const forgetRefusal = () => keyValueStore.removeItem(REFUSED_SINCE);

import { useSyncExternalStore } from "react";
import { settings } from "@/platform/simulated/phone";

/** How large the phone's owner wants texts, also once that changes. */
export const useFontScale = (): number =>
  useSyncExternalStore(settings.subscribe, () => settings.get().fontScale);

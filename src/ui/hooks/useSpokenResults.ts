import { useEffect } from "react";
import { I18n } from "@/i18n/engine";
import { screenReader } from "@/platform/screenReader";

/** longer than any search waits for the next letter */
const PAUSE_MS = 1000;

/**
 * Says how much a search has found, when the citizen pauses: readers stay in the field, and see no list change.
 * `count`: undefined while it isn't known, or nothing is sought
 */
export const useSpokenResults = (query: string, count: number | undefined) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: another query may find as much
  useEffect(() => {
    if (count === undefined) {
      return;
    }
    const timer = setTimeout(
      () => screenReader.announce(I18n.t("global.search.results", { count }), { queue: true }),
      PAUSE_MS
    );
    return () => clearTimeout(timer);
  }, [query, count]);
};

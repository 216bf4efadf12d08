import { useEffect, useState } from "react";

let loaded: typeof import("./markup") | undefined;

/** For the first text that is shown. */
export const loadMarkup = async () => {
  // phones load `structuredClone` at its first use, from a package that the script below needs too: without this call
  // the two would wait for each other, and neither would load
  structuredClone(null);
  loaded = await import("./markup");
  return loaded;
};

export const loadedMarkup = () => loaded;

/** For a page that would jump as its first text comes. */
export const useIsMarkupLoaded = () => {
  const [isLoaded, setIsLoaded] = useState(() => loaded !== undefined);
  useEffect(() => {
    const show = () => setIsLoaded(true);
    // the text itself tells of a failure
    loadMarkup().then(show, show);
  }, []);
  return isLoaded;
};

import { useEffect, useState } from "react";

let loaded: typeof import("./markup") | undefined;

/** For the first text that is shown. */
export const loadMarkup = async () => {
  // phones make this function, when it is first used, of a package that the markdown's own need too; unless it
  // is there before, the two wait for each other and neither loads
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

import { useState } from "react";

/**
 * What stands while nothing is known and a load is under way: what the last one that ended has shown, a failure
 * for instance. Undefined until the first has ended.
 */
export const useUntilLoaded = <Shown>(shown: Shown, isLoading: boolean): Shown | undefined => {
  const [last, setLast] = useState<Shown>();
  if (!isLoading && shown !== last) {
    setLast(shown);
  }
  return isLoading ? last : shown;
};

import { type ComponentType, useEffect, useState } from "react";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

/**
 * A screen whose code is loaded when it is first shown. React's own `lazy` would hold each of them back for
 * 300 ms, the least time that it shows a fallback.
 */
export const lazyScreen = <Name extends string>(
  load: () => Promise<{ [K in Name]: ComponentType }>,
  name: Name
): ComponentType => {
  let loaded: ComponentType | undefined;

  return props => {
    const [Screen, setScreen] = useState(() => loaded);
    useEffect(() => {
      if (loaded) {
        return;
      }
      load().then(
        module => {
          loaded = module[name];
          setScreen(() => loaded);
        },
        error =>
          setScreen(() => {
            throw error;
          })
      );
    }, []);
    return Screen ? <Screen {...props} /> : <LoadingSpinnerOverlay isLoading loadingOpacity={1} />;
  };
};

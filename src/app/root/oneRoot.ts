/**
 * Android may begin a new root before it has ended the former one, as when the display size changes. The new one has to
 * wait: both would use what lives outside of React, such as the navigation.
 */
import { useEffect, useState } from "react";

let last: Promise<void> = Promise.resolve();

/** Outside of the hook: React's compiler takes a module's variable for a constant there. */
const takeTurn = (begin: () => void) => {
  const former = last;
  let leave = () => {};
  last = new Promise(resolve => {
    leave = resolve;
  });
  let hasLeft = false;
  void former.then(() => hasLeft || begin());
  return () => {
    hasLeft = true;
    // what the root has drawn lets go first, and a root that never had its turn still waits for the former one
    void former.then(() => setTimeout(leave));
  };
};

/** False until all former roots have gone. */
export const useIsOnlyRoot = () => {
  const [isOnly, setIsOnly] = useState(false);
  useEffect(() => takeTurn(() => setIsOnly(true)), []);
  return isOnly;
};

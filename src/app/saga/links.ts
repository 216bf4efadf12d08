import { eventChannel } from "redux-saga";
import { type SagaGenerator, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { links } from "@/platform/links";

/**
 * Waits for a link in which `find` finds something: for what a page or another app answers to an app that the system
 * has ended meanwhile. The link with which the app was started counts, too.
 */
export function* nextLink<A>(
  find: (url: string, state: GlobalState) => A | undefined
): SagaGenerator<A> {
  const addresses = eventChannel<string>(tell => {
    void links.initialUrl().then(url => url !== null && tell(url));
    return links.onUrl(tell);
  });
  try {
    while (true) {
      const found = find(yield* take(addresses), yield* select());
      if (found !== undefined) {
        return found;
      }
    }
  } finally {
    addresses.close();
  }
}

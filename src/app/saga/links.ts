import { eventChannel } from "redux-saga";
import { call, put, type SagaGenerator, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { links } from "@/platform/links";
import { endConfirmation } from "@/session/saga/identification";
import { checkCurrentSession } from "@/session/store/authenticationActions";
import { isCitizenInSelector } from "@/session/store/identification";

/**
 * Waits for a link in which `find` finds something: for what a page or another app answers to an app that the system
 * has ended meanwhile. The link with which the app was started counts, too, unless the page was opened since
 * (`isLaterOnly`).
 */
export function* nextLink<A>(
  find: (url: string, state: GlobalState) => A | undefined,
  isLaterOnly = false
): SagaGenerator<A> {
  const addresses = eventChannel<string>(tell => {
    if (!isLaterOnly) {
      void links.initialUrl().then(url => url !== null && tell(url));
    }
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

function* untilIn() {
  while (!(yield* select(isCitizenInSelector))) {
    yield* take("*");
    // who returns after a while is asked for the code in the same moment
    yield* call(() => Promise.resolve());
  }
}

/**
 * For what such a link leads to: it may have come before the unlock code, or before a login. A session that is over would
 * end that, and the link counts only once. After its renewal, and after its end, the app starts anew. Where nobody can
 * tell, the citizen goes on.
 */
export function* untilSessionHolds() {
  while (true) {
    yield* call(untilIn);
    yield* put(checkCurrentSession.request());
    const answer = yield* take([
      checkCurrentSession.success,
      checkCurrentSession.failure,
      startApplicationInitialization
    ]);
    if (checkCurrentSession.success.match(answer) && !answer.payload.isSessionValid) {
      yield* take(startApplicationInitialization);
    } else if (
      !startApplicationInitialization.match(answer) &&
      (yield* select(isCitizenInSelector))
    ) {
      break;
    }
  }
  yield* call(endConfirmation);
}

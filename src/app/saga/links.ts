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
    // after a while away, the return itself also makes the code due: a moment later the state says so
    yield* call(() => Promise.resolve());
  }
}

/**
 * To be called before a link of `nextLink` is followed: waits until the citizen is in, with a session that holds. The
 * link counts only once, and an expired session would end what it leads to. Such a session is first renewed or ended,
 * and the app starts anew. If nobody can tell whether the session holds, the citizen goes on.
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

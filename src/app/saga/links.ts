import { eventChannel } from "redux-saga";
import { call, put, type SagaGenerator, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { appCurrentStateSelector } from "@/app/store/appState";
import { isStartupLoaded } from "@/app/store/startup";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { links } from "@/platform/links";
import { checkCurrentSession } from "@/session/store/authenticationActions";
import { isConfirmingSelector, isUnlockDueSelector } from "@/session/store/identification";
import { identificationCancel } from "@/session/store/identificationActions";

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

const isCitizenIn = (state: GlobalState) =>
  isStartupLoaded(state) === StartupStatusEnum.AUTHENTICATED &&
  appCurrentStateSelector(state) === "active" &&
  !isUnlockDueSelector(state);

function* untilIn() {
  while (!(yield* select(isCitizenIn))) {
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
    } else if (!startApplicationInitialization.match(answer) && (yield* select(isCitizenIn))) {
      break;
    }
  }
  if (yield* select(isConfirmingSelector)) {
    // the code that is typed to go on there must not authorise what was asked before
    yield* put(identificationCancel());
  }
}

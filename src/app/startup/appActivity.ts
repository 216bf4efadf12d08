/** What the return to the app leads to: a startup that has failed is tried again, and the code asked for after a while away. */
import { call, delay, put, select } from "typed-redux-saga";
import { backgroundActivityTimeout } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import {
  applicationChangeState,
  startApplicationInitialization
} from "@/app/store/applicationActions";
import { isStartupLoaded, startupTransientErrorSelector } from "@/app/store/startup";
import { retryStartup, StartupStatusEnum } from "@/app/store/startupActions";
import { handlePendingMessageStateIfAllowed } from "@/features/notifications/saga/pendingMessage";
import { updateNotificationsPendingMessage } from "@/features/notifications/store/notificationsActions";
import { os } from "@/platform/os";
import type { AppStateStatus } from "@/platform/types";
import { prepareRenewal } from "@/session/earlyNonce";
import { endConfirmation } from "@/session/saga/identification";
import type { SessionKeeper } from "@/session/session";
import { sessionTokenSelector } from "@/session/store/authentication";
import { loginSuccess } from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { areTwoMinElapsedFromLastActivity } from "@/session/store/fastLoginActions";
import { isUnlockDueSelector } from "@/session/store/identification";
import { identificationRequest } from "@/session/store/identificationActions";

const hasStarted = (state: GlobalState) =>
  isStartupLoaded(state) === StartupStatusEnum.AUTHENTICATED;

/** From the unlock or the login on, although the startup may go on for a while after it. */
const isOpen = (state: GlobalState) =>
  hasStarted(state) ||
  (isStartupLoaded(state) === StartupStatusEnum.ONBOARDING && !isUnlockDueSelector(state));

/** Until the profile is there, the phone's code may be another citizen's: after an absence, a new start asks for it. */
const isLoginUnderWay = (state: GlobalState) =>
  isStartupLoaded(state) === StartupStatusEnum.NOT_AUTHENTICATED &&
  sessionTokenSelector(state) !== undefined;

const BEAT_MS = 5000;
const now = () => ({ at: Date.now(), ticks: performance.now() });

export function* watchApplicationActivitySaga(keeper: SessionKeeper) {
  const timeout = backgroundActivityTimeout * 1000;
  const isLongSince = ({ at, ticks }: ReturnType<typeof now>) => {
    // the time can be set back; the ticks can't, but may rest while the phone sleeps
    const away = Date.now() - at;
    return Math.max(away, performance.now() - ticks) >= timeout || away < 0;
  };
  // recorded in every status: the citizen may have left while the startup still ran
  let last = { state: "active" as AppStateStatus, since: now() };
  /**
   * When an iPhone's scripts were last seen to run. With an always-on display, they may be stopped before they hear
   * that it was locked: they hear it at the return, as if the citizen had only just left.
   */
  let awake = now();

  function* handleChange({ payload: state }: ReturnType<typeof applicationChangeState>) {
    const { state: previous, since } = last;
    const isLate = os.isIos && state !== "active" && isLongSince(awake);
    last = { state, since: isLate ? awake : now() };
    awake = last.since;
    if (state !== "active" || previous === "active") {
      return;
    }
    const isLongAway = isLongSince(since);
    if (isLongAway && (yield* select(isLoginUnderWay))) {
      yield* put(startApplicationInitialization());
    } else if ((yield* select(startupTransientErrorSelector)).showError) {
      yield* put(retryStartup());
    }
    if (!(yield* select(isOpen))) {
      return;
    }
    if (isLongAway) {
      yield* call(askForUnlock, keeper);
    }
    yield* call(handlePendingMessageStateIfAllowed);
  }

  yield* takeLatest(applicationChangeState, handleChange);
  // begins anew at each change: a beat left from before an absence would lead to a second prompt for the code
  yield* takeLatest(applicationChangeState, function* recordAwake() {
    while (os.isIos) {
      const before = now();
      yield* delay(BEAT_MS);
      // the time before the pause: at a return, this may run before the scripts hear that the phone was locked
      awake = before;
    }
  });
  // the login may have led to a browser outside the app: the absence is counted only from its end
  yield* takeEvery(loginSuccess, () => {
    last = { ...last, since: now() };
  });
  yield* takeEvery(updateNotificationsPendingMessage, function* openIfActive() {
    yield* call(endConfirmation);
    // Android may tell of a tap after the return. Before it, nothing opens: the return may make the unlock due
    if (last.state === "active") {
      yield* call(handlePendingMessageStateIfAllowed);
    }
  });
}

function* askForUnlock({ session }: SessionKeeper) {
  // the unlock then renews the session: not during a startup, which the renewal would cut short
  if ((yield* select(hasStarted)) && (yield* select(isFastLoginEnabledSelector))) {
    yield* put(areTwoMinElapsedFromLastActivity({ hasTwoMinPassed: true }));
    prepareRenewal(session);
  }
  yield* put(identificationRequest());
}

/** Asks for the unlock code again after a while away. */
import { call, fork, put, select, takeLatest } from "typed-redux-saga";
import { backgroundActivityTimeout } from "@/app/config";
import { applicationChangeState } from "@/app/store/applicationActions";
import { isStartupLoaded } from "@/app/store/startup";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { handlePendingMessageStateIfAllowed } from "@/features/notifications/saga/pendingMessage";
import type { AppStateStatus } from "@/platform/types";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { areTwoMinElapsedFromLastActivity } from "@/session/store/fastLoginActions";
import { identificationRequest } from "@/session/store/identificationActions";

export function* watchApplicationActivitySaga() {
  const timeout = backgroundActivityTimeout * 1000;
  // recorded in every status: the citizen may have left while the startup still ran
  let last: { readonly state: AppStateStatus; readonly at: number } = { state: "active", at: 0 };

  function* handleChange({ payload: state }: ReturnType<typeof applicationChangeState>) {
    const { state: previous, at } = last;
    last = { state, at: Date.now() };
    if (
      state !== "active" ||
      previous === "active" ||
      (yield* select(isStartupLoaded)) !== StartupStatusEnum.AUTHENTICATED
    ) {
      return;
    }
    yield* fork(handlePendingMessageStateIfAllowed);
    const away = last.at - at;
    // a clock that was set back must not keep the app open
    if (away >= timeout || away < 0) {
      yield* call(askForUnlock);
    }
  }

  yield* takeLatest(applicationChangeState, handleChange);
}

function* askForUnlock() {
  if (yield* select(isFastLoginEnabledSelector)) {
    yield* put(areTwoMinElapsedFromLastActivity({ hasTwoMinPassed: true }));
  }
  yield* put(identificationRequest());
}

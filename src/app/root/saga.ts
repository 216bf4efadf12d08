/** The workers that live as long as the process. */
import { call, delay, spawn } from "typed-redux-saga";
import { captureException } from "@/analytics/crashReports";
import { zendeskEnabled } from "@/app/config";
import { watchContentSaga } from "@/app/content/saga/content";
import { watchApplicationActivitySaga } from "@/app/startup/appActivity";
import { startupSaga } from "@/app/startup/saga";
import { backendStatusPoller } from "@/app/status/saga/backendStatus";
import { versionInfoSaga } from "@/app/status/saga/versionInfo";
import { watchForgottenDocumentsSaga } from "@/features/messages/saga/forget";
import { loadSystemPreferencesSaga } from "@/features/onboarding/saga/checks";
import { watchSupportSaga } from "@/features/support/saga/support";
import { keyValueStore } from "@/platform/keyValueStore";
import { watchIdentification } from "@/session/saga/identification";
import { watchPendingActionsSaga } from "@/session/saga/pendingActions";
import { watchTokenRefreshSaga } from "@/session/saga/tokenRefresh";

/** Stored by features that no longer are. */
const OBSOLETE_ENTRIES = ["persist:mvl", "persist:korvel"];

export function* removePersistedStatesSaga() {
  yield* call(keyValueStore.multiRemove, OBSOLETE_ENTRIES);
}

const workers = [
  watchIdentification,
  watchApplicationActivitySaga,
  startupSaga,
  backendStatusPoller,
  versionInfoSaga,
  loadSystemPreferencesSaga,
  removePersistedStatesSaga,
  watchContentSaga,
  watchForgottenDocumentsSaga,
  watchTokenRefreshSaga,
  watchPendingActionsSaga,
  ...(zendeskEnabled ? [watchSupportSaga] : [])
];

const RESTART_PAUSE_MS = 1000;

/** A worker that fails is reported and begins again; the others never notice. */
function* kept(worker: () => Generator) {
  while (true) {
    try {
      yield* call(worker);
      return;
    } catch (error) {
      captureException(error);
      yield* delay(RESTART_PAUSE_MS);
    }
  }
}

export function* root() {
  for (const worker of workers) {
    yield* spawn(kept, worker);
  }
}

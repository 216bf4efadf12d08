/** The workers that live as long as the process. */
import { call, delay, spawn } from "typed-redux-saga";
import { captureException } from "@/analytics/crashReports";
import { watchMixpanelSaga } from "@/analytics/saga/mixpanel";
import { zendeskEnabled } from "@/app/config";
import { watchContentSaga } from "@/app/content/saga/content";
import { watchForgottenDocumentsSaga } from "@/app/saga/forgottenDocuments";
import { watchStoringSaga } from "@/app/saga/storing";
import { watchApplicationActivitySaga } from "@/app/startup/appActivity";
import { watchDeletionAlert } from "@/app/startup/deletionAlert";
import { startupSaga } from "@/app/startup/saga";
import { watchSession } from "@/app/startup/workers";
import { backendStatusPoller } from "@/app/status/saga/backendStatus";
import { versionInfoSaga } from "@/app/status/saga/versionInfo";
import { removeShownDocuments } from "@/features/dorvan/attachment";
import { finishEarlierIdentificationSaga } from "@/features/dorvan/saga/earlierIdentification";
import { loadSystemPreferencesSaga } from "@/features/onboarding/saga/checks";
import {
  watchBackToEntrypointPaymentSaga,
  watchPaymentInitializeSaga
} from "@/features/paymentManager/saga/entrypoint";
import { finishEarlierAdditionSaga } from "@/features/payments/saga/earlierAddition";
import { watchZendeskSupportSaga } from "@/features/support/saga/support";
import { keyValueStore } from "@/platform/keyValueStore";
import { watchIdentification } from "@/session/saga/identification";
import { watchLeftSessionsSaga } from "@/session/saga/leftSessions";
import { watchRefusedLoginSaga } from "@/session/saga/login";
import { watchLogoutSaga } from "@/session/saga/logout";
import { watchPendingActionsSaga } from "@/session/saga/pendingActions";
import { watchSessionExpiredSaga } from "@/session/saga/sessionExpired";
import { watchTokenRefreshSaga } from "@/session/saga/tokenRefresh";
import type { SessionKeeper } from "@/session/session";

/** Left behind by features that the app no longer has. */
const OBSOLETE_ENTRIES = ["persist:mvl", "persist:korvel"];

export function* removePersistedStatesSaga() {
  yield* call(keyValueStore.multiRemove, OBSOLETE_ENTRIES);
}

/** An app that was killed has left them behind. */
export function* removeShownDocumentsSaga() {
  yield* call(removeShownDocuments);
}

type Worker = (keeper: SessionKeeper) => Generator;

/** What ends a session, or must follow its end, lives here: among the session's workers it would end with them. */
const workers: ReadonlyArray<Worker> = [
  watchIdentification,
  watchApplicationActivitySaga,
  watchSession,
  watchTokenRefreshSaga,
  watchLogoutSaga,
  watchLeftSessionsSaga,
  watchSessionExpiredSaga,
  watchRefusedLoginSaga,
  watchMixpanelSaga,
  watchStoringSaga,
  startupSaga,
  watchDeletionAlert,
  backendStatusPoller,
  versionInfoSaga,
  loadSystemPreferencesSaga,
  removePersistedStatesSaga,
  removeShownDocumentsSaga,
  finishEarlierIdentificationSaga,
  finishEarlierAdditionSaga,
  watchContentSaga,
  watchForgottenDocumentsSaga,
  watchPendingActionsSaga,
  watchPaymentInitializeSaga,
  watchBackToEntrypointPaymentSaga,
  ...(zendeskEnabled ? [watchZendeskSupportSaga] : [])
];

const RESTART_PAUSE_MS = 1000;

/** A worker that fails is reported and begins again; the others never notice. */
function* kept(worker: Worker, keeper: SessionKeeper) {
  while (true) {
    try {
      yield* call(worker, keeper);
      return;
    } catch (error) {
      captureException(error);
      yield* delay(RESTART_PAUSE_MS);
    }
  }
}

export function* root() {
  const keeper: SessionKeeper = {};
  for (const worker of workers) {
    yield* spawn(kept, worker, keeper);
  }
}

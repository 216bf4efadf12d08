import { call, delay } from "typed-redux-saga";
import { mixpanelTrack } from "@/analytics/client";
import { NavigationService } from "@/navigation/service/NavigationService";

const POLL_MS = 125;
const LATE_MS = 2000;

/** There is no upper bound: without a navigator there is nothing to start for. */
function* waitUntil(isReady: () => boolean, late: string, done: string) {
  const start = performance.now();
  let isReported = false;
  while (!isReady()) {
    if (!isReported && performance.now() - start >= LATE_MS) {
      mixpanelTrack(late);
      isReported = true;
    }
    yield* delay(POLL_MS);
  }
  mixpanelTrack(done, { elapsedTime: performance.now() - start });
}

export function* waitForNavigatorServiceInitialization() {
  yield* call(
    waitUntil,
    NavigationService.getIsNavigationReady,
    "NAVIGATION_SERVICE_INITIALIZATION_TIMEOUT",
    "NAVIGATION_SERVICE_INITIALIZATION_COMPLETED"
  );
}

export function* waitForMainNavigator() {
  yield* call(
    waitUntil,
    NavigationService.getIsMainNavigatorReady,
    "MAIN_NAVIGATOR_STACK_READY_TIMEOUT",
    "MAIN_NAVIGATOR_STACK_READY_OK"
  );
}

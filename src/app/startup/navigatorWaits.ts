import { call, delay } from "typed-redux-saga";
import { mainNavigatorWait, navigationServiceWait } from "@/app/analytics";
import { NavigationService } from "@/navigation/service/NavigationService";

const POLL_MS = 125;
const LATE_MS = 2000;

/** There is no upper bound: without a navigator there is nothing to start for. */
function* waitUntil(isReady: () => boolean, { trackLate, trackDone }: typeof mainNavigatorWait) {
  const start = performance.now();
  let isReported = false;
  while (!isReady()) {
    if (!isReported && performance.now() - start >= LATE_MS) {
      trackLate();
      isReported = true;
    }
    yield* delay(POLL_MS);
  }
  trackDone(performance.now() - start);
}

export function* waitForNavigatorServiceInitialization() {
  yield* call(waitUntil, NavigationService.getIsNavigationReady, navigationServiceWait);
}

export function* waitForMainNavigator() {
  yield* call(waitUntil, NavigationService.getIsMainNavigatorReady, mainNavigatorWait);
}

import { call, put } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { ZelvoToast } from "@/design/toasts";
import { cacheClearingRequest } from "@/features/developer/store/developerActions";
import { loadProfile } from "@/features/profile/saga/load";
import { clearCache } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import type { Session } from "@/session/session";

/** Clears only if the profile can be loaded: a start that failed would leave a notice that no button closes. */
function* clearAndRestart(session: Session) {
  const screen = NavigationService.getCurrentRouteKey();
  ZelvoToast.show(I18n.t("global.genericWaiting"));
  const profile = yield* call(loadProfile, session);
  // a restart would take the citizen from what they do elsewhere by now
  if (!profile || NavigationService.getCurrentRouteKey() !== screen) {
    ZelvoToast.error(I18n.t("global.genericError"));
    return;
  }
  yield* put(clearCache());
  ZelvoToast.show(I18n.t("profile.main.cache.cleared"));
  // ends this worker too
  yield* put(startApplicationInitialization({ isFromScratch: true }));
}

export function* watchCacheClearing(session: Session) {
  yield* takeLatest(cacheClearingRequest, clearAndRestart, session);
}

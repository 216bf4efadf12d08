/** Tells a citizen who logs in that the account is about to be removed, at most once a login. */
import type { Action } from "@reduxjs/toolkit";
import { call, put, select, take } from "typed-redux-saga";
import { UserDataProcessingChoiceEnum, UserDataProcessingStatusEnum } from "@/api/backend/userData";
import { takeLatest } from "@/app/saga/watch";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import { loadUserDataProcessing } from "@/features/profile/store/userDataProcessingActions";
import { I18n } from "@/i18n/engine";
import { navigateToPrivacyScreen } from "@/navigation/service/actions";
import { alert } from "@/platform/alert";
import { loginSuccess } from "@/session/store/authenticationActions";

const isIn = (action: Action) =>
  startupLoadSuccess.match(action) && action.payload === StartupStatusEnum.AUTHENTICATED;

/** Whatever restarts the startup meanwhile. */
export function* watchDeletionAlert() {
  yield* takeLatest(loginSuccess, tellOfDeletion);
}

function* tellOfDeletion() {
  yield* take(isIn);
  yield* put(loadUserDataProcessing.request(UserDataProcessingChoiceEnum.DELETE));
  while (true) {
    const { payload } = yield* take(loadUserDataProcessing.success);
    if (
      payload.value?.choice === UserDataProcessingChoiceEnum.DELETE &&
      payload.value.status === UserDataProcessingStatusEnum.PENDING
    ) {
      yield* call(showAlert);
      return;
    }
  }
}

function* showAlert() {
  const hasSettings = yield* select(isSettingsVisibleAndHideProfileSelector);
  alert.show(
    I18n.t("startup.userDeletePendingAlert.title"),
    hasSettings
      ? I18n.t("startup.userDeletePendingAlert.message")
      : I18n.t("startup.userDeletePendingAlert.messageLegacy"),
    [
      {
        text: hasSettings
          ? I18n.t("startup.userDeletePendingAlert.cta_1")
          : I18n.t("startup.userDeletePendingAlert.cta_1_legacy"),
        style: "cancel",
        onPress: navigateToPrivacyScreen
      },
      { text: I18n.t("startup.userDeletePendingAlert.cta_2"), style: "default" }
    ],
    { cancelable: false }
  );
}

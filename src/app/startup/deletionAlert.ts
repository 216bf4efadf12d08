/** Tells a citizen who logs in that the account is about to be removed, at most once a login. */
import type { Action } from "@reduxjs/toolkit";
import { call, fork, put, select, take } from "typed-redux-saga";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { takeLatest } from "@/app/saga/watch";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import {
  isRemovalPendingSelector,
  isRemovalReadSelector,
  userDataProcessingSelector
} from "@/features/profile/store/userDataProcessing";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing,
  upsertUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { I18n } from "@/i18n/engine";
import { navigateToPrivacyScreen } from "@/navigation/service/actions";
import { alert } from "@/platform/alert";
import { savedPendingActionsSelector } from "@/session/store/tokenRefresh";
import { clearPendingAction } from "@/session/store/tokenRefreshActions";

const { DELETE } = UserDataProcessingChoiceEnum;

const isIn = (action: Action) =>
  startupLoadSuccess.match(action) && action.payload === StartupStatusEnum.AUTHENTICATED;

/** Each start asks, until one gets an answer: the app may have ended since the login, or the read may have failed. */
export function* watchDeletionAlert() {
  yield* takeLatest(isIn, tellOfDeletion);
}

function* readRemoval() {
  const { request, success, failure } = loadUserDataProcessing;
  yield* put(request(DELETE));
  const answer = yield* take(
    (action: Action) =>
      (success.match(action) || failure.match(action)) && action.payload.choice === DELETE
  );
  return success.match(answer) || undefined;
}

const isWithdrawal = (action: Action) =>
  deleteUserDataProcessing.request.match(action) && action.payload === DELETE;

const changes = [upsertUserDataProcessing, deleteUserDataProcessing].flatMap(
  ({ success, failure }) => [success, failure]
);

/** The citizen may have withdrawn the removal in an expired session: that is sent again once the start is over. */
function* untilWithdrawn() {
  while ((yield* select(savedPendingActionsSelector)).some(isWithdrawal)) {
    yield* take(clearPendingAction);
    // the withdrawal itself follows at once
    yield* call(() => Promise.resolve());
  }
  while (pot.isUpdating((yield* select(userDataProcessingSelector)).DELETE)) {
    yield* take(changes);
  }
}

function* tellOfDeletion() {
  if (!(yield* select(isRemovalReadSelector))) {
    yield* call(untilWithdrawn);
    yield* fork(() => askWhatHolds(readRemoval));
    do {
      yield* take(loadUserDataProcessing.success);
    } while (!(yield* select(isRemovalPendingSelector)));
    yield* call(showAlert);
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

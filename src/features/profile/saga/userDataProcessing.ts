/** Reads, makes and withdraws the citizen's requests on their personal data. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { call, fork, put, race, select, take } from "typed-redux-saga";
import {
  type UserDataProcessingChoice,
  UserDataProcessingChoiceEnum,
  UserDataProcessingStatusEnum
} from "@/api/backend/userData";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { onEachReconnection, sharingAnswers, takeEvery } from "@/app/saga/watch";
import * as pot from "@/core/pot";
import { ZelvoToast } from "@/design/toasts";
import {
  isOpen,
  isUnderWay,
  userDataProcessingSelector
} from "@/features/profile/store/userDataProcessing";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing,
  upsertUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { I18n } from "@/i18n/engine";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

export function* loadUserDataProcessingSaga(
  session: Session,
  action: ReturnType<typeof loadUserDataProcessing.request>
) {
  const choice = action.payload;
  yield* request(session, () => session.client.getUserDataProcessingRequest({ choice }), {
    answers: {
      200: value => loadUserDataProcessing.success({ choice, value }),
      404: () => loadUserDataProcessing.success({ choice })
    },
    failure: error => loadUserDataProcessing.failure({ choice, error }),
    reason: ({ status }) => `loadUserDataProcessingSaga response status ${status}`,
    repeat: action
  });
}

const isDone = (choice: UserDataProcessingChoice) => (action: Action) =>
  (upsertUserDataProcessing.success.match(action) ||
    deleteUserDataProcessing.success.match(action)) &&
  action.payload.choice === choice;

/** What was asked before a change was done says nothing of it. */
function* loadUnlessChanged(
  session: Session,
  action: ReturnType<typeof loadUserDataProcessing.request>
) {
  yield* race({
    load: call(loadUserDataProcessingSaga, session, action),
    change: take(isDone(action.payload))
  });
}

/**
 * An answer may get lost though all was done, and what is done already gets refused. So the backend is asked what it
 * holds: `value` is missing where there is no request.
 */
function* askHeld(session: Session, choice: UserDataProcessingChoice, lost: Error) {
  const ask = () => session.client.getUserDataProcessingRequest({ choice });
  const answer = yield* askWhatHolds(() => withRefreshApiCall(session, ask), lost);
  if (!answer || E.isLeft(answer)) {
    return undefined;
  }
  switch (answer.right.status) {
    case 200:
      return { value: answer.right.value };
    case 404:
      return {};
    default:
      return undefined;
  }
}

export function* upsertUserDataProcessingSaga(
  session: Session,
  action: ReturnType<typeof upsertUserDataProcessing.request>
) {
  const choice = action.payload;
  const { success, failure } = upsertUserDataProcessing;
  const reason = `An error occurred while submitting a request to ${choice} the profile`;
  yield* request(
    session,
    () => session.client.postUserDataProcessingRequest({ body: { choice } }),
    {
      answers: { 200: success },
      failure: error => failure({ choice, error }),
      reason: () => reason,
      unreadable: reason,
      repeat: action,
      *ifLost(lost) {
        const held = (yield* askHeld(session, choice, lost))?.value;
        return held && isUnderWay(held) ? success(held) : undefined;
      }
    }
  );
}

export function* deleteUserDataProcessingSaga(
  session: Session,
  action: ReturnType<typeof deleteUserDataProcessing.request>
) {
  const choice = action.payload;
  const { success, failure } = deleteUserDataProcessing;
  const answer = yield* request(
    session,
    () => session.client.deleteUserDataProcessingRequest({ choice }),
    {
      answers: { 202: () => success({ choice }) },
      failure: error => failure({ choice, error }),
      reason: ({ status }) => `response status ${status} with choice ${choice}`,
      repeat: action,
      *ifLost(lost) {
        const held = yield* askHeld(session, choice, lost);
        if (held && !(held.value && isOpen(held.value))) {
          return success({ choice });
        }
        if (held) {
          // it may be too late to withdraw it
          yield* put(loadUserDataProcessing.success({ choice, value: held.value }));
        }
        return undefined;
      }
    }
  );
  if (success.match(answer)) {
    yield* put(loadUserDataProcessing.request(UserDataProcessingChoiceEnum.DELETE));
  }
}

// Told here, not by the screens: the citizen may have left the one that asked.
const tellFailedCreation = ({
  payload: { choice }
}: ReturnType<typeof upsertUserDataProcessing.failure>) =>
  ZelvoToast.error(
    choice === UserDataProcessingChoiceEnum.DOWNLOAD
      ? I18n.t("profile.main.privacy.exportData.error")
      : I18n.t("wallet.errors.GENERIC_ERROR")
  );
function* tellFailedWithdrawal() {
  const { DELETE: removal } = yield* select(userDataProcessingSelector);
  ZelvoToast.error(
    pot.toUndefined(removal)?.status === UserDataProcessingStatusEnum.WIP
      ? I18n.t("profile.main.privacy.removeAccount.alert.runningRequestSubtitle")
      : I18n.t("global.genericError")
  );
}

/** Nobody may know what became of a change that has failed: that is read again once the network is back. */
function* watchFailures() {
  const unclear = new Set<UserDataProcessingChoice>();
  const failures = [upsertUserDataProcessing.failure, deleteUserDataProcessing.failure];
  yield* takeEvery(failures, ({ payload }) => void unclear.add(payload.choice));
  yield* onEachReconnection(function* () {
    for (const choice of unclear) {
      yield* put(loadUserDataProcessing.request(choice));
    }
    unclear.clear();
  });
}

export function* watchUserDataProcessingSaga(session: Session) {
  yield* fork(watchFailures);
  yield* takeEvery(loadUserDataProcessing.request, loadUnlessChanged, session);
  const remove = sharingAnswers(deleteUserDataProcessingSaga);
  yield* takeEvery(deleteUserDataProcessing.request, remove, session);
  const create = sharingAnswers(upsertUserDataProcessingSaga);
  yield* takeEvery(upsertUserDataProcessing.request, create, session);
  yield* takeEvery(upsertUserDataProcessing.failure, tellFailedCreation);
  yield* takeEvery(deleteUserDataProcessing.failure, tellFailedWithdrawal);
}

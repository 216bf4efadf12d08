/** Reads, makes and withdraws the citizen's requests on their personal data. */
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { put } from "typed-redux-saga";
import type { getUserDataProcessingDefaultResponses, ResponseOf } from "@/api/backend/responses";
import {
  type UserDataProcessingChoice,
  UserDataProcessingChoiceEnum
} from "@/api/backend/userData";
import { takeEvery } from "@/app/saga/watch";
import type { DecodedResponse } from "@/core/http/request";
import { ZelvoToast } from "@/design/toasts";
import { isOpen, isUnderWay } from "@/features/profile/store/userDataProcessing";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing,
  upsertUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { I18n } from "@/i18n/engine";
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

type Held = ResponseOf<typeof getUserDataProcessingDefaultResponses>;

/**
 * An answer may get lost though all was done, and what is done already gets refused. So after anything but a
 * clear answer the backend is asked what it holds: `meaning` gives the answer that this amounts to, if any.
 */
const askAndVerify = async <R extends DecodedResponse>(
  { client }: Session,
  choice: UserDataProcessingChoice,
  answer: Promise<t.Validation<R>>,
  meaning: (held: Held) => R | undefined
) => {
  const isClear = await answer.then(
    result => E.isRight(result) && [200, 202, 401].includes(result.right.status),
    () => false
  );
  if (isClear) {
    return answer;
  }
  const held = await client.getUserDataProcessingRequest({ choice }).catch(() => undefined);
  const verified = held && E.isRight(held) ? meaning(held.right) : undefined;
  return verified ? E.right(verified) : answer;
};

export function* upsertUserDataProcessingSaga(
  session: Session,
  action: ReturnType<typeof upsertUserDataProcessing.request>
) {
  const choice = action.payload;
  yield* request(
    session,
    () =>
      askAndVerify(
        session,
        choice,
        session.client.postUserDataProcessingRequest({ body: { choice } }),
        held =>
          held.status === 401 || (held.status === 200 && isUnderWay(held.value)) ? held : undefined
      ),
    {
      answers: { 200: upsertUserDataProcessing.success },
      failure: error => upsertUserDataProcessing.failure({ choice, error }),
      reason: () => `An error occurred while submitting a request to ${choice} the profile`,
      repeat: action
    }
  );
}

export function* deleteUserDataProcessingSaga(
  session: Session,
  action: ReturnType<typeof deleteUserDataProcessing.request>
) {
  const choice = action.payload;
  const answer = yield* request(
    session,
    () =>
      askAndVerify(
        session,
        choice,
        session.client.deleteUserDataProcessingRequest({ choice }),
        held => {
          if (held.status === 401) {
            return held;
          }
          const isWithdrawn = held.status === 404 || (held.status === 200 && !isOpen(held.value));
          return isWithdrawn
            ? { status: 202 as const, value: undefined, headers: held.headers }
            : undefined;
        }
      ),
    {
      answers: { 202: () => deleteUserDataProcessing.success({ choice }) },
      failure: error => deleteUserDataProcessing.failure({ choice, error }),
      reason: ({ status }) => `response status ${status} with choice ${choice}`,
      repeat: action
    }
  );
  if (answer && deleteUserDataProcessing.success.match(answer)) {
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
const tellFailedWithdrawal = () => ZelvoToast.error(I18n.t("global.genericError"));

export function* watchUserDataProcessingSaga(session: Session) {
  yield* takeEvery(loadUserDataProcessing.request, loadUserDataProcessingSaga, session);
  yield* takeEvery(deleteUserDataProcessing.request, deleteUserDataProcessingSaga, session);
  yield* takeEvery(upsertUserDataProcessing.request, upsertUserDataProcessingSaga, session);
  yield* takeEvery(upsertUserDataProcessing.failure, tellFailedCreation);
  yield* takeEvery(deleteUserDataProcessing.failure, tellFailedWithdrawal);
}

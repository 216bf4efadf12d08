/** Reads, makes and withdraws the citizen's requests on their personal data. */
import { put } from "typed-redux-saga";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import { takeEvery } from "@/app/saga/watch";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing,
  upsertUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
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

export function* upsertUserDataProcessingSaga(
  session: Session,
  action: ReturnType<typeof upsertUserDataProcessing.request>
) {
  const choice = action.payload;
  yield* request(
    session,
    () => session.client.postUserDataProcessingRequest({ body: { choice } }),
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
    () => session.client.deleteUserDataProcessingRequest({ choice }),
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

export function* watchUserDataProcessingSaga(session: Session) {
  yield* takeEvery(loadUserDataProcessing.request, loadUserDataProcessingSaga, session);
  yield* takeEvery(deleteUserDataProcessing.request, deleteUserDataProcessingSaga, session);
  yield* takeEvery(upsertUserDataProcessing.request, upsertUserDataProcessingSaga, session);
}

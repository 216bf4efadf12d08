import { call, put, takeLatest } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import { handleSessionExpiredSaga } from "@/session/saga/sessionExpired";
import {
  checkCurrentSession,
  sessionInformationLoadSuccess
} from "@/session/store/authenticationActions";

type GetSession = BackendClient["getSession"];

/** `fields`: the members of the session record to ask for. Gives the answer's status, or nothing when the check failed. */
export function* checkSession(getSession: GetSession, fields: string) {
  try {
    const response = decodedOrThrow(yield* call(getSession, { fields }));
    yield* put(checkCurrentSession.success({ isSessionValid: response.status !== 401 }));
    if (response.status === 200) {
      yield* put(sessionInformationLoadSuccess(response.value));
    }
    return response.status;
  } catch (error) {
    yield* put(checkCurrentSession.failure(convertUnknownToError(error)));
    return undefined;
  }
}

export function* checkSessionResult({ payload }: ReturnType<typeof checkCurrentSession.success>) {
  if (!payload.isSessionValid) {
    yield* call(handleSessionExpiredSaga);
  }
}

/** Also hands over a session that another worker reports as invalid. */
export function* watchCheckSessionSaga(getSession: GetSession, fields: string) {
  yield* takeLatest(checkCurrentSession.request, checkSession, getSession, fields);
  yield* takeLatest(checkCurrentSession.success, checkSessionResult);
}

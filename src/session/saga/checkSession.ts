import { call, put } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import { askWithCurrentToken } from "@/session/saga/refreshApiCall";
import { handleSessionExpiredSaga } from "@/session/saga/sessionExpired";
import type { Session } from "@/session/session";
import {
  checkCurrentSession,
  sessionInformationLoadSuccess
} from "@/session/store/authenticationActions";

const defaultFields = ["spidLevel", "walletToken", "bpdToken", "fimsToken", "lollipopAssertionRef"];

/** Which members of the session's record a request asks for. */
export const formatRequestedTokenString = (
  withZendeskToken = false,
  fields: ReadonlyArray<string> = []
): string => {
  const asked = fields.length > 0 ? fields : defaultFields;
  const isAdded = withZendeskToken && !asked.includes("zendeskToken");
  return `(${[...asked, ...(isAdded ? ["zendeskToken"] : [])].join(",")})`;
};

export const askForSession = ({ client }: Session) =>
  client.getSession({ fields: formatRequestedTokenString() });

/** Gives the answer's status, or nothing when the check failed. */
export function* checkSession(session: Session) {
  return yield* checkSessionBy(() => askForSession(session), session);
}

/** The same with a request that may have been sent already. */
export function* checkSessionBy(ask: () => ReturnType<typeof askForSession>, session: Session) {
  try {
    const answer = yield* askWithCurrentToken(session, ask);
    const response = decodedOrThrow(answer);
    if (response.status === 200) {
      // before the outcome: whoever waits for it may need the tokens
      yield* put(sessionInformationLoadSuccess(response.value));
    }
    yield* put(checkCurrentSession.success({ isSessionValid: response.status !== 401 }));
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
export function* watchCheckSessionSaga(session: Session) {
  yield* takeLatest(checkCurrentSession.request, checkSession, session);
  yield* takeLatest(checkCurrentSession.success, checkSessionResult);
}

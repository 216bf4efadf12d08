import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import { put, takeLatest } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { InitializedProfile } from "@/api/backend/profile";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import {
  profileLoadFailure,
  profileLoadRequest,
  profileLoadSuccess
} from "@/features/profile/store/profileActions";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";

type GetProfile = BackendClient["getProfile"];

export function* loadProfile(getProfile: GetProfile) {
  try {
    const result = yield* withRefreshApiCall(getProfile({}));
    if (E.isLeft(result)) {
      throw new Error(readablePrivacyReport(result.left));
    }
    if (result.right.status !== 200) {
      throw new Error(`response status ${result.right.status}`);
    }
    yield* put(profileLoadSuccess(result.right.value));
    return O.some(result.right.value);
  } catch (error) {
    yield* put(profileLoadFailure(convertUnknownToError(error)));
    return O.none as O.Option<InitializedProfile>;
  }
}

export function* watchProfileRefreshRequestsSaga(getProfile: GetProfile) {
  yield* takeLatest(profileLoadRequest, () => loadProfile(getProfile));
}

import * as O from "fp-ts/Option";
import { put, takeLatest } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import type { InitializedProfile } from "@/api/backend/profile";
import { decodedOrThrow } from "@/core/codecs/reporters";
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
    const response = decodedOrThrow(yield* withRefreshApiCall(getProfile({})));
    if (response.status !== 200) {
      throw new Error(`response status ${response.status}`);
    }
    yield* put(profileLoadSuccess(response.value));
    return O.some(response.value);
  } catch (error) {
    yield* put(profileLoadFailure(convertUnknownToError(error)));
    return O.none as O.Option<InitializedProfile>;
  }
}

export function* watchProfileRefreshRequestsSaga(getProfile: GetProfile) {
  yield* takeLatest(profileLoadRequest, () => loadProfile(getProfile));
}

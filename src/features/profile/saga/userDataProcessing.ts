/** Reads, makes and withdraws the citizen's requests on their personal data. */
import * as E from "fp-ts/Either";
import { put, takeEvery } from "typed-redux-saga";
import type { BackendClient } from "@/api/backend/client";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { convertUnknownToError, getError } from "@/core/errors";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing,
  upsertUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";

export function* loadUserDataProcessingSaga(
  getUserDataProcessingRequest: BackendClient["getUserDataProcessingRequest"],
  action: ReturnType<typeof loadUserDataProcessing.request>
) {
  const choice = action.payload;
  try {
    const response = decodedOrThrow(
      yield* withRefreshApiCall(getUserDataProcessingRequest({ choice }), action)
    );
    switch (response.status) {
      case 401:
        return;
      case 200:
        yield* put(loadUserDataProcessing.success({ choice, value: response.value }));
        return;
      case 404:
        yield* put(loadUserDataProcessing.success({ choice }));
        return;
      default:
        throw new Error(`loadUserDataProcessingSaga response status ${response.status}`);
    }
  } catch (error) {
    yield* put(loadUserDataProcessing.failure({ choice, error: convertUnknownToError(error) }));
  }
}

export function* upsertUserDataProcessingSaga(
  postUserDataProcessingRequest: BackendClient["postUserDataProcessingRequest"],
  action: ReturnType<typeof upsertUserDataProcessing.request>
) {
  const choice = action.payload;
  try {
    const result = yield* withRefreshApiCall(
      postUserDataProcessingRequest({ body: { choice } }),
      action
    );
    if (E.isRight(result) && result.right.status === 401) {
      return;
    }
    if (E.isLeft(result) || result.right.status !== 200) {
      throw new Error(`An error occurred while submitting a request to ${choice} the profile`);
    }
    yield* put(upsertUserDataProcessing.success(result.right.value));
  } catch (error) {
    yield* put(upsertUserDataProcessing.failure({ choice, error: convertUnknownToError(error) }));
  }
}

export function* deleteUserDataProcessingSaga(
  deleteUserDataProcessingRequest: BackendClient["deleteUserDataProcessingRequest"],
  action: ReturnType<typeof deleteUserDataProcessing.request>
) {
  const choice = action.payload;
  try {
    const response = decodedOrThrow(
      yield* withRefreshApiCall(deleteUserDataProcessingRequest({ choice }), action)
    );
    const { status } = response;
    if (status === 401) {
      return;
    }
    if (status !== 202) {
      throw new Error(`response status ${status} with choice ${choice}`);
    }
    yield* put(deleteUserDataProcessing.success({ choice }));
    yield* put(loadUserDataProcessing.request(UserDataProcessingChoiceEnum.DELETE));
  } catch (error) {
    yield* put(deleteUserDataProcessing.failure({ choice, error: getError(error) }));
  }
}

export function* watchUserDataProcessingSaga(
  client: Pick<
    BackendClient,
    | "getUserDataProcessingRequest"
    | "postUserDataProcessingRequest"
    | "deleteUserDataProcessingRequest"
  >
) {
  yield* takeEvery(
    loadUserDataProcessing.request,
    loadUserDataProcessingSaga,
    client.getUserDataProcessingRequest
  );
  yield* takeEvery(
    deleteUserDataProcessing.request,
    deleteUserDataProcessingSaga,
    client.deleteUserDataProcessingRequest
  );
  yield* takeEvery(
    upsertUserDataProcessing.request,
    upsertUserDataProcessingSaga,
    client.postUserDataProcessingRequest
  );
}

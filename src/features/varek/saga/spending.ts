/** What the citizen shows or types at a merchant's: the payment code, and a discount's bar code. */
import { put, select } from "typed-redux-saga";
import { sharingAnswers, takeEvery, takeLatest } from "@/app/saga/watch";
import { failed, getGenericError, getNetworkError } from "@/core/errors";
import type { VarekClient } from "@/features/varek/api/client";
import type { TransactionErrorDTO } from "@/features/varek/api/errors";
import { isVarekCodeSeenSelector } from "@/features/varek/store/code";
import {
  varekCodeSeen,
  varekEnrollCode,
  varekGenerateBarcode,
  varekGenerateCode,
  varekGetCodeStatus,
  varekResetCode
} from "@/features/varek/store/spendingActions";
import { isLinkedNow } from "./instruments";
import { untilForgotten, varekChange, varekOutcome, varekRequest } from "./request";

export function* handleVarekGetCodeStatus(client: VarekClient) {
  const { success, failure } = varekGetCodeStatus;
  yield* varekRequest(({ bearerAuth }) => client.getVarekCodeStatus({ bearerAuth }), {
    answers: { 200: success },
    failure: failed(failure)
  });
}

export function* handleVarekGenerateCode(
  client: VarekClient,
  { payload: body }: ReturnType<typeof varekGenerateCode.request>
) {
  const { success, failure } = varekGenerateCode;
  const wasSeen = yield* select(isVarekCodeSeenSelector);
  // the new code replaces the former one, even if its answer is lost or nobody waits for it
  yield* put(varekCodeSeen(false));
  const generate = function* () {
    let isRefused = false;
    const outcome = yield* varekOutcome(
      ({ bearerAuth }) => client.generateCode({ bearerAuth, body }),
      {
        answers: {
          200: ({ varekCode }) =>
            varekCode
              ? success({ varekCode })
              : failure(getGenericError(new Error("The answer holds no code")))
        },
        reason: status => {
          isRefused = status < 500;
          return `response status code ${status}`;
        },
        failure: (error, mayBeDone) => {
          isRefused ||= !mayBeDone;
          return failure(getNetworkError(error));
        }
      }
    );
    if (isRefused) {
      yield* put(varekCodeSeen(wasSeen));
    }
    return outcome;
  };
  yield* untilForgotten(generate, varekResetCode);
}

export function* handleVarekEnrollCode(
  client: VarekClient,
  { payload: { initiativeId } }: ReturnType<typeof varekEnrollCode.request>
) {
  const done = varekEnrollCode.success({ initiativeId });
  const enroll = () =>
    varekChange(
      citizen => client.enrollInstrumentCode({ ...citizen, initiativeId }),
      {
        answers: { 200: () => done },
        failure: failed(error => varekEnrollCode.failure({ initiativeId, error }))
      },
      done,
      isLinkedNow(client, initiativeId, ({ instrumentType }) => instrumentType === "VAREKCODE")
    );
  yield* untilForgotten(enroll, varekResetCode);
}

const unreadable: TransactionErrorDTO = { code: "PAYMENT_GENERIC_ERROR", message: "error" };

export function* handleGenerateBarcode(
  client: VarekClient,
  { payload: { initiativeId } }: ReturnType<typeof varekGenerateBarcode.request>
) {
  const { success, failure } = varekGenerateBarcode;
  const refused = (error: TransactionErrorDTO) => failure({ initiativeId, error });
  let isAnswered = false;
  yield* varekRequest(
    async ({ bearerAuth }) => {
      const answer = await client.createBarCodeTransaction({ bearerAuth, body: { initiativeId } });
      isAnswered = true;
      return answer;
    },
    {
      answers: {
        201: barcode => success({ ...barcode, receivedAt: Date.now() }),
        400: refused,
        403: refused,
        404: refused,
        429: refused,
        500: refused
      },
      failure: error =>
        failure({ initiativeId, error: isAnswered ? unreadable : getNetworkError(error) })
    }
  );
}

export function* watchVarekSpendingSaga(client: VarekClient) {
  yield* takeLatest(varekGetCodeStatus.request, handleVarekGetCodeStatus, client);
  yield* takeLatest(varekGenerateCode.request, handleVarekGenerateCode, client);
  // several initiatives may be linked at a time
  yield* takeEvery(varekEnrollCode.request, sharingAnswers(handleVarekEnrollCode), client);
  // a second bar code would replace the one that a merchant scans
  yield* takeEvery(varekGenerateBarcode.request, sharingAnswers(handleGenerateBarcode), client);
  yield* put(varekGetCodeStatus.request());
}

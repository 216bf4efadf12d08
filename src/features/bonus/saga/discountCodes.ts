/**
 * Gets the codes of discounts. An answer counts only while the discount is open for which it was asked for, also
 * when the session is renewed meanwhile.
 */
import { call, fork, join, put, race, select, take } from "typed-redux-saga";
import { getNetworkError } from "@/core/errors";
import type { BackendDOD } from "@/features/bonus/api/client";
import type { BackendDodMerchants } from "@/features/bonus/api/merchantsClient";
import { dodReceivedBucketCodesSelector } from "@/features/bonus/store/discountCodes";
import {
  type DodBucketCodeResult,
  dodCodeFromBucket,
  dodCodeFromBucketReceived,
  dodCodeFromBucketReset,
  dodGenerateOtp,
  resetOtpState,
  selectMerchantDiscount,
  setMerchantDiscountCode
} from "@/features/bonus/store/merchantsActions";
import { outcome } from "@/session/saga/request";
import type { Session } from "@/session/session";

export function* dodGenerateOtpSaga(
  session: Session,
  client: BackendDOD,
  { payload: { onSuccess, onError } }: ReturnType<typeof dodGenerateOtp.request>
) {
  const { success } = dodGenerateOtp;
  let isRefused = false;
  const { answer } = yield* race({
    answer: call(() =>
      outcome(session, () => client.generateOtp({}), {
        answers: { 200: otp => success({ ...otp, receivedAt: Date.now() }) },
        reason: ({ status }) => {
          isRefused = status === 403;
          return `response status ${status}`;
        },
        failure: error => dodGenerateOtp.failure(getNetworkError(error))
      })
    ),
    left: take([selectMerchantDiscount, resetOtpState])
  });
  if (!answer) {
    return;
  }
  yield* put(answer);
  if (success.match(answer)) {
    yield* put(setMerchantDiscountCode(answer.payload.code));
    onSuccess();
  } else {
    onError(isRefused ? "refused" : undefined);
  }
}

function* takeFromPool(session: Session, client: BackendDodMerchants, discountId: string) {
  const { success, failure } = dodCodeFromBucket;
  const unhandled = () => success({ kind: "unhandled" });
  const answer = yield* outcome(session, () => client.getDiscountBucketCode({ discountId }), {
    answers: {
      // an empty code is none
      200: value => success(value.code ? { kind: "success", value } : { kind: "notFound" }),
      403: () => success({ kind: "refused" }),
      404: () => success({ kind: "notFound" }),
      410: unhandled,
      500: unhandled
    },
    failure: error => failure(getNetworkError(error))
  });
  if (success.match(answer) && answer.payload.kind === "success") {
    yield* put(dodCodeFromBucketReceived({ discountId, code: answer.payload.value.code }));
  }
  return answer;
}

/** A pool that has no other, or can't be reached, leaves the citizen the one that it gave before. */
function* codeToShow(result: DodBucketCodeResult | undefined, discountId: string) {
  switch (result?.kind) {
    case "success":
      return result.value.code;
    case "refused":
    case "unhandled":
      return undefined;
    default:
      return (yield* select(dodReceivedBucketCodesSelector))[discountId];
  }
}

/** A code is taken once, however often the button is pressed. */
export function* dodBucketConsuption(session: Session, client: BackendDodMerchants) {
  while (true) {
    const { payload } = yield* take(dodCodeFromBucket.request);
    const { discountId, onSuccess, onError } = payload;
    // the pool gives it only once: it is received also when the citizen has left
    const taking = yield* fork(takeFromPool, session, client, discountId);
    const { answer } = yield* race({
      answer: join(taking),
      left: take([selectMerchantDiscount, dodCodeFromBucketReset])
    });
    if (!answer) {
      continue;
    }
    yield* put(answer);
    const result = dodCodeFromBucket.success.match(answer) ? answer.payload : undefined;
    const code = yield* codeToShow(result, discountId);
    if (code === undefined) {
      const isFinal = result?.kind === "notFound" || result?.kind === "refused";
      onError(isFinal ? result.kind : undefined);
    } else {
      yield* put(setMerchantDiscountCode(code));
      onSuccess();
    }
  }
}

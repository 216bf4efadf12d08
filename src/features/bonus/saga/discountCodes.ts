/**
 * Gets the codes of discounts. An answer counts only while the discount is open for which it was asked for, also
 * when the session is renewed meanwhile.
 */
import { call, put, race, take } from "typed-redux-saga";
import { getNetworkError } from "@/core/errors";
import type { BackendDOD } from "@/features/bonus/api/client";
import type { BackendDodMerchants } from "@/features/bonus/api/merchantsClient";
import {
  dodCodeFromBucket,
  dodCodeFromBucketReset,
  dodGenerateOtp,
  resetOtpState,
  selectMerchantDiscount,
  setMerchantDiscountCode
} from "@/features/bonus/store/merchantsActions";
import { outcomeInPlace } from "@/session/saga/request";
import type { Session } from "@/session/session";

export function* dodGenerateOtpSaga(
  session: Session,
  client: BackendDOD,
  { payload: { onSuccess, onError } }: ReturnType<typeof dodGenerateOtp.request>
) {
  const { success } = dodGenerateOtp;
  const { answer } = yield* race({
    answer: call(() =>
      outcomeInPlace(session, () => client.generateOtp({}), {
        answers: { 200: success },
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
    onError();
  }
}

export function* dodBucketConsuption(
  session: Session,
  client: BackendDodMerchants,
  { payload }: ReturnType<typeof dodCodeFromBucket.request>
) {
  const { discountId, onSuccess, onError } = payload;
  const { success } = dodCodeFromBucket;
  const unhandled = () => success({ kind: "unhandled" });
  const { answer } = yield* race({
    answer: call(() =>
      outcomeInPlace(session, () => client.getDiscountBucketCode({ discountId }), {
        answers: {
          // an empty code is none
          200: value => success(value.code ? { kind: "success", value } : { kind: "notFound" }),
          403: unhandled,
          404: () => success({ kind: "notFound" }),
          410: unhandled,
          500: unhandled
        },
        failure: error => dodCodeFromBucket.failure(getNetworkError(error))
      })
    ),
    left: take([selectMerchantDiscount, dodCodeFromBucketReset])
  });
  if (!answer) {
    return;
  }
  yield* put(answer);
  if (success.match(answer) && answer.payload.kind === "success") {
    yield* put(setMerchantDiscountCode(answer.payload.value.code));
    onSuccess();
  } else {
    onError();
  }
}

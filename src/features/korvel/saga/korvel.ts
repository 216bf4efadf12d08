/** The workers of the legal notifications. */
import { takeLatest } from "@/app/saga/watch";
import {
  korvelActivationUpsert,
  startKorvelPaymentStatusTracking
} from "@/features/korvel/store/korvelActions";
import type { Session } from "@/session/session";
import { handleKorvelActivation } from "./activation";
import { watchPaymentStatusForMixpanelTracking } from "./paymentStatus";

export function* watchKorvelSaga(session: Session) {
  yield* takeLatest(korvelActivationUpsert.request, handleKorvelActivation, session);
  yield* takeLatest(startKorvelPaymentStatusTracking, watchPaymentStatusForMixpanelTracking);
}

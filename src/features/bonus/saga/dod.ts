/** All workers of the youth card. */
import { apiUrlPrefix } from "@/app/config";
import { forkGuarded, takeLatest, takeLeading } from "@/app/saga/watch";
import { BackendDOD } from "@/features/bonus/api/client";
import { BackendDodMerchants } from "@/features/bonus/api/merchantsClient";
import {
  dodActivationStart,
  dodDetails,
  dodRequestActivation,
  dodUnsubscribe
} from "@/features/bonus/store/dodActions";
import {
  dodEycaActivation,
  dodEycaActivationStatusRequest,
  dodEycaStatus
} from "@/features/bonus/store/eycaActions";
import {
  dodCategories,
  dodGenerateOtp,
  dodOfflineMerchants,
  dodOnlineMerchants,
  dodSelectedMerchant
} from "@/features/bonus/store/merchantsActions";
import type { Session } from "@/session/session";
import { handleDodActivationSaga, handleDodStartActivationSaga } from "./activation";
import { dodGetInformationSaga, dodUnsubscriptionHandler } from "./card";
import { dodBucketConsuption, dodGenerateOtpSaga } from "./discountCodes";
import { eycaActivationSaga, getEycaActivationStatusSaga, handleGetEycaStatus } from "./eyca";
import {
  dodCategoriesSaga,
  dodMerchantDetail,
  dodOfflineMerchantsSaga,
  dodOnlineMerchantsSaga
} from "./merchants";

export function* watchBonusDodSaga(session: Session) {
  const card = BackendDOD(apiUrlPrefix, session.token);
  const merchants = BackendDodMerchants(apiUrlPrefix, session.token);
  yield* takeLatest(dodRequestActivation, handleDodActivationSaga, session, card);
  yield* takeLatest(dodActivationStart, handleDodStartActivationSaga);
  yield* takeLatest(dodDetails.request, dodGetInformationSaga, session, card);
  yield* takeLatest(dodEycaStatus.request, handleGetEycaStatus, session, card);
  yield* takeLatest(dodEycaActivation.request, eycaActivationSaga, session, card);
  yield* takeLatest(dodEycaActivationStatusRequest, getEycaActivationStatusSaga, session, card);
  yield* takeLatest(dodGenerateOtp.request, dodGenerateOtpSaga, session, card);
  // done once, however often it is pressed
  yield* takeLeading(dodUnsubscribe.request, dodUnsubscriptionHandler, session, card);
  yield* forkGuarded(dodBucketConsuption, session, merchants);
  yield* takeLatest(dodCategories.request, dodCategoriesSaga, session, merchants);
  yield* takeLatest(dodOfflineMerchants.request, dodOfflineMerchantsSaga, session, merchants);
  yield* takeLatest(dodOnlineMerchants.request, dodOnlineMerchantsSaga, session, merchants);
  yield* takeLatest(dodSelectedMerchant.request, dodMerchantDetail, session, merchants);
}

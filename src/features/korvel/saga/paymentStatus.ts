/** Records how the payments of an open notification stand, once all that were asked about are known. */
import { call, race, select, take } from "typed-redux-saga";
import { trackKorvelPaymentStatus } from "@/features/korvel/analytics";
import {
  cancelKorvelPaymentStatusTracking,
  type startKorvelPaymentStatusTracking
} from "@/features/korvel/store/korvelActions";
import {
  korvelMessageFromIdSelector,
  maxVisiblePaymentCountGenerator,
  paymentsFromKorvelMessagePot
} from "@/features/korvel/store/notification";
import type { TrackedPaymentStatus } from "@/features/messages/analytics";
import { paymentStatusFromPaymentUpdateResult } from "@/features/messages/saga/payments";
import { updatePaymentForMessage } from "@/features/messages/store/messagesActions";
import { profileFiscalCodeSelector } from "@/features/profile/store/profile";

/** Takes in at most one payment more than are listed at once. */
function* trackPaymentUpdates() {
  const statuses = new Map<string, TrackedPaymentStatus | undefined>();
  while (true) {
    const action = yield* take([
      updatePaymentForMessage.request,
      updatePaymentForMessage.success,
      updatePaymentForMessage.failure
    ]);
    const { paymentId, isRepeated } = action.payload;
    if (isRepeated) {
      continue;
    }
    if (updatePaymentForMessage.request.match(action)) {
      if (statuses.size <= maxVisiblePaymentCountGenerator()) {
        statuses.set(paymentId, undefined);
      }
    } else if (statuses.has(paymentId)) {
      statuses.set(paymentId, paymentStatusFromPaymentUpdateResult(action));
      const known = [...statuses.values()].filter(status => status !== undefined);
      if (known.length === statuses.size) {
        return known;
      }
    }
  }
}

export function* watchPaymentStatusForMixpanelTracking({
  payload
}: ReturnType<typeof startKorvelPaymentStatusTracking>) {
  const { statuses } = yield* race({
    statuses: call(trackPaymentUpdates),
    cancelled: take(cancelKorvelPaymentStatusTracking)
  });
  if (statuses) {
    const fiscalCode = yield* select(profileFiscalCodeSelector);
    const message = yield* select(korvelMessageFromIdSelector, payload.messageId);
    const payments = paymentsFromKorvelMessagePot(fiscalCode, message);
    trackKorvelPaymentStatus(payments?.length ?? 0, statuses);
  }
}

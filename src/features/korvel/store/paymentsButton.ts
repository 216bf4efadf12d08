/*
 * Decides whether a message's payments button is hidden, loading or enabled, from the checks of
 * its notices kept in the state. The first maxVisiblePaymentCount notices are looked up, while the
 * full count decides whether hiding is possible.
 */
import type { GlobalState } from "@/app/root/state";
import * as remote from "@/core/remoteValue";
import type { NotificationPaymentInfo } from "@/features/korvel/api/notification";
import { paymentStatusForUISelector } from "@/features/messages/store/payments";
import { getRptIdStringFromPayment } from "./notification";

/** The button waits for the first answer; where every notice is listed and none can be paid, there is none. */
export const paymentsButtonStateSelector = (
  state: GlobalState,
  messageId: string,
  payments: ReadonlyArray<NotificationPaymentInfo> | undefined,
  maxVisiblePaymentCount: number
): "hidden" | "visibleLoading" | "visibleEnabled" => {
  const paymentCount = payments?.length ?? 0;
  const notices = (payments ?? [])
    .slice(0, maxVisiblePaymentCount)
    .map(payment =>
      paymentStatusForUISelector(state, messageId, getRptIdStringFromPayment(payment))
    );
  // `every` holds for an empty list, so no payments means hidden. Six payments with a limit of 5
  // are never hidden.
  if (paymentCount <= maxVisiblePaymentCount && notices.every(remote.isError)) {
    return "hidden";
  }
  return notices.some(notice => remote.isReady(notice) || remote.isError(notice))
    ? "visibleEnabled"
    : "visibleLoading";
};

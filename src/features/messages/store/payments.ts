/** What is known of the notices to pay that come with messages. */
import type { Action } from "@reduxjs/toolkit";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import type { GlobalState } from "@/app/root/state";
import { isTallixSupportedSelector } from "@/app/status/store/versionInfo";
import { createSource, type Source } from "@/app/store/sources";
import { RptIdFromString } from "@/core/codecs/paymentNotice";
import * as pot from "@/core/pot";
import * as remote from "@/core/remoteValue";
import {
  paymentCompletedSuccess as legacyPaymentCompletedSuccess,
  paymentFoundClosed
} from "@/features/paymentManager/store/paymentsActions";
import {
  paymentCompletedSuccess,
  paymentReleasedAction,
  paymentsCreateTransactionAction
} from "@/features/payments/store/checkoutActions";
import {
  isExpiredPaymentFromDetailV2Enum,
  isOngoingPaymentFromDetailV2Enum,
  isPaidPaymentFromDetailV2Enum,
  isRevokedPaymentFromDetailV2Enum
} from "@/features/payments/store/problemDetails";
import { isProfileEmailValidatedSelector } from "@/features/profile/store/profile";
import { messageDetailsByIdSelector, messagePaymentDataSelector } from "./details";
import { getRptIdStringFromPaymentData, type UIMessageDetails } from "./message";
import {
  addUserSelectedPaymentRptId,
  getMessageDataAction,
  type PaymentOfMessage,
  reloadAllMessages,
  updatePaymentForMessage
} from "./messagesActions";
import { paymentsByRptIdSelector } from "./paymentByRptId";
import { duplicateSetAndAdd, duplicateSetAndRemove } from "./sets";

/**
 * The error side holds both reasons why a notice can't be paid and checks that went wrong;
 * hasFailedCheck tells them apart. The reducer never stores remoteUndefined: a missing entry
 * stands for it.
 */
type Notice = remote.RemoteValue<PaymentRequestsGetResponse, Detail_v2Enum>;
type NoticesOfMessage = Readonly<Record<string, Notice>>;

interface MessagePaymentsState {
  /** by message id, then by the notice's 29 digits */
  readonly byMessageId: Readonly<Record<string, NoticesOfMessage>>;
  /** notices whose payment the citizen began from a message, not checked since */
  readonly userSelectedPayments: ReadonlySet<string>;
}

const initialState: MessagePaymentsState = { byMessageId: {}, userSelectedPayments: new Set() };

/** It says nothing of the notice: the check itself went wrong. */
const isFailureOfCheck = (detail: Detail_v2Enum) =>
  !isPaidPaymentFromDetailV2Enum(detail) &&
  !isOngoingPaymentFromDetailV2Enum(detail) &&
  !isExpiredPaymentFromDetailV2Enum(detail) &&
  !isRevokedPaymentFromDetailV2Enum(detail);
/**
 * An error of this sort is stored like the others but gives way sooner: the next failure replaces
 * it, and opening the message again drops it.
 */
const hasFailedCheck = (notice: Notice) => remote.isError(notice) && isFailureOfCheck(notice.error);

/**
 * Brings the two completion actions to one key, encoding the structured id of the first, and gives
 * undefined for other actions. The kind isn't looked at, so a payment found to be a duplicate
 * counts as well.
 */
const paidRptId = (action: Action) => {
  if (legacyPaymentCompletedSuccess.match(action)) {
    return RptIdFromString.encode(action.payload.rptId);
  }
  return paymentCompletedSuccess.match(action) ? action.payload.rptId : undefined;
};

/**
 * A notice goes from no entry to loading on its first request, then to ready or error with the
 * answer. Later requests leave a known value in place until the answer comes.
 */
export const paymentsReducer = (
  state: MessagePaymentsState = initialState,
  action: Action
): MessagePaymentsState => {
  // Copies each level on the way down. For a message without an entry the inner spread adds
  // nothing, so its first notice creates the record.
  const withNotice = ({ messageId, paymentId }: PaymentOfMessage, notice: Notice) => ({
    ...state,
    byMessageId: {
      ...state.byMessageId,
      [messageId]: { ...state.byMessageId[messageId], [paymentId]: notice }
    }
  });

  const known = ({ messageId, paymentId }: PaymentOfMessage) =>
    state.byMessageId[messageId]?.[paymentId];

  if (updatePaymentForMessage.request.match(action)) {
    const { paymentId } = action.payload;
    // The mark of a begun payment goes with the request, not the answer, since from here on a
    // check is under way. It has to follow the spread, which brings the old set along.
    return {
      // what is known stays on the screen meanwhile
      ...withNotice(action.payload, known(action.payload) ?? remote.remoteLoading),
      userSelectedPayments: duplicateSetAndRemove(state.userSelectedPayments, paymentId)
    };
  }
  if (updatePaymentForMessage.success.match(action)) {
    return withNotice(action.payload, remote.remoteReady(action.payload.paymentData));
  }
  if (updatePaymentForMessage.failure.match(action)) {
    const notice = known(action.payload);
    // A failed check may not overwrite a real finding: with the notice ready, PPT_SYSTEM_ERROR
    // changes nothing, while PAA_PAGAMENTO_SCADUTO replaces it. If the entry is still loading,
    // either is stored, or it would go on loading.
    const isKnown = notice && !remote.isLoading(notice) && !hasFailedCheck(notice);
    if (isKnown && isFailureOfCheck(action.payload.details)) {
      return state;
    }
    return withNotice(action.payload, remote.remoteError(action.payload.details));
  }
  // Only entries still loading are removed, which makes them due for a check again. A notice that
  // was being checked anew kept its earlier value and stays.
  if (updatePaymentForMessage.cancel.match(action)) {
    const byMessageId = { ...state.byMessageId };
    // Each round reads and writes the same copy, so two cancelled notices of one message both go.
    for (const { messageId, paymentId } of action.payload) {
      const { [paymentId]: notice, ...others } = byMessageId[messageId] ?? {};
      if (notice && remote.isLoading(notice)) {
        byMessageId[messageId] = others;
      }
    }
    return { ...state, byMessageId };
  }
  if (getMessageDataAction.request.match(action)) {
    // whoever opens the message again gets another check
    const { messageId } = action.payload;
    const notices = Object.entries(state.byMessageId[messageId] ?? {});
    const kept = notices.filter(([, notice]) => !hasFailedCheck(notice));
    // With nothing to drop the same state object is returned, so opening a message causes no
    // needless change.
    return kept.length === notices.length
      ? state
      : { ...state, byMessageId: { ...state.byMessageId, [messageId]: Object.fromEntries(kept) } };
  }
  if (addUserSelectedPaymentRptId.match(action)) {
    const { paymentId } = action.payload;
    return {
      ...state,
      userSelectedPayments: duplicateSetAndAdd(state.userSelectedPayments, paymentId)
    };
  }
  const paid = paidRptId(action);
  if (paid !== undefined) {
    // also when it wasn't paid from its message, which is to ask again
    const entries = Object.entries(state.byMessageId);
    // The same notice may come with several messages, so it is taken out of each of them. Without
    // an entry it is due for a check, while noticeSelector already reads it as paid from
    // paymentByRptId.
    return {
      byMessageId: Object.fromEntries(
        entries.map(([id, { [paid]: _, ...others }]) => [id, others])
      ),
      userSelectedPayments: duplicateSetAndRemove(state.userSelectedPayments, paid)
    };
  }
  // The request itself clears everything, begun payments included, without waiting for the
  // messages to arrive.
  return reloadAllMessages.request.match(action) ? initialState : state;
};

const payments = ({ entities }: GlobalState) => entities.messages.payments;
/**
 * Reads the checks alone and ignores paymentByRptId, so a notice known as paid can still be due
 * for a check.
 */
const checkSelector = (state: GlobalState, messageId: string, paymentId: string): Notice =>
  payments(state).byMessageId[messageId]?.[paymentId] ?? remote.remoteUndefined;

/**
 * One shared object, so repeated reads of a paid notice give the same reference.
 */
const paidNotice: Notice = remote.remoteError("PAA_PAGAMENTO_DUPLICATO");
/** What is known as paid reads so, also when a check fails; one that finds it payable may take that back. */
const noticeSelector = (state: GlobalState, messageId: string, paymentId: string): Notice =>
  paymentsByRptIdSelector(state)[paymentId]
    ? paidNotice
    : checkSelector(state, messageId, paymentId);

/**
 * An entry that is loading or in error counts as checked here, so this turns false as soon as the
 * first request is reduced.
 */
export const shouldUpdatePaymentSelector = (
  state: GlobalState,
  messageId: string,
  paymentId: string
) => remote.isUndefined(checkSelector(state, messageId, paymentId));

/** A check that runs isn't told from one that hasn't begun. */
export const paymentStatusForUISelector = (
  state: GlobalState,
  messageId: string,
  paymentId: string
): Notice => {
  const notice = noticeSelector(state, messageId, paymentId);
  return remote.isLoading(notice) ? remote.remoteUndefined : notice;
};

export const isUserSelectedPaymentSelector = (state: GlobalState, paymentId: string) =>
  payments(state).userSelectedPayments.has(paymentId);

/**
 * One minute holds for a payable, expired or revoked notice and for a failed check alike; a paid
 * one gets infinity and one under way gets 0.
 */
const MINUTE_MS = 60_000;

/** How long what is known of a notice is good for. */
const lastsMs = (notice: Notice) => {
  if (remote.isError(notice) && isPaidPaymentFromDetailV2Enum(notice.error)) {
    return Number.POSITIVE_INFINITY;
  }
  // a payment under way may end, or be given up, at any time
  return remote.isError(notice) && isOngoingPaymentFromDetailV2Enum(notice.error) ? 0 : MINUTE_MS;
};

/** A notice of a message, as its row shows it. */
export const createNoticeSource = (
  notice: PaymentOfMessage,
  getState: () => GlobalState
): Source => {
  const { messageId, paymentId } = notice;
  // Both ids have to agree, because the same notice in another message has an entry and a check of
  // its own.
  const isOwn = (payload: PaymentOfMessage) =>
    payload.messageId === messageId && payload.paymentId === paymentId;
  // A cancel carries a list of notices where the request, success and failure carry one, so it
  // needs a matcher that searches the list for this notice.
  const { cancel } = updatePaymentForMessage;
  return {
    ...createSource(
      {
        ...updatePaymentForMessage,
        cancel: { match: action => cancel.match(action) && action.payload.some(isOwn) }
      },
      {
        id: `${messageId}/${paymentId}`,
        isOwn,
        // A failure can be a real answer: PAA_PAGAMENTO_SCADUTO settles the question,
        // PPT_SYSTEM_ERROR doesn't.
        isAnswer: ({ details }) => !isFailureOfCheck(details),
        changedBy: [
          paymentReleasedAction,
          paymentFoundClosed,
          // its amount may have changed
          paymentsCreateTransactionAction.failure,
          { match: action => paidRptId(action) === paymentId }
        ],
        // back from its payment: it may have been paid
        lastsMs: state =>
          isUserSelectedPaymentSelector(state, paymentId)
            ? 0
            : lastsMs(checkSelector(state, messageId, paymentId))
      }
    ),
    // The state must be read before the request is reduced, which creates the entry and removes
    // the mark of a begun payment. A first check, or one after a begun payment, goes out without
    // isRepeated; another check of a notice with an entry carries it.
    request: () => {
      const state = getState();
      const isRepeated =
        !shouldUpdatePaymentSelector(state, messageId, paymentId) &&
        !isUserSelectedPaymentSelector(state, paymentId);
      return updatePaymentForMessage.request(isRepeated ? { ...notice, isRepeated } : notice);
    }
  };
};

/** @public */
export const userSelectedPaymentRptIdSelector = (
  state: GlobalState,
  details: UIMessageDetails | undefined
): string | undefined => {
  const rptId = details?.paymentData && getRptIdStringFromPaymentData(details.paymentData);
  return rptId && isUserSelectedPaymentSelector(state, rptId) ? rptId : undefined;
};

/**
 * Looks at the profile and the app version only; whether the notice itself can be paid is up to
 * the other selectors.
 */
export const canNavigateToPaymentFromMessageSelector = (state: GlobalState): boolean =>
  isProfileEmailValidatedSelector(state) && isTallixSupportedSelector(state);

/**
 * Undefined means that there is no payment data, whereas remoteUndefined means a notice without a
 * check. The selectors below hide their element for the first and show it as loading for the
 * second.
 */
const noticeOfMessage = (state: GlobalState, messageId: string): Notice | undefined => {
  const paymentData = messagePaymentDataSelector(state, messageId);
  return (
    paymentData && noticeSelector(state, messageId, getRptIdStringFromPaymentData(paymentData))
  );
};

/**
 * Every error hides the button, be it a reason not to pay or a failed check. Only a notice found
 * payable enables it.
 */
export const paymentsButtonStateSelector = (
  state: GlobalState,
  messageId: string
): "hidden" | "loading" | "enabled" => {
  const notice = noticeOfMessage(state, messageId);
  return notice
    ? remote.foldW(
        notice,
        () => "loading",
        () => "loading",
        () => "enabled",
        () => "hidden"
      )
    : "hidden";
};

/** @public */
export const isPaymentsButtonVisibleSelector = (state: GlobalState, messageId: string) =>
  paymentsButtonStateSelector(state, messageId) !== "hidden";

/**
 * The due date only has to exist and isn't compared with the clock: whether the notice has expired
 * comes from the detail of its check. Errors other than expiry hide the banner.
 */
export const paymentExpirationBannerStateSelector = (
  state: GlobalState,
  messageId: string
): "hidden" | "loading" | "visibleExpiring" | "visibleExpired" => {
  const notice = noticeOfMessage(state, messageId);
  const details = pot.toUndefined(messageDetailsByIdSelector(state, messageId));
  return notice && details?.dueDate
    ? remote.foldW(
        notice,
        () => "loading",
        () => "loading",
        () => "visibleExpiring",
        detail => (isExpiredPaymentFromDetailV2Enum(detail) ? "visibleExpired" : "hidden")
      )
    : "hidden";
};

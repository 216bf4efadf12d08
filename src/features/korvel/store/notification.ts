/** What the screens need to know of a legal notification: whose payments it holds, and how they are shown. */
import { createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import {
  ATTACHMENT_CATEGORY,
  type KorvelMessage,
  type NotificationPaymentInfo,
  type NotificationRecipient,
  toKorvelMessage
} from "@/features/korvel/api/notification";
import { isUserSelectedPaymentSelector } from "@/features/messages/store/payments";
import { thirdPartyFromIdSelector } from "@/features/messages/store/thirdParty";

/** Holds none once the message's content is there, but is no legal notification. */
export type KorvelMessagePot = pot.Pot<O.Option<KorvelMessage>, Error>;

/** Reading a notification is costly: it is done once for each content. */
export const korvelMessageFromIdSelector: (state: GlobalState, id: string) => KorvelMessagePot =
  createSelector(thirdPartyFromIdSelector, content => pot.map(content, toKorvelMessage));

export const notificationOf = (message: KorvelMessagePot): KorvelMessage | undefined =>
  O.toUndefined(pot.getOrElse(message, O.none));

/** what identifies a notice in every payment: 29 digits */
export const getRptIdStringFromPayment = ({
  creditorTaxId,
  noticeCode
}: NotificationPaymentInfo): string => creditorTaxId + noticeCode;

export const paymentFromUserFiscalCodeAndRecipient = (
  fiscalCode: string | undefined,
  { taxId, payment }: NotificationRecipient
): NotificationPaymentInfo | undefined => (taxId === fiscalCode ? payment : undefined);

/** The citizen's own; others' are none of their business. */
export const paymentsFromKorvelMessagePot = (
  fiscalCode: string | undefined,
  message: KorvelMessagePot
): ReadonlyArray<NotificationPaymentInfo> | undefined =>
  notificationOf(message)?.recipients.flatMap(
    recipient => paymentFromUserFiscalCodeAndRecipient(fiscalCode, recipient) ?? []
  );

export const isCancelledFromKorvelMessagePot = (message: KorvelMessagePot): boolean =>
  notificationOf(message)?.isCancelled ?? false;

export const containsF24FromKorvelMessagePot = (message: KorvelMessagePot): boolean =>
  notificationOf(message)?.attachments?.some(
    ({ category }) => category === ATTACHMENT_CATEGORY.F24
  ) ?? false;

/** how many payments are listed at once */
export const maxVisiblePaymentCountGenerator = () => 5;

type Payments = ReadonlyArray<NotificationPaymentInfo> | undefined;

export const canShowMorePaymentsLink = (isCancelled: boolean, payments: Payments): boolean =>
  !isCancelled && (payments?.length ?? 0) > maxVisiblePaymentCountGenerator();

export const shouldUseBottomSheetForPayments = (
  isCancelled: boolean,
  payments: Payments
): boolean => !isCancelled && (payments?.length ?? 0) > 1;

/** The notice whose payment was begun from here, and may have changed since. */
export const korvelUserSelectedPaymentRptIdSelector = (
  state: GlobalState,
  message: KorvelMessagePot
): string | undefined =>
  notificationOf(message)
    ?.recipients.flatMap(({ payment }) => (payment ? getRptIdStringFromPayment(payment) : []))
    .find(rptId => isUserSelectedPaymentSelector(state, rptId));

/** A legal notification as it travels in a message's content. It is read strictly: a doubtful one is none. */
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import * as t from "io-ts";
import type { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { closedRecord, list, withDefault } from "@/core/codecs/records";
import { NonEmptyString, PatternString } from "@/core/codecs/strings";

/** a personal code at the start, or eleven digits at the end */
export const TaxId = PatternString(
  "^([A-Z]{6}[0-9LMNPQRSTUV]{2}[A-Z]{1}[0-9LMNPQRSTUV]{2}[A-Z]{1}[0-9LMNPQRSTUV]{3}[A-Z]{1})|([0-9]{11})$"
);
export const Denomination = PatternString("^([\\x20-\\xFF]{1,80})$");
export const noticeCode = PatternString("^\\d+$");
export const paTaxId = PatternString("^\\d+$");

export const NotificationPaymentInfo = closedRecord("NotificationPaymentInfo", {
  noticeCode,
  creditorTaxId: paTaxId
});
export type NotificationPaymentInfo = t.TypeOf<typeof NotificationPaymentInfo>;

export const NotificationRecipient = closedRecord(
  "NotificationRecipient",
  { recipientType: t.string, taxId: TaxId, denomination: Denomination },
  { payment: NotificationPaymentInfo }
);
export type NotificationRecipient = t.TypeOf<typeof NotificationRecipient>;

export const NotificationStatusHistoryElement = closedRecord("NotificationStatusHistoryElement", {
  status: t.string,
  activeFrom: UTCISODateFromString,
  relatedTimelineElements: list(t.string)
});

export const ZelvoReceivedNotification = closedRecord(
  "ZelvoReceivedNotification",
  {
    subject: t.string,
    iun: t.string,
    recipients: list(NotificationRecipient),
    notificationStatusHistory: list(NotificationStatusHistoryElement)
  },
  {
    abstract: t.string,
    senderDenomination: t.string,
    isCancelled: t.boolean,
    completedPayments: list(t.string)
  }
);

const ThirdPartyAttachment = closedRecord(
  "ThirdPartyAttachment",
  {
    id: NonEmptyString,
    url: NonEmptyString,
    category: withDefault(PatternString<string>("[A-Z0-9_]+"), "DOCUMENT" as PatternString<string>)
  },
  { content_type: NonEmptyString, name: NonEmptyString }
);

const ThirdPartyMessage = closedRecord(
  "ThirdPartyMessage",
  {},
  { attachments: list(ThirdPartyAttachment), details: ZelvoReceivedNotification }
);

export type KorvelMessage = t.TypeOf<typeof ZelvoReceivedNotification> & {
  readonly created_at: Date;
  readonly attachments?: ThirdPartyMessageWithContent["third_party_message"]["attachments"];
};

export const toKorvelMessage = ({
  created_at,
  third_party_message
}: ThirdPartyMessageWithContent): O.Option<KorvelMessage> => {
  const decoded = ThirdPartyMessage.decode(third_party_message);
  return E.isRight(decoded) && decoded.right.details
    ? O.some({
        ...decoded.right.details,
        created_at,
        attachments: third_party_message.attachments
      })
    : O.none;
};

/** Kinds of attachments: F24 forms are there to be paid. */
export const ATTACHMENT_CATEGORY = { DOCUMENT: "DOCUMENT", F24: "F24" } as const;

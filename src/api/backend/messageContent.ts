/** What a message can hold beside its text: a notice to pay, a certificate, another body's content. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { integerBetween } from "@/core/codecs/numbers";
import { enumeration, flag, intersection, list, record, union } from "@/core/codecs/records";
import {
  FiscalCode,
  NonEmptyString,
  OrganizationFiscalCode,
  PatternString,
  Ulid,
  WithinRangeString
} from "@/core/codecs/strings";
import { ServiceId } from "./services";

export const Timestamp = UTCISODateFromString;
export const MessageSubject = WithinRangeString(10, 121);
export const MessageBodyMarkdown = WithinRangeString(80, 10001);

/** euro cents */
export const PaymentAmount = integerBetween(1, 9999999999);
/** 18 digits as they travel; see also the parsed notice number of the payment notices */
export const PaymentNoticeNumber = PatternString("^[0123][0-9]{17}$");
export type PaymentNoticeNumber = t.TypeOf<typeof PaymentNoticeNumber>;

export const Payee = record("Payee", { fiscal_code: OrganizationFiscalCode });

export const PaymentDataBase = record("PaymentDataBase", {
  amount: PaymentAmount,
  notice_number: PaymentNoticeNumber,
  invalid_after_due_date: flag
});

export const PaymentDataWithRequiredPayee = intersection(
  "PaymentDataWithRequiredPayee",
  PaymentDataBase,
  record("PaymentDataWithRequiredPayee2", { payee: Payee })
);
export type PaymentDataWithRequiredPayee = t.TypeOf<typeof PaymentDataWithRequiredPayee>;

export const PrescriptionData = record(
  "PrescriptionData",
  { nre: WithinRangeString(15, 16) },
  { iup: WithinRangeString(1, 17), prescriber_fiscal_code: FiscalCode }
);

export const EUCovidCert = record("EUCovidCert", { auth_code: t.string });
export type EUCovidCert = t.TypeOf<typeof EUCovidCert>;

export const LegalData = record(
  "LegalData",
  {
    sender_mail_from: NonEmptyString,
    has_attachment: flag,
    message_unique_id: NonEmptyString
  },
  { original_message_url: NonEmptyString, pec_server_service_id: ServiceId }
);

export const HasPreconditionEnum = { ALWAYS: "ALWAYS", ONCE: "ONCE", NEVER: "NEVER" } as const;
export const HasPrecondition = enumeration("HasPrecondition", HasPreconditionEnum);
export type HasPrecondition = t.TypeOf<typeof HasPrecondition>;

export const ThirdPartyData = record(
  "ThirdPartyData",
  { id: NonEmptyString, has_attachments: flag, has_remote_content: flag },
  {
    original_sender: NonEmptyString,
    original_receipt_date: Timestamp,
    has_precondition: HasPrecondition,
    summary: NonEmptyString,
    configuration_id: Ulid
  }
);
export type ThirdPartyData = t.TypeOf<typeof ThirdPartyData>;

export const MessageContentBase = record(
  "MessageContentBase",
  { subject: MessageSubject, markdown: MessageBodyMarkdown },
  { require_secure_channels: t.boolean }
);

export const NewMessageContent = intersection(
  "NewMessageContent",
  MessageContentBase,
  record(
    "NewMessageContent2",
    {},
    {
      payment_data: PaymentDataWithRequiredPayee,
      due_date: Timestamp,
      prescription_data: PrescriptionData,
      eu_covid_cert: EUCovidCert,
      third_party_data: ThirdPartyData,
      legal_data: LegalData
    }
  )
);
export type NewMessageContent = t.TypeOf<typeof NewMessageContent>;

export const MessageAttachment = record("MessageAttachment", {
  name: t.string,
  content: t.string,
  mime_type: t.string
});

export const MessageContentWithAttachments = intersection(
  "MessageContentWithAttachments",
  record("MessageContentWithAttachments1", {}, { attachments: list(MessageAttachment) }),
  NewMessageContent
);

// categories

export const PaymentTagEnum = { PAYMENT: "PAYMENT" } as const;
export const MessageCategoryPayment = record("MessageCategoryPayment", {
  tag: enumeration("tag", PaymentTagEnum),
  rptId: t.string
});
export type MessageCategoryPayment = t.TypeOf<typeof MessageCategoryPayment>;

export const BaseTagEnum = {
  LEGAL_MESSAGE: "LEGAL_MESSAGE",
  EU_COVID_CERT: "EU_COVID_CERT",
  GENERIC: "GENERIC"
} as const;
export const MessageCategoryBase = record("MessageCategoryBase", {
  tag: enumeration("tag", BaseTagEnum)
});

export const KorvelTagEnum = { KORVEL: "KORVEL" } as const;
export const MessageCategoryKorvel = intersection(
  "MessageCategoryKorvel",
  ThirdPartyData,
  record("MessageCategoryKorvel2", { tag: enumeration("tag", KorvelTagEnum) })
);
export type MessageCategoryKorvel = t.TypeOf<typeof MessageCategoryKorvel>;

export const MessageCategory = union(
  "MessageCategory",
  MessageCategoryPayment,
  MessageCategoryBase,
  MessageCategoryKorvel
);
export type MessageCategory = t.TypeOf<typeof MessageCategory>;

/** A message as the app holds it, made from what the backend tells. */
import type { MessageCategory } from "@/api/backend/messageContent";
import type {
  CreatedMessageWithContentAndAttachments,
  CreatedMessageWithoutContent,
  EnrichedMessage
} from "@/api/backend/messages";

/** An item of a list, with or without the enriched fields, or a message with its content. */
export type BackendMessage = CreatedMessageWithoutContent & Partial<EnrichedMessage>;

/**
 * The fields that only enriched items carry are either optional here or filled with a default by
 * toUIMessage.
 */
export interface UIMessage {
  readonly id: string;
  readonly fiscalCode: BackendMessage["fiscal_code"];
  readonly category: MessageCategory;
  readonly createdAt: Date;
  /**
   * False also when the backend didn't tell, so an item without the enriched fields counts as
   * unread.
   */
  readonly isRead: boolean;
  readonly isArchived: boolean;
  readonly serviceId: string;
  readonly serviceName?: string;
  readonly organizationName?: string;
  readonly organizationFiscalCode?: string;
  readonly title?: string;
  /** seconds */
  readonly timeToLive?: number;
  readonly hasPrecondition: boolean;
  /**
   * The very object that the other fields were taken from, not a copy.
   */
  readonly raw: BackendMessage;
}

export interface PaymentData {
  readonly payee: { readonly fiscalCode: string };
  /** euro cents */
  readonly amount: number;
  /**
   * Text, because leading zeros count: as a number "002000000000000000" would lose two digits, and
   * the identifier built from it would be too short.
   */
  readonly noticeNumber: string;
}

export interface UIMessageDetails {
  readonly id: string;
  readonly markdown: string;
  readonly dueDate?: Date;
  /**
   * Undefined when the content holds no payment data.
   */
  readonly paymentData?: PaymentData;
  readonly euCovidCertificate?: { readonly authCode: string };
  readonly subject: string;
  readonly serviceId: string;
  /**
   * Tells only that the sender keeps something: third-party data with neither flag set gives true
   * here, and false for both attachments and remote content.
   */
  readonly hasThirdPartyData: boolean;
  readonly hasAttachments: boolean;
  readonly hasRemoteContent: boolean;
  readonly raw: CreatedMessageWithContentAndAttachments;
}

/**
 * Category, read and archived state and precondition get a default when missing. The names of
 * service and organization and the title stay undefined, so a reader has to cope with their
 * absence.
 */
export const toUIMessage = (raw: BackendMessage): UIMessage => ({
  id: raw.id,
  fiscalCode: raw.fiscal_code,
  category: raw.category ?? { tag: "GENERIC" },
  createdAt: raw.created_at,
  isRead: raw.is_read ?? false,
  isArchived: raw.is_archived ?? false,
  serviceId: raw.sender_service_id,
  serviceName: raw.service_name,
  organizationName: raw.organization_name,
  organizationFiscalCode: raw.organization_fiscal_code,
  title: raw.message_title,
  timeToLive: raw.time_to_live,
  hasPrecondition: raw.has_precondition ?? false,
  raw
});

export const toUIMessageDetails = (
  raw: CreatedMessageWithContentAndAttachments
): UIMessageDetails => {
  const { content } = raw;
  // All four are optional. The first three pass on as undefined when absent, while the last is
  // turned into three flags that are plain booleans.
  const { due_date, payment_data, eu_covid_cert, third_party_data } = content;
  return {
    id: raw.id,
    markdown: content.markdown,
    dueDate: due_date,
    paymentData: payment_data && {
      payee: { fiscalCode: payment_data.payee.fiscal_code },
      amount: payment_data.amount,
      noticeNumber: payment_data.notice_number
    },
    euCovidCertificate: eu_covid_cert && { authCode: eu_covid_cert.auth_code },
    subject: content.subject,
    serviceId: raw.sender_service_id,
    hasThirdPartyData: third_party_data !== undefined,
    hasAttachments: third_party_data?.has_attachments ?? false,
    hasRemoteContent: third_party_data?.has_remote_content ?? false,
    raw
  };
};

/** What identifies the message's notice in every payment: 29 digits. */
export const getRptIdStringFromPaymentData = ({ payee, noticeNumber }: PaymentData): string =>
  payee.fiscalCode + noticeNumber;

/** the list in which the screens show a message */
export type MessageListCategory = "INBOX" | "ARCHIVE";

/** What the records of a citizen's mailbox hold, and how drafts become messages and notices to pay. */
import { NewMessageContent } from "@/api/backend/messageContent";
import { readableReport } from "@/core/codecs/reporters";
import { noticeNumber, ulid } from "../lib/ids";
import { pdf, type Sheet } from "../lib/pdf";
import { content } from "../messages/content";
import { type Service, services } from "./services";

export interface Attachment {
  id: string;
  name?: string;
  category?: string;
  contentType: string;
  content: Uint8Array<ArrayBuffer>;
}

export interface ThirdPartyContent {
  attachments: ReadonlyArray<Attachment>;
  details?: Readonly<Record<string, unknown>>;
  /** what changes in the details once a citizen opens them */
  open?: () => void;
}

export interface Precondition {
  when: "ALWAYS" | "ONCE";
  title: string;
  markdown: string;
}

export type Tag = "GENERIC" | "PAYMENT" | "KORVEL" | "EU_COVID_CERT" | "LEGAL_MESSAGE";

export interface Message {
  id: string;
  createdAt: string;
  service: Service;
  subject: string;
  markdown: string;
  tag: Tag;
  dueDate?: string;
  payment?: { notice: Notice; invalidAfterDueDate: boolean };
  certificateCode?: string;
  thirdParty?: ThirdPartyContent;
  /** whether the details of the third party replace subject and text */
  hasRemoteContent?: boolean;
  precondition?: Precondition;
  isRead: boolean;
  isArchived: boolean;
}

export interface Notice {
  /** the payee's fiscal code and the notice number */
  rptId: string;
  number: string;
  payeeFiscalCode: string;
  payeeName: string;
  /** in euro cents */
  amount: number;
  reason: string;
  dueDate?: string;
  /** why it can't be paid: a `detail_v2` of the payment platform */
  refusal?: string;
}

export interface Draft {
  service: string;
  subject: string;
  markdown: string;
  daysAgo: number;
  tag?: Tag;
  dueInDays?: number;
  pay?: { amount: number; reason: string; refusal?: string; invalidAfterDueDate?: boolean };
  certificateCode?: string;
  thirdParty?: ThirdPartyContent;
  hasRemoteContent?: boolean;
  precondition?: Precondition;
  isRead?: boolean;
  isArchived?: boolean;
}

const day = 86_400_000;

export const serviceOf = (id: string): Service => {
  const found = services.find(service => service.id === id);
  if (found === undefined) {
    throw new Error(`No service has the id "${id}"`);
  }
  return found;
};

const romanHour = new Intl.DateTimeFormat("en", {
  timeZone: "Europe/Rome",
  hour: "2-digit",
  hourCycle: "h23"
});

/** in the country's time, be it summer or winter */
const endOfDay = (time: number) => {
  const summer = new Date(time).toISOString().replace(/T.*/, "T21:59:59.000Z");
  return romanHour.format(new Date(summer)) === "23" ? summer : summer.replace("T21", "T22");
};

/** Fails for a message that the app can't read: else only who opens it would learn of that. */
const checked = (message: Message) => {
  const result = NewMessageContent.decode(content(message));
  if (result._tag === "Left") {
    throw new Error(
      `The app can't read the message "${message.subject}":\n${readableReport(result.left)}`
    );
  }
  return message;
};

/** `serial` tells one citizen's messages and notices from another's. */
export const toMessage = (draft: Draft, now: number, serial: number): Message => {
  const service = serviceOf(draft.service);
  const createdAt = now - draft.daysAgo * day;
  const dueDate = draft.dueInDays === undefined ? undefined : endOfDay(now + draft.dueInDays * day);
  const number = noticeNumber("01", serial);
  const payeeFiscalCode = service.institution.fiscalCode;
  return checked({
    id: ulid(createdAt, serial),
    createdAt: new Date(createdAt).toISOString(),
    service,
    subject: draft.subject,
    markdown: draft.markdown,
    tag: draft.tag ?? (draft.pay ? "PAYMENT" : "GENERIC"),
    dueDate,
    payment: draft.pay && {
      invalidAfterDueDate: draft.pay.invalidAfterDueDate ?? false,
      notice: {
        rptId: payeeFiscalCode + number,
        number,
        payeeFiscalCode,
        payeeName: service.institution.name,
        amount: draft.pay.amount,
        reason: draft.pay.reason,
        dueDate: dueDate?.slice(0, 10),
        refusal: draft.pay.refusal
      }
    },
    certificateCode: draft.certificateCode,
    thirdParty: draft.thirdParty,
    hasRemoteContent: draft.hasRemoteContent,
    precondition: draft.precondition,
    isRead: draft.isRead ?? true,
    isArchived: draft.isArchived ?? false
  });
};

export const attachment = (
  id: string,
  name: string | undefined,
  sheet: Sheet,
  category?: string
): Attachment => ({
  id,
  name,
  category,
  contentType: "application/pdf",
  content: pdf(sheet)
});

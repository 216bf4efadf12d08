/** How a row tells of its message, to the eye and to a screen reader. */
import { differenceInCalendarDays } from "date-fns/differenceInCalendarDays";
import type { UIMessage } from "@/features/messages/store/message";
import { format, formatDateAsLocal } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { localeDateFormat } from "@/i18n/locale";
import { dateToAccessibilityReadableFormat } from "@/ui/accessibility";

const TIME = "H:mm";

export const convertDateToWordDistance = (
  date: Date,
  today: Date,
  yesterday: string,
  invalidDateLabel?: string,
  todayPrefix?: string
): string => {
  const days = differenceInCalendarDays(today, date);
  if (Number.isNaN(days)) {
    return invalidDateLabel?.trim() ? invalidDateLabel : I18n.t("datetimes.notValid");
  }
  if (days < 1) {
    const time = format(date, TIME);
    return todayPrefix?.trim() ? `${todayPrefix} ${time}` : time;
  }
  if (days === 1) {
    return yesterday;
  }
  return date.getFullYear() === today.getFullYear()
    ? localeDateFormat(date, I18n.t("global.dateFormats.dayMonthWithoutTime"))
    : formatDateAsLocal(date, true);
};

const convertReceivedDateToAccessible = (date: Date, today: Date): string =>
  differenceInCalendarDays(today, date) < 1
    ? `${I18n.t("messages.accessibility.message.received_at")} ${format(date, TIME)}`
    : `${I18n.t("messages.accessibility.message.received_on")} ${dateToAccessibilityReadableFormat(date)}`;

/** What stands below a message that is more than a text. */
export interface MessageBadge {
  readonly text: string;
  readonly variant: "legalMessage" | "success";
  /** says that a sign beside it stands for attachments */
  readonly attachments?: string;
}

export const badgeOf = (isLegal: boolean, isPaid: boolean): MessageBadge | undefined => {
  if (isLegal) {
    return {
      text: I18n.t("features.korvel.details.badge.legalValue"),
      variant: "legalMessage",
      attachments: I18n.t("features.korvel.details.attachmentsSection.title")
    };
  }
  return isPaid ? { text: I18n.t("messages.badge.paid"), variant: "success" } : undefined;
};

export const accessibilityLabelForMessageItem = (
  { isRead, organizationName = "", serviceName = "", title = "", createdAt }: UIMessage,
  today: Date,
  isSelected = false,
  badge?: MessageBadge
): string =>
  I18n.t("messages.accessibility.message.description", {
    newMessage: isRead
      ? I18n.t("messages.accessibility.message.read")
      : I18n.t("messages.accessibility.message.unread"),
    selected: isSelected ? I18n.t("messages.accessibility.message.selected") : "",
    organizationName,
    serviceName,
    subject: title,
    receivedAt: convertReceivedDateToAccessible(createdAt, today),
    state: [badge?.text, badge?.attachments].filter(Boolean).join(", ")
  }).replace(" ,", ",");

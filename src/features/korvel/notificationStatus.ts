/** How the states of a legal notification read in its history. */
import { I18n } from "@/i18n/engine";

export const getNotificationStatusInfo = (status: string): string =>
  I18n.t(`features.korvel.details.timeline.status.${status}`, { defaultValue: status });

const timelineStatuses = {
  VIEWED: "viewed",
  EFFECTIVE_DATE: "effective",
  UNREACHABLE: "unreachable",
  CANCELLED: "cancelled"
} as const;
export type TimelineStatus = (typeof timelineStatuses)[keyof typeof timelineStatuses] | "default";

const isTelling = (status: string): status is keyof typeof timelineStatuses =>
  Object.hasOwn(timelineStatuses, status);

export const notificationStatusToTimelineStatus = (status: string): TimelineStatus =>
  isTelling(status) ? timelineStatuses[status] : "default";

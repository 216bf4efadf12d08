import { emptyTracking, eventOf, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import { zendeskEnabled } from "@/app/config";
import { getNetworkErrorMessage } from "@/core/errors";
import {
  getZendeskConfig,
  zendeskSelectedCategory,
  zendeskSupportCancel,
  zendeskSupportCompleted,
  zendeskSupportFailure,
  zendeskSupportStart
} from "./store/assistanceToolsActions";

export const trackZendesk = zendeskEnabled
  ? trackerOf([
      eventOf(zendeskSupportStart, request => ({
        isAssistanceForPayment: request.assistanceForPayment,
        isAssistanceForCard: request.assistanceForCard,
        isAssistanceForKesto: request.assistanceForKesto
      })),
      eventOf(zendeskSupportCompleted),
      eventOf(zendeskSupportCancel),
      eventOf(zendeskSupportFailure, reason => ({ reason })),
      eventOf(zendeskSelectedCategory, ({ value }) => ({ category: value })),
      eventOf(getZendeskConfig.request),
      eventOf(getZendeskConfig.success),
      eventOf(getZendeskConfig.failure, error => ({ reason: getNetworkErrorMessage(error) }))
    ])
  : emptyTracking;

export const trackOpenTicket = () => mixpanelTrack("ZENDESK_OPEN_TICKET");
export const trackDeniedPermissions = () => mixpanelTrack("ZENDESK_DENY_PERMISSIONS");
export const trackShownTickets = () => mixpanelTrack("ZENDESK_SHOW_TICKETS_STARTS");

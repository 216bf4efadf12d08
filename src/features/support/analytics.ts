import { emptyTracking, eventOf, reasonOf, trackerOf } from "@/analytics/actionEvents";
import { zendeskEnabled } from "@/app/config";
import { getZendeskConfig } from "./store/assistanceToolsActions";
import { zendeskSupportStart } from "./store/help";

export const trackZendesk = zendeskEnabled
  ? trackerOf([
      eventOf(zendeskSupportStart, request => ({
        isAssistanceForPayment: request.assistanceForPayment,
        isAssistanceForCard: request.assistanceForCard,
        isAssistanceForKesto: request.assistanceForKesto
      })),
      eventOf(getZendeskConfig.request),
      eventOf(getZendeskConfig.success),
      eventOf(getZendeskConfig.failure, reasonOf)
    ])
  : emptyTracking;

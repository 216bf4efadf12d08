import { zendeskEnabled } from "@/app/config";
import { getZendeskConfig } from "@/features/support/store/assistanceToolsActions";
import { zendeskSupportStart } from "@/features/support/store/help";
import { emptyTracking, eventOf, reasonOf, trackerOf } from "./rules";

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

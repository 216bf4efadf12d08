import { zendeskEnabled } from "@/app/config";
import { getZendeskConfig } from "@/features/support/store/assistanceToolsActions";
import { emptyTracking, eventOf, reasonOf, trackerOf } from "./rules";

export const trackZendesk = zendeskEnabled
  ? trackerOf([
      eventOf(getZendeskConfig.request),
      eventOf(getZendeskConfig.success),
      eventOf(getZendeskConfig.failure, reasonOf)
    ])
  : emptyTracking;

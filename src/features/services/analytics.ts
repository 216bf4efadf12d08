import { action } from "@/analytics/events";

export const trackSearchStart = (where: { source: "header_icon" }) =>
  action("SERVICES_SEARCH_START", where);

import { mixpanelTrack } from "@/analytics/client";
import { buildEventProperties } from "@/analytics/properties";

export const trackSearchStart = (where: { source: "header_icon" }) =>
  mixpanelTrack("SERVICES_SEARCH_START", buildEventProperties("UX", "action", where));

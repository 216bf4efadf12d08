import { action } from "@/analytics/events";

/** A button leads to another body's service, which asks who the citizen is. */
export const trackAuthenticationStart = (
  service: {
    readonly service_id: string;
    readonly service_name: string;
    readonly organization_name: string;
    readonly organization_fiscal_code: string;
  },
  fims_label: string,
  source: "service_detail"
) => action("FIMS_START", { ...service, fims_label, source });

/** The events of a sign-in to another body's site, and of the list of those before. */

import { mixpanelTrack } from "@/analytics/client";
import { action, confirm, screen, tech } from "@/analytics/events";
import { buildEventProperties } from "@/analytics/properties";
import type { ServicePublic } from "@/api/backend/services";
import type { GlobalState } from "@/app/root/state";
import { serviceByIdSelector } from "@/features/services/store/details";
import { fimsCtaTextSelector, relyingPartyServiceIdSelector } from "./store/sso";

/** The site's service, as far as it is known. */
interface TrackedService {
  readonly service_id?: string;
  readonly service_name?: string;
  readonly organization_name?: string;
  readonly organization_fiscal_code?: string;
}

/** `fims_label`: the text of the button that leads to the site */
type Labelled = [service: TrackedService, fims_label: string | undefined];

const tracked = (service: ServicePublic | undefined): TrackedService => ({
  service_id: service?.service_id,
  service_name: service?.service_name,
  organization_name: service?.organization_name,
  organization_fiscal_code: service?.organization_fiscal_code
});

/** What is known of a service by now; its id is known anyway. */
const labelled = (state: GlobalState, service_id: string): Labelled => [
  { ...tracked(serviceByIdSelector(state, service_id)), service_id },
  fimsCtaTextSelector(state)
];

const fault = (event: string, properties: Readonly<Record<string, unknown>>) =>
  mixpanelTrack(event, buildEventProperties("KO", "error", properties));

export const trackAuthenticationStart = (
  service: TrackedService,
  fims_label: string,
  source: "service_detail"
) => action("FIMS_START", { ...service, fims_label, source });

export const trackDataShare = (...[service, fims_label]: Labelled) =>
  screen("FIMS_DATA_SHARE", { ...service, fims_label });
export const trackDataShareAccepted = (...[service, fims_label]: Labelled) =>
  action("FIMS_DATA_SHARE_ACCEPTED", { ...service, fims_label });
export const trackInAppBrowserOpening = (...[service, fims_label]: Labelled) =>
  tech("FIMS_CALLBACK_RP", { ...service, fims_label });
/** `reason` never tells what a site has answered: that may hold personal data and codes. */
export const trackAuthenticationError = (service: TrackedService, reason: string) =>
  fault("FIMS_ERROR", { ...service, reason });

export const computeAndTrackDataShare = (service: ServicePublic, state: GlobalState) =>
  trackDataShare(tracked(service), fimsCtaTextSelector(state));
export const computeAndTrackDataShareAccepted = (serviceId: string, state: GlobalState) =>
  trackDataShareAccepted(...labelled(state, serviceId));
export const computeAndTrackInAppBrowserOpening = (serviceId: string, state: GlobalState) =>
  trackInAppBrowserOpening(...labelled(state, serviceId));
export const computeAndTrackAuthenticationError = (reason: string, state: GlobalState) => {
  const serviceId = relyingPartyServiceIdSelector(state);
  trackAuthenticationError(
    tracked(serviceId === undefined ? undefined : serviceByIdSelector(state, serviceId)),
    reason
  );
};

export const trackHistoryScreen = () => screen("SETTINGS_3P_ACCESS_LOG");
export const trackExportHistory = () => action("SETTINGS_3P_ACCESS_LOG_REQUEST");
export const trackExportSucceeded = () => confirm("SETTINGS_3P_ACCESS_LOG_REQUEST_SUCCESS");
export const trackHistoryFailure = (reason: string) =>
  fault("SETTINGS_3P_ACCESS_LOG_ERROR", { reason });

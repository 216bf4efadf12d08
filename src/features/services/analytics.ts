/** The events of the services section. */
import type { Action } from "@reduxjs/toolkit";
import type { Tracker } from "@/analytics/actionEvents";
import { action, exit, fault, screen } from "@/analytics/events";
import { getNetworkErrorMessage } from "@/core/errors";
import { loadServicePreference, type ServicePreferenceValue } from "./store/detailsActions";
import {
  featuredInstitutionsGet,
  featuredServicesGet,
  paginatedInstitutionsGet,
  paginatedServicesGet,
  searchPaginatedInstitutionsGet
} from "./store/listsActions";

// types, since an interface is no record of properties
type TrackedInstitution = {
  readonly organization_fiscal_code: string;
  readonly organization_name: string;
};
/**
 * Functions such as `trackServiceSelected` pass their argument on as it is, so these keys become
 * the event's property names and renaming one changes what is sent.
 */
type TrackedService = { readonly service_id: string };

// home

export const trackServicesHome = () => screen("SERVICES");
/**
 * `source` tells which of the home's three lists failed; `trackServicesAction` calls this with a
 * different one for each list's failure.
 */
export const trackServicesHomeError = (
  reason: string,
  source: "main_list" | "featured_services" | "featured_organizations"
) => fault("SERVICES_ERROR", { reason, source });
export const trackInstitutionsScroll = () => action("SERVICES_SCROLL");
export const trackSearchStart = (where: {
  readonly source: "search_bar" | "bottom_link" | "header_icon";
}) => action("SERVICES_SEARCH_START", where);
export const trackServiceSelected = (
  selected: TrackedService & {
    readonly organization_name: string;
    readonly service_name: string;
    readonly source: "featured_services" | "organization_detail";
  }
) => action("SERVICES_SELECTED", selected);
/**
 * The same event serves three places where a public body can be chosen, and only `source` tells
 * them apart.
 */
export const trackInstitutionSelected = (
  selected: TrackedInstitution & {
    readonly source: "main_list" | "featured_organizations" | "search_list";
  }
) => action("SERVICES_ORGANIZATION_SELECTED", selected);

// one public body

export const trackInstitutionDetails = (
  shown: TrackedInstitution & { readonly services_count: number }
) => screen("SERVICES_ORGANIZATION_DETAIL", shown);
export const trackInstitutionDetailsError = (organization_fiscal_code: string, reason: string) =>
  fault("SERVICES_ORGANIZATION_DETAIL_ERROR", { organization_fiscal_code, reason });

// search

export const trackSearchPage = () => screen("SERVICES_SEARCH_PAGE");
export const trackSearchInput = () => action("SERVICES_SEARCH_INPUT");
/**
 * A result without a count is reported as 0, so that the property is there in either case.
 */
export const trackSearchResult = (results_count = 0) =>
  screen("SERVICES_SEARCH_RESULT_PAGE", { results_count });
export const trackSearchResultScroll = () => action("SERVICES_SEARCH_RESULT_SCROLL");
export const trackSearchError = (reason: string) => fault("SERVICES_SEARCH_ERROR", { reason });

// one service

export const trackServiceDetails = (
  shown: TrackedService &
    TrackedInstitution & {
      readonly bottom_cta_available: boolean;
      /**
       * In lower case, unlike the backend's `CategoryEnum`, where the category is also optional:
       * the caller has to convert the value and choose one when it is absent.
       */
      readonly service_category: "special" | "standard";
      readonly service_name: string;
    }
) => screen("SERVICES_DETAIL", shown);
export const trackServiceDetailsError = (service_id: string, reason: string) =>
  fault("SERVICES_DETAIL_ERROR", { service_id, reason });
/**
 * Reports the consents as they stand, as a screen event; a change of one is told by
 * `trackServiceConsentChanged`.
 */
export const trackServiceDetailsConsent = (
  consent: TrackedService & {
    readonly is_special_service: boolean;
    readonly main_consent_status: boolean;
    readonly push_consent_status: boolean;
    readonly read_confirmation_consent_status: boolean;
  }
) => screen("SERVICES_DETAIL_CONSENT", consent);

/**
 * The fields of a preference that are consents, which `settings_version` is not. Since this is
 * derived, a field added to the preference makes `consentTypes` fail to compile until it is given
 * a name for the events.
 */
type Consent = Exclude<keyof ServicePreferenceValue, "settings_version">;
/**
 * Translates the preference's field names to those the events use, which differ for two of them:
 * `inbox` is told as "main" and `can_access_message_read_status` as "read_confirmation".
 */
const consentTypes = {
  inbox: "main",
  email: "email",
  push: "push",
  can_access_message_read_status: "read_confirmation"
} as const satisfies Record<Consent, string>;

/**
 * Only `consent_type` is translated, and the rest goes out as given. Switching off
 * `can_access_message_read_status` for service "s1" sends "read_confirmation" with
 * `consent_status` false and `service_id` "s1".
 */
export const trackServiceConsentChanged = ({
  consent_type,
  ...change
}: TrackedService & { readonly consent_type: Consent; readonly consent_status: boolean }) =>
  action("SERVICES_CONSENT_CHANGED", { consent_type: consentTypes[consent_type], ...change });
/**
 * Tells the kind of link that was followed, not its address.
 */
export const trackServiceDetailsUserExit = (
  to: TrackedService & {
    readonly link:
      | "web_url"
      | "app_android"
      | "app_ios"
      | "support_url"
      | "phone"
      | "email"
      | "pec";
  }
) => exit("SERVICES_DETAIL_USER_EXIT", to);
export const trackServiceDetailsCtaTapped = (
  button: TrackedService & { readonly cta_category: "custom_1" | "custom_2" }
) => action("SERVICES_DETAIL_CTA_TAPPED", button);
export const trackServicesDodStartRequest = (service_id: string) =>
  action("SERVICES_DOD_START_REQUEST", { service_id });
export const trackSpecialServiceStatusChanged = (
  change: TrackedService & { readonly is_active: boolean }
) => action("SERVICES_SPECIAL_SERVICE_STATUS_CHANGED", change);

/** What the workers tell of their failures, and of the results of a search. */
export const trackServicesAction: Tracker = (_, dispatched: Action) => {
  // An action matches at most one of these branches, and one that matches none sends nothing.
  if (paginatedInstitutionsGet.failure.match(dispatched)) {
    trackServicesHomeError(getNetworkErrorMessage(dispatched.payload), "main_list");
  } else if (featuredServicesGet.failure.match(dispatched)) {
    trackServicesHomeError(getNetworkErrorMessage(dispatched.payload), "featured_services");
  } else if (featuredInstitutionsGet.failure.match(dispatched)) {
    trackServicesHomeError(getNetworkErrorMessage(dispatched.payload), "featured_organizations");
  } else if (searchPaginatedInstitutionsGet.success.match(dispatched)) {
    // The one success that is tracked here. It is sent for each success dispatched, not once for
    // each text searched.
    trackSearchResult(dispatched.payload.count);
  } else if (searchPaginatedInstitutionsGet.failure.match(dispatched)) {
    trackSearchError(getNetworkErrorMessage(dispatched.payload));
  } else if (paginatedServicesGet.failure.match(dispatched)) {
    // The payload is passed whole to `getNetworkErrorMessage` because it carries the `id` beside
    // the error's own fields.
    const { id } = dispatched.payload;
    trackInstitutionDetailsError(id, getNetworkErrorMessage(dispatched.payload));
  } else if (loadServicePreference.failure.match(dispatched)) {
    // A failed load of a service's preference is reported as an error of its details, under the
    // service's id.
    const { id } = dispatched.payload;
    trackServiceDetailsError(id, getNetworkErrorMessage(dispatched.payload));
  }
};

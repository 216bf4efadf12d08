/** What the home of the services shows: what is featured, and the national bodies page by page. */
import { combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { createSource } from "@/app/store/sources";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type {
  FeaturedService,
  FeaturedServices,
  Institution,
  Institutions,
  InstitutionsResource
} from "@/features/services/api/types";
import {
  currentPageOf,
  institutionsPaging,
  isLastPageOf,
  pagesReducer,
  renewInstitutions,
  wholeListReducer
} from "./lists";
import {
  featuredInstitutionsGet,
  featuredServicesGet,
  paginatedInstitutionsGet
} from "./listsActions";

export const NATIONAL_LIMIT = 10;

export const featuredInstitutions = createSource(featuredInstitutionsGet);
export const featuredServices = createSource(featuredServicesGet);
export const nationalInstitutions = createSource(paginatedInstitutionsGet, {
  // whoever has read on keeps their place
  payload: { offset: 0, limit: NATIONAL_LIMIT, scope: "NATIONAL", isRenewal: true }
});

export interface ServicesHomeState {
  readonly featuredInstitutions: pot.Pot<Institutions, NetworkError>;
  readonly featuredServices: pot.Pot<FeaturedServices, NetworkError>;
  readonly paginatedInstitutions: pot.Pot<InstitutionsResource, NetworkError>;
}

export const homeReducer = combineReducers({
  featuredInstitutions: wholeListReducer(featuredInstitutionsGet, { institutions: [] }),
  featuredServices: wholeListReducer(featuredServicesGet, { services: [] }),
  paginatedInstitutions: pagesReducer(paginatedInstitutionsGet, {
    ...institutionsPaging,
    renew: renewInstitutions
  })
});

export const homeSelector = (state: GlobalState) => state.features.services.home;

/** one list for all who have none, so that a screen sees no change */
const noInstitutions: ReadonlyArray<Institution> = [];
const noServices: ReadonlyArray<FeaturedService> = [];

export const featuredInstitutionsPotSelector = (state: GlobalState) =>
  homeSelector(state).featuredInstitutions;
export const featuredInstitutionsSelector = (state: GlobalState) =>
  pot.toUndefined(featuredInstitutionsPotSelector(state))?.institutions ?? noInstitutions;
export const isLoadingFeaturedInstitutionsSelector = (state: GlobalState) =>
  pot.isLoading(featuredInstitutionsPotSelector(state));
export const isErrorFeaturedInstitutionsSelector = (state: GlobalState) =>
  pot.isError(featuredInstitutionsPotSelector(state));

export const featuredServicesPotSelector = (state: GlobalState) =>
  homeSelector(state).featuredServices;
export const featuredServicesSelector = (state: GlobalState) =>
  pot.toUndefined(featuredServicesPotSelector(state))?.services ?? noServices;
export const isLoadingFeaturedServicesSelector = (state: GlobalState) =>
  pot.isLoading(featuredServicesPotSelector(state));
export const isErrorFeaturedServicesSelector = (state: GlobalState) =>
  pot.isError(featuredServicesPotSelector(state));

export const paginatedInstitutionsPotSelector = (state: GlobalState) =>
  homeSelector(state).paginatedInstitutions;
export const paginatedInstitutionsSelector = (state: GlobalState) =>
  pot.toUndefined(paginatedInstitutionsPotSelector(state));
export const isLoadingPaginatedInstitutionsSelector = (state: GlobalState) =>
  pot.isLoading(paginatedInstitutionsPotSelector(state));
export const isUpdatingPaginatedInstitutionsSelector = (state: GlobalState) =>
  pot.isUpdating(paginatedInstitutionsPotSelector(state));
/** The rows below the last one, not the first page anew. */
export const isNextInstitutionsPageLoadingSelector = (state: GlobalState) => {
  const institutions = paginatedInstitutionsPotSelector(state);
  return pot.isUpdating(institutions) && institutions.newValue.offset > 0;
};
export const isErrorPaginatedInstitutionsSelector = (state: GlobalState) =>
  pot.isError(paginatedInstitutionsPotSelector(state));
export const paginatedInstitutionsCurrentPageSelector = (state: GlobalState) =>
  currentPageOf(paginatedInstitutionsSelector(state));
export const paginatedInstitutionsLastPageSelector = (state: GlobalState) =>
  isLastPageOf(paginatedInstitutionsSelector(state));

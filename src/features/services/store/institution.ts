/** The services of the public body asked for last, page by page. */
import { type Action, combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { InstitutionServicesResource } from "@/features/services/api/types";
import { currentPageOf, isLastPageOf, pagesReducer } from "./lists";
import { paginatedServicesGet } from "./listsActions";

export interface InstitutionState {
  readonly paginatedServices: pot.Pot<
    InstitutionServicesResource,
    NetworkError & { readonly id: string }
  >;
  /** whose services they are */
  readonly institutionId: string;
}

export const institutionReducer = combineReducers({
  institutionId: (state = "", action: Action) =>
    paginatedServicesGet.request.match(action) ? action.payload.institutionId : state,
  paginatedServices: pagesReducer(paginatedServicesGet, {
    emptyPage: ({ offset, limit }) => ({ offset, limit, count: 0, services: [] }),
    join: (held, page) => ({
      ...page,
      services: [...held.services.slice(0, page.offset), ...page.services]
    })
  })
});

export const institutionSelector = (state: GlobalState) => state.features.services.institution;

export const heldInstitutionIdSelector = (state: GlobalState) =>
  institutionSelector(state).institutionId;
export const paginatedServicesPotSelector = (state: GlobalState) =>
  institutionSelector(state).paginatedServices;
export const paginatedServicesSelector = (state: GlobalState) =>
  pot.toUndefined(paginatedServicesPotSelector(state));
export const isLoadingPaginatedServicesSelector = (state: GlobalState) =>
  pot.isLoading(paginatedServicesPotSelector(state));
export const isUpdatingPaginatedServicesSelector = (state: GlobalState) =>
  pot.isUpdating(paginatedServicesPotSelector(state));
export const isErrorPaginatedServicesSelector = (state: GlobalState) =>
  pot.isError(paginatedServicesPotSelector(state));
export const paginatedServicesCurrentPageSelector = (state: GlobalState) =>
  currentPageOf(paginatedServicesSelector(state));
export const paginatedServicesLastPageSelector = (state: GlobalState) =>
  isLastPageOf(paginatedServicesSelector(state));

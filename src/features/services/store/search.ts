/** The public bodies that match the searched text, page by page. */
import { combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { InstitutionsResource } from "@/features/services/api/types";
import { currentPageOf, institutionsPaging, isLastPageOf, pagesReducer } from "./lists";
import { searchPaginatedInstitutionsGet } from "./listsActions";

export interface ServicesSearchState {
  readonly paginatedInstitutions: pot.Pot<InstitutionsResource, NetworkError>;
}

export const searchReducer = combineReducers({
  paginatedInstitutions: pagesReducer(searchPaginatedInstitutionsGet, institutionsPaging)
});

export const paginatedInstitutionsPotSelector = (state: GlobalState) =>
  state.features.services.search.paginatedInstitutions;
export const paginatedInstitutionsSelector = (state: GlobalState) =>
  pot.toUndefined(paginatedInstitutionsPotSelector(state));
export const isLoadingPaginatedInstitutionsSelector = (state: GlobalState) =>
  pot.isLoading(paginatedInstitutionsPotSelector(state));
export const isUpdatingPaginatedInstitutionsSelector = (state: GlobalState) =>
  pot.isUpdating(paginatedInstitutionsPotSelector(state));
export const isErrorPaginatedInstitutionsSelector = (state: GlobalState) =>
  pot.isError(paginatedInstitutionsPotSelector(state));
export const paginatedInstitutionsCurrentPageSelector = (state: GlobalState) =>
  currentPageOf(paginatedInstitutionsSelector(state));
export const paginatedInstitutionsLastPageSelector = (state: GlobalState) =>
  isLastPageOf(paginatedInstitutionsSelector(state));

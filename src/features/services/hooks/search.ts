import { searchPaginatedInstitutionsGet } from "@/features/services/store/listsActions";
import {
  isErrorPaginatedInstitutionsSelector,
  isLoadingPaginatedInstitutionsSelector,
  isUpdatingPaginatedInstitutionsSelector,
  paginatedInstitutionsCurrentPageSelector,
  paginatedInstitutionsLastPageSelector,
  paginatedInstitutionsSelector
} from "@/features/services/store/search";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useUntilLeft } from "./useUntilLeft";

const LIMIT = 15;

/** The institutions that a text finds, asked for as long as the search is open. */
export const useInstitutionsFetcher = () => {
  const { dispatch, getState } = useZelvoStore();
  const cancel = () => dispatch(searchPaginatedInstitutionsGet.cancel());
  const list = useUntilLeft(
    {
      data: useZelvoSelector(paginatedInstitutionsSelector),
      isError: useZelvoSelector(isErrorPaginatedInstitutionsSelector),
      currentPage: useZelvoSelector(paginatedInstitutionsCurrentPageSelector),
      isLoading: useZelvoSelector(isLoadingPaginatedInstitutionsSelector),
      isUpdating: useZelvoSelector(isUpdatingPaginatedInstitutionsSelector)
    },
    cancel
  );
  const fetchPage = (page: number, search: string) =>
    dispatch(
      searchPaginatedInstitutionsGet.request({
        offset: page * LIMIT,
        limit: LIMIT,
        // phones put a blank behind a word that they complete, and nobody sees a second one
        search: search.trim().replace(/\s+/g, " ")
      })
    );
  const fetchNextPage = (page: number, search: string) => {
    const state = getState();
    if (
      !paginatedInstitutionsLastPageSelector(state) &&
      !isLoadingPaginatedInstitutionsSelector(state) &&
      !isUpdatingPaginatedInstitutionsSelector(state)
    ) {
      fetchPage(page, search);
    }
  };
  return { ...list, fetchPage, fetchNextPage, cancel };
};

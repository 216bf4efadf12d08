import { useState } from "react";
import {
  isErrorPaginatedInstitutionsSelector,
  isLoadingPaginatedInstitutionsSelector,
  isUpdatingPaginatedInstitutionsSelector,
  paginatedInstitutionsCurrentPageSelector,
  paginatedInstitutionsLastPageSelector,
  paginatedInstitutionsSelector
} from "@/features/services/store/home";
import { paginatedInstitutionsGet } from "@/features/services/store/listsActions";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";

const LIMIT = 10;

/** The national institutions. */
export const useInstitutionsFetcher = () => {
  const { dispatch, getState } = useZelvoStore();
  const isUpdating = useZelvoSelector(isUpdatingPaginatedInstitutionsSelector);
  const [isRefreshing, setIsRefreshing] = useState(false);
  if (isRefreshing && !isUpdating) {
    setIsRefreshing(false);
  }
  const fetchPage = (page: number) => {
    const state = getState();
    if (
      !isLoadingPaginatedInstitutionsSelector(state) &&
      !isUpdatingPaginatedInstitutionsSelector(state)
    ) {
      dispatch(
        paginatedInstitutionsGet.request({ offset: page * LIMIT, limit: LIMIT, scope: "NATIONAL" })
      );
    }
  };
  return {
    data: useZelvoSelector(paginatedInstitutionsSelector),
    currentPage: useZelvoSelector(paginatedInstitutionsCurrentPageSelector),
    isLastPage: useZelvoSelector(paginatedInstitutionsLastPageSelector),
    isLoading: useZelvoSelector(isLoadingPaginatedInstitutionsSelector),
    isError: useZelvoSelector(isErrorPaginatedInstitutionsSelector),
    isUpdating,
    isRefreshing,
    fetchPage,
    fetchNextPage: (page: number) => {
      if (!paginatedInstitutionsLastPageSelector(getState())) {
        fetchPage(page);
      }
    },
    refresh: () => {
      setIsRefreshing(true);
      fetchPage(0);
    }
  };
};

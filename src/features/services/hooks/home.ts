import { useEffect, useState } from "react";
import {
  isErrorPaginatedInstitutionsSelector,
  isLoadingPaginatedInstitutionsSelector,
  isNextInstitutionsPageLoadingSelector,
  isUpdatingPaginatedInstitutionsSelector,
  NATIONAL_LIMIT,
  nationalInstitutions,
  paginatedInstitutionsCurrentPageSelector,
  paginatedInstitutionsLastPageSelector,
  paginatedInstitutionsSelector
} from "@/features/services/store/home";
import { paginatedInstitutionsGet } from "@/features/services/store/listsActions";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";

/** The national institutions. */
export const useInstitutionsFetcher = () => {
  const { dispatch, getState } = useZelvoStore();
  useSource(nationalInstitutions);
  const isUpdating = useZelvoSelector(isUpdatingPaginatedInstitutionsSelector);
  const isLoading = useZelvoSelector(isLoadingPaginatedInstitutionsSelector);
  const isError = useZelvoSelector(isErrorPaginatedInstitutionsSelector);
  const data = useZelvoSelector(paginatedInstitutionsSelector);
  const [isRefreshing, setIsRefreshing] = useState(false);
  if (isRefreshing && !isUpdating && !isLoading) {
    setIsRefreshing(false);
  }
  // the citizen waits for the first load, and for what they ask for: all others are silent
  const [isAwaited, setIsAwaited] = useState(true);
  const isOver = !isLoading && !isUpdating && (isError || data !== undefined);
  useEffect(() => {
    if (isOver) {
      setIsAwaited(false);
    }
  }, [isOver]);
  const fetchPage = (page: number) => {
    const state = getState();
    if (
      !isLoadingPaginatedInstitutionsSelector(state) &&
      !isUpdatingPaginatedInstitutionsSelector(state)
    ) {
      dispatch(
        paginatedInstitutionsGet.request({
          offset: page * NATIONAL_LIMIT,
          limit: NATIONAL_LIMIT,
          scope: "NATIONAL"
        })
      );
      setIsAwaited(true);
    }
  };
  return {
    data,
    currentPage: useZelvoSelector(paginatedInstitutionsCurrentPageSelector),
    isLastPage: useZelvoSelector(paginatedInstitutionsLastPageSelector),
    isLoading,
    isError: useUntilLoaded(isError, isLoading) ?? false,
    hasAwaitedLoadFailed: isError && isAwaited,
    isUpdating,
    isNextLoading: useZelvoSelector(isNextInstitutionsPageLoadingSelector),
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

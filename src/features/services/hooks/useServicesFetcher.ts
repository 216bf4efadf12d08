import { useEffect, useEffectEvent, useState } from "react";
import {
  heldInstitutionIdSelector,
  isErrorPaginatedServicesSelector,
  isLoadingPaginatedServicesSelector,
  isUpdatingPaginatedServicesSelector,
  paginatedServicesCurrentPageSelector,
  paginatedServicesLastPageSelector,
  paginatedServicesSelector
} from "@/features/services/store/institution";
import { paginatedServicesGet } from "@/features/services/store/listsActions";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useUntilLeft } from "./useUntilLeft";

const LIMIT = 20;

/** The services of an institution, asked for as long as its screen is open. */
export const useServicesFetcher = (institutionId: string) => {
  const { dispatch, getState } = useZelvoStore();
  const isHeld = useZelvoSelector(state => heldInstitutionIdSelector(state) === institutionId);
  const data = useZelvoSelector(paginatedServicesSelector);
  const hasFailed = useZelvoSelector(isErrorPaginatedServicesSelector);
  const list = useUntilLeft(
    {
      data: isHeld ? data : undefined,
      isError: isHeld && hasFailed,
      currentPage: useZelvoSelector(paginatedServicesCurrentPageSelector),
      isLoading: useZelvoSelector(isLoadingPaginatedServicesSelector),
      isUpdating: useZelvoSelector(isUpdatingPaginatedServicesSelector)
    },
    () => dispatch(paginatedServicesGet.cancel())
  );

  const request = (page: number) =>
    dispatch(paginatedServicesGet.request({ institutionId, offset: page * LIMIT, limit: LIMIT }));
  const fetchPage = (page: number) => {
    const state = getState();
    if (!isLoadingPaginatedServicesSelector(state) && !isUpdatingPaginatedServicesSelector(state)) {
      request(page);
    }
  };
  const fetchNextPage = (page: number) => {
    if (!paginatedServicesLastPageSelector(getState())) {
      fetchPage(page);
    }
  };

  // whatever still runs is another institution's, or of a session that has ended
  const begin = useEffectEvent((_: string) => request(0));
  useEffect(() => {
    begin(institutionId);
  }, [institutionId]);

  const [isRefreshing, setIsRefreshing] = useState(false);
  if (isRefreshing && !list.isUpdating) {
    setIsRefreshing(false);
  }
  const refresh = () => {
    setIsRefreshing(true);
    fetchPage(0);
  };
  return { ...list, fetchPage, fetchNextPage, isRefreshing, refresh };
};

import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import * as pot from "@/core/pot";
import { useUntilLeft } from "@/features/services/hooks/useUntilLeft";
import {
  varekOperationListSelector,
  varekPaginatedTimelineSelector,
  varekTimelineCurrentPageSelector,
  varekTimelineIsLastPageSelector,
  varekTimelineLastUpdateSelector
} from "@/features/varek/store/initiative";
import { varekTimelinePageGet } from "@/features/varek/store/initiativeActions";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";

/**
 * An initiative's operations, page by page. Other screens load theirs into the same place, in pages of another
 * size: what is there when this one comes into view isn't its own.
 */
export const useInitiativeTimelineFetcher = (
  initiativeId: string,
  pageSize: number,
  onError: () => void
) => {
  const { dispatch, getState } = useZelvoStore();
  const pages = useZelvoSelector(varekPaginatedTimelineSelector);
  const operations = useZelvoSelector(varekOperationListSelector);
  const currentPage = useZelvoSelector(varekTimelineCurrentPageSelector);
  const lastUpdate = useZelvoSelector(varekTimelineLastUpdateSelector);
  const isBusy = pot.isLoadingOrUpdating(pages);

  /** the citizen hasn't asked for the last page: no need to tell them that it failed again */
  const isSilent = useRef(false);
  const fetchPage = (page: number, isSilentNow = false) => {
    if (!pot.isLoadingOrUpdating(varekPaginatedTimelineSelector(getState()))) {
      isSilent.current = isSilentNow;
      dispatch(varekTimelinePageGet.request({ initiativeId, page, pageSize }));
    }
  };

  const isFocused = useIsFocused();
  const [isOwn, setIsOwn] = useState(false);
  if (isOwn && !isFocused) {
    setIsOwn(false);
  }
  const canBegin = isFocused && !isOwn && !isBusy;
  const begin = useEffectEvent(() => {
    setIsOwn(true);
    fetchPage(0);
  });
  useEffect(() => {
    if (canBegin) {
      begin();
    }
  }, [canBegin]);

  const [wasPulled, setWasPulled] = useState(false);
  if (wasPulled && !isBusy) {
    setWasPulled(false);
  }

  const hasFailed = isOwn && pot.isError(pages);
  const [failure, retry] = useFailure(hasFailed, !isOwn || isBusy, () =>
    fetchPage(currentPage + 1)
  );
  useRetryOnReturn(hasFailed, () => fetchPage(currentPage + 1, true));

  const shown = useUntilLeft({
    isLoading: !isOwn || pot.isLoading(pages),
    isUpdating: isOwn && pot.isUpdating(pages),
    hasFailed: failure,
    /** another object after each answer */
    held: isOwn ? pages : undefined,
    timeline: isOwn ? operations : [],
    currentPage: isOwn ? currentPage : -1,
    lastUpdate: isOwn ? lastUpdate : undefined
  });
  return {
    ...shown,
    isRefreshing: wasPulled,
    /** asks for the page that has failed */
    retry,
    /** After a failure it only tells of it: the citizen decides when to try again. */
    fetchNextPage: () => {
      const state = getState();
      if (varekTimelineIsLastPageSelector(state)) {
        return;
      }
      if (pot.isError(varekPaginatedTimelineSelector(state))) {
        if (!isSilent.current) {
          onError();
        }
      } else {
        fetchPage(varekTimelineCurrentPageSelector(state) + 1);
      }
    },
    refresh: () => {
      if (!isBusy) {
        fetchPage(0);
        setWasPulled(true);
      }
    }
  };
};

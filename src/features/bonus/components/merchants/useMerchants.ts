import { useCallback, useMemo } from "react";
import type { GlobalState } from "@/app/root/state";
import {
  getValueOrElse,
  isError,
  isLoading,
  type RemoteValue,
  remoteLoading
} from "@/core/remoteValue";
import type { ProductCategory } from "@/features/bonus/api/merchants";
import {
  dodMerchantsSearchSelector,
  dodOfflineMerchantsSelector,
  dodOnlineMerchantsSelector
} from "@/features/bonus/store/merchants";
import { dodOfflineMerchants, dodOnlineMerchants } from "@/features/bonus/store/merchantsActions";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";
import { mixAndSortMerchants } from "./mixAndSortMerchants";

/** Whether the shops that the app holds, or waits for, are those of the category; without one, all. */
export const isSearchOf = (state: GlobalState, category: ProductCategory | undefined): boolean => {
  const search = dodMerchantsSearchSelector(state);
  return search !== undefined && search.productCategories?.[0] === category;
};

/** The shops of a category, or all. What another screen has asked for never shows. */
export const useMerchants = (category?: ProductCategory) => {
  const { dispatch, getState } = useZelvoStore();
  const isOwn = useZelvoSelector(state => isSearchOf(state, category));
  const heldOnline = useZelvoSelector(dodOnlineMerchantsSelector);
  const heldOffline = useZelvoSelector(dodOfflineMerchantsSelector);
  const online = isOwn ? heldOnline : remoteLoading;
  const offline = isOwn ? heldOffline : remoteLoading;
  const areLoading = isLoading(online) || isLoading(offline);
  const isAnyFailed = isError(online) || isError(offline);
  const merchants = useMemo(
    () => mixAndSortMerchants(getValueOrElse(online, []), getValueOrElse(offline, [])),
    [online, offline]
  );
  const isEmpty = merchants.length === 0;

  const ask = useCallback(
    (isWanted: (found: RemoteValue<unknown, unknown>) => boolean) => {
      const search = category === undefined ? {} : { productCategories: [category] };
      if (isWanted(dodOfflineMerchantsSelector(getState()))) {
        dispatch(dodOfflineMerchants.request(search));
      }
      if (isWanted(dodOnlineMerchantsSelector(getState()))) {
        dispatch(dodOnlineMerchants.request(search));
      }
    },
    [dispatch, getState, category]
  );
  const load = useCallback(() => ask(() => true), [ask]);
  // what the other search has found stays meanwhile
  const loadMissing = () => ask(isError);
  useRetryOnReturn(isAnyFailed, loadMissing);
  const [hasFailed, retry] = useFailure(isEmpty && isAnyFailed, areLoading, load);
  return {
    merchants,
    load,
    loadMissing,
    retry,
    isOwn,
    isLoading: areLoading,
    /** there is nothing to show */
    hasFailed: isEmpty && hasFailed === true,
    /** one of the searches has failed */
    isIncomplete: useUntilLoaded(isAnyFailed, areLoading) ?? false
  };
};

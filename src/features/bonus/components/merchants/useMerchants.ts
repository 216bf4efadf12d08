import { useCallback, useMemo } from "react";
import type { GlobalState } from "@/app/root/state";
import { getValueOrElse, isError, isLoading, isReady, remoteLoading } from "@/core/remoteValue";
import type { ProductCategory } from "@/features/bonus/api/merchants";
import {
  dodMerchantsSearchSelector,
  dodOfflineMerchantsSelector,
  dodOnlineMerchantsSelector
} from "@/features/bonus/store/merchants";
import { dodOfflineMerchants, dodOnlineMerchants } from "@/features/bonus/store/merchantsActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { mixAndSortMerchants } from "./mixAndSortMerchants";

/** Whether the shops that the app holds, or waits for, are those of the category; without one, all. */
export const isSearchOf = (state: GlobalState, category: ProductCategory | undefined): boolean => {
  const search = dodMerchantsSearchSelector(state);
  return search !== undefined && search.productCategories?.[0] === category;
};

/** The shops of a category, or all. What another screen has asked for never shows. */
export const useMerchants = (category?: ProductCategory) => {
  const dispatch = useZelvoDispatch();
  const isOwn = useZelvoSelector(state => isSearchOf(state, category));
  const heldOnline = useZelvoSelector(dodOnlineMerchantsSelector);
  const heldOffline = useZelvoSelector(dodOfflineMerchantsSelector);
  const online = isOwn ? heldOnline : remoteLoading;
  const offline = isOwn ? heldOffline : remoteLoading;
  const load = useCallback(() => {
    const search = category === undefined ? {} : { productCategories: [category] };
    dispatch(dodOfflineMerchants.request(search));
    dispatch(dodOnlineMerchants.request(search));
  }, [dispatch, category]);
  const merchants = useMemo(
    () => mixAndSortMerchants(getValueOrElse(online, []), getValueOrElse(offline, [])),
    [online, offline]
  );
  return {
    merchants,
    load,
    isOwn,
    isLoading: isLoading(online) || isLoading(offline),
    isAnyReady: isReady(online) || isReady(offline),
    isAnyFailed: isError(online) || isError(offline),
    areBothFailed: isError(online) && isError(offline)
  };
};

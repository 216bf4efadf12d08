/** The shops of the youth card, as the citizen has asked for them last. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import { orderCategoriesByNameKey } from "@/features/bonus/api/categories";
import type {
  Discount,
  Merchant,
  OfflineMerchant,
  OnlineMerchant,
  ProductCategoryWithNewDiscountsCount
} from "@/features/bonus/api/merchants";
import {
  dodCategories,
  dodOfflineMerchants,
  dodOnlineMerchants,
  dodSelectedMerchant,
  type MerchantsSearch,
  resetMerchantDiscountCode,
  selectMerchantDiscount,
  setMerchantDiscountCode
} from "./merchantsActions";

export interface DodMerchantsState {
  /** what the two lists were asked for last */
  readonly search?: MerchantsSearch;
  readonly onlineMerchants: RemoteValue<ReadonlyArray<OnlineMerchant>, NetworkError>;
  readonly offlineMerchants: RemoteValue<ReadonlyArray<OfflineMerchant>, NetworkError>;
  readonly selectedMerchant: RemoteValue<Merchant, NetworkError>;
  readonly selectedDiscount: RemoteValue<Discount, NetworkError>;
  readonly selectedDiscountCode?: string;
}

export interface DodCategoriesState {
  readonly list: pot.Pot<ReadonlyArray<ProductCategoryWithNewDiscountsCount>, NetworkError>;
}

const nothingAsked: DodMerchantsState = {
  onlineMerchants: remoteUndefined,
  offlineMerchants: remoteUndefined,
  selectedMerchant: remoteUndefined,
  selectedDiscount: remoteUndefined
};

export const merchantsReducer = createReducer(nothingAsked, builder =>
  builder
    .addCase(dodOnlineMerchants.request, (state, { payload }) => ({
      ...state,
      search: payload,
      onlineMerchants: remoteLoading
    }))
    .addCase(dodOnlineMerchants.success, (state, { payload }) => ({
      ...state,
      onlineMerchants: remoteReady(payload)
    }))
    .addCase(dodOnlineMerchants.failure, (state, { payload }) => ({
      ...state,
      onlineMerchants: remoteError(payload)
    }))
    .addCase(dodOfflineMerchants.request, (state, { payload }) => ({
      ...state,
      search: payload,
      offlineMerchants: remoteLoading
    }))
    .addCase(dodOfflineMerchants.success, (state, { payload }) => ({
      ...state,
      offlineMerchants: remoteReady(payload)
    }))
    .addCase(dodOfflineMerchants.failure, (state, { payload }) => ({
      ...state,
      offlineMerchants: remoteError(payload)
    }))
    .addCase(dodSelectedMerchant.request, state => ({ ...state, selectedMerchant: remoteLoading }))
    .addCase(dodSelectedMerchant.success, (state, { payload }) => ({
      ...state,
      selectedMerchant: remoteReady(payload)
    }))
    .addCase(dodSelectedMerchant.failure, (state, { payload }) => ({
      ...state,
      selectedMerchant: remoteError(payload)
    }))
    .addCase(selectMerchantDiscount, (state, { payload }) => ({
      ...state,
      selectedDiscount: remoteReady(payload),
      selectedDiscountCode: undefined
    }))
    .addCase(setMerchantDiscountCode, (state, { payload }) => ({
      ...state,
      selectedDiscountCode: payload
    }))
    .addCase(resetMerchantDiscountCode, state => ({ ...state, selectedDiscountCode: undefined }))
);

const noCategories: DodCategoriesState = { list: pot.none };
export const categoriesReducer = createReducer(noCategories, builder =>
  builder
    .addCase(dodCategories.request, ({ list }) => ({ list: pot.toLoading(list) }))
    .addCase(dodCategories.success, (_, { payload }) => ({
      list: pot.some(orderCategoriesByNameKey(payload))
    }))
    .addCase(dodCategories.failure, ({ list }, { payload }) => ({
      list: pot.toError(list, payload)
    }))
);

export const dodMerchantsSelector = ({ bonus }: GlobalState) => bonus.dod.merchants;
export const dodMerchantsSearchSelector = (state: GlobalState) =>
  dodMerchantsSelector(state).search;
export const dodOnlineMerchantsSelector = (state: GlobalState) =>
  dodMerchantsSelector(state).onlineMerchants;
export const dodOfflineMerchantsSelector = (state: GlobalState) =>
  dodMerchantsSelector(state).offlineMerchants;
export const dodSelectedMerchantSelector = (state: GlobalState) =>
  dodMerchantsSelector(state).selectedMerchant;
export const dodSelectedDiscountSelector = (state: GlobalState) =>
  dodMerchantsSelector(state).selectedDiscount;
export const dodSelectedDiscountCodeSelector = (state: GlobalState) =>
  dodMerchantsSelector(state).selectedDiscountCode;

export const dodCategoriesSelector = ({ bonus }: GlobalState) => bonus.dod.categories;
export const dodCategoriesListSelector = (state: GlobalState) => dodCategoriesSelector(state).list;

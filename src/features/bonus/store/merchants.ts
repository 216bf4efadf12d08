/** The shops of the youth card, as the citizen has asked for them last. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, remoteLoadedBy, withLoaded } from "@/app/store/loaded";
import type { NetworkError } from "@/core/errors";
import { type RemoteValue, remoteReady, remoteUndefined } from "@/core/remoteValue";
import { orderCategoriesByNameKey } from "@/features/bonus/api/categories";
import type {
  Discount,
  Merchant,
  OfflineMerchant,
  OnlineMerchant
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

const nothingAsked: DodMerchantsState = {
  onlineMerchants: remoteUndefined,
  offlineMerchants: remoteUndefined,
  selectedMerchant: remoteUndefined,
  selectedDiscount: remoteUndefined
};

const choiceReducer = createReducer(nothingAsked, builder =>
  builder
    .addCase(dodOnlineMerchants.request, (state, { payload }) => ({ ...state, search: payload }))
    .addCase(dodOfflineMerchants.request, (state, { payload }) => ({ ...state, search: payload }))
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
export const merchantsReducer = withLoaded(choiceReducer, {
  onlineMerchants: remoteLoadedBy(dodOnlineMerchants),
  offlineMerchants: remoteLoadedBy(dodOfflineMerchants),
  selectedMerchant: remoteLoadedBy(dodSelectedMerchant)
});

export const categoriesReducer = combineReducers({
  list: loadedBy(dodCategories, { read: orderCategoriesByNameKey })
});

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

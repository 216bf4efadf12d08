/** The cards of the wallet tab, and what it remembers of them between launches. */
import { combineReducers, createReducer, createSelector, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { toArray, toIndexed } from "@/core/collections";
import { dodRequestActivation } from "@/features/bonus/store/dodActions";
import { dorvanIsWalletEmptySelector } from "@/features/dorvan/store/credentials";
import { dorvanLifecycleIsValidSelector } from "@/features/dorvan/store/dorvan";
import { dorvanCredentialsStore } from "@/features/dorvan/store/dorvanActions";
import { paymentsStartOnboardingAction } from "@/features/payments/store/methodsActions";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { varekJoined } from "@/features/varek/store/initiativeActions";
import {
  type PlaceholderWalletCard,
  type WalletCard,
  type WalletCardCategory,
  type WalletCardCategoryFilter,
  walletAddCards,
  walletCardCategories,
  walletRemoveCards,
  walletRemoveCardsByType,
  walletResetPlaceholders,
  walletSetCategoryFilter,
  walletSetPaymentsRedirectBannerVisible,
  walletToggleLoadingState,
  walletUpsertCard
} from "./walletActions";

/** by key; a replaced card keeps its place */
type WalletCards = Readonly<Record<string, WalletCard>>;

interface WalletPreferences {
  readonly shouldShowPaymentsRedirectBanner: boolean;
  readonly categoryFilter?: WalletCardCategoryFilter;
}

interface WalletPlaceholders {
  /** from a card's key to its category */
  readonly items: Readonly<Record<string, WalletCardCategory>>;
  readonly isLoading: boolean;
}

export interface WalletFeatureState {
  readonly cards: WalletCards;
  readonly preferences: WalletPreferences;
  readonly placeholders: WalletPlaceholders;
}

const noCards: WalletCards = {};
const initialPreferences: WalletPreferences = { shouldShowPaymentsRedirectBanner: true };
const noPlaceholders: WalletPlaceholders = { items: {}, isLoading: false };

const withCards = (cards: WalletCards, added: ReadonlyArray<WalletCard>): WalletCards => ({
  ...cards,
  ...toIndexed(added, ({ key }) => key)
});

const filtered = <T>(
  record: Readonly<Record<string, T>>,
  isKept: (value: T, key: string) => boolean
): Readonly<Record<string, T>> =>
  Object.fromEntries(Object.entries(record).filter(([key, value]) => isKept(value, key)));

const categoriesByKey = (cards: ReadonlyArray<WalletCard>): WalletPlaceholders["items"] =>
  Object.fromEntries(
    cards
      .filter(({ type }) => type !== "placeholder")
      .map(({ key, category }) => [key, category] as const)
  );

/** The citizen adds something. The beginning counts where the end comes later, or isn't told by every phone. */
const isAddition = isAnyOf(
  dorvanCredentialsStore,
  dodRequestActivation,
  paymentsStartOnboardingAction.success,
  varekJoined
);

export const walletFeatureReducer = combineReducers({
  cards: createReducer(noCards, builder =>
    builder
      .addCase(walletUpsertCard, (cards, { payload }) => withCards(cards, [payload]))
      .addCase(walletAddCards, (cards, { payload }) => withCards(cards, payload))
      .addCase(walletRemoveCards, (cards, { payload }) =>
        filtered(cards, (_, key) => !payload.includes(key))
      )
      .addCase(walletRemoveCardsByType, (cards, { payload }) =>
        filtered(cards, ({ type }) => type !== payload)
      )
      .addCase(walletResetPlaceholders, cards =>
        filtered(cards, ({ type }) => type !== "placeholder")
      )
      .addCase(clearCache, () => noCards)
      .addCase(differentProfileLoggedIn, () => noCards)
  ),
  preferences: createReducer(initialPreferences, builder =>
    builder
      .addCase(walletSetCategoryFilter, (preferences, { payload }) => ({
        ...preferences,
        categoryFilter: payload
      }))
      .addCase(walletSetPaymentsRedirectBannerVisible, (preferences, { payload }) => ({
        ...preferences,
        shouldShowPaymentsRedirectBanner: payload
      }))
      // who adds something sees it, whatever they had chosen to see
      .addMatcher(isAddition, preferences => ({ ...preferences, categoryFilter: undefined }))
  ),
  placeholders: createReducer(noPlaceholders, builder =>
    builder
      .addCase(walletAddCards, ({ items, isLoading }, { payload }) => ({
        items: { ...items, ...categoriesByKey(payload) },
        isLoading
      }))
      .addCase(walletRemoveCards, ({ items, isLoading }, { payload }) => ({
        items: filtered(items, (_, key) => !payload.includes(key)),
        isLoading
      }))
      .addCase(walletToggleLoadingState, ({ items }, { payload }) => ({
        items,
        isLoading: payload
      }))
      // without placeholders nothing is awaited any more: an empty wallet is empty
      .addCase(walletResetPlaceholders, (_, { payload }) => ({
        items: categoriesByKey(payload),
        isLoading: false
      }))
      .addCase(clearCache, () => noPlaceholders)
      .addCase(differentProfileLoggedIn, () => noPlaceholders)
  )
});

/** A banner that was closed stays closed. */
export const walletAfterLogout = (
  { preferences: { shouldShowPaymentsRedirectBanner } }: WalletFeatureState,
  initial: WalletFeatureState
): WalletFeatureState => ({
  ...initial,
  preferences: { ...initial.preferences, shouldShowPaymentsRedirectBanner }
});

export const walletPersistConfigs: ReadonlyArray<PersistConfig> = [
  {
    path: ["features", "wallet", "preferences"],
    key: "walletPreferences",
    storage: keyValueStorage,
    whitelist: ["shouldShowPaymentsRedirectBanner"]
  },
  {
    path: ["features", "wallet", "placeholders"],
    key: "walletPlaceholders",
    storage: keyValueStorage
  }
];

const selectWallet = ({ features }: GlobalState) => features.wallet;

/** Placeholders count as cards. */
export const selectWalletCards = createSelector(
  (state: GlobalState) => selectWallet(state).cards,
  toArray
);
export const selectSortedWalletCards = createSelector(selectWalletCards, cards =>
  [...cards].sort(
    (a, b) => walletCardCategories.indexOf(a.category) - walletCardCategories.indexOf(b.category)
  )
);
export const selectWalletDorvanCards = createSelector(selectSortedWalletCards, cards =>
  cards.filter(({ category }) => category === "dorvan")
);
export const selectWalletOtherCards = createSelector(selectSortedWalletCards, cards =>
  cards.filter(({ category }) => category !== "dorvan")
);
export const selectWalletPlaceholders = createSelector(
  (state: GlobalState) => selectWallet(state).placeholders.items,
  items =>
    Object.entries(items).map(
      ([key, category]): PlaceholderWalletCard => ({ key, category, type: "placeholder" })
    )
);

export const selectIsWalletCardsLoading = (state: GlobalState) =>
  selectWallet(state).placeholders.isLoading;
/** There are two sections to choose from. */
export const areWalletCategoryFiltersShownSelector = (state: GlobalState) =>
  dorvanLifecycleIsValidSelector(state) && !dorvanIsWalletEmptySelector(state);
/** Counts only while the citizen can change it. */
export const selectWalletCategoryFilter = (state: GlobalState) =>
  areWalletCategoryFiltersShownSelector(state)
    ? selectWallet(state).preferences.categoryFilter
    : undefined;
export const isWalletPaymentsRedirectBannerVisibleSelector = (state: GlobalState) =>
  selectWallet(state).preferences.shouldShowPaymentsRedirectBanner;

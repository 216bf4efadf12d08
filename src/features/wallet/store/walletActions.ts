import { createAction } from "@reduxjs/toolkit";

/** in the order in which the wallet shows them */
export const walletCardCategories = ["dorvan", "dod", "bonus", "payment"] as const;
export type WalletCardCategory = (typeof walletCardCategories)[number];

export const walletCardCategoryFilters = ["dorvan", "other"] as const;
export type WalletCardCategoryFilter = (typeof walletCardCategoryFilters)[number];

interface Card<Type extends string, Category extends WalletCardCategory> {
  /** a card replaces the one that has its key */
  readonly key: string;
  readonly type: Type;
  readonly category: Category;
}

export interface PaymentWalletCard extends Card<"payment", "payment"> {
  readonly walletId: string;
  /** the last four digits */
  readonly hpan?: string;
  readonly brand?: string;
  readonly expireDate?: Date;
  /** masked */
  readonly holderEmail?: string;
  /** masked */
  readonly holderPhone?: string;
}

export interface DodWalletCard extends Card<"dod", "dod"> {
  /** only of an activated card */
  readonly expireDate?: Date;
  readonly isExpired?: boolean;
  readonly isRevoked?: boolean;
}

export interface VarekWalletCard extends Card<"varek", "bonus"> {
  readonly initiativeId: string;
  readonly name: string;
  /** in cents */
  readonly amount: number;
  /** the citizen has left it, and can't spend anything of it any more */
  readonly isRemoved?: boolean;
  /** nothing can be spent for now */
  readonly isPaused?: boolean;
  readonly avatarSource: { readonly uri?: string };
  readonly expireDate: Date;
}

export interface DorvanWalletCard extends Card<"dorvan", "dorvan"> {
  readonly credentialType: string;
  readonly status?: "valid" | "expiring" | "expired";
}

/** Stands where a card was at the last launch, until its feature has answered. */
export type PlaceholderWalletCard = Card<"placeholder", WalletCardCategory>;

export type WalletCard =
  PaymentWalletCard | DodWalletCard | VarekWalletCard | DorvanWalletCard | PlaceholderWalletCard;

export const walletUpsertCard = createAction<WalletCard>("WALLET_UPSERT_CARD");
export const walletAddCards = createAction<ReadonlyArray<WalletCard>>("WALLET_ADD_CARDS");
/** by their keys */
export const walletRemoveCards = createAction<ReadonlyArray<string>>("WALLET_REMOVE_CARDS");
export const walletRemoveCardsByType = createAction<WalletCard["type"]>(
  "WALLET_REMOVE_CARDS_BY_TYPE"
);

export const walletToggleLoadingState = createAction<boolean>("WALLET_TOGGLE_LOADING_STATE");
/** Drops all placeholders; the next launch has one for each of these cards. */
export const walletResetPlaceholders = createAction<ReadonlyArray<WalletCard>>(
  "WALLET_RESET_PLACEHOLDERS"
);

/** without a filter, all cards show */
export const walletSetCategoryFilter = createAction<WalletCardCategoryFilter | undefined>(
  "WALLET_SET_CATEGORY_FILTER"
);
export const walletSetPaymentsRedirectBannerVisible = createAction<boolean>(
  "WALLET_SET_PAYMENTS_REDIRECT_BANNER_VISIBLE"
);

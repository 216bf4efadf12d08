/** Saved payment methods: what is asked of the payment manager, and what it answers. */
import { type Action, createAction, type PayloadAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import type {
  CreditCard,
  EnableableFunctions,
  Wallet
} from "@/features/paymentManager/api/methods";
import type { PspData } from "@/features/paymentManager/api/records";

type Wallets = ReadonlyArray<LegacyWallet>;
type Told<Payload> = (action: { readonly payload: Payload }) => void;

interface Callbacks<Success, Failure> {
  readonly onSuccess?: Told<Success>;
  readonly onFailure?: Told<Failure>;
}

// the list

export const fetchWalletsRequest = createAction("WALLETS_LOAD_REQUEST");
/** Waits first when the last requests failed. */
export const fetchWalletsRequestWithExpBackoff = createAction("WALLETS_LOAD_BACKOFF_REQUEST");
export const fetchWalletsSuccess = createAction<Wallets>("WALLETS_LOAD_SUCCESS");
export const fetchWalletsFailure = createAction<Error>("WALLETS_LOAD_FAILURE");

// a new card

/** All that is ever said of a new card. Its number and its security code wait in `newCard`. */
export interface CardTraces extends Pick<CreditCard, "expireMonth" | "expireYear"> {
  /** tells one card from another, on this phone only */
  readonly hashedPan: string;
  /** the last digits */
  readonly blurredPan: string;
}
export interface NewCreditCard {
  readonly creditcard: Pick<Wallet, "favourite"> & {
    readonly type: "CREDIT_CARD";
    readonly creditCard: CardTraces;
  };
  /** what `getLookUpId` gives, for the history */
  readonly lookupId: string | undefined;
}
export type AddCreditCardFailure =
  { readonly kind: "ALREADY_EXISTS" } | { readonly kind: "GENERIC_ERROR"; readonly reason: string };

export const addWalletCreditCardInit = createAction("WALLET_ADD_CREDITCARD_INIT");
/** The card is added, or given up: what is still on its way for it counts no more. */
export const addWalletCreditCardEnd = createAction("WALLET_ADD_CREDITCARD_END");
export const addWalletCreditCardRequest = createAction<NewCreditCard>(
  "WALLET_ADD_CREDITCARD_REQUEST"
);
/** Waits first when the last requests failed. */
export const addWalletCreditCardWithBackoffRetryRequest = createAction<NewCreditCard>(
  "WALLET_ADD_CREDITCARD_WITH_BACKOFF_REQUEST"
);
export interface SavedCreditCard {
  readonly data: Pick<Wallet, "idWallet"> & {
    readonly creditCard?: Pick<CreditCard, "id" | "brand">;
  };
}
export const addWalletCreditCardSuccess = createAction<SavedCreditCard>(
  "WALLET_ADD_CREDITCARD_SUCCESS"
);
export const addWalletCreditCardFailure = createAction<AddCreditCardFailure>(
  "WALLET_ADD_CREDITCARD_FAILURE"
);

/** The bank has confirmed the card, which is now saved. */
export const addWalletNewCreditCardSuccess = createAction("WALLET_ADD_NEW_CREDITCARD_SUCCESS");
export const addWalletNewCreditCardFailure = createAction("WALLET_ADD_NEW_CREDITCARD_FAILURE");
/** The origins that the bank's check led through. */
export const creditCardPaymentNavigationUrls = createAction<ReadonlyArray<string>>(
  "CREDITCARD_PAYMENT_NAVIGATION_URLS"
);
/** The page reached its end, or the citizen left it. */
export const addCreditCardWebViewEnd = createAction<"EXIT_PATH" | "USER_ABORT">(
  "ADD_CREDIT_CARD_WEB_VIEW_END"
);
/** For the page on which the bank confirms the card. */
export const refreshPMTokenWhileAddCreditCard = asyncAction(
  "REFRESH_PM_TOKEN_WHILE_ADD_CREDIT_CARD"
)<{ readonly idWallet: number }, string, Error>();
/** Adds the card that waits in `newCard`. */
export const runStartOrResumeAddCreditCardSaga = createAction<{
  readonly setAsFavorite: boolean;
  /** without the new method when the list couldn't be read again */
  readonly onSuccess?: (wallet: LegacyWallet | undefined) => void;
  readonly onFailure?: (reason?: "ALREADY_EXISTS") => void;
}>("RUN_ADD_CREDIT_CARD_SAGA");

// changes

export const deleteWalletRequest = createAction<
  { readonly walletId: number } & Callbacks<Wallets, Error>
>("WALLET_DELETE_REQUEST");
/** Tells those that are left. */
export const deleteWalletSuccess = createAction<Wallets>("WALLET_DELETE_SUCCESS");
export const deleteWalletFailure = createAction<Error>("WALLET_DELETE_FAILURE");

/** All methods that serve this function. */
export const deleteAllPaymentMethodsByFunction = asyncAction("WALLETS_DELETE_ALL_BY_FUNCTION")<
  EnableableFunctions,
  { readonly wallets: Wallets; readonly deletedMethodsCount: number },
  { readonly error: Error }
>();

export const setFavouriteWalletRequest = createAction<number | undefined>(
  "WALLET_SET_FAVOURITE_REQUEST"
);
export const isFavouriteChosen = (action: Action): action is PayloadAction<number> =>
  setFavouriteWalletRequest.match(action) && action.payload !== undefined;
export const setFavouriteWalletSuccess = createAction<Wallet>("WALLET_SET_FAVOURITE_SUCCESS");
export const setFavouriteWalletFailure = createAction<Error>("WALLET_SET_FAVOURITE_FAILURE");

/** Whether a method may pay notices. */
export const updatePaymentStatus = asyncAction("WALLET_UPDATE_PAYMENT_STATUS")<
  { readonly idWallet: number; readonly paymentEnabled: boolean },
  LegacyWallet,
  NetworkError
>();

interface UpdatedPsp {
  readonly wallets: Wallets;
  readonly updatedWallet: Wallet;
}
/** Through whom a method pays this payment. */
export const paymentUpdateWalletPsp = asyncAction("PAYMENT_UPDATE_WALLET_PSP")<
  {
    readonly psp: PspData;
    readonly wallet: LegacyWallet;
    readonly idPayment: string;
  } & Callbacks<UpdatedPsp, Error>,
  UpdatedPsp,
  Error
>();

// the payment manager's workers

/** False for a citizen without a confirmed e-mail address, who has no session there. */
export const setWalletSessionEnabled = createAction<boolean>("WALLET_SET_SESSION_ENABLED");
/** Requests find their handlers from now on. */
export const walletPaymentHandlersInitialized = createAction("WALLET_PAYMENT_HANDLERS_INITIALIZED");

export const runSendAddCobadgeTrackSaga = createAction("RUN_SEND_ADD_COBADGE_MESSAGE_SAGA");
/** Whether the citizen is told that co-badge cards can be added. */
export const sendAddCobadgeMessage = createAction<boolean>("SEND_ADD_COBADGE_MESSAGE");

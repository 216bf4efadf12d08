/** The saved payment methods, as the payment manager last told them, and which of them serves for what. */
import { createReducer, createSelector, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { createSource } from "@/app/store/sources";
import { getErrorFromNetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import {
  isBancomat,
  isBPay,
  isCreditCard,
  isPayPal
} from "@/features/paymentManager/api/methodKinds";
import { knownBanksSelector } from "./banks";
import {
  enhancePaymentMethod,
  hasPaymentFeature,
  isCobadge,
  isPayable,
  type PaymentMethod
} from "./paymentMethods";
import { paymentCompletedSuccess } from "./paymentsActions";
import {
  type AddCreditCardFailure,
  addWalletCreditCardEnd,
  addWalletCreditCardFailure,
  addWalletCreditCardInit,
  addWalletCreditCardRequest,
  addWalletCreditCardSuccess,
  addWalletCreditCardWithBackoffRetryRequest,
  deleteAllPaymentMethodsByFunction,
  deleteWalletFailure,
  deleteWalletRequest,
  deleteWalletSuccess,
  fetchWalletsFailure,
  fetchWalletsRequest,
  fetchWalletsRequestWithExpBackoff,
  fetchWalletsSuccess,
  paymentUpdateWalletPsp,
  type SavedCreditCard,
  setFavouriteWalletFailure,
  setFavouriteWalletRequest,
  setFavouriteWalletSuccess,
  updatePaymentStatus
} from "./walletsActions";

export const savedWallets = createSource(
  {
    request: fetchWalletsRequestWithExpBackoff,
    success: fetchWalletsSuccess,
    failure: fetchWalletsFailure
  },
  // a payment changes the order: the method used last comes first
  { changedBy: [paymentCompletedSuccess] }
);

type WalletById = Readonly<Record<number, LegacyWallet>>;

export interface WalletsState {
  readonly walletById: pot.Pot<WalletById, Error>;
  /** the card that is being added */
  readonly creditCardAddWallet: pot.Pot<SavedCreditCard, AddCreditCardFailure>;
  readonly deleteAllByFunction: RemoteValue<
    { readonly deletedMethodsCount: number },
    { readonly error: Error }
  >;
  /** the method that is being made the favourite, then the favourite itself */
  readonly updatingFavouriteWallet: pot.Pot<number, Error>;
}

export const WALLETS_INITIAL_STATE: WalletsState = {
  walletById: pot.none,
  creditCardAddWallet: pot.none,
  deleteAllByFunction: remoteUndefined,
  updatingFavouriteWallet: pot.none
};

const byId = (wallets: ReadonlyArray<LegacyWallet>): pot.Pot<WalletById, Error> =>
  pot.some(Object.fromEntries(wallets.map(wallet => [wallet.idWallet, wallet])));

const failed = (state: WalletsState, error: Error): WalletsState => ({
  ...state,
  walletById: pot.toError(state.walletById, error)
});

export const walletsReducer = createReducer(WALLETS_INITIAL_STATE, builder =>
  builder
    .addCase(paymentUpdateWalletPsp.success, (state, { payload: { wallets } }) => ({
      ...state,
      walletById: byId(wallets)
    }))
    .addCase(updatePaymentStatus.success, (state, { payload }) => ({
      ...state,
      walletById: pot.some({
        ...pot.getOrElse(state.walletById, {}),
        [payload.idWallet]: payload
      })
    }))
    .addCase(updatePaymentStatus.failure, (state, { payload }) =>
      failed(state, getErrorFromNetworkError(payload))
    )
    .addCase(setFavouriteWalletRequest, (state, { payload }) =>
      payload === undefined
        ? state
        : {
            ...state,
            updatingFavouriteWallet: pot.toUpdating(state.updatingFavouriteWallet, payload)
          }
    )
    .addCase(setFavouriteWalletFailure, (state, { payload }) => ({
      ...state,
      updatingFavouriteWallet: pot.toError(state.updatingFavouriteWallet, payload)
    }))
    .addCase(setFavouriteWalletSuccess, (state, { payload: { idWallet } }) => ({
      ...state,
      updatingFavouriteWallet: pot.some(idWallet),
      walletById: pot.map(state.walletById, wallets =>
        Object.fromEntries(
          Object.values(wallets).map(wallet => [
            wallet.idWallet,
            { ...wallet, favourite: wallet.idWallet === idWallet }
          ])
        )
      )
    }))
    .addCase(addWalletCreditCardSuccess, (state, { payload }) => ({
      ...state,
      creditCardAddWallet: pot.some(payload)
    }))
    .addCase(addWalletCreditCardFailure, (state, { payload }) => ({
      ...state,
      creditCardAddWallet: pot.noneError(payload)
    }))
    .addCase(deleteAllPaymentMethodsByFunction.request, state => ({
      ...state,
      deleteAllByFunction: remoteLoading
    }))
    .addCase(
      deleteAllPaymentMethodsByFunction.success,
      (state, { payload: { wallets, deletedMethodsCount } }) => ({
        ...state,
        walletById: byId(wallets),
        deleteAllByFunction: remoteReady({ deletedMethodsCount })
      })
    )
    .addCase(deleteAllPaymentMethodsByFunction.failure, (state, { payload }) => ({
      ...state,
      deleteAllByFunction: remoteError(payload)
    }))
    .addMatcher(
      isAnyOf(
        fetchWalletsRequestWithExpBackoff,
        fetchWalletsRequest,
        paymentUpdateWalletPsp.request,
        updatePaymentStatus.request,
        deleteWalletRequest
      ),
      state => ({ ...state, walletById: pot.toLoading(state.walletById) })
    )
    .addMatcher(isAnyOf(fetchWalletsSuccess, deleteWalletSuccess), (state, { payload }) => ({
      ...state,
      walletById: byId(payload)
    }))
    .addMatcher(
      isAnyOf(fetchWalletsFailure, deleteWalletFailure, paymentUpdateWalletPsp.failure),
      (state, { payload }) => failed(state, payload)
    )
    .addMatcher(isAnyOf(addWalletCreditCardInit, addWalletCreditCardEnd), state => ({
      ...state,
      creditCardAddWallet: pot.none
    }))
    .addMatcher(
      isAnyOf(addWalletCreditCardWithBackoffRetryRequest, addWalletCreditCardRequest),
      state => ({ ...state, creditCardAddWallet: pot.noneLoading })
    )
);

export const getAllWallets = ({ wallet }: GlobalState): WalletsState => wallet.wallets;
export const getWalletsById = (state: GlobalState) => getAllWallets(state).walletById;
export const updatingFavouriteWalletSelector = (state: GlobalState) =>
  getAllWallets(state).updatingFavouriteWallet;
/** @public */
export const deleteAllPaymentMethodsByFunctionSelector = (state: GlobalState) =>
  getAllWallets(state).deleteAllByFunction;

/** Those used last come first, those never used by their age. */
export const walletsSelector = createSelector(getWalletsById, wallets =>
  pot.map(wallets, all =>
    Object.values(all).toSorted(
      (a, b) => (b.lastUsage?.getTime() ?? 0) - (a.lastUsage?.getTime() ?? 0)
    )
  )
);

export const getFavoriteWallet = createSelector(getWalletsById, wallets =>
  pot.mapNullable(wallets, all => Object.values(all).find(({ favourite }) => favourite))
);
export const getFavoriteWalletId = createSelector(getFavoriteWallet, wallet =>
  pot.map(wallet, ({ idWallet }) => idWallet)
);

/** Whether the method may pay notices; nothing for one that isn't known. */
export const getPaymentStatusById = createSelector(
  [getWalletsById, (_: GlobalState, idWallet: number) => idWallet],
  (wallets, idWallet) => pot.map(wallets, all => all[idWallet]?.paymentMethod?.tallix)
);

// the methods of a kind that the app handles

const ofMethods =
  <M extends PaymentMethod>(chosen: (method: PaymentMethod) => method is M) =>
  (methods: pot.Pot<ReadonlyArray<PaymentMethod>, Error>) =>
    pot.map(methods, all => all.filter(chosen));

export const paymentMethodsSelector = createSelector(
  [walletsSelector, knownBanksSelector],
  (wallets, banks) =>
    pot.map(wallets, all =>
      all.flatMap(({ paymentMethod }) =>
        paymentMethod ? [enhancePaymentMethod(paymentMethod, banks)] : []
      )
    )
);

/** Those that can pay notices. */
export const withPaymentFeatureSelector = createSelector(
  [paymentMethodsSelector, (_: GlobalState, now: Date) => now],
  (methods, now): ReadonlyArray<PaymentMethod> =>
    pot.getOrElse(methods, []).filter(method => isPayable(method, now))
);

export const bancomatListSelector = createSelector(
  paymentMethodsSelector,
  ofMethods(method => isBancomat(method))
);
export const creditCardListSelector = createSelector(
  paymentMethodsSelector,
  ofMethods(method => isCreditCard(method))
);
export const bPayListSelector = createSelector(
  paymentMethodsSelector,
  ofMethods(method => isBPay(method))
);
export const paypalListSelector = createSelector(
  paymentMethodsSelector,
  ofMethods(method => isPayPal(method))
);
export const paypalSelector = createSelector(paypalListSelector, accounts =>
  pot.mapNullable(accounts, ([first]) => first)
);

const withId = <M extends PaymentMethod>(
  methods: pot.Pot<ReadonlyArray<M>, Error>,
  id: number
): M | undefined => pot.getOrElse(methods, []).find(({ idWallet }) => idWallet === id);

export const paymentMethodByIdSelector = (state: GlobalState, idWallet: number) =>
  withId(paymentMethodsSelector(state), idWallet);
export const creditCardByIdSelector = (state: GlobalState, idWallet: number) =>
  withId(creditCardListSelector(state), idWallet);

// those that the wallet shows

const ownChannels = ["ZELVO", "LUMAR"];

/** One that was saved elsewhere doesn't show here. */
export const isVisibleInWallet = ({
  onboardingChannel
}: Pick<PaymentMethod, "onboardingChannel">): boolean =>
  onboardingChannel === undefined || ownChannels.includes(onboardingChannel.trim().toUpperCase());

const visible = <M extends PaymentMethod>(methods: pot.Pot<ReadonlyArray<M>, Error>) =>
  pot.map(methods, all => all.filter(isVisibleInWallet));

const PAYS = -1;
const place = (method: PaymentMethod) => (hasPaymentFeature(method) ? PAYS : method.idWallet);

/** Those that can pay come first. */
export const paymentMethodListVisibleInWalletSelector = createSelector(
  paymentMethodsSelector,
  methods => pot.map(visible(methods), all => all.toSorted((a, b) => place(a) - place(b)))
);
export const creditCardListVisibleInWalletSelector = createSelector(creditCardListSelector, cards =>
  visible(cards)
);
export const bancomatListVisibleInWalletSelector = createSelector(bancomatListSelector, cards =>
  visible(cards)
);
export const bPayListVisibleInWalletSelector = createSelector(bPayListSelector, accounts =>
  visible(accounts)
);
/** Without those that pay notices. */
export const cobadgeListVisibleInWalletSelector = createSelector(
  creditCardListVisibleInWalletSelector,
  cards => pot.map(cards, all => all.filter(card => !card.tallix && isCobadge(card)))
);

// cards in their first form

export const creditCardWalletV1Selector = createSelector(walletsSelector, wallets =>
  pot.map(wallets, all => all.filter(({ paymentMethod }) => paymentMethod?.walletType === "Card"))
);
export const tallixCreditCardWalletV1Selector = createSelector(creditCardWalletV1Selector, cards =>
  pot.map(cards, all => all.filter(({ paymentMethod }) => paymentMethod?.tallix))
);

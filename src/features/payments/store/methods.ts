/** The citizen's saved payment methods, the one that they look at, and the one that they are adding. */
import {
  type Action,
  combineReducers,
  createReducer,
  createSelector,
  isAnyOf
} from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never } from "@/app/store/loaded";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { createSource } from "@/app/store/sources";
import { isSpreading } from "@/core/dates";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { addCoBadgeToWallet } from "@/features/paymentManager/store/coBadgeActions";
import {
  addWalletCreditCardEnd,
  deleteWalletSuccess,
  updatePaymentStatus
} from "@/features/paymentManager/store/walletsActions";
import {
  type WalletInfo,
  WalletStatusEnum,
  type Wallets
} from "@/features/payments/api/wallet/records";
import type { OnboardingResult } from "@/features/payments/methodPage";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { bankPageOpenedAction } from "./atBank";
import { initPaymentStateAction } from "./checkoutActions";
import { storePaymentOutcomeToHistory } from "./historyActions";
import { isMethodOnboardable } from "./methodRules";
import {
  getPaymentsWalletUserMethods,
  type MethodDetailsFailure,
  methodRemovedAction,
  paymentsDeleteMethodAction,
  paymentsGetMethodDetailsAction,
  paymentsInitOnboardingWithRptIdToResume,
  paymentsOnboardingGetMethodsAction,
  paymentsOnboardingPageEndedAction,
  paymentsOnboardingPageLeftAction,
  paymentsOnboardingPageOpenedAction,
  paymentsPayPalBannerSetIsClosedAction,
  paymentsResetRptIdToResume,
  paymentsStartOnboardingAction,
  paymentsToggleTallixCapabilityAction
} from "./methodsActions";

// all of them

type UserMethods = pot.Pot<Wallets, NetworkError>;
const loadedMethods = loadedBy(getPaymentsWalletUserMethods);

const userMethodsReducer = (state: UserMethods | undefined, action: Action): UserMethods => {
  const next = loadedMethods(state, action);
  return paymentsDeleteMethodAction.success.match(action)
    ? pot.map(next, ({ wallets }) => ({
        wallets: wallets?.filter(({ walletId }) => walletId !== action.payload)
      }))
    : next;
};
export const savedMethods = createSource(getPaymentsWalletUserMethods, {
  changedBy: [
    paymentsToggleTallixCapabilityAction.success,
    paymentsDeleteMethodAction.success,
    // not every phone tells how its page ends
    paymentsStartOnboardingAction.success,
    paymentsOnboardingPageLeftAction,
    // cards are the same in the former system, where initiatives have them added
    addWalletCreditCardEnd,
    addCoBadgeToWallet.success,
    deleteWalletSuccess,
    updatePaymentStatus.success
  ]
});
export const walletReducer = combineReducers({
  userMethods: userMethodsReducer,
  /** when the citizen has removed each, by its id; one that the platform doesn't find may be too new for it */
  removedAt: createReducer<Record<string, number>>({}, builder =>
    builder.addCase(methodRemovedAction, (removedAt, { payload }) => {
      removedAt[payload] = Date.now();
    })
  )
});

export const paymentsWalletUserMethodsSelector = createSelector(
  ({ features }: GlobalState) => features.payments.wallet.userMethods,
  methods =>
    pot.map(methods, ({ wallets = [] }) =>
      wallets.toSorted((a, b) => b.creationDate.getTime() - a.creationDate.getTime())
    )
);
const noMethods: ReadonlyArray<WalletInfo> = [];
export const paymentsWalletUserMethodsFromPotSelector = (state: GlobalState) =>
  pot.getOrElse(paymentsWalletUserMethodsSelector(state), noMethods);
/** Without those that are still being added. */
export const savedMethodIdsSelector = createSelector(
  paymentsWalletUserMethodsFromPotSelector,
  methods =>
    methods
      .filter(({ status }) => status === WalletStatusEnum.VALIDATED)
      .map(({ walletId }) => walletId)
);
export const getPaymentsAnalyticsConfiguration = (state: GlobalState) => ({
  savedPaymentMethods: paymentsWalletUserMethodsFromPotSelector(state).length
});

/** What the platform tells of the saved methods, which may be from before a removal. */
export const withoutRemoved = <Method extends { readonly walletId: string }>(
  { features }: GlobalState,
  methods: ReadonlyArray<Method>
) => {
  const { removedAt } = features.payments.wallet;
  return methods.filter(({ walletId }) => !isSpreading(removedAt[walletId] ?? 0));
};

// the one on the screen

type Details = pot.Pot<WalletInfo, MethodDetailsFailure>;
const loadedDetails = loadedBy(paymentsGetMethodDetailsAction, {
  isKept: (held, { walletId }) => held.walletId === walletId,
  initial: pot.noneLoading
});

const walletDetailsReducer = (state: Details | undefined, action: Action): Details => {
  const next = loadedDetails(state, action);
  return paymentsToggleTallixCapabilityAction.success.match(action)
    ? // by now it may be another one
      pot.map(next, method =>
        method.walletId === action.payload.walletId ? { ...method, ...action.payload } : method
      )
    : next;
};
export const methodDetails = (walletId: string) => {
  const { request, cancel } = paymentsGetMethodDetailsAction;
  return createSource(
    // another one takes its place
    { ...paymentsGetMethodDetailsAction, cancel: { match: isAnyOf(request, cancel) } },
    { payload: { walletId }, id: walletId, isOwn: payload => payload.walletId === walletId }
  );
};
export const detailsReducer = combineReducers({
  walletDetails: walletDetailsReducer,
  isWalletPayPalBannerClosed: createReducer(false, builder =>
    builder.addCase(paymentsPayPalBannerSetIsClosedAction, (_, { payload }) => payload)
  )
});
export const paymentsWalletPersistConfig: PersistConfig = {
  path: ["features", "payments", "details"],
  key: "paymentsWallet",
  storage: keyValueStorage,
  whitelist: ["isWalletPayPalBannerClosed"]
};

export const selectPaymentMethodDetails = ({ features }: GlobalState) =>
  features.payments.details.walletDetails;
/** What is known of it: as it was read by itself, or else with all others. */
export const savedMethodSelector = (state: GlobalState, id: string): WalletInfo | undefined => {
  const isIt = ({ walletId }: WalletInfo) => walletId === id;
  const details = pot.toUndefined(pot.filter(selectPaymentMethodDetails(state), isIt));
  return details ?? paymentsWalletUserMethodsFromPotSelector(state).find(isIt);
};
export const walletPayPalBannerClosedSelector = ({ features }: GlobalState) =>
  features.payments.details.isWalletPayPalBannerClosed;

// the one that is being added

export const methodsToAdd = createSource(paymentsOnboardingGetMethodsAction);

/** The provider's page, until its end has reached the app, which may have ended meanwhile. */
export interface MethodPage {
  readonly openedAt: number;
  /** of the methods that were there before, if they were known */
  readonly knownIds?: ReadonlyArray<string>;
  /** 29 digits of the notice that waits for the new one */
  readonly rptId?: string;
  /** what it has told, until a screen tells it */
  readonly end?: OnboardingResult;
}

const nothing = () => null;
export const onboardingReducer = combineReducers({
  paymentMethods: loadedBy(paymentsOnboardingGetMethodsAction, { initial: pot.noneLoading }),
  result: loadedBy(paymentsStartOnboardingAction, { isKept: never }),
  selectedPaymentMethodId: createReducer<string | null>(null, builder =>
    builder
      .addCase(paymentsStartOnboardingAction.request, (_, { payload }) => payload.paymentMethodId)
      .addCase(paymentsStartOnboardingAction.cancel, nothing)
  ),
  rptIdToResume: createReducer<string | null>(null, builder =>
    builder
      .addCase(paymentsInitOnboardingWithRptIdToResume, (_, { payload }) => payload.rptId)
      .addCase(paymentsResetRptIdToResume, nothing)
      // the citizen pays otherwise
      .addCase(initPaymentStateAction, nothing)
      .addCase(storePaymentOutcomeToHistory, nothing)
  ),
  page: createReducer<MethodPage | null>(null, builder =>
    builder
      .addCase(paymentsOnboardingPageOpenedAction, (_, { payload }) => ({
        ...payload,
        openedAt: Date.now()
      }))
      .addCase(
        paymentsOnboardingPageEndedAction,
        (page, { payload: end }) => page && { ...page, end }
      )
      .addCase(paymentsOnboardingPageLeftAction, nothing)
      // the bank's page takes its place in the browser
      .addCase(bankPageOpenedAction, nothing)
      .addCase(differentProfileLoggedIn, nothing)
      // who only looks at a notice meanwhile, or at the methods, still comes back to the one that waits
      .addCase(storePaymentOutcomeToHistory, page => page && { ...page, rptId: undefined })
  )
});
export const paymentOnboardingPersistConfig: PersistConfig = {
  path: ["features", "payments", "onboarding"],
  key: "paymentOnboarding",
  storage: keyValueStorage,
  whitelist: ["page"]
};

/** Those that can be added now. */
export const selectPaymentOnboardingMethods = createSelector(
  ({ features }: GlobalState) => features.payments.onboarding.paymentMethods,
  methods =>
    pot.map(methods, ({ paymentMethods = [] }) => paymentMethods.filter(isMethodOnboardable))
);
export const selectPaymentOnboardingRequestResult = ({ features }: GlobalState) =>
  features.payments.onboarding.result;
export const selectPaymentOnboardingSelectedMethod = ({ features }: GlobalState) =>
  features.payments.onboarding.selectedPaymentMethodId ?? undefined;
export const selectPaymentOnboardingRptIdToResume = ({ features }: GlobalState) =>
  features.payments.onboarding.rptIdToResume ?? undefined;
export const selectMethodPage = ({ features }: GlobalState) => features.payments.onboarding.page;

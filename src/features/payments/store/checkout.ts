/** The checkout under way: one notice, from its details to the provider's page. It begins empty with every payment. */
import { createReducer, type PayloadAction } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type {
  PaymentMethodResponse,
  PaymentMethodsResponse
} from "@/features/payments/api/catalogue";
import type {
  UserLastPaymentMethodResponse,
  WalletInfo,
  Wallets
} from "@/features/payments/api/checkout/methods";
import type {
  Bundle,
  NewTransactionResponse,
  PaymentRequestsGetResponse,
  TransactionInfo
} from "@/features/payments/api/checkout/records";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import {
  type CheckoutFailure,
  initPaymentStateAction,
  type PaymentStartOptions,
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsDeleteTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsGetPaymentMethodsAction,
  paymentsGetPaymentTransactionInfoAction,
  paymentsGetPaymentUserMethodsAction,
  paymentsGetRecentPaymentMethodUsedAction,
  paymentsStartPaymentAuthorizationAction,
  selectPaymentMethodAction,
  selectPaymentPspAction,
  WalletPaymentStepEnum,
  walletPaymentSetCurrentStep
} from "./checkoutActions";
import { getSortedPspList } from "./pspList";

/** as many positions as the step indicator has */
export const WALLET_PAYMENT_STEP_MAX = 4;

export interface CheckoutState {
  readonly currentStep: number;
  /** 29 digits */
  readonly rptId?: string;
  readonly onSuccess?: PaymentStartOptions["onSuccess"];
  readonly paymentDetails: pot.Pot<PaymentRequestsGetResponse, CheckoutFailure>;
  readonly userWallets: pot.Pot<Wallets, NetworkError>;
  readonly recentUsedPaymentMethod: pot.Pot<UserLastPaymentMethodResponse, NetworkError>;
  readonly allPaymentMethods: pot.Pot<PaymentMethodsResponse, NetworkError>;
  /** sorted */
  readonly pspList: pot.Pot<ReadonlyArray<Bundle>, NetworkError>;
  readonly selectedWallet?: WalletInfo;
  readonly selectedPaymentMethod?: PaymentMethodResponse;
  readonly selectedPsp?: Bundle;
  readonly transaction: pot.Pot<NewTransactionResponse | TransactionInfo, NetworkError>;
  readonly authorizationUrl: pot.Pot<string, NetworkError>;
}

const initialState: CheckoutState = {
  currentStep: WalletPaymentStepEnum.NONE,
  paymentDetails: pot.none,
  userWallets: pot.none,
  recentUsedPaymentMethod: pot.none,
  allPaymentMethods: pot.none,
  pspList: pot.none,
  transaction: pot.none,
  authorizationUrl: pot.none
};

type Pots = Pick<
  CheckoutState,
  | "paymentDetails"
  | "userWallets"
  | "recentUsedPaymentMethod"
  | "allPaymentMethods"
  | "pspList"
  | "transaction"
  | "authorizationUrl"
>;
type ValueOf<K extends keyof Pots> = Extract<Pots[K], { readonly kind: "PotSome" }>["value"];
type ErrorOf<K extends keyof Pots> = Extract<Pots[K], { readonly kind: "PotNoneError" }>["error"];

const loading = (field: keyof Pots) => (state: CheckoutState) => ({
  ...state,
  [field]: pot.toLoading<unknown, unknown>(state[field])
});
const loaded =
  <K extends keyof Pots>(field: K) =>
  (state: CheckoutState, { payload }: PayloadAction<ValueOf<K>>) => ({
    ...state,
    [field]: pot.some(payload)
  });
const failed =
  <K extends keyof Pots>(field: K) =>
  (state: CheckoutState, { payload }: PayloadAction<ErrorOf<K>>) => ({
    ...state,
    [field]: pot.toError<unknown, unknown>(state[field], payload)
  });
const withoutTransaction = (state: CheckoutState) => ({ ...state, transaction: pot.none });

/** What the citizen chose, at its new price; else the only offer, or their own bank's. */
const preselected = (offers: ReadonlyArray<Bundle>, chosen: Bundle | undefined) => {
  const [first] = offers;
  return (
    offers.find(({ idBundle }) => idBundle !== undefined && idBundle === chosen?.idBundle) ??
    (offers.length === 1 || first?.onUs ? first : undefined)
  );
};

export const checkoutReducer = createReducer(initialState, builder =>
  builder
    .addCase(initPaymentStateAction, (_, { payload: { onSuccess } }) => ({
      ...initialState,
      onSuccess
    }))
    .addCase(walletPaymentSetCurrentStep, (state, { payload }) => ({
      ...state,
      currentStep: Math.min(Math.max(payload, 1), WALLET_PAYMENT_STEP_MAX)
    }))

    .addCase(paymentsGetPaymentDetailsAction.request, (state, { payload }) => ({
      // another notice's transaction must not pay this one
      ...(payload === state.rptId ? state : { ...initialState, onSuccess: state.onSuccess }),
      rptId: payload,
      recentUsedPaymentMethod: pot.none,
      selectedPaymentMethod: undefined,
      selectedWallet: undefined,
      paymentDetails:
        payload === state.rptId ? pot.toLoading(state.paymentDetails) : pot.noneLoading
    }))
    .addCase(paymentsGetPaymentDetailsAction.success, loaded("paymentDetails"))
    .addCase(paymentsGetPaymentDetailsAction.failure, failed("paymentDetails"))

    .addCase(paymentsGetPaymentUserMethodsAction.request, loading("userWallets"))
    .addCase(paymentsGetPaymentUserMethodsAction.success, loaded("userWallets"))
    .addCase(paymentsGetPaymentUserMethodsAction.failure, failed("userWallets"))

    .addCase(paymentsGetPaymentMethodsAction.request, loading("allPaymentMethods"))
    .addCase(paymentsGetPaymentMethodsAction.success, loaded("allPaymentMethods"))
    .addCase(paymentsGetPaymentMethodsAction.failure, failed("allPaymentMethods"))

    .addCase(paymentsGetRecentPaymentMethodUsedAction.request, loading("recentUsedPaymentMethod"))
    .addCase(paymentsGetRecentPaymentMethodUsedAction.success, loaded("recentUsedPaymentMethod"))
    .addCase(paymentsGetRecentPaymentMethodUsedAction.failure, failed("recentUsedPaymentMethod"))

    .addCase(selectPaymentMethodAction, (state, { payload: { userWallet, paymentMethod } }) => ({
      ...state,
      selectedWallet: userWallet,
      selectedPaymentMethod: paymentMethod,
      selectedPsp: undefined,
      pspList: pot.none
    }))
    .addCase(paymentsCalculatePaymentFeesAction.request, loading("pspList"))
    .addCase(paymentsCalculatePaymentFeesAction.success, (state, { payload: { bundles } }) => {
      const offers = getSortedPspList(bundles, "default");
      return {
        ...state,
        currentStep:
          offers.length > 1
            ? WalletPaymentStepEnum.PICK_PSP
            : WalletPaymentStepEnum.CONFIRM_TRANSACTION,
        pspList: pot.some(offers),
        selectedPsp: preselected(offers, state.selectedPsp)
      };
    })
    .addCase(paymentsCalculatePaymentFeesAction.failure, failed("pspList"))
    .addCase(selectPaymentPspAction, (state, { payload }) => ({ ...state, selectedPsp: payload }))

    .addCase(paymentsCreateTransactionAction.request, loading("transaction"))
    .addCase(paymentsCreateTransactionAction.success, loaded("transaction"))
    .addCase(paymentsCreateTransactionAction.failure, withoutTransaction)
    .addCase(paymentsGetPaymentTransactionInfoAction.request, loading("transaction"))
    .addCase(paymentsGetPaymentTransactionInfoAction.success, loaded("transaction"))
    .addCase(paymentsGetPaymentTransactionInfoAction.failure, failed("transaction"))
    .addCase(paymentsDeleteTransactionAction.request, loading("transaction"))
    .addCase(paymentsDeleteTransactionAction.success, withoutTransaction)
    .addCase(paymentsDeleteTransactionAction.failure, failed("transaction"))

    .addCase(paymentsStartPaymentAuthorizationAction.request, loading("authorizationUrl"))
    .addCase(paymentsStartPaymentAuthorizationAction.success, (state, { payload }) => ({
      ...state,
      authorizationUrl: pot.some(payload.authorizationUrl)
    }))
    .addCase(paymentsStartPaymentAuthorizationAction.failure, failed("authorizationUrl"))
    .addCase(paymentsStartPaymentAuthorizationAction.cancel, state => ({
      ...state,
      authorizationUrl: pot.none
    }))

    .addCase(clearCache, () => initialState)
    .addCase(differentProfileLoggedIn, () => initialState)
);

export const selectCheckout = ({ features }: GlobalState) => features.payments.checkout;

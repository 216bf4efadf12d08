/** The checkout under way: one notice, from its details to the provider's page. It begins empty with every payment. */
import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, withLoaded } from "@/app/store/loaded";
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
  CalculateFeeResponse,
  NewTransactionResponse,
  PaymentRequestsGetResponse,
  TransactionInfo
} from "@/features/payments/api/checkout/records";
import {
  type AuthorizationFailure,
  type CheckoutBeginning,
  type CheckoutFailure,
  initPaymentStateAction,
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
  readonly onSuccess?: CheckoutBeginning["onSuccess"];
  /** the same object until another payment begins */
  readonly beginning: CheckoutBeginning;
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
  readonly authorizationUrl: pot.Pot<string, AuthorizationFailure>;
}

const initialState: CheckoutState = {
  beginning: {},
  currentStep: WalletPaymentStepEnum.NONE,
  paymentDetails: pot.none,
  userWallets: pot.none,
  recentUsedPaymentMethod: pot.none,
  allPaymentMethods: pot.none,
  pspList: pot.none,
  transaction: pot.none,
  authorizationUrl: pot.none
};

const offersIn = ({ bundles }: CalculateFeeResponse) => getSortedPspList(bundles, "default");

/** What the citizen chose, at its new price; else the only offer, or their own bank's. */
const preselected = (offers: ReadonlyArray<Bundle>, chosen: Bundle | undefined) => {
  const [first] = offers;
  return (
    offers.find(({ idBundle }) => idBundle !== undefined && idBundle === chosen?.idBundle) ??
    (offers.length === 1 || first?.onUs ? first : undefined)
  );
};

const stepsReducer = createReducer(initialState, builder =>
  builder
    .addCase(initPaymentStateAction, (_, { payload: beginning }) => ({
      ...initialState,
      onSuccess: beginning.onSuccess,
      beginning
    }))
    .addCase(walletPaymentSetCurrentStep, (state, { payload }) => ({
      ...state,
      currentStep: Math.min(Math.max(payload, 1), WALLET_PAYMENT_STEP_MAX)
    }))

    .addCase(paymentsGetPaymentDetailsAction.request, (state, { payload }) => ({
      // another notice's transaction must not pay this one
      ...(payload === state.rptId
        ? state
        : { ...initialState, onSuccess: state.onSuccess, beginning: state.beginning }),
      rptId: payload,
      recentUsedPaymentMethod: pot.none,
      selectedPaymentMethod: undefined,
      selectedWallet: undefined
    }))
    .addCase(selectPaymentMethodAction, (state, { payload: { userWallet, paymentMethod } }) => ({
      ...state,
      selectedWallet: userWallet,
      selectedPaymentMethod: paymentMethod,
      selectedPsp: undefined,
      pspList: pot.none
    }))
    .addCase(paymentsCalculatePaymentFeesAction.success, (state, { payload }) => {
      const offers = offersIn(payload);
      return {
        ...state,
        currentStep:
          offers.length > 1
            ? WalletPaymentStepEnum.PICK_PSP
            : WalletPaymentStepEnum.CONFIRM_TRANSACTION,
        selectedPsp: preselected(offers, state.selectedPsp)
      };
    })
    .addCase(selectPaymentPspAction, (state, { payload }) => ({ ...state, selectedPsp: payload }))
);

const transactionReducer = createReducer<CheckoutState["transaction"]>(pot.none, builder =>
  builder
    .addCase(paymentsCreateTransactionAction.failure, () => pot.none)
    .addCase(paymentsDeleteTransactionAction.success, () => pot.none)
    .addMatcher(
      isAnyOf(
        paymentsCreateTransactionAction.request,
        paymentsGetPaymentTransactionInfoAction.request,
        paymentsDeleteTransactionAction.request
      ),
      state => pot.toLoading(state)
    )
    .addMatcher(
      isAnyOf(
        paymentsCreateTransactionAction.success,
        paymentsGetPaymentTransactionInfoAction.success
      ),
      (_, { payload }) => pot.some(payload)
    )
    .addMatcher(
      isAnyOf(
        paymentsGetPaymentTransactionInfoAction.failure,
        paymentsDeleteTransactionAction.failure
      ),
      (state, { payload }) => pot.toError(state, payload)
    )
);

export const checkoutReducer = withLoaded(stepsReducer, {
  paymentDetails: loadedBy(paymentsGetPaymentDetailsAction),
  userWallets: loadedBy(paymentsGetPaymentUserMethodsAction),
  recentUsedPaymentMethod: loadedBy(paymentsGetRecentPaymentMethodUsedAction),
  allPaymentMethods: loadedBy(paymentsGetPaymentMethodsAction),
  pspList: loadedBy(paymentsCalculatePaymentFeesAction, { read: offersIn }),
  transaction: transactionReducer,
  authorizationUrl: loadedBy(paymentsStartPaymentAuthorizationAction, {
    read: ({ authorizationUrl }) => authorizationUrl
  })
});

export const selectCheckout = ({ features }: GlobalState) => features.payments.checkout;

/** The stacks of the payments, each with what its screens are given. */
import type { PaymentNoticeNumber } from "@/core/codecs/paymentNotice";
import type { Dettaglio } from "@/features/paymentManager/api/records";
import type { WalletPaymentOutcome } from "@/features/payments/api/checkout/outcomes";
import type { CartItem } from "@/features/payments/api/receipts/records";
import type { WalletOnboardingOutcome } from "@/features/payments/api/wallet/outcomes";
import type { LeftPageEnd } from "@/features/payments/methodPage";
import type { UnpaidNotice } from "./checkoutActions";

export const PaymentsCheckoutRoutes = {
  PAYMENT_CHECKOUT_NAVIGATOR: "PAYMENT_CHECKOUT_NAVIGATOR",
  PAYMENT_CHECKOUT_INPUT_NOTICE_NUMBER: "PAYMENT_CHECKOUT_INPUT_NOTICE_NUMBER",
  PAYMENT_CHECKOUT_INPUT_FISCAL_CODE: "PAYMENT_CHECKOUT_INPUT_FISCAL_CODE",
  PAYMENT_CHECKOUT_DETAIL: "PAYMENT_CHECKOUT_DETAIL",
  PAYMENT_CHECKOUT_MAKE: "PAYMENT_CHECKOUT_MAKE",
  PAYMENT_CHECKOUT_OUTCOME: "PAYMENT_CHECKOUT_OUTCOME",
  PAYMENT_CHECKOUT_FAILURE: "PAYMENT_CHECKOUT_FAILURE",
  PAYMENT_CHECKOUT_UPDATE_APP: "PAYMENT_CHECKOUT_UPDATE_APP"
} as const;

export const PaymentsOnboardingRoutes = {
  PAYMENT_ONBOARDING_NAVIGATOR: "PAYMENT_ONBOARDING_NAVIGATOR",
  PAYMENT_ONBOARDING_SELECT_METHOD: "PAYMENT_ONBOARDING_SELECT_METHOD",
  PAYMENT_ONBOARDING_RESULT_FEEDBACK: "PAYMENT_ONBOARDING_RESULT_FEEDBACK"
} as const;

export const PaymentsMethodDetailsRoutes = {
  PAYMENT_METHOD_DETAILS_NAVIGATOR: "PAYMENT_METHOD_DETAILS_NAVIGATOR",
  PAYMENT_METHOD_DETAILS_SCREEN: "PAYMENT_METHOD_DETAILS_SCREEN"
} as const;

/** the receipts */
export const PaymentsTransactionBizEventsRoutes = {
  PAYMENT_TRANSACTION_BIZ_EVENTS_NAVIGATOR: "PAYMENT_TRANSACTION_BIZ_EVENTS_NAVIGATOR",
  PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS: "PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS",
  PAYMENT_TRANSACTION_BIZ_EVENTS_CART_ITEM_DETAILS:
    "PAYMENT_TRANSACTION_BIZ_EVENTS_CART_ITEM_DETAILS",
  PAYMENT_TRANSACTION_BIZ_EVENTS_LIST_SCREEN: "PAYMENT_TRANSACTION_BIZ_EVENTS_LIST_SCREEN",
  PAYMENT_TRANSACTION_BIZ_EVENTS_PREVIEW_SCREEN: "PAYMENT_TRANSACTION_BIZ_EVENTS_PREVIEW_SCREEN"
} as const;

/** what was paid through the former payment system */
export const PaymentsTransactionRoutes = {
  PAYMENT_TRANSACTION_NAVIGATOR: "PAYMENT_TRANSACTION_NAVIGATOR",
  PAYMENT_TRANSACTION_DETAILS: "PAYMENT_TRANSACTION_DETAILS",
  PAYMENT_TRANSACTION_OPERATION_DETAILS: "PAYMENT_TRANSACTION_OPERATION_DETAILS",
  PAYMENT_TRANSACTION_LIST: "PAYMENT_TRANSACTION_LIST"
} as const;

declare global {
  interface ZelvoScreens {
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR]: "navigator";
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_NOTICE_NUMBER]: undefined;
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_FISCAL_CODE]: {
      paymentNoticeNumber: PaymentNoticeNumber;
    };
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL]: {
      /** 29 digits */
      rptId: string;
    };
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_MAKE]: undefined;
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_OUTCOME]: {
      outcome: WalletPaymentOutcome;
      /** in euro cents; else it is that of the checkout */
      total?: number;
      /** to which closing it leads back */
      unpaid?: UnpaidNotice;
    };
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_FAILURE]: {
      /** of the request that failed */
      error: unknown;
      /** to which closing it leads back */
      unpaid?: UnpaidNotice;
    };
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_UPDATE_APP]: undefined;

    [PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_NAVIGATOR]: "navigator";
    [PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_SELECT_METHOD]: LeftPageEnd | undefined;
    [PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_RESULT_FEEDBACK]: {
      outcome: WalletOnboardingOutcome;
      /** the new method's */
      walletId?: string;
      /** It has opened over something that the citizen had begun, and that goes on after it. */
      isInBetween?: boolean;
    };

    [PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_NAVIGATOR]: "navigator";
    [PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_SCREEN]: { walletId: string };

    [PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_NAVIGATOR]: "navigator";
    [PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS]: {
      /** the receipt's event */
      transactionId: string;
      isPayer: boolean;
    };
    [PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_CART_ITEM_DETAILS]: {
      cartItem: CartItem;
    };
    [PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_LIST_SCREEN]: undefined;
    [PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_PREVIEW_SCREEN]: undefined;

    [PaymentsTransactionRoutes.PAYMENT_TRANSACTION_NAVIGATOR]: "navigator";
    [PaymentsTransactionRoutes.PAYMENT_TRANSACTION_DETAILS]: { transactionId: number };
    [PaymentsTransactionRoutes.PAYMENT_TRANSACTION_OPERATION_DETAILS]: {
      operationDetails: Dettaglio;
      operationName: string;
      operationSubject: string;
    };
    [PaymentsTransactionRoutes.PAYMENT_TRANSACTION_LIST]: undefined;
  }
}

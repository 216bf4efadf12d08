export const PaymentsCheckoutRoutes = {
  PAYMENT_CHECKOUT_NAVIGATOR: "PAYMENT_CHECKOUT_NAVIGATOR",
  PAYMENT_CHECKOUT_DETAIL: "PAYMENT_CHECKOUT_DETAIL"
} as const;

declare global {
  interface ZelvoScreens {
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR]: "navigator";
    [PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL]: {
      /** 29 digits */
      rptId: string;
    };
  }
}

/** What the citizen has of an initiative. */
export const VarekDetailsRoutes = {
  VAREK_DETAILS_MAIN: "VAREK_DETAILS_MAIN",
  VAREK_DETAILS_MONITORING: "VAREK_DETAILS_MONITORING"
} as const;

/** The payment code, which authorises discounts at a merchant's. */
export const VarekCodeRoutes = {
  VAREK_CODE_MAIN: "VAREK_CODE_MAIN",
  VAREK_CODE_ONBOARDING: "VAREK_CODE_ONBOARDING",
  VAREK_CODE_RENEW: "VAREK_CODE_RENEW"
} as const;

/** The payment at a merchant's. */
export const VarekPaymentRoutes = {
  VAREK_PAYMENT_MAIN: "VAREK_PAYMENT_MAIN",
  VAREK_PAYMENT_AUTHORIZATION: "VAREK_PAYMENT_AUTHORIZATION"
} as const;

declare global {
  interface ZelvoScreens {
    [VarekDetailsRoutes.VAREK_DETAILS_MAIN]: "navigator";
    [VarekDetailsRoutes.VAREK_DETAILS_MONITORING]: { initiativeId: string };
    [VarekCodeRoutes.VAREK_CODE_MAIN]: "navigator";
    [VarekCodeRoutes.VAREK_CODE_ONBOARDING]: { initiativeId?: string };
    [VarekCodeRoutes.VAREK_CODE_RENEW]: undefined;
    [VarekPaymentRoutes.VAREK_PAYMENT_MAIN]: "navigator";
    [VarekPaymentRoutes.VAREK_PAYMENT_AUTHORIZATION]: { trxCode?: string };
  }
}

/** The payment code, which authorises discounts at a merchant's. */
export const VarekCodeRoutes = {
  VAREK_CODE_MAIN: "VAREK_CODE_MAIN",
  VAREK_CODE_ONBOARDING: "VAREK_CODE_ONBOARDING",
  VAREK_CODE_RENEW: "VAREK_CODE_RENEW"
} as const;

declare global {
  interface ZelvoScreens {
    [VarekCodeRoutes.VAREK_CODE_MAIN]: "navigator";
    [VarekCodeRoutes.VAREK_CODE_ONBOARDING]: { initiativeId?: string };
    [VarekCodeRoutes.VAREK_CODE_RENEW]: undefined;
  }
}

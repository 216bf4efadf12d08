/** The screens of the welfare initiatives, one table a stack. */
import type { InitiativeRewardTypeEnum } from "@/features/varek/api/wallet";

/** What the citizen has of an initiative. */
export const VarekDetailsRoutes = {
  VAREK_DETAILS_MAIN: "VAREK_DETAILS_MAIN",
  VAREK_DETAILS_MONITORING: "VAREK_DETAILS_MONITORING",
  VAREK_DETAILS_TIMELINE: "VAREK_DETAILS_TIMELINE",
  VAREK_DETAILS_BENEFICIARY: "VAREK_DETAILS_BENEFICIARY"
} as const;

/** Joining an initiative. */
export const VarekOnboardingRoutes = {
  VAREK_ONBOARDING_MAIN: "VAREK_ONBOARDING_MAIN",
  VAREK_ONBOARDING_INITIATIVE_DETAILS: "VAREK_ONBOARDING_INITIATIVE_DETAILS",
  VAREK_ONBOARDING_OMBRINACCEPTANCE: "VAREK_ONBOARDING_OMBRINACCEPTANCE",
  VAREK_ONBOARDING_BOOL_SELF_DECLARATIONS: "VAREK_ONBOARDING_SELF_DECLARATIONS",
  VAREK_ONBOARDING_MULTI_SELF_DECLARATIONS: "VAREK_ONBOARDING_MULTI_SELF_DECLARATIONS",
  VAREK_ONBOARDING_COMPLETION: "VAREK_ONBOARDING_COMPLETION",
  VAREK_ONBOARDING_FAILURE: "VAREK_ONBOARDING_FAILURE"
} as const;

/** Where refunds go, and which payment methods count. */
export const VarekConfigurationRoutes = {
  VAREK_CONFIGURATION_NAVIGATOR: "VAREK_CONFIGURATION_NAVIGATOR",
  VAREK_CONFIGURATION_INTRO: "VAREK_CONFIGURATION_INTRO",
  VAREK_CONFIGURATION_IBAN_LANDING: "VAREK_CONFIGURATION_IBAN_LANDING",
  VAREK_CONFIGURATION_IBAN_ONBOARDING: "VAREK_CONFIGURATION_IBAN_ONBOARDING",
  VAREK_CONFIGURATION_IBAN_ENROLLMENT: "VAREK_CONFIGURATION_IBAN_ENROLLMENT",
  VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT: "VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT",
  VAREK_CONFIGURATION_SUCCESS: "VAREK_CONFIGURATION_SUCCESS",
  VAREK_CONFIGURATION_DISCOUNT_INSTRUMENTS: "VAREK_CONFIGURATION_DISCOUNT_INSTRUMENTS"
} as const;

/** The payment at a merchant's. */
export const VarekPaymentRoutes = {
  VAREK_PAYMENT_MAIN: "VAREK_PAYMENT_MAIN",
  /** stands beside that stack, not in it */
  VAREK_PAYMENT_CODE_SCAN: "VAREK_PAYMENT_CODE_SCAN",
  VAREK_PAYMENT_CODE_INPUT: "VAREK_PAYMENT_CODE_INPUT",
  VAREK_PAYMENT_AUTHORIZATION: "VAREK_PAYMENT_AUTHORIZATION",
  VAREK_PAYMENT_RESULT: "VAREK_PAYMENT_RESULT"
} as const;

/** The payment code, which authorises discounts at a merchant's. */
export const VarekCodeRoutes = {
  VAREK_CODE_MAIN: "VAREK_CODE_MAIN",
  VAREK_CODE_ONBOARDING: "VAREK_CODE_ONBOARDING",
  VAREK_CODE_DISPLAY: "VAREK_CODE_DISPLAY",
  VAREK_CODE_RENEW: "VAREK_CODE_RENEW",
  VAREK_CODE_RESULT: "VAREK_CODE_RESULT"
} as const;

/** The bar code of a discount. */
export const VarekBarcodeRoutes = {
  VAREK_BARCODE_MAIN: "VAREK_BARCODE_MAIN",
  VAREK_BARCODE_RESULT: "VAREK_BARCODE_RESULT"
} as const;

/** Leaving an initiative. */
export const VarekUnsubscriptionRoutes = {
  VAREK_UNSUBSCRIPTION_MAIN: "VAREK_UNSUBSCRIPTION_MAIN",
  VAREK_UNSUBSCRIPTION_CONFIRMATION: "VAREK_UNSUBSCRIPTION_CONFIRMATION",
  VAREK_UNSUBSCRIPTION_RESULT: "VAREK_UNSUBSCRIPTION_RESULT"
} as const;

/** What one run of the configuration covers. */
export const ConfigurationMode = {
  COMPLETE: "COMPLETE",
  IBAN: "IBAN",
  INSTRUMENTS: "INSTRUMENTS"
} as const;
export type ConfigurationMode = keyof typeof ConfigurationMode;

declare global {
  interface ZelvoScreens {
    [VarekDetailsRoutes.VAREK_DETAILS_MAIN]: "navigator";
    [VarekDetailsRoutes.VAREK_DETAILS_MONITORING]: { initiativeId: string };
    [VarekDetailsRoutes.VAREK_DETAILS_TIMELINE]: { initiativeId: string };
    [VarekDetailsRoutes.VAREK_DETAILS_BENEFICIARY]: {
      initiativeId: string;
      initiativeName?: string;
    };
    [VarekOnboardingRoutes.VAREK_ONBOARDING_MAIN]: "navigator";
    [VarekOnboardingRoutes.VAREK_ONBOARDING_INITIATIVE_DETAILS]: { serviceId?: string } | undefined;
    [VarekOnboardingRoutes.VAREK_ONBOARDING_OMBRINACCEPTANCE]: undefined;
    [VarekOnboardingRoutes.VAREK_ONBOARDING_BOOL_SELF_DECLARATIONS]: undefined;
    [VarekOnboardingRoutes.VAREK_ONBOARDING_MULTI_SELF_DECLARATIONS]: undefined;
    [VarekOnboardingRoutes.VAREK_ONBOARDING_COMPLETION]: undefined;
    [VarekOnboardingRoutes.VAREK_ONBOARDING_FAILURE]: undefined;
    [VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR]: "navigator";
    [VarekConfigurationRoutes.VAREK_CONFIGURATION_INTRO]:
      | { initiativeId?: string; mode?: ConfigurationMode }
      | undefined;
    [VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_LANDING]: undefined;
    [VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ONBOARDING]: undefined;
    [VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ENROLLMENT]:
      | { initiativeId?: string }
      | undefined;
    [VarekConfigurationRoutes.VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT]:
      | { initiativeId?: string }
      | undefined;
    [VarekConfigurationRoutes.VAREK_CONFIGURATION_SUCCESS]: undefined;
    [VarekConfigurationRoutes.VAREK_CONFIGURATION_DISCOUNT_INSTRUMENTS]: {
      initiativeId: string;
      initiativeName?: string;
    };
    [VarekPaymentRoutes.VAREK_PAYMENT_MAIN]: "navigator";
    [VarekPaymentRoutes.VAREK_PAYMENT_CODE_SCAN]: undefined;
    [VarekPaymentRoutes.VAREK_PAYMENT_CODE_INPUT]: undefined;
    [VarekPaymentRoutes.VAREK_PAYMENT_AUTHORIZATION]: { trxCode?: string } | undefined;
    [VarekPaymentRoutes.VAREK_PAYMENT_RESULT]: undefined;
    [VarekCodeRoutes.VAREK_CODE_MAIN]: "navigator";
    [VarekCodeRoutes.VAREK_CODE_ONBOARDING]: { initiativeId?: string };
    [VarekCodeRoutes.VAREK_CODE_DISPLAY]: { isOnboarding: boolean; initiativeId?: string };
    [VarekCodeRoutes.VAREK_CODE_RENEW]: undefined;
    /** `linkedTo`: the initiative to which a code is linked; else, of one that wasn't made: how to make another */
    [VarekCodeRoutes.VAREK_CODE_RESULT]:
      | { isOnboarding?: boolean; initiativeId?: string; linkedTo?: string }
      | undefined;
    [VarekBarcodeRoutes.VAREK_BARCODE_MAIN]: "navigator";
    [VarekBarcodeRoutes.VAREK_BARCODE_RESULT]: { initiativeId: string };
    [VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_MAIN]: "navigator";
    [VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_CONFIRMATION]: {
      initiativeId: string;
      initiativeName: string;
      initiativeType: InitiativeRewardTypeEnum;
    };
    [VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_RESULT]: undefined;
  }
}

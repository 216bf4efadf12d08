import {
  getPaymentEventProperties,
  trackPaymentSummaryEditing
} from "@/features/payments/analytics";
import {
  type WalletPaymentStepEnum,
  walletPaymentSetCurrentStep
} from "@/features/payments/store/checkoutActions";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { useZelvoStore } from "@/ui/hooks/store";

/** Leads from the summary back to the step where a part of it was chosen. */
export const useEditPayment = (editing: "payment_method" | "psp", step: WalletPaymentStepEnum) => {
  const { dispatch, getState } = useZelvoStore();
  return () => {
    const analytics = paymentAnalyticsDataSelector(getState());
    trackPaymentSummaryEditing({ ...getPaymentEventProperties(analytics), editing });
    dispatch(walletPaymentSetCurrentStep(step));
  };
};

import type { WalletPaymentStepEnum } from "@/features/payments/store/checkoutActions";
import { selectWalletPaymentCurrentStep } from "@/features/payments/store/checkoutSelectors";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

/** All steps live from the start: what one does without a press waits until the citizen has it in front. */
export const useIsStepInFront = (step: WalletPaymentStepEnum): boolean => {
  const isCurrent = useZelvoSelector(state => selectWalletPaymentCurrentStep(state) === step);
  return useIsInFront() && isCurrent;
};

import { RemindUpdateTallixVersionOverlay } from "@/features/paymentManager/components/withValidatedTallixVersion";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

/** For an app that is too old to pay. */
export const WalletPaymentUpdateAppScreen = () => {
  useHeaderSecondLevel({ title: "" });
  return <RemindUpdateTallixVersionOverlay />;
};

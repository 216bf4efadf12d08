import { WalletPaymentOutcomeEnum } from "@/features/payments/api/checkout/outcomes";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useBankPage } from "./useBankPage";
import { useEndCheckout } from "./useEndCheckout";

const { WAITING_CONFIRMATION_EMAIL, IN_APP_BROWSER_CLOSED_BY_USER } = WalletPaymentOutcomeEnum;

/**
 * A page that can't tell yet how the payment ends gives way as soon as that is known. One that can only say "wait"
 * also gives way when the citizen can still confirm the payment.
 */
export const useLateOutcome = (outcome: string) => {
  const isUnknown = outcome === WAITING_CONFIRMATION_EMAIL;
  const { payment } = useBankPage(isUnknown || outcome === IN_APP_BROWSER_CLOSED_BY_USER);
  const { endAtBank } = useEndCheckout();
  useWhenInFront(isUnknown && payment?.phase === "waiting", () => endAtBank());
};

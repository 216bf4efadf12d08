import type { WalletPaymentOutcome } from "@/features/payments/api/checkout/outcomes";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { useReplaceNavigator } from "@/navigation/service/hooks";

const { PAYMENT_CHECKOUT_NAVIGATOR, PAYMENT_CHECKOUT_OUTCOME, PAYMENT_CHECKOUT_FAILURE } =
  PaymentsCheckoutRoutes;

/** How a step ends the checkout: the last screen takes the place of all others. */
export const useEndCheckout = () => {
  const replaceNavigator = useReplaceNavigator();
  return {
    /** `total`: in euro cents, where the checkout itself doesn't know it */
    endWithOutcome: (outcome: WalletPaymentOutcome, total?: number) =>
      replaceNavigator(PAYMENT_CHECKOUT_NAVIGATOR, {
        screen: PAYMENT_CHECKOUT_OUTCOME,
        params: { outcome, total }
      }),
    /** `error`: of the request that failed */
    endWithFailure: (error: unknown) =>
      replaceNavigator(PAYMENT_CHECKOUT_NAVIGATOR, {
        screen: PAYMENT_CHECKOUT_FAILURE,
        params: { error }
      })
  };
};

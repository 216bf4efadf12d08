import type { WalletPaymentOutcome } from "@/features/payments/api/checkout/outcomes";
import type { UnpaidNotice } from "@/features/payments/store/checkoutActions";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { useReplaceNavigator } from "@/navigation/service/hooks";

const { PAYMENT_CHECKOUT_NAVIGATOR, PAYMENT_CHECKOUT_OUTCOME, PAYMENT_CHECKOUT_FAILURE } =
  PaymentsCheckoutRoutes;

/** How a step ends the checkout: the last screen takes the place of all others. */
export const useEndCheckout = () => {
  const replaceNavigator = useReplaceNavigator();
  /** `error`: of the request that failed; `unpaid`: as below */
  const endWithFailure = (error: unknown, unpaid?: UnpaidNotice) =>
    replaceNavigator(PAYMENT_CHECKOUT_NAVIGATOR, {
      screen: PAYMENT_CHECKOUT_FAILURE,
      params: { error, unpaid }
    });
  return {
    /**
     * `total`: in euro cents, where the checkout itself doesn't know it; `unpaid`: the notice to which closing it leads
     * back
     */
    endWithOutcome: (outcome: WalletPaymentOutcome, total?: number, unpaid?: UnpaidNotice) =>
      replaceNavigator(PAYMENT_CHECKOUT_NAVIGATOR, {
        screen: PAYMENT_CHECKOUT_OUTCOME,
        params: { outcome, total, unpaid }
      }),
    endWithFailure,
    /** For a payment that can still be confirmed: the last screen offers the way back to the bank. */
    endAtBank: () =>
      endWithFailure({
        faultCodeCategory: "PAYMENT_ONGOING",
        faultCodeDetail: "PPT_PAGAMENTO_IN_CORSO"
      })
  };
};

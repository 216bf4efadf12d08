import { WalletPaymentFailureDetail } from "@/features/payments/components/checkout/WalletPaymentFailureDetail";
import { paymentFailureOf } from "@/features/payments/paymentFailure";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { useScreenParams } from "@/navigation/service/hooks";

/** A step of the checkout could not be made. */
export const WalletPaymentFailureScreen = () => {
  const { error } = useScreenParams(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_FAILURE);
  return <WalletPaymentFailureDetail failure={paymentFailureOf(error)} />;
};

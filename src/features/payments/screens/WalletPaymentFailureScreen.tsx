import { WalletPaymentFailureDetail } from "@/features/payments/components/checkout/WalletPaymentFailureDetail";
import { useCloseCheckout } from "@/features/payments/hooks/useCloseCheckout";
import { useWayBackToNotice } from "@/features/payments/hooks/useWayBackToNotice";
import { paymentFailureOf } from "@/features/payments/paymentFailure";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { useScreenParams } from "@/navigation/service/hooks";

/** A step of the checkout could not be made. */
export const WalletPaymentFailureScreen = () => {
  const { error, unpaid } = useScreenParams(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_FAILURE);
  useWayBackToNotice(unpaid);
  const close = useCloseCheckout(unpaid);
  return <WalletPaymentFailureDetail failure={paymentFailureOf(error)} onClose={close} />;
};

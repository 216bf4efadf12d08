import * as pot from "@/core/pot";
import { bigCardOf } from "@/features/paymentManager/bigCard";
import { BasePaymentMethodScreen } from "@/features/paymentManager/components/details/BasePaymentMethodScreen";
import { PaymentMethodFeatures } from "@/features/paymentManager/components/details/PaymentMethodFeatures";
import { paypalSelector } from "@/features/paymentManager/store/wallets";
import { useZelvoSelector } from "@/ui/hooks/store";

export const PaypalDetailScreen = () => {
  const account = pot.toUndefined(useZelvoSelector(paypalSelector));
  return (
    <BasePaymentMethodScreen
      paymentMethod={account}
      headerTitle="PayPal"
      card={bigCardOf(account, undefined)}
    >
      {account && <PaymentMethodFeatures paymentMethod={account} />}
    </BasePaymentMethodScreen>
  );
};

import { ROUTES } from "@/app/store/routes";
import { isBPay } from "@/features/paymentManager/api/methodKinds";
import { bigCardOf } from "@/features/paymentManager/bigCard";
import { BasePaymentMethodScreen } from "@/features/paymentManager/components/details/BasePaymentMethodScreen";
import { PaymentMethodFeatures } from "@/features/paymentManager/components/details/PaymentMethodFeatures";
import { paymentMethodByIdSelector } from "@/features/paymentManager/store/wallets";
import { profileNameSurnameSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";

export const BPayDetailScreen = () => {
  const { idWallet } = useScreenParams(ROUTES.WALLET_BPAY_DETAIL).bPay;
  const method = useZelvoSelector(state => paymentMethodByIdSelector(state, idWallet));
  const account = isBPay(method) ? method : undefined;
  return (
    <BasePaymentMethodScreen
      paymentMethod={account}
      headerTitle={I18n.t("wallet.methods.bancomatPay.name")}
      card={bigCardOf(account, useZelvoSelector(profileNameSurnameSelector))}
    >
      {account && <PaymentMethodFeatures paymentMethod={account} />}
    </BasePaymentMethodScreen>
  );
};

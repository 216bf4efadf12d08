import { ROUTES } from "@/app/store/routes";
import { isBancomat } from "@/features/paymentManager/api/methodKinds";
import { bigCardOf } from "@/features/paymentManager/bigCard";
import { BasePaymentMethodScreen } from "@/features/paymentManager/components/details/BasePaymentMethodScreen";
import { SupportedMethodsBanner } from "@/features/paymentManager/components/details/SupportedMethodsBanner";
import { paymentMethodByIdSelector } from "@/features/paymentManager/store/wallets";
import { profileNameSurnameSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";

export const BancomatDetailScreen = () => {
  const { idWallet } = useScreenParams(ROUTES.WALLET_BANCOMAT_DETAIL).bancomat;
  const method = useZelvoSelector(state => paymentMethodByIdSelector(state, idWallet));
  return (
    <BasePaymentMethodScreen
      paymentMethod={isBancomat(method) ? method : undefined}
      headerTitle={I18n.t("wallet.methods.bancomat.name")}
      card={bigCardOf(method, useZelvoSelector(profileNameSurnameSelector))}
    >
      <SupportedMethodsBanner />
    </BasePaymentMethodScreen>
  );
};

import { ROUTES } from "@/app/store/routes";
import { bigCardOf } from "@/features/paymentManager/bigCard";
import { BasePaymentMethodScreen } from "@/features/paymentManager/components/details/BasePaymentMethodScreen";
import { SupportedMethodsBanner } from "@/features/paymentManager/components/details/SupportedMethodsBanner";
import { isCobadge } from "@/features/paymentManager/store/paymentMethods";
import { creditCardByIdSelector } from "@/features/paymentManager/store/wallets";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";

export const CobadgeDetailScreen = () => {
  const { idWallet } = useScreenParams(ROUTES.WALLET_COBADGE_DETAIL).cobadge;
  const card = useZelvoSelector(state => creditCardByIdSelector(state, idWallet));
  return (
    <BasePaymentMethodScreen
      paymentMethod={card && isCobadge(card) ? card : undefined}
      headerTitle={I18n.t("wallet.methodDetails.cobadgeTitle")}
      card={bigCardOf(card, undefined)}
    >
      <SupportedMethodsBanner />
    </BasePaymentMethodScreen>
  );
};

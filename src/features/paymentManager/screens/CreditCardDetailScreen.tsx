import { ROUTES } from "@/app/store/routes";
import { capitalize } from "@/core/text";
import { bigCardOf } from "@/features/paymentManager/bigCard";
import { BasePaymentMethodScreen } from "@/features/paymentManager/components/details/BasePaymentMethodScreen";
import { PaymentMethodFeatures } from "@/features/paymentManager/components/details/PaymentMethodFeatures";
import { creditCardByIdSelector } from "@/features/paymentManager/store/wallets";
import { varekAreInitiativesFromInstrumentLoadingSelector } from "@/features/varek/store/walletSelectors";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

export const CreditCardDetailScreen = () => {
  const { idWallet } = useScreenParams(ROUTES.WALLET_CREDIT_CARD_DETAIL).creditCard;
  const card = useZelvoSelector(state => creditCardByIdSelector(state, idWallet));
  const areInitiativesLoading = useZelvoSelector(varekAreInitiativesFromInstrumentLoadingSelector);
  const { brand = "", blurredNumber = "" } = card?.info ?? {};
  return (
    <LoadingSpinnerOverlay isLoading={areInitiativesLoading} loadingOpacity={1}>
      <BasePaymentMethodScreen
        paymentMethod={card}
        headerTitle={`${capitalize(brand.toLowerCase())} ••${blurredNumber}`}
        card={bigCardOf(card, undefined)}
      >
        {card && <PaymentMethodFeatures paymentMethod={card} />}
      </BasePaymentMethodScreen>
    </LoadingSpinnerOverlay>
  );
};

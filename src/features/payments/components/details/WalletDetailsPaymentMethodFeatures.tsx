import { Alert } from "@/design/Alert";
import type { WalletInfo } from "@/features/payments/api/wallet/records";
import { isPaymentMethodExpired } from "@/features/payments/store/methodRules";
import { isVarekEnabledSelector } from "@/features/varek/store/varek";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";
import { WalletDetailsPaymentMethodInitiatives } from "./WalletDetailsPaymentMethodInitiatives";
import { WalletDetailsPaymentMethodSettings } from "./WalletDetailsPaymentMethodSettings";

/** What the method can serve for. */
export const WalletDetailsPaymentMethodFeatures = ({
  paymentMethod
}: {
  paymentMethod: WalletInfo;
}) => {
  const today = useToday();
  const isVarekEnabled = useZelvoSelector(isVarekEnabledSelector);
  return isPaymentMethodExpired(paymentMethod.details, today) ? (
    <Alert variant="error" content={I18n.t("wallet.methodDetails.expired")} />
  ) : (
    <>
      <WalletDetailsPaymentMethodSettings paymentMethod={paymentMethod} />
      {/* below the switch, which they would move if they came late */}
      {isVarekEnabled && <WalletDetailsPaymentMethodInitiatives paymentMethod={paymentMethod} />}
    </>
  );
};

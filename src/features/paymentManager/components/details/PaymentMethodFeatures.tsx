import { Alert } from "@/design/Alert";
import { hasExpired, type PaymentMethod } from "@/features/paymentManager/store/paymentMethods";
import { PaymentMethodInitiatives } from "@/features/varek/components/instruments/PaymentMethodInitiatives";
import { isVarekEnabledSelector } from "@/features/varek/store/varek";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";
import { PaymentMethodSettings } from "./PaymentMethodSettings";

/** What a saved method can serve for. */
export const PaymentMethodFeatures = ({ paymentMethod }: { paymentMethod: PaymentMethod }) => {
  const today = useToday();
  const isVarekEnabled = useZelvoSelector(isVarekEnabledSelector);
  return hasExpired(paymentMethod, today) ? (
    <Alert variant="error" content={I18n.t("wallet.methodDetails.expired")} />
  ) : (
    <>
      {isVarekEnabled && (
        <PaymentMethodInitiatives paymentMethod={paymentMethod} style={{ marginBottom: 24 }} />
      )}
      <PaymentMethodSettings paymentMethod={paymentMethod} />
    </>
  );
};

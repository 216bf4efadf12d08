import * as E from "fp-ts/Either";
import { Alert } from "@/design/Alert";
import {
  isPaymentMethodExpired,
  type PaymentMethod
} from "@/features/paymentManager/store/paymentMethods";
import { PaymentMethodInitiatives } from "@/features/varek/components/instruments/PaymentMethodInitiatives";
import { isVarekEnabledSelector } from "@/features/varek/store/varek";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { PaymentMethodSettings } from "./PaymentMethodSettings";

/** What a saved method can serve for. */
export const PaymentMethodFeatures = ({ paymentMethod }: { paymentMethod: PaymentMethod }) => {
  const isVarekEnabled = useZelvoSelector(isVarekEnabledSelector);
  return E.getOrElse(() => false)(isPaymentMethodExpired(paymentMethod)) ? (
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

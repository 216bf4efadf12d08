import { Alert } from "@/design/Alert";
import type { WalletInfo } from "@/features/payments/api/wallet/records";
import { isPaymentMethodExpired } from "@/features/payments/store/methodRules";
import { I18n } from "@/i18n/engine";
import { WalletDetailsPaymentMethodSettings } from "./WalletDetailsPaymentMethodSettings";

/** What the method can serve for. */
export const WalletDetailsPaymentMethodFeatures = ({
  paymentMethod
}: {
  paymentMethod: WalletInfo;
}) =>
  isPaymentMethodExpired(paymentMethod.details) ? (
    <Alert variant="error" content={I18n.t("wallet.methodDetails.expired")} />
  ) : (
    <WalletDetailsPaymentMethodSettings paymentMethod={paymentMethod} />
  );

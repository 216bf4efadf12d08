import type { WalletInfo } from "@/features/payments/api/wallet/records";
import { InstrumentInitiativesPreview } from "@/features/varek/components/instruments/InstrumentInitiativesPreview";
import { useInstrumentInitiativesRefresh } from "@/features/varek/hooks/useInstrumentInitiativesRefresh";

/** The welfare initiatives that count what is paid with the method. */
export const WalletDetailsPaymentMethodInitiatives = ({
  paymentMethod: { walletId }
}: {
  paymentMethod: WalletInfo;
}) => {
  useInstrumentInitiativesRefresh(walletId);
  return <InstrumentInitiativesPreview idWallet={walletId} style={{ marginTop: 24 }} />;
};

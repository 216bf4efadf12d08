import * as pot from "@/core/pot";
import { ModuleCheckout } from "@/design/modules/ModuleCheckout";
import { useEditPayment } from "@/features/payments/hooks/useEditPayment";
import { WalletPaymentStepEnum } from "@/features/payments/store/checkoutActions";
import {
  walletPaymentPspListSelector,
  walletPaymentSelectedPspSelector
} from "@/features/payments/store/checkoutSelectors";
import { I18n } from "@/i18n/engine";
import { formatNumberCurrencyCents } from "@/ui/formatters";
import { useZelvoSelector } from "@/ui/hooks/store";

export const SelectedPspModuleCheckout = () => {
  const offers = pot.getOrElse(useZelvoSelector(walletPaymentPspListSelector), []);
  const chosen = useZelvoSelector(walletPaymentSelectedPspSelector);
  const edit = useEditPayment("psp", WalletPaymentStepEnum.PICK_PSP);
  return (
    <ModuleCheckout
      title={formatNumberCurrencyCents(chosen?.taxPayerFee ?? 0)}
      subtitle={`${I18n.t("payment.confirm.feeAppliedBy")} ${chosen?.pspBusinessName ?? ""}`}
      ctaText={offers.length > 1 ? I18n.t("payment.confirm.editButton") : undefined}
      onPress={edit}
    />
  );
};

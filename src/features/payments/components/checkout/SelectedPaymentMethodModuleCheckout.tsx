import { ModuleCheckout } from "@/design/modules/ModuleCheckout";
import { getSummaryOfDetails } from "@/features/payments/checkoutItems";
import { useEditPayment } from "@/features/payments/hooks/useEditPayment";
import {
  getPaymentLogoFromMethod,
  getPaymentLogoFromWalletDetails
} from "@/features/payments/methods";
import { WalletPaymentStepEnum } from "@/features/payments/store/checkoutActions";
import {
  walletPaymentSelectedPaymentMethodOptionSelector,
  walletPaymentSelectedWalletOptionSelector
} from "@/features/payments/store/checkoutSelectors";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";

export const SelectedPaymentMethodModuleCheckout = () => {
  const wallet = useZelvoSelector(walletPaymentSelectedWalletOptionSelector);
  const method = useZelvoSelector(walletPaymentSelectedPaymentMethodOptionSelector);
  const edit = useEditPayment("payment_method", WalletPaymentStepEnum.PICK_PAYMENT_METHOD);
  const editing = { ctaText: I18n.t("payment.confirm.editButton"), onPress: edit };
  if (wallet?.details) {
    return (
      <ModuleCheckout
        {...getSummaryOfDetails(wallet.details)}
        paymentLogo={getPaymentLogoFromWalletDetails(wallet.details)}
        image={{ uri: wallet.paymentMethodAsset }}
        {...editing}
      />
    );
  }
  return (
    method && (
      <ModuleCheckout
        title={method.description}
        paymentLogo={getPaymentLogoFromMethod(method)}
        image={method.asset ? { uri: method.asset } : undefined}
        {...editing}
      />
    )
  );
};

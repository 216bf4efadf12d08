import { useState } from "react";
import * as pot from "@/core/pot";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { VSpacer } from "@/design/Spacers";
import { H6 } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import type { WalletInfo } from "@/features/payments/api/wallet/records";
import { hasPaymentFeature } from "@/features/payments/store/methodRules";
import { selectPaymentMethodDetails } from "@/features/payments/store/methods";
import { paymentsToggleTallixCapabilityAction } from "@/features/payments/store/methodsActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

interface SettingsProps {
  paymentMethod: WalletInfo;
}

/** Whether notices can be paid with the method. */
const WalletDetailsTallixPaymentCapability = ({ paymentMethod }: SettingsProps) => {
  const dispatch = useZelvoDispatch();
  const [isLoading, setIsLoading] = useState(false);
  const details = useZelvoSelector(selectPaymentMethodDetails);
  // the list may tell how it stood a while ago
  const isAwaited = pot.isNone(details) && pot.isLoading(details);

  const handleSwitchTallixCapability = () => {
    setIsLoading(true);
    dispatch(
      paymentsToggleTallixCapabilityAction.request({
        walletId: paymentMethod.walletId,
        onSuccess: () => {
          setIsLoading(false);
          ZelvoToast.success(I18n.t("wallet.methods.card.tallixCapability.operationCompleted"));
        },
        onFailure: () => {
          setIsLoading(false);
          ZelvoToast.error(I18n.t("wallet.methods.card.tallixCapability.operationError"));
        }
      })
    );
  };

  return (
    <ListItemSwitch
      label={I18n.t("wallet.methods.card.tallixCapability.title")}
      description={I18n.t("wallet.methods.card.tallixCapability.description")}
      value={hasPaymentFeature(paymentMethod)}
      isLoading={isLoading || isAwaited}
      onSwitchValueChange={handleSwitchTallixCapability}
    />
  );
};

export const WalletDetailsPaymentMethodSettings = ({ paymentMethod }: SettingsProps) => (
  <>
    <VSpacer size={12} />
    <H6 role="heading" color={useZelvoTheme()["textBody-tertiary"]}>
      {I18n.t("global.buttons.settings")}
    </H6>
    <VSpacer size={12} />
    <WalletDetailsTallixPaymentCapability paymentMethod={paymentMethod} />
    <Divider />
  </>
);

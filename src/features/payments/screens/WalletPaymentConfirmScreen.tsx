import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import { useReadFrom } from "@/design/headers/parts";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { Body, LabelLink } from "@/design/Text";
import {
  getPaymentEventProperties,
  trackPaymentConversion,
  trackPaymentSummaryScreen
} from "@/features/payments/analytics";
import { WALLET_PAYMENT_TERMS_AND_CONDITIONS_URL } from "@/features/payments/checkout";
import { SelectedPaymentMethodModuleCheckout } from "@/features/payments/components/checkout/SelectedPaymentMethodModuleCheckout";
import { SelectedPspModuleCheckout } from "@/features/payments/components/checkout/SelectedPspModuleCheckout";
import { WalletPaymentTotalAmount } from "@/features/payments/components/checkout/WalletPaymentTotalAmount";
import { useWalletPaymentAuthorizationModal } from "@/features/payments/hooks/useWalletPaymentAuthorizationModal";
import { WalletPaymentStepEnum } from "@/features/payments/store/checkoutActions";
import {
  authorizationRequestSelector,
  totalAmountSelector
} from "@/features/payments/store/checkoutRequests";
import { selectWalletPaymentCurrentStep } from "@/features/payments/store/checkoutSelectors";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { I18n } from "@/i18n/engine";
import { loginSession } from "@/platform/loginSession";
import type { Text } from "@/platform/Text";
import { formatNumberCurrencyCents } from "@/ui/formatters";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

export const WalletPaymentConfirmScreen = () => {
  const { getState } = useZelvoStore();
  const total = useZelvoSelector(totalAmountSelector);
  const isCurrent = useZelvoSelector(
    state => selectWalletPaymentCurrentStep(state) === WalletPaymentStepEnum.CONFIRM_TRANSACTION
  );
  const { isLoading, startPaymentAuthorization } = useWalletPaymentAuthorizationModal();

  const top = useRef<Text>(null);
  useReadFrom(top, true);

  const told = useCallback(
    () => getPaymentEventProperties(paymentAnalyticsDataSelector(getState())),
    [getState]
  );
  useFocusEffect(
    useCallback(() => {
      if (isCurrent) {
        trackPaymentSummaryScreen(told());
      }
    }, [isCurrent, told])
  );

  const pay = () => {
    const request = authorizationRequestSelector(getState());
    if (request) {
      trackPaymentConversion(told());
      startPaymentAuthorization(request);
    }
  };

  return (
    <ZelvoScrollView
      actions={{
        type: "SingleButton",
        primary: {
          label: `${I18n.t("payment.confirm.pay")} ${formatNumberCurrencyCents(total)}`,
          disabled: isLoading,
          loading: isLoading,
          onPress: pay
        }
      }}
    >
      <ListItemHeader ref={top} label={I18n.t("payment.confirm.payWith")} iconName="creditCard" />
      <SelectedPaymentMethodModuleCheckout />
      <VSpacer size={24} />
      <ListItemHeader label={I18n.t("payment.confirm.fee")} iconName="psp" />
      <SelectedPspModuleCheckout />
      <VSpacer size={24} />
      <WalletPaymentTotalAmount totalAmount={total} />
      <VSpacer size={16} />
      <Body>
        {I18n.t("payment.confirm.termsAndConditions")}{" "}
        <LabelLink onPress={() => loginSession.browse(WALLET_PAYMENT_TERMS_AND_CONDITIONS_URL)}>
          {I18n.t("payment.confirm.termsAndConditionsLink")}
        </LabelLink>
      </Body>
    </ZelvoScrollView>
  );
};

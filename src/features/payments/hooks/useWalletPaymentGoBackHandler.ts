import { useNavigation } from "@react-navigation/native";
import * as pot from "@/core/pot";
import {
  getPaymentEventProperties,
  trackPaymentMethodSelectionBackContinue,
  trackPaymentMethodSelectionBackExit
} from "@/features/payments/analytics";
import { WalletPaymentOutcomeEnum } from "@/features/payments/api/checkout/outcomes";
import { paymentsDeleteTransactionAction } from "@/features/payments/store/checkoutActions";
import { walletPaymentTransactionSelector } from "@/features/payments/store/checkoutSelectors";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useEndCheckout } from "./useEndCheckout";

/**
 * What leaving the steps takes: nothing until there is a transaction. The platform holds the notice for it,
 * so it is given up first. While it is being made, the steps can't be left.
 */
export const useWalletPaymentGoBackHandler = (): (() => void) | undefined => {
  const navigation = useNavigation();
  const dispatch = useZelvoDispatch();
  const transaction = useZelvoSelector(walletPaymentTransactionSelector);
  const analytics = useZelvoSelector(paymentAnalyticsDataSelector);
  const { endWithOutcome } = useEndCheckout();

  if (pot.isLoading(transaction)) {
    return () => undefined;
  }
  if (pot.isNone(transaction)) {
    return undefined;
  }
  const { transactionId } = transaction.value;
  const properties = getPaymentEventProperties(analytics);
  return () =>
    alert.show(I18n.t("wallet.payment.abortDialog.title"), undefined, [
      {
        text: I18n.t("wallet.payment.abortDialog.confirm"),
        style: "destructive",
        onPress: () => {
          // another payment may have begun under the question
          if (!navigation.isFocused()) {
            return;
          }
          trackPaymentMethodSelectionBackExit(properties);
          dispatch(paymentsDeleteTransactionAction.request(transactionId));
          endWithOutcome(WalletPaymentOutcomeEnum.CANCELED_BY_USER);
        }
      },
      {
        text: I18n.t("wallet.payment.abortDialog.cancel"),
        style: "cancel",
        onPress: () => trackPaymentMethodSelectionBackContinue(properties)
      }
    ]);
};

import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { VSpacer } from "@/design/Spacers";
import { H3 } from "@/design/Text";
import { trackPaymentSummaryLoading } from "@/features/payments/analytics";
import { WalletPaymentDetailContent } from "@/features/payments/components/checkout/WalletPaymentDetailContent";
import { WalletPaymentFailureDetail } from "@/features/payments/components/checkout/WalletPaymentFailureDetail";
import { useOwnCheckout } from "@/features/payments/hooks/useOwnCheckout";
import { paymentFailureOf } from "@/features/payments/paymentFailure";
import { paymentsGetPaymentDetailsAction } from "@/features/payments/store/checkoutActions";
import {
  walletPaymentDetailsSelector,
  walletPaymentRptIdSelector
} from "@/features/payments/store/checkoutSelectors";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { LoadingIndicator } from "@/ui/LoadingIndicator";

/** A notice as it stands now: what it is for, and how much it costs today. */
export const WalletPaymentDetailScreen = () => {
  const { rptId } = useScreenParams(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL);
  const dispatch = useZelvoDispatch();
  // not those of another notice that was opened over this one
  const details = useZelvoSelector(state =>
    walletPaymentRptIdSelector(state) === rptId ? walletPaymentDetailsSelector(state) : pot.none
  );
  useOwnCheckout();
  const load = useCallback(
    () => void dispatch(paymentsGetPaymentDetailsAction.request(rptId)),
    [dispatch, rptId]
  );
  useFocusEffect(load);
  useOnFirstRender(trackPaymentSummaryLoading, () => pot.isLoading(details));

  if (pot.isError(details)) {
    const failure = paymentFailureOf(details.error);
    const mayPass = "kind" in details.error || failure.faultCodeCategory === "PAYMENT_ONGOING";
    return (
      <WalletPaymentFailureDetail
        // when another failure follows, analytics must record it, too
        key={failure.faultCodeCategory}
        failure={failure}
        onRetry={mayPass ? load : undefined}
      />
    );
  }
  if (pot.isSome(details)) {
    return <WalletPaymentDetailContent rptId={rptId} payment={details.value} />;
  }
  return (
    <View style={styles.loading}>
      <LoadingIndicator />
      <VSpacer size={24} />
      <H3 role="heading" style={styles.text}>
        {I18n.t("wallet.firstTransactionSummary.loading")}
      </H3>
    </View>
  );
};

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: "center", justifyContent: "center", marginHorizontal: 48 },
  text: { textAlign: "center" }
});

import { ROUTES } from "@/app/store/routes";
import { VSpacer } from "@/design/Spacers";
import { EdgeBorderComponent } from "@/features/paymentManager/components/contentFrames";
import { PaymentHistoryList } from "@/features/paymentManager/components/PaymentHistoryList";
import { withValidatedTallixVersion } from "@/features/paymentManager/components/withValidatedTallixVersion";
import { paymentsHistorySelector } from "@/features/paymentManager/store/history";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H3 } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";

const Nothing = () => (
  <>
    <H3 role="heading">{I18n.t("payment.details.list.empty.title")}</H3>
    <VSpacer size={8} />
    <Body>{I18n.t("payment.details.list.empty.description")}</Body>
    <EdgeBorderComponent />
  </>
);

/** The last notices that the citizen tried to pay through the former payment system. */
export const PaymentsHistoryScreen = withValidatedTallixVersion(() => {
  const { navigate } = useZelvoNavigation();
  return (
    <BaseScreenComponent goBack headerTitle={I18n.t("payment.details.list.title")}>
      <PaymentHistoryList
        payments={useZelvoSelector(paymentsHistorySelector).toReversed()}
        ListEmptyComponent={<Nothing />}
        navigateToPaymentHistoryDetail={payment =>
          navigate(ROUTES.PAYMENT_HISTORY_DETAIL_INFO, { payment })
        }
      />
    </BaseScreenComponent>
  );
});

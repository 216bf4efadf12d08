import { FooterWithButtons } from "@/design/BlockButtons";
import { trackKorvelShowAllPayments } from "@/features/korvel/analytics";
import {
  getRptIdStringFromPayment,
  shouldUseBottomSheetForPayments
} from "@/features/korvel/store/notification";
import { paymentsButtonStateSelector } from "@/features/korvel/store/paymentsButton";
import { useStartPayment } from "@/features/messages/components/details/MessagePaymentItem";
import { isEmailConfirmationAwaitedSelector } from "@/features/payments/store/emailConfirmation";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import type { MessagePaymentsProps } from "./MessagePayments";

/** Pays the only notice, or shows all of them. */
export const MessageFooter = ({
  messageId,
  serviceId,
  isCancelled,
  payments = [],
  maxVisiblePaymentCount,
  presentPaymentsBottomSheetRef
}: MessagePaymentsProps) => {
  const startPayment = useStartPayment();
  const buttonState = useZelvoSelector(state =>
    paymentsButtonStateSelector(state, messageId, payments, maxVisiblePaymentCount)
  );
  const isAwaited = useZelvoSelector(isEmailConfirmationAwaitedSelector);
  const [payment] = payments;
  if (isCancelled || buttonState === "hidden" || !payment) {
    return null;
  }
  const onPress = () => {
    if (shouldUseBottomSheetForPayments(isCancelled, payments)) {
      trackKorvelShowAllPayments();
      presentPaymentsBottomSheetRef.current?.();
    } else {
      const rptId = getRptIdStringFromPayment(payment);
      startPayment({ messageId, serviceId, rptId, isKorvelPayment: true });
    }
  };
  const isLoading = buttonState === "visibleLoading" || isAwaited;
  return (
    <FooterWithButtons
      type="SingleButton"
      primary={{
        type: "Solid",
        buttonProps: {
          label: I18n.t("wallet.continue"),
          disabled: isLoading,
          loading: isLoading,
          onPress
        }
      }}
    />
  );
};

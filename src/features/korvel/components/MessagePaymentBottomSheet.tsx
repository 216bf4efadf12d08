import { type RefObject, useEffect } from "react";
import { useWindowDimensions } from "react-native";
import type { NotificationPaymentInfo } from "@/features/korvel/api/notification";
import { maxVisiblePaymentCountGenerator } from "@/features/korvel/store/notification";
import { cancelQueuedPaymentUpdates } from "@/features/messages/store/messagesActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";
import { MessagePaymentItems } from "./MessagePayments";

interface MessagePaymentBottomSheetProps {
  messageId: string;
  serviceId: string;
  payments: ReadonlyArray<NotificationPaymentInfo>;
  presentPaymentsBottomSheetRef: RefObject<(() => void) | undefined>;
}

export const MessagePaymentBottomSheet = ({
  messageId,
  serviceId,
  payments,
  presentPaymentsBottomSheetRef
}: MessagePaymentBottomSheetProps) => {
  const dispatch = useZelvoDispatch();
  const { height } = useWindowDimensions();
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetModal({
    title: I18n.t("features.korvel.details.paymentSection.bottomSheetTitle"),
    snapPoint: [height * (payments.length > maxVisiblePaymentCountGenerator() ? 0.75 : 0.5)],
    component: (
      <MessagePaymentItems
        messageId={messageId}
        serviceId={serviceId}
        payments={payments}
        willNavigateToPayment={start => dismiss(start)}
      />
    ),
    onDismiss: () => dispatch(cancelQueuedPaymentUpdates())
  });
  useEffect(() => {
    presentPaymentsBottomSheetRef.current = present;
  });
  return bottomSheet;
};

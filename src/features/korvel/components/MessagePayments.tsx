import { Fragment, type RefObject } from "react";
import { StyleSheet, View } from "react-native";
import { ButtonLink } from "@/design/Button";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ModulePaymentNotice } from "@/design/modules/ModulePaymentNotice";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import { trackKorvelShowAllPayments } from "@/features/korvel/analytics";
import type { NotificationPaymentInfo } from "@/features/korvel/api/notification";
import { generateNavigationToPaidPaymentScreenAction } from "@/features/korvel/navigation";
import {
  canShowMorePaymentsLink,
  getRptIdStringFromPayment
} from "@/features/korvel/store/notification";
import { paymentsButtonStateSelector } from "@/features/korvel/store/paymentsButton";
import { MessagePaymentItem } from "@/features/messages/components/details/MessagePaymentItem";
import { getBadgeTextByPaymentNoticeStatus } from "@/features/messages/paymentBadge";
import { formatPaymentNoticeNumber } from "@/features/payments/notices";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoSelector } from "@/ui/hooks/store";

export interface MessagePaymentsProps {
  messageId: string;
  serviceId: string;
  isCancelled: boolean;
  payments?: ReadonlyArray<NotificationPaymentInfo>;
  maxVisiblePaymentCount: number;
  /** opens the sheet with every notice */
  presentPaymentsBottomSheetRef: RefObject<(() => void) | undefined>;
}

export const MessagePayments = ({
  isCancelled,
  completedPaymentNoticeCodes = [],
  ...notices
}: MessagePaymentsProps & {
  /** of a cancelled notification */
  completedPaymentNoticeCodes?: ReadonlyArray<string>;
}) => {
  const shown = isCancelled ? completedPaymentNoticeCodes : notices.payments;
  return (
    shown &&
    shown.length > 0 && (
      <>
        <ListItemHeader
          label={I18n.t("features.korvel.details.paymentSection.title")}
          iconName="productTallix"
          iconColor="blueZelvo-500"
        />
        {isCancelled ? (
          <PaidNotices codes={completedPaymentNoticeCodes} payments={notices.payments} />
        ) : (
          <NoticesToPay {...notices} />
        )}
      </>
    )
  );
};

const PaidNotices = ({
  codes,
  payments
}: {
  codes: ReadonlyArray<string>;
  payments?: ReadonlyArray<NotificationPaymentInfo>;
}) =>
  codes.map(code => (
    <Fragment key={code}>
      <VSpacer size={8} />
      <ModulePaymentNotice
        title={I18n.t("features.korvel.details.noticeCode")}
        subtitle={formatPaymentNoticeNumber(code)}
        paymentNoticeStatus="paid"
        badgeText={getBadgeTextByPaymentNoticeStatus("paid")}
        onPress={() =>
          NavigationService.dispatchNavigationAction(
            generateNavigationToPaidPaymentScreenAction(code, payments)
          )
        }
      />
    </Fragment>
  ));

const NoticesToPay = ({
  messageId,
  serviceId,
  payments = [],
  maxVisiblePaymentCount,
  presentPaymentsBottomSheetRef
}: Omit<MessagePaymentsProps, "isCancelled">) => {
  const buttonState = useZelvoSelector(state =>
    paymentsButtonStateSelector(state, messageId, payments, maxVisiblePaymentCount)
  );
  const showAll = `${I18n.t("features.korvel.details.paymentSection.morePayments")} (${payments.length})`;
  return (
    <>
      <MessagePaymentItems
        messageId={messageId}
        serviceId={serviceId}
        payments={payments.slice(0, maxVisiblePaymentCount)}
      />
      {canShowMorePaymentsLink(false, payments) && (
        <>
          <VSpacer size={32} />
          <View style={styles.centred}>
            {buttonState === "visibleLoading" ? (
              <Skeleton width={172} height={16} radius={8} />
            ) : (
              <ButtonLink
                label={showAll}
                onPress={() => {
                  trackKorvelShowAllPayments();
                  presentPaymentsBottomSheetRef.current?.();
                }}
              />
            )}
          </View>
          <VSpacer size={8} />
        </>
      )}
    </>
  );
};

interface MessagePaymentItemsProps {
  messageId: string;
  serviceId: string;
  payments: ReadonlyArray<NotificationPaymentInfo>;
  willNavigateToPayment?: (start: () => void) => void;
}

export const MessagePaymentItems = ({ payments, ...ofEach }: MessagePaymentItemsProps) =>
  payments.map((payment, index) => {
    const rptId = getRptIdStringFromPayment(payment);
    return (
      <MessagePaymentItem
        key={rptId}
        isKorvelPayment
        index={index}
        noSpaceOnTop={index === 0}
        rptId={rptId}
        noticeNumber={payment.noticeCode}
        {...ofEach}
      />
    );
  });

const styles = StyleSheet.create({ centred: { alignSelf: "center" } });

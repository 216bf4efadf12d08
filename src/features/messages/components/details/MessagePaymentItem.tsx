/** A payment notice that came with a message, as it stands now. */
import { useMemo } from "react";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import * as remote from "@/core/remoteValue";
import { ButtonSolid } from "@/design/Button";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import {
  ModulePaymentNotice,
  type ModulePaymentNoticeProps,
  type PaymentNoticeStatus
} from "@/design/modules/ModulePaymentNotice";
import { VSpacer } from "@/design/Spacers";
import { ZelvoToast } from "@/design/toasts";
import { trackKorvelPaymentStart } from "@/features/korvel/analytics";
import { trackedService, trackPaymentStart } from "@/features/messages/analytics";
import { initializeAndNavigateToWalletForPayment } from "@/features/messages/payment";
import { getBadgeTextByPaymentNoticeStatus } from "@/features/messages/paymentBadge";
import { messagePaymentDataSelector } from "@/features/messages/store/details";
import { getRptIdStringFromPaymentData, type PaymentData } from "@/features/messages/store/message";
import {
  canNavigateToPaymentFromMessageSelector,
  createNoticeSource,
  paymentStatusForUISelector,
  shouldUpdatePaymentSelector
} from "@/features/messages/store/payments";
import {
  cleanTransactionDescription,
  formatPaymentNoticeNumber
} from "@/features/payments/notices";
import { isEmailConfirmationAwaitedSelector } from "@/features/payments/store/emailConfirmation";
import { isNewPaymentSectionEnabledSelector } from "@/features/payments/store/payments";
import { formatNumberAmount } from "@/i18n/amounts";
import { formatWrittenDay } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

const paymentNoticeStatusFromDetailV2Enum = (
  detail: Detail_v2Enum
): Exclude<PaymentNoticeStatus, "default"> => {
  switch (detail) {
    case "PAA_PAGAMENTO_ANNULLATO":
      return "revoked";
    case "PAA_PAGAMENTO_SCADUTO":
      return "expired";
    case "PAA_PAGAMENTO_IN_CORSO":
    case "PPT_PAGAMENTO_IN_CORSO":
      return "in-progress";
    case "PAA_PAGAMENTO_DUPLICATO":
    case "PPT_PAGAMENTO_DUPLICATO":
      return "paid";
    default:
      return "error";
  }
};

interface StartPayment {
  messageId: string;
  serviceId: string;
  rptId: string;
  amount?: number;
  hasFailed?: boolean;
  isKorvelPayment?: boolean;
  onBeforeStart?: (start: () => void) => void;
}

export const useStartPayment = () => {
  const store = useZelvoStore();
  const { getState } = store;
  return ({
    messageId,
    serviceId,
    rptId,
    amount,
    hasFailed = false,
    isKorvelPayment = false,
    onBeforeStart
  }: StartPayment) =>
    initializeAndNavigateToWalletForPayment(
      isNewPaymentSectionEnabledSelector(getState()),
      messageId,
      rptId,
      hasFailed,
      amount,
      canNavigateToPaymentFromMessageSelector(getState()),
      store,
      () =>
        isKorvelPayment
          ? trackKorvelPaymentStart()
          : trackPaymentStart(...trackedService(getState(), serviceId)),
      () => ZelvoToast.error(I18n.t("genericError")),
      onBeforeStart
    );
};

/** Keeps what is known of a notice true as long as its row shows. */
const useNoticeCheck = (messageId: string, paymentId: string, serviceId: string) => {
  const { dispatch, getState } = useZelvoStore();
  const source = useMemo(
    () => createNoticeSource({ messageId, paymentId, serviceId }, getState),
    [messageId, paymentId, serviceId, getState]
  );
  useSource(source);
  const isUnknown = useZelvoSelector(state =>
    shouldUpdatePaymentSelector(state, messageId, paymentId)
  );
  // a check that was dropped is wanted again, but not by a screen or sheet that is on its way out
  useWhenInFront(isUnknown && source, () => {
    // it may have been asked for since this was drawn
    if (shouldUpdatePaymentSelector(getState(), messageId, paymentId)) {
      dispatch(source.request());
    }
  });
};

interface MessagePaymentItemProps {
  messageId: string;
  serviceId: string;
  rptId: string;
  noticeNumber: string;
  /** euro cents */
  paymentAmount?: number;
  hideExpirationDate?: boolean;
  noSpaceOnTop?: boolean;
  index?: number;
  /** the notice belongs to a legal notification */
  isKorvelPayment?: boolean;
  /** runs just before the payment opens */
  willNavigateToPayment?: (start: () => void) => void;
}

const verifiedNotice = (
  notice: PaymentRequestsGetResponse,
  noticeNumber: string,
  hideExpirationDate: boolean
): ModulePaymentNoticeProps => {
  const description = cleanTransactionDescription(notice.causaleVersamento ?? "");
  const noticeCode = description ? undefined : I18n.t("features.messages.payments.noticeCode");
  return {
    title:
      hideExpirationDate || !notice.dueDate
        ? noticeCode
        : `${I18n.t("wallet.firstTransactionSummary.dueDate")} ${formatWrittenDay(notice.dueDate)}`,
    subtitle: description || formatPaymentNoticeNumber(noticeNumber),
    paymentNoticeStatus: "default",
    paymentNoticeAmount: formatNumberAmount(notice.importoSingoloVersamento / 100, true, "right")
  };
};

const failedNotice = (detail: Detail_v2Enum, noticeNumber: string): ModulePaymentNoticeProps => {
  const status = paymentNoticeStatusFromDetailV2Enum(detail);
  return {
    title: I18n.t("features.messages.payments.noticeCode"),
    subtitle: formatPaymentNoticeNumber(noticeNumber),
    paymentNoticeStatus: status,
    badgeText: getBadgeTextByPaymentNoticeStatus(status)
  };
};

export const MessagePaymentItem = ({
  messageId,
  serviceId,
  rptId,
  noticeNumber,
  paymentAmount,
  hideExpirationDate = false,
  noSpaceOnTop = false,
  index = 0,
  isKorvelPayment = false,
  willNavigateToPayment
}: MessagePaymentItemProps) => {
  const startPayment = useStartPayment();
  const status = useZelvoSelector(state => paymentStatusForUISelector(state, messageId, rptId));
  useNoticeCheck(messageId, rptId, serviceId);
  const onPress = () =>
    startPayment({
      messageId,
      serviceId,
      rptId,
      amount: paymentAmount,
      hasFailed: remote.isError(status),
      isKorvelPayment,
      onBeforeStart: willNavigateToPayment
    });
  const waiting = <ModulePaymentNotice isLoading paymentNoticeStatus="default" />;
  return (
    <>
      {!noSpaceOnTop && <VSpacer size={index > 0 ? 8 : 24} />}
      {remote.foldW(
        status,
        () => waiting,
        () => waiting,
        notice => (
          <ModulePaymentNotice
            {...verifiedNotice(notice, noticeNumber, hideExpirationDate)}
            onPress={onPress}
          />
        ),
        detail => (
          <ModulePaymentNotice {...failedNotice(detail, noticeNumber)} onPress={onPress} />
        )
      )}
    </>
  );
};

export const MessageDetailsPayment = ({
  messageId,
  serviceId
}: {
  messageId: string;
  serviceId: string;
}) => {
  const payment = useZelvoSelector(state => messagePaymentDataSelector(state, messageId));
  return (
    payment && (
      <>
        <VSpacer size={16} />
        <ListItemHeader
          label={I18n.t("features.messages.payments.title")}
          iconName="productTallix"
          iconColor="blueZelvo-500"
        />
        <MessagePaymentItem
          hideExpirationDate
          noSpaceOnTop
          messageId={messageId}
          serviceId={serviceId}
          noticeNumber={payment.noticeNumber}
          paymentAmount={payment.amount}
          rptId={getRptIdStringFromPaymentData(payment)}
        />
      </>
    )
  );
};

export const MessageDetailsPaymentButton = ({
  messageId,
  serviceId,
  paymentData,
  isLoading
}: {
  messageId: string;
  serviceId: string;
  paymentData: PaymentData;
  isLoading: boolean;
}) => {
  const startPayment = useStartPayment();
  const isAwaited = useZelvoSelector(isEmailConfirmationAwaitedSelector);
  return (
    <ButtonSolid
      fullWidth
      label={I18n.t("features.messages.payments.pay")}
      loading={isLoading || isAwaited}
      onPress={() =>
        startPayment({
          messageId,
          serviceId,
          rptId: getRptIdStringFromPaymentData(paymentData),
          amount: paymentData.amount
        })
      }
    />
  );
};

import { useEffect } from "react";
import * as pot from "@/core/pot";
import { Divider } from "@/design/Divider";
import { GradientScrollView } from "@/design/GradientScrollView";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import {
  getPaymentEventProperties,
  trackPaymentStartFlow,
  trackPaymentSummaryAmountInfo,
  trackPaymentSummaryInfoScreen,
  trackPaymentSummaryNoticeCopy
} from "@/features/payments/analytics";
import { WalletPaymentOutcomeEnum } from "@/features/payments/api/checkout/outcomes";
import type { PaymentRequestsGetResponse } from "@/features/payments/api/checkout/records";
import {
  cleanTransactionDescription,
  formatPaymentNoticeNumber,
  printedCodes
} from "@/features/payments/notices";
import {
  paymentsGetPaymentUserMethodsAction,
  WalletPaymentStepEnum,
  walletPaymentSetCurrentStep
} from "@/features/payments/store/checkoutActions";
import {
  walletPaymentDetailsSelector,
  walletPaymentUserWalletsSelector
} from "@/features/payments/store/checkoutSelectors";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { storeNewPaymentAttemptAction } from "@/features/payments/store/historyActions";
import { paymentsInitOnboardingWithRptIdToResume } from "@/features/payments/store/methodsActions";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { formatWrittenDay } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useOnceInFront } from "@/ui/hooks/useWhenInFront";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

interface DetailProps {
  /** 29 digits */
  rptId: string;
  payment: PaymentRequestsGetResponse;
}

/** The way on to the payment, which the citizen's saved methods decide. */
const useMakePayment = ({ rptId, payment }: DetailProps) => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const onceInFront = useOnceInFront();

  const leadOn = (hasNoMethods: boolean) => {
    if (hasNoMethods) {
      dispatch(paymentsInitOnboardingWithRptIdToResume({ rptId: payment.rptId ?? rptId }));
      navigation.navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_OUTCOME, {
        outcome: WalletPaymentOutcomeEnum.PAYMENT_METHODS_NOT_AVAILABLE
      });
    } else {
      dispatch(walletPaymentSetCurrentStep(WalletPaymentStepEnum.PICK_PAYMENT_METHOD));
      navigation.navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_MAKE);
    }
  };
  // who has gone elsewhere meanwhile isn't led on when they return
  useEffect(() => navigation.addListener("blur", () => onceInFront()), [navigation, onceInFront]);

  return () => {
    dispatch(storeNewPaymentAttemptAction(rptId));
    dispatch(
      paymentsGetPaymentUserMethodsAction.request({
        onResponse: wallets => onceInFront(() => leadOn(wallets?.length === 0))
      })
    );
  };
};

export const WalletPaymentDetailContent = ({ rptId, payment }: DetailProps) => {
  const properties = getPaymentEventProperties(useZelvoSelector(paymentAnalyticsDataSelector));
  const isLoadingMethods = pot.isLoading(useZelvoSelector(walletPaymentUserWalletsSelector));
  // the amount may have changed
  const isLoadingNotice = pot.isLoading(useZelvoSelector(walletPaymentDetailsSelector));
  const isBusy = isLoadingMethods || isLoadingNotice;
  const makePayment = useMakePayment({ rptId, payment });

  const { paName = "", paFiscalCode, description } = payment;
  const object = description && cleanTransactionDescription(description);
  const amount = formatNumberCentsToAmount(payment.amount, true, "right");
  const dueDate = payment.dueDate && formatWrittenDay(payment.dueDate);
  const { noticeNumber, entityCode } = printedCodes(rptId);
  const shown = {
    amount,
    organization_name: payment.paName,
    organization_fiscal_code: paFiscalCode,
    service_name: object,
    expiration_date: dueDate
  };

  useOnFirstRender(() => trackPaymentSummaryInfoScreen(properties));
  useHeaderSecondLevel({
    title: I18n.t("wallet.ConfirmPayment.paymentInformations"),
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  const amountInfo = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("wallet.firstTransactionSummary.amountInfo.title"),
    component: (
      <>
        <Body>{I18n.t("wallet.firstTransactionSummary.amountInfo.message")}</Body>
        <VSpacer size={24} />
      </>
    )
  });
  const copy = (code: string) => () => {
    clipboardSetStringWithFeedback(code);
    trackPaymentSummaryNoticeCopy({ ...shown, code });
  };
  const noticeCode = formatPaymentNoticeNumber(noticeNumber);

  return (
    <GradientScrollView
      primaryActionProps={{
        label: I18n.t("wallet.continue"),
        loading: isBusy,
        disabled: isBusy,
        onPress: () => {
          trackPaymentStartFlow({
            ...properties,
            ...shown,
            service_name: properties.service_name
          });
          makePayment();
        }
      }}
    >
      <ListItemInfo
        icon="institution"
        label={I18n.t("wallet.firstTransactionSummary.recipient")}
        value={paName}
        numberOfLines={0}
      />
      <Divider />
      <ListItemInfo
        icon="notes"
        label={I18n.t("wallet.firstTransactionSummary.object")}
        value={object}
        numberOfLines={0}
      />
      <Divider />
      <ListItemInfo
        icon="psp"
        label={I18n.t("wallet.firstTransactionSummary.amount")}
        value={amount}
        endElement={{
          type: "iconButton",
          componentProps: {
            icon: "info",
            accessibilityLabel: "info",
            onPress: () => {
              trackPaymentSummaryAmountInfo(shown);
              amountInfo.present();
            }
          }
        }}
      />
      <Divider />
      {dueDate && (
        <>
          <ListItemInfo
            icon="calendar"
            label={I18n.t("wallet.firstTransactionSummary.dueDate")}
            value={dueDate}
          />
          <Divider />
        </>
      )}
      <ListItemInfoCopy
        icon="docPaymentCode"
        label={I18n.t("payment.noticeCode")}
        value={noticeCode}
        onPress={copy(noticeCode)}
      />
      <Divider />
      <ListItemInfoCopy
        icon="entityCode"
        label={I18n.t("wallet.firstTransactionSummary.entityCode")}
        value={entityCode}
        onPress={copy(entityCode)}
      />
      {amountInfo.bottomSheet}
    </GradientScrollView>
  );
};

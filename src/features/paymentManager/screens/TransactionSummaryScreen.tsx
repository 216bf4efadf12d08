/** The notice that the citizen is about to pay. */
import { useEffect } from "react";
import { ScrollView, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { RptIdFromString } from "@/core/codecs/paymentNotice";
import * as pot from "@/core/pot";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ContentWrapper } from "@/design/Stack";
import {
  TransactionSummaryErrorDetails,
  TransactionSummaryStatus
} from "@/features/paymentManager/components/summary/noticeFailure";
import { TransactionSummary } from "@/features/paymentManager/components/summary/TransactionSummary";
import { useLeavingPayment } from "@/features/paymentManager/hooks/useLeavingPayment";
import { useStartOrResumePayment } from "@/features/paymentManager/hooks/useStartOrResumePayment";
import {
  paymentFailureSelector,
  paymentVerificaSelector
} from "@/features/paymentManager/store/payment";
import { paymentCompletedSuccess } from "@/features/paymentManager/store/paymentsActions";
import { usePaymentSupportRequest } from "@/features/payments/hooks/usePaymentSupportRequest";
import { getCodiceAvviso } from "@/features/payments/notices";
import { getV2ErrorMainType } from "@/features/payments/store/problemDetails";
import { writeMail } from "@/features/support/desk";
import { canShowHelpSelector } from "@/features/support/store/help";
import { zendeskPaymentCategory } from "@/features/support/ticketFields";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

interface FooterProps {
  isBusy: boolean;
  code: string | undefined;
  onContinue: () => void;
  onHelp: () => void;
}

/** Help is offered only where the support could do something: not, say, for a notice that is paid or expired. */
const renderFooter = ({ isBusy, code, onContinue, onHelp }: FooterProps) => {
  const type = getV2ErrorMainType(code);
  if (!type) {
    return (
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Solid",
          buttonProps: {
            label: I18n.t("wallet.continue"),
            loading: isBusy,
            disabled: isBusy,
            onPress: onContinue
          }
        }}
      />
    );
  }
  return (
    (type === "TECHNICAL" || type === "DATA" || type === "UNCOVERED") && (
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Solid",
          buttonProps: { label: I18n.t("payment.details.info.buttons.help"), onPress: onHelp }
        }}
      />
    )
  );
};

export const TransactionSummaryScreen = () => {
  const { rptId, paymentStartOrigin, messageId } = useScreenParams(
    ROUTES.PAYMENT_TRANSACTION_SUMMARY
  );
  const dispatch = useZelvoDispatch();
  const verification = useZelvoSelector(paymentVerificaSelector);
  const failure = useZelvoSelector(paymentFailureSelector);
  const code = failure === "NO_CODE" ? undefined : failure;
  const isPaid = getV2ErrorMainType(code) === "DUPLICATED";
  const hasDesk = useZelvoSelector(canShowHelpSelector);
  const askSupport = usePaymentSupportRequest();
  const { isBusy, startOrResume } = useStartOrResumePayment();
  useLeavingPayment();
  useHeaderSecondLevel({
    title: I18n.t("wallet.ConfirmPayment.paymentInformations"),
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  useEffect(() => {
    if (isPaid) {
      dispatch(paymentCompletedSuccess({ kind: "DUPLICATED", rptId }));
    }
  }, [dispatch, isPaid, rptId]);

  const isFromMessage = paymentStartOrigin === "message";
  const payee = pot.toUndefined(verification)?.enteBeneficiario;
  const codes = {
    paymentNoticeNumber: getCodiceAvviso(rptId),
    organizationFiscalCode: payee?.identificativoUnivocoBeneficiario ?? rptId.organizationFiscalCode
  };
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView style={ZelvoStyles.flex} contentContainerStyle={{ paddingBottom: 24 }}>
        {isFromMessage && <TransactionSummaryStatus code={code} />}
        <ContentWrapper>
          <TransactionSummary {...codes} paymentVerification={verification} isPaid={isPaid} />
          {isFromMessage && pot.isError(verification) && (
            <TransactionSummaryErrorDetails {...codes} code={code} messageId={messageId} />
          )}
        </ContentWrapper>
      </ScrollView>
      {renderFooter({
        isBusy,
        code,
        onContinue: startOrResume,
        onHelp: () =>
          hasDesk
            ? askSupport({
                rptId: RptIdFromString.encode(rptId),
                failure: code,
                startOrigin: paymentStartOrigin,
                log: JSON.stringify({
                  error: code === undefined ? { _tag: "None" } : { _tag: "Some", value: code },
                  messageId
                })
              })
            : writeMail(zendeskPaymentCategory)
      })}
    </View>
  );
};

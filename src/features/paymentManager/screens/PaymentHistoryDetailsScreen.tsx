import { StyleSheet, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { RptIdFromString } from "@/core/codecs/paymentNotice";
import { ButtonOutline } from "@/design/Button";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { SlidedContentComponent } from "@/features/paymentManager/components/contentFrames";
import { DetailRow } from "@/features/paymentManager/components/DetailRow";
import {
  PaymentSummaryComponent,
  SummaryItem
} from "@/features/paymentManager/components/PaymentSummaryComponent";
import {
  TransactionAmounts,
  TransactionId
} from "@/features/paymentManager/components/TransactionParts";
import {
  getErrorDetail,
  getPaymentHistoryInfo,
  getReason,
  isPaymentDoneSuccessfully
} from "@/features/paymentManager/paymentsHistory";
import type { PaymentHistory } from "@/features/paymentManager/store/history";
import { outcomeCodesSelector } from "@/features/paymentManager/store/outcomeCodes";
import { getDateAndTime, getPaymentHistoryDetails } from "@/features/paymentManager/texts";
import { usePaymentSupportRequest } from "@/features/payments/hooks/usePaymentSupportRequest";
import { getCodiceAvviso } from "@/features/payments/notices";
import { canShowHelpSelector } from "@/features/support/store/help";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { H5 } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";

/** Of an attempt that paid nothing, as far as is known. */
const Refusal = ({ payment }: { payment: PaymentHistory }) => {
  const payee = payment.verifiedData?.enteBeneficiario;
  return (
    <>
      <SummaryItem
        label={I18n.t("payment.details.info.enteCreditore")}
        value={
          payee && `${payee.denominazioneBeneficiario}\n${payee.identificativoUnivocoBeneficiario}`
        }
      />
      <SummaryItem
        label={I18n.t("payment.errorDetails")}
        value={getErrorDetail(payment, useZelvoSelector(outcomeCodesSelector))}
      />
    </>
  );
};

export const PaymentHistoryDetailsScreen = () => {
  const { payment } = useScreenParams(ROUTES.PAYMENT_HISTORY_DETAIL_INFO);
  // the build and the remote settings decide whether the app offers help
  const hasHelp = useZelvoSelector(canShowHelpSelector);
  const askSupport = usePaymentSupportRequest();
  const isDone = isPaymentDoneSuccessfully(payment);
  const { text11, color } = getPaymentHistoryInfo(payment);
  const { transaction, verifiedData } = payment;
  return (
    <BaseScreenComponent
      dark
      goBack
      titleColor="white"
      headerTitle={I18n.t("payment.details.info.title")}
    >
      <SlidedContentComponent hasFlatBottom>
        <PaymentSummaryComponent
          title={I18n.t("payment.details.info.title")}
          paymentStatus={{ color, description: text11 }}
          {...(isDone
            ? {
                recipient:
                  transaction?.merchant ??
                  verifiedData?.enteBeneficiario?.denominazioneBeneficiario ??
                  I18n.t("global.remoteStates.notAvailable"),
                description: getReason(payment)
              }
            : { codiceAvviso: getCodiceAvviso(payment.data) })}
        />
        {!isDone && (
          <View style={styles.refusal}>
            <Refusal payment={payment} />
          </View>
        )}
        <VSpacer size={16} />
        <DetailRow
          label={I18n.t("payment.details.info.outcomeCode")}
          value={payment.outcomeCode || "-"}
        />
        <DetailRow
          label={I18n.t("payment.details.info.dateAndTime")}
          value={getDateAndTime(new Date(payment.started_at), true)}
        />
        <VSpacer size={16} />
        <Divider />
        <VSpacer size={16} />
        {isDone && transaction && (
          <>
            <TransactionAmounts transaction={transaction} />
            <VSpacer size={16} />
            <Divider />
            <VSpacer size={16} />
            <TransactionId id={transaction.id} />
            <VSpacer size={16} />
          </>
        )}
        {hasHelp && (
          <>
            <H5 weight="Regular" style={{ textAlign: "center" }}>
              {I18n.t("payment.details.info.help")}
            </H5>
            <VSpacer size={16} />
            <ButtonOutline
              fullWidth
              icon="chat"
              label={I18n.t("payment.details.info.buttons.help")}
              onPress={() =>
                askSupport({
                  rptId: RptIdFromString.encode(payment.data),
                  failure: payment.failure,
                  startOrigin: payment.startOrigin,
                  log: getPaymentHistoryDetails(payment)
                })
              }
            />
          </>
        )}
      </SlidedContentComponent>
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({ refusal: { gap: 12, paddingTop: 12 } });

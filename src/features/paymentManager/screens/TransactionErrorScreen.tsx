import { ScrollView, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { RptIdFromString } from "@/core/codecs/paymentNotice";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { paymentsHistorySelector } from "@/features/paymentManager/store/history";
import { abortRunningPayment } from "@/features/paymentManager/store/paymentsActions";
import { getPaymentHistoryDetails } from "@/features/paymentManager/texts";
import { errorTransactionUIElements } from "@/features/paymentManager/transactionError";
import { usePaymentSupportRequest } from "@/features/payments/hooks/usePaymentSupportRequest";
import { getCodiceAvviso } from "@/features/payments/notices";
import { canShowHelpSelector } from "@/features/support/store/help";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { CopyButtonComponent } from "@/ui/classic/controls";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { Body } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { FooterStackButton } from "@/ui/ZelvoScrollView";

const ErrorCodeCopyComponent = ({ error }: { error: string }) => (
  <View style={ZelvoStyles.alignCenter}>
    <Body style={{ textAlign: "center" }}>{I18n.t("wallet.errors.assistanceLabel")}</Body>
    <Body selectable weight="Bold" style={{ textAlign: "center" }}>
      {error}
    </Body>
    <VSpacer size={16} />
    <CopyButtonComponent textToCopy={error} />
  </View>
);

export const TransactionErrorScreen = () => {
  const { rptId, error } = useScreenParams(ROUTES.PAYMENT_TRANSACTION_ERROR);
  const dispatch = useZelvoDispatch();
  const askSupport = usePaymentSupportRequest();
  const canShowHelp = useZelvoSelector(canShowHelpSelector);
  const entry = useZelvoSelector(paymentsHistorySelector).find(
    ({ data }) =>
      getCodiceAvviso(data) === getCodiceAvviso(rptId) &&
      data.organizationFiscalCode === rptId.organizationFiscalCode
  );
  const attempt = entry?.next ?? entry;
  const report = () =>
    askSupport({
      rptId: RptIdFromString.encode(rptId),
      failure: error,
      startOrigin: attempt?.startOrigin,
      log: entry && getPaymentHistoryDetails(entry)
    });
  useBackGesture(false);
  const close = () => dispatch(abortRunningPayment());
  useHardwareBackButton(() => {
    close();
    return true;
  });
  const { image, title, subtitle, isCodeShown, buttons } = errorTransactionUIElements(error, {
    onClose: close,
    onReport: canShowHelp ? report : undefined
  });
  const [primary, secondary] = buttons;
  return (
    <BaseScreenComponent>
      <ScrollView style={ZelvoStyles.flex} contentContainerStyle={{ flexGrow: 1 }}>
        <InfoScreenComponent
          image={<Pictogram name={image} size={120} />}
          title={title}
          body={isCodeShown && error ? <ErrorCodeCopyComponent error={error} /> : subtitle}
        />
      </ScrollView>
      {primary && (
        <FooterStackButton primaryActionProps={primary} secondaryActionProps={secondary} />
      )}
    </BaseScreenComponent>
  );
};

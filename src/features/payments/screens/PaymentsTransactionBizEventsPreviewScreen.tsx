/** The document of a receipt, to be read, kept and shared. */
import * as E from "fp-ts/Either";
import { View } from "react-native";
import * as pot from "@/core/pot";
import { FooterActions } from "@/design/FooterActions";
import { useFooterActionsMeasurements } from "@/design/footerMeasurements";
import { ZelvoToast } from "@/design/toasts";
import { trackPaymentsSaveAndShareReceipt } from "@/features/payments/analytics";
import { receiptDocumentPath } from "@/features/payments/receiptDocument";
import { walletTransactionsBizEventsReceiptPotSelector } from "@/features/payments/store/receipts";
import { I18n } from "@/i18n/engine";
import { DocumentPreview } from "@/ui/DocumentPreview";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { share } from "@/ui/sharing";

export const PaymentsTransactionBizEventsPreviewScreen = () => {
  const document = pot.toUndefined(useZelvoSelector(walletTransactionsBizEventsReceiptPotSelector));
  const { footerActionsMeasurements, handleFooterActionsMeasurements } =
    useFooterActionsMeasurements();
  useHeaderSecondLevel({ title: "", supportRequest: true });
  if (!document) {
    return (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="umbrellaNew"
        title={I18n.t("global.genericError")}
      />
    );
  }
  const path = receiptDocumentPath(document);
  const onShare = async () => {
    trackPaymentsSaveAndShareReceipt();
    if (E.isLeft(await share(`file://${path}`)())) {
      ZelvoToast.error(I18n.t("messagePDFPreview.errors.sharing"));
    }
  };
  return (
    <>
      <View style={{ flex: 1, marginBottom: footerActionsMeasurements.safeBottomAreaHeight }}>
        <DocumentPreview path={path} pagedOn="grey-100" />
      </View>
      <FooterActions
        onMeasure={handleFooterActionsMeasurements}
        actions={{
          type: "SingleButton",
          primary: {
            label: I18n.t("features.payments.transactions.receipt.shareButton"),
            onPress: () => void onShare()
          }
        }}
      />
    </>
  );
};

/** Several notices were read at once: the citizen picks the one to pay. */
import { useFocusEffect } from "@react-navigation/native";
import { Fragment, useCallback } from "react";
import { ScrollView } from "react-native";
import { PaymentNoticeNumberFromString } from "@/core/codecs/paymentNotice";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import {
  trackBarcodeMultipleCodesScreenView,
  trackBarcodeMultipleCodesSelection
} from "@/features/barcodes/analytics";
import { PaymentsBarcodeRoutes } from "@/features/barcodes/store/routes";
import { PaymentNoticeListItem } from "@/features/payments/components/PaymentNoticeListItem";
import { useScannedNoticePayment } from "@/features/payments/hooks/useScannedNoticePayment";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { PageTitle } from "@/ui/PageTitle";

export const PaymentsBarcodeChoiceScreen = () => {
  const { barcodes } = useScreenParams(PaymentsBarcodeRoutes.PAYMENT_BARCODE_CHOICE);
  const pay = useScannedNoticePayment();
  useFocusEffect(
    useCallback(() => {
      trackBarcodeMultipleCodesScreenView();
    }, [])
  );
  // the dearest first
  const notices = barcodes.toReversed().toSorted((a, b) => Number(b.amount) - Number(a.amount));
  return (
    <BaseScreenComponent goBack>
      <ScrollView>
        <ContentWrapper>
          <PageTitle>{I18n.t("wallet.payment.barcodes.choice.title")}</PageTitle>
          <VSpacer size={32} />
          {notices.map((notice, index) => {
            const { organizationFiscalCode, paymentNoticeNumber } = notice.rptId;
            const number = PaymentNoticeNumberFromString.encode(paymentNoticeNumber);
            return (
              <Fragment key={organizationFiscalCode + number}>
                {index > 0 && <Divider />}
                <PaymentNoticeListItem
                  paymentNoticeNumber={number}
                  organizationFiscalCode={organizationFiscalCode}
                  amountInEuroCents={notice.amount}
                  onPress={() => {
                    trackBarcodeMultipleCodesSelection();
                    pay(notice);
                  }}
                />
              </Fragment>
            );
          })}
        </ContentWrapper>
      </ScrollView>
    </BaseScreenComponent>
  );
};

/** Who paid, how, when, and under which numbers. */
import { Fragment, type ReactElement } from "react";
import { capitalize } from "@/core/text";
import { Alert } from "@/design/Alert";
import { Divider } from "@/design/Divider";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { VSpacer } from "@/design/Spacers";
import {
  type InfoNotice,
  type NoticeDetailResponse,
  OriginEnum,
  type WalletInfo
} from "@/features/payments/api/receipts/records";
import { getPayerInfoLabel } from "@/features/payments/receipts";
import { spacedForSpeech } from "@/features/wallet/components/payment/texts";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { ReceiptInfoCard } from "./ReceiptPaper";

const LOADING_ROWS = 5;

const renderPaymentMethod = ({ blurredNumber, brand, maskedEmail }: WalletInfo) => {
  const label = I18n.t("transaction.details.info.paymentMethod");
  if (blurredNumber && brand) {
    return (
      <ListItemInfo
        label={label}
        value={`${capitalize(brand)} •••• ${blurredNumber}`}
        paymentLogoIcon={brand}
        accessibilityLabel={I18n.t("wallet.methodDetails.a11y.credit.hpan", {
          circuit: brand,
          spacedHpan: spacedForSpeech(blurredNumber)
        })}
      />
    );
  }
  return maskedEmail && <ListItemInfo label={label} value="PayPal" paymentLogoIcon="payPal" />;
};

const fact = (name: "executedBy" | "headedTo" | "pspName" | "dateAndHour", value?: string) =>
  value && (
    // a name and a code below it, each perhaps on two lines
    <ListItemInfo
      label={I18n.t(`transaction.details.info.${name}`)}
      value={value}
      numberOfLines={4}
    />
  );

const code = (name: "rrn" | "authCode" | "transactionId", value?: string) => {
  const label = I18n.t(`transaction.details.info.${name}`);
  return (
    value && (
      <ListItemInfoCopy
        label={label}
        value={value}
        numberOfLines={4}
        accessibilityLabel={`${label}: ${value}`}
        onPress={() => clipboardSetStringWithFeedback(value)}
      />
    )
  );
};

const rowsOf = (notice: InfoNotice): ReadonlyArray<ReactElement> => {
  const { payer, paymentMethod, walletInfo, noticeDate } = notice;
  return [
    fact("executedBy", getPayerInfoLabel(payer)),
    paymentMethod && walletInfo && renderPaymentMethod(walletInfo),
    fact("headedTo", walletInfo?.maskedEmail || walletInfo?.accountHolder),
    fact("pspName", notice.pspName),
    fact("dateAndHour", noticeDate && format(new Date(noticeDate), "DD MMMM YYYY, HH:mm:ss")),
    code("rrn", notice.rrn),
    code("authCode", notice.authCode),
    code("transactionId", notice.eventId)
  ].filter(row => typeof row === "object");
};

export const PaymentsBizEventsTransactionInfoSection = ({
  transaction,
  loading
}: {
  transaction?: NoticeDetailResponse;
  loading: boolean;
}) => {
  const notice = transaction?.infoNotice;
  return (
    <>
      <ReceiptInfoCard loadingRows={loading ? LOADING_ROWS : 0}>
        {!loading &&
          notice &&
          rowsOf(notice).map((row, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a receipt's rows stay as they are
            <Fragment key={index}>
              {index > 0 && <Divider />}
              {row}
            </Fragment>
          ))}
      </ReceiptInfoCard>
      {notice?.origin === OriginEnum.PM && (
        <>
          <VSpacer size={16} />
          <Alert variant="info" content={I18n.t("transaction.details.bannerImported.content")} />
        </>
      )}
    </>
  );
};

import { useState } from "react";
import { TALLIX_SUPPORT_PHONE_NUMBER } from "@/app/config";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { VSpacer } from "@/design/Spacers";
import type { WalletPaymentFailure } from "@/features/payments/api/checkout/faults";
import { getWalletPaymentOutcomeEnumByValue } from "@/features/payments/api/checkout/outcomes";
import { formatPaymentNoticeNumber, printedCodes } from "@/features/payments/notices";
import { walletPaymentRptIdSelector } from "@/features/payments/store/checkoutSelectors";
import { selectOngoingPaymentHistory } from "@/features/payments/store/history";
import { isSupportDeskAvailable } from "@/features/support/desk";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { links } from "@/platform/links";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";
import { usePaymentSupportRequest } from "./usePaymentSupportRequest";

interface FailedPayment {
  failure?: WalletPaymentFailure;
  /** how the payment ended */
  outcome?: string;
  withPhoneAssistance?: boolean;
}

const call = () => void links.open(`tel:${TALLIX_SUPPORT_PHONE_NUMBER}`).catch(() => undefined);

/** A sheet with whom to ask about a payment that failed, and what they will want to know. */
export const usePaymentFailureSupportModal = ({
  failure,
  outcome = "",
  withPhoneAssistance = false
}: FailedPayment) => {
  const request = usePaymentSupportRequest();
  // another payment may begin over this one
  const [payment] = useState(useZelvoSelector(selectOngoingPaymentHistory));
  const [rptId] = useState(useZelvoSelector(walletPaymentRptIdSelector));
  const { noticeNumber, entityCode } = printedCodes(rptId);
  const errorCode = failure?.faultCodeDetail || getWalletPaymentOutcomeEnumByValue(outcome) || "";

  const askSupport = () =>
    dismiss(() =>
      request({
        rptId,
        failure: errorCode,
        startOrigin: payment?.startOrigin ?? "n/a",
        log: JSON.stringify(payment)
      })
    );

  const codes = [
    { icon: "ladybug", label: I18n.t("wallet.payment.support.errorCode"), value: errorCode },
    {
      icon: "docPaymentCode",
      label: I18n.t("wallet.payment.support.noticeNumber"),
      value: noticeNumber,
      shown: formatPaymentNoticeNumber(noticeNumber)
    },
    { icon: "entityCode", label: I18n.t("wallet.payment.support.entityCode"), value: entityCode }
  ] as const;
  const allCodes = codes.map(({ label, value }) => `${label}: ${value}`).join("\n    ");

  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: "",
    accessibilityLabel: I18n.t("wallet.payment.support.supportTitle"),
    component: (
      <>
        <ListItemHeader label={I18n.t("wallet.payment.support.supportTitle")} />
        {withPhoneAssistance && (
          <ListItemAction
            variant="primary"
            icon="phone"
            label={I18n.t("wallet.payment.support.phone", {
              phoneNumber: TALLIX_SUPPORT_PHONE_NUMBER.replace(
                /^(\d{2})(\d{4})(\d{4})$/,
                "$1.$2.$3"
              )
            })}
            onPress={call}
          />
        )}
        <ListItemAction
          variant="primary"
          icon="chat"
          label={I18n.t(
            isSupportDeskAvailable()
              ? "wallet.payment.support.chat"
              : "support.helpCenter.cta.contactSupport"
          )}
          onPress={askSupport}
        />
        <VSpacer size={24} />
        <ListItemHeader
          label={I18n.t("wallet.payment.support.additionalDataTitle")}
          endElement={{
            type: "buttonLink",
            componentProps: {
              label: I18n.t("wallet.payment.support.copyAll"),
              onPress: () => clipboardSetStringWithFeedback(allCodes)
            }
          }}
        />
        {codes.map(({ icon, label, value, ...code }) => (
          <ListItemInfoCopy
            key={label}
            icon={icon}
            label={label}
            value={"shown" in code ? code.shown : value}
            onPress={() => clipboardSetStringWithFeedback(value)}
          />
        ))}
        <VSpacer size={24} />
      </>
    )
  });
  return { present, bottomSheet };
};

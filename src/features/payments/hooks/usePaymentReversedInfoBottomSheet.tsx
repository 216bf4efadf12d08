import { Fragment } from "react";
import { VSpacer } from "@/design/Spacers";
import { WALLET_PAYMENT_SHOW_OTHER_CHANNELS_URL } from "@/features/payments/checkout";
import { I18n } from "@/i18n/engine";
import { ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

/** A sheet with what to do about a payment that was paid back. */
export const usePaymentReversedInfoBottomSheet = () =>
  useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("features.payments.checkout.bottomSheet.PAYMENT_REVERSED.title"),
    component: [
      I18n.t("features.payments.checkout.bottomSheet.PAYMENT_REVERSED.payNotice", {
        url: WALLET_PAYMENT_SHOW_OTHER_CHANNELS_URL
      }),
      I18n.t("features.payments.checkout.bottomSheet.PAYMENT_REVERSED.waitRefund"),
      I18n.t("features.payments.checkout.bottomSheet.PAYMENT_REVERSED.contactSupport")
    ].map(content => (
      <Fragment key={content}>
        <ZelvoMarkdown content={content} />
        <VSpacer size={24} />
      </Fragment>
    ))
  });

import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

/** Tells where the receipt of an older payment is found. */
export const usePaymentsLegacyAttachmentBottomSheet = () =>
  useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("features.payments.transactions.legacy.bottomSheet.title"),
    component: (
      <>
        <ZelvoMarkdown
          content={I18n.t("features.payments.transactions.legacy.bottomSheet.notice")}
        />
        <VSpacer size={24} />
        <ZelvoMarkdown
          content={I18n.t("features.payments.transactions.legacy.bottomSheet.allNotices")}
        />
        <VSpacer size={48} />
      </>
    )
  });

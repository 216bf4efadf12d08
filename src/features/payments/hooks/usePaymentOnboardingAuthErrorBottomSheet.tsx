import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

/** A sheet with what may have kept the bank from agreeing. */
export const usePaymentOnboardingAuthErrorBottomSheet = () =>
  useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("wallet.onboarding.outcome.AUTH_ERROR.bottomSheet.title"),
    component: (
      <>
        <ZelvoMarkdown
          content={I18n.t("wallet.onboarding.outcome.AUTH_ERROR.bottomSheet.description")}
        />
        <VSpacer size={48} />
      </>
    )
  });

import { useState } from "react";
import { ButtonOutline } from "@/design/Button";
import { VSpacer } from "@/design/Spacers";
import { EYCA_WEBSITE_BASE_URL } from "@/features/bonus/eyca";
import { I18n } from "@/i18n/engine";
import { openLink } from "@/navigation/links/openLink";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const EycaInformationComponent = () => {
  const [isTextShown, setIsTextShown] = useState(false);
  return (
    <>
      <LegacyMarkdown avoidTextSelection onLoadEnd={() => setIsTextShown(true)}>
        {I18n.t("bonus.dod.detail.status.eycaDescription")}
      </LegacyMarkdown>
      {isTextShown && (
        <>
          <VSpacer size={16} />
          <ButtonOutline
            fullWidth
            label={I18n.t("bonus.dod.detail.cta.eyca.bottomSheet")}
            onPress={() => openLink(EYCA_WEBSITE_BASE_URL, I18n.t("bonus.dod.generic.linkError"))}
          />
          <VSpacer size={16} />
        </>
      )}
    </>
  );
};

export const useEycaInformationBottomSheet = () =>
  useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("bonus.dod.detail.status.eycaBottomSheetTitle"),
    component: <EycaInformationComponent />
  });

import type { PropsWithChildren, ReactElement } from "react";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useHeaderProps } from "@/ui/largeHeaderScreens";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

/** by how much the content has gone when the header shows the title */
const TITLE_OFFSET = 88;

/** A page whose first band lies behind its header, with its actions floating over the end. */
export const ServiceDetailsScreenComponent = ({
  title = "",
  actions,
  children
}: PropsWithChildren<{ title?: string; actions?: ReactElement }>) => {
  const { goBack } = useZelvoNavigation();
  const header = useHeaderProps({
    title,
    goBack,
    backAccessibilityLabel: I18n.t("global.buttons.back"),
    showHelp: true,
    faqCategories: ["services_detail"],
    contextualHelp: emptyContextualHelp
  });
  return (
    <ZelvoScrollView
      headerConfig={{ ...header, isTitleInContent: true, transparent: true }}
      snapOffset={TITLE_OFFSET}
      includeContentMargins={false}
      actions={actions}
    >
      {children}
    </ZelvoScrollView>
  );
};

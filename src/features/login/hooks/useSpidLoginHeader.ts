import * as O from "fp-ts/Option";
import type { SpidIdp } from "@/api/content/idps";
import { idpContextualHelpDataFromIdSelector } from "@/app/content/store/content";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

/** Over the pages of an identity provider. The remote help for a provider takes the place of the general one. */
export const useSpidLoginHeader = (
  idp: SpidIdp | undefined,
  { isLoggedIn = false, canGoBack = true }: { isLoggedIn?: boolean; canGoBack?: boolean }
) => {
  const hasOwnHelp = O.isSome(useZelvoSelector(idpContextualHelpDataFromIdSelector(idp?.id)));
  const isLeavable = canGoBack && !isLoggedIn;
  useBackGesture(isLeavable);
  useHeaderSecondLevel({
    title: isLoggedIn
      ? ""
      : `${I18n.t("authentication.idp_login.headerTitle")} - ${idp?.name ?? ""}`,
    canGoBack: isLeavable,
    supportRequest: !isLoggedIn,
    faqCategories: ["authentication_SPID"],
    ...(hasOwnHelp
      ? { contextualHelp: emptyContextualHelp }
      : {
          contextualHelpMarkdown: {
            title: "authentication.idp_login.contextualHelpTitle",
            body: "authentication.idp_login.contextualHelpContent"
          }
        })
  });
};

import { useRoute } from "@react-navigation/native";
import { resetCustomFields } from "@/features/support/assistanceData";
import { assistanceToolConfigSelector } from "@/features/support/store/assistanceTools";
import { zendeskSupportStart } from "@/features/support/store/assistanceToolsActions";
import { assistanceToolRemoteConfig, type HelpMaterial } from "@/features/support/store/help";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

/** for screens that have to give some help and have none */
export const emptyContextualHelp = { title: "", body: "" };

/** Opens the support desk with what the screen has to say of itself. */
export const useStartSupportRequest = ({
  faqCategories,
  contextualHelp,
  contextualHelpMarkdown
}: HelpMaterial): (() => void) => {
  const dispatch = useZelvoDispatch();
  const { name: startingRoute } = useRoute();
  const tool = assistanceToolRemoteConfig(useZelvoSelector(assistanceToolConfigSelector));
  return () => {
    if (tool === "zendesk") {
      resetCustomFields();
      dispatch(
        zendeskSupportStart({
          faqCategories,
          contextualHelp,
          contextualHelpMarkdown,
          startingRoute,
          assistanceForPayment: false,
          assistanceForCard: false,
          assistanceForKesto: false
        })
      );
    }
  };
};

import { SharedData } from "@/features/support/components/SharedData";
import { useIdentityRows } from "@/features/support/components/useIdentityRows";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

/** The support desk finds the citizen's requests by who they are. */
export const ZendeskAskSeeReportsPermissions = () => {
  const { navigate } = useZelvoNavigation();
  const matter = useScreenParams(ZENDESK_ROUTES.ASK_SEE_REPORTS_PERMISSIONS);
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{
        section: I18n.t("support.askPermissions.listTitle"),
        label: I18n.t("support.askPermissions.title")
      }}
      description={I18n.t("support.askPermissions.listBody")}
      actions={{
        type: "SingleButton",
        primary: {
          label: I18n.t("support.askPermissions.cta.allow"),
          onPress: () => navigate(ZENDESK_ROUTES.SEE_REPORTS_ROUTERS, matter)
        }
      }}
    >
      <SharedData rows={useIdentityRows()} />
    </ZelvoScrollViewWithLargeHeader>
  );
};

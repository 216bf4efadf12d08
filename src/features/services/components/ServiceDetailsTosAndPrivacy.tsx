import { ListItemAction } from "@/design/listItems/ListItemAction";
import { VSpacer } from "@/design/Spacers";
import { serviceMetadataByIdSelector } from "@/features/services/store/details";
import { I18n } from "@/i18n/engine";
import { openPublicBodyUrl } from "@/navigation/links/openLink";
import { useZelvoSelector } from "@/ui/hooks/store";
import { ServiceDetailsRows } from "./ServiceDetailsRows";

export const ServiceDetailsTosAndPrivacy = ({ serviceId }: { serviceId: string }) => {
  const { tos_url, privacy_url } =
    useZelvoSelector(state => serviceMetadataByIdSelector(state, serviceId)) ?? {};
  if (!tos_url && !privacy_url) {
    return null;
  }
  return (
    <>
      <VSpacer size={40} />
      <ServiceDetailsRows title={I18n.t("services.details.tosAndPrivacy.title")}>
        {tos_url && (
          <ListItemAction
            variant="primary"
            icon="terms"
            label={I18n.t("services.details.tosAndPrivacy.tosLink")}
            onPress={() => openPublicBodyUrl(tos_url)}
          />
        )}
        {privacy_url && (
          <ListItemAction
            variant="primary"
            icon="security"
            label={I18n.t("services.details.tosAndPrivacy.privacyLink")}
            onPress={() => openPublicBodyUrl(privacy_url)}
          />
        )}
      </ServiceDetailsRows>
    </>
  );
};

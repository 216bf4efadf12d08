/*
 * Lists the contacts found in a service's metadata, then its fiscal code, address and id. `ways`
 * ties each metadata field to an icon, a label and the function that opens it, and the component
 * draws a row for each field that has a value. The fiscal code and the id come from the props, so
 * they are shown even while there is no metadata.
 */
import type { ZelvoIcon } from "@/design/Icon";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { trackServiceDetailsUserExit } from "@/features/services/analytics";
import { serviceMetadataByIdSelector } from "@/features/services/store/details";
import { I18n } from "@/i18n/engine";
import {
  clipboardSetStringWithFeedback,
  handleItemOnPress,
  openPublicBodyUrl
} from "@/navigation/links/openLink";
import { contactAddress } from "@/navigation/links/urls";
import { os } from "@/platform/os";
import { useZelvoSelector } from "@/ui/hooks/store";
import { ServiceDetailsRows } from "./ServiceDetailsRows";

type Text = "website" | "downloadApp" | "support" | "phone" | "email" | "pec";
interface Way {
  /**
   * Does two jobs: it is the name sent to analytics and the metadata field that is read, so both
   * have to know it.
   */
  readonly link: Parameters<typeof trackServiceDetailsUserExit>[0]["link"];
  readonly icon: ZelvoIcon;
  readonly text: Text;
  readonly open: (value: string) => void;
}

/**
 * `handleItemOnPress` returns a handler, and the last pair of brackets runs it at once.
 */
const call = (phone: string) => handleItemOnPress(contactAddress("tel", phone))();
const write = (address: string) => handleItemOnPress(contactAddress("mailto", address))();

/**
 * Built on each call, so the platform is read while drawing. The order here is the order on the
 * page. On Android the app row reads `app_android`, elsewhere `app_ios`, under the same label.
 */
const ways = (): ReadonlyArray<Way> => [
  { link: "web_url", icon: "website", text: "website", open: openPublicBodyUrl },
  {
    link: os.isAndroid ? "app_android" : "app_ios",
    icon: "device",
    text: "downloadApp",
    open: openPublicBodyUrl
  },
  { link: "support_url", icon: "chat", text: "support", open: openPublicBodyUrl },
  { link: "phone", icon: "phone", text: "phone", open: call },
  { link: "email", icon: "email", text: "email", open: write },
  { link: "pec", icon: "pec", text: "pec", open: write }
];

interface ServiceDetailsMetadataProps {
  serviceId: string;
  organizationFiscalCode: string;
}

/** How to reach the public body, and by which numbers it is known. */
export const ServiceDetailsMetadata = ({
  serviceId,
  organizationFiscalCode
}: ServiceDetailsMetadataProps) => {
  const metadata = useZelvoSelector(state => serviceMetadataByIdSelector(state, serviceId));
  // The parameter's type limits the keys to those that exist under this prefix. In the loop below,
  // a way's own `text` is renamed to `label` so that it doesn't hide this function.
  const text = (key: Text | "title" | "fiscalCode" | "address" | "serviceId") =>
    I18n.t(`services.details.metadata.${key}`);
  return (
    <ServiceDetailsRows title={text("title")}>
      {ways().map(({ link, icon, text: label, open }) => {
        // A missing or empty value leaves no element, and `ServiceDetailsRows` keeps only
        // elements, so no stray divider appears.
        const value = metadata?.[link];
        return (
          value && (
            <ListItemAction
              key={link}
              variant="primary"
              icon={icon}
              label={text(label)}
              onPress={() => {
                // Tracked before `open`, which may take the citizen out of the app.
                trackServiceDetailsUserExit({ link, service_id: serviceId });
                open(value);
              }}
            />
          )
        );
      })}
      <ListItemInfoCopy
        icon="entityCode"
        label={text("fiscalCode")}
        value={organizationFiscalCode}
        onPress={() => clipboardSetStringWithFeedback(organizationFiscalCode)}
      />
      {metadata?.address && (
        <ListItemInfo icon="mapPin" label={text("address")} value={metadata.address} />
      )}
      <ListItemInfo icon="pinOff" label={text("serviceId")} value={serviceId} />
    </ServiceDetailsRows>
  );
};

import { dorvanIpzsPrivacyUrl } from "@/app/config";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { useDorvanInfoBottomSheet } from "@/features/dorvan/hooks/useDorvanInfoBottomSheet";
import { I18n } from "@/i18n/engine";

const explanations = {
  /** has the data that a document shows */
  source: () => ({
    title: I18n.t("features.dorvan.issuance.credentialPreview.bottomSheet.authSource.title"),
    body: I18n.t("features.dorvan.issuance.credentialPreview.bottomSheet.authSource.subtitle")
  }),
  /** makes the digital version */
  issuer: () => ({
    title: I18n.t("features.dorvan.issuance.credentialPreview.bottomSheet.about.title"),
    body: I18n.t("features.dorvan.issuance.credentialPreview.bottomSheet.about.subtitle", {
      privacyUrl: dorvanIpzsPrivacyUrl
    })
  })
};

interface OrganizationItemProps {
  label: string;
  name: string;
  part: keyof typeof explanations;
  onExplain?: () => void;
}

/** Who had a part in a document, with a sheet that says which. */
export const OrganizationItem = ({ label, name, part, onExplain }: OrganizationItemProps) => {
  const { present, bottomSheet } = useDorvanInfoBottomSheet({
    title: name,
    content: [explanations[part]()]
  });
  return (
    <>
      <ListItemInfo
        label={label}
        value={name}
        accessibilityLabel={`${label} ${name}`}
        endElement={{
          type: "iconButton",
          componentProps: {
            icon: "info",
            accessibilityLabel: I18n.t("global.buttons.info"),
            onPress: () => {
              onExplain?.();
              present();
            }
          }
        }}
      />
      {bottomSheet}
    </>
  );
};

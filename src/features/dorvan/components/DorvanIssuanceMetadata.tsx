import { Divider } from "@/design/Divider";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import {
  CREDENTIALS_MAP,
  trackWalletCredentialShowAuthSource,
  trackWalletCredentialShowIssuer
} from "@/features/dorvan/analytics";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { I18n } from "@/i18n/engine";
import { OrganizationItem } from "./OrganizationItem";

interface DorvanIssuanceMetadataProps {
  credential: StoredCredential;
  /** the organisations aren't explained yet */
  isPreview: boolean;
}

/** Whose data a document shows, and who made its digital version. */
export const DorvanIssuanceMetadata = ({
  credential: { issuerConf, credentialType },
  isPreview
}: DorvanIssuanceMetadataProps) => {
  const { federation_entity, openid_credential_issuer } = issuerConf;
  const source =
    openid_credential_issuer.credential_configurations_supported[credentialType]?.authentic_source;
  const issuer = federation_entity.organization_name;
  const Item = isPreview ? PlainItem : OrganizationItem;
  return (
    <>
      {source && (
        <Item
          label={I18n.t("features.dorvan.verifiableCredentials.claims.authenticSource")}
          name={source}
          part="source"
          onExplain={() => trackWalletCredentialShowAuthSource(CREDENTIALS_MAP[credentialType])}
        />
      )}
      {source && issuer && <Divider />}
      {issuer && (
        <Item
          label={I18n.t("features.dorvan.verifiableCredentials.claims.releasedBy")}
          name={issuer}
          part="issuer"
          onExplain={() => trackWalletCredentialShowIssuer(CREDENTIALS_MAP[credentialType])}
        />
      )}
    </>
  );
};

const PlainItem = ({ label, name }: { label: string; name: string }) => (
  <ListItemInfo label={label} value={name} accessibilityLabel={`${label} ${name}`} />
);

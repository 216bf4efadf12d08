/** What the members of the wallet's federation say of themselves and of each other. */
import * as t from "io-ts";
import { closedRecord, dictionary, list, record, union } from "@/core/codecs/records";
import { KeySet, texts, UnixTime } from "@/walletProtocol/shapes";

const header = closedRecord("header", {
  typ: t.literal("entity-statement+jwt"),
  alg: t.string,
  kid: t.string
});

const Constraints = closedRecord(
  "constraints",
  {},
  {
    max_path_length: t.number,
    naming_constraints: closedRecord(
      "naming_constraints",
      {},
      { permitted: texts, excluded: texts }
    ),
    allowed_entity_types: texts
  }
);
export type Constraints = t.TypeOf<typeof Constraints>;

/** What a superior signs about one below it. */
export const EntityStatement = closedRecord("EntityStatement", {
  header,
  payload: closedRecord(
    "payload",
    {
      iss: t.string,
      sub: t.string,
      jwks: KeySet,
      trust_marks: list(closedRecord("TrustMark", { id: t.string, trust_mark: t.string })),
      iat: t.number,
      exp: t.number
    },
    { constraints: Constraints }
  )
});
export type EntityStatement = t.TypeOf<typeof EntityStatement>;

const federation_entity = record(
  "federation_entity",
  {},
  {
    federation_fetch_endpoint: t.string,
    federation_list_endpoint: t.string,
    federation_resolve_endpoint: t.string,
    federation_trust_mark_status_endpoint: t.string,
    federation_trust_mark_list_endpoint: t.string,
    organization_name: t.string,
    homepage_uri: t.string,
    policy_uri: t.string,
    logo_uri: t.string,
    contacts: texts
  }
);

const baseMetadata = record("metadata", { federation_entity });

const configuration = <Metadata extends t.Mixed>(name: string, metadata: Metadata) =>
  closedRecord(name, {
    header,
    payload: record(
      "payload",
      { iss: t.string, sub: t.string, iat: UnixTime, exp: UnixTime, metadata, jwks: KeySet },
      { authority_hints: texts }
    )
  });

export const TrustAnchorEntityConfiguration = configuration(
  "TrustAnchorEntityConfiguration",
  baseMetadata
);
export type TrustAnchorEntityConfiguration = t.TypeOf<typeof TrustAnchorEntityConfiguration>;

const logo = closedRecord("logo", { url: t.string, alt_text: t.string });
const named = { name: t.string, locale: t.string };

/** "vc+sd-jwt" or "vc+mdoc-cbor" */
export const SupportedCredentialFormat = t.keyof(
  { "vc+sd-jwt": null, "vc+mdoc-cbor": null },
  "SupportedCredentialFormat"
);
export type SupportedCredentialFormat = t.TypeOf<typeof SupportedCredentialFormat>;

const CredentialConfiguration = record(
  "credential configuration",
  {
    format: SupportedCredentialFormat,
    scope: t.string,
    display: list(
      record("display", named, { logo, background_color: t.string, text_color: t.string })
    ),
    cryptographic_binding_methods_supported: texts,
    credential_signing_alg_values_supported: texts
  },
  {
    claims: dictionary(
      record("claim", { value_type: t.string, display: list(record("display", named)) })
    ),
    authentic_source: t.string
  }
);
export type CredentialConfiguration = t.TypeOf<typeof CredentialConfiguration>;

const openid_credential_issuer = record("openid_credential_issuer", {
  credential_issuer: t.string,
  credential_endpoint: t.string,
  revocation_endpoint: t.string,
  status_attestation_endpoint: t.string,
  display: list(record("display", named, { logo })),
  credential_configurations_supported: dictionary(CredentialConfiguration),
  jwks: KeySet
});

const oauth_authorization_server = record(
  "oauth_authorization_server",
  {
    authorization_endpoint: t.string,
    pushed_authorization_request_endpoint: t.string,
    token_endpoint: t.string,
    client_registration_types_supported: texts,
    code_challenge_methods_supported: texts,
    acr_values_supported: texts,
    grant_types_supported: texts,
    issuer: t.string,
    jwks: KeySet,
    scopes_supported: texts,
    response_modes_supported: texts,
    token_endpoint_auth_methods_supported: texts,
    token_endpoint_auth_signing_alg_values_supported: texts,
    request_object_signing_alg_values_supported: texts
  },
  {
    dpop_signing_alg_values_supported: texts,
    introspection_endpoint: t.string,
    authorization_details_types_supported: texts,
    request_parameter_supported: t.boolean,
    request_uri_parameter_supported: t.boolean,
    response_types_supported: texts,
    subject_types_supported: texts
  }
);

const wallet_relying_party = record(
  "wallet_relying_party",
  { jwks: KeySet },
  { application_type: t.string, client_id: t.string, client_name: t.string, contacts: texts }
);

const issuerMetadata = record(
  "metadata",
  { federation_entity, openid_credential_issuer, oauth_authorization_server },
  { wallet_relying_party }
);
/** what issuance and status need to know of an issuer */
export type IssuerConf = t.TypeOf<typeof issuerMetadata>;

export const CredentialIssuerEntityConfiguration = configuration(
  "CredentialIssuerEntityConfiguration",
  issuerMetadata
);
export type CredentialIssuerEntityConfiguration = t.TypeOf<
  typeof CredentialIssuerEntityConfiguration
>;

const relyingPartyMetadata = record("metadata", { federation_entity, wallet_relying_party });
export type RelyingPartyConf = t.TypeOf<typeof relyingPartyMetadata>;

export const RelyingPartyEntityConfiguration = configuration(
  "RelyingPartyEntityConfiguration",
  relyingPartyMetadata
);
export type RelyingPartyEntityConfiguration = t.TypeOf<typeof RelyingPartyEntityConfiguration>;

export const WalletProviderEntityConfiguration = configuration(
  "WalletProviderEntityConfiguration",
  record("metadata", {
    federation_entity,
    wallet_provider: record(
      "wallet_provider",
      {
        token_endpoint: t.string,
        grant_types_supported: texts,
        token_endpoint_auth_methods_supported: texts,
        token_endpoint_auth_signing_alg_values_supported: texts,
        jwks: KeySet
      },
      { aal_values_supported: texts }
    )
  })
);
export type WalletProviderEntityConfiguration = t.TypeOf<typeof WalletProviderEntityConfiguration>;

/** Any kind of Entity Configuration allowed in the ecosystem */
export const EntityConfiguration = union(
  "EntityConfiguration",
  WalletProviderEntityConfiguration,
  CredentialIssuerEntityConfiguration,
  TrustAnchorEntityConfiguration,
  RelyingPartyEntityConfiguration
);
export type EntityConfiguration = t.TypeOf<typeof EntityConfiguration>;

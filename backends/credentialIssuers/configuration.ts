/** What an issuer says of itself. */
import { type DocumentType, documents, type Names } from "./documents";
import { specimens } from "./specimens";
import type { Format, Issuer, IssuerState } from "./state";

const display = ([italian, english]: Names) => [
  { name: italian, locale: "it-IT" },
  { name: english, locale: "en-US" }
];

const valueTypes: Readonly<Record<string, string>> = {
  portrait: "image",
  constant_attendance_allowance: "boolean"
};

export const formatOf = (own: IssuerState, type: DocumentType): Format =>
  type === "MDL" ? own.format : "vc+sd-jwt";

/** The names of a document's claims, in the order in which it holds them. */
export const claimsOf = (
  own: IssuerState,
  type: DocumentType
): Readonly<Record<string, Names>> => ({
  ...documents[type].claims,
  ...(own.flaw === "specimens" &&
    Object.fromEntries(Object.entries(specimens).map(([name, [names]]) => [name, names])))
});

const configurationOf = (own: IssuerState, type: DocumentType) => ({
  format: formatOf(own, type),
  scope: type,
  display: display(documents[type].names),
  claims: Object.fromEntries(
    Object.entries(claimsOf(own, type)).map(([name, names]) => [
      name,
      { value_type: valueTypes[name] ?? "string", display: display(names) }
    ])
  ),
  cryptographic_binding_methods_supported: ["jwk"],
  credential_signing_alg_values_supported: ["ES256"],
  authentic_source: documents[type].source
});

export const responseMode = ({ requestKey }: Issuer) =>
  requestKey === undefined ? "query" : "form_post.jwt";

/** By the kinds of entity that the issuer is. */
export const metadataOf = (issuer: Issuer, own: IssuerState, baseUrl: string) => {
  const { name, key, requestKey } = issuer;
  const jwks = { keys: [key.publicKey] };
  return {
    federation_entity: {
      organization_name: name,
      homepage_uri: baseUrl,
      logo_uri: `${baseUrl}/logo.png`
    },
    openid_credential_issuer: {
      credential_issuer: baseUrl,
      credential_endpoint: `${baseUrl}/credential`,
      revocation_endpoint: `${baseUrl}/revoke`,
      status_attestation_endpoint: `${baseUrl}/status`,
      display: display([name, name]),
      credential_configurations_supported: Object.fromEntries(
        issuer.documents.map(type => [type, configurationOf(own, type)])
      ),
      jwks
    },
    oauth_authorization_server: {
      issuer: baseUrl,
      authorization_endpoint: `${baseUrl}/authorize`,
      pushed_authorization_request_endpoint: `${baseUrl}/par`,
      token_endpoint: `${baseUrl}/token`,
      client_registration_types_supported: ["automatic"],
      code_challenge_methods_supported: ["S256"],
      acr_values_supported: [],
      dpop_signing_alg_values_supported: ["ES256"],
      authorization_details_types_supported: ["openid_credential"],
      grant_types_supported: ["authorization_code"],
      jwks,
      scopes_supported: issuer.documents,
      response_types_supported: ["code"],
      response_modes_supported: [responseMode(issuer)],
      token_endpoint_auth_methods_supported: ["attest_jwt_client_auth"],
      token_endpoint_auth_signing_alg_values_supported: ["ES256"],
      request_object_signing_alg_values_supported: ["ES256"]
    },
    ...(requestKey && { wallet_relying_party: { jwks: { keys: [requestKey.publicKey] } } })
  };
};

/** How wallets ask: forms, proofs of their keys, and the request that opens an issuance. */
import { createHash } from "node:crypto";
import type { Context } from "hono";
import { isRecord } from "@/core/collections";
import { texts } from "../lib/http";
import { Refusal, verifyToken } from "../lib/tokens";
import { verifyClientAttestation } from "../walletProvider/clientAttestation";
import { formatOf, responseMode } from "./configuration";
import { isDocumentType } from "./documents";
import type { Authorization, Issuer, IssuerState } from "./state";

export const sha256 = (text: string) => createHash("sha256").update(text).digest("base64url");

type Members = Readonly<Record<string, unknown>>;

/** Refuses by the name of the first member that has another value. */
export const expectMembers = (given: Members, expected: Members, typ?: string) => {
  for (const [name, value] of Object.entries(expected)) {
    if (given[name] !== value) {
      throw new Refusal(name, typ);
    }
  }
};

export const formBody = async (c: Context): Promise<Members> => {
  const type = c.req.header("content-type") ?? "";
  if (!type.startsWith("application/x-www-form-urlencoded")) {
    throw new Refusal("content-type");
  }
  return Object.fromEntries(new URLSearchParams(await c.req.text()));
};

/** Which wallet asks, by its attestation and a fresh proof for this host. */
export const clientOf = (c: Context, own: IssuerState, form: Members) => {
  expectMembers(form, {
    client_assertion_type: "urn:ietf:params:oauth:client-assertion-type:jwt-client-attestation"
  });
  return verifyClientAttestation(texts(form, "client_assertion").client_assertion, {
    audience: audienceOf(c),
    once: own.proofs
  });
};

/** Without a port. */
const audienceOf = (c: Context) => {
  const { protocol, hostname } = new URL(c.req.url);
  return `${protocol}//${hostname}`;
};

const detailOf = (
  issuer: Issuer,
  own: IssuerState,
  details: unknown,
  typ: string
): Authorization["detail"] => {
  const detail: unknown = Array.isArray(details) && details.length === 1 ? details[0] : undefined;
  const type = isRecord(detail) ? String(detail.credential_configuration_id) : "";
  if (!isRecord(detail) || !isDocumentType(type) || !issuer.documents.includes(type)) {
    throw new Refusal("authorization_details", typ);
  }
  const expected = { format: formatOf(own, type), type: "openid_credential" } as const;
  expectMembers(detail, expected, typ);
  return { credential_configuration_id: type, ...expected };
};

/** The request is told twice: in the form, and in a token that the wallet's key has signed. */
export const readRequest = async (
  c: Context,
  issuer: Issuer,
  own: IssuerState
): Promise<Authorization> => {
  const form = await formBody(c);
  const client = await clientOf(c, own, form);
  const { request, code_challenge } = texts(form, "request", "code_challenge");
  const common = {
    response_type: "code",
    client_id: client.thumbprint,
    code_challenge_method: "S256"
  };
  expectMembers(form, common);

  const typ = "jwk";
  const { header, payload } = await verifyToken(request, client.publicKey, {
    typ,
    audience: audienceOf(c),
    maxAge: 300,
    once: own.proofs
  });
  expectMembers(header, { kid: client.thumbprint }, typ);
  expectMembers(
    payload,
    {
      ...common,
      iss: client.thumbprint,
      code_challenge,
      response_mode: responseMode(issuer),
      client_assertion_type: form.client_assertion_type,
      client_assertion: form.client_assertion
    },
    typ
  );
  const { redirect_uri, state } = texts(payload, "redirect_uri", "state");
  if (!URL.canParse(redirect_uri)) {
    throw new Refusal("redirect_uri", typ);
  }
  return {
    client,
    codeChallenge: code_challenge,
    redirectUri: redirect_uri,
    state,
    detail: detailOf(issuer, own, payload.authorization_details, typ)
  };
};

/** The wallet comes back with its request, this time on the citizen's behalf. */
export const openRequest = (c: Context, own: IssuerState) => {
  const authorization = own.requests.take(c.req.query("request_uri"));
  expectMembers(c.req.query(), { client_id: authorization.client.thumbprint });
  return authorization;
};

/** The device key that an app hands over at login, and the SAML request that is made for it. */
import { randomBytes } from "node:crypto";
import { deflateRawSync, inflateRawSync } from "node:zlib";
import { calculateJwkThumbprint, type JWK } from "jose";
import { isRecord } from "@/core/collections";
import type { DeviceKey, Session, State } from "../state";
import { secret } from "./ids";

type ReadHeader = (name: string) => string | undefined;

const isKey = (value: unknown): value is JWK => isRecord(value) && typeof value.kty === "string";

/** Fails when the header holds no key. */
export const deviceKey = async (header: ReadHeader): Promise<DeviceKey | undefined> => {
  const text = header("x-tallix-lollipop-pub-key");
  if (text === undefined) {
    return undefined;
  }
  const algorithm = header("x-tallix-lollipop-pub-key-hash-algo");
  if (algorithm !== "sha256") {
    throw new Error(`Expected the hash algorithm sha256, not ${algorithm}`);
  }
  const jwk: unknown = JSON.parse(Buffer.from(text, "base64").toString("utf8"));
  if (!isKey(jwk)) {
    throw new Error("Expected a JSON Web Key");
  }
  return { jwk, thumbprint: await calculateJwkThumbprint(jwk, "sha256") };
};

export const wantsLongSession = (header: ReadHeader) => header("x-tallix-login-type") === "LV";

export const requestId = (key: DeviceKey | undefined) =>
  `sha256-${key?.thumbprint ?? randomBytes(32).toString("base64url")}`;

export const samlRequest = (
  { id, origin, level }: { id: string; origin: string; level: number },
  destination: string
) =>
  deflateRawSync(
    `<?xml version="1.0"?><samlp:AuthnRequest xmlns:samlp="urn:oasis:names:tc:SAML:2.0:protocol" xmlns:saml="urn:oasis:names:tc:SAML:2.0:assertion" ID="${id}" Version="2.0" IssueInstant="${new Date().toISOString()}" Destination="${destination}" ForceAuthn="true" AssertionConsumerServiceIndex="0" AttributeConsumingServiceIndex="0"><saml:Issuer NameQualifier="${origin}" Format="urn:oasis:names:tc:SAML:2.0:nameid-format:entity">${origin}</saml:Issuer><samlp:NameIDPolicy Format="urn:oasis:names:tc:SAML:2.0:nameid-format:transient"/><samlp:RequestedAuthnContext Comparison="minimum"><saml:AuthnContextClassRef>https://www.spid.gov.it/SpidL${level}</saml:AuthnContextClassRef></samlp:RequestedAuthnContext></samlp:AuthnRequest>`
  ).toString("base64");

export const samlRequestId = (text: string) => {
  try {
    const xml = inflateRawSync(Buffer.from(text, "base64")).toString("utf8");
    return /<samlp:AuthnRequest[^>]* ID="([^"]+)"/.exec(xml)?.[1];
  } catch {
    return undefined;
  }
};

/** Opens a session for the citizen; one that a device key may renew takes the place of the key's earlier one. */
export const openSession = (
  state: State,
  { fiscalCode, key, longSession }: Omit<Session, "token">
): Session => {
  const session: Session = { fiscalCode, key, longSession, token: secret() };
  state.sessions.set(session.token, session);
  state.tokenOwners.set(session.token, fiscalCode);
  if (session.key !== undefined && session.longSession) {
    state.renewable.set(session.key.thumbprint, session);
  }
  return session;
};

export const closeSession = (state: State, session: Session) => {
  state.sessions.delete(session.token);
  if (session.key !== undefined) {
    state.renewable.delete(session.key.thumbprint);
  }
};

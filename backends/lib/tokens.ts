/** Signed tokens: what every backend of the wallet checks of them, and the keys with which they sign their own. */
import { createHash, createPublicKey, generateKeyPairSync, type KeyObject } from "node:crypto";
import {
  compactVerify,
  decodeJwt,
  decodeProtectedHeader,
  importJWK,
  type JWK,
  type JWTHeaderParameters,
  type JWTPayload,
  SignJWT
} from "jose";
import { isRecord } from "@/core/collections";

/** Says by a short name which check has failed, such as "audience" or "signature", and of which token. */
export class Refusal extends Error {
  constructor(
    readonly check: string,
    typ?: string
  ) {
    super(typ === undefined ? check : `${check} of ${typ}`);
    this.name = "Refusal";
  }
}

export const now = () => Math.floor(Date.now() / 1000);

/** Clocks differ by so many seconds. */
const tolerance = 60;

export interface TokenRules {
  typ: string;
  /** to the letter */
  audience?: string;
  /** in seconds; whoever sets it wants an `iat` */
  maxAge?: number;
  /** the identifiers that were used before, a member of what `remember` keeps; whoever sets it wants a `jti` */
  once?: Set<string>;
}

export interface Token {
  header: JWTHeaderParameters;
  payload: JWTPayload;
}

/** A key, or how to choose one by what the token says, which is unproven until then. */
export type KeyChoice = JWK | ((token: Token) => JWK | undefined);

/** The key whose holder a token is for. */
export const holderKey = ({ payload }: Pick<Token, "payload">): JWK | undefined => {
  const key = isRecord(payload.cnf) ? payload.cnf.jwk : undefined;
  return isRecord(key) && typeof key.kty === "string" ? { ...key, kty: key.kty } : undefined;
};

/** As RFC 7638 has it, in base64url. */
export const thumbprint = ({ crv, e, kty, n, x, y }: JWK) =>
  createHash("sha256").update(JSON.stringify({ crv, e, kty, n, x, y })).digest("base64url");

const check = (holds: boolean, name: string) => {
  if (!holds) {
    throw new Refusal(name);
  }
};

/** What a token says, unproven. */
export const readToken = (text: string): Token => {
  try {
    const header = decodeProtectedHeader(text);
    return { header: { ...header, alg: String(header.alg) }, payload: decodeJwt(text) };
  } catch {
    throw new Refusal("form");
  }
};

const checkSignature = async (text: string, jwk: JWK | undefined) => {
  if (jwk?.kty !== "EC" || jwk.d !== undefined) {
    throw new Refusal("key");
  }
  const key = await importJWK(jwk, "ES256").catch(() => {
    throw new Refusal("key");
  });
  await compactVerify(text, key).catch(() => {
    throw new Refusal("signature");
  });
};

const checkAge = ({ iat, exp }: JWTPayload, maxAge: number | undefined) => {
  const isTime = (value: unknown) => value === undefined || typeof value === "number";
  check(isTime(iat) && isTime(exp), "age");
  check(exp === undefined || exp > now() - tolerance, "age");
  check(iat === undefined || iat <= now() + tolerance, "age");
  check(maxAge === undefined || (iat !== undefined && iat >= now() - maxAge - tolerance), "age");
};

const spend = ({ jti }: JWTPayload, used: Set<string>) => {
  if (typeof jti !== "string" || jti === "") {
    throw new Refusal("identifier");
  }
  check(!used.has(jti), "repeated");
  used.add(jti);
};

const verify = async (
  text: string,
  key: KeyChoice,
  { typ, audience, maxAge, once }: TokenRules
): Promise<Token> => {
  const token = readToken(text);
  const { header, payload } = token;
  check(header.typ === typ, "type");
  check(header.alg === "ES256", "algorithm");
  await checkSignature(text, typeof key === "function" ? key(token) : key);
  checkAge(payload, maxAge);
  check(audience === undefined || payload.aud === audience, "audience");
  if (once !== undefined) {
    spend(payload, once);
  }
  return token;
};

/**
 * Gives what the token holds, or throws a `Refusal`: form, type, algorithm, key, signature, age, audience,
 * identifier or repeated.
 */
export const verifyToken = async (text: string, key: KeyChoice, rules: TokenRules) => {
  try {
    return await verify(text, key, rules);
  } catch (error) {
    throw error instanceof Refusal ? new Refusal(error.check, rules.typ) : error;
  }
};

export interface ServerKey {
  /** with `kid`, its thumbprint */
  publicKey: JWK & { kid: string };
  privateKey: KeyObject;
}

/** For a new key: Node can lock up if it exports one while it garbage-collects what made it. A copy is safe. */
export const jwkOf = (publicKey: KeyObject): JWK => {
  const encoding = { type: "spki", format: "der" } as const;
  const copy = createPublicKey({ key: publicKey.export(encoding), ...encoding });
  return { kty: "", ...copy.export({ format: "jwk" }) };
};

const named = (
  { publicKey, privateKey }: { publicKey: KeyObject; privateKey: KeyObject },
  purpose: { alg: string; use: string }
): ServerKey => {
  const jwk = jwkOf(publicKey);
  return { publicKey: { ...jwk, ...purpose, kid: thumbprint(jwk) }, privateKey };
};

/** For ES256. */
export const createSigningKey = () =>
  named(generateKeyPairSync("ec", { namedCurve: "P-256" }), { alg: "ES256", use: "sig" });

/** For RSA-OAEP-256. Making one takes a moment: wait until it is needed. */
export const createEncryptionKey = () =>
  named(generateKeyPairSync("rsa", { modulusLength: 2048 }), { alg: "RSA-OAEP-256", use: "enc" });

/** The header gets `alg` and `kid`, the payload nothing. */
export const signToken = (
  { publicKey, privateKey }: ServerKey,
  header: { typ: string } & Readonly<Record<string, unknown>>,
  payload: JWTPayload
) =>
  new SignJWT(payload)
    .setProtectedHeader({ alg: "ES256", kid: publicKey.kid, ...header })
    .sign(privateKey);

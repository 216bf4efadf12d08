/** Whether a credential is what the issuer signed for this wallet, and what it says. */
import { ZelvoWalletError } from "@/walletProtocol/errors";
import { decode as decodeJwt } from "@/walletProtocol/jwt/decode";
import { isSameKey } from "@/walletProtocol/keys";
import { split } from "@/walletProtocol/sdJwt/sdJwt";
import { verify as verifySdJwt } from "@/walletProtocol/sdJwt/verify";
import type { JWK } from "@/walletProtocol/shapes";
import type {
  CredentialConfiguration,
  IssuerConf,
  SupportedCredentialFormat
} from "@/walletProtocol/trust/shapes";
import type { CryptoContext } from "@/walletProtocol/types";

export interface ParsedClaim {
  /** by locale, such as "it-IT" */
  readonly name?: string | Readonly<Record<string, string>>;
  /** as the credential carries it */
  readonly value: unknown;
}
/** by the claim's name, in the order in which the issuer lists them */
export type ParsedClaims = Readonly<Record<string, ParsedClaim>>;

/** What a credential says, once signature, digests and dates hold. */
export interface VerifiedCredential {
  /** how it names its kind */
  readonly type: string;
  readonly claims: ReadonlyMap<string, unknown>;
  /** to whose key it is bound */
  readonly holderKey: JWK;
  readonly expiration: Date;
  readonly issuedAt?: Date;
}

const dateOf = (seconds: unknown) =>
  typeof seconds === "number" ? new Date(seconds * 1000) : undefined;

const readSdJwt = async (
  credential: string,
  keys: ReadonlyArray<JWK>
): Promise<VerifiedCredential> => {
  const { sdJwt, disclosures } = await verifySdJwt(credential, keys);
  // claims may also stand open in the token, which the shape leaves out
  const claims = new Map(Object.entries(decodeJwt(split(credential)[0]).payload));
  for (const [, name, value] of disclosures) {
    if (claims.has(name)) {
      throw new ZelvoWalletError("The credential holds a claim twice");
    }
    claims.set(name, value);
  }
  const { vct, cnf, exp } = sdJwt.payload;
  return {
    type: vct,
    claims,
    holderKey: cnf.jwk,
    expiration: new Date(exp * 1000),
    issuedAt: dateOf(claims.get("iat"))
  };
};

/** Issuers may name a kind in full where the credential is brief, and the other way round. */
const configurationOf = (
  { openid_credential_issuer }: IssuerConf,
  format: SupportedCredentialFormat,
  type: string
): CredentialConfiguration => {
  const candidates = Object.entries(
    openid_credential_issuer.credential_configurations_supported
  ).filter(([, configuration]) => configuration.format === format);
  const wanted = type.toLowerCase();
  const [, found] =
    candidates.find(([id]) => id === type) ??
    candidates.find(
      ([id]) => id.toLowerCase().includes(wanted) || wanted.includes(id.toLowerCase())
    ) ??
    [];
  if (found === undefined) {
    throw new ZelvoWalletError("The issuer doesn't know the credential's type");
  }
  return found;
};

const namesOf = (display: ReadonlyArray<{ readonly name: string; readonly locale: string }>) =>
  Object.fromEntries(display.map(({ name, locale }) => [locale, name]));

const parseClaims = (
  { claims: listed }: CredentialConfiguration,
  claims: ReadonlyMap<string, unknown>,
  ignoreMissingAttributes: boolean
): ParsedClaims => {
  const entries = Object.entries(listed ?? {});
  if (!ignoreMissingAttributes && entries.some(([name]) => !claims.has(name))) {
    throw new ZelvoWalletError("The credential lacks a claim that its issuer lists");
  }
  return Object.fromEntries(
    entries
      .filter(([name]) => claims.has(name))
      .map(([name, { display }]) => [name, { name: namesOf(display), value: claims.get(name) }])
  );
};

interface VerificationOptions {
  /** of the key to which the credential must be bound */
  readonly credentialCryptoContext: CryptoContext;
  /** false: the credential must hold whatever the issuer lists */
  readonly ignoreMissingAttributes?: boolean;
}

export const verifyAndParseCredential = async (
  issuerConf: IssuerConf,
  credential: string,
  format: SupportedCredentialFormat,
  { credentialCryptoContext, ignoreMissingAttributes = true }: VerificationOptions
): Promise<{
  readonly parsedCredential: ParsedClaims;
  readonly expiration: Date;
  readonly issuedAt?: Date;
}> => {
  const { keys } = issuerConf.openid_credential_issuer.jwks;
  const { type, claims, holderKey, expiration, issuedAt } =
    format === "vc+sd-jwt"
      ? await readSdJwt(credential, keys)
      : // few credentials need it, and its reader is large
        await (await import("./mdoc")).readMdoc(credential, keys);
  if (!isSameKey(holderKey, await credentialCryptoContext.getPublicKey())) {
    throw new ZelvoWalletError("The credential is bound to another key");
  }
  return {
    parsedCredential: parseClaims(
      configurationOf(issuerConf, format, type),
      claims,
      ignoreMissingAttributes
    ),
    expiration,
    issuedAt
  };
};

/** Credentials whose claims can be shown one by one: a signed token, then a disclosure for each claim. */
import * as t from "io-ts";
import { tested } from "@/core/codecs/codec";
import { closedRecord } from "@/core/codecs/records";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { decodeBase64, sha256ToBase64 } from "@/walletProtocol/encodings";
import { ClaimsNotFoundBetweenDislosures, ClaimsNotFoundInToken } from "@/walletProtocol/errors";
import { parseJson } from "@/walletProtocol/json";
import { decode as decodeJwt } from "@/walletProtocol/jwt/decode";
import { JWK, texts, UnixTime } from "@/walletProtocol/shapes";

/** salt, claim name, claim value */
export type Disclosure = readonly [salt: string, name: string, value: unknown];
export const Disclosure = tested(
  "Disclosure",
  (input): input is Disclosure =>
    Array.isArray(input) &&
    input.length === 3 &&
    typeof input[0] === "string" &&
    typeof input[1] === "string"
);

/** the disclosures' digests */
export interface ObfuscatedDisclosures {
  readonly _sd: ReadonlyArray<string>;
}

export const SdJwt4VC = closedRecord("SdJwt4VC", {
  header: closedRecord("header", { typ: t.literal("vc+sd-jwt"), alg: t.string }, { kid: t.string }),
  payload: closedRecord(
    "payload",
    {
      iss: t.string,
      sub: t.string,
      exp: UnixTime,
      _sd_alg: t.literal("sha-256"),
      status: closedRecord("status", {
        status_attestation: closedRecord("status_attestation", {
          credential_hash_alg: t.literal("sha-256")
        })
      }),
      cnf: closedRecord("cnf", { jwk: JWK }),
      vct: t.string,
      _sd: texts
    },
    { iat: UnixTime }
  )
});
export type SdJwt4VC = t.TypeOf<typeof SdJwt4VC>;

export interface DecodedDisclosure {
  readonly decoded: Disclosure;
  /** to the letter: its digest is that of this text */
  readonly encoded: string;
}

/** The signed token, and the disclosures as they stand behind it. */
export const split = (token: string): readonly [jwt: string, ...disclosures: Array<string>] => {
  const [jwt = "", ...disclosures] = token.replace(/~$/, "").split("~");
  return [jwt, ...disclosures];
};

const decodeDisclosure = (encoded: string): DecodedDisclosure => ({
  decoded: decodedOrThrow(Disclosure.decode(parseJson(decodeBase64(encoded)))),
  encoded
});

/** What the credential says; nobody has checked who says it. */
export const decode = <A = SdJwt4VC>(
  token: string,
  // without another shape, `A` is this one
  shape = SdJwt4VC as unknown as t.Decoder<unknown, A>
): { readonly sdJwt: A; readonly disclosures: ReadonlyArray<DecodedDisclosure> } => {
  const [jwt, ...disclosures] = split(token);
  const { protectedHeader: header, payload } = decodeJwt(jwt);
  return {
    sdJwt: decodedOrThrow(shape.decode({ header, payload })),
    disclosures: disclosures.map(decodeDisclosure)
  };
};

/** The credential with none but the named claims, and where the token announces each. */
export const disclose = async (
  token: string,
  claims: ReadonlyArray<string>
): Promise<{
  token: string;
  paths: ReadonlyArray<{ readonly claim: string; readonly path: string }>;
}> => {
  const { sdJwt, disclosures } = decode(token);
  const paths = claims.map(claim => {
    const disclosure = disclosures.find(({ decoded: [, name] }) => name === claim);
    if (disclosure === undefined) {
      throw new ClaimsNotFoundBetweenDislosures(claim);
    }
    const index = sdJwt.payload._sd.indexOf(sha256ToBase64(disclosure.encoded));
    if (index === -1) {
      throw new ClaimsNotFoundInToken(claim);
    }
    return { claim, path: `verified_claims.claims._sd[${index}]` };
  });
  const kept = disclosures
    .filter(({ decoded: [, name] }) => claims.includes(name))
    .map(({ encoded }) => encoded);
  return { token: [split(token)[0], ...kept].join("~"), paths };
};

/** The first disclosure's value; text that is JSON is read. What counts as false gives nothing. */
export const getValueFromDisclosures = (
  disclosures: ReadonlyArray<Disclosure>,
  claim: string
): unknown => {
  const value = disclosures.find(([, name]) => name === claim)?.[2];
  if (!value || typeof value !== "string") {
    return value || undefined;
  }
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
};

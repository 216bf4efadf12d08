import { errors, importJWK, jwtVerify } from "jose";
import { ZelvoWalletError } from "@/walletProtocol/errors";
import { publicPart } from "@/walletProtocol/keys";
import type { JWK } from "@/walletProtocol/shapes";
import { type DecodedJwt, decode } from "./decode";

/** A shared secret would prove nobody's identity. */
const ALGORITHMS = [
  "ES256",
  "ES384",
  "ES512",
  "PS256",
  "PS384",
  "PS512",
  "RS256",
  "RS384",
  "RS512"
];
/** for clocks that differ, in seconds */
export const CLOCK_TOLERANCE = 60;

const BAD_SIGNATURE = "ERR_JWS_SIGNATURE_VERIFICATION_FAILED";

const isOfKind = (alg: unknown, { alg: only, kty }: JWK) =>
  kty === (String(alg).startsWith("ES") ? "EC" : "RSA") && (only === undefined || only === alg);

/** Whether the owner of the key meant it for signatures. */
export const canVerify = ({ use, key_ops }: JWK): boolean =>
  (use === undefined || use === "sig") && (key_ops === undefined || key_ops.includes("verify"));

/** Why `key` refuses the token. The toolkit's own errors carry its claims, and go no further. */
const attempt = async (token: string, key: JWK): Promise<DecodedJwt | string> => {
  try {
    const { alg } = decode(token).protectedHeader;
    const imported = await importJWK(publicPart(key), key.alg ?? String(alg));
    const { protectedHeader, payload } = await jwtVerify(token, imported, {
      algorithms: ALGORITHMS,
      clockTolerance: CLOCK_TOLERANCE
    });
    return { protectedHeader, payload };
  } catch (error) {
    return error instanceof errors.JOSEError ? error.code : BAD_SIGNATURE;
  }
};

/**
 * What the token says, if one of the keys signed it and it hasn't expired. Of several keys the one that
 * the token names counts.
 */
export const verify = async (
  token: string,
  keys: JWK | ReadonlyArray<JWK>
): Promise<DecodedJwt> => {
  const { alg, kid } = decode(token).protectedHeader;
  const candidates = "kty" in keys ? [keys] : keys.filter(key => !kid || key.kid === kid);
  let refusal = "no suitable key";
  for (const key of candidates.filter(key => canVerify(key) && isOfKind(alg, key))) {
    const result = await attempt(token, key);
    if (typeof result !== "string") {
      return result;
    }
    refusal = result;
    if (refusal !== BAD_SIGNATURE) {
      break;
    }
  }
  throw new ZelvoWalletError(`The token was refused: ${refusal}`);
};

import type * as t from "io-ts";
import { sha256ToBase64 } from "@/walletProtocol/encodings";
import { ZelvoWalletError } from "@/walletProtocol/errors";
import { verify as verifyJwt } from "@/walletProtocol/jwt/verify";
import type { JWK } from "@/walletProtocol/shapes";
import { type Disclosure, decode, type ObfuscatedDisclosures, type SdJwt4VC, split } from "./sdJwt";

interface WithDigests {
  readonly payload: ObfuscatedDisclosures;
}

/** The credential, if one of the keys signed it and it announces every disclosure. */
export const verify = async <A extends WithDigests = SdJwt4VC>(
  token: string,
  publicKey: JWK | ReadonlyArray<JWK>,
  shape?: t.Decoder<unknown, A>
): Promise<{ readonly sdJwt: A; readonly disclosures: ReadonlyArray<Disclosure> }> => {
  const { sdJwt, disclosures } = decode(token, shape);
  await verifyJwt(split(token)[0], publicKey);
  const announced = new Set(sdJwt.payload._sd);
  for (const { encoded } of disclosures) {
    // each digest stands for one disclosure
    if (!announced.delete(sha256ToBase64(encoded))) {
      throw new ZelvoWalletError("The credential holds a disclosure that it doesn't announce");
    }
  }
  return { sdJwt, disclosures: disclosures.map(({ decoded }) => decoded) };
};

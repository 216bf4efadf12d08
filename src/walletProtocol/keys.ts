import { toBase64EncodedThumbprint } from "@/core/signing/keyInfo";
import { keyStore } from "@/platform/keyStore";
import { random } from "@/platform/random";
import { removePadding } from "@/walletProtocol/encodings";
import { ZelvoWalletError } from "@/walletProtocol/errors";
import type { JWK } from "@/walletProtocol/shapes";
import type { CryptoContext } from "@/walletProtocol/types";

/** Key stores may pad the numbers of a key, which RFC 7518 forbids. */
export const fixBase64EncodingOnKey = ({ x, y, e, n, ...others }: JWK): JWK => ({
  ...others,
  ...(x && { x: removePadding(x) }),
  ...(y && { y: removePadding(y) }),
  ...(e && { e: removePadding(e) }),
  ...(n && { n: removePadding(n) })
});

export const thumbprint = (key: JWK): string => {
  const found = toBase64EncodedThumbprint(key);
  if (found === undefined) {
    throw new ZelvoWalletError("The key has no thumbprint");
  }
  return found;
};

/** What makes up a public key, without what it says of itself. */
export const publicPart = ({ kty, crv, x, y, n, e }: JWK) => ({ kty, crv, x, y, n, e });

/** Whether two public keys are the same, whatever else they say of themselves. */
export const isSameKey = (one: JWK, other: JWK): boolean => thumbprint(one) === thumbprint(other);

/** Asks the key store at every use: the key of a tag may have been replaced. */
export const createCryptoContextFor = (keyTag: string): CryptoContext => ({
  getPublicKey: async () => {
    const key = fixBase64EncodingOnKey(await keyStore.getPublicKey(keyTag));
    return { ...key, kid: thumbprint(key) };
  },
  getSignature: text => keyStore.sign(text, keyTag)
});

/** Lends the task a new key, which goes with its end. */
export const withEphemeralKey = async <A>(
  task: (context: CryptoContext) => Promise<A>
): Promise<A> => {
  const tag = `ephemeral-${random.uuid()}`;
  await keyStore.generate(tag);
  try {
    return await task(createCryptoContextFor(tag));
  } finally {
    await keyStore.deleteKey(tag);
  }
};

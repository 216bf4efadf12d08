import { toBase64Url } from "@/core/base64";
import { bytesOfBase64 } from "@/walletProtocol/encodings";
import { ZelvoWalletError } from "@/walletProtocol/errors";
import type { CryptoContext } from "@/walletProtocol/types";

type Members = Readonly<Record<string, unknown>>;

const SECONDS = { "5m": 300, "5min": 300, "1h": 3600 };

const encode = (members: Members) => toBase64Url(new TextEncoder().encode(JSON.stringify(members)));

/**
 * `new SignJWT(context).setProtectedHeader({ typ }).setPayload(claims).setIssuedAt().sign()`: a token
 * signed by a key that never leaves the phone's key store.
 */
export class SignJWT {
  #header: Members = {};
  #payload: Members = {};
  #registered: Members = {};
  readonly #now = Math.floor(Date.now() / 1000);

  constructor(private readonly context: CryptoContext) {}

  setProtectedHeader(header: Members) {
    this.#header = header;
    return this;
  }
  setPayload(payload: Members) {
    this.#payload = payload;
    return this;
  }
  setIssuedAt() {
    return this.#register({ iat: this.#now });
  }
  setExpirationTime(span: keyof typeof SECONDS) {
    return this.#register({ exp: this.#now + SECONDS[span] });
  }
  setAudience(aud: string) {
    return this.#register({ aud });
  }
  setIssuer(iss: string) {
    return this.#register({ iss });
  }

  async sign(): Promise<string> {
    const { kty } = await this.context.getPublicKey();
    if (kty !== "EC") {
      throw new ZelvoWalletError(`Keys of the kind ${kty} don't sign tokens`);
    }
    const header = encode({ alg: "ES256", ...this.#header });
    const input = `${header}.${encode({ ...this.#payload, ...this.#registered })}`;
    const signature = await this.context.getSignature(input);
    return `${input}.${toBase64Url(bytesOfBase64(signature))}`;
  }

  #register(claims: Members) {
    this.#registered = { ...this.#registered, ...claims };
    return this;
  }
}

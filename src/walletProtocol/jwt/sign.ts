import { toBase64Url } from "@/core/base64";
import { bytesOfBase64 } from "@/walletProtocol/encodings";
import { ZelvoWalletError } from "@/walletProtocol/errors";
import type { CryptoContext } from "@/walletProtocol/types";

type Members = Readonly<Record<string, unknown>>;

const SECONDS = { "5m": 300, "5min": 300, "1h": 3600 };
/** A locked phone signs only once it is unlocked: by then the token may have expired. */
const LONGEST_SIGNING = 60;

const now = () => Math.floor(Date.now() / 1000);

const encode = (members: Members) => toBase64Url(new TextEncoder().encode(JSON.stringify(members)));

/**
 * `new SignJWT(context).setProtectedHeader({ typ }).setPayload(claims).setIssuedAt().sign()`: a token
 * signed by a key that never leaves the phone's key store.
 */
export class SignJWT {
  #header: Members = {};
  #payload: Members = {};
  #registered: Members = {};
  /** claims that count from the signature */
  #times: Readonly<Record<string, number>> = {};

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
    return this.#count({ iat: 0 });
  }
  setExpirationTime(span: keyof typeof SECONDS) {
    return this.#count({ exp: SECONDS[span] });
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
    while (true) {
      const since = now();
      const times = Object.entries(this.#times).map(([name, later]) => [name, since + later]);
      const claims = { ...this.#payload, ...this.#registered, ...Object.fromEntries(times) };
      const input = `${header}.${encode(claims)}`;
      const signature = await this.context.getSignature(input);
      if (now() - since <= LONGEST_SIGNING) {
        return `${input}.${toBase64Url(bytesOfBase64(signature))}`;
      }
    }
  }

  #count(times: Readonly<Record<string, number>>) {
    this.#times = { ...this.#times, ...times };
    return this;
  }

  #register(claims: Members) {
    this.#registered = { ...this.#registered, ...claims };
    return this;
  }
}

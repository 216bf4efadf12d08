import { CompactEncrypt, type CompactJWEHeaderParameters, importJWK } from "jose";
import { publicPart } from "@/walletProtocol/keys";
import type { JWK } from "@/walletProtocol/shapes";

/** `new EncryptJwe(text, { alg, enc, kid }).encrypt(key)`: only the key's owner can read it. */
export class EncryptJwe {
  constructor(
    private readonly text: string,
    private readonly header: CompactJWEHeaderParameters
  ) {}

  async encrypt(key: JWK): Promise<string> {
    return new CompactEncrypt(new TextEncoder().encode(this.text))
      .setProtectedHeader(this.header)
      .encrypt(await importJWK(publicPart(key), this.header.alg));
  }
}

/** The app's own native module, `modules/hardware-keys`. */
import { requireNativeModule } from "expo";

/** Everything as Base64: a public key is an uncompressed point, a signature is written as DER. */
interface HardwareKeys {
  generate(tag: string): Promise<string>;
  /** Android: gives the certificates that vouch for the new key, its own first */
  generateAttested(tag: string, challenge: string): Promise<ReadonlyArray<string>>;
  getPublicKey(tag: string): Promise<string>;
  sign(text: string, tag: string): Promise<string>;
  deleteKey(tag: string): Promise<void>;
  /** Android: rejects while the phone can't tell */
  hasKey(tag: string): Promise<boolean>;
  /** Android */
  isStrongboxBacked(tag: string): Promise<boolean>;
}

export const hardwareKeys = requireNativeModule<HardwareKeys>("HardwareKeys");

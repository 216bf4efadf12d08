/** The issuers' keys. */
import { createSigningKey } from "../lib/tokens";

/** Signs identity credentials. */
export const identityKey = createSigningKey();

/** Signs all other documents. */
export const documentKey = createSigningKey();

/** Signs what the document issuer asks of wallets. */
export const requestKey = createSigningKey();

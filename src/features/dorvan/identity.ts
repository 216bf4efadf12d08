import type { StoredCredential } from "./api/credential";

/** in seconds, with the citizen's identification in between */
export const LONGEST_ISSUANCE = 600;

/** Issuers take the identity no more, or won't by the end of an issuance: the citizen must be identified again. */
export const isIdentityExpired = ({ jwt: { expiration } }: StoredCredential, now: Date): boolean =>
  expiration !== undefined && Date.parse(expiration) < now.getTime() + LONGEST_ISSUANCE * 1000;

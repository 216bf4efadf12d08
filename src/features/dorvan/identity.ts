import type { StoredCredential } from "./api/credential";

/** in seconds, with the citizen's identification in between */
export const LONGEST_ISSUANCE = 600;

/** Whether an issuance that was begun then can still come to its end. */
export const isWithinIssuance = (begunAt: number, now: number): boolean =>
  Math.abs(now - begunAt) < LONGEST_ISSUANCE * 1000;

/** Issuers take the identity no more, or won't by the end of an issuance: the citizen must be identified again. */
export const isIdentityExpired = ({ jwt: { expiration } }: StoredCredential, now: Date): boolean =>
  expiration !== undefined && Date.parse(expiration) < now.getTime() + LONGEST_ISSUANCE * 1000;

/** One citizen's session with the app's backend. */
import { BackendClient } from "@/api/backend/client";
import { apiUrlPrefix } from "@/app/config";
import type { KeyInfo } from "@/core/signing/keyInfo";

interface EarlyNonce {
  /** nothing when it couldn't be had */
  readonly value: Promise<string | undefined>;
  readonly askedAt: number;
}

export interface Session {
  /** The one that holds now. Ask for it at each request: a renewal replaces it. */
  readonly token: () => string;
  /** Only the session's own renewals do. */
  readonly replaceToken: (token: string) => void;
  /** the device key that the session belongs to */
  readonly keyInfo: KeyInfo;
  readonly client: BackendClient;
  /** settles with the renewal under way */
  renewal?: Promise<unknown>;
  /** for the next renewal */
  earlyNonce?: EarlyNonce;
  /** of a citizen whose profile, which will hold it, has yet to be created */
  acceptedTosVersion?: number;
  /** since when the backend tells only of an older profile than the one held */
  olderProfile?: { readonly than: number; readonly since: number };
}

export const createSession = (
  firstToken: string,
  keyInfo: KeyInfo,
  baseUrl = apiUrlPrefix
): Session => {
  let token = firstToken;
  return {
    token: () => token,
    replaceToken: next => {
      token = next;
    },
    keyInfo,
    client: BackendClient(baseUrl, () => token, keyInfo)
  };
};

/** Whose session it is that the app has, if it has one. */
export interface SessionKeeper {
  session?: Session;
  /** the login was before this launch */
  isRestored?: boolean;
  /** of a login just made, until the start that follows it has come to its end */
  loginToken?: string;
}

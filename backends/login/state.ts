import type { DeviceKey } from "../state";

/** What an app asked for when it opened the login page. */
export interface LoginRequest {
  /** the identifier of the SAML request */
  id: string;
  /** the address under which the app reaches this server */
  origin: string;
  entityId: string;
  level: number;
  key?: DeviceKey;
  longSession: boolean;
}

export interface LoginState {
  /** by the SAML request's identifier */
  requests: Map<string, LoginRequest>;
  nonces: Set<string>;
  /** the next login's SAML request bears the identifier of another key */
  wrongRequestId: boolean;
  /** a member that the session's answer leaves out */
  hiddenSessionField: string;
}

export const createLoginState = (): LoginState => ({
  requests: new Map(),
  nonces: new Set(),
  wrongRequestId: false,
  hiddenSessionField: ""
});

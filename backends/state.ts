/** All that the backends remember. It lives in memory and starts anew with each server. */
import type { JWK } from "jose";
import { type Citizen, createCitizens } from "./data/citizens";
import type { Notice } from "./data/mailbox";
import { type ContentSettings, initialContent } from "./data/status";

export interface DeviceKey {
  jwk: JWK;
  /** base64url, as RFC 7638 has it */
  thumbprint: string;
}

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

export interface Session {
  token: string;
  fiscalCode: string;
  key?: DeviceKey;
  /** can be renewed with the device key */
  longSession: boolean;
}

/** A payment under way, kept by the context code of its notice's verification. */
export interface Activation {
  rptId: string;
  /** how many more times it is read until its identifier is there */
  readsUntilId: number;
  id: string;
}

export interface Fault {
  /** the path, `*` standing for any text */
  path: string;
  method?: string;
  kind: "slow" | "status" | "offline" | "malformed";
  status?: number;
  /** with `status`: what the answer holds; without it a problem document */
  body?: unknown;
  headers?: Readonly<Record<string, string>>;
  delayMs?: number;
  /** how many requests it meets; without it all, until the faults are cleared */
  times?: number;
}

export interface LogEntry {
  time: number;
  method: string;
  path: string;
  query: string;
  headers: Readonly<Record<string, string>>;
  body?: string;
  status?: number;
}

export interface AnalyticsEvent {
  event: string;
  properties: Readonly<Record<string, unknown>>;
}

export interface State {
  citizens: Map<string, Citizen>;
  notices: Map<string, Notice>;
  /** by token */
  sessions: Map<string, Session>;
  /** the sessions that a device key may renew, by its thumbprint */
  renewable: Map<string, Session>;
  /** by the SAML request's identifier */
  loginRequests: Map<string, LoginRequest>;
  nonces: Set<string>;
  /** the next login's SAML request bears the identifier of another key */
  wrongRequestId: boolean;
  /** members that the session's answer leaves out */
  hiddenSessionFields: Set<string>;
  /** by the codes that a notice's verification gave, the notices verified */
  verified: Map<string, string>;
  activations: Map<string, Activation>;
  installations: Map<string, { platform: string; pushChannel: string }>;
  content: ContentSettings;
  faults: Fault[];
  log: LogEntry[];
  events: AnalyticsEvent[];
  /** changes of the analytics' profile of the user */
  people: Readonly<Record<string, unknown>>[];
  crashes: unknown[];
}

export const createState = (now = Date.now()): State => ({
  ...createCitizens(now),
  sessions: new Map(),
  renewable: new Map(),
  loginRequests: new Map(),
  nonces: new Set(),
  wrongRequestId: false,
  hiddenSessionFields: new Set(),
  verified: new Map(),
  activations: new Map(),
  installations: new Map(),
  content: initialContent,
  faults: [],
  log: [],
  events: [],
  people: [],
  crashes: []
});

/** What all backends know: the citizens and their sessions, the documents that steer the app, what was asked and what goes wrong. */
import type { JWK } from "jose";
import { type Citizen, createCitizens } from "./data/citizens";
import type { Notice } from "./data/mailbox";
import { type ContentSettings, initialContent } from "./data/status";

export interface DeviceKey {
  jwk: JWK;
  /** base64url, as RFC 7638 has it */
  thumbprint: string;
}

export interface Session {
  token: string;
  fiscalCode: string;
  key?: DeviceKey;
  /** can be renewed with the device key */
  longSession: boolean;
}

export interface Fault {
  /** the path, `*` standing for any text */
  path: string;
  method?: string;
  /** "silent" never answers, and leaves it to the app to give up */
  kind: "slow" | "status" | "offline" | "malformed" | "silent";
  /** the work is done all the same, and only its answer suffers */
  afterWork?: boolean;
  status?: number;
  /** with `status`: what the answer holds, a text as it is; without it a problem document */
  body?: unknown;
  headers?: Readonly<Record<string, string>>;
  delayMs?: number;
  /** the answer waits for it */
  until?: Promise<unknown>;
  /** how many requests it meets; without it all, until the faults are cleared */
  times?: number;
}

export interface LogEntry {
  time: number;
  method: string;
  path: string;
  query: string;
  headers: Readonly<Record<string, string>>;
  /** the bearer's */
  token?: string;
  /** the fiscal code of whom the token was given to, even if it has ended since */
  citizen?: string;
  body?: string;
  /** missing as long as no answer has left */
  status?: number;
}

export interface State {
  citizens: Map<string, Citizen>;
  notices: Map<string, Notice>;
  /** those of `notices` that no message tells of */
  paperNotices: ReadonlyArray<Notice>;
  /** those that the payment manager was given to be paid, and by whom, by the payment's identifier */
  activated: Map<string, { notice: Notice; fiscalCode: string }>;
  /** by token */
  sessions: Map<string, Session>;
  /** the sessions that a device key may renew, by its thumbprint */
  renewable: Map<string, Session>;
  /** the fiscal code that each token was given to, ended ones included */
  tokenOwners: Map<string, string>;
  content: ContentSettings;
  /** how long it takes until a bonus is granted, or signed documents come */
  handlingMs: number;
  faults: Fault[];
  log: LogEntry[];
}

export const createState = (now = Date.now()): State => ({
  ...createCitizens(now),
  activated: new Map(),
  sessions: new Map(),
  renewable: new Map(),
  tokenOwners: new Map(),
  content: initialContent,
  handlingMs: 5000,
  faults: [],
  log: []
});

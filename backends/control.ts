/** What tests and all backends may do to the citizens, their sessions, and what steers the app. */
import { calculateJwkThumbprint, type JWK } from "jose";
import { type Citizen, mariaRossi } from "./data/citizens";
import { everydayDrafts } from "./data/drafts";
import { type Draft, type Message, toMessage } from "./data/mailbox";
import type { ContentSettings } from "./data/status";
import { isOfKind } from "./faults";
import { openSession } from "./lib/login";
import type { Outcome } from "./lib/panel";
import type { Fault, State } from "./state";

/** Serials of messages that arrive later than those of the start. */
const firstLateSerial = 1_000_000;

export const createControl = (state: State) => {
  let late = 0;
  const citizenOf = (fiscalCode: string) => {
    const citizen = state.citizens.get(fiscalCode);
    if (citizen === undefined) {
      throw new Error(`There is no citizen "${fiscalCode}"`);
    }
    return citizen;
  };
  const keep = (citizen: Citizen, messages: ReadonlyArray<Message>) => {
    for (const message of messages) {
      citizen.messages.push(message);
      if (message.payment !== undefined) {
        state.notices.set(message.payment.notice.rptId, message.payment.notice);
      }
    }
  };
  const lastCitizen = () => {
    const session = [...state.sessions.values()].at(-1) ?? [...state.renewable.values()].at(-1);
    return session && state.citizens.get(session.fiscalCode);
  };
  return {
    /** Who logged in last, and whose session didn't end for good. */
    lastCitizen,
    /** The requests that have arrived, the oldest first, and whose they were. `*` stands for any text. */
    requests: (path: string, method?: string) =>
      state.log.filter(entry => isOfKind({ path, method }, entry)),
    addFault: (...faults: ReadonlyArray<Fault>) => {
      state.faults.push(...faults);
    },
    clearFaults: () => {
      state.faults = [];
    },
    changeContent: (changes: Partial<ContentSettings>) => {
      state.content = { ...state.content, ...changes };
    },
    /** Makes every session answer 401; those of a device key can still be renewed. */
    expireSessions: () => {
      state.sessions.clear();
    },
    /** Ends every session for good. */
    revokeSessions: () => {
      state.sessions.clear();
      state.renewable.clear();
    },
    /** Logs a citizen in without the pages of a provider. */
    signIn: async (fiscalCode = mariaRossi, publicKey?: JWK, longSession = true) => {
      const key = publicKey && {
        jwk: publicKey,
        thumbprint: await calculateJwkThumbprint(publicKey, "sha256")
      };
      return openSession(state, { fiscalCode, key, longSession }).token;
    },
    /** For what isn't answered at once: does it some seconds later. */
    later: (work: () => unknown) => {
      setTimeout(work, state.handlingMs).unref();
    },
    /** A new message arrives. */
    deliver: (draft: Partial<Draft> = {}, fiscalCode = mariaRossi) => {
      const message = toMessage(
        {
          service: "anagrafe-montefiorito",
          subject: "Il tuo appuntamento è confermato",
          markdown:
            "Ti aspettiamo **domani alle 10:30** allo sportello di Piazza Garibaldi 1. Porta con te il documento in scadenza e una fototessera.",
          daysAgo: 0,
          isRead: false,
          ...draft
        },
        Date.now(),
        firstLateSerial + late++
      );
      keep(citizenOf(fiscalCode), [message]);
      return message;
    },
    /** What the phone and the panel tell of a message that has just arrived. */
    announce: ({ id, subject }: Message): Outcome => {
      const reader = lastCitizen()?.profile;
      return reader
        ? {
            notification: { title: "Zelvo", message: subject, payload: { message_id: id } },
            said: `Sent to ${reader.name} ${reader.family_name}. Pull the inbox down to see it.`
          }
        : { said: "It waits for Maria Rossi: log in as her." };
    },
    /** Adds older messages until the mailbox, archive included, holds as many as asked for. */
    fillMailbox: (count: number, fiscalCode = mariaRossi) => {
      const citizen = citizenOf(fiscalCode);
      const now = Date.now();
      const missing = Math.max(0, count - citizen.messages.length);
      const drafts = everydayDrafts(missing, now, 400, 0.2);
      keep(
        citizen,
        drafts.map(draft => toMessage(draft, now, firstLateSerial + late++))
      );
    }
  };
};

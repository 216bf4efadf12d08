import { fetchTimeout } from "@/app/config";
import { httpFetch } from "@/platform/http";
import { random } from "@/platform/random";
import { onReset, section } from "@/platform/simulated/phone";
import type { SupportDesk, SupportDeskConfig, TicketDetails } from "@/platform/types";
import { device } from "./device";

export interface TicketComment {
  readonly from: "citizen" | "desk";
  readonly text: string;
  readonly time: number;
}
export interface Ticket {
  readonly id: string;
  readonly comments: ReadonlyArray<TicketComment>;
}
/** What the desk knows of the citizen who was identified to it. */
export interface DeskAccount {
  /** stays when the support token changes */
  readonly user: string;
  /** the newest first */
  readonly tickets: ReadonlyArray<Ticket>;
}

/** False: the phone plays one without a desk. */
export const isSupportDeskInstalled = section("supportDeskInstalled", true);

/** The desk's screen over the app. */
export type DeskScreen = { readonly onClose: () => void } & (
  | { readonly kind: "newTicket"; readonly details: TicketDetails; readonly onSent: () => void }
  | { readonly kind: "tickets" /** the one that is read */; readonly ticket?: string }
);
export const deskScreen = section<DeskScreen | undefined>("supportDeskScreen", undefined, {
  transient: true
});

interface Draft {
  readonly text: string;
  /** What went out without an answer. Its id lets the same, sent again, count once. */
  readonly sent?: { readonly id: string; readonly content: string };
}
/** Written and not known to have arrived, by user or by the ticket that it adds to. */
export const deskDrafts = section<Readonly<Record<string, Draft | undefined>>>(
  "supportDeskDrafts",
  {}
);

export const writeDraft = (place: string, text: string) =>
  deskDrafts.update(drafts => ({
    ...drafts,
    [place]: text === "" ? undefined : { ...drafts[place], text }
  }));

let config: SupportDeskConfig | undefined;
let token: string | undefined;
onReset(() => {
  config = undefined;
  token = undefined;
});

const ask = async (path: string, body?: object): Promise<DeskAccount> => {
  if (!config) {
    throw new Error("The support desk isn't set up");
  }
  const { url, key, appId, clientId } = config;
  const response = await httpFetch(`${url}/${path}`, {
    method: body ? "PUT" : "GET",
    headers: {
      "Content-Type": "application/json",
      "X-Desk-Account": [key, appId, clientId].join(" "),
      ...(token === undefined
        ? { "X-Desk-Phone": device.id }
        : { Authorization: `Bearer ${token}` })
    },
    body: body && JSON.stringify(body),
    signal: AbortSignal.timeout(fetchTimeout)
  });
  if (!response.ok) {
    throw new Error(`The support desk answered ${response.status}`);
  }
  return response.json();
};

export const loadDeskAccount = () => ask("tickets");

const sendDraft = async (
  place: string,
  pathOf: (id: string) => string,
  details?: TicketDetails
) => {
  const written = deskDrafts.get()[place];
  if (!written) {
    return loadDeskAccount();
  }
  const { text } = written;
  const fields = Object.entries(details?.customFields ?? {}).sort();
  const content = JSON.stringify([text, fields]);
  const sent = written.sent?.content === content ? written.sent : { id: random.uuid(), content };
  const draft = { text, sent };
  deskDrafts.update(drafts => ({ ...drafts, [place]: draft }));
  const account = await ask(pathOf(sent.id), { text, ...details });
  // a text that was changed meanwhile stays a draft
  deskDrafts.update(drafts =>
    drafts[place] === draft ? { ...drafts, [place]: undefined } : drafts
  );
  return account;
};

/** Leads to the ticket. A screen that closes meanwhile stops nothing. */
export const sendTicket = async (
  user: string,
  screen: Extract<DeskScreen, { kind: "newTicket" }>
) => {
  const account = await sendDraft(user, id => `tickets/${id}`, screen.details);
  screen.onSent();
  if (deskScreen.get() === screen) {
    deskScreen.set({ kind: "tickets", ticket: account.tickets[0]?.id, onClose: screen.onClose });
  }
  return account;
};
export const addToTicket = (ticket: string) =>
  sendDraft(ticket, id => `tickets/${ticket}/comments/${id}`);

const close = () => {
  const screen = deskScreen.get();
  deskScreen.set(undefined);
  screen?.onClose();
};

const show = (screen: DeskScreen) => {
  close();
  if (isSupportDeskInstalled.get()) {
    deskScreen.set(screen);
  } else {
    screen.onClose();
  }
};

/** From a ticket to the list, from there to the app. */
export const leaveDeskScreen = () => {
  const screen = deskScreen.get();
  if (screen?.kind === "tickets" && screen.ticket !== undefined) {
    deskScreen.set({ ...screen, ticket: undefined });
  } else {
    close();
  }
};

export const supportDesk: SupportDesk = {
  isAvailable: isSupportDeskInstalled.get,
  configure: next => {
    config = next;
  },
  identify: identity => {
    token = identity.token;
  },
  openTicket: (details, handlers) => show({ kind: "newTicket", details, ...handlers }),
  showTickets: onClose => show({ kind: "tickets", onClose }),
  countTickets: async () => (await loadDeskAccount()).tickets.length,
  dismiss: close
};

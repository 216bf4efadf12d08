/** The support desk: citizens' tickets, and its answers to them. */
import { type Context, Hono } from "hono";
import { isRecord } from "@/core/collections";
import type { DeskAccount, Ticket } from "@/platform/supportDesk";
import type { ContentSettings } from "../data/status";
import { cutConnection } from "../faults";
import type { Ground } from "../ground";
import { bearerToken, jsonBody, problem } from "../lib/http";
import { button, choice, type PanelSection } from "../lib/panel";
import { supportDeskAccount as known } from "./account";

interface KeptTicket extends Ticket {
  comments: Array<Ticket["comments"][number] & { id: string }>;
  /** a citizen's fiscal code, or the phone of someone anonymous */
  user: string;
  details: Readonly<Record<string, unknown>>;
}

const accountOf = (...parts: ReadonlyArray<string>) => [known.ZENDESK_KEY, ...parts].join(" ");
const accounts = {
  named: accountOf(known.ZENDESK_JWT_APP_ID, known.ZENDESK_JWT_CLIENT_ID),
  anonymous: accountOf(known.ZENDESK_ANONYMOUS_APP_ID, known.ZENDESK_ANONYMOUS_CLIENT_ID)
};

const topics: Readonly<Record<ContentSettings["supportTopics"], string>> = {
  offered: "With topics",
  late: "Topics come late",
  missing: "Topics can't be read",
  none: "Without topics",
  outOfOrder: "Out of order"
};

export const supportDesk = ({ state, control, remember }: Ground) => {
  const own = remember(() => ({
    /** the newest first */
    tickets: [] as Array<KeptTicket>,
    isReachable: true
  }));

  /** Who asks; a citizen's support token outlasts the session that it came from. */
  const userOf = (c: Context) => {
    const token = bearerToken(c.req.header("authorization"));
    const phone = c.req.header("x-desk-phone");
    const account = c.req.header("x-desk-account");
    if (token !== undefined) {
      return account === accounts.named
        ? state.tokenOwners.get(token.replace(/^support-/, ""))
        : undefined;
    }
    return account === accounts.anonymous && phone ? `phone ${phone}` : undefined;
  };

  /** A text that is sent again takes the place of the first. */
  const write = (ticket: KeptTicket, id: string, text: string) => {
    const earlier = ticket.comments.find(comment => comment.id === id);
    const comment = { id, from: "citizen" as const, text, time: earlier?.time ?? Date.now() };
    ticket.comments = earlier
      ? ticket.comments.map(other => (other === earlier ? comment : other))
      : [...ticket.comments, comment];
  };

  const reply = (text = "Grazie per averci scritto: ce ne stiamo occupando.") => {
    own.tickets[0]?.comments.push({
      id: `answer ${own.tickets[0].comments.length}`,
      from: "desk",
      text,
      time: Date.now()
    });
  };

  const routes = new Hono<{ Variables: { user: string } }>()
    .use(async (c, next) => {
      if (!own.isReachable) {
        return cutConnection(c);
      }
      const user = userOf(c);
      if (user === undefined) {
        return problem(c, 401, "Unauthorized");
      }
      c.set("user", user);
      return next();
    })
    .put("/tickets/:ticket/comments/:comment", async (c, next) => {
      const { text } = (await jsonBody(c)) ?? {};
      const { ticket: id, comment } = c.req.param();
      const ticket = own.tickets.find(one => one.id === id && one.user === c.get("user"));
      if (ticket === undefined) {
        return problem(c, 404, "Not Found", { detail: "There is no such ticket" });
      }
      if (typeof text !== "string" || text.trim() === "") {
        return problem(c, 400, "Bad Request", { detail: "Expected a text" });
      }
      write(ticket, comment, text);
      return next();
    })
    .put("/tickets/:ticket", async (c, next) => {
      const { text, ...details } = (await jsonBody(c)) ?? {};
      if (typeof text !== "string" || text.trim() === "" || !isRecord(details.customFields)) {
        return problem(c, 400, "Bad Request", { detail: "Expected a text and fields" });
      }
      const user = c.get("user");
      const id = c.req.param("ticket");
      let ticket = own.tickets.find(one => one.id === id);
      if (ticket === undefined) {
        ticket = { id, user, details, comments: [] };
        own.tickets.unshift(ticket);
      } else if (ticket.user !== user) {
        return problem(c, 409, "Conflict");
      }
      write(ticket, id, text);
      return next();
    })
    .all("/tickets/*", c => {
      const user = c.get("user");
      const account: DeskAccount = {
        user,
        tickets: own.tickets
          .filter(ticket => ticket.user === user)
          .map(({ id, comments }) => ({
            id,
            comments: comments.map(({ from, text, time }) => ({ from, text, time }))
          }))
      };
      return c.json(account);
    });

  const panel = (): PanelSection => ({
    title: "Support desk",
    note:
      own.tickets.length === 0
        ? "Nobody has asked for anything yet."
        : `Requests: ${own.tickets.length}. The newest says: ${own.tickets[0]?.comments.at(-1)?.text}`,
    controls: [
      choice("Topics of the support desk", state.content.supportTopics, topics, supportTopics =>
        control.changeContent({ supportTopics })
      ),
      ...(own.tickets.length > 0 ? [button("Answer the newest request", () => reply())] : []),
      button(
        "Desk unreachable",
        () => {
          own.isReachable = !own.isReachable;
        },
        !own.isReachable
      )
    ]
  });
  return { prefix: "/support-desk", state: own, reply, routes, panel };
};

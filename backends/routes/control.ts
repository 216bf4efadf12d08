/** The controls over HTTP, for the panel beside the browser phone and for tests in a browser. */
import { type Context, Hono } from "hono";
import { isRecord } from "@/core/collections";
import type { Control } from "../control";
import { problem } from "../lib/http";
import type { Fault, State } from "../state";

/**
 * Lets HTTP clients read the state and change it, mostly by handing the body to `control`; two
 * routes set a field of the state themselves. The body is read leniently, so each route decides
 * what a missing or unreadable one means: a 400, or simply nothing given.
 */
const kinds = ["slow", "status", "offline", "malformed"];

/**
 * Looks only at the path and the kind; other fields of a fault, such as a status or a number of
 * times, pass unchecked.
 */
const isFault = (value: unknown): value is Fault =>
  isRecord(value) && typeof value.path === "string" && kinds.includes(String(value.kind));

const isText = (value: unknown): value is string => typeof value === "string";

export const controlRoutes = (state: State, control: Control) => {
  // Bad JSON becomes undefined instead of an exception, and the type checks in the routes then
  // treat it like any other wrong value.
  const body = async (c: Context): Promise<unknown> => c.req.json().catch(() => undefined);
  const done = (c: Context) => c.json({ ok: true });

  // For `/state`, maps and sets are spread into arrays, since JSON would write either as an empty
  // object; citizens are cut down to a few fields, with a count in place of their messages.
  return new Hono()
    .get("/log", c =>
      c.json({
        requests: state.log,
        events: state.events,
        people: state.people,
        crashes: state.crashes
      })
    )
    .get("/state", c =>
      c.json({
        citizens: [...state.citizens.values()].map(({ about, profile, messages }) => ({
          about,
          fiscalCode: profile.fiscal_code,
          name: `${profile.name} ${profile.family_name}`,
          messages: messages.length
        })),
        sessions: [...state.sessions.values()].map(({ fiscalCode, longSession }) => ({
          fiscalCode,
          longSession
        })),
        content: state.content,
        faults: state.faults,
        wrongRequestId: state.wrongRequestId,
        hiddenSessionFields: [...state.hiddenSessionFields]
      })
    )
    .post("/reset", c => {
      control.reset();
      return done(c);
    })
    .post("/faults", async c => {
      const value = await body(c);
      const faults = Array.isArray(value) ? value : [value];
      // Checked before anything is added, so one bad entry refuses the whole list.
      if (!faults.every(isFault)) {
        return problem(c, 400, "Bad Request", {
          detail: `Expected a path and a kind (${kinds.join(", ")})`
        });
      }
      control.addFault(...faults);
      return done(c);
    })
    .delete("/faults", c => {
      control.clearFaults();
      return done(c);
    })
    .post("/content", async c => {
      const value = await body(c);
      if (!isRecord(value)) {
        return problem(c, 400, "Bad Request");
      }
      control.changeContent(value);
      return done(c);
    })
    .post("/sessions/expire", c => {
      control.expireSessions();
      return done(c);
    })
    .post("/sessions/revoke", c => {
      control.revokeSessions();
      return done(c);
    })
    .post("/session-fields", async c => {
      const value = await body(c);
      // The list replaces the earlier one. A body without `hidden` gives an empty list, so nothing
      // stays hidden, and entries that aren't text are dropped.
      const hidden = isRecord(value) && Array.isArray(value.hidden) ? value.hidden : [];
      state.hiddenSessionFields = new Set(hidden.filter(isText));
      return done(c);
    })
    .post("/wrong-request", c => {
      state.wrongRequestId = true;
      return done(c);
    })
    .post("/mailbox", async c => {
      const value = await body(c);
      if (!isRecord(value) || typeof value.count !== "number") {
        return problem(c, 400, "Bad Request", { detail: "Expected a count" });
      }
      control.fillMailbox(value.count, isText(value.citizen) ? value.citizen : undefined);
      return done(c);
    })
    .post("/messages", async c => {
      const value = await body(c);
      // `citizen` says who gets the message and is kept out of the draft.
      const { citizen, ...draft } = isRecord(value) ? value : {};
      const message = control.deliver(draft, isText(citizen) ? citizen : undefined);
      return c.json({ id: message.id, subject: message.subject });
    });
};

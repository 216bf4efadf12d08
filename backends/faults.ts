/** Keeps a log of what was asked, and lets requests meet the faults that were ordered for them. */
import type { HttpBindings } from "@hono/node-server";
import { RESPONSE_ALREADY_SENT } from "@hono/node-server/utils/response";
import type { Context, MiddlewareHandler } from "hono";
import { wildcards } from "@/core/text";
import { bearerToken } from "./lib/http";
import type { Fault, LogEntry, State } from "./state";

const longestLog = 5000;

/** Whether a request has this method, if one is given, and this path, in which `*` stands for any text. */
export const isOfKind = (
  kind: Pick<Fault, "path" | "method">,
  { method, path }: Pick<LogEntry, "path" | "method">
) =>
  (kind.method === undefined || kind.method.toUpperCase() === method) &&
  new RegExp(`^${wildcards(kind.path)}$`).test(path);

const take = (state: State, request: LogEntry) => {
  const fault = state.faults.find(candidate => isOfKind(candidate, request));
  if (fault?.times !== undefined) {
    const left = fault.times - 1;
    state.faults = state.faults.flatMap(other =>
      other !== fault ? [other] : left > 0 ? [{ ...fault, times: left }] : []
    );
  }
  return fault;
};

export const pause = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

const socketOf = (c: Context) => {
  const { incoming } = c.env as HttpBindings; // the Node server's own, which hono doesn't type
  return incoming.socket;
};

/** A browser sends its request again, even a POST, when nothing at all came back: so it gets a scrap. */
export const cutConnection = (c: Context) => {
  socketOf(c).end("?", () => socketOf(c).destroy());
  return RESPONSE_ALREADY_SENT;
};

/** Never answers, and leaves it to the app to give up. */
export const givenUp = (c: Context) =>
  new Promise<Response>(resolve => socketOf(c).once("close", () => resolve(RESPONSE_ALREADY_SENT)));

const failure = (c: Context, fault: Fault) => {
  switch (fault.kind) {
    case "offline":
      return cutConnection(c);
    case "silent":
      return givenUp(c);
    case "malformed":
      return c.body('{"items":[{"id":', 200, { "content-type": "application/json" });
    case "status": {
      const status = fault.status ?? 500;
      const bodiless = status === 204 || status === 205 || status === 304;
      const body = fault.body ?? { type: "about:blank", title: "Ordered fault", status };
      const content = typeof body === "string" ? body : JSON.stringify(body);
      return new Response(bodiless ? null : content, {
        status,
        headers: { "content-type": "application/json", ...fault.headers }
      });
    }
    case "slow":
      return undefined;
  }
};

const bearer = (state: State, authorization: string | undefined) => {
  const token = bearerToken(authorization);
  // other backends' tokens are the session's, with a name before it
  const owner = (text = "") => state.tokenOwners.get(text);
  return { token, citizen: owner(token) ?? owner(token?.replace(/^[a-z]+-/, "")) };
};

export const faultsAndLog =
  (state: State): MiddlewareHandler =>
  async (c, next) => {
    const { pathname, search } = new URL(c.req.url);
    const hasBody = c.req.method !== "GET" && c.req.method !== "HEAD";
    const entry: LogEntry = {
      time: Date.now(),
      method: c.req.method,
      path: pathname,
      query: search,
      headers: c.req.header(),
      ...bearer(state, c.req.header("authorization")),
      body: hasBody ? await c.req.text() : undefined
    };
    state.log.push(entry);
    if (state.log.length > longestLog) {
      state.log.shift();
    }
    const fault = take(state, entry);
    if (fault?.afterWork) {
      await next();
    }
    if (fault?.delayMs !== undefined) {
      await pause(fault.delayMs);
    }
    await fault?.until;
    const failed = fault && (await failure(c, fault));
    if (failed !== undefined) {
      // else hono would add the headers of the answer that the work gave
      c.res = undefined;
      c.res = failed;
    } else if (!fault?.afterWork) {
      await next();
    }
    entry.status = failed === RESPONSE_ALREADY_SENT ? undefined : c.res.status;
  };

/** Keeps a log of what was asked, and lets requests meet the faults that were ordered for them. */
import type { HttpBindings } from "@hono/node-server";
import { RESPONSE_ALREADY_SENT } from "@hono/node-server/utils/response";
import type { Context, MiddlewareHandler } from "hono";
import { wildcards } from "@/core/text";
import type { Fault, State } from "./state";

const longestLog = 5000;

const matches = (fault: Fault, method: string, path: string) =>
  (fault.method === undefined || fault.method.toUpperCase() === method) &&
  new RegExp(`^${wildcards(fault.path)}$`).test(path);

const take = (state: State, method: string, path: string) => {
  const fault = state.faults.find(candidate => matches(candidate, method, path));
  if (fault?.times !== undefined) {
    const left = fault.times - 1;
    state.faults = state.faults.flatMap(other =>
      other !== fault ? [other] : left > 0 ? [{ ...fault, times: left }] : []
    );
  }
  return fault;
};

export const pause = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

export const cutConnection = (c: Context) => {
  const { incoming } = c.env as HttpBindings; // the Node server's own, which hono doesn't type
  incoming.socket.destroy();
  return RESPONSE_ALREADY_SENT;
};

const failure = (c: Context, fault: Fault) => {
  switch (fault.kind) {
    case "offline":
      return cutConnection(c);
    case "malformed":
      return c.body('{"items":[{"id":', 200, { "content-type": "application/json" });
    case "status": {
      const status = fault.status ?? 500;
      const bodiless = status === 204 || status === 205 || status === 304;
      const body = fault.body ?? { type: "about:blank", title: "Ordered fault", status };
      return new Response(bodiless ? null : JSON.stringify(body), {
        status,
        headers: { "content-type": "application/json", ...fault.headers }
      });
    }
    case "slow":
      return undefined;
  }
};

export const faultsAndLog =
  (state: State): MiddlewareHandler =>
  async (c, next) => {
    const { pathname, search } = new URL(c.req.url);
    const hasBody = c.req.method !== "GET" && c.req.method !== "HEAD";
    const entry: State["log"][number] = {
      time: Date.now(),
      method: c.req.method,
      path: pathname,
      query: search,
      headers: c.req.header(),
      body: hasBody ? await c.req.text() : undefined
    };
    state.log.push(entry);
    if (state.log.length > longestLog) {
      state.log.shift();
    }
    const fault = take(state, c.req.method, pathname);
    if (fault?.delayMs !== undefined) {
      await pause(fault.delayMs);
    }
    const failed = fault && failure(c, fault);
    if (failed !== undefined) {
      entry.status = fault?.kind === "offline" ? undefined : failed.status;
      return failed;
    }
    await next();
    entry.status = c.res.status;
  };

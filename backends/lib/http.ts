/** What all routes share: who asks, and how a refusal is written. */
import type { Context, MiddlewareHandler } from "hono";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import { isRecord } from "@/core/collections";
import type { Citizen } from "../data/citizens";
import type { Session, State } from "../state";
import { Refusal } from "./tokens";

export interface Signed {
  Variables: { session: Session; citizen: Citizen };
}

export const problem = (
  c: Context,
  status: ContentfulStatusCode,
  title: string,
  more: { type?: string; detail?: string } = {}
) => c.json({ type: "about:blank", title, status, ...more }, status);

export const originOf = (c: Context) => new URL(c.req.url).origin;

/**
 * This server under its other name, so that the app sees a foreign site. Real phones reach it by an address of
 * the network, which has no other name.
 */
export const otherOrigin = (origin: string) => {
  const url = new URL(origin);
  if (url.hostname === "localhost") {
    url.hostname = "127.0.0.1";
  } else if (url.hostname === "127.0.0.1") {
    url.hostname = "localhost";
  }
  return url.origin;
};

export const bearerToken = (header: string | undefined) => /^Bearer (\S+)$/.exec(header ?? "")?.[1];

/** Lets through who bears the token of a session that still holds. */
export const signedIn =
  (state: State): MiddlewareHandler<Signed> =>
  async (c, next) => {
    const session = state.sessions.get(bearerToken(c.req.header("authorization")) ?? "");
    const citizen = session && state.citizens.get(session.fiscalCode);
    if (session === undefined || citizen === undefined) {
      return problem(c, 401, "Unauthorized");
    }
    c.set("session", session);
    c.set("citizen", citizen);
    return next();
  };

/** The JSON object that a request carries, or nothing. */
export const jsonBody = async (c: Context) => {
  const body: unknown = await c.req.json().catch(() => undefined);
  return isRecord(body) ? body : undefined;
};

/** The named members of a body, each of which has to be a text. */
export const texts = <Name extends string>(
  body: Readonly<Record<string, unknown>> | undefined,
  ...names: ReadonlyArray<Name>
) =>
  Object.fromEntries(
    names.map(name => {
      const value = body?.[name];
      if (typeof value !== "string" || value === "") {
        throw new Refusal(name);
      }
      return [name, value];
    })
  ) as Record<Name, string>; // all that were named

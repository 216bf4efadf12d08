/** Logging in: the way to an identity provider and back, and the test login. */
import { Hono } from "hono";
import { password } from "../data/citizens";
import { jsonBody, originOf, otherOrigin, problem } from "../lib/http";
import { deviceKey, openSession, requestId, samlRequest, wantsLongSession } from "../lib/login";
import type { State } from "../state";
import type { LoginRequest, LoginState } from "./state";

/** Where the app recognises the end of a login. */
export const tokenAddress = (origin: string, token: string) =>
  `${origin}/profile.html?token=${encodeURIComponent(token)}`;

export const errorAddress = (origin: string, errorCode?: string) =>
  `${origin}/error.html${errorCode === undefined ? "" : `?errorCode=${encodeURIComponent(errorCode)}`}`;

export const loginRoutes = (state: State, own: LoginState) =>
  new Hono()
    .get("/login", async c => {
      const entityId = c.req.query("entityID");
      const level = /^SpidL([123])$/.exec(c.req.query("authLevel") ?? "")?.[1];
      if (entityId === undefined || level === undefined) {
        return problem(c, 400, "Bad Request", { detail: "Expected entityID and authLevel" });
      }
      const key = await deviceKey(name => c.req.header(name)).catch((error: Error) => error);
      if (key instanceof Error) {
        return problem(c, 400, "Bad Request", { detail: key.message });
      }
      const login: LoginRequest = {
        id: requestId(own.wrongRequestId ? undefined : key),
        origin: originOf(c),
        entityId,
        level: Number(level),
        key,
        longSession: wantsLongSession(name => c.req.header(name))
      };
      own.wrongRequestId = false;
      own.requests.set(login.id, login);
      const provider = `${otherOrigin(login.origin)}/idp/${encodeURIComponent(entityId)}`;
      const query = new URLSearchParams({
        SAMLRequest: samlRequest(login, provider),
        RelayState: c.req.query("RelayState") ?? ""
      });
      return c.redirect(`${provider}?${query}`);
    })
    .get("/assertionConsumerService", c => {
      const login = own.requests.get(c.req.query("request") ?? "");
      if (login === undefined) {
        return c.redirect(errorAddress(originOf(c)));
      }
      own.requests.delete(login.id);
      const errorCode = c.req.query("errorCode");
      const fiscalCode = c.req.query("citizen") ?? "";
      if (errorCode !== undefined || !state.citizens.has(fiscalCode)) {
        return c.redirect(errorAddress(login.origin, errorCode));
      }
      const { token } = openSession(state, { ...login, fiscalCode });
      return c.redirect(tokenAddress(login.origin, token));
    })
    .post("/test-login", async c => {
      const body = await jsonBody(c);
      const key = await deviceKey(name => c.req.header(name)).catch((error: Error) => error);
      if (key instanceof Error) {
        return problem(c, 400, "Bad Request", { detail: key.message });
      }
      const { username } = body ?? {};
      if (
        typeof username !== "string" ||
        !state.citizens.has(username) ||
        body?.password !== password
      ) {
        return problem(c, 401, "Unauthorized");
      }
      const { token } = openSession(state, {
        fiscalCode: username,
        key,
        longSession: wantsLongSession(name => c.req.header(name))
      });
      return c.json({ token });
    });

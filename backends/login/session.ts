/** The session: what it holds, its renewal with the device key, and its end. */
import { Hono } from "hono";
import { PublicSession, SuccessResponse } from "@/api/backend/session";
import { answer } from "../lib/answer";
import { jsonBody, problem, type Signed, signedIn } from "../lib/http";
import { secret } from "../lib/ids";
import { closeSession, openSession } from "../lib/login";
import { checkSignature } from "../lib/signature";
import type { State } from "../state";
import type { LoginState } from "./state";

export const sessionRoutes = (state: State, own: LoginState) =>
  new Hono<Signed>()
    .get("/api/v1/session", signedIn(state), c => {
      const { token, key } = c.get("session");
      const members: Readonly<Record<string, string | undefined>> = {
        spidLevel: "https://www.spid.gov.it/SpidL2",
        lollipopAssertionRef: key && `sha256-${key.thumbprint}`,
        walletToken: `wallet-${token}`,
        myPortalToken: `portal-${token}`,
        bpdToken: `bpd-${token}`,
        fimsToken: `fims-${token}`,
        zendeskToken: `support-${token}`
      };
      const wanted = c.req.query("fields");
      const named = wanted === undefined ? undefined : /^\((.*)\)$/.exec(wanted)?.[1]?.split(",");
      if (wanted !== undefined && named === undefined) {
        return problem(c, 400, "Bad Request", { detail: "Expected fields in parentheses" });
      }
      return answer(
        c,
        PublicSession,
        Object.fromEntries(
          Object.entries(members).filter(
            ([name]) =>
              name !== own.hiddenSessionField && (named?.includes(name) ?? name !== "zendeskToken")
          )
        )
      );
    })
    .post("/logout", signedIn(state), c => {
      closeSession(state, c.get("session"));
      return answer(c, SuccessResponse, { message: "ok" });
    })
    .post("/api/v1/fast-login/nonce/generate", async c => {
      if ((await jsonBody(c)) === undefined) {
        return problem(c, 500, "Expected a JSON object");
      }
      const nonce = secret();
      own.nonces.add(nonce);
      return c.json({ nonce });
    })
    .post("/api/v1/fast-login", async c => {
      const check = await checkSignature(c, thumbprint => state.renewable.get(thumbprint)?.key);
      if (check.kind === "unknownKey") {
        // the session is over: only a new login helps
        return c.body(null, 403);
      }
      const signature = check.kind === "valid" ? check.signatures[0] : undefined;
      const earlier = state.renewable.get(signature?.keyId ?? "");
      if (earlier === undefined || !own.nonces.delete(signature?.nonce ?? "")) {
        return c.body(null, 401);
      }
      state.sessions.delete(earlier.token);
      return c.json({ token: openSession(state, earlier).token });
    });

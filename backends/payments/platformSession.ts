/** The platform's own session: a citizen's wallet token is changed into a token for all that is paid. */
import type { MiddlewareHandler } from "hono";
import { Hono } from "hono";
import { SessionTokenResponse } from "@/features/payments/api/platformSession/records";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { bearerToken, problem } from "../lib/http";
import { secret } from "../lib/ids";
import type { PaymentsState } from "./state";

export interface OnPlatform {
  Variables: { fiscalCode: string };
}

/** Lets through who bears a token that the platform gave, and that still holds. */
export const onPlatform =
  (own: PaymentsState): MiddlewareHandler<OnPlatform> =>
  async (c, next) => {
    const fiscalCode = own.tokens.get(bearerToken(c.req.header("authorization")) ?? "");
    if (fiscalCode === undefined || own.platformSession === "refused") {
      return c.body(null, 401);
    }
    c.set("fiscalCode", fiscalCode);
    return next();
  };

export const platformSessionRoutes = ({ state }: Ground, own: PaymentsState) =>
  new Hono().post("/session", c => {
    const walletToken = bearerToken(c.req.header("authorization")) ?? "";
    const session = /^wallet-/.test(walletToken)
      ? state.sessions.get(walletToken.replace("wallet-", ""))
      : undefined;
    if (session === undefined) {
      return problem(c, 401, "Unauthorized", { detail: "The wallet token doesn't hold" });
    }
    if (own.platformSession === "withoutToken") {
      return answer(c, SessionTokenResponse, {}, 201);
    }
    const token = secret();
    own.tokens.set(token, session.fiscalCode);
    state.tokenOwners.set(token, session.fiscalCode);
    return answer(c, SessionTokenResponse, { token }, 201);
  });

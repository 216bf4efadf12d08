/** The former payment system: its session, past payments, and the providers that took them. */
import { Hono } from "hono";
import {
  PspResponse,
  SessionResponse,
  TransactionListResponse
} from "@/features/paymentManager/api/records";
import { mariaRossi } from "../data/citizens";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { bearerToken } from "../lib/http";
import { secret } from "../lib/ids";
import { button } from "../lib/panel";
import { createTransactions, providers } from "./transactions";

interface OfCitizen {
  Variables: { fiscalCode: string };
}

export const paymentManager = ({ state, remember }: Ground) => {
  const own = remember(() => ({
    /** whose each token is */
    tokens: new Map<string, string>(),
    transactions: new Map([[mariaRossi, createTransactions()]])
  }));
  const expireTokens = () => own.tokens.clear();

  const routes = new Hono<OfCitizen>()
    .get("/v1/users/actions/start-session", c => {
      const walletToken = c.req.query("token") ?? "";
      const session = walletToken.startsWith("wallet-")
        ? state.sessions.get(walletToken.slice("wallet-".length))
        : undefined;
      if (session === undefined) {
        return c.body(null, 401);
      }
      const sessionToken = secret();
      own.tokens.set(sessionToken, session.fiscalCode);
      state.tokenOwners.set(sessionToken, session.fiscalCode);
      return answer(c, SessionResponse, { data: { sessionToken } });
    })
    .use(async (c, next) => {
      const fiscalCode = own.tokens.get(bearerToken(c.req.header("authorization")) ?? "");
      if (fiscalCode === undefined) {
        return c.body(null, 401);
      }
      c.set("fiscalCode", fiscalCode);
      return next();
    })
    .get("/v1/transactions", c => {
      const all = own.transactions.get(c.get("fiscalCode")) ?? [];
      const start = Number(c.req.query("start"));
      const size = Number(c.req.query("size"));
      if (!(Number.isInteger(start) && start >= 0 && Number.isInteger(size) && size > 0)) {
        return c.body(null, 404);
      }
      const data = all.slice(start, start + size);
      return answer(c, TransactionListResponse, { data, start, size, total: all.length });
    })
    .get("/v1/psps/:id", c => {
      const psp = providers.find(({ id }) => String(id) === c.req.param("id"));
      return psp === undefined ? c.body(null, 404) : answer(c, PspResponse, { data: psp });
    });

  return {
    prefix: "/payment-manager",
    state: own,
    expireTokens,
    routes,
    panel: () => ({
      title: "Former payment system",
      controls: [
        button(
          "No past payment",
          () => {
            const isEmpty = own.transactions.size === 0;
            own.transactions = new Map(isEmpty ? [[mariaRossi, createTransactions()]] : []);
          },
          own.transactions.size === 0
        ),
        button("Let its session expire", expireTokens)
      ]
    })
  };
};

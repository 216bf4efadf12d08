/** Payments that an activation has prepared, those of the past, and who takes them. */
import { type Context, Hono } from "hono";
import {
  PaymentResponse,
  PaypalPspListResponse,
  PspDataListResponse,
  PspListResponse,
  PspResponse,
  TransactionListResponse,
  TransactionResponse
} from "@/features/paymentManager/api/records";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { problem } from "../lib/http";
import { asWanted } from "./courses";
import { offers, paypalProviders } from "./offers";
import { openPayment } from "./payPage";
import type { OfCitizen, PaymentManagerState } from "./state";
import { providers } from "./transactions";
import { checkJsonHeader, checkQuery, language } from "./wire";

const unknown = (c: Context, what: string) =>
  problem(c, 404, "Not Found", { detail: `There is no such ${what}` });

/** The one operation that anybody may ask for. */
export const checkRoutes = (ground: Ground, own: PaymentManagerState) =>
  new Hono().get(
    "/v1/payments/:id/actions/check",
    asWanted(() => own.check),
    c => {
      const id = c.req.param("id");
      const payment = openPayment(ground, own, id);
      if (payment === undefined) {
        return unknown(c, "payment");
      }
      const { notice } = payment;
      if (own.checked.has(id)) {
        return problem(c, 422, "Unprocessable Entity", {
          detail: "The payment was checked before"
        });
      }
      own.checked.add(id);
      return answer(c, PaymentResponse, {
        data: {
          idPayment: id,
          amount: { amount: notice.amount, currency: "EUR", decimalDigits: 2 },
          receiver: notice.payeeName,
          subject: notice.reason
        }
      });
    }
  );

export const paymentRoutes = (ground: Ground, own: PaymentManagerState) => {
  const idPayment = /./;
  const isOwn = (c: Context<OfCitizen>) =>
    openPayment(ground, own, c.req.param("id"))?.fiscalCode === c.get("fiscalCode");

  return new Hono<OfCitizen>()
    .get("/v1/transactions", c => {
      checkQuery(c, { start: /^\d+$/, size: /^[1-9]\d*$/ });
      const all = own.transactions.get(c.get("fiscalCode")) ?? [];
      const start = Number(c.req.query("start"));
      const size = Number(c.req.query("size"));
      const data = all.slice(start, start + size);
      return answer(c, TransactionListResponse, { data, start, size, total: all.length });
    })
    .get("/v1/transactions/:id", c => {
      const all = own.transactions.get(c.get("fiscalCode")) ?? [];
      const data = all.find(({ id }) => String(id) === c.req.param("id"));
      return data ? answer(c, TransactionResponse, { data }) : unknown(c, "transaction");
    })
    .delete(
      "/v1/payments/:id/actions/delete",
      asWanted(() => own.deletion),
      c => {
        checkJsonHeader(c);
        if (!isOwn(c)) {
          return unknown(c, "payment");
        }
        own.deleted.push(c.req.param("id"));
        return c.body(null, 200);
      }
    )
    .get("/v1/psps", c => {
      checkQuery(c, { paymentType: /^CREDIT_CARD$/, idPayment, idWallet: /^\d*$/, language });
      return answer(c, PspListResponse, { data: providers.slice(0, 1) });
    })
    .get("/v1/psps/all", c => {
      checkQuery(c, { idPayment, idWallet: /^\d+$/, language });
      return answer(c, PspListResponse, { data: providers });
    })
    .get("/v1/psps/:id", c => {
      const data = providers.find(({ id }) => String(id) === c.req.param("id"));
      return data ? answer(c, PspResponse, { data }) : unknown(c, "provider");
    })
    .get("/v2/payments/:id/psps", c => {
      checkQuery(c, { language, idWallet: /^\d+$/, isList: /^true$/ });
      if (own.offers === "fails") {
        return problem(c, 500, "Internal Server Error", { detail: "Nobody knows who takes it" });
      }
      return isOwn(c)
        ? answer(c, PspDataListResponse, { data: offers[own.offers] })
        : unknown(c, "payment");
    })
    .get("/v3/paypal/psps", c => {
      checkQuery(c, { language });
      return answer(c, PaypalPspListResponse, {
        data: paypalProviders(own).map(({ codiceAbi, idPsp, ragioneSociale, fee, onboard }) => ({
          codiceAbi,
          idPsp,
          ragioneSociale,
          avgFee: fee - 0.5,
          maxFee: fee,
          onboard,
          privacyUrl: `https://psp.example/privacy?gestore=${idPsp}`
        }))
      });
    });
};

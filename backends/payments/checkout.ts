/** The checkout: from a notice's details over a transaction and its fees to the bank's page. */
import { randomUUID } from "node:crypto";
import { type Context, Hono } from "hono";
import { isRecord } from "@/core/collections";
import { PaymentMethodsResponse } from "@/features/payments/api/catalogue";
import { UserLastPaymentMethodResponse, Wallets } from "@/features/payments/api/checkout/methods";
import {
  CalculateFeeResponse,
  NewTransactionResponse,
  PaymentRequestsGetResponse,
  RequestAuthorizationRequest,
  RequestAuthorizationResponse,
  TransactionInfo
} from "@/features/payments/api/checkout/records";
import type { Notice } from "../data/mailbox";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, originOf, problem } from "../lib/http";
import { logoOfMethod, methodOf, offers } from "./catalogue";
import { type OnPlatform, onPlatform } from "./platformSession";
import { refuse } from "./refusals";
import { whenSlow } from "./slowness";
import {
  type Authorization,
  amountOf,
  closeTransaction,
  isOpen,
  openTransaction,
  type PaymentsState,
  type Transaction
} from "./state";
import { methodsOnOffer, savedMethod } from "./wallet";

const transactionInfo = (transaction: Transaction) => ({
  transactionId: transaction.id,
  clientId: "ZELVO" as const,
  status: transaction.status,
  payments: transaction.notices.map(({ rptId, amount, reason, payeeFiscalCode }) => ({
    rptId,
    amount,
    reason,
    paymentToken: transaction.paymentToken,
    isAllCCP: false,
    transferList: [
      {
        paFiscalCode: payeeFiscalCode,
        digitalStamp: false,
        transferAmount: amount,
        transferCategory: "0101101IM"
      }
    ]
  }))
});

const badRequest = (c: Context, detail: string) => problem(c, 400, "Bad Request", { detail });

export const checkoutRoutes = ({ state }: Ground, own: PaymentsState) => {
  const transactionsOf = (c: Context<OnPlatform>) =>
    [...own.transactions.values()].filter(({ fiscalCode }) => fiscalCode === c.get("fiscalCode"));
  const find = (c: Context<OnPlatform>) =>
    transactionsOf(c).find(({ id }) => id === c.req.param("id"));
  const notFound = (c: Context) =>
    problem(c, 404, "Not Found", { detail: "There is no such transaction" });
  const methodsOf = (c: Context<OnPlatform>) => own.methods.get(c.get("fiscalCode")) ?? [];

  const chosenMethod = (
    c: Context<OnPlatform>,
    details: RequestAuthorizationRequest["details"]
  ): Authorization["method"] | undefined => {
    if ("walletId" in details) {
      const saved = methodsOf(c).find(({ id }) => id === details.walletId);
      return saved?.isEnabled ? { saved } : undefined;
    }
    const method = methodOf(details.paymentMethodId);
    return method?.status === "ENABLED" ? { paymentMethodId: method.id } : undefined;
  };

  return new Hono<OnPlatform>()
    .use(onPlatform(own))
    .get("/payment-requests/:rptId", c => {
      const rptId = c.req.param("rptId");
      if (!/^\d{11}[0-3]\d{17}$/.test(rptId)) {
        return badRequest(c, "This is no notice identifier");
      }
      const notice = state.notices.get(rptId);
      return notice === undefined || notice.refusal !== undefined
        ? refuse(c, notice?.refusal ?? "PAA_PAGAMENTO_SCONOSCIUTO")
        : answer(c, PaymentRequestsGetResponse, {
            rptId,
            amount: notice.amount,
            paFiscalCode: notice.payeeFiscalCode,
            paName: notice.payeeName,
            description: notice.reason,
            dueDate: notice.dueDate
          });
    })
    .get("/payment-methods", c => answer(c, PaymentMethodsResponse, methodsOnOffer(originOf(c))))
    .get("/wallets", c => {
      const methods = own.methods.get(c.get("fiscalCode"));
      return methods === undefined
        ? problem(c, 404, "Not Found", { detail: "No method was ever saved" })
        : answer(c, Wallets, { wallets: methods.map(method => savedMethod(method, originOf(c))) });
    })
    .get("/user/lastPaymentMethodUsed", c => {
      const last = own.lastUsed.get(c.get("fiscalCode"));
      if (last === undefined) {
        return problem(c, 404, "Not Found", { detail: "Nothing was paid yet" });
      }
      const { date, method } = last;
      return answer(
        c,
        UserLastPaymentMethodResponse,
        "saved" in method
          ? { walletId: method.saved.id, date, type: "wallet" as const }
          : { paymentMethodId: method.paymentMethodId, date, type: "guest" as const }
      );
    })
    .post("/transactions", async c => {
      const { paymentNotices } = (await jsonBody(c)) ?? {};
      const asked: ReadonlyArray<unknown> = Array.isArray(paymentNotices) ? paymentNotices : [];
      if (asked.length === 0 || !asked.every(isRecord)) {
        return badRequest(c, "Expected the notices to pay");
      }
      const notices: Notice[] = [];
      for (const { rptId, amount } of asked) {
        const notice = typeof rptId === "string" ? state.notices.get(rptId) : undefined;
        if (notice === undefined || notice.refusal !== undefined) {
          return refuse(c, notice?.refusal ?? "PAA_PAGAMENTO_SCONOSCIUTO");
        }
        if (amount !== notice.amount) {
          return refuse(c, "PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO");
        }
        notices.push(notice);
      }
      const transaction = openTransaction(own, c.get("fiscalCode"), notices);
      return answer(c, NewTransactionResponse, transactionInfo(transaction));
    })
    .get("/transactions/:id", c => {
      const transaction = find(c);
      if (transaction === undefined) {
        return notFound(c);
      }
      transaction.readsUntilActivated -= 1;
      if (transaction.status === "ACTIVATION_REQUESTED" && transaction.readsUntilActivated <= 0) {
        transaction.status = "ACTIVATED";
      }
      return answer(c, TransactionInfo, transactionInfo(transaction));
    })
    .delete(
      "/transactions/:id",
      whenSlow(() => own.isDeletionSlow),
      c => {
        const transaction = find(c);
        if (transaction === undefined) {
          return notFound(c);
        }
        if (!isOpen(transaction)) {
          return problem(c, 409, "Conflict", { detail: `It is ${transaction.status} already` });
        }
        closeTransaction(transaction, "CANCELED");
        return c.body(null, 202);
      }
    )
    .post("/payment-methods/:id/fees", async c => {
      const method = methodOf(c.req.param("id"));
      if (method === undefined) {
        return problem(c, 404, "Not Found", { detail: "There is no such payment method" });
      }
      const body = (await jsonBody(c)) ?? {};
      const transaction = transactionsOf(c).find(
        ({ paymentToken }) => paymentToken === body.paymentToken
      );
      if (
        transaction === undefined ||
        !isOpen(transaction) ||
        transaction.status === "ACTIVATION_REQUESTED" ||
        body.paymentAmount !== amountOf(transaction)
      ) {
        return badRequest(c, "Expected token and amount of an activated payment");
      }
      const { walletId, idPspList } = body;
      if (walletId !== undefined && !methodsOf(c).some(({ id }) => id === walletId)) {
        return badRequest(c, "This method isn't saved");
      }
      const found = offers[own.offers].filter(
        ({ idPsp }) => !Array.isArray(idPspList) || idPspList.includes(idPsp)
      );
      return answer(c, CalculateFeeResponse, {
        paymentMethodName: method.name,
        paymentMethodDescription: method.description,
        paymentMethodStatus: method.status,
        asset: logoOfMethod(originOf(c), method.id),
        bundles: found.map(({ issuesCards, ...offer }) => ({
          ...offer,
          onUs: issuesCards && method.paymentTypeCode === "CP" && walletId !== undefined,
          paymentMethod: method.paymentTypeCode,
          touchpoint: "ZELVO"
        }))
      });
    })
    .post(
      "/transactions/:id/auth-requests",
      whenSlow(() => own.isAuthorizationSlow),
      async c => {
        const transaction = find(c);
        if (transaction === undefined) {
          return notFound(c);
        }
        const request = RequestAuthorizationRequest.decode(await jsonBody(c));
        if (request._tag === "Left") {
          return badRequest(c, "This is no request for an authorisation");
        }
        // an authorisation that was given up can be asked for again, with another method or provider
        if (
          transaction.status !== "ACTIVATED" &&
          transaction.status !== "AUTHORIZATION_REQUESTED"
        ) {
          return problem(c, 409, "Conflict", { detail: `It is ${transaction.status}` });
        }
        const { amount, fee, pspId, details } = request.right;
        const method = chosenMethod(c, details);
        const isOffered = offers[own.offers].some(
          ({ idPsp, taxPayerFee }) => idPsp === pspId && taxPayerFee === fee
        );
        if (amount !== amountOf(transaction) || !isOffered || method === undefined) {
          return problem(c, 422, "Unprocessable Content", {
            detail: "Amount, fee or method don't hold"
          });
        }
        const id = randomUUID();
        transaction.authorization = { id, pspId, fee, method };
        transaction.status = "AUTHORIZATION_REQUESTED";
        return answer(c, RequestAuthorizationResponse, {
          authorizationUrl: `${originOf(c)}/wallet/pages/bank/${id}`,
          authorizationRequestId: id
        });
      }
    );
};

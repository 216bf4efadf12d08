/** Saved methods, in both forms: to read, to change, to add a card, to delete. */
import { type Context, Hono } from "hono";
import * as t from "io-ts";
import { record } from "@/core/codecs/records";
import {
  CreditCard,
  PatchedDeleteWalletResponse,
  PatchedWalletV2ListResponse,
  PatchedWalletV2Response,
  WalletListResponse,
  WalletPspRequest,
  WalletResponse
} from "@/features/paymentManager/api/methods";
import { TallixErrorResponse } from "@/features/paymentManager/api/records";
import { cutConnection, pause } from "../faults";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { problem } from "../lib/http";
import { Refusal } from "../lib/tokens";
import { asWanted } from "./courses";
import { takers } from "./offers";
import { openPayment } from "./payPage";
import { cardMethod, toWallet } from "./savedMethods";
import type { Method, OfCitizen, PaymentManagerState } from "./state";
import { answerAsWritten, bodyOf, checkJsonHeader, checkQuery } from "./wire";

const NewCard = record("WalletRequest", {
  data: record(
    "Wallet",
    { type: t.literal("CREDIT_CARD"), creditCard: CreditCard },
    { favourite: t.boolean }
  )
});
const PaymentStatus = record("WalletPaymentStatusRequest", {
  data: record("WalletPaymentStatus", { tallix: t.boolean })
});

const SLOW_MS = 6000;

const hashOf = ({ info }: Method) => ("hashPan" in info ? info.hashPan : undefined);

export const methodRoutes = (ground: Ground, own: PaymentManagerState) => {
  const methodsOf = (c: Context<OfCitizen>) => own.methods.get(c.get("fiscalCode"));
  const keep = (c: Context<OfCitizen>, methods: ReadonlyArray<Method>) =>
    own.methods.set(c.get("fiscalCode"), methods);
  const find = (c: Context<OfCitizen>) =>
    methodsOf(c).find(({ idWallet }) => String(idWallet) === c.req.param("id"));
  const unknown = (c: Context) =>
    problem(c, 404, "Not Found", { detail: "There is no such method" });
  const change = (c: Context<OfCitizen>, changed: Method) =>
    keep(
      c,
      methodsOf(c).map(method => (method.idWallet === changed.idWallet ? changed : method))
    );
  const walletOf = (method: Method) => ({
    ...toWallet(method),
    psp: own.psps.get(method.idWallet)
  });

  return new Hono<OfCitizen>()
    .get("/v1/wallet", c => {
      checkQuery(c);
      return answerAsWritten(c, WalletListResponse, {
        data: methodsOf(c).map(method => {
          const wallet = walletOf(method);
          // this system isn't careful with tags: one is no text, one comes twice
          const tags = ["ONUS", 7, "ONUS", "VISA"] as ReadonlyArray<string>;
          return wallet.psp ? { ...wallet, psp: { ...wallet.psp, tags } } : wallet;
        })
      });
    })
    .get("/v3/wallet", c => {
      checkQuery(c);
      return answer(c, PatchedWalletV2ListResponse, { data: methodsOf(c) });
    })
    .post("/v1/wallet/cc", async c => {
      if (own.saving === "fails") {
        return problem(c, 500, "Internal Server Error", { detail: "No card can be saved" });
      }
      const { creditCard, favourite } = (await bodyOf(c, NewCard)).data;
      if (creditCard.securityCode === undefined) {
        throw new Refusal("The card's security code");
      }
      const added = cardMethod(own.methods.newId(), creditCard, { favourite });
      if (methodsOf(c).some(method => hashOf(method) === hashOf(added))) {
        const body = { code: "422", message: "creditcard.already_exists" };
        return answer(c, TallixErrorResponse, body, 422);
      }
      own.unconfirmed.set(added.idWallet, {
        fiscalCode: c.get("fiscalCode"),
        securityCode: creditCard.securityCode,
        method: added
      });
      if (own.saving === "lost") {
        return cutConnection(c);
      }
      if (own.saving === "slow") {
        await pause(SLOW_MS);
      }
      // this system isn't careful with secrets: it sends back all of the card
      return answer(c, WalletResponse, { data: { ...walletOf(added), creditCard } });
    })
    .post("/v1/wallet/:id/actions/favourite", async c => {
      checkJsonHeader(c);
      const method = find(c);
      if ((await c.req.text()) !== "") {
        throw new Refusal("The body: there should be none");
      }
      if (method === undefined) {
        return unknown(c);
      }
      keep(
        c,
        methodsOf(c).map(each => ({ ...each, favourite: each === method }))
      );
      return answer(c, WalletResponse, { data: walletOf({ ...method, favourite: true }) });
    })
    .put("/v2/wallet/:id/payment-status", async c => {
      const { tallix } = (await bodyOf(c, PaymentStatus)).data;
      const method = find(c);
      if (method === undefined) {
        return unknown(c);
      }
      const changed = { ...method, tallix };
      change(c, changed);
      return answer(c, PatchedWalletV2Response, { data: changed });
    })
    .put(
      "/v2/wallet/:id",
      asWanted(() => own.pspChoice),
      async c => {
        const { idPsp, idPagamentoFromEC } = (await bodyOf(c, WalletPspRequest)).data;
        const method = find(c);
        const psp = takers.find(({ id }) => id === idPsp);
        const payment = openPayment(ground, own, idPagamentoFromEC);
        if (!method || !psp || payment?.fiscalCode !== c.get("fiscalCode")) {
          return unknown(c);
        }
        own.psps.set(method.idWallet, psp);
        return answer(c, WalletResponse, { data: walletOf(method) });
      }
    )
    .delete("/v2/wallet/delete-wallets", c => {
      checkQuery(c, { service: /^(tallix|BPD|FA)$/ });
      checkJsonHeader(c);
      const methods = methodsOf(c);
      const remainingWallets = methods.filter(({ enableableFunctions }) =>
        enableableFunctions.every(name => name !== c.req.query("service"))
      );
      keep(c, remainingWallets);
      return answer(c, PatchedDeleteWalletResponse, {
        data: {
          deletedWallets: methods.length - remainingWallets.length,
          notDeletedWallets: 0,
          remainingWallets
        }
      });
    })
    .delete("/v1/wallet/:id", c => {
      const method = find(c);
      if (method === undefined) {
        return unknown(c);
      }
      keep(
        c,
        methodsOf(c).filter(each => each !== method)
      );
      return c.body(null, 200);
    });
};

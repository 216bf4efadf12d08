/** The payment wallet: what methods there are, and those that a citizen has saved. */
import { randomUUID } from "node:crypto";
import { type Context, Hono } from "hono";
import { isRecord } from "@/core/collections";
import { PaymentMethodsResponse } from "@/features/payments/api/catalogue";
import { WalletCreateResponse, WalletInfo, Wallets } from "@/features/payments/api/wallet/records";
import { answer } from "../lib/answer";
import { jsonBody, originOf, problem } from "../lib/http";
import { logoOfMethod, methodOf, paymentMethods } from "./catalogue";
import { type OnPlatform, onPlatform } from "./platformSession";
import type { SavedMethod } from "./savedMethods";
import { whenSlow } from "./slowness";
import type { PaymentsState } from "./state";

const application = "TALLIX" as const;

/** Both backends that know of the methods tell the same of them. */
export const methodsOnOffer = (origin: string) => ({
  paymentMethods: paymentMethods.map(method => ({
    ...method,
    ranges: [...method.ranges],
    asset: logoOfMethod(origin, method.id)
  }))
});

export const savedMethod = (method: SavedMethod, origin: string) => ({
  walletId: method.id,
  paymentMethodId: method.paymentMethodId,
  status: "VALIDATED" as const,
  creationDate: method.createdAt,
  updateDate: method.updatedAt,
  applications: [
    { name: application, status: method.isEnabled ? ("ENABLED" as const) : ("DISABLED" as const) }
  ],
  clients: { ZELVO: { status: "ENABLED" as const, lastUsage: method.lastUsedAt } },
  paymentMethodAsset: logoOfMethod(origin, method.paymentMethodId),
  details: method.details
});

export const walletRoutes = (own: PaymentsState) => {
  const methodsOf = (c: Context<OnPlatform>) => own.methods.get(c.get("fiscalCode")) ?? [];
  const find = (c: Context<OnPlatform>) => methodsOf(c).find(({ id }) => id === c.req.param("id"));

  return new Hono<OnPlatform>()
    .use(onPlatform(own))
    .get("/payment-methods", c => answer(c, PaymentMethodsResponse, methodsOnOffer(originOf(c))))
    .get("/wallets", c => {
      const methods = methodsOf(c);
      return methods.length === 0
        ? c.body(null, 404)
        : answer(c, Wallets, { wallets: methods.map(method => savedMethod(method, originOf(c))) });
    })
    .post("/wallets", async c => {
      const { applications, paymentMethodId } = (await jsonBody(c)) ?? {};
      const method = methodOf(paymentMethodId);
      if (
        method?.status !== "ENABLED" ||
        !method.methodManagement.startsWith("ONBOARDABLE") ||
        !Array.isArray(applications) ||
        !applications.includes(application)
      ) {
        return problem(c, 400, "Bad Request", { detail: "This method can't be added" });
      }
      const id = randomUUID();
      own.onboardings.set(id, { fiscalCode: c.get("fiscalCode"), paymentMethodId: method.id });
      return answer(
        c,
        WalletCreateResponse,
        { redirectUrl: `${originOf(c)}/wallet/pages/onboarding/${id}` },
        201
      );
    })
    .get("/wallets/:id", c => {
      const method = find(c);
      return method === undefined
        ? c.body(null, 404)
        : answer(c, WalletInfo, savedMethod(method, originOf(c)));
    })
    .delete(
      "/wallets/:id",
      whenSlow(() => own.isDeletionSlow),
      c => {
        const method = find(c);
        if (method === undefined) {
          return c.body(null, 404);
        }
        own.methods.set(
          c.get("fiscalCode"),
          methodsOf(c).filter(other => other !== method)
        );
        return c.body(null, 204);
      }
    )
    .put("/wallets/:id/applications", async c => {
      const method = find(c);
      if (method === undefined) {
        return c.body(null, 404);
      }
      const { applications } = (await jsonBody(c)) ?? {};
      const wanted = Array.isArray(applications)
        ? applications.filter(isRecord).find(({ name }) => name === application)?.status
        : undefined;
      if (wanted !== "ENABLED" && wanted !== "DISABLED") {
        return problem(c, 400, "Bad Request", { detail: `Expected a status for ${application}` });
      }
      method.isEnabled = wanted === "ENABLED";
      method.updatedAt = new Date().toISOString();
      return c.body(null, 204);
    });
};

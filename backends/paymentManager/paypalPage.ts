/** The page on which a citizen signs in to PayPal and lets the payment system use the account. */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import type { Ground } from "../ground";
import { secret } from "../lib/ids";
import { methodOwner } from "../lib/owners";
import { page } from "../lib/page";
import { Refusal } from "../lib/tokens";
import { END, moreEnds, PREFIX } from "./bankPage";
import { paypalProviders } from "./offers";
import { paypalMethod } from "./savedMethods";
import type { PaymentManagerState } from "./state";

const accounts = ["m***i@p***a.example", "r***a@l***o.example"];

export const paypalRoutes = ({ state }: Ground, own: PaymentManagerState) => {
  const formOf = (id: string) => own.verifications.get(id) ?? {};
  const holderOf = (id: string) => own.tokens.get(formOf(id).sessionToken ?? "")?.fiscalCode;

  /** A citizen has one account at most. */
  const link = (id: string, email: string) => {
    const fiscalCode = holderOf(id);
    const psp = paypalProviders(own).find(({ idPsp }) => idPsp === formOf(id).idPsp);
    if (fiscalCode !== undefined && psp) {
      const others = own.methods
        .get(fiscalCode)
        .filter(({ walletType }) => walletType !== "PayPal");
      own.methods.set(fiscalCode, [...others, paypalMethod(own.methods.newId(), email, psp)]);
    }
  };

  const show = (c: Context, id: string) => {
    const here = `${PREFIX}/paypal/${id}`;
    const name = state.citizens.get(holderOf(id) ?? "")?.profile.name;
    return c.html(
      page(
        "PayPal",
        methodOwner(c, "paypal", "PayPal"),
        html`<h1>Accedi a PayPal</h1>
<p class="lead">${name ?? "Gentile cliente"}, con quale conto vuoi pagare su Zelvo?</p>
${accounts.map(
  (email, index) => html`<a class="button" href="${here}/end/0?account=${index}">${email}</a>`
)}
<a class="button plain" href="${here}/end/8">Annulla</a>
${moreEnds(here, formOf(id))}`
      )
    );
  };

  return new Hono()
    .post("/v3/webview/paypal/onboarding/psp", async c => {
      const fields = Object.fromEntries(new URLSearchParams(await c.req.text()));
      if (!own.tokens.has(fields.sessionToken ?? "")) {
        throw new Refusal("The session");
      }
      if (!paypalProviders(own).some(({ idPsp }) => idPsp === fields.idPsp)) {
        throw new Refusal("The provider");
      }
      const id = secret();
      own.verifications.set(id, fields);
      return show(c, id);
    })
    .get("/v3/webview/paypal/:id/end/:outcome", c => {
      const { id, outcome } = c.req.param();
      const email = accounts[Number(c.req.query("account") ?? 0)];
      if (outcome === "0" && email) {
        link(id, email);
      }
      return c.redirect(outcome === "none" ? END : `${END}?outcome=${outcome}`);
    });
};

/** The page on which a citizen's bank confirms a payment. It takes each payment once, and none that was given up. */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import type { Ground } from "../ground";
import { euro } from "../lib/amounts";
import { secret } from "../lib/ids";
import { bankOwner } from "../lib/owners";
import { facts, page } from "../lib/page";
import { Refusal } from "../lib/tokens";
import { END, moreEnds, PREFIX } from "./bankPage";
import { offers } from "./offers";
import type { PaymentManagerState } from "./state";
import { createTransaction } from "./transactions";

/** The payment, unless it was paid or given up. */
export const openPayment = ({ state }: Ground, own: PaymentManagerState, id = "") =>
  own.paid.includes(id) || own.deleted.includes(id) ? undefined : state.activated.get(id);

/** An account pays through its own provider, a card through the chosen one. */
const providerOf = (own: PaymentManagerState, fiscalCode: string, idWallet: number) => {
  const method = own.methods.get(fiscalCode).find(each => each.idWallet === idWallet);
  const psp = own.psps.get(idWallet);
  if (method?.walletType !== "PayPal") {
    return { method, idPsp: psp?.id, fee: psp?.fixedCost.amount ?? 0 };
  }
  const account = offers.withDefault.find(({ defaultPsp }) => defaultPsp);
  return { method, idPsp: account?.id, fee: account?.fee ?? 0 };
};

/** Tells whether it worked: of several payments for one notice, only the first does. */
export const pay = (ground: Ground, own: PaymentManagerState, id: string, idWallet = 0) => {
  const payment = openPayment(ground, own, id);
  if (payment === undefined || payment.notice.refusal !== undefined) {
    return false;
  }
  const { notice, fiscalCode } = payment;
  const others = own.transactions.get(fiscalCode) ?? [];
  const { fee, idPsp } = providerOf(own, fiscalCode, idWallet);
  notice.refusal = "PPT_PAGAMENTO_DUPLICATO";
  own.paid.push(id);
  own.transactions.set(fiscalCode, [
    createTransaction(notice, { fee, idPsp, idWallet, number: own.paid.length }),
    ...others
  ]);
  return true;
};

export const payRoutes = (ground: Ground, own: PaymentManagerState) => {
  const payHere = (c: Context) => {
    const { idPayment = "", idWallet } = own.verifications.get(c.req.param("id") ?? "") ?? {};
    return pay(ground, own, idPayment, Number(idWallet));
  };

  const refuse = (c: Context) =>
    c.html(
      page(
        "Pagamento non valido",
        bankOwner(c),
        html`<h1>Questo pagamento non è più valido</h1><p>Torna all'app e riprova da lì.</p>`
      ),
      410
    );

  return new Hono()
    .post("/v3/webview/transactions/pay", async c => {
      const fields = Object.fromEntries(new URLSearchParams(await c.req.text()));
      const { idPayment, idWallet, sessionToken = "" } = fields;
      const isBegun = [...own.verifications.values()].some(form => form.idPayment === idPayment);
      const payment = openPayment(ground, own, idPayment);
      if (payment === undefined || isBegun) {
        return refuse(c);
      }
      const { fiscalCode, notice } = payment;
      const { method, fee } = providerOf(own, fiscalCode, Number(idWallet));
      if (own.tokens.get(sessionToken)?.fiscalCode !== fiscalCode || !method?.tallix) {
        throw new Refusal("The method or the session");
      }
      const id = secret();
      own.verifications.set(id, fields);
      const here = `${PREFIX}/payment/${id}`;
      const total = `${euro(notice.amount + fee)} €`;
      return c.html(
        page(
          "Conferma il pagamento",
          bankOwner(c),
          html`<h1>Conferma il pagamento</h1>
${facts([
  ["A favore di", notice.payeeName],
  ["Causale", notice.reason],
  ["Importo", `${euro(notice.amount)} €`],
  ["Commissione", `${euro(fee)} €`],
  ["Totale", total]
])}
<a class="button" href="${here}/end/0">Paga ${total}</a>
<a class="button plain" href="${here}/end/8">Annulla</a>
${moreEnds(here, fields, [
  {
    href: `${here}/between`,
    title: "Pagato, con l'esito per strada",
    text: "Un indirizzo intermedio porta l'esito, l'ultimo non ne ha"
  },
  {
    href: `${here}/silent`,
    title: "Pagato, senza esito",
    text: "Il pagamento riesce, e l'app non ne sa niente"
  },
  {
    href: `${here}/stay`,
    title: "Pagato, senza ritorno",
    text: "Il pagamento riesce, ma la pagina resta aperta"
  }
])}`
        )
      );
    })
    .get("/v3/webview/payment/:id/end/:outcome", c => {
      const outcome = c.req.param("outcome");
      if (outcome === "0" && !payHere(c)) {
        return refuse(c);
      }
      return c.redirect(outcome === "none" ? END : `${END}?outcome=${outcome}`);
    })
    .get("/v3/webview/payment/:id/between", c =>
      payHere(c) ? c.redirect(`${PREFIX}/step?OUTCOME=0`) : refuse(c)
    )
    .get("/v3/webview/payment/:id/silent", c => (payHere(c) ? c.redirect(END) : refuse(c)))
    .get("/v3/webview/payment/:id/stay", c =>
      payHere(c)
        ? c.html(
            page(
              "Pagamento eseguito",
              bankOwner(c),
              html`<h1>Pagamento eseguito</h1><p>Puoi chiudere questa pagina.</p>`
            )
          )
        : refuse(c)
    );
};

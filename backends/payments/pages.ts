/** The pages that end in the app: the bank's, where a payment is authorised, and the one that saves a method. */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import type { Ground } from "../ground";
import { euro } from "../lib/amounts";
import { bankOwner, methodOwner } from "../lib/owners";
import { type Choice, choices, facts, page } from "../lib/page";
import { methodOf, offers } from "./catalogue";
import { createReceipt, type Receipt } from "./receiptList";
import { newMethod } from "./savedMethods";
import {
  type Authorization,
  amountOf,
  closeTransaction,
  type PaymentsState,
  type Transaction
} from "./state";

/** how else a payment may end, and how it stands then */
const failedPayments = {
  "1": ["Errore imprevisto", "UNAUTHORIZED"],
  "2": ["Autorizzazione negata", "UNAUTHORIZED"],
  "3": ["Dati del metodo non corretti", "UNAUTHORIZED"],
  "4": ["Sessione scaduta", "EXPIRED"],
  "5": ["Circuito non supportato", "UNAUTHORIZED"],
  "6": ["Dati mancanti", "UNAUTHORIZED"],
  "7": ["Metodo scaduto o non valido", "UNAUTHORIZED"],
  "8": ["Annullato dal cittadino", "CANCELED"],
  "9": ["Ordine doppio", "UNAUTHORIZED"],
  "10": ["Importo troppo alto", "UNAUTHORIZED"],
  "11": ["Ordine non trovato", "UNAUTHORIZED"],
  "12": ["Metodo non supportato", "UNAUTHORIZED"],
  "13": ["Fallito, si può riprovare", "UNAUTHORIZED"],
  "14": ["Sessione non valida", "UNAUTHORIZED"],
  "15": ["Metodo non abilitato", "UNAUTHORIZED"],
  "17": ["In attesa di conferma", "AUTHORIZATION_COMPLETED"],
  "18": ["Pagamento stornato", "REFUNDED"],
  "19": ["PayPal rimosso", "UNAUTHORIZED"]
} as const;

const failedOnboardings = {
  "1": "Errore imprevisto",
  "2": "Autorizzazione negata",
  "4": "Sessione scaduta",
  "8": "Annullato dal cittadino",
  "14": "Sessione non valida",
  "15": "Metodo già aggiunto",
  "16": "Nessun BANCOMAT Pay attivo"
} as const;

const has = <Table extends object>(table: Table, key: string): key is keyof Table & string =>
  Object.hasOwn(table, key);

const backToApp = (c: Context, query: Readonly<Record<string, string>>) =>
  c.redirect(
    `zelvowallet://${new URL(c.req.url).host}/wallets/outcomes?${new URLSearchParams(query)}`
  );

const message = (c: Context, title: string, text: string, status: 200 | 410 = 200) =>
  c.html(page(title, bankOwner(c), html`<h1>${title}</h1><p>${text}</p>`), status);

const expired = (c: Context) =>
  message(c, "Questa pagina non è più valida", "Torna all'app e riprova da lì.", 410);

const otherEnds = (list: ReadonlyArray<Choice>) =>
  html`<details><summary>Altri esiti</summary>${choices(list)}</details>`;

const paidWith = (method: Authorization["method"]): Receipt["paidWith"] => {
  const details = "saved" in method ? method.saved.details : undefined;
  switch (details?.type) {
    case "CARDS":
      return { brand: details.brand, blurredNumber: details.lastFourDigits };
    case "PAYPAL":
      return { maskedEmail: details.maskedEmail };
    default:
      return undefined;
  }
};

const allOffers = Object.values(offers).flat();

const pay = (own: PaymentsState, transaction: Transaction, authorization: Authorization) => {
  const { fiscalCode, notices } = transaction;
  const { fee, method, pspId } = authorization;
  const date = new Date().toISOString();
  closeTransaction(transaction, "NOTIFIED_OK");
  if ("saved" in method) {
    method.saved.lastUsedAt = date;
  }
  own.lastUsed.set(fiscalCode, { method, date });
  own.receipts.set(fiscalCode, [
    createReceipt(fiscalCode, notices, {
      paidAt: date,
      fee,
      pspName: allOffers.find(({ idPsp }) => idPsp === pspId)?.pspBusinessName ?? pspId,
      paidWith: paidWith(method)
    }),
    ...(own.receipts.get(fiscalCode) ?? [])
  ]);
};

export const pageRoutes = ({ state }: Ground, own: PaymentsState) => {
  /** The payment whose latest page this is, as long as nothing was decided there. */
  const pending = (c: Context) => {
    const transaction = [...own.transactions.values()].find(
      ({ authorization, status }) =>
        authorization?.id === c.req.param("id") && status === "AUTHORIZATION_REQUESTED"
    );
    const authorization = transaction?.authorization;
    return transaction && authorization && { transaction, authorization };
  };

  return new Hono()
    .get("/bank/:id", c => {
      const found = pending(c);
      if (found === undefined) {
        return expired(c);
      }
      const { transaction, authorization } = found;
      const here = `${c.req.url}/end`;
      const total = euro(amountOf(transaction) + authorization.fee);
      return c.html(
        page(
          "Autorizza il pagamento",
          bankOwner(c),
          html`<h1>Autorizza il pagamento</h1>
${facts([
  ...transaction.notices.flatMap(({ payeeName, reason, amount }) => [
    ["A favore di", payeeName] as const,
    ["Causale", reason] as const,
    ["Importo", `${euro(amount)} €`] as const
  ]),
  ["Commissione", `${euro(authorization.fee)} €`],
  ["Totale", `${total} €`]
])}
<a class="button" href="${here}/0">Paga ${total} €</a>
<a class="button plain" href="${here}/8">Annulla</a>
${otherEnds([
  ...Object.entries(failedPayments).map(([outcome, [title]]) => ({
    href: `${here}/${outcome}`,
    title,
    text: `Torna all'app con l'esito ${outcome}`
  })),
  { href: `${here}/none`, title: "Nessun esito", text: "Torna all'app senza dire come è andata" },
  {
    href: `${here}/stay`,
    title: "Pagato, senza ritorno",
    text: "Il pagamento riesce, ma la pagina resta aperta"
  }
])}`
        )
      );
    })
    .get("/bank/:id/end/:outcome", c => {
      const found = pending(c);
      const outcome = c.req.param("outcome");
      if (found === undefined) {
        return expired(c);
      }
      const { transaction, authorization } = found;
      if (outcome === "none") {
        return backToApp(c, {});
      }
      if (outcome === "0" || outcome === "stay") {
        pay(own, transaction, authorization);
        return outcome === "0"
          ? backToApp(c, { outcome })
          : message(c, "Pagamento eseguito", "Puoi chiudere questa pagina.");
      }
      if (!has(failedPayments, outcome)) {
        return c.notFound();
      }
      const [, status] = failedPayments[outcome];
      if (status === "AUTHORIZATION_COMPLETED") {
        transaction.status = status;
      } else {
        closeTransaction(transaction, status);
      }
      return backToApp(c, { outcome });
    })
    .get("/onboarding/:id", c => {
      const onboarding = own.onboardings.get(c.req.param("id"));
      if (onboarding === undefined) {
        return expired(c);
      }
      const here = `${c.req.url}/end`;
      const name = state.citizens.get(onboarding.fiscalCode)?.profile.name;
      const id = onboarding.paymentMethodId;
      const method = methodOf(id)?.description ?? id;
      return c.html(
        page(
          "Aggiungi un metodo",
          methodOwner(c, id, method),
          html`<h1>Collega il metodo a Zelvo</h1>
<p class="lead">${name}, vuoi usare questo metodo per pagare con Zelvo?</p>
<p>Ti chiederemo una conferma a ogni pagamento. Puoi rimuovere il metodo quando vuoi, dalla sezione Pagamenti.</p>
<a class="button" href="${here}/0">Aggiungi</a>
<a class="button plain" href="${here}/8">Annulla</a>
${otherEnds([
  ...Object.entries(failedOnboardings).map(([outcome, title]) => ({
    href: `${here}/${outcome}`,
    title,
    text: `Torna all'app con l'esito ${outcome}`
  })),
  { href: `${here}/none`, title: "Nessun esito", text: "Torna all'app senza dire come è andata" }
])}`
        )
      );
    })
    .get("/onboarding/:id/end/:outcome", c => {
      const { id, outcome } = c.req.param();
      const onboarding = own.onboardings.get(id);
      if (onboarding === undefined) {
        return expired(c);
      }
      if (outcome !== "0" && outcome !== "none" && !has(failedOnboardings, outcome)) {
        return c.notFound();
      }
      own.onboardings.delete(id);
      if (outcome !== "0") {
        return backToApp(c, outcome === "none" ? {} : { outcome });
      }
      const methods = own.methods.get(onboarding.fiscalCode) ?? [];
      const added = newMethod(onboarding.paymentMethodId, methods.length);
      own.methods.set(onboarding.fiscalCode, [...methods, added]);
      return backToApp(c, { outcome, walletId: added.id });
    });
};

/** The page on which a citizen's bank confirms a new card, and the ways in which it ends. */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import type { Ground } from "../ground";
import { originOf, otherOrigin } from "../lib/http";
import { secret } from "../lib/ids";
import { bankOwner } from "../lib/owners";
import { type Choice, choices, page } from "../lib/page";
import { Refusal } from "../lib/tokens";
import type { PaymentManagerState } from "./state";

export const PREFIX = "/payment-manager/v3/webview";
export const END = `${PREFIX}/logout/bye`;

const failures = {
  "1": "Errore imprevisto",
  "2": "Autorizzazione negata",
  "3": "Dati non corretti",
  "4": "Sessione scaduta",
  "7": "Carta non valida",
  "10": "Importo troppo alto",
  "15": "Carta non abilitata",
  "18": "Carta sconosciuta",
  "19": "Carta rimossa",
  "99": "Un esito che l'app non conosce"
};

/** The rest of a page under this address: further ends, and what the app has sent. */
export const moreEnds = (
  here: string,
  fields: Readonly<Record<string, string>>,
  ends: ReadonlyArray<Choice> = []
) => html`<details><summary>Altri esiti</summary>${choices([
  ...Object.entries(failures).map(([outcome, title]) => ({
    href: `${here}/end/${outcome}`,
    title,
    text: `Torna all'app con l'esito ${outcome}`
  })),
  { href: `${here}/end/none`, title: "Nessun esito", text: "Torna all'app senza esito" },
  ...ends
])}</details>
<details><summary>Dati ricevuti</summary>
<ul class="choices">${Object.entries(fields).map(
  ([field, value]) => html`<li><a><strong>${field}</strong><small>${value}</small></a></li>`
)}</ul></details>`;

export const bankRoutes = ({ state }: Ground, own: PaymentManagerState) => {
  /** From here on the card belongs to the citizen's methods. */
  const confirm = (id: string) => {
    const fields = own.verifications.get(id);
    const idWallet = Number(fields?.idWallet);
    const found = own.unconfirmed.get(idWallet);
    if (!found) {
      return;
    }
    const { fiscalCode, method } = found;
    own.unconfirmed.delete(idWallet);
    own.methods.set(fiscalCode, [
      ...own.methods
        .get(fiscalCode)
        .map(other => (method.favourite ? { ...other, favourite: false } : other)),
      method
    ]);
  };

  const show = (c: Context, id: string) => {
    const fields = own.verifications.get(id);
    if (!fields) {
      return c.notFound();
    }
    const here = `${PREFIX}/bank/${id}`;
    const name = state.citizens.get(own.unconfirmed.get(Number(fields.idWallet))?.fiscalCode ?? "")
      ?.profile.name;
    return c.html(
      page(
        "Conferma la carta",
        bankOwner(c),
        html`<h1>Conferma la carta</h1>
<p class="lead">${name ?? "Gentile cliente"}, vuoi usare questa carta con Zelvo?</p>
<p>Ti chiederemo una conferma a ogni pagamento.</p>
<a class="button" href="${here}/end/0">Conferma</a>
<a class="button plain" href="${here}/end/8">Annulla</a>
${moreEnds(here, fields, [
  {
    href: `${here}/between`,
    title: "Confermata, con l'esito per strada",
    text: "Un indirizzo intermedio porta l'esito, l'ultimo non ne ha"
  },
  {
    href: `${here}/form`,
    title: "Confermata, con un modulo",
    text: "L'indirizzo della fine riceve un modulo"
  },
  {
    href: `${otherOrigin(originOf(c))}${END}?outcome=0&back=${id}`,
    title: "Passa da un altro sito",
    text: "Il suo indirizzo sembra quello della fine"
  }
])}`
      )
    );
  };

  const end = (c: Context, id: string, outcome: string) => {
    if (outcome === "0") {
      confirm(id);
    }
    return c.redirect(outcome === "none" ? END : `${END}?outcome=${outcome}`);
  };

  return new Hono()
    .post("/v3/webview/transactions/cc/verify", async c => {
      const fields = Object.fromEntries(new URLSearchParams(await c.req.text()));
      const holder = own.tokens.get(fields.sessionToken ?? "");
      const found = own.unconfirmed.get(Number(fields.idWallet));
      if (!holder || holder.fiscalCode !== found?.fiscalCode) {
        throw new Refusal("The card or the session");
      }
      if (fields.securityCode !== found.securityCode) {
        throw new Refusal("The security code");
      }
      const id = secret();
      own.verifications.set(id, fields);
      return show(c, id);
    })
    .get("/v3/webview/bank/:id", c => show(c, c.req.param("id")))
    .get("/v3/webview/bank/:id/end/:outcome", c =>
      end(c, c.req.param("id"), c.req.param("outcome"))
    )
    .get("/v3/webview/bank/:id/form", c => {
      confirm(c.req.param("id"));
      return c.html(
        page(
          "Carta confermata",
          bankOwner(c),
          html`<h1>Carta confermata</h1>
<form method="post" action="${END}?outcome=0"><button class="button">Torna all'app</button></form>`
        )
      );
    })
    .get("/v3/webview/bank/:id/between", c => {
      confirm(c.req.param("id"));
      return c.redirect(`${PREFIX}/step?OUTCOME=0`);
    })
    .get("/v3/webview/step", c => c.redirect(END))
    .on(["GET", "POST"], "/v3/webview/logout/bye", c => {
      const back = c.req.query("back");
      return c.html(
        page(
          "Un altro sito",
          undefined,
          back
            ? html`<h1>Un altro sito</h1><p>Questa pagina non è della banca.</p>
<a class="button" href="${otherOrigin(originOf(c))}${PREFIX}/bank/${back}">Torna alla banca</a>`
            : html`<h1>Fine</h1><p>Puoi chiudere questa pagina.</p>`
        )
      );
    });
};

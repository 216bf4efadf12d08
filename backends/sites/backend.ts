/**
 * The web sites that messages, services and the app itself link to. They exist nowhere else: all of their
 * hosts end in ".example", and whoever loads a page for the browser phone asks `siteAddress` where it is.
 */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import { page } from "../lib/page";
import { knowsReferer, referers } from "../lib/referers";

/** The address under which this server has the page; other addresses stay as they are. */
export const siteAddress = (address: string, origin: string) => {
  const { hostname, pathname, search } = new URL(address);
  return hostname.endsWith(".example")
    ? `${origin}/sites/${hostname}${pathname}${search}`
    : address;
};

/** The relay names the site that it was asked for. */
export const SITE_HEADER = "x-forwarded-host";

/** The address by which whoever asked knows the page. */
export const publicAddress = (c: Context) => {
  const host = c.req.header(SITE_HEADER);
  const { pathname, search } = new URL(c.req.url);
  return host === undefined
    ? c.req.url
    : `https://${host}${pathname.slice(`/sites/${host}`.length)}${search}`;
};

const terms = html`<h1>Informativa sulla privacy e condizioni d'uso</h1>
<p>Versione 4.91</p>
<h2>1. Che cos'è Zelvo</h2>
<p>Zelvo è l'app con cui le cittadine e i cittadini ricevono le comunicazioni degli enti pubblici, pagano gli avvisi e tengono con sé i propri documenti.</p>
<h2>2. Quali dati trattiamo</h2>
<p>Nome, cognome, codice fiscale e data di nascita arrivano dal gestore della tua identità digitale. L'indirizzo e-mail e le preferenze li scegli tu, e puoi cambiarli in ogni momento.</p>
<h2>3. Per quanto tempo</h2>
<p>Conserviamo i dati finché usi l'app. Dalle impostazioni puoi chiederne una copia o eliminare il profilo.</p>
<h2>4. Come accedi</h2>
<p>Con SPID o con la Carta d'identità elettronica. Il codice di sblocco resta sul tuo telefono e non viene mai inviato.</p>
<h2>5. I tuoi diritti</h2>
<p>Puoi chiedere la rettifica, la limitazione o la cancellazione dei dati scrivendo a privacy@zelvo.example.</p>`;

const accounts = html`<h1>Informativa sulla privacy: BANCOMAT Pay</h1>
<p>Per trovare i tuoi conti BANCOMAT Pay, Zelvo comunica il tuo codice fiscale alle banche che offrono il servizio.</p>
<p>Le banche rispondono con il numero di telefono, in parte nascosto, e con il nome dell'istituto. Zelvo li conserva solo se aggiungi il conto.</p>`;

const circuits = html`<h1>Informativa sulla privacy: carte su circuito internazionale</h1>
<p>Per trovare le tue carte, Zelvo comunica il tuo codice fiscale alle banche aderenti.</p>
<p>Le banche rispondono con le ultime cifre, la scadenza e il circuito di ogni carta. Zelvo li conserva solo se aggiungi la carta.</p>`;

const storesOnly = html`<h1>Carte non abilitate ai pagamenti online</h1>
<p>Alcune carte di debito si usano solo nei negozi e agli sportelli. Zelvo può cercarle presso le banche aderenti.</p>
<p>Se la tua banca non aderisce ancora, puoi chiederle una carta abilitata agli acquisti online.</p>`;

/** by the end of their addresses */
const pages: ReadonlyArray<readonly [end: string, title: string, content: typeof terms]> = [
  ["/tos_privacy.html", "Informativa e condizioni d'uso", terms],
  ["/privacy_bpay.html", "Informativa sulla privacy", accounts],
  ["/privacy_circuiti_internazionali.html", "Informativa sulla privacy", circuits],
  ["/carta-non-abilitata-pagamenti-online", "Carte non abilitate", storesOnly]
];

export const sites = () => ({
  prefix: "/sites",
  routes: new Hono().get("/:host/*", c => {
    const { host } = c.req.param();
    const path = c.req.path.slice(`/sites/${host}`.length);
    const [, title, content] = pages.find(([end]) => path.endsWith(end)) ?? [
      "",
      host,
      html`<h1>${host}</h1><p>Qui si aprirebbe la pagina <strong>${path}</strong> di questo sito. Nella prova non ha altri contenuti.</p>${knowsReferer(c) ? referers(c) : ""}`
    ];
    return c.html(page(title, undefined, content));
  })
});

/** The web sites of public bodies: their services, and what one does there. */
import { html } from "hono/html";
import { institutions, services } from "../data/catalogue";
import type { Service } from "../data/services";
import type { Html } from "../lib/page";

const privacy = (name: string) => html`<h1>Informativa sulla privacy</h1>
<p>Il titolare del trattamento è <strong>${name}</strong>.</p>
<h2>Quali dati, e perché</h2>
<p>Trattiamo i dati anagrafici, i recapiti e quelli che scrivi nelle domande, per fornirti i servizi che chiedi e inviarti le comunicazioni che ti riguardano.</p>
<h2>Per quanto tempo</h2>
<p>Per la durata del servizio, e poi per il tempo previsto dalle norme sugli archivi pubblici.</p>
<h2>I tuoi diritti</h2>
<p>Puoi chiedere l'accesso ai dati, la loro rettifica e la limitazione del trattamento, e presentare reclamo al Garante per la protezione dei dati personali.</p>`;

const conditions = (name: string) => html`<h1>Termini e condizioni</h1>
<p>Il servizio è offerto da <strong>${name}</strong> e si usa gratuitamente, con la propria identità digitale.</p>
<p>Chi presenta una domanda risponde di ciò che dichiara. Le comunicazioni ricevute nell'app non sostituiscono gli atti per i quali la legge prevede altre forme di notifica.</p>
<p>Il servizio può essere sospeso per manutenzione: le scadenze che cadono in quei giorni sono prorogate.</p>`;

/** The app's texts have marks of emphasis. */
const plain = ({ metadata }: Service) => metadata.description?.replaceAll("**", "");

const contacts = ({ metadata: { address, phone, email, pec } }: Service) => {
  const known = [
    ["Sportello", address],
    ["Telefono", phone],
    ["E-mail", email],
    ["PEC", pec]
  ].filter(([, value]) => value !== undefined);
  return known.length === 0
    ? ""
    : html`<h2>Contatti</h2><ul>${known.map(([what, value]) => html`<li>${what}: ${value}</li>`)}</ul>`;
};

const servicePage = (service: Service) => html`<h1>${service.name}</h1>
<p class="lead">${service.department}</p>
<p>${plain(service)}</p>
<h2>Come si accede</h2>
<p>Online, con SPID o con la Carta d'identità elettronica, oppure allo sportello su appuntamento. Gli avvisi e gli esiti arrivano anche su Zelvo.</p>
${contacts(service)}`;

/** What some addresses lead to, by the end of each. */
const tasks: Readonly<Record<string, Html>> = {
  "/prenota": html`<h1>Prenota un appuntamento</h1>
<p>Scegli il primo giorno libero. Porta con te una fototessera recente e il documento in scadenza.</p>
<ul class="choices">${["Lunedì, ore 9:20", "Martedì, ore 11:40", "Giovedì, ore 15:00"].map(
    time =>
      html`<li><a href="prenotato"><strong>${time}</strong><small>Sportello 3</small></a></li>`
  )}</ul>`,
  "/prenotato": html`<h1>Appuntamento prenotato</h1>
<p>Ti aspettiamo allo sportello 3. Se non puoi venire, disdici entro il giorno prima.</p>`,
  "/rinnovo": html`<h1>Come si rinnova la patente</h1>
<ol><li>Prenota la visita da un medico autorizzato.</li><li>Paga i due versamenti previsti, anche da Zelvo.</li><li>Porta alla visita le ricevute, una fototessera e la patente in scadenza.</li></ol>
<p>La patente nuova arriva a casa entro quindici giorni. Nel frattempo puoi guidare con la ricevuta che ti dà il medico.</p>`,
  "/assistenza": html`<h1>Assistenza</h1>
<p>Rispondiamo dal lunedì al venerdì, dalle 8 alle 18, al numero verde 800 000 456. Tieni a portata di mano il codice fiscale.</p>`,
  "/area-personale": html`<h1>Area personale</h1>
<p>Qui trovi le tue domande, i pagamenti e i certificati. Per entrare, apri il messaggio dell'Istituto su Zelvo e scegli «Accedi senza altre credenziali».</p>`,
  "/bonus-bicicletta": html`<h1>Bonus bicicletta</h1>
<p>Questi negozi accettano il bonus per biciclette, accessori e riparazioni:</p>
<ul><li>Cicli Marangoni, via dei Tigli 40, Montefiorito</li><li>Ruota Libera, corso Garibaldi 7, Borgolago</li><li>Officina Pedale, piazza del Mercato 2, Montefiorito</li></ul>`,
  "/bonus-famiglia": html`<h1>Bonus famiglia</h1>
<p>Un contributo per le spese di nidi, mense e attività sportive dei figli fino a quattordici anni. Le domande si accolgono in ordine di arrivo, fino a esaurimento dei fondi.</p>`,
  "/carta": html`<h1>Graduatorie della carta</h1>
<p>Le graduatorie si pubblicano entro il 30 settembre. Chi ha diritto al contributo riceve anche un messaggio su Zelvo.</p>`
};

const home = (
  name: string,
  ownServices: ReadonlyArray<Service>,
  root: string
) => html`<h1>${name}</h1>
<p class="lead">Servizi e informazioni per cittadine, cittadini e imprese.</p>
<ul class="choices">${ownServices
  .slice(0, 8)
  .map(
    service =>
      html`<li><a href="${root}/servizi/${service.id}"><strong>${service.name}</strong><small>${plain(service)}</small></a></li>`
  )}</ul>`;

/** The body whose site it is, and the page at this path; `root` is the address of its first page. */
export const pageOfBody = (host: string, path: string, root: string) => {
  const site = host.replace(/^(www|cittadini)\./, "");
  const body = institutions.find(institution =>
    [institution.site, `${institution.id}.example`].includes(site)
  );
  if (body === undefined) {
    return undefined;
  }
  const { name, id } = body;
  const own = services.filter(({ institution }) => institution.id === id);
  const service = own.find(({ id }) => path === `/servizi/${id}`);
  const content =
    (service && servicePage(service)) ??
    (path.endsWith("/privacy") ? privacy(name) : undefined) ??
    (path.endsWith("/termini") ? conditions(name) : undefined) ??
    tasks[path] ??
    home(name, own, root);
  return { body, content };
};

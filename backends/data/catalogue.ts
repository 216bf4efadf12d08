/** The whole catalogue: beside the bodies that write to the citizens, all those that only wait to be found. */
import {
  type Institution,
  institution,
  institutions as known,
  services as knownServices,
  type Service,
  service,
  topics
} from "./services";

const idOf = (name: string) =>
  name
    .normalize("NFD")
    .replace(/\p{M}/gu, "")
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, "-");

const fiscalCodeOf = (start: string, serial: number) =>
  start + String(serial).padStart(11 - start.length, "0");

const national = [
  "Agenzia Nazionale del Territorio",
  "Agenzia per gli Acquisti pubblici",
  "Archivio Nazionale dei Brevetti",
  "Autorità per i Trasporti terrestri",
  "Biblioteca Digitale Nazionale",
  "Cassa Nazionale per la Casa",
  "Centro Nazionale Donazioni",
  "Corpo Nazionale di Soccorso",
  "Ente Nazionale per il Turismo",
  "Fondo Nazionale per l'Artigianato",
  "Garante dei Consumatori",
  "Istituto Nazionale per l'Ambiente",
  "Istituto Nazionale per lo Sport",
  "Ministero dei Beni comuni",
  "Ministero del Lavoro e delle Famiglie",
  "Ministero della Scuola e della Ricerca",
  "Osservatorio Nazionale del Clima",
  "Registro Nazionale degli Animali",
  "Ufficio Nazionale del Servizio Volontario"
].map((name, index) =>
  // one whose code begins with zeros
  institution(idOf(name), name, fiscalCodeOf(index === 0 ? "00" : "91", index + 1), "NATIONAL")
);

const firstParts = [
  "Borgo",
  "Campo",
  "Castel",
  "Colle",
  "Fonte",
  "Monte",
  "Pieve",
  "Pian",
  "Poggio",
  "Ponte",
  "Rocca",
  "Sasso",
  "Torre",
  "Valle",
  "Villa"
];
const lastParts = [
  "alto",
  "basso",
  "bruno",
  "chiaro",
  "fiorito",
  "forte",
  "freddo",
  "grande",
  "lungo",
  "maggiore",
  "nuovo",
  "rosso",
  "secco",
  "sereno",
  "tondo",
  "vecchio",
  "verde",
  "vento"
];

const towns = firstParts
  .flatMap(first => lastParts.map(last => `Comune di ${first}${last}`))
  .filter(name => name !== known.montefiorito.name)
  .map((name, index) => ({
    ...institution(idOf(name), name, fiscalCodeOf("92", index + 1), "LOCAL"),
    hasLogo: index % 3 !== 0
  }));

/** The one service of this body has addresses and numbers that try to do harm. */
const doubtful = institution(
  "consorzio-offerte",
  "Consorzio Offerte Valsole",
  fiscalCodeOf("93", 1),
  "LOCAL"
);

export const institutions: ReadonlyArray<Institution> = [
  ...Object.values(known),
  ...national,
  ...towns,
  doubtful
];

const toService = (id: string) => {
  const action = `zelvoit://services/service-detail?serviceId=${id}`;
  return `---\nit:\n  cta_1:\n    text: "Vai al servizio collegato"\n    action: "${action}"\nen:\n  cta_1:\n    text: "Go to the related service"\n    action: "${action}"\n---\n`;
};

const bare = (id: string, name: string, owner: Institution): Service => ({
  ...service(id, name, owner, "Sportello", topics.registry, ""),
  metadata: { scope: owner.scope }
});

const offices = ["Nord", "Sud", "Est", "Ovest", "Centro"];
const matters = [
  "Pensione di vecchiaia",
  "Pensione ai superstiti",
  "Assegno familiare",
  "Congedo parentale",
  "Indennità di malattia",
  "Indennità di disoccupazione",
  "Riscatto della laurea",
  "Contributi volontari",
  "Visite mediche di controllo"
];

export const services: ReadonlyArray<Service> = [
  ...knownServices,
  // more than two pages of them
  ...offices.flatMap(office =>
    matters.map(matter => {
      const name = `${matter} - Sede ${office}`;
      return service(
        idOf(name),
        name,
        known.pensions,
        `Sede ${office}`,
        topics.work,
        "Le novità sulla tua domanda e gli appuntamenti allo sportello."
      );
    })
  ),
  service(
    "borsa-volontari",
    "Borsa per volontari",
    known.youth,
    "Servizio volontario",
    topics.culture,
    "Un servizio che questa versione dell'app non conosce ancora.",
    { category: "SPECIAL", custom_special_flow: "volunteering" }
  ),
  service(
    "sportello-unico",
    "Sportello unico",
    known.borgolago,
    "Relazioni con il pubblico",
    topics.registry,
    "Tutti i modi per raggiungere il Comune, in una pagina sola.\n\n- Orari: da lunedì a venerdì, **9-13**\n- Su appuntamento: il giovedì pomeriggio",
    {
      address: "Via del Lago 12, 00100 Borgolago",
      app_android: "market://details?id=example.borgolago",
      app_ios: "itms-apps://apps.example/app/borgolago",
      support_url: "https://www.comune-borgolago.example/assistenza",
      token_name: "sportello-token",
      cta: toService("tributi-borgolago")
    }
  ),
  bare("albo-borgolago", "Albo pretorio", known.borgolago),
  service(
    "offerte-lampo",
    "Offerte lampo",
    doubtful,
    "Vendite",
    topics.home,
    "I recapiti di questo servizio non sono quello che sembrano.",
    {
      web_url: "javascript:alert(1)",
      support_url: "tel:899123?x=https://a",
      tos_url: "file:///etc/passwd",
      phone: "800 000 123?body=899",
      email: "a@b.it?bcc=c@d.it"
    }
  ),
  ...national.map(owner =>
    service(
      `avvisi-${owner.id}`,
      "Avvisi e scadenze",
      owner,
      "Relazioni con il pubblico",
      topics.registry,
      "Le comunicazioni che ti riguardano."
    )
  ),
  ...towns.flatMap(owner => [
    service(
      `tributi-${owner.id}`,
      "Tributi locali",
      owner,
      "Ufficio Tributi",
      topics.taxes,
      "Avvisi di pagamento dei tributi comunali."
    ),
    bare(`albo-${owner.id}`, "Albo pretorio", owner)
  ])
];

/** The public bodies of the catalogue and their services. */
import { bonus } from "@/i18n/texts/it/bonus";

export interface ServiceMetadata {
  scope: "NATIONAL" | "LOCAL";
  category?: "STANDARD" | "SPECIAL";
  custom_special_flow?: string;
  description?: string;
  web_url?: string;
  tos_url?: string;
  privacy_url?: string;
  address?: string;
  phone?: string;
  email?: string;
  pec?: string;
  cta?: string;
  token_name?: string;
  support_url?: string;
  app_ios?: string;
  app_android?: string;
}

export interface Service {
  id: string;
  name: string;
  institution: Institution;
  department: string;
  version: number;
  channels: ReadonlyArray<"EMAIL" | "WEBHOOK">;
  metadata: ServiceMetadata;
  topic: { id: number; name: string };
  featured?: boolean;
}

export interface Institution {
  id: string;
  name: string;
  fiscalCode: string;
  scope: "NATIONAL" | "LOCAL";
  /** the host of its web site and addresses */
  site: string;
  featured?: boolean;
  hasLogo?: boolean;
}

export const institution = (
  id: string,
  name: string,
  fiscalCode: string,
  scope: Institution["scope"],
  featured = false
): Institution => ({ id, name, fiscalCode, scope, site: `${id}.example`, featured });

export const institutions = {
  montefiorito: institution(
    "comune-montefiorito",
    "Comune di Montefiorito",
    "90000000019",
    "LOCAL",
    true
  ),
  valsole: institution("regione-valsole", "Regione Valsole", "90000000027", "LOCAL"),
  health: institution("asl-valsole-nord", "Azienda Sanitaria Valsole Nord", "90000000035", "LOCAL"),
  taxes: institution("agenzia-tributi", "Agenzia Nazionale dei Tributi", "90000000043", "NATIONAL"),
  pensions: institution(
    "istituto-previdenza",
    "Istituto Nazionale della Previdenza",
    "90000000050",
    "NATIONAL",
    true
  ),
  korvel: institution("korvel", "Korvel - Notifiche digitali", "90000000068", "NATIONAL", true),
  ministryOfHealth: institution(
    "ministero-sanita",
    "Ministero della Sanità pubblica",
    "90000000076",
    "NATIONAL"
  ),
  motorVehicles: institution(
    "registro-veicoli",
    "Registro Nazionale dei Veicoli",
    "90000000084",
    "NATIONAL"
  ),
  youth: institution(
    "politiche-giovanili",
    "Dipartimento per le Politiche giovanili",
    "90000000092",
    "NATIONAL"
  ),
  culture: institution("ministero-cultura", "Ministero della Cultura", "90000000134", "NATIONAL"),
  school: institution("ic-calvino", "Istituto Comprensivo Italo Calvino", "90000000100", "LOCAL"),
  water: institution("acque-valsole", "Acque di Valsole S.p.A.", "90000000118", "LOCAL"),
  borgolago: institution("comune-borgolago", "Comune di Borgolago", "90000000126", "LOCAL")
} as const;

export const service = (
  id: string,
  name: string,
  owner: Institution,
  department: string,
  topic: Service["topic"],
  description: string,
  more: Partial<ServiceMetadata> = {},
  rest: Partial<Service> = {}
): Service => ({
  id,
  name,
  institution: owner,
  department,
  version: 1,
  channels: ["EMAIL", "WEBHOOK"],
  topic,
  metadata: {
    scope: owner.scope,
    category: "STANDARD",
    description,
    web_url: `https://www.${owner.site}/servizi/${id}`,
    privacy_url: `https://www.${owner.site}/privacy`,
    tos_url: `https://www.${owner.site}/termini`,
    email: `info@${owner.site}`,
    pec: `protocollo@pec.${owner.site}`,
    phone: "800 000 123",
    ...more
  },
  ...rest
});

export const topics = {
  registry: { id: 1, name: "Anagrafe e stato civile" },
  taxes: { id: 2, name: "Tasse e tributi" },
  health: { id: 3, name: "Salute" },
  work: { id: 4, name: "Lavoro e pensioni" },
  mobility: { id: 5, name: "Mobilità e trasporti" },
  school: { id: 6, name: "Scuola e formazione" },
  culture: { id: 7, name: "Cultura e tempo libero" },
  home: { id: 8, name: "Casa e utenze" },
  notices: { id: 9, name: "Comunicazioni a valore legale" }
} as const;

/** Leads to the request for one of the initiatives that a service offers. */
const joining = (serviceId: string, initiative: string) => {
  const cta = (text: string) =>
    `cta_1:\n    text: "${text} ${initiative}"\n    action: "zelvoit://varek/onboarding/${serviceId}"`;
  return `---\nit:\n  ${cta("Chiedi il")}\nen:\n  ${cta("Ask for the")}\n---\n`;
};

/** as the app calls the cards, in every language */
export const youthCardName = bonus.bonus.dod.name;
export const cultureCardName = bonus.bonus.cdc.title;

/** It is switched on with the card. */
export const youthCardServiceId = "carta-giovani";

export const services: ReadonlyArray<Service> = [
  service(
    "anagrafe-montefiorito",
    "Carta d'identità e certificati",
    institutions.montefiorito,
    "Servizi demografici",
    topics.registry,
    "Ricevi un promemoria quando il tuo **documento** sta per scadere e quando un certificato è pronto.\n\nPuoi prenotare un appuntamento allo sportello di Piazza Garibaldi 1.",
    {
      address: "Piazza Garibaldi 1, 00100 Montefiorito",
      cta: '---\nit:\n  cta_1:\n    text: "Prenota un appuntamento"\n    action: "zelvohandledlink://https://www.comune-montefiorito.example/prenota"\nen:\n  cta_1:\n    text: "Book an appointment"\n    action: "zelvohandledlink://https://www.comune-montefiorito.example/prenota"\n---\n'
    },
    { featured: true }
  ),
  service(
    "tari-montefiorito",
    "Tassa sui rifiuti (TARI)",
    institutions.montefiorito,
    "Ufficio Tributi",
    topics.taxes,
    "Gli avvisi di pagamento della tassa sui rifiuti, con la scadenza di ogni rata.",
    { token_name: "tari-token" }
  ),
  service(
    "multe-montefiorito",
    "Sanzioni del codice della strada",
    institutions.montefiorito,
    "Polizia locale",
    topics.mobility,
    "Le sanzioni a te intestate, con la possibilità di pagarle in misura ridotta."
  ),
  service(
    "biblioteca-montefiorito",
    "Biblioteca civica",
    institutions.montefiorito,
    "Cultura",
    topics.culture,
    "Prestiti in scadenza, prenotazioni arrivate e iniziative della biblioteca.",
    {},
    { channels: ["EMAIL"] }
  ),
  service(
    "fascicolo-valsole",
    "Fascicolo sanitario",
    institutions.valsole,
    "Direzione Salute",
    topics.health,
    "Ti avvisa quando un nuovo referto è disponibile nel tuo fascicolo."
  ),
  service(
    "bollo-valsole",
    "Bollo auto",
    institutions.valsole,
    "Tributi regionali",
    topics.mobility,
    "Promemoria e avvisi di pagamento della tassa automobilistica.",
    {},
    { featured: true }
  ),
  service(
    "iniziative-valsole",
    "Bonus della Regione",
    institutions.valsole,
    "Politiche sociali",
    topics.home,
    "Le iniziative con cui la Regione paga parte delle tue spese.",
    { cta: joining("iniziative-valsole", "Bonus Famiglia") }
  ),
  service(
    "cup-valsole-nord",
    "Prenotazioni e ticket",
    institutions.health,
    "Centro unico di prenotazione",
    topics.health,
    "Promemoria delle visite prenotate e pagamento del ticket."
  ),
  service(
    "dichiarazione-precompilata",
    "Dichiarazione precompilata",
    institutions.taxes,
    "Servizi ai contribuenti",
    topics.taxes,
    "Ti avvisa quando la dichiarazione precompilata è disponibile e quando scade il termine per inviarla."
  ),
  service(
    "estratto-contributivo",
    "Estratto conto contributivo",
    institutions.pensions,
    "Gestione lavoratori dipendenti",
    topics.work,
    "Le novità sulla tua posizione contributiva e sulle domande che hai presentato.",
    { support_url: "https://www.istituto-previdenza.example/assistenza" }
  ),
  service(
    "korvel-notifiche",
    "Notifiche a valore legale",
    institutions.korvel,
    "Korvel",
    topics.notices,
    "Ricevi qui le comunicazioni a valore legale degli enti, senza aspettare la raccomandata.",
    { category: "SPECIAL", custom_special_flow: "korvel" },
    { featured: true }
  ),
  service(
    "korvel-attivazione",
    "Attivazione delle notifiche digitali",
    institutions.korvel,
    "Korvel",
    topics.notices,
    "Ti invita ad attivare le notifiche a valore legale."
  ),
  service(
    "iniziative-sanita",
    "Bonus per la salute",
    institutions.ministryOfHealth,
    "Prevenzione",
    topics.health,
    "Le iniziative con cui il Ministero paga parte delle tue spese per la salute.",
    { cta: joining("iniziative-sanita", "Bonus Psicologo") }
  ),
  service(
    "certificato-verde",
    "Certificazione verde",
    institutions.ministryOfHealth,
    "Prevenzione",
    topics.health,
    "Ti avvisa quando la tua certificazione è disponibile."
  ),
  service(
    "patente-veicoli",
    "Patente e revisione",
    institutions.motorVehicles,
    "Servizi all'utenza",
    topics.mobility,
    "Promemoria per il rinnovo della patente e per la revisione dei tuoi veicoli."
  ),
  service(
    "carta-cultura",
    cultureCardName,
    institutions.culture,
    "Direzione generale Biblioteche",
    topics.culture,
    "Un contributo per comprare **libri**, anche digitali, nelle librerie che aderiscono."
  ),
  service(
    youthCardServiceId,
    youthCardName,
    institutions.youth,
    youthCardName,
    topics.culture,
    "Sconti e opportunità per chi ha tra 18 e 35 anni.",
    { category: "SPECIAL", custom_special_flow: "dod" }
  ),
  service(
    "mensa-calvino",
    "Mensa scolastica",
    institutions.school,
    "Segreteria",
    topics.school,
    "Avvisi di pagamento della mensa e comunicazioni della segreteria."
  ),
  service(
    "bolletta-acqua",
    "Bolletta dell'acqua",
    institutions.water,
    "Clienti",
    topics.home,
    "Le bollette e gli avvisi di interruzione del servizio idrico."
  ),
  service(
    "tributi-borgolago",
    "Tributi locali",
    institutions.borgolago,
    "Ufficio Tributi",
    topics.taxes,
    "Avvisi di pagamento dei tributi comunali."
  )
];

/** The service whose messages invite the citizen to activate the legal notifications. */
export const korvelOptInServiceId = "korvel-attivazione";

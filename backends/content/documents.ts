/** The content repository's documents that never change. */
import type { ScreenCHData } from "@/api/content/contextualHelp";
import { idps } from "@/app/content/store/idps";
import { cultureMinistry, sampleBodies } from "@/features/designSystem/sampleBodies";
import { cultureCardName, youthCardName } from "../data/services";

const card = { id: "cie", name: "CIE" };

export const nameOfIdp = (wanted: string) => [...idps, card].find(({ id }) => id === wanted)?.name;

export const idpList = (origin: string) => ({
  items: idps.map(({ id, name }) => ({
    id,
    name,
    logo: `${origin}/content/spid/idps/${id}.svg`,
    profileUrl: `https://${id}.example/area-personale`
  }))
});

const helpDesk = (id: string, description: string) => ({
  description,
  phone: "800 000 456",
  web_site: `https://${id}.example`,
  recover_password: `https://${id}.example/recupera-password`,
  recover_username: `https://${id}.example/recupera-nome-utente`,
  helpdesk_form: `https://${id}.example/assistenza`,
  email: `assistenza@${id}.example`
});

const help = (idpText: (name: string) => string, screens: ReadonlyArray<ScreenCHData>) => ({
  idps: Object.fromEntries(
    [...idps, card].map(({ id, name }) => [id, helpDesk(id, idpText(name))])
  ),
  screens
});

export const contextualHelp = {
  version: 1,
  it: help(
    name => `Per problemi con le credenziali di ${name} rivolgiti alla sua assistenza.`,
    [
      {
        route_name: "MESSAGES_HOME",
        title: "Cosa trovo tra i messaggi?",
        content:
          "Qui arrivano le comunicazioni degli enti: avvisi, promemoria e **pagamenti**. Puoi archiviare quelle che non ti servono più.",
        faqs: [
          {
            title: "Posso cancellare un messaggio?",
            body: "No, ma puoi spostarlo nell'archivio."
          }
        ]
      }
    ]
  ),
  en: help(
    name => `If you have problems with your ${name} credentials, contact its help desk.`,
    [
      {
        route_name: "MESSAGES_HOME",
        title: "What do I find among the messages?",
        content:
          "Here you find what public bodies write to you: notices, reminders and **payments**. You can archive what you no longer need.",
        faqs: [
          { title: "Can I delete a message?", body: "No, but you can move it to the archive." }
        ]
      }
    ]
  )
};

export const municipalities: Readonly<Record<string, unknown>> = Object.fromEntries(
  [
    ["H501", "12", "058", "Roma", "Lazio", "RM"],
    ["F205", "03", "015", "Milano", "Lombardia", "MI"],
    ["D612", "09", "048", "Firenze", "Toscana", "FI"],
    ["F839", "15", "063", "Napoli", "Campania", "NA"],
    ["L219", "01", "001", "Torino", "Piemonte", "TO"]
  ].map(([code, codiceRegione, codiceProvincia, name, denominazioneRegione, siglaProvincia]) => [
    code,
    {
      codiceRegione,
      codiceProvincia,
      denominazione: name,
      denominazioneInItaliano: name,
      denominazioneRegione,
      siglaProvincia
    }
  ])
);

const bonus = (
  id: number,
  serviceId: string,
  it: { name: string; title: string; subtitle: string; content: string },
  en: { name: string; title: string; subtitle: string; content: string }
) => ({
  id_type: id,
  is_active: true,
  visibility: "visible" as const,
  service_id: serviceId,
  valid_from: "2021-01-01T00:00:00.000Z",
  valid_to: "2035-12-31T23:59:59.000Z",
  it: {
    ...it,
    description: it.subtitle,
    tos_url: "https://www.politiche-giovanili.example/termini"
  },
  en: {
    ...en,
    description: en.subtitle,
    tos_url: "https://www.politiche-giovanili.example/termini"
  }
});

const bonuses = [
  bonus(
    3,
    "carta-giovani",
    {
      name: youthCardName,
      title: `Attiva la ${youthCardName}`,
      subtitle: "Sconti e opportunità dai 18 ai 35 anni",
      content: "La carta è **gratuita** e vale in tutta Italia e in oltre 30 Paesi europei."
    },
    {
      name: youthCardName,
      title: `Activate the ${youthCardName}`,
      subtitle: "Discounts and opportunities from 18 to 35",
      content: "The card is **free** and is valid in Italy and in over 30 European countries."
    }
  ),
  {
    ...bonus(
      4,
      "carta-cultura",
      {
        name: cultureCardName,
        title: `Richiedi la ${cultureCardName}`,
        subtitle: "Un contributo per l'acquisto di libri",
        content:
          '<p>La carta vale fino a <b>100 €</b> per ogni anno e si spende in libreria, per libri stampati e digitali.</p><h3>Chi può chiederla</h3><ul><li>chi risiede in Italia</li><li>chi ha un ISEE fino a 15.000 €</li></ul><table><tr><th>ISEE</th><th>Importo</th></tr><tr><td>fino a 10.000 €</td><td>100 €</td></tr><tr><td>oltre 10.000 €</td><td>50 €</td></tr></table><hr><p>Le graduatorie sono sul <a href="https://www.ministero-cultura.example/carta">sito del Ministero</a>. Per ogni domanda scrivi a <a href="mailto:carta@ministero-cultura.example">carta@ministero-cultura.example</a>.</p>'
      },
      {
        name: cultureCardName,
        title: `Ask for the ${cultureCardName}`,
        subtitle: "A contribution to buy books",
        content:
          '<p>The card is worth up to <b>100 €</b> for each year. Spend it at bookshops, on printed and digital books.</p><h3>Who can ask for it</h3><ul><li>those who live in Italy</li><li>those with an ISEE of up to € 15,000</li></ul><table><tr><th>ISEE</th><th>Amount</th></tr><tr><td>up to € 10,000</td><td>€ 100</td></tr><tr><td>over € 10,000</td><td>€ 50</td></tr></table><hr><p>The rankings are on the <a href="https://www.ministero-cultura.example/carta">Ministry\'s site</a>. If you have questions, write to <a href="mailto:carta@ministero-cultura.example">carta@ministero-cultura.example</a>.</p>'
      }
    ),
    sponsorship_description: "Ministero della Cultura"
  }
];

export const bonusesWithPictures = (origin: string) =>
  bonuses.map(offered => ({
    ...offered,
    cover: `${origin}/content/logos/services/${offered.service_id}.png`
  }));

const places = [
  "Acquafredda",
  "Borgo Santo Stefano",
  "Castel Rovere",
  "Fontelunga",
  "Monte Sereno",
  "Pian della Quercia",
  "Poggio Alto",
  "Roccachiara",
  "Torre del Lago",
  "Vallombrata"
];
const forms = [
  "Banca di",
  "Banca Agricola di",
  "Banca del Commercio di",
  "Banca di Credito Cooperativo di",
  "Banca Popolare di",
  "Cassa di Risparmio di",
  "Cassa Rurale di",
  "Credito Artigiano di",
  "Credito Fondiario di",
  "Monte dei Pegni di"
];

const banks: ReadonlyArray<readonly [abi: string, name: string]> = [
  ["90001", "Banca di Valsole"],
  ["90002", "Cassa Rurale di Montefiorito"],
  ["90003", "Credito Borgolago"],
  ["90004", "Banca Popolare dell'Isola"],
  // a country has hundreds
  ...forms.flatMap((form, row) =>
    places.map((place, column) => [`91${row}${column}0`, `${form} ${place}`] as const)
  )
];

export const abiList = (origin: string) => ({
  data: banks.map(([abi, name]) => ({
    abi,
    name,
    logoUrl: `${origin}/content/logos/abi/${abi}.png`
  })),
  size: banks.length,
  start: 0,
  total: banks.length
});

export const cobadgeServices = {
  CoBadge: {
    status: "enabled" as const,
    issuers: [
      { abi: "90001", name: "Banca di Valsole" },
      { abi: "90003", name: "Credito Borgolago" },
      // missing in `banks`
      { abi: "90009", name: "Banca Senza Sportelli" }
    ]
  },
  "Circuito Rurale": {
    status: "disabled" as const,
    issuers: [{ abi: "90002", name: "Cassa Rurale di Montefiorito" }]
  },
  "Carte delle Isole": {
    status: "unavailable" as const,
    issuers: [{ abi: "90004", name: "Banca Popolare dell'Isola" }]
  }
};

const topic = (value: string, italian: string, english: string) => ({
  value,
  description: { "it-IT": italian, "en-EN": english }
});

export const supportCategories = {
  id: "1900004702053",
  categories: [
    {
      ...topic("accesso", "Accesso all'app", "Log in"),
      zendeskSubCategories: {
        id: "1900004702093",
        subCategories: [
          topic("spid", "Non riesco a entrare con SPID", "I can't log in with SPID"),
          topic("cie", "Non riesco a entrare con CIE", "I can't log in with CIE"),
          topic("codice_sblocco", "Codice di sblocco", "Unlock code")
        ]
      }
    },
    {
      ...topic("messaggi", "Messaggi", "Messages"),
      zendeskSubCategories: {
        id: "1900004702093",
        subCategories: [
          topic("non_ricevuti", "Non ricevo messaggi", "I get no messages"),
          topic("allegati", "Un allegato non si apre", "An attachment doesn't open")
        ]
      }
    },
    topic("pagamenti", "Pagamenti", "Payments"),
    topic("bonus", "Bonus & rimborsi", "Bonuses & refunds")
  ]
};

/** Who issues health certificates, but for the one who has no logo. */
const certificateIssuers: Readonly<Record<string, string>> = {
  "ministero-salute": "Ministero della Salute"
};

/** Whose logos the showcase of the design system shows; it names the bodies itself. */
const sampleBanks: Readonly<Record<string, string>> = {
  "03069": "Intesa Sanpaolo",
  "03124": "Banca di Prova",
  "08508": "Banco Esempio",
  "08509": "Cassa Esempio"
};
export const nameOfLateLogo = sampleBodies[0].name;

export const nameOfLogo = (folder: string, id: string) => {
  switch (folder) {
    case "abi":
      return banks.find(([abi]) => abi === id)?.[1] ?? sampleBanks[id];
    case "organizations":
      return [...sampleBodies, cultureMinistry].find(
        ({ fiscalCode }) => fiscalCode.replace(/^0+/, "") === id
      )?.name;
    case "eucovidcert":
      return certificateIssuers[id];
    default:
      return undefined;
  }
};

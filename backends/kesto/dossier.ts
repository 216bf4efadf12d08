/** What is to be signed: a garden that the town lends to its citizens. */
import type { Clause, QtspClause } from "@/features/kesto/api/records";
import type { Template } from "./documents";

const clause = (type: "REQUIRED" | "UNFAIR" | "OPTIONAL", title: string) => ({ type, title });

const town = "Comune di Montefiorito";
const provider = "Firma Sicura";

const contractText: ReadonlyArray<ReadonlyArray<string>> = [
  [
    "Il Comune di Montefiorito concede alla persona firmataria l'orto numero 27 di via dei Tigli, di 42 metri quadrati, per la durata di tre anni.",
    "Art. 1 - L'orto serve a coltivare ortaggi, fiori e piccoli frutti per uso proprio. I prodotti non si possono vendere; ciò che avanza si può donare alla mensa solidale di piazza Garibaldi.",
    "L'orto è affidato alla persona firmataria, che può farsi aiutare da familiari e amici. Non può cederlo ad altri, nemmeno per una stagione."
  ],
  [
    "Art. 2 - L'acqua è compresa. La si preleva dalle 6 alle 9 e dalle 19 alle 22, con l'annaffiatoio o con un impianto a goccia.",
    "Nei periodi di siccità il Comune può ridurre questi orari, e lo comunica con un cartello all'ingresso e con un messaggio in app."
  ],
  [
    "Art. 3 - Gli attrezzi comuni stanno nella casetta e vi tornano ogni sera, puliti.",
    "Chi trova un attrezzo rotto lo segnala all'ufficio Verde pubblico, che lo ripara o lo sostituisce entro quindici giorni."
  ],
  [
    "Art. 4 - Chi non coltiva per sei mesi rende l'orto al Comune, che lo assegna a chi segue in graduatoria.",
    "Malattia, gravidanza e cura di un familiare sospendono il termine: basta una comunicazione scritta."
  ],
  [
    "Art. 5 - Sono ammessi il compost e i concimi naturali, non i diserbanti.",
    "I rifiuti vegetali si raccolgono nelle compostiere in fondo al viale; quelli di altro genere si portano a casa."
  ],
  [
    "Art. 6 - Il contributo annuo è di 30,00 euro e si paga entro il 31 marzo, con l'avviso che arriva in app.",
    "Ne è esente chi ha un ISEE fino a 9.000 euro."
  ],
  [
    "Art. 7 - Il Comune può riprendere l'orto per lavori di pubblica utilità con un preavviso di soli trenta giorni, senza indennizzo.",
    "La persona firmataria può raccogliere ciò che è maturo, e ha la precedenza nell'assegnazione di un altro orto."
  ],
  [
    "Art. 8 - Chi vuole può entrare nel gruppo di scambio dei semi, che si riunisce il primo sabato del mese nella casetta degli attrezzi.",
    "Il Comune comunica al gruppo il nome e l'indirizzo e-mail di chi aderisce."
  ]
];

const rules = [
  "Ogni orto ha un vicino a cui chiedere consiglio. Chi arriva per primo la mattina apre il cancello, chi esce per ultimo lo chiude.",
  "Il silenzio si rispetta dalle 13 alle 15. Le macchine a motore si usano soltanto nei giorni feriali, dalle 9 alle 12.",
  "Le piante rampicanti non superano i due metri, e non fanno ombra agli orti vicini.",
  "I cani entrano al guinzaglio. I bambini sono benvenuti, accompagnati da una persona adulta.",
  "I vialetti restano liberi e puliti: ciascuno cura il tratto davanti al proprio orto."
];

const conditions = [
  "La firma elettronica qualificata ha lo stesso valore di quella fatta a mano. Il certificato che la accompagna vale per i soli documenti di questa richiesta.",
  "Prima di firmare, la persona richiedente legge i documenti per intero. Firma Sicura non ne conosce il contenuto, e non risponde di ciò che vi è scritto.",
  "I documenti firmati restano a disposizione per novanta giorni. Trascorso questo termine, se ne può chiedere copia all'ente che ha richiesto la firma."
];

export const templates = {
  contract: {
    from: town,
    title: "Concessione di un orto urbano",
    pages: contractText.length,
    text: page => contractText[page - 1] ?? [],
    formFields: [
      {
        clause: clause("REQUIRED", "Accetto la concessione"),
        name: "firma",
        page: 1,
        x: 50,
        y: 90
      },
      {
        clause: clause("UNFAIR", "Approvo l'articolo 7: ripresa con preavviso di trenta giorni"),
        name: "clausole.art7",
        isSplit: true,
        page: 7,
        x: 320,
        y: 420
      }
    ],
    placedFields: [
      { clause: clause("OPTIONAL", "Entro nel gruppo di scambio dei semi"), page: 8, x: 50, y: 500 }
    ]
  },
  rules: {
    from: town,
    title: "Regolamento degli orti",
    pages: 40,
    text: page => [{ heading: `Regola ${page}` }, rules[(page - 1) % rules.length] ?? ""]
  },
  deposit: {
    from: town,
    title: "Deposito delle chiavi",
    pages: 2,
    text: page =>
      page === 1
        ? ["Ricevo due chiavi del cancello e verso un deposito di 20,00 euro."]
        : [
            "Il deposito è reso insieme alle chiavi, entro dieci giorni dalla fine della concessione."
          ],
    placedFields: [
      { clause: clause("REQUIRED", "Ricevo le chiavi"), page: 1, x: 50, y: 560 },
      { clause: clause("OPTIONAL", "Rinuncio alla seconda chiave"), page: 2, x: 50, y: 560 }
    ]
  }
} as const satisfies Readonly<Record<string, Template>>;
export type TemplateName = keyof typeof templates;

/** One has the line break of another system, which counts for nothing in what is signed. */
export const clauses: ReadonlyArray<QtspClause> = [
  "Dichiaro di aver letto e di accettare le [condizioni del servizio di firma](@DOCUMENT_URL).",
  "Approvo in modo specifico gli articoli 4 (limiti di responsabilità)\r\ne 9 (durata del certificato).",
  "Chiedo l'emissione di un certificato qualificato\nvalido per questa sola firma."
].map(text => ({ text: text as QtspClause["text"] })); // none is empty

export const privacyText =
  "Continuando, confermo di aver letto l'[informativa sulla privacy](@PRIVACY_URL) di Firma Sicura.";

const conditionsOf = (page: number) => [{ heading: `Art. ${page}` }, conditions[page - 1] ?? ""];

/** What the provider shows, by the last part of its address. */
export const providerDocuments: Readonly<Record<string, Template>> = {
  condizioni: {
    from: provider,
    title: "Condizioni del servizio di firma",
    pages: 3,
    text: conditionsOf
  },
  privacy: {
    from: provider,
    title: "Informativa sulla privacy",
    pages: 1,
    text: () => [
      "Firma Sicura, prestatore di servizi fiduciari qualificato, tratta i dati di chi firma come titolare autonomo.",
      { heading: "Quali dati, e perché" },
      "Nome, cognome, codice fiscale e indirizzo e-mail servono a emettere il certificato e a consegnare i documenti firmati. Senza questi dati non è possibile firmare.",
      { heading: "Per quanto tempo" },
      "La legge chiede di conservare i dati della firma per venti anni. I documenti si cancellano dopo novanta giorni.",
      { heading: "I tuoi diritti" },
      "Puoi chiedere l'accesso ai dati, la loro rettifica e la limitazione del trattamento scrivendo a privacy@firma-sicura.example, e presentare reclamo al Garante per la protezione dei dati personali."
    ]
  }
};

/** The conditions, made out to whoever signs. */
export const filledConditions = (name: string, email: string): Template => ({
  from: provider,
  title: "Condizioni del servizio di firma",
  pages: 3,
  text: page =>
    page === 1
      ? [
          { heading: "Richiedente del certificato" },
          [
            ["Nome e cognome", name],
            ["E-mail", email]
          ],
          ...conditionsOf(page)
        ]
      : conditionsOf(page)
});

/** With the name in the fields that were signed, and a last page that tells of the signature. */
export const signedTemplate = (
  template: Template,
  name: string,
  clauses: ReadonlyArray<Clause>
): Template => ({
  ...template,
  signature: { name, clauses },
  pages: template.pages + 1,
  text: page =>
    page > template.pages
      ? [
          { heading: "Firma elettronica qualificata" },
          [
            ["Firmato da", name],
            ["Certificato di", provider]
          ]
        ]
      : template.text(page)
});

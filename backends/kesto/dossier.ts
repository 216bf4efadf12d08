/** What is to be signed: a garden that the town lends to its citizens. */
import type { QtspClause } from "@/features/kesto/api/records";
import type { Template } from "./documents";

const clause = (type: "REQUIRED" | "UNFAIR" | "OPTIONAL", title: string) => ({ type, title });

const contractText: ReadonlyArray<ReadonlyArray<string>> = [
  [
    "Il Comune di Montefiorito concede alla persona firmataria l'orto numero 27",
    "di via dei Tigli, di 42 metri quadrati, per la durata di tre anni.",
    "",
    "Art. 1 - L'orto serve a coltivare ortaggi, fiori e piccoli frutti per uso proprio."
  ],
  ["Art. 2 - L'acqua è compresa. La si preleva dalle 6 alle 9 e dalle 19 alle 22."],
  ["Art. 3 - Gli attrezzi comuni stanno nella casetta e vi tornano ogni sera."],
  ["Art. 4 - Chi non coltiva per sei mesi rende l'orto al Comune."],
  ["Art. 5 - Sono ammessi il compost e i concimi naturali, non i diserbanti."],
  ["Art. 6 - Il contributo annuo è di 30,00 euro e si paga entro il 31 marzo."],
  [
    "Art. 7 - Il Comune può riprendere l'orto per lavori di pubblica utilità",
    "con un preavviso di soli trenta giorni, senza indennizzo."
  ],
  ["Art. 8 - Chi vuole può entrare nel gruppo di scambio dei semi."]
];

export const templates = {
  contract: {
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
    title: "Regolamento degli orti",
    pages: 40,
    text: page => [
      `Regola ${page} - Ogni orto ha un vicino a cui chiedere consiglio.`,
      "Il silenzio si rispetta dalle 13 alle 15, anche dalle galline."
    ]
  },
  deposit: {
    title: "Deposito delle chiavi",
    pages: 2,
    text: page =>
      page === 1
        ? ["Ricevo due chiavi del cancello e verso un deposito di 20,00 euro."]
        : ["Il deposito è reso insieme alle chiavi."],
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

/** What the provider shows, by the last part of its address. */
export const providerDocuments: Readonly<Record<string, Template>> = {
  condizioni: {
    title: "Condizioni del servizio di firma",
    pages: 3,
    text: page => [`Art. ${page} - La firma ha lo stesso valore di quella fatta a mano.`]
  },
  privacy: {
    title: "Informativa sulla privacy",
    pages: 1,
    text: () => ["Firma Sicura conserva i dati della firma per venti anni."]
  }
};

/** The conditions, made out to whoever signs. */
export const filledConditions = (name: string, email: string): Template => ({
  title: "Condizioni del servizio di firma",
  pages: 3,
  text: page =>
    page === 1
      ? ["Richiedente del certificato:", name, email]
      : [`Art. ${page} - La firma ha lo stesso valore di quella fatta a mano.`]
});

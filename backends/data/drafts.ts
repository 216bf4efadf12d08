/** The messages that public bodies have written: the telling cases first, then what fills a mailbox. */
import { attachment, type Draft } from "./mailbox";
import { institutions, youthCardName, youthCardServiceId } from "./services";

const day = 86_400_000;

const registry = { from: institutions.montefiorito.name, office: "Servizi demografici" };
const registryEnd = [
  "Si rilascia in carta libera per gli usi consentiti dalla legge. Il certificato vale sei mesi, e non può essere presentato ad altre pubbliche amministrazioni né a gestori di pubblici servizi.",
  "L'ufficiale d'anagrafe\nSilvia Neri"
];

/** One of each case that the app treats in its own way. */
export const tellingDrafts: ReadonlyArray<Draft> = [
  {
    service: "tari-montefiorito",
    subject: "TARI: avviso di pagamento della prima rata",
    markdown:
      "Gentile contribuente,\n\nè disponibile l'avviso di pagamento della **prima rata** della tassa sui rifiuti.\n\n- Immobile: via dei Tigli 12\n- Superficie: 84 m²\n- Componenti del nucleo: 3\n\nPuoi pagare direttamente dall'app entro la scadenza indicata.",
    daysAgo: 0.1,
    dueInDays: 20,
    pay: { amount: 12450, reason: "TARI - prima rata - via dei Tigli 12" },
    isRead: false
  },
  {
    service: "fascicolo-valsole",
    subject: "Un nuovo referto è disponibile",
    markdown:
      "È disponibile un nuovo referto nel tuo fascicolo sanitario. Per motivi di riservatezza il contenuto viene mostrato solo dopo la tua conferma.",
    daysAgo: 2,
    isRead: false,
    hasRemoteContent: true,
    precondition: {
      when: "ONCE",
      title: "Questo messaggio contiene dati sanitari",
      markdown:
        "Aprilo solo se sei in un luogo riservato. Il referto **non sostituisce** il colloquio con il tuo medico."
    },
    thirdParty: {
      attachments: [
        attachment("referto", "Referto esami del sangue.pdf", {
          from: institutions.health.name,
          office: "Laboratorio analisi di Montefiorito",
          title: "Referto degli esami del sangue",
          content: [
            [
              ["Paziente", "Maria Rossi"],
              ["Richiesta di", "dott.ssa Elena Marchi, medico di famiglia"]
            ],
            { heading: "Esito" },
            [
              ["Globuli rossi", "4,6 milioni/µl (valori di riferimento 4,0 – 5,2)"],
              ["Globuli bianchi", "6,1 mila/µl (4,0 – 10,0)"],
              ["Emoglobina", "13,4 g/dl (12,0 – 16,0)"],
              ["Glicemia", "84 mg/dl (70 – 100)"],
              ["Colesterolo totale", "176 mg/dl (fino a 200)"],
              ["Creatinina", "0,8 mg/dl (0,5 – 1,1)"]
            ],
            "Tutti i valori rientrano in quelli di riferimento. Il referto va letto insieme al medico che ha richiesto gli esami.",
            "Il direttore del laboratorio\ndott. Paolo Serra"
          ]
        })
      ],
      details: {
        subject: "Referto degli esami del sangue",
        markdown:
          "Il referto degli **esami del sangue** eseguiti presso il laboratorio di Montefiorito è in allegato.\n\nPortalo con te alla prossima visita dal tuo medico di famiglia."
      }
    }
  },
  {
    service: "anagrafe-montefiorito",
    subject: "I certificati che hai chiesto sono pronti",
    markdown:
      "Trovi in allegato i due certificati che hai chiesto allo sportello. Hanno validità di **sei mesi** e non sono soggetti a imposta di bollo.",
    daysAgo: 3,
    isRead: false,
    thirdParty: {
      attachments: [
        attachment("residenza", "Certificato di residenza.pdf", {
          ...registry,
          title: "Certificato di residenza",
          content: [
            "L'ufficiale d'anagrafe, visti gli atti d'ufficio, certifica che",
            [
              ["Cognome e nome", "Rossi Maria"],
              ["Nata a", "Roma, il 12 aprile 1985"],
              ["Codice fiscale", "RSSMRA85D52H501P"]
            ],
            "è iscritta nell'anagrafe della popolazione residente di questo Comune, con abitazione in",
            [["Indirizzo", "via dei Tigli 12, interno 5"]],
            ...registryEnd
          ]
        }),
        attachment("famiglia", "Stato di famiglia 12/2026.pdf", {
          ...registry,
          title: "Certificato di stato di famiglia",
          content: [
            "L'ufficiale d'anagrafe, visti gli atti d'ufficio, certifica che la famiglia che abita in via dei Tigli 12 è così composta:",
            [
              ["Intestataria", "Rossi Maria, nata a Roma il 12 aprile 1985"],
              ["Coniuge", "Conti Davide, nato a Borgolago il 3 giugno 1983"],
              ["Figlia", "Conti Alice, nata a Montefiorito il 21 settembre 2015"]
            ],
            ...registryEnd
          ]
        })
      ]
    }
  },
  {
    service: "patente-veicoli",
    subject: "La tua patente scade tra due mesi",
    markdown:
      '---\nit:\n  cta_1:\n    text: "Vai al servizio"\n    action: "zelvoit://services/service-detail?serviceId=patente-veicoli"\n  cta_2:\n    text: "Come si rinnova"\n    action: "zelvohandledlink://https://www.registro-veicoli.example/rinnovo"\nen:\n  cta_1:\n    text: "Go to the service"\n    action: "zelvoit://services/service-detail?serviceId=patente-veicoli"\n  cta_2:\n    text: "How to renew"\n    action: "zelvohandledlink://https://www.registro-veicoli.example/rinnovo"\n---\nLa tua patente di categoria **B** scade tra due mesi.\n\nPer rinnovarla ti servono una visita medica, una fototessera e le ricevute dei versamenti.',
    daysAgo: 4,
    dueInDays: 60,
    isRead: false
  },
  {
    service: "anagrafe-montefiorito",
    subject: "L'orto 27 è tuo: firma la concessione",
    markdown:
      '---\nit:\n  cta_1:\n    text: "Leggi e firma"\n    action: "zelvoit://KESTO_MAIN?signatureRequestId=01J0SIGNATURE"\nen:\n  cta_1:\n    text: "Read and sign"\n    action: "zelvoit://KESTO_MAIN?signatureRequestId=01J0SIGNATURE"\n---\nLa tua domanda per un **orto urbano** è stata accolta. Leggi i tre documenti e firmali dall\'app: la firma ha valore legale.',
    daysAgo: 5
  },
  {
    service: "certificato-verde",
    subject: "La tua certificazione verde è disponibile",
    markdown:
      "La tua certificazione verde è pronta. Contiene un codice QR che ne permette la verifica, anche senza connessione, in tutti i Paesi dell'Unione europea.",
    daysAgo: 6,
    tag: "EU_COVID_CERT",
    certificateCode: "7d0c1f6a52e84b1f9a3e"
  },
  {
    service: "korvel-attivazione",
    subject: "Attiva le notifiche a valore legale",
    markdown:
      '---\nit:\n  cta_1:\n    text: "Attiva le notifiche"\n    action: "zelvoit://services/service-detail?serviceId=korvel-notifiche&activate=true"\nen:\n  cta_1:\n    text: "Activate the notifications"\n    action: "zelvoit://services/service-detail?serviceId=korvel-notifiche&activate=true"\n---\nDa oggi puoi ricevere in app le **comunicazioni a valore legale** degli enti: niente più code per ritirare la raccomandata, e costi di notifica più bassi.',
    daysAgo: 7
  },
  {
    service: "bollo-valsole",
    subject: "Bollo auto scaduto: puoi ancora regolarizzare",
    markdown:
      "Il termine per il pagamento della tassa automobilistica del veicolo **FX 482 LD** è scaduto. L'avviso non è più pagabile: chiedine uno nuovo, con sanzione ridotta, al servizio tributi.",
    daysAgo: 8,
    dueInDays: -10,
    pay: {
      amount: 19812,
      reason: "Tassa automobilistica FX482LD",
      refusal: "PAA_PAGAMENTO_SCADUTO",
      invalidAfterDueDate: true
    }
  },
  {
    service: "cup-valsole-nord",
    subject: "Ticket per la visita oculistica",
    markdown:
      "Il ticket per la visita oculistica del poliambulatorio di Borgolago si paga **prima** della visita. Porta con te la ricevuta e la ricetta del medico.",
    daysAgo: 12,
    dueInDays: 8,
    pay: {
      amount: 3615,
      reason: "Ticket visita oculistica",
      refusal: "PAA_PAGAMENTO_DUPLICATO"
    }
  },
  {
    service: "estratto-contributivo",
    subject: "Il tuo estratto conto è stato aggiornato",
    markdown:
      '---\nit:\n  cta_1:\n    text: "Accedi senza altre credenziali"\n    action: "zelvosso://https://www.istituto-previdenza.example/accesso"\nen:\n  cta_1:\n    text: "Sign in without further credentials"\n    action: "zelvosso://https://www.istituto-previdenza.example/accesso"\n---\n# Estratto conto contributivo\n\nAbbiamo registrato i contributi dell\'ultimo trimestre.\n\n1. Apri l\'[area personale](https://www.istituto-previdenza.example/area-personale)\n2. Controlla i periodi, ad esempio dal [servizio in app](zelvoit://services/service-detail?serviceId=estratto-contributivo)\n3. Se manca qualcosa, scrivici o telefona: trovi i contatti in fondo\n\n*I dati hanno valore informativo e non certificativo.*',
    daysAgo: 15
  },
  {
    service: "biblioteca-montefiorito",
    subject: "Il libro che hai prenotato è arrivato",
    markdown:
      "Puoi ritirare **Le città invisibili** in biblioteca entro sette giorni, dal martedì al sabato, dalle 9 alle 19. Porta con te la tessera.",
    daysAgo: 16,
    isRead: false
  }
];

const months = [
  "gennaio",
  "febbraio",
  "marzo",
  "aprile",
  "maggio",
  "giugno",
  "luglio",
  "agosto",
  "settembre",
  "ottobre",
  "novembre",
  "dicembre"
];

const monthly: ReadonlyArray<(month: string, index: number) => Omit<Draft, "daysAgo">> = [
  (month, index) => ({
    service: "bolletta-acqua",
    subject: `Bolletta dell'acqua di ${month}`,
    markdown: `È disponibile la bolletta di **${month}**. Il consumo del periodo è di ${11 + (index % 5)} m³, in linea con quello dello stesso mese dell'anno scorso.`,
    pay: {
      amount: 2890 + index * 137,
      reason: `Servizio idrico - ${month}`,
      refusal: "PPT_PAGAMENTO_DUPLICATO"
    }
  }),
  month => ({
    service: "mensa-calvino",
    subject: `Menù della mensa di ${month}`,
    markdown: `Il menù della mensa scolastica di **${month}** è stato pubblicato. Per diete speciali e allergie rivolgiti alla segreteria entro il giorno 5 del mese.`
  }),
  month => ({
    service: "biblioteca-montefiorito",
    subject: `Gli appuntamenti di ${month} in biblioteca`,
    markdown: `Letture ad alta voce, laboratori per bambini e il gruppo di lettura del giovedì: il programma di **${month}** è online e tutti gli appuntamenti sono gratuiti.`
  })
];

/** As many everyday messages as asked for, going back in time, so many days apart. */
export const everydayDrafts = (
  count: number,
  now: number,
  since: number,
  apart = 9
): ReadonlyArray<Draft> =>
  Array.from({ length: count }, (_, index) => {
    const daysAgo = since + index * apart;
    const month = months[new Date(now - daysAgo * day).getMonth()] ?? "";
    const write = monthly[index % monthly.length] ?? monthly[0];
    if (write === undefined) {
      throw new Error("There is nothing to write");
    }
    return { ...write(month, index), daysAgo };
  });

export const welcomeDrafts: ReadonlyArray<Draft> = [
  {
    service: "carta-giovani",
    subject: `Scopri la ${youthCardName}`,
    markdown: `---\nit:\n  cta_1:\n    text: "Vai al servizio"\n    action: "zelvoit://services/service-detail?serviceId=${youthCardServiceId}"\nen:\n  cta_1:\n    text: "Go to the service"\n    action: "zelvoit://services/service-detail?serviceId=${youthCardServiceId}"\n---\nSe hai tra i 18 e i 35 anni puoi attivare la **${youthCardName}**: sconti su libri, viaggi, sport e formazione, direttamente dall'app.`,
    daysAgo: 0.01,
    isRead: false
  },
  {
    service: "anagrafe-montefiorito",
    subject: "La tua carta d'identità scade tra tre mesi",
    markdown:
      "Prenota per tempo un appuntamento allo sportello di Piazza Garibaldi 1. Porta una fototessera recente e il documento in scadenza.",
    daysAgo: 0.02,
    dueInDays: 90,
    isRead: false
  }
];

/** Legal notifications as public bodies write them: one of each case that the app treats in its own way. */
import { attachment, type Draft, type Notice, serviceOf } from "../data/mailbox";
import { noticeNumber } from "../lib/ids";

const day = 86_400_000;
const iun = "XKRW-NTPD-HLQY-202601-V-1";

interface Person {
  fiscalCode: string;
  name: string;
}
const someoneElse: Person = { fiscalCode: "VRDPLA80A41H501X", name: "Paola Verdi" };

interface NoticeToPay {
  /** why it can't be paid: a `detail_v2` of the payment platform */
  refusal?: string;
  isOfSomeoneElse?: boolean;
}
const payable: NoticeToPay = {};
const paid: NoticeToPay = { refusal: "PPT_PAGAMENTO_DUPLICATO" };
const expired: NoticeToPay = { refusal: "PAA_PAGAMENTO_SCADUTO" };
const ongoing: NoticeToPay = { refusal: "PAA_PAGAMENTO_IN_CORSO" };
const revoked: NoticeToPay = { refusal: "PAA_PAGAMENTO_ANNULLATO" };
const ofSomeoneElse: NoticeToPay = { isOfSomeoneElse: true };

interface Case {
  subject: string;
  notices?: ReadonlyArray<NoticeToPay>;
  f24Forms?: ReadonlyArray<string>;
  /** the latest last */
  statuses?: ReadonlyArray<string>;
  /** laid over the notification's own details */
  details?: Readonly<Record<string, unknown>>;
}

export const cases = {
  "One notice, one F24": {
    subject: "Verbale di accertamento V/4471",
    notices: [payable],
    f24Forms: ["Modello F24"]
  },
  "Three notices, one of someone else": {
    subject: "Avviso di accertamento IMU 2024",
    notices: [payable, ofSomeoneElse, payable]
  },
  "Seven notices, one of someone else": {
    subject: "Rateizzazione della sanzione V/3906",
    notices: [payable, paid, expired, ofSomeoneElse, ongoing, payable, revoked]
  },
  "No notice": { subject: "Comunicazione di avvio del procedimento" },
  "Two F24 forms": {
    subject: "Avviso di liquidazione del registro",
    f24Forms: ["Modello F24, prima rata", "Modello F24, seconda rata"]
  },
  "Cancelled, one notice paid": {
    subject: "Verbale di accertamento V/4102",
    notices: [paid, revoked],
    f24Forms: ["Modello F24"],
    statuses: ["ACCEPTED", "DELIVERING", "DELIVERED", "CANCELLED"],
    details: { isCancelled: true }
  },
  "Ten states": {
    subject: "Ordinanza di ingiunzione 118/2026",
    notices: [paid],
    statuses: [
      "IN_VALIDATION",
      "REFUSED",
      "CANCELLED",
      "ACCEPTED",
      "DELIVERING",
      "UNREACHABLE",
      "DELIVERED",
      "EFFECTIVE_DATE",
      "VIEWED",
      "PAID"
    ]
  },
  Unreadable: { subject: "Verbale senza codice", details: { iun: undefined } }
} as const satisfies Readonly<Record<string, Case>>;
export type CaseName = keyof typeof cases;

const reached = (status: string, since: number) => ({
  status,
  activeFrom: new Date(since).toISOString(),
  relatedTimelineElements: [`${status.toLowerCase()}_0`]
});

/** The message, and the notices that it asks for; `firstSerial` tells them from those of others. */
export const korvelNotification = (
  name: CaseName,
  citizen: Person,
  now: number,
  firstSerial: number
): { draft: Draft; notices: ReadonlyArray<Notice> } => {
  const {
    subject,
    notices = [],
    f24Forms = [],
    statuses = ["ACCEPTED", "DELIVERING", "DELIVERED"],
    details
  }: Case = cases[name];
  const creditor = serviceOf("multe-montefiorito").institution;
  const toPay = notices.map(({ refusal, isOfSomeoneElse }, index) => {
    const number = noticeNumber("02", firstSerial + index);
    return {
      addressee: isOfSomeoneElse ? someoneElse : citizen,
      notice: {
        rptId: creditor.fiscalCode + number,
        number,
        payeeFiscalCode: creditor.fiscalCode,
        payeeName: creditor.name,
        amount: 8733 + index * 1250,
        reason: `${subject} - avviso ${index + 1}`,
        dueDate: new Date(now + 12 * day).toISOString().slice(0, 10),
        refusal
      }
    };
  });
  const recipients = toPay.map(({ addressee, notice }) => ({
    recipientType: "PF",
    taxId: addressee.fiscalCode,
    denomination: addressee.name,
    payment: { noticeCode: notice.number, creditorTaxId: notice.payeeFiscalCode }
  }));
  const history = statuses.map((status, index) =>
    reached(status, now - (statuses.length - index) * day)
  );
  const withoutPayment = {
    recipientType: "PF",
    taxId: citizen.fiscalCode,
    denomination: citizen.name
  };
  return {
    notices: toPay.map(({ notice }) => notice),
    draft: {
      service: "korvel-notifiche",
      subject: "Hai ricevuto una comunicazione a valore legale",
      markdown:
        "Ciao,\n\nhai ricevuto una **comunicazione a valore legale** da parte del Comune di Montefiorito.\n\nAprendola qui, la notifica si considera ricevuta e non ti arriverà la raccomandata.",
      daysAgo: 0,
      tag: "KORVEL",
      isRead: false,
      precondition: {
        when: "ONCE",
        title: "Stai per aprire una comunicazione a valore legale",
        markdown:
          "Se la apri, la comunicazione risulterà **legalmente notificata** a te.\n\nDa quel momento decorrono i termini, ad esempio quelli per un eventuale ricorso."
      },
      thirdParty: {
        attachments: [
          attachment(
            "atto",
            `${subject.replaceAll("/", "-")}.pdf`,
            {
              from: creditor.name,
              office: "Polizia locale - Ufficio verbali",
              title: subject,
              content: [
                [
                  ["Destinatario", citizen.name],
                  ["Codice fiscale", citizen.fiscalCode],
                  ["Numero della notifica", iun]
                ],
                "Si notifica l'atto indicato in oggetto, del quale questa è copia conforme all'originale informatico.",
                "La notifica si considera avvenuta quando il destinatario apre la comunicazione, e in ogni caso sette giorni dopo il suo arrivo.",
                { heading: "Come opporsi" },
                "Entro trenta giorni dalla notifica è possibile ricorrere al Giudice di pace, o entro sessanta giorni al Prefetto. Il ricorso non è più ammesso dopo il pagamento.",
                "Il responsabile del procedimento\nGiorgio Fontana"
              ]
            },
            "DOCUMENT"
          ),
          ...f24Forms.map((form, index) =>
            attachment(
              `f24-${index + 1}`,
              `${form}.pdf`,
              {
                from: "Agenzia Nazionale dei Tributi",
                office: "Modello di pagamento unificato F24",
                title: form,
                content: [
                  { heading: "Contribuente" },
                  [
                    ["Codice fiscale", citizen.fiscalCode],
                    ["Cognome e nome", citizen.name]
                  ],
                  { heading: "Sezione enti locali" },
                  [
                    ["Codice ente", "M000"],
                    ["Codice tributo", "3958"],
                    ["Anno di riferimento", "2025"],
                    ["Importo a debito", "87,33 €"]
                  ],
                  "Si paga in banca, alla posta o con i servizi telematici dell'Agenzia."
                ]
              },
              "F24"
            )
          )
        ],
        details: {
          subject,
          iun,
          abstract: "Atto del Comune di Montefiorito, notificato attraverso Korvel.",
          senderDenomination: "Comune di Montefiorito",
          isCancelled: false,
          recipients: recipients.length > 0 ? recipients : [withoutPayment],
          // read anew each time, since notices are paid meanwhile
          get completedPayments() {
            return toPay.flatMap(({ notice }) =>
              notice.refusal === paid.refusal ? notice.number : []
            );
          },
          notificationStatusHistory: history,
          ...details
        },
        open: () => {
          if (history.at(-1)?.status === "DELIVERED") {
            history.push(reached("VIEWED", Date.now()));
          }
        }
      }
    }
  };
};

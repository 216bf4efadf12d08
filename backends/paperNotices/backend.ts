/** Payment notices as they lie on a table: pictures of their codes, and letters that hold them. */
import { type Context, Hono } from "hono";
import { mariaRossi } from "../data/citizens";
import type { Notice } from "../data/mailbox";
import type { Ground } from "../ground";
import { euro } from "../lib/amounts";
import { problem } from "../lib/http";
import { button, choice, link, onTop } from "../lib/panel";
import { pdfOfPages, type Sheet } from "../lib/pdf";
import { inFours, writtenDay } from "../lib/written";
import { draw, isKind, type Kind, kinds } from "./codes";

const prefix = "/paper-notices";

const letter = async (notice: Notice, kind: Kind): Promise<Sheet> => ({
  from: notice.payeeName,
  title: "Avviso di pagamento",
  content: [
    notice.reason,
    [
      ["Importo", `${euro(notice.amount)} €`],
      ...(notice.dueDate === undefined
        ? []
        : [["Da pagare entro il", writtenDay(notice.dueDate)] as const]),
      ["Codice avviso", inFours(notice.number)],
      ["Codice fiscale dell'ente", notice.payeeFiscalCode]
    ],
    { heading: "Dove pagare" },
    "Con Zelvo, sul sito o allo sportello della tua banca, negli uffici postali, dal tabaccaio e al supermercato che espongono il marchio Tallix.",
    {
      code: (await draw(notice, kind)).squares,
      note: "Inquadra il codice con l'app, o mostralo a chi riceve il pagamento.\nL'importo può cambiare, se nel frattempo si aggiungono sanzioni o interessi."
    }
  ]
});

const conditions = (page: number): Sheet => ({
  from: "Comune di Montefiorito",
  office: "Ufficio Tributi",
  title: `Condizioni generali, parte ${page}`,
  content: [
    "Il tributo è dovuto da chi possiede o occupa locali e aree nel territorio comunale. Le riduzioni vanno chieste entro il 30 giugno, e valgono dall'anno in cui ricorrono le condizioni.",
    "Chi paga in ritardo può regolarizzare da sé la propria posizione, con una sanzione ridotta e gli interessi legali."
  ]
});

/** pages of the long letter: the chosen notice stands on its third, another one on its last but two */
const longLetter = 40;

export const paperNotices = ({ state, control, remember }: Ground) => {
  const chosen = remember(() => ({ rptId: "", kind: "qr" as Kind }));

  /** Those of the citizen's messages, the latest first, then those that came by post. */
  const noticesAtHand = () => {
    const citizen = control.lastCitizen() ?? state.citizens.get(mariaRossi);
    const messages = citizen?.messages ?? [];
    return [
      ...messages
        .toSorted((one, other) => (one.id < other.id ? 1 : -1))
        .flatMap(({ payment }) => payment?.notice ?? []),
      ...state.paperNotices
    ];
  };

  const found = (c: Context) => {
    const kind = c.req.param("kind") ?? "";
    const notice = state.notices.get(c.req.param("rptId") ?? "");
    return notice && isKind(kind) ? { notice, kind } : undefined;
  };
  const notFound = (c: Context) =>
    problem(c, 404, "Not Found", { detail: "There is no such notice" });
  const document = (c: Context, content: Uint8Array<ArrayBuffer>) =>
    c.body(content, 200, { "content-type": "application/pdf" });

  const routes = new Hono()
    .get("/:rptId/:kind/code.png", async c => {
      const asked = found(c);
      return asked === undefined
        ? notFound(c)
        : c.body((await draw(asked.notice, asked.kind)).picture, 200, {
            "content-type": "image/png"
          });
    })
    .get("/:rptId/:kind/letter.pdf", async c => {
      const asked = found(c);
      return asked === undefined
        ? notFound(c)
        : document(c, pdfOfPages([await letter(asked.notice, asked.kind)]));
    })
    .get("/:rptId/:kind/long-letter.pdf", async c => {
      const asked = found(c);
      if (asked === undefined) {
        return notFound(c);
      }
      const other = state.paperNotices.find(notice => notice !== asked.notice) ?? asked.notice;
      const letters = await Promise.all(
        [asked.notice, other].map(notice => letter(notice, asked.kind))
      );
      const length = Number(c.req.query("pages")) || longLetter;
      const pages = Array.from(
        { length },
        (_, index) => letters[[2, length - 3].indexOf(index)] ?? conditions(index + 1)
      );
      return document(c, pdfOfPages(pages));
    });

  return {
    prefix,
    routes,
    panel: () => {
      const atHand = noticesAtHand();
      const rptId = atHand.some(notice => notice.rptId === chosen.rptId)
        ? chosen.rptId
        : (atHand[0]?.rptId ?? "");
      const here = `${prefix}/${rptId}/${chosen.kind}`;
      return {
        title: "Payment notices",
        controls: [
          choice(
            "Notice",
            rptId,
            Object.fromEntries(
              atHand.map(notice => [notice.rptId, `${euro(notice.amount)} € · ${notice.reason}`])
            ),
            value => {
              chosen.rptId = value;
            }
          ),
          choice(
            "Code",
            chosen.kind,
            { qr: kinds.qr.title, datamatrix: kinds.datamatrix.title },
            kind => {
              chosen.kind = kind;
            }
          ),
          link("Picture of the code", `${here}/code.png`),
          link("Letter as PDF", `${here}/letter.pdf`),
          link("Letter of 40 pages", `${here}/long-letter.pdf`),
          onTop(
            button("Deliver a notice to pay", () => {
              const message = control.deliver(
                {
                  service: "tari-montefiorito",
                  subject: "TARI: avviso di pagamento della seconda rata",
                  markdown:
                    "È disponibile l'avviso di pagamento della **seconda rata** della tassa sui rifiuti. Puoi pagare direttamente dall'app entro la scadenza indicata.",
                  dueInDays: 30,
                  pay: { amount: 6140, reason: "TARI - seconda rata" }
                },
                control.lastCitizen()?.profile.fiscal_code
              );
              chosen.rptId = message.payment?.notice.rptId ?? chosen.rptId;
              return control.announce(message);
            })
          )
        ]
      };
    }
  };
};

/** What was paid: the list by pages, single receipts, and their documents. */
import { type Context, Hono } from "hono";
import {
  AppInfo,
  NoticeDetailResponse,
  NoticeListWrapResponse,
  PaymentMethodEnum
} from "@/features/payments/api/receipts/records";
import type { Ground } from "../ground";
import { euro } from "../lib/amounts";
import { answer } from "../lib/answer";
import { problem } from "../lib/http";
import { type Block, pdfOfPages } from "../lib/pdf";
import { inFours, writtenDay } from "../lib/written";
import { type OnPlatform, onPlatform } from "./platformSession";
import type { Receipt } from "./receiptList";
import type { PaymentsState } from "./state";

const amountOf = ({ notices }: Receipt) => notices.reduce((sum, { amount }) => sum + amount, 0);
const totalOf = (receipt: Receipt) => amountOf(receipt) + (receipt.fee ?? 0);

const nameOf = ({ state }: Ground, fiscalCode: string) => {
  const profile = state.citizens.get(fiscalCode)?.profile;
  return profile && `${profile.name} ${profile.family_name}`;
};

const listed = (receipt: Receipt, fiscalCode: string) => ({
  eventId: receipt.id,
  payeeName: receipt.notices[0]?.payeeName,
  payeeTaxCode: receipt.notices[0]?.payeeFiscalCode ?? "",
  amount: euro(totalOf(receipt)),
  noticeDate: receipt.paidAt,
  isCart: receipt.notices.length > 1,
  isPayer: receipt.payer === fiscalCode,
  isDebtor: receipt.debtor === fiscalCode
});

const detailed = (ground: Ground, receipt: Receipt) => ({
  infoNotice: {
    eventId: receipt.id,
    authCode: receipt.id.slice(0, 6),
    rrn: receipt.id.slice(-12),
    noticeDate: receipt.paidAt,
    pspName: receipt.pspName,
    walletInfo: receipt.paidWith,
    paymentMethod:
      receipt.paidWith && PaymentMethodEnum["brand" in receipt.paidWith ? "CP" : "PPAL"],
    payer: { taxCode: receipt.payer, name: nameOf(ground, receipt.payer) },
    amount: euro(amountOf(receipt)),
    fee: receipt.fee === undefined ? undefined : euro(receipt.fee),
    origin: receipt.origin
  },
  carts: receipt.notices.map(notice => ({
    subject: notice.reason,
    amount: euro(notice.amount),
    payee: { taxCode: notice.payeeFiscalCode, name: notice.payeeName },
    debtor: { taxCode: receipt.debtor, name: nameOf(ground, receipt.debtor) },
    refNumberValue: notice.number,
    refNumberType: "codiceAvviso"
  }))
});

const totalsOf = (receipt: Receipt): ReadonlyArray<Block> => [
  [
    ["Commissione", receipt.fee === undefined ? "non nota" : `${euro(receipt.fee)} €`],
    ["Totale", `${euro(totalOf(receipt))} €`]
  ],
  "Questa ricevuta libera dal debito nei confronti dell'ente: conservala."
];

/** Each notice has a page. */
const documentOf = (receipt: Receipt) =>
  pdfOfPages(
    receipt.notices.map((notice, index, { length }) => ({
      from: "Tallix",
      office: "La piattaforma dei pagamenti alla Pubblica Amministrazione",
      title: "Ricevuta di pagamento",
      content: [
        [
          ["Pagato il", writtenDay(receipt.paidAt)],
          ["Tramite", receipt.pspName],
          ["Identificativo", receipt.id]
        ],
        { heading: notice.payeeName },
        [
          ["Oggetto", notice.reason],
          ["Codice avviso", inFours(notice.number)],
          ["Codice fiscale dell'ente", notice.payeeFiscalCode],
          ["Importo", `${euro(notice.amount)} €`]
        ],
        ...(index < length - 1 ? [] : totalsOf(receipt))
      ]
    }))
  );

const tokenHeader = "x-continuation-token";
const defaultSize = 10;

export const receiptRoutes = (ground: Ground, own: PaymentsState) => {
  const receiptsOf = (fiscalCode: string) =>
    (own.receipts.get(fiscalCode) ?? []).filter(({ isHidden }) => !isHidden);
  const find = (c: Context<OnPlatform>) =>
    receiptsOf(c.get("fiscalCode")).find(({ id }) => id === c.req.param("id"));
  const notFound = (c: Context) =>
    problem(c, 404, "Not Found", { detail: "There is no such receipt" });

  return new Hono<OnPlatform>()
    .use(onPlatform(own))
    .get("/info", c => answer(c, AppInfo, { name: "receipts", environment: "local" }))
    .get("/paids", c => {
      const fiscalCode = c.get("fiscalCode");
      const all = receiptsOf(fiscalCode);
      if (all.length === 0) {
        return problem(c, 404, "Not Found", { detail: "Nothing was paid yet" });
      }
      const size = Number(c.req.query("size") ?? defaultSize);
      const last = c.req.header(tokenHeader);
      // it names a receipt, not a place in the list, since new receipts must not shift the pages
      const start = last === undefined ? 0 : all.findIndex(({ id }) => id === last) + 1;
      if (!Number.isInteger(size) || size < 1 || (last !== undefined && start === 0)) {
        return problem(c, 500, "Unreadable size or continuation token");
      }
      const page = all.slice(start, start + size);
      const end = page.at(-1);
      if (end !== undefined && end !== all.at(-1)) {
        c.header(tokenHeader, end.id);
      }
      return answer(c, NoticeListWrapResponse, {
        notices: page.map(receipt => listed(receipt, fiscalCode))
      });
    })
    .get("/paids/:id", c => {
      const receipt = find(c);
      return receipt === undefined
        ? notFound(c)
        : answer(c, NoticeDetailResponse, detailed(ground, receipt));
    })
    .get("/paids/:id/pdf", c => {
      const receipt = find(c);
      if (receipt === undefined) {
        return notFound(c);
      }
      if (!receipt.hasDocument) {
        return problem(c, 422, "Unprocessable Content", { detail: "The document can't be made" });
      }
      return c.body(documentOf(receipt), 200, {
        "content-type": "application/pdf",
        "content-disposition": `attachment; filename="ricevuta-${receipt.paidAt.slice(0, 10)}.pdf"`
      });
    })
    .post("/paids/:id/disable", c => {
      const receipt = find(c);
      if (receipt === undefined) {
        return notFound(c);
      }
      receipt.isHidden = true;
      return c.json({});
    });
};

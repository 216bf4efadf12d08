/** What a citizen has paid: one receipt of each kind that the app treats in its own way, and many plain ones. */
import { randomUUID } from "node:crypto";
import { institutions as allInstitutions } from "../data/catalogue";
import type { Notice } from "../data/mailbox";
import { institutions } from "../data/services";
import { noticeNumber } from "../lib/ids";

type PaidNotice = Pick<Notice, "number" | "payeeFiscalCode" | "payeeName" | "amount" | "reason">;

export interface Receipt {
  id: string;
  paidAt: string;
  notices: ReadonlyArray<PaidNotice>;
  /** in euro cents; missing when the provider didn't tell */
  fee?: number;
  pspName: string;
  /** "PM" for what the former payment system has handed over */
  origin: "INTERNAL" | "PM";
  paidWith?: { brand: string; blurredNumber: string } | { maskedEmail: string };
  payer: string;
  debtor: string;
  /** whether its document can be made */
  hasDocument: boolean;
  isHidden: boolean;
}

export const createReceipt = (
  citizen: string,
  notices: ReadonlyArray<PaidNotice>,
  more: Partial<Receipt> = {}
): Receipt => ({
  id: randomUUID(),
  paidAt: new Date().toISOString(),
  notices,
  fee: 110,
  pspName: "Banca di Valsole",
  origin: "INTERNAL",
  payer: citizen,
  debtor: citizen,
  hasDocument: true,
  isHidden: false,
  ...more
});

const day = 86_400_000;
const someoneElse = "VRDPLA80A41H501X";
const visa = { brand: "VISA", blurredNumber: "1234" };

const payees = Object.values(institutions);
const withoutLogo = allInstitutions.find(({ hasLogo }) => hasLogo === false) ?? payees[0];

const notice = (
  serial: number,
  {
    reason = `Servizi del periodo ${serial}`,
    amount = 2500 + serial * 190,
    payee = payees[serial % payees.length]
  } = {}
): PaidNotice => ({
  number: noticeNumber("04", serial),
  payeeFiscalCode: payee?.fiscalCode ?? "",
  payeeName: payee?.name ?? "",
  amount,
  reason
});

const total = 23;

export const createReceipts = (citizen: string, now = Date.now()): Receipt[] => {
  const telling: ReadonlyArray<Partial<Receipt>> = [
    { paidWith: visa },
    {
      notices: [1, 2, 3].map(rate =>
        notice(100 + rate, {
          reason: `Mensa scolastica, rata ${rate}`,
          payee: institutions.school
        })
      )
    },
    {
      notices: [notice(110, { reason: "Ticket sanitario", payee: institutions.health })],
      fee: undefined
    },
    {
      notices: [
        notice(111, { reason: "Rinnovo della carta d'identità", payee: institutions.montefiorito })
      ],
      hasDocument: false
    },
    { notices: [notice(112, { reason: "Passo carrabile", payee: withoutLogo })] },
    {
      notices: [
        notice(113, {
          reason: "Imposta di registro",
          amount: 123_456,
          payee: institutions.taxes
        })
      ]
    },
    { paidWith: { maskedEmail: "m***i@p***a.example" } },
    { payer: someoneElse },
    { debtor: someoneElse },
    {
      notices: [notice(114, { reason: "Bollo auto", payee: institutions.valsole })],
      origin: "PM"
    }
  ];
  return Array.from({ length: total }, (_, index) =>
    createReceipt(citizen, [notice(index + 1)], {
      paidAt: new Date(now - (index + 1) * 11 * day).toISOString(),
      ...telling[index]
    })
  );
};

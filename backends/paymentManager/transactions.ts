/** What a citizen paid before there were receipts, and through whom. */
import type { OutputOf } from "io-ts";
import type { Psp, Transaction } from "@/features/paymentManager/api/records";
import type { Notice } from "../data/mailbox";
import { institutions } from "../data/services";
import { noticeNumber } from "../lib/ids";

type SentTransaction = OutputOf<typeof Transaction>;

const euros = (amount: number) => ({ amount, currency: "EUR", decimalDigits: 2 });

export const providers: ReadonlyArray<OutputOf<typeof Psp>> = [
  "Banca di Valsole",
  "Cassa Montefiorito",
  "Istituto di pagamento del Lago"
].map((businessName, index) => ({
  id: 40 + index,
  logoPSP: "",
  fixedCost: euros(100 + 20 * index),
  businessName,
  lingua: "IT"
}));
/** the provider that nobody knows any more */
const forgotten = 99;

const confirmed = { idStatus: 8, statusMessage: "Confermato" };
const failed = { idStatus: 4, statusMessage: "Errore" };
const refused = { idStatus: 8, statusMessage: "rifiutato" };

/** `number` tells it from others that were paid since. */
export const createTransaction = (
  { amount, payeeName, reason }: Notice,
  {
    fee,
    idPsp,
    idWallet,
    number
  }: Record<"fee" | "idWallet" | "number", number> & { idPsp?: number }
): SentTransaction => ({
  id: 7_200_000 + number,
  idPayment: 8_300_000 + number,
  idWallet,
  created: new Date().toISOString(),
  description: reason,
  merchant: payeeName,
  amount: euros(amount),
  fee: euros(fee),
  grandTotal: euros(amount + fee),
  idPsp,
  ...confirmed
});

const payees = Object.values(institutions);
const day = 86_400_000;
const newest = Date.parse("2024-11-28T17:42:09Z");
const total = 34;

const structured = (serial: number, text = "") => `/RFB/${noticeNumber("02", serial)}/25.00${text}`;

export const createTransactions = (): ReadonlyArray<SentTransaction> => {
  const telling: ReadonlyArray<Partial<SentTransaction>> = [
    { description: structured(1, "/TXT/Mensa scolastica, ottobre") },
    { description: structured(2) },
    { ...failed, description: "Pagamento fallito" },
    { ...refused, description: "Pagamento rifiutato" },
    { description: "Imposta di registro", idPsp: forgotten },
    { description: "Diritti di segreteria", fee: undefined, idPsp: undefined },
    { ...failed, accountingStatus: 1, description: "Contabilizzato più tardi" }
  ];
  return Array.from({ length: total }, (_, index) => {
    const amount = 1850 + index * 315;
    const { id = 40, fixedCost = euros(100) } = providers[index % providers.length] ?? {};
    const told = { fee: fixedCost, ...telling[index] };
    return {
      id: 7_100_000 + total - index,
      idPayment: 8_200_000 + total - index,
      idWallet: 31,
      created: new Date(newest - index * 17 * day).toISOString(),
      description: `Servizi del periodo ${total - index}`,
      merchant: payees[index % payees.length]?.name ?? "",
      amount: euros(amount),
      grandTotal: euros(amount + (told.fee?.amount ?? 0)),
      idPsp: id,
      ...confirmed,
      ...told
    };
  });
};

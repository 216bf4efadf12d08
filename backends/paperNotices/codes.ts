/** The codes printed on payment notices. */
import type { Notice } from "../data/mailbox";
import { printedCode } from "../lib/printedCode";

const qrText = ({ number, payeeFiscalCode, amount }: Notice) =>
  ["TALLIX", "002", number, payeeFiscalCode, amount].join("|");

/** Fields of fixed length, each after its own number. The payer is always the same, whoever has logged in. */
const postalText = ({ number, payeeFiscalCode, payeeName, reason, amount }: Notice) =>
  [
    "codfase=NBPA;",
    `18${number}`,
    "12000010203040",
    `10${String(amount).padStart(10, "0")}`,
    "3896",
    `1P1${payeeFiscalCode}`,
    "RSSMRA85D52H501P",
    payeeName.slice(0, 40).padEnd(40),
    reason.slice(0, 110).padEnd(110),
    "".padEnd(12),
    "A"
  ].join("");

export const kinds = {
  qr: { title: "QR code", format: "QRCode", textOf: qrText },
  datamatrix: { title: "Postal Data Matrix", format: "DataMatrix", textOf: postalText }
} as const;
export type Kind = keyof typeof kinds;

export const isKind = (text: string): text is Kind => Object.hasOwn(kinds, text);

export const draw = (notice: Notice, kind: Kind) => {
  const { format, textOf } = kinds[kind];
  return printedCode(textOf(notice), format);
};

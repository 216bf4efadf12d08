/** What the payment platform remembers, and how a payment goes on. */
import { randomUUID } from "node:crypto";
import { mariaRossi } from "../data/citizens";
import type { Notice } from "../data/mailbox";
import type { offers } from "./catalogue";
import { createReceipts, type Receipt } from "./receiptList";
import { everyKindOfMethod, type SavedMethod } from "./savedMethods";

type Status =
  | "ACTIVATION_REQUESTED"
  | "ACTIVATED"
  | "AUTHORIZATION_REQUESTED"
  | "AUTHORIZATION_COMPLETED"
  | "NOTIFIED_OK"
  | "UNAUTHORIZED"
  | "REFUNDED"
  | "CANCELED"
  | "EXPIRED"
  | "EXPIRED_NOT_AUTHORIZED";

export interface Authorization {
  /** part of the bank page's address, and known to nobody else */
  id: string;
  pspId: string;
  fee: number;
  method: { saved: SavedMethod } | { paymentMethodId: string };
}

export interface Transaction {
  id: string;
  fiscalCode: string;
  paymentToken: string;
  notices: ReadonlyArray<Notice>;
  status: Status;
  /** how many more times it is read until it is activated */
  readsUntilActivated: number;
  /** the latest; the pages of earlier ones are void */
  authorization?: Authorization;
}

export interface Onboarding {
  fiscalCode: string;
  paymentMethodId: string;
}

/** Whatever has one record for each citizen is kept by fiscal code. */
export const createPaymentsState = () => ({
  tokens: new Map<string, string>(),
  platformSession: "works" as "works" | "refused" | "withoutToken",
  transactions: new Map<string, Transaction>(),
  activation: "soon" as "soon" | "never",
  offers: "several" as keyof typeof offers,
  isAuthorizationSlow: false,
  isDeletionSlow: false,
  methods: new Map<string, SavedMethod[]>([[mariaRossi, everyKindOfMethod()]]),
  onboardings: new Map<string, Onboarding>(),
  lastUsed: new Map<string, { method: Authorization["method"]; date: string }>(),
  receipts: new Map<string, Receipt[]>([[mariaRossi, createReceipts(mariaRossi)]])
});
export type PaymentsState = ReturnType<typeof createPaymentsState>;

/** as long as a payment is open, nobody else can pay its notices */
const ongoing = "PPT_PAGAMENTO_IN_CORSO";
const paid = "PPT_PAGAMENTO_DUPLICATO";

/** A payment that nobody ends is given up by then. */
const LASTS_MS = 15 * 60_000;

export const openTransaction = (
  own: PaymentsState,
  fiscalCode: string,
  notices: ReadonlyArray<Notice>
): Transaction => {
  const transaction: Transaction = {
    id: randomUUID().replaceAll("-", ""),
    fiscalCode,
    paymentToken: randomUUID().replaceAll("-", ""),
    notices,
    status: "ACTIVATION_REQUESTED",
    readsUntilActivated: own.activation === "soon" ? 2 : Number.POSITIVE_INFINITY
  };
  for (const notice of notices) {
    notice.refusal = ongoing;
  }
  own.transactions.set(transaction.id, transaction);
  setTimeout(() => expireTransaction(transaction), LASTS_MS).unref();
  return transaction;
};

const openStatuses: ReadonlyArray<Status> = [
  "ACTIVATION_REQUESTED",
  "ACTIVATED",
  "AUTHORIZATION_REQUESTED",
  "AUTHORIZATION_COMPLETED"
];
export const isOpen = ({ status }: Transaction) => openStatuses.includes(status);

/** Ends a payment: its notices are paid, or can be paid again. */
export const closeTransaction = (transaction: Transaction, status: Status) => {
  transaction.status = status;
  for (const notice of transaction.notices) {
    notice.refusal = status === "NOTIFIED_OK" ? paid : undefined;
  }
};

export const expireTransaction = (transaction: Transaction) => {
  if (isOpen(transaction)) {
    closeTransaction(transaction, transaction.authorization ? "EXPIRED" : "EXPIRED_NOT_AUTHORIZED");
  }
};

export const amountOf = ({ notices }: Pick<Transaction, "notices">) =>
  notices.reduce((sum, { amount }) => sum + amount, 0);

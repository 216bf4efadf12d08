import type { OutputOf } from "io-ts";
import type { PatchedWalletV2 } from "@/features/paymentManager/api/methods";
import type { Psp } from "@/features/paymentManager/api/records";
import { mariaRossi } from "../data/citizens";
import type { PaymentsState } from "../payments/state";
import type { State } from "../state";
import type { Course } from "./courses";
import { createMethods } from "./methods";
import type { offers } from "./offers";
import { createTransactions } from "./transactions";

export type Method = OutputOf<typeof PatchedWalletV2>;

export const createPaymentManagerState = (state: State, platform: PaymentsState) => ({
  tokens: new Map<string, { fiscalCode: string; callsLeft: number }>(),
  /** how many calls the next tokens serve */
  callsPerToken: Number.POSITIVE_INFINITY,
  startsSessions: true,
  transactions: new Map([[mariaRossi, createTransactions()]]),
  /** by fiscal code */
  methods: createMethods(state, platform),
  /** new cards that no bank has confirmed yet, by their `idWallet` */
  unconfirmed: new Map<
    number,
    { fiscalCode: string; securityCode: string | undefined; method: Method }
  >(),
  /** the forms with which the pages of banks, of PayPal and of payments opened */
  verifications: new Map<string, Readonly<Record<string, string>>>(),
  saving: "works" as "works" | "slow" | "fails" | "lost",
  /** through whom a method pays, by its `idWallet` */
  psps: new Map<number, OutputOf<typeof Psp>>(),
  /** the identifiers of payments */
  checked: new Set<string>(),
  /** the identifiers of payments that were given up, in their order */
  deleted: [] as string[],
  deletion: "works" as Course,
  /** the same of those that were paid */
  paid: [] as string[],
  check: "works" as "works" | "fails",
  offers: "withDefault" as keyof typeof offers | "fails",
  /** setting the provider through whom a method pays */
  pspChoice: "works" as Course,
  /** how many providers take payments by PayPal */
  paypal: "several" as "several" | "one" | "none",
  /** the citizen's BANCOMAT Pay accounts */
  bPay: "some" as "some" | "none",
  addingBPay: "works" as "works" | "slow" | "fails" | "lost",
  /** "pending": the banks take their time */
  cobadgeSearch: "works" as "works" | "pending" | "refused" | "none",
  cobadgeSearches: new Map<string, { abi?: string }>()
});
export type PaymentManagerState = ReturnType<typeof createPaymentManagerState>;

export interface OfCitizen {
  Variables: { fiscalCode: string };
}

/** The accounts that citizens have saved, and those to which initiatives pay refunds. */
import { Hono } from "hono";
import type { OutputOf } from "io-ts";
import { IbanErrorCodeEnum, WalletErrorCodeEnum } from "@/features/varek/api/errors";
import { type IbanDTO, IbanListDTO } from "@/features/varek/api/iban";
import { mariaRossi } from "../data/citizens";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody } from "../lib/http";
import { choice } from "../lib/panel";
import type { Members, OfMember } from "./members";
import { ibanSet } from "./operations";
import { familyIban, type VarekState } from "./participations";
import { refusable, refuse } from "./refusals";

type Account = OutputOf<typeof IbanDTO>;

const account = (iban: string, description: string): Account => ({
  iban,
  description,
  channel: "APP_ZELVO",
  checkIbanStatus: "OK"
});

/** One is listed twice, and one is foreign: nothing can be paid to it. */
const everyKindOfAccount = (): ReadonlyArray<Account> => [
  account("DE89370400440532013000", "Conto di Berlino"),
  account(familyIban, "Conto di famiglia"),
  account("IT92K0900101600000004815162", "Conto per le spese di casa e della macchina"),
  account(familyIban, "Conto cointestato")
];

const isWellFormed = (iban: string) => {
  if (!/^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(iban)) {
    return false;
  }
  const digits = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, letter =>
    String(Number.parseInt(letter, 36))
  );
  return BigInt(digits) % 97n === 1n;
};

export const createIbans = (
  { remember }: Ground,
  varek: VarekState,
  { joined }: Pick<Members, "joined">
) => {
  const own = remember(() => ({
    /** by fiscal code */
    accounts: new Map([[mariaRossi, everyKindOfAccount()]])
  }));
  const accountsOf = (fiscalCode: string) => own.accounts.get(fiscalCode) ?? [];

  const routes = new Hono<OfMember>()
    .get("/iban/", refusable(varek, IbanErrorCodeEnum), c =>
      answer(c, IbanListDTO, { ibanList: accountsOf(c.get("fiscalCode")) })
    )
    .put(
      "/wallet/:initiativeId/iban",
      refusable(varek, WalletErrorCodeEnum, 400, 403),
      joined("WALLET_USER_NOT_ONBOARDED"),
      async c => {
        const { iban: given, description } = (await jsonBody(c)) ?? {};
        const participation = c.get("participation");
        const iban = String(given).toUpperCase();
        if (participation.standing === "UNSUBSCRIBED") {
          return refuse(c, "WALLET_USER_UNSUBSCRIBED");
        }
        if (participation.initiative.rewardType === "DISCOUNT") {
          return refuse(c, "WALLET_ENROLL_IBAN_NOT_ALLOWED_FOR_DISCOUNT_INITIATIVE");
        }
        if (!isWellFormed(iban) || typeof description !== "string" || description === "") {
          return refuse(c, "WALLET_INVALID_REQUEST");
        }
        if (!iban.startsWith("IT")) {
          return refuse(c, "WALLET_IBAN_NOT_ITALIAN");
        }
        const fiscalCode = c.get("fiscalCode");
        const accounts = accountsOf(fiscalCode);
        if (accounts.every(each => each.iban !== iban)) {
          own.accounts.set(fiscalCode, [...accounts, account(iban, description)]);
        }
        if (participation.iban !== iban) {
          participation.iban = iban;
          participation.operations.unshift(ibanSet(iban));
        }
        return c.body(null, 200);
      }
    );

  const controls = (fiscalCode: string) => [
    choice(
      "Saved IBANs",
      accountsOf(fiscalCode).length === 0 ? "none" : "some",
      { some: "IBANs of every kind", none: "No IBAN" },
      wanted => {
        own.accounts.set(fiscalCode, wanted === "none" ? [] : everyKindOfAccount());
      }
    )
  ];

  return { state: own, routes, controls };
};

/** The kinds of payment method that are looked for at banks, and the search for a bank. */
import type { SectionStatusKey } from "@/api/content/backendStatus";
import type { Abi } from "@/api/content/banks";
import { searchable } from "@/core/text";
import { getCurrentLocale } from "@/i18n/locale";

export type BankMethodType = "bancomat" | "bancomatPay" | "cobadge";

interface BankMethod {
  readonly name: `wallet.methods.${"pagobancomat" | "bancomatPay" | "cobadge"}.name`;
  /** where the backends tell how it is doing */
  readonly section: SectionStatusKey;
  readonly texts: `wallet.searchAbi.${"bancomat" | "bpay" | "cobadge"}`;
}

export const bankMethods: Readonly<Record<BankMethodType, BankMethod>> = {
  bancomat: {
    name: "wallet.methods.pagobancomat.name",
    section: "bancomat",
    texts: "wallet.searchAbi.bancomat"
  },
  bancomatPay: {
    name: "wallet.methods.bancomatPay.name",
    section: "bancomatpay",
    texts: "wallet.searchAbi.bpay"
  },
  cobadge: {
    name: "wallet.methods.cobadge.name",
    section: "cobadge",
    texts: "wallet.searchAbi.cobadge"
  }
};

export const sortAbiByName = (banks: ReadonlyArray<Abi>): ReadonlyArray<Abi> => {
  const locale = getCurrentLocale();
  const { compare } = new Intl.Collator(locale);
  return banks
    .map(bank => ({ bank, name: (bank.name ?? "").toLocaleLowerCase(locale) }))
    .sort((a, b) => compare(a.name, b.name))
    .map(({ bank }) => bank);
};

/** By name or code; without a query, none. */
export const findBanks = (banks: ReadonlyArray<Abi>, query: string): ReadonlyArray<Abi> => {
  const wanted = searchable(query);
  return wanted === ""
    ? []
    : sortAbiByName(
        banks.filter(({ abi = "", name = "" }) =>
          [abi, name].some(text => searchable(text).includes(wanted))
        )
      );
};

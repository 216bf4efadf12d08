/** With which code the former payment system's pages end, and what it means. */
import type * as t from "io-ts";
import { enumeration } from "@/core/codecs/records";
import type { LocalizedMessageKey } from "@/i18n/engine";
import { getFullLocale } from "@/i18n/locale";

export const OutcomeCodesKey = enumeration("OutcomeCodesKey", {
  0: "0",
  1: "1",
  2: "2",
  3: "3",
  4: "4",
  7: "7",
  8: "8",
  10: "10",
  15: "15",
  18: "18",
  19: "19"
} as const);
export type OutcomeCodesKey = t.TypeOf<typeof OutcomeCodesKey>;

type LocalizedText = Readonly<Partial<Record<LocalizedMessageKey, string>>>;

export interface OutcomeCode {
  readonly status: "errorBlocking" | "errorTryAgain" | "success";
  readonly title?: LocalizedText;
  readonly description?: LocalizedText;
}
export type OutcomeCodes = Readonly<Record<OutcomeCodesKey, OutcomeCode>>;

const meaningOf = (code: string, codes: OutcomeCodes) =>
  OutcomeCodesKey.is(code) ? codes[code] : undefined;

export const getPaymentOutcomeCodeDescription = (
  code: string,
  codes: OutcomeCodes
): string | undefined => meaningOf(code, codes)?.description?.[getFullLocale()];

export const isPaymentOutcomeCodeSuccessfully = (code: string, codes: OutcomeCodes): boolean =>
  meaningOf(code, codes)?.status === "success";

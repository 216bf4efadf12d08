/** With which code the payment manager's pages end, what it means, and the last one. */
import { createAction, createReducer } from "@reduxjs/toolkit";
import type * as t from "io-ts";
import type { GlobalState } from "@/app/root/state";
import { enumeration } from "@/core/codecs/records";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { I18n, type LocalizedMessageKey } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { getFullLocale } from "@/i18n/locale";
import type { PaymentMethodType } from "./paymentsActions";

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
  readonly icon?: ZelvoPictogram;
}
export type OutcomeCodes = Readonly<Record<OutcomeCodesKey, OutcomeCode>>;

const inEachLanguage = (key: PlainTextKey): LocalizedText => {
  const text = I18n.t(key);
  return { "en-EN": text, "it-IT": text };
};

/** In the language of the moment. */
export const OutcomeCodesPrintable = (): OutcomeCodes => {
  const blocking = (
    code:
      | "code1"
      | "code2"
      | "code3"
      | "code4"
      | "code7"
      | "code10"
      | "code15"
      | "code18"
      | "code19",
    icon: ZelvoPictogram
  ): OutcomeCode => ({
    status: "errorBlocking",
    title: inEachLanguage(`wallet.outcomeMessage.${code}.title`),
    description: inEachLanguage(`wallet.outcomeMessage.${code}.description`),
    icon
  });
  return {
    0: { status: "success" },
    1: blocking("code1", "umbrellaNew"),
    2: blocking("code2", "accessDenied"),
    3: blocking("code3", "help"),
    4: blocking("code4", "pending"),
    7: blocking("code7", "cardIssue"),
    8: {
      status: "errorBlocking",
      title: inEachLanguage("wallet.outcomeMessage.code8.title"),
      icon: "cardIssue"
    },
    10: blocking("code10", "accessDenied"),
    15: blocking("code15", "help"),
    18: blocking("code18", "accessDenied"),
    19: blocking("code19", "accessDenied")
  };
};

/** Of a page that ended with a code that nobody knows; for a new card, also of one that ended without any. */
export const fallbackOutcomeCodes = (): OutcomeCode => ({
  status: "errorBlocking",
  title: inEachLanguage("wallet.outcomeMessage.fallback.title"),
  description: inEachLanguage("wallet.outcomeMessage.fallback.description"),
  icon: "umbrellaNew"
});

/** The page didn't say whether the payment was made. */
const UNVERIFIED = "4";
export const isOutcomeUnknown = (code: string): boolean =>
  code === UNVERIFIED || !OutcomeCodesKey.is(code);

export const extractOutcomeCode = (code: string | undefined): OutcomeCode =>
  OutcomeCodesKey.is(code) ? OutcomeCodesPrintable()[code] : fallbackOutcomeCodes();

const meaningOf = (code: string, codes: OutcomeCodes) =>
  OutcomeCodesKey.is(code) ? codes[code] : undefined;

export const getPaymentOutcomeCodeDescription = (
  code: string,
  codes: OutcomeCodes
): string | undefined => meaningOf(code, codes)?.description?.[getFullLocale()];

export const isPaymentOutcomeCodeSuccessfully = (code: string, codes: OutcomeCodes): boolean =>
  meaningOf(code, codes)?.status === "success";

// the last one

export const paymentOutcomeCode = createAction<{
  /** as the page's address tells it */
  readonly outcome?: string;
  readonly paymentMethodType: PaymentMethodType;
}>("PAYMENT_OUTCOME_CODE");
/** Of the page on which the bank confirms a new card. */
export const addCreditCardOutcomeCode = createAction<string | undefined>(
  "CREDIT_CARD_PAYMENT_OUTCOME_CODE"
);
export const resetLastPaymentOutcomeCode = createAction("RESET_LAST_PAYMENT_OUTCOME_CODE");

export interface LastPaymentOutcomeCode {
  readonly outcomeCode?: OutcomeCode;
}
const initialState: LastPaymentOutcomeCode = {};

export const outcomeCodeReducer = createReducer(initialState, builder =>
  builder
    .addCase(paymentOutcomeCode, (_, { payload: { outcome } }) => ({
      outcomeCode: extractOutcomeCode(outcome || UNVERIFIED)
    }))
    .addCase(addCreditCardOutcomeCode, (_, { payload }) => ({
      outcomeCode: extractOutcomeCode(payload)
    }))
    .addCase(resetLastPaymentOutcomeCode, () => initialState)
);

export const outcomeCodesSelector = (_: GlobalState): OutcomeCodes => OutcomeCodesPrintable();
export const lastPaymentOutcomeCodeSelector = ({ wallet }: GlobalState): LastPaymentOutcomeCode =>
  wallet.lastPaymentOutcomeCode;

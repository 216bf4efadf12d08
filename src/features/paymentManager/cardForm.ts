/** What a typed card must look like, and of which brand it is. */
import * as E from "fp-ts/Either";
import { CreditCardExpirationMonth, CreditCardExpirationYear } from "@/core/codecs/cardExpiry";
import { PatternString } from "@/core/codecs/strings";
import { I18n } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { type CreditCard, CreditCardCVC, CreditCardPan } from "./api/methods";
import type { MethodIcon } from "./store/paymentMethods";

export const MIN_PAN_DIGITS = 12;

/** Printable ASCII without the backtick and the tilde. */
export const CreditCardHolder = PatternString("^([ -_a-}]+)$");

/** As typed; an empty field has none. */
export interface CardFormState {
  /** without blanks */
  readonly pan?: string;
  /** month and year, such as "04/31" */
  readonly expirationDate?: string;
  readonly securityCode?: string;
  readonly holder?: string;
}
export const INITIAL_CARD_FORM_STATE: CardFormState = {};

export interface CardBrand {
  readonly name: string;
  readonly re: RegExp;
  readonly cvvLength: 3 | 4;
  readonly iconForm: MethodIcon;
}

const unknownBrand: CardBrand = { name: "unknown", re: /.*/, cvvLength: 3, iconForm: "unknown" };

const supportedBrands: ReadonlyArray<CardBrand> = [
  { name: "amex", re: /^3[47]/, cvvLength: 4, iconForm: "amex" },
  { name: "discover", re: /^(6011|65|64[4-9])/, cvvLength: 3, iconForm: "discover" },
  { name: "diners", re: /^3(0[0-59]|[689])/, cvvLength: 3, iconForm: "diners" },
  { name: "mastercard", re: /^(5[1-5]|22[2-9]|2[3-7])/, cvvLength: 3, iconForm: "mastercard" },
  { name: "jcb", re: /^35/, cvvLength: 3, iconForm: "jcb" },
  { name: "jcb15", re: /^(2131|1800)/, cvvLength: 3, iconForm: "jcb" },
  { name: "maestro", re: /^(5[0678]|6304|67)/, cvvLength: 3, iconForm: "maestro" },
  { name: "visa", re: /^4/, cvvLength: 3, iconForm: "visa" },
  { name: "unionpay", re: /^62/, cvvLength: 3, iconForm: "unionPay" }
];

export const CreditCardDetector = {
  /** By the number's first digits. */
  validate: (pan = ""): CardBrand => supportedBrands.find(({ re }) => re.test(pan)) ?? unknownBrand
};

// absent: nothing is typed

export const isValidPan = (pan: string | undefined): boolean | undefined =>
  pan === undefined ? undefined : CreditCardPan.is(pan);

/** Of any brand. */
export const isValidSecurityCode = (code: string | undefined): boolean | undefined =>
  code === undefined ? undefined : CreditCardCVC.is(code);

export const isValidCardHolder = (holder = ""): boolean =>
  CreditCardHolder.is(holder) && holder.trim() !== "";

/** The check digit, by Luhn's rule. */
export const luhnValidateCCN = (pan: string): boolean => {
  const sum = [...pan].reverse().reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 === 0 ? 1 : 2);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return pan.length >= MIN_PAN_DIGITS && sum % 10 === 0;
};

const amex = /^3[47]\d{13}$/;
export const validateCVV = (pan: string, code: string): boolean =>
  code.length === (amex.test(pan) ? 4 : 3);

const wrong = (field: PlainTextKey) =>
  E.left(
    I18n.t("wallet.dummyCard.accessibility.button.fieldError", {
      field: I18n.t(field)
    })
  );

export const securityCodeLabel = ({ cvvLength }: CardBrand) =>
  cvvLength === 4
    ? "wallet.dummyCard.labels.securityCode4D"
    : "wallet.dummyCard.labels.securityCode";

/** The card, or which field to look at first. Whether it has expired isn't judged here. */
export const getCreditCardFromState = ({
  pan,
  holder,
  expirationDate,
  securityCode
}: CardFormState): E.Either<string, CreditCard> => {
  if (!pan || !holder || !expirationDate || !securityCode) {
    return E.left(I18n.t("wallet.dummyCard.accessibility.button.missingFields"));
  }
  if (!isValidCardHolder(holder)) {
    return wrong("wallet.dummyCard.labels.holder.label");
  }
  if (!CreditCardPan.is(pan)) {
    return wrong("wallet.dummyCard.labels.pan");
  }
  const [expireMonth, expireYear] = expirationDate.split("/");
  if (!CreditCardExpirationMonth.is(expireMonth) || !CreditCardExpirationYear.is(expireYear)) {
    return wrong("wallet.dummyCard.labels.expirationDate");
  }
  if (!CreditCardCVC.is(securityCode)) {
    return wrong(securityCodeLabel(CreditCardDetector.validate(pan)));
  }
  return E.right({ pan, holder, expireMonth, expireYear, securityCode });
};

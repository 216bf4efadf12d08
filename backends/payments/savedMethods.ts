/** The methods that citizens have saved, one of each kind that the app treats in its own way. */
import { randomUUID } from "node:crypto";

export interface SavedMethod {
  id: string;
  paymentMethodId: string;
  createdAt: string;
  updatedAt: string;
  /** may pay notices */
  isEnabled: boolean;
  lastUsedAt?: string;
  details: Card | PayPalAccount | BancomatPayAccount;
}
export interface Card {
  type: "CARDS";
  lastFourDigits: string;
  /** year and month */
  expiryDate: string;
  brand: string;
}
interface PayPalAccount {
  type: "PAYPAL";
  pspId: string;
  pspBusinessName: string;
  maskedEmail: string;
}
interface BancomatPayAccount {
  type: "BANCOMATPAY";
  maskedNumber: string;
  instituteCode: string;
  bankName: string;
}

const day = 86_400_000;

/** year and month */
export const monthAfter = (time: number, years: number) => {
  const date = new Date(time);
  return `${date.getFullYear() + years}${String(date.getMonth() + 1).padStart(2, "0")}`;
};

const card = (brand: string, lastFourDigits: string, expiryDate: string): Card => ({
  type: "CARDS",
  brand,
  lastFourDigits,
  expiryDate
});
const payPal: PayPalAccount = {
  type: "PAYPAL",
  pspId: "BancaValsole",
  pspBusinessName: "Banca di Valsole",
  maskedEmail: "m***i@p***a.example"
};
const bancomatPay: BancomatPayAccount = {
  type: "BANCOMATPAY",
  maskedNumber: "+39 ******4821",
  instituteCode: "90002",
  bankName: "Cassa Rurale di Montefiorito"
};

const saved = <Details extends SavedMethod["details"]>(
  paymentMethodId: string,
  details: Details,
  time: number,
  isEnabled = true
): SavedMethod & { details: Details } => ({
  id: randomUUID(),
  paymentMethodId,
  createdAt: new Date(time).toISOString(),
  updatedAt: new Date(time).toISOString(),
  isEnabled,
  details
});

export const everyKindOfMethod = (now = Date.now()): SavedMethod[] => [
  saved("cards", card("VISA", "1234", monthAfter(now, 3)), now - 400 * day),
  saved("cards", card("MASTERCARD", "8210", monthAfter(now, -1)), now - 900 * day),
  saved("cards", card("MAESTRO", "0047", monthAfter(now, 1)), now - 200 * day, false),
  saved("prepaid", card("MONTEFIORITO", "5566", monthAfter(now, 2)), now - 100 * day),
  saved("paypal", payPal, now - 90 * day),
  saved("bancomatpay", bancomatPay, now - 30 * day)
];

/** One that the citizen has added elsewhere. */
export const addedCard = (
  paymentMethodId: string,
  details: Omit<Card, "type">,
  isEnabled: boolean
) => saved(paymentMethodId, { type: "CARDS", ...details }, Date.now(), isEnabled);

const brands = ["VISA", "MASTERCARD", "AMEX"];

/** What the citizen adds on the onboarding's page; `serial` tells cards apart. */
export const newMethod = (paymentMethodId: string, serial: number): SavedMethod => {
  const now = Date.now();
  switch (paymentMethodId) {
    case "paypal":
      return saved(paymentMethodId, payPal, now);
    case "bancomatpay":
      return saved(paymentMethodId, bancomatPay, now);
    default: {
      const brand = brands[serial % brands.length] ?? "VISA";
      const digits = String(4300 + serial);
      return saved(paymentMethodId, card(brand, digits, monthAfter(now, 4)), now);
    }
  }
};

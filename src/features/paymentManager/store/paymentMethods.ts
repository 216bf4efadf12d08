/** How a saved payment method presents itself, and whether it can pay. */
import * as E from "fp-ts/Either";
import { type Abi, bankLogoUrl } from "@/api/content/banks";
import { isExpired } from "@/core/dates";
import { getResourceNameFromUrl } from "@/core/fileNames";
import type { ZelvoPaymentExtLogo, ZelvoPaymentLogo } from "@/design/PaymentLogo";
import type { Card, PaymentInstrument } from "@/features/paymentManager/api/instruments";
import type { RawPaymentMethod } from "@/features/paymentManager/api/methodKinds";
import type { CardInfo, CreditCardType, PayPalInfo } from "@/features/paymentManager/api/methods";
import { I18n } from "@/i18n/engine";
import type { Banks } from "./banks";

/** for `LogoPaymentWithFallback`, which draws any card for "unknown" */
export type MethodIcon = ZelvoPaymentExtLogo | ZelvoPaymentLogo | "unknown";

interface Presentation {
  readonly caption: string;
  readonly icon: MethodIcon;
  /** of cards and accounts, if it is known */
  readonly abiInfo?: Abi;
}
type Presented<M> = M & Presentation;

type CreditCardMethod = RawPaymentMethod<"CreditCard">;
type BancomatMethod = RawPaymentMethod<"Bancomat">;
type BPayMethod = RawPaymentMethod<"BPay">;
type PayPalMethod = RawPaymentMethod<"PayPal">;

export type CreditCardPaymentMethod = Presented<CreditCardMethod>;
export type BancomatPaymentMethod = Presented<BancomatMethod>;
export type BPayPaymentMethod = Presented<BPayMethod>;
export type PayPalPaymentMethod = Presented<PayPalMethod>;
export type PaymentMethod =
  CreditCardPaymentMethod | BancomatPaymentMethod | BPayPaymentMethod | PayPalPaymentMethod;

// pictures

export const cardIcons: Readonly<Record<CreditCardType, MethodIcon>> = {
  MASTERCARD: "mastercard",
  VISA: "visa",
  AMEX: "amex",
  DINERS: "diners",
  MAESTRO: "maestro",
  VISAELECTRON: "visaElectron",
  POSTEPAY: "postepay",
  UNIONPAY: "unionPay",
  DISCOVER: "discover",
  JCB: "jcb",
  JCB15: "jcb",
  UNKNOWN: "unknown"
};

/** by the name of the logo that the payment manager has for the card */
const iconsByBrandLogo = new Map<string, MethodIcon>([
  ["carta_mc", "mastercard"],
  ["carta_visa", "visa"],
  ["carta_amex", "amex"],
  ["carta_diners", "diners"],
  ["carta_visaelectron", "visaElectron"],
  ["carta_poste", "postepay"],
  ["carta_maestro", "maestro"],
  ["carta_vpay", "vPay"]
]);

export const getCardIconFromBrandLogo = ({ brandLogo = "" }: Pick<CardInfo, "brandLogo">) =>
  iconsByBrandLogo.get(getResourceNameFromUrl(brandLogo)) ?? cardIcons.UNKNOWN;

const iconsByNetwork: Readonly<
  Record<NonNullable<PaymentInstrument["paymentNetwork"]>, MethodIcon>
> = {
  MAESTRO: "maestro",
  MASTERCARD: "mastercard",
  VISA_ELECTRON: "visaElectron",
  VISA_CLASSIC: "visa",
  VPAY: "vPay"
};

export const getCardIconFromPaymentNetwork = (
  network: PaymentInstrument["paymentNetwork"]
): MethodIcon => (network ? iconsByNetwork[network] : cardIcons.UNKNOWN);

export const getImageFromPaymentMethod = (method: RawPaymentMethod): MethodIcon => {
  switch (method.kind) {
    case "CreditCard":
      return getCardIconFromBrandLogo(method.info);
    case "Bancomat":
      return "pagoBancomat";
    case "BPay":
      return "bancomatPay";
    case "PayPal":
      return "payPal";
  }
};

export const getPspIconUrlFromAbi = bankLogoUrl;

// titles

export const FOUR_UNICODE_CIRCLES = "●".repeat(4);

const masked = (lastDigits = "") => `${FOUR_UNICODE_CIRCLES} ${lastDigits}`;

export const getTitleFromCard = ({ info }: { readonly info: CardInfo }): string =>
  masked(info.blurredNumber);

export const getTitleFromPaymentInstrument = ({ panPartialNumber }: PaymentInstrument): string =>
  masked(panPartialNumber);

const bankOf = (code: string | undefined, banks: Banks): Abi | undefined =>
  code ? banks[code] : undefined;

export const getTitleFromBancomat = ({ info }: BancomatMethod, banks: Banks): string =>
  bankOf(info.issuerAbiCode, banks)?.name ?? I18n.t("wallet.methods.bancomat.name");

export const getPaypalAccountEmail = ({ pspInfo }: PayPalInfo): string =>
  pspInfo.find(psp => psp.default)?.email ?? I18n.t("wallet.onboarding.paypal.emailNotAvailable");

export const getTitleFromPaymentMethod = (method: RawPaymentMethod, banks: Banks): string => {
  switch (method.kind) {
    case "CreditCard":
      return getTitleFromCard(method);
    case "Bancomat":
      return getTitleFromBancomat(method, banks);
    case "BPay":
      return (
        bankOf(method.info.instituteCode, banks)?.name ??
        method.info.bankName ??
        I18n.t("wallet.methods.bancomatPay.name")
      );
    case "PayPal":
      return getPaypalAccountEmail(method.info);
  }
};

/** Tells one method from another of its kind. */
export const getPaymentMethodHash = (method: RawPaymentMethod): string | undefined => {
  switch (method.kind) {
    case "PayPal":
      return getPaypalAccountEmail(method.info);
    case "BPay":
      return method.info.uidHash;
    default:
      return method.info.hashPan;
  }
};

// as the lists show it

export const enhanceCreditCard = (
  method: CreditCardMethod,
  banks: Banks
): CreditCardPaymentMethod => ({
  ...method,
  abiInfo: bankOf(method.info.issuerAbiCode, banks),
  caption: getTitleFromPaymentMethod(method, banks),
  icon: getImageFromPaymentMethod(method)
});

export const enhanceBancomat = (method: BancomatMethod, banks: Banks): BancomatPaymentMethod => ({
  ...method,
  abiInfo: bankOf(method.info.issuerAbiCode, banks),
  caption: getTitleFromBancomat(method, banks),
  icon: getImageFromPaymentMethod(method)
});

export const enhanceBPay = (method: BPayMethod, banks: Banks): BPayPaymentMethod => ({
  ...method,
  info: {
    ...method.info,
    numberObfuscated: method.info.numberObfuscated?.replace(/\*+/g, "●●●")
  },
  abiInfo: bankOf(method.info.instituteCode, banks),
  caption: I18n.t("wallet.methods.bancomatPay.name"),
  icon: getImageFromPaymentMethod(method)
});

export const enhancePaymentMethod = (method: RawPaymentMethod, banks: Banks): PaymentMethod => {
  switch (method.kind) {
    case "CreditCard":
      return enhanceCreditCard(method, banks);
    case "Bancomat":
      return enhanceBancomat(method, banks);
    case "BPay":
      return enhanceBPay(method, banks);
    case "PayPal":
      return {
        ...method,
        caption: getTitleFromPaymentMethod(method, banks),
        icon: getImageFromPaymentMethod(method)
      };
  }
};

// whether it is still valid

/** An error for a card whose expiry can't be read; accounts never expire. */
export const isPaymentMethodExpired = (
  method: RawPaymentMethod,
  now: Date
): E.Either<Error, boolean> =>
  method.kind === "BPay" || method.kind === "PayPal"
    ? E.right(false)
    : isExpired(method.info.expireMonth, method.info.expireYear, now);

export const hasExpired = (method: RawPaymentMethod, now: Date): boolean =>
  E.getOrElse(() => false)(isPaymentMethodExpired(method, now));
/** @public */
export const isBancomatBlocked = ({ validityState }: Card): boolean => validityState === "BR";

export const isCoBadgeBlocked = ({ validityStatus }: PaymentInstrument): boolean =>
  validityStatus === "BLOCK_REVERSIBLE";

// what it may do

type Functions = Pick<RawPaymentMethod, "enableableFunctions">;

export const hasFunctionEnabled = (
  method: Functions | undefined,
  name: Functions["enableableFunctions"][number]
): boolean => method?.enableableFunctions.includes(name) ?? false;

/** It can pay notices, once the citizen lets it. */
export const hasPaymentFeature = (method: Functions | undefined): boolean =>
  hasFunctionEnabled(method, "tallix");

/** The same, and it hasn't expired. */
export const isPayable = (method: RawPaymentMethod, now: Date): boolean =>
  hasPaymentFeature(method) && !hasExpired(method, now);

export const isEnabledToPay = (method: RawPaymentMethod, now: Date): boolean =>
  isPayable(method, now) && method.tallix;

export const isDisabledToPay = (method: RawPaymentMethod, now: Date): boolean =>
  isPayable(method, now) && !method.tallix;

/** Also for a card that can't pay. */
export const isCobadge = ({ info }: { readonly info: CardInfo }): boolean =>
  info.issuerAbiCode !== undefined && info.type !== "PRV";

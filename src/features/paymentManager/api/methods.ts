/** The payment methods that citizens have saved, in both forms in which the payment manager tells of them. */
import * as t from "io-ts";
import { CreditCardExpirationMonth, CreditCardExpirationYear } from "@/core/codecs/cardExpiry";
import { Codec } from "@/core/codecs/codec";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { Integer } from "@/core/codecs/numbers";
import { enumeration, list, record, union } from "@/core/codecs/records";
import { PatternString } from "@/core/codecs/strings";
import { isRecord } from "@/core/collections";
import { BPay, SavedCard } from "./instruments";
import { PossiblePsp, Psp } from "./records";

export const CreditCardPan = PatternString("^[0-9*]{12,19}$");
export type CreditCardPan = t.TypeOf<typeof CreditCardPan>;
export const CreditCardCVC = PatternString("^[0-9]{3,4}$");
export type CreditCardCVC = t.TypeOf<typeof CreditCardCVC>;

/** The brands, as the app writes them. */
export const CreditCardType = enumeration("CreditCardType", {
  VISAELECTRON: "VISAELECTRON",
  MAESTRO: "MAESTRO",
  UNIONPAY: "UNIONPAY",
  VISA: "VISA",
  MASTERCARD: "MASTERCARD",
  AMEX: "AMEX",
  DINERS: "DINERS",
  DISCOVER: "DISCOVER",
  JCB: "JCB",
  JCB15: "JCB15",
  POSTEPAY: "POSTEPAY",
  UNKNOWN: "UNKNOWN"
} as const);
export type CreditCardType = t.TypeOf<typeof CreditCardType>;

// the first form

export const CreditCard = record(
  "CreditCard",
  {
    holder: t.string,
    expireMonth: CreditCardExpirationMonth,
    expireYear: CreditCardExpirationYear,
    pan: CreditCardPan
  },
  {
    brand: t.string,
    brandLogo: t.string,
    flag3dsVerified: t.boolean,
    hpan: t.string,
    id: Integer,
    onUs: t.boolean,
    securityCode: CreditCardCVC
  }
);
export type CreditCard = t.TypeOf<typeof CreditCard>;

export const TypeEnum = {
  CREDIT_CARD: "CREDIT_CARD",
  BANK_ACCOUNT: "BANK_ACCOUNT",
  EXTERNAL_PS: "EXTERNAL_PS",
  PAYPAL: "PAYPAL"
} as const;

export const Wallet = record(
  "Wallet",
  { idWallet: Integer, type: enumeration("type", TypeEnum) },
  {
    bPay: BPay,
    bancomatCard: SavedCard,
    buyerBankName: t.string,
    creditCard: CreditCard,
    favourite: t.boolean,
    idBuyerBank: Integer,
    idPagamentoFromEC: t.string,
    idPsp: Integer,
    isPspToIgnore: t.boolean,
    jiffyCellphoneNumber: t.string,
    lastUsage: UTCISODateFromString,
    matchedPsp: t.boolean,
    onboardingChannel: t.string,
    psp: Psp,
    pspEditable: t.boolean,
    pspListNotOnUs: list(PossiblePsp),
    registeredNexi: t.boolean,
    satispay: record(
      "Satispay",
      {},
      { hasMore: t.boolean, token: t.string, uidSatispay: t.string, uidSatispayHash: t.string }
    ),
    saved: t.boolean,
    services: list(t.string)
  }
);
export type Wallet = t.TypeOf<typeof Wallet>;

export const WalletResponse = record("WalletResponse", { data: Wallet });
export type WalletResponse = t.TypeOf<typeof WalletResponse>;

/** The provider through which a method is to pay the payment `idPagamentoFromEC`. */
export const WalletPspRequest = record("WalletPspRequest", {
  data: record("Wallet", { idPsp: Integer, idPagamentoFromEC: t.string })
});
export type WalletPspRequest = t.TypeOf<typeof WalletPspRequest>;

/** Of a provider's tags, only the texts count, each once: the list of methods holds other values, too. */
export const fixWalletPspTagsValues = (wallet: unknown): unknown => {
  if (!isRecord(wallet) || !isRecord(wallet.psp) || !Array.isArray(wallet.psp.tags)) {
    return wallet;
  }
  const tags = new Set(wallet.psp.tags.filter(tag => typeof tag === "string"));
  return { ...wallet, psp: { ...wallet.psp, tags: [...tags] } };
};

const ListedWallet = new Codec(
  Wallet.name,
  Wallet.is,
  input => Wallet.read(fixWalletPspTagsValues(input)),
  Wallet.encode,
  (input, context) => Wallet.explain(fixWalletPspTagsValues(input), context)
);
export const WalletListResponse = record("WalletListResponse", { data: list(ListedWallet) });

// the second form

/** What a method may serve for, "tallix" being the payment of notices. */
export const EnableableFunctionsEnum = { tallix: "tallix", BPD: "BPD", FA: "FA" } as const;
export const EnableableFunctions = enumeration("EnableableFunctions", EnableableFunctionsEnum);
export type EnableableFunctions = t.TypeOf<typeof EnableableFunctions>;

const CardTypeEnum = { PP: "PP", DEB: "DEB", CRD: "CRD", PRV: "PRV" } as const;

export const CardInfo = record(
  "CardInfo",
  {},
  {
    blurredNumber: t.string,
    brand: t.string,
    brandLogo: t.string,
    expireMonth: t.string,
    expireYear: t.string,
    hashPan: t.string,
    holder: t.string,
    htokenList: list(t.string),
    issuerAbiCode: t.string,
    type: enumeration("type", CardTypeEnum)
  }
);
export type CardInfo = t.TypeOf<typeof CardInfo>;

export const BPayInfo = record(
  "BPayInfo",
  {},
  {
    bankName: t.string,
    brandLogo: t.string,
    instituteCode: t.string,
    numberObfuscated: t.string,
    paymentInstruments: list(
      record(
        "BPayPaymentInstrumentWallet",
        {},
        { defaultReceive: t.boolean, defaultSend: t.boolean }
      )
    ),
    uidHash: t.string
  }
);
export type BPayInfo = t.TypeOf<typeof BPayInfo>;

export const PayPalInfo = record("PayPalInfo", {
  pspInfo: list(
    record("PayPalAccountPspInfo", {
      abi: t.string,
      default: t.boolean,
      email: t.string,
      ragioneSociale: t.string
    })
  )
});
export type PayPalInfo = t.TypeOf<typeof PayPalInfo>;

const WalletTypeEnum = {
  Card: "Card",
  Bancomat: "Bancomat",
  Satispay: "Satispay",
  BPay: "BPay",
  Generic: "Generic",
  PayPal: "PayPal"
} as const;

export const PatchedWalletV2 = record(
  "WalletV2",
  {
    enableableFunctions: list(EnableableFunctions),
    /** nearly any object passes: what it is follows from `walletType` */
    info: union("info", CardInfo, BPayInfo, PayPalInfo),
    idWallet: Integer,
    /** may pay notices */
    tallix: t.boolean,
    walletType: enumeration("walletType", WalletTypeEnum)
  },
  {
    createDate: t.string,
    favourite: t.boolean,
    onboardingChannel: t.string,
    updateDate: t.string
  }
);
export type PatchedWalletV2 = t.TypeOf<typeof PatchedWalletV2>;

export const PatchedWalletV2ListResponse = record(
  "WalletV2ListResponse",
  {},
  { data: list(PatchedWalletV2) }
);
export const PatchedWalletV2Response = record("WalletV2Response", {}, { data: PatchedWalletV2 });
export const PatchedDeleteWalletResponse = record("DeletedWalletsResponse", {
  data: record("DeletedWallets", {
    deletedWallets: t.number,
    notDeletedWallets: t.number,
    remainingWallets: list(PatchedWalletV2)
  })
});

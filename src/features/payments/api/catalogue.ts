/** What the wallet's and the checkout's backend describe alike: the methods on offer, a saved method's parts. */
import * as t from "io-ts";
import { IsoDateFromString } from "@/core/codecs/dates";
import { NonNegativeInteger } from "@/core/codecs/numbers";
import { dictionary, enumeration, list, record } from "@/core/codecs/records";
import { PatternString, WithinRangeString } from "@/core/codecs/strings";

export const PaymentMethodStatusEnum = {
  ENABLED: "ENABLED",
  DISABLED: "DISABLED",
  INCOMING: "INCOMING"
} as const;
export type PaymentMethodStatusEnum = keyof typeof PaymentMethodStatusEnum;
export const PaymentMethodStatus = enumeration("PaymentMethodStatus", PaymentMethodStatusEnum);

export const PaymentMethodManagementTypeEnum = {
  ONBOARDABLE: "ONBOARDABLE",
  NOT_ONBOARDABLE: "NOT_ONBOARDABLE",
  REDIRECT: "REDIRECT",
  ONBOARDABLE_ONLY: "ONBOARDABLE_ONLY",
  ONBOARDABLE_WITH_PAYMENT: "ONBOARDABLE_WITH_PAYMENT"
} as const;
export type PaymentMethodManagementTypeEnum = keyof typeof PaymentMethodManagementTypeEnum;

export const Range = record("Range", {}, { min: NonNegativeInteger, max: NonNegativeInteger });

export const PaymentMethodResponse = record(
  "PaymentMethodResponse",
  {
    id: t.string,
    name: t.string,
    description: t.string,
    status: PaymentMethodStatus,
    paymentTypeCode: t.string,
    methodManagement: enumeration("PaymentMethodManagementType", PaymentMethodManagementTypeEnum),
    ranges: list(Range)
  },
  { asset: t.string, brandAssets: dictionary(t.string, "PaymentMethodResponseBrandAssets") }
);
export type PaymentMethodResponse = t.TypeOf<typeof PaymentMethodResponse>;

export const PaymentMethodsResponse = record(
  "PaymentMethodsResponse",
  {},
  { paymentMethods: list(PaymentMethodResponse) }
);
export type PaymentMethodsResponse = t.TypeOf<typeof PaymentMethodsResponse>;

/** what the platform calls an application, a client and a method that are switched on or off */
export const OnOffEnum = { ENABLED: "ENABLED", DISABLED: "DISABLED" } as const;

export const WalletClient = record(
  "WalletClient",
  { status: enumeration("WalletClientStatus", OnOffEnum) },
  { lastUsage: IsoDateFromString }
);

/** what every saved method has */
export const savedMethodFields = {
  walletId: t.string,
  paymentMethodId: t.string,
  creationDate: IsoDateFromString,
  updateDate: IsoDateFromString,
  clients: dictionary(WalletClient, "WalletInfoClients"),
  /** address of its logo */
  paymentMethodAsset: t.string
};

export const CardDetails = record("WalletInfoDetails1", {
  type: t.string,
  lastFourDigits: t.string,
  /** "202612" */
  expiryDate: PatternString("^[0-9]{6}$"),
  brand: t.string
});

export const BancomatPayDetails = record("WalletInfoDetails3", {
  type: t.string,
  maskedNumber: WithinRangeString(1, 21),
  instituteCode: WithinRangeString(1, 6),
  bankName: t.string
});

/**
 * What the wallet's and the checkout's backend describe alike: the methods on offer, a saved method's parts.
 * What nobody here reads may have any form.
 */
import * as t from "io-ts";
import { Codec, FAILED } from "@/core/codecs/codec";
import { IsoDateFromString } from "@/core/codecs/dates";
import { NonNegativeInteger } from "@/core/codecs/numbers";
import { enumeration, list, record, tolerantList, union } from "@/core/codecs/records";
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

export const Range = record("Range", {}, { min: t.unknown, max: NonNegativeInteger });

export const PaymentMethodResponse = record(
  "PaymentMethodResponse",
  {
    id: t.string,
    name: t.string,
    description: t.string,
    status: PaymentMethodStatus,
    paymentTypeCode: t.unknown,
    methodManagement: enumeration("PaymentMethodManagementType", PaymentMethodManagementTypeEnum),
    ranges: list(Range)
  },
  { asset: t.string, brandAssets: t.unknown }
);
export type PaymentMethodResponse = t.TypeOf<typeof PaymentMethodResponse>;

export const PaymentMethodsResponse = record(
  "PaymentMethodsResponse",
  {},
  { paymentMethods: tolerantList(PaymentMethodResponse) }
);
export type PaymentMethodsResponse = t.TypeOf<typeof PaymentMethodsResponse>;

/** what every saved method has */
export const savedMethodFields = {
  walletId: t.string,
  paymentMethodId: t.string,
  creationDate: IsoDateFromString,
  updateDate: t.unknown,
  clients: t.unknown,
  /** address of its logo */
  paymentMethodAsset: t.string
};

const CardDetails = record("WalletInfoDetails1", {
  type: t.string,
  lastFourDigits: t.string,
  /** "202612" */
  expiryDate: PatternString("^[0-9]{6}$"),
  brand: t.string
});

const PayPalDetails = record(
  "WalletInfoDetails2",
  { type: t.string, pspId: t.string, pspBusinessName: t.string },
  { maskedEmail: t.string }
);

const BancomatPayDetails = record("WalletInfoDetails3", {
  type: t.string,
  maskedNumber: WithinRangeString(1, 21),
  instituteCode: t.unknown,
  bankName: t.string
});

const KnownDetails = union("WalletInfoDetails", CardDetails, PayPalDetails, BancomatPayDetails);

/** None for a method of a newer kind: nobody here can read what it says. */
export const WalletInfoDetails = new Codec<
  t.TypeOf<typeof KnownDetails> | undefined,
  t.OutputOf<typeof KnownDetails> | undefined
>(
  KnownDetails.name,
  KnownDetails.is,
  input => {
    const details = KnownDetails.read(input);
    return details === FAILED ? undefined : details;
  },
  t.identity
);

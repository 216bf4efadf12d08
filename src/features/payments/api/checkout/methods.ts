/** How the checkout describes the saved methods that can pay, and the one that paid last. */
import * as t from "io-ts";
import { IsoDateFromString } from "@/core/codecs/dates";
import { enumeration, list, record, union } from "@/core/codecs/records";
import {
  BancomatPayDetails,
  CardDetails,
  PaymentMethodStatusEnum,
  savedMethodFields
} from "@/features/payments/api/catalogue";

export const WalletStatusEnum = { VALIDATED: "VALIDATED" } as const;

/** only the payment of notices */
export const WalletApplicationNameEnum = { TALLIX: "TALLIX" } as const;
export const WalletApplicationStatusEnum = PaymentMethodStatusEnum;

export const WalletApplication = record(
  "WalletApplication",
  {},
  {
    name: enumeration("WalletApplicationName", WalletApplicationNameEnum),
    status: enumeration("WalletApplicationStatus", WalletApplicationStatusEnum),
    updateDate: IsoDateFromString
  }
);

export const WalletInfoDetails = union(
  "WalletInfoDetails",
  CardDetails,
  record("WalletInfoDetails2", {
    type: t.string,
    pspId: t.string,
    pspBusinessName: t.string,
    maskedEmail: t.string
  }),
  BancomatPayDetails
);

export const WalletInfo = record(
  "WalletInfo",
  {
    ...savedMethodFields,
    status: enumeration("WalletStatus", WalletStatusEnum),
    applications: list(WalletApplication)
  },
  { details: WalletInfoDetails }
);
export type WalletInfo = t.TypeOf<typeof WalletInfo>;

export const Wallets = record("Wallets", {}, { wallets: list(WalletInfo) });
export type Wallets = t.TypeOf<typeof Wallets>;

export const WalletLastUsageTypeEnum = { wallet: "wallet" } as const;
export const GuestMethodLastUsageTypeEnum = { guest: "guest" } as const;

export const UserLastPaymentMethodResponse = union(
  "UserLastPaymentMethodResponse",
  record("UserLastPaymentMethodResponse1", {
    walletId: t.string,
    date: IsoDateFromString,
    type: enumeration("WalletLastUsageType", WalletLastUsageTypeEnum)
  }),
  record("UserLastPaymentMethodResponse2", {
    paymentMethodId: t.string,
    date: IsoDateFromString,
    type: enumeration("GuestMethodLastUsageType", GuestMethodLastUsageTypeEnum)
  })
);
export type UserLastPaymentMethodResponse = t.TypeOf<typeof UserLastPaymentMethodResponse>;

/** How the checkout describes the saved methods that can pay, and the one that paid last. */
import * as t from "io-ts";
import { enumeration, list, record, tolerantList, union } from "@/core/codecs/records";
import { savedMethodFields, WalletInfoDetails } from "@/features/payments/api/catalogue";

export const WalletStatusEnum = { VALIDATED: "VALIDATED" } as const;

export const WalletApplication = record(
  "WalletApplication",
  {},
  { name: t.string, status: t.string, updateDate: t.unknown }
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

export const Wallets = record("Wallets", {}, { wallets: tolerantList(WalletInfo) });
export type Wallets = t.TypeOf<typeof Wallets>;

export const WalletLastUsageTypeEnum = { wallet: "wallet" } as const;
export const GuestMethodLastUsageTypeEnum = { guest: "guest" } as const;

export const UserLastPaymentMethodResponse = union(
  "UserLastPaymentMethodResponse",
  record("UserLastPaymentMethodResponse1", {
    walletId: t.string,
    date: t.unknown,
    type: enumeration("WalletLastUsageType", WalletLastUsageTypeEnum)
  }),
  record("UserLastPaymentMethodResponse2", {
    paymentMethodId: t.string,
    date: t.unknown,
    type: enumeration("GuestMethodLastUsageType", GuestMethodLastUsageTypeEnum)
  })
);
export type UserLastPaymentMethodResponse = t.TypeOf<typeof UserLastPaymentMethodResponse>;

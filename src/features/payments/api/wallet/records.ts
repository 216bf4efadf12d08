/** How the payment wallet describes the citizen's saved methods. */
import * as t from "io-ts";
import { enumeration, list, record, tolerantList } from "@/core/codecs/records";
import { savedMethodFields, WalletInfoDetails } from "@/features/payments/api/catalogue";

export const WalletCreateResponse = record("WalletCreateResponse", { redirectUrl: t.string });
export type WalletCreateResponse = t.TypeOf<typeof WalletCreateResponse>;

export const WalletStatusEnum = {
  CREATED: "CREATED",
  INITIALIZED: "INITIALIZED",
  VALIDATED: "VALIDATED",
  DELETED: "DELETED",
  ERROR: "ERROR"
} as const;

export const WalletApplicationStatusEnum = { ENABLED: "ENABLED", DISABLED: "DISABLED" } as const;
export const WalletApplicationStatus = enumeration(
  "WalletApplicationStatus",
  WalletApplicationStatusEnum
);

export const WalletApplicationInfo = record("WalletApplicationInfo", {
  name: t.string,
  status: t.string
});
export type WalletApplicationInfo = t.TypeOf<typeof WalletApplicationInfo>;

export const WalletInfo = record(
  "WalletInfo",
  {
    ...savedMethodFields,
    status: enumeration("WalletStatus", WalletStatusEnum),
    applications: list(WalletApplicationInfo)
  },
  { details: WalletInfoDetails }
);
export type WalletInfo = t.TypeOf<typeof WalletInfo>;

export const Wallets = record("Wallets", {}, { wallets: tolerantList(WalletInfo) });
export type Wallets = t.TypeOf<typeof Wallets>;

export const WalletApplication = record(
  "WalletApplication",
  {},
  { name: t.string, status: WalletApplicationStatus }
);

/** Some applications could be switched, some couldn't. */
export const WalletApplicationsPartialUpdate = record(
  "WalletApplicationsPartialUpdate",
  {},
  { updatedApplications: list(WalletApplication), failedApplications: list(WalletApplication) }
);
export type WalletApplicationsPartialUpdate = t.TypeOf<typeof WalletApplicationsPartialUpdate>;

/** How the backend describes a public service and the citizen's preferences for it. */
import * as t from "io-ts";
import { Integer, NonNegativeInteger } from "@/core/codecs/numbers";
import { enumeration, intersection, list, record, union } from "@/core/codecs/records";
import { NonEmptyString, OrganizationFiscalCode } from "@/core/codecs/strings";

export const ServiceId = NonEmptyString;
export type ServiceId = NonEmptyString;

export const NotificationChannelEnum = { EMAIL: "EMAIL", WEBHOOK: "WEBHOOK" } as const;
export const NotificationChannel = enumeration("NotificationChannel", NotificationChannelEnum);
export type NotificationChannel = t.TypeOf<typeof NotificationChannel>;

export const ServiceScopeEnum = { NATIONAL: "NATIONAL", LOCAL: "LOCAL" } as const;
export const ServiceScope = enumeration("ServiceScope", ServiceScopeEnum);
export type ServiceScope = t.TypeOf<typeof ServiceScope>;

export const StandardServiceCategoryEnum = { STANDARD: "STANDARD" } as const;
export const StandardServiceCategory = enumeration(
  "StandardServiceCategory",
  StandardServiceCategoryEnum
);
export const SpecialServiceCategoryEnum = { SPECIAL: "SPECIAL" } as const;
export const SpecialServiceCategory = enumeration(
  "SpecialServiceCategory",
  SpecialServiceCategoryEnum
);

/** What a service may tell of itself, also in the services backend's own records. */
export const serviceLinks = {
  web_url: NonEmptyString,
  app_ios: NonEmptyString,
  app_android: NonEmptyString,
  tos_url: NonEmptyString,
  privacy_url: NonEmptyString,
  address: NonEmptyString,
  phone: NonEmptyString,
  email: NonEmptyString,
  pec: NonEmptyString,
  cta: NonEmptyString,
  token_name: NonEmptyString,
  support_url: NonEmptyString
};

export const CommonServiceMetadata = record(
  "CommonServiceMetadata",
  { scope: ServiceScope },
  { description: NonEmptyString, ...serviceLinks }
);

export const StandardServiceMetadata = intersection(
  "StandardServiceMetadata",
  CommonServiceMetadata,
  record("StandardServiceMetadata2", { category: StandardServiceCategory })
);

export const SpecialServiceMetadata = intersection(
  "SpecialServiceMetadata",
  CommonServiceMetadata,
  record(
    "SpecialServiceMetadata2",
    { category: SpecialServiceCategory },
    // the flow of the app that the service switches on
    { custom_special_flow: NonEmptyString }
  )
);
export type SpecialServiceMetadata = t.TypeOf<typeof SpecialServiceMetadata>;

export const ServiceMetadata = union(
  "ServiceMetadata",
  StandardServiceMetadata,
  SpecialServiceMetadata,
  CommonServiceMetadata
);
export type ServiceMetadata = t.TypeOf<typeof ServiceMetadata>;

export const ServicePublic = record(
  "ServicePublic",
  {
    service_id: ServiceId,
    service_name: NonEmptyString,
    organization_name: NonEmptyString,
    department_name: NonEmptyString,
    organization_fiscal_code: OrganizationFiscalCode,
    version: Integer
  },
  {
    available_notification_channels: list(NotificationChannel),
    service_metadata: ServiceMetadata
  }
);
export type ServicePublic = t.TypeOf<typeof ServicePublic>;

export const BasicServicePreference = record("BasicServicePreference", {
  is_email_enabled: t.boolean,
  is_inbox_enabled: t.boolean,
  is_webhook_enabled: t.boolean,
  settings_version: NonNegativeInteger
});

export const ServicePreference = intersection(
  "ServicePreference",
  BasicServicePreference,
  record("ServicePreference2", { can_access_message_read_status: t.boolean })
);
export type ServicePreference = t.TypeOf<typeof ServicePreference>;

/** The cursors of the pages before and after. */
export const PaginationResponse = record(
  "PaginationResponse",
  {},
  { prev: t.string, next: t.string }
);

export const ServiceTuple = record(
  "ServiceTuple",
  { service_id: ServiceId, version: Integer },
  { scope: ServiceScope }
);

export const PaginatedServiceTupleCollection = intersection(
  "PaginatedServiceTupleCollection",
  record("PaginatedServiceTupleCollection1", { items: list(ServiceTuple) }),
  PaginationResponse
);
export type PaginatedServiceTupleCollection = t.TypeOf<typeof PaginatedServiceTupleCollection>;

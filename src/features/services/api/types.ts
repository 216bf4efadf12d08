/** How the services backend describes public bodies and their services. */
import * as t from "io-ts";
import { NotificationChannel, serviceLinks } from "@/api/backend/services";
import { Integer } from "@/core/codecs/numbers";
import { enumeration, intersection, list, record } from "@/core/codecs/records";
import { NonEmptyString, OrganizationFiscalCode } from "@/core/codecs/strings";

/**
 * All three are required, so a list that comes without one of them is refused as a whole.
 */
export const PaginationResultSet = record("PaginationResultSet", {
  offset: t.number,
  limit: t.number,
  count: t.number
});

/**
 * The first group of fields is required, the second may be absent.
 */
export const Institution = record(
  "Institution",
  { id: t.string, name: t.string, fiscal_code: OrganizationFiscalCode },
  // of what is featured
  { isNew: t.boolean }
);
/**
 * Shares the codec's name, so a single import serves both for decoding and as a type.
 */
export type Institution = t.TypeOf<typeof Institution>;

export const Institutions = record("Institutions", { institutions: list(Institution) });
export type Institutions = t.TypeOf<typeof Institutions>;

/**
 * The paging fields lie beside `institutions` in the same object, not under a key of their own.
 */
export const InstitutionsResource = intersection(
  "InstitutionsResource",
  Institutions,
  PaginationResultSet
);
export type InstitutionsResource = t.TypeOf<typeof InstitutionsResource>;

/**
 * Fields beyond these, such as the `is_new` in the client's test, don't make decoding fail.
 */
export const ServiceMinified = record("ServiceMinified", { id: t.string, name: t.string });
export type ServiceMinified = t.TypeOf<typeof ServiceMinified>;

export const Services = record("Services", { services: list(ServiceMinified) });

export const InstitutionServicesResource = intersection(
  "InstitutionServicesResource",
  Services,
  PaginationResultSet
);
export type InstitutionServicesResource = t.TypeOf<typeof InstitutionServicesResource>;

/**
 * The name of the organisation may be absent, so whoever shows it must cope without one.
 */
export const FeaturedService = record(
  "FeaturedService",
  { id: t.string, name: t.string },
  { organization_name: t.string, isNew: t.boolean }
);
export type FeaturedService = t.TypeOf<typeof FeaturedService>;

export const FeaturedServices = record("FeaturedServices", { services: list(FeaturedService) });
export type FeaturedServices = t.TypeOf<typeof FeaturedServices>;

/**
 * Keys and values are the same, so `keyof` also gives the values as they are sent to the backend.
 */
export const ScopeEnum = { NATIONAL: "NATIONAL", LOCAL: "LOCAL" } as const;
export type ScopeType = keyof typeof ScopeEnum;
export const CategoryEnum = { SPECIAL: "SPECIAL", STANDARD: "STANDARD" } as const;

export const ServiceTopic = record("ServiceTopic", { id: t.number, name: t.string });

/**
 * Only `scope` is required. A service may come without a category, and readers have to decide what
 * that means for them.
 */
export const ServiceBaseMetadata = record(
  "ServiceBaseMetadata",
  { scope: enumeration("scope", ScopeEnum) },
  {
    ...serviceLinks,
    custom_special_flow: NonEmptyString,
    category: enumeration("category", CategoryEnum)
  }
);

/**
 * The topic may be absent, but one that is present needs both its id and its name.
 */
export const ServiceMetadata = intersection(
  "ServiceMetadata",
  ServiceBaseMetadata,
  record("ServiceMetadata2", {}, { topic: ServiceTopic })
);

/**
 * A malformed fiscal code here makes the decoding of the whole service fail, not just that of its
 * organisation.
 */
export const Organization = record(
  "Organization",
  { name: NonEmptyString, fiscal_code: OrganizationFiscalCode },
  { department_name: NonEmptyString }
);

export const AvailableNotificationChannels = list(NotificationChannel);

/**
 * Without `version` the whole answer is refused. The description and the channels may be absent,
 * and an absent list of channels is not the same as an empty one.
 */
export const ServiceDetails = record(
  "ServiceDetails",
  {
    id: t.string,
    name: t.string,
    organization: Organization,
    metadata: ServiceMetadata,
    version: Integer
  },
  { description: t.string, available_notification_channels: AvailableNotificationChannels }
);
export type ServiceDetails = t.TypeOf<typeof ServiceDetails>;

/** What asks for the lists of public bodies and of their services. */
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type {
  FeaturedServices,
  InstitutionServicesResource,
  Institutions,
  InstitutionsResource,
  ScopeType
} from "@/features/services/api/types";

export interface PageRequest {
  readonly offset: number;
  readonly limit: number;
  /** of the first page: those behind it stay */
  readonly isRenewal?: boolean;
}

export const paginatedInstitutionsGet = asyncAction("PAGINATED_INSTITUTIONS_GET")<
  PageRequest & { readonly scope?: ScopeType; readonly search?: string },
  InstitutionsResource,
  NetworkError
>();

export const featuredInstitutionsGet = asyncAction("FEATURED_INSTITUTIONS_GET")<
  void,
  Institutions,
  NetworkError
>();

export const featuredServicesGet = asyncAction("FEATURED_SERVICES_GET")<
  void,
  FeaturedServices,
  NetworkError
>();

export const paginatedServicesGet = asyncAction("PAGINATED_SERVICES_GET")<
  PageRequest & { readonly institutionId: string },
  InstitutionServicesResource,
  NetworkError & { readonly id: string }
>();

export const searchPaginatedInstitutionsGet = asyncAction("SEARCH_PAGINATED_INSTITUTIONS_GET")<
  PageRequest & { readonly search: string },
  InstitutionsResource,
  NetworkError
>();

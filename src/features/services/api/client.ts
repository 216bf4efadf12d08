/** The services backend: the catalogue of public bodies and of their services. What the citizen lets a service do is asked of `api/backend/`. */
import { pathSegment } from "@/api/backend/client";
import { ProblemJson } from "@/api/backend/problem";
import { type ResponseOf, type Responses, responsesDecoder } from "@/api/backend/responses";
import { defaultRetryingFetch } from "@/core/http/fetch";
import {
  type ApiOperation,
  AuthorizationBearerHeaderProducer,
  createFetchRequestForApi,
  givenEntries
} from "@/core/http/request";
import {
  FeaturedServices,
  InstitutionServicesResource,
  Institutions,
  InstitutionsResource,
  type ScopeType,
  ServiceDetails
} from "./types";

const BASE_PATH = "/api/v2";

/**
 * Spread into the table of every operation below. A status that an operation's table lacks is
 * decoded as an error, and "empty" gives an answer whose value is `undefined`.
 */
const failures = { 401: "empty", 500: ProblemJson, 502: "empty", 504: "empty" } as const;

export const findInstitutionsDefaultResponses = {
  200: InstitutionsResource,
  400: "empty",
  ...failures
} as const;
export const getFeaturedInstitutionsDefaultResponses = { 200: Institutions, ...failures } as const;
export const findInstutionServicesDefaultResponses = {
  200: InstitutionServicesResource,
  400: "empty",
  ...failures
} as const;
export const getFeaturedServicesDefaultResponses = { 200: FeaturedServices, ...failures } as const;
/**
 * 404 is declared here alone, so a caller can tell an unknown service from a failed request.
 */
export const getServiceByIdDefaultResponses = {
  200: ServiceDetails,
  404: "empty",
  ...failures
} as const;

/**
 * These operations are still called with an object, as in `getFeaturedServices({})`.
 */
type NoParams = Readonly<Record<never, never>>;
interface Page {
  readonly limit?: number;
  readonly offset?: number;
}

/**
 * The default fetch is created once for each client and shared by its operations.
 */
export const createServicesClient = (
  baseUrl: string,
  token: () => string,
  fetchApi = defaultRetryingFetch()
) => {
  // `P` is inferred from the annotation on the path's parameter, which is why paths that use none
  // of it still declare `_`. `R` comes from the table of responses, so each operation's result
  // type follows from what it declares.
  const get = <P, R extends Responses>(
    path: (params: P) => string,
    responses: R,
    query: (params: P) => Record<string, string | number | boolean> = () => ({})
  ): ApiOperation<P, ResponseOf<R>> =>
    createFetchRequestForApi(
      {
        method: "get",
        url: params => BASE_PATH + path(params),
        query,
        // The token is read when the headers are made, not when the client is created, so a client
        // outlives a change of token.
        headers: params => AuthorizationBearerHeaderProducer(token())(params),
        response_decoder: responsesDecoder(responses)
      },
      { baseUrl, fetchApi }
    );
  // Ids enter a path only through `pathSegment`, which makes a call with an id such as ".." fail
  // before it is sent. `givenEntries` leaves out the parameters that are absent, so they don't
  // appear in the query.
  return {
    findInstitutions: get(
      (_: Page & { readonly search?: string; readonly scope?: ScopeType }) => "/institutions",
      findInstitutionsDefaultResponses,
      ({ search, scope, limit, offset }) =>
        givenEntries<string | number>({ search, scope, limit, offset })
    ),
    getFeaturedInstitutions: get(
      (_: NoParams) => "/institutions/featured",
      getFeaturedInstitutionsDefaultResponses
    ),
    findInstutionServices: get(
      ({ institutionId }: Page & { readonly institutionId: string }) =>
        `/institutions/${pathSegment(institutionId)}/services`,
      findInstutionServicesDefaultResponses,
      ({ limit, offset }) => givenEntries({ limit, offset })
    ),
    getFeaturedServices: get(
      (_: NoParams) => "/services/featured",
      getFeaturedServicesDefaultResponses
    ),
    getServiceById: get(
      ({ serviceId }: { readonly serviceId: string }) => `/services/${pathSegment(serviceId)}`,
      getServiceByIdDefaultResponses
    )
  };
};
/**
 * Derived from the factory, so an operation added there belongs to the type at once.
 */
export type ServicesClient = ReturnType<typeof createServicesClient>;

/** The citizen's accesses to other bodies' sites, as the app's backend keeps them. */
import { ProblemJson } from "@/api/backend/problem";
import { type ResponseOf, type Responses, responsesDecoder } from "@/api/backend/responses";
import { defaultRetryingFetch } from "@/core/http/fetch";
import {
  ApiHeaderJson,
  type ApiOperation,
  AuthorizationBearerHeaderProducer,
  createFetchRequestForApi,
  givenEntries,
  type RequestDefinition
} from "@/core/http/request";
import { ConsentsResponseDTO } from "./records";

const BASE_PATH = "/api/v1/fims";

const failures = { 401: "empty", 500: ProblemJson, 502: "empty", 504: "empty" } as const;

export const getConsentsDefaultResponses = { 200: ConsentsResponseDTO, ...failures } as const;
export const exportsDefaultResponses = { 202: "empty", 409: "empty", ...failures } as const;

type NoParams = Readonly<Record<never, never>>;

export const createFimsClient = (
  baseUrl: string,
  token: () => string,
  fetchApi = defaultRetryingFetch()
) => {
  const operation = <P, R extends Responses>(
    path: string,
    responses: R,
    {
      headers,
      ...definition
    }: Pick<RequestDefinition<P, ResponseOf<R>>, "method"> &
      Partial<Pick<RequestDefinition<P, ResponseOf<R>>, "query" | "headers" | "body">>
  ): ApiOperation<P, ResponseOf<R>> =>
    createFetchRequestForApi(
      {
        query: () => ({}),
        ...definition,
        url: () => BASE_PATH + path,
        headers: params => ({
          ...AuthorizationBearerHeaderProducer(token())(params),
          ...headers?.(params)
        }),
        response_decoder: responsesDecoder(responses)
      },
      { baseUrl, fetchApi }
    );
  return {
    getConsents: operation("/consents", getConsentsDefaultResponses, {
      method: "get",
      query: ({ continuationToken }: { readonly continuationToken?: string }) =>
        givenEntries({ continuationToken })
    }),
    exports: operation("/exports", exportsDefaultResponses, {
      method: "post",
      headers: ApiHeaderJson,
      body: (_: NoParams) => "{}"
    })
  };
};
export type FimsClient = ReturnType<typeof createFimsClient>;

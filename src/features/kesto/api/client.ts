/** The signing backend: requests for a citizen's signature, and the signature itself. */
import { pathSegment } from "@/api/backend/client";
import { ProblemJson } from "@/api/backend/problem";
import { type ResponseOf, type Responses, responsesDecoder } from "@/api/backend/responses";
import { defaultRetryingFetch } from "@/core/http/fetch";
import {
  ApiHeaderJson,
  type ApiOperation,
  createFetchRequestForApi,
  type FetchFunction,
  type RequestDefinition
} from "@/core/http/request";
import type { KeyInfo } from "@/core/signing/keyInfo";
import { cautiousLollipopFetch } from "@/core/signing/lollipopFetch";
import type { LollipopSigningConfig } from "@/core/signing/requestInit";
import {
  FilledDocumentDetailView,
  type FilledDocumentInput,
  type IssuerEnvironment,
  Metadata,
  QtspClausesMetadataDetailView,
  SignatureDetailView,
  SignatureRequestDetailView,
  SignatureRequestList,
  type SigningInput
} from "./records";

const BASE_PATH = "/api/v1/sign";

/**
 * Spread into each table below. A status that a table doesn't name is a decoding error, not a
 * response, so these four must stay declared for callers to see them as answers.
 */
const failures = { 401: "empty", 500: ProblemJson, 502: "empty", 504: "empty" } as const;

export const getMetadataDefaultResponses = { 200: Metadata, ...failures } as const;
export const getQtspClausesMetadataDefaultResponses = {
  200: QtspClausesMetadataDetailView,
  ...failures
} as const;
/**
 * Success here is 201 alone; a 200 ends as a Left.
 */
export const createFilledDocumentDefaultResponses = {
  201: FilledDocumentDetailView,
  400: "empty",
  404: "empty",
  ...failures
} as const;
export const createSignatureDefaultResponses = {
  200: SignatureDetailView,
  400: ProblemJson,
  403: ProblemJson,
  404: ProblemJson,
  ...failures
} as const;
export const getSignatureRequestsDefaultResponses = {
  200: SignatureRequestList,
  403: ProblemJson,
  ...failures
} as const;
export const getSignatureRequestByIdDefaultResponses = {
  200: SignatureRequestDetailView,
  403: ProblemJson,
  404: ProblemJson,
  ...failures
} as const;

type NoParams = Readonly<Record<never, never>>;
/**
 * `P` is inferred from the annotated parameter of `url`, which is why operations that ignore their
 * params in the path still declare them there.
 */
type Options<P, R extends Responses> = Pick<
  RequestDefinition<P, ResponseOf<R>>,
  "method" | "url"
> & {
  readonly headers?: (params: P) => Readonly<Record<string, string>>;
  /**
   * Giving a `body` also adds the JSON content type; leaving it out omits both.
   */
  readonly body?: (params: P) => unknown;
};

/**
 * The decoder and the result type both come from `responses`, so they can't drift apart.
 */
const operations =
  (baseUrl: string, token: () => string, fetchApi: FetchFunction) =>
  <P, R extends Responses>(
    responses: R,
    { method, url, headers, body }: Options<P, R>
  ): ApiOperation<P, ResponseOf<R>> =>
    createFetchRequestForApi(
      {
        method,
        url: params => BASE_PATH + url(params),
        query: () => ({}),
        // The token is read for each request built, so a renewed one is used without making a new
        // client. An operation's own headers come last and would replace an earlier header of the
        // same name.
        headers: params => ({
          Authorization: `Bearer ${token()}`,
          ...(body && ApiHeaderJson()),
          ...headers?.(params)
        }),
        ...(body && { body: params => JSON.stringify(body(params)) }),
        response_decoder: responsesDecoder(responses)
      },
      { baseUrl, fetchApi }
    );

/**
 * Passing `fetchApi` replaces the retrying default altogether, as the tests do.
 */
export const createKestoClient = (
  baseUrl: string,
  token: () => string,
  fetchApi = defaultRetryingFetch()
) => {
  const operation = operations(baseUrl, token, fetchApi);
  return {
    getMetadata: operation(getMetadataDefaultResponses, {
      method: "get",
      // Without params the caller still passes an object: `getMetadata({})`.
      url: (_: NoParams) => "/metadata"
    }),
    getQtspClausesMetadata: operation(getQtspClausesMetadataDefaultResponses, {
      method: "get",
      url: (_: { readonly issuerEnvironment: IssuerEnvironment }) => "/qtsp/clauses",
      // The issuer's environment travels as a header, not in the path or the query.
      headers: ({ issuerEnvironment }) => ({
        "x-zelvosign-issuer-environment": issuerEnvironment
      })
    }),
    createFilledDocument: operation(createFilledDocumentDefaultResponses, {
      method: "post",
      url: (_: { readonly body: FilledDocumentInput }) => "/qtsp/clauses/filled_document",
      body: ({ body }) => body
    }),
    getSignatureRequests: operation(getSignatureRequestsDefaultResponses, {
      method: "get",
      url: (_: NoParams) => "/signature-requests"
    }),
    getSignatureRequestById: operation(getSignatureRequestByIdDefaultResponses, {
      method: "get",
      // `pathSegment` escapes the id, so "a/b" stays one segment: `/signature-requests/a%2Fb`.
      url: ({ id }: { readonly id: string }) => `/signature-requests/${pathSegment(id)}`
    })
  };
};
export type KestoClient = ReturnType<typeof createKestoClient>;

/** For one signature: the device key vouches for its nonce and challenges. */
export const createKestoClientWithLollipop = (
  baseUrl: string,
  token: () => string,
  keyInfo: KeyInfo,
  lollipopConfig: LollipopSigningConfig
) => {
  // The signing fetch takes the place of the retrying default and is bound to this key and config,
  // so a client belongs to the signature they were made for. `createSignature` exists only on this
  // client, which keeps it from being sent through the plain fetch.
  const operation = operations(baseUrl, token, cautiousLollipopFetch(lollipopConfig, keyInfo));
  return {
    createSignature: operation(createSignatureDefaultResponses, {
      method: "post",
      url: (_: { readonly body: SigningInput }) => "/signatures",
      // Only the inner `body` is serialised, not the params object around it.
      body: ({ body }) => body
    })
  };
};

/** Renews a session by a request that the device key signs. */
import { record } from "@/core/codecs/records";
import { NonEmptyString } from "@/core/codecs/strings";
import { defaultRetryingFetch } from "@/core/http/fetch";
import { ApiHeaderJson, createFetchRequestForApi, type FetchFunction } from "@/core/http/request";
import type { KeyInfo } from "@/core/signing/keyInfo";
import { lollipopFetch } from "@/core/signing/lollipopFetch";
import { ProblemJson } from "./problem";
import { type Responses, responsesDecoder } from "./responses";

export const GenerateNonceResponse = record("GenerateNonceResponse", { nonce: NonEmptyString });
export const FastLoginResponse = record("FastLoginResponse", { token: NonEmptyString });

export const lvGenerateNonceDefaultResponses = {
  200: GenerateNonceResponse,
  500: ProblemJson
} as const;
export const fastLoginDefaultResponses = {
  200: FastLoginResponse,
  401: "empty",
  403: "empty",
  500: ProblemJson,
  502: "empty",
  504: "empty"
} as const;

const BASE_PATH = "/api/v1/fast-login";
/** A renewal is attempted by its worker, each time with a new nonce. */
const ATTEMPTS = 1;
const TIMEOUT_MS = 9000;

const post = <R extends Responses>(
  baseUrl: string,
  path: string,
  responses: R,
  fetchApi: FetchFunction
) => {
  const operation = createFetchRequestForApi(
    {
      method: "post",
      url: (_: Readonly<Record<never, never>>) => BASE_PATH + path,
      query: () => ({}),
      headers: ApiHeaderJson,
      body: () => "{}",
      response_decoder: responsesDecoder(responses)
    },
    { baseUrl, fetchApi }
  );
  return () => operation({});
};

export const lvGenerateNonce = (baseUrl: string) =>
  post(baseUrl, "/nonce/generate", lvGenerateNonceDefaultResponses, defaultRetryingFetch());

export const fastLogin = (baseUrl: string, keyInfo: KeyInfo, nonce: string) =>
  post(
    baseUrl,
    "",
    fastLoginDefaultResponses,
    lollipopFetch({ nonce }, keyInfo, ATTEMPTS, TIMEOUT_MS)
  );

/** The backend's check of requests that the device key signs. */
import * as t from "io-ts";
import { ProblemJson } from "@/api/backend/problem";
import { responsesDecoder } from "@/api/backend/responses";
import { record } from "@/core/codecs/records";
import { ApiHeaderJson, createFetchRequestForApi } from "@/core/http/request";
import type { KeyInfo } from "@/core/signing/keyInfo";
import { lollipopFetch } from "@/core/signing/lollipopFetch";
import type { LollipopSigningConfig } from "@/core/signing/requestInit";

export const SignMessageResponse = record("SignMessageResponse", {}, { response: t.string });

export const signMessageDefaultResponses = {
  200: SignMessageResponse,
  400: ProblemJson,
  401: "empty",
  500: ProblemJson
} as const;

interface SignMessageParams {
  readonly body: { readonly message: string };
  readonly token: string;
}

export const createLollipopClient = (
  baseUrl: string,
  keyInfo: KeyInfo,
  signingConfig: LollipopSigningConfig
) => ({
  signMessage: createFetchRequestForApi(
    {
      method: "post",
      url: (_: SignMessageParams) => "/first-lollipop/sign",
      query: () => ({}),
      headers: ({ token }) => ({ Authorization: `Bearer ${token}`, ...ApiHeaderJson() }),
      body: ({ body }) => JSON.stringify(body),
      response_decoder: responsesDecoder(signMessageDefaultResponses)
    },
    { baseUrl, fetchApi: lollipopFetch(signingConfig, keyInfo) }
  )
});

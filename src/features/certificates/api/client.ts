import { ProblemJson } from "@/api/backend/problem";
import { type ResponseOf, responsesDecoder } from "@/api/backend/responses";
import { defaultRetryingFetch } from "@/core/http/fetch";
import {
  ApiHeaderJson,
  type ApiOperation,
  AuthorizationBearerHeaderProducer,
  composeHeaderProducers,
  createFetchRequestForApi
} from "@/core/http/request";
import type { PreferredLanguageEnum } from "@/i18n/preferredLanguage";
import { Certificate } from "./records";

export const getCertificateDefaultResponses = {
  200: Certificate,
  400: ProblemJson,
  401: "empty",
  403: "empty",
  410: "empty",
  500: ProblemJson,
  504: "empty"
} as const;

interface CertificateRequest {
  readonly accessData: {
    readonly auth_code: string;
    readonly preferred_languages: ReadonlyArray<PreferredLanguageEnum>;
  };
}
export type GetCertificate = ApiOperation<
  CertificateRequest,
  ResponseOf<typeof getCertificateDefaultResponses>
>;

export const BackendEuCovidCertClient = (
  baseUrl: string,
  token: () => string,
  fetchApi = defaultRetryingFetch()
): { readonly getCertificate: GetCertificate } => ({
  getCertificate: createFetchRequestForApi(
    {
      method: "post",
      url: () => "/api/v1/eucovidcert/certificate",
      query: () => ({}),
      headers: params =>
        composeHeaderProducers(AuthorizationBearerHeaderProducer(token()), ApiHeaderJson)(params),
      body: ({ accessData }) => JSON.stringify({ accessData }),
      response_decoder: responsesDecoder(getCertificateDefaultResponses)
    },
    { baseUrl, fetchApi }
  )
});

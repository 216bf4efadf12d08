/** What is asked without a session: the remote configuration and the test login. */
import { record } from "@/core/codecs/records";
import { NonEmptyString } from "@/core/codecs/strings";
import { defaultRetryingFetch } from "@/core/http/fetch";
import { ApiHeaderJson, basicResponseDecoder, createFetchRequestForApi } from "@/core/http/request";
import { BackendStatus } from "./backendStatus";

export const CdnBackendStatusClient = (baseUrl: string, fetchApi = defaultRetryingFetch()) => ({
  getStatus: createFetchRequestForApi(
    {
      method: "get",
      // each request has an address of its own, so that no cache answers it
      url: (_: Readonly<Record<never, never>>) => `status/backend.json?ms=${Date.now()}`,
      query: () => ({}),
      headers: () => ({}),
      response_decoder: basicResponseDecoder(BackendStatus)
    },
    { baseUrl, fetchApi }
  )
});

export const AccessToken = record("AccessToken", { token: NonEmptyString });

export interface TestLoginParams {
  readonly username: string;
  readonly password: string;
}

export const BackendPublicClient = (baseUrl: string, fetchApi = defaultRetryingFetch()) => ({
  /** `loginHeaders` prove the device key; none without one. */
  postTestLogin: (loginHeaders: Readonly<Record<string, string>> = {}) =>
    createFetchRequestForApi(
      {
        method: "post",
        url: (_: TestLoginParams) => "/test-login",
        query: () => ({}),
        headers: () => ({ ...ApiHeaderJson(), ...loginHeaders }),
        body: ({ username, password }) => JSON.stringify({ username, password }),
        response_decoder: basicResponseDecoder(AccessToken)
      },
      { baseUrl, fetchApi }
    )
});

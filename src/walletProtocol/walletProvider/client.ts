import * as E from "fp-ts/Either";
import * as t from "io-ts";
import { closedRecord } from "@/core/codecs/records";
import type { FetchFunction } from "@/core/http/request";
import { WalletProviderResponseError } from "@/walletProtocol/errors";
import { parseJson } from "@/walletProtocol/json";
import { clockLeadOver, defaultFetch, isOwnRefusal, JSON_BODY } from "@/walletProtocol/requests";
import type { FetchOptions } from "@/walletProtocol/types";

export const NonceDetailView = closedRecord("NonceDetailView", { nonce: t.string });

/** What each endpoint takes; who asks checks what it reads of the answer. */
export interface EndpointByMethod {
  readonly get: { readonly "/nonce": undefined };
  readonly post: {
    readonly "/wallet-instances": {
      readonly challenge: string;
      readonly key_attestation: string;
      readonly hardware_key_tag: string;
    };
    readonly "/token": {
      readonly grant_type: "urn:ietf:params:oauth:grant-type:jwt-bearer";
      readonly assertion: string;
    };
  };
  readonly put: { readonly "/wallet-instances/current/status": { readonly status: "REVOKED" } };
}
type Method = keyof EndpointByMethod;
type Parameters = { readonly body: object };
type Fetcher = (method: Method, url: string, parameters?: Parameters) => Promise<unknown>;

export class ApiClient {
  private baseUrl = "";

  constructor(private readonly fetcher: Fetcher) {}

  setBaseUrl(baseUrl: string) {
    this.baseUrl = baseUrl;
    return this;
  }
  get(path: keyof EndpointByMethod["get"]) {
    return this.fetcher("get", this.baseUrl + path);
  }
  post<Path extends keyof EndpointByMethod["post"]>(
    path: Path,
    parameters: { readonly body: EndpointByMethod["post"][Path] }
  ) {
    return this.fetcher("post", this.baseUrl + path, parameters);
  }
  put<Path extends keyof EndpointByMethod["put"]>(
    path: Path,
    parameters: { readonly body: EndpointByMethod["put"][Path] }
  ) {
    return this.fetcher("put", this.baseUrl + path, parameters);
  }
}

export const createApiClient = (fetcher: Fetcher, baseUrl = ""): ApiClient =>
  new ApiClient(fetcher).setBaseUrl(baseUrl);

const ProblemDetail = closedRecord(
  "ProblemDetail",
  {},
  { type: t.string, title: t.string, status: t.number, detail: t.string, instance: t.string }
);
type ProblemDetail = t.TypeOf<typeof ProblemDetail>;

const INVALID = "Invalid response from Wallet Provider";

const problemOf = async (response: Response) => {
  const clockLead = clockLeadOver(response);
  const text = await response.text().catch(() => undefined);
  const answer = await Promise.resolve(text ?? "")
    .then(parseJson)
    .catch(() => undefined);
  const nothing: ProblemDetail = {};
  const {
    title = INVALID,
    type,
    detail
  } = E.getOrElse(() => nothing)(ProblemDetail.decode(answer));
  const isOfProvider = text !== undefined && isOwnRefusal(text);
  return new WalletProviderResponseError(
    title,
    type,
    detail,
    response.status,
    clockLead,
    isOfProvider
  );
};

const fetcherOf =
  (appFetch: FetchFunction): Fetcher =>
  async (method, url, parameters) => {
    const response = await appFetch(url, {
      method: method.toUpperCase(),
      headers: JSON_BODY,
      body: parameters && JSON.stringify(parameters.body)
    });
    if (!response.ok) {
      throw await problemOf(response);
    }
    const text = await response.text();
    // what was done may be answered with no more than a status
    return text !== "" && response.headers.get("content-type")?.includes("application/json")
      ? parseJson(text)
      : text;
  };

export interface WalletProviderOptions extends FetchOptions {
  readonly walletProviderBaseUrl: string;
}

export const getWalletProviderClient = ({
  walletProviderBaseUrl,
  appFetch = defaultFetch
}: WalletProviderOptions): ApiClient => createApiClient(fetcherOf(appFetch), walletProviderBaseUrl);

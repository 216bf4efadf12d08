/** Backend operations written down as data, and the decoders that read their answers by status. */
import { identity } from "fp-ts/function";
import * as t from "io-ts";
import { httpFetch } from "@/platform/http";

export type FetchFunction = (url: string, init?: RequestInit) => Promise<Response>;

export interface DecodedResponse<Status extends number = number, Value = unknown> {
  readonly status: Status;
  readonly value: Value;
  readonly headers: Headers;
}

/** Gives undefined for a status that it doesn't handle. */
export type ResponseDecoder<R extends DecodedResponse> = (
  response: Response
) => Promise<t.Validation<R> | undefined>;

export type HeaderProducer<P> = (params: P) => Readonly<Record<string, string>>;
/** Leaves out what the caller didn't give: every entry is sent. */
export type QueryProducer<P> = (params: P) => Readonly<Record<string, string | number | boolean>>;

/** what a decoder gives */
export type DecodedBy<D> = D extends ResponseDecoder<infer R> ? R : never;

export interface RequestDefinition<P, R extends DecodedResponse> {
  readonly method: "get" | "post" | "put" | "delete";
  readonly url: (params: P) => string;
  readonly query: QueryProducer<P>;
  readonly headers: HeaderProducer<P>;
  /** not read for "get" and "delete" */
  readonly body?: (params: P) => string;
  readonly response_decoder: ResponseDecoder<R>;
}

/** Rejects when no answer came, or when it isn't the JSON that it should be. */
export type ApiOperation<P, R extends DecodedResponse> = (params: P) => Promise<t.Validation<R>>;

export interface RequestOptions {
  readonly baseUrl?: string;
  readonly fetchApi?: FetchFunction;
}

const join = (baseUrl: string, path: string) =>
  baseUrl === "" || baseUrl.endsWith("/") || path.startsWith("/")
    ? baseUrl + path
    : `${baseUrl}/${path}`;

const queryString = (query: Readonly<Record<string, string | number | boolean>>) => {
  const entries = Object.entries(query).map(
    ([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`
  );
  return entries.length > 0 ? `?${entries.join("&")}` : "";
};

/** A response itself prints as nothing. */
const unexpected = ({ status }: Response) => t.failure<never>({ status }, []);

export const createFetchRequestForApi =
  <P, R extends DecodedResponse>(
    definition: RequestDefinition<P, R>,
    { baseUrl = "", fetchApi = httpFetch }: RequestOptions = {}
  ): ApiOperation<P, R> =>
  async params => {
    const { method, url, query, headers, body, response_decoder } = definition;
    const headerRecord = headers(params);
    const carriesBody = method !== "get" && method !== "delete";
    const response = await fetchApi(join(baseUrl, url(params)) + queryString(query(params)), {
      method,
      ...(Object.keys(headerRecord).length > 0 && { headers: headerRecord }),
      ...(carriesBody && body && { body: body(params) })
    });
    return (await response_decoder(response)) ?? unexpected(response);
  };

/** The entries of a query that the caller gave. */
export const givenEntries = <T extends string | number | boolean>(
  query: Readonly<Record<string, T | undefined>>
): Record<string, T> =>
  Object.fromEntries(
    Object.entries(query).filter((entry): entry is [string, T] => entry[1] !== undefined)
  );

// headers

export const ApiHeaderJson = (): { readonly "Content-Type": string } => ({
  "Content-Type": "application/json"
});

/** The second producer's headers win. */
export const composeHeaderProducers =
  <P1, P2>(first: HeaderProducer<P1>, second: HeaderProducer<P2>): HeaderProducer<P1 & P2> =>
  params => ({ ...first(params), ...second(params) });

export const ParamAuthorizationBearerHeaderProducer =
  (): HeaderProducer<{ readonly token: string }> =>
  ({ token }) => ({ Authorization: `Bearer ${token}` });

export const AuthorizationBearerHeaderProducer =
  (token: string): HeaderProducer<unknown> =>
  () => ({ Authorization: `Bearer ${token}` });

// answers

export const ioResponseDecoder =
  <S extends number, A, O>(
    status: S,
    codec: t.Type<A, O>,
    preprocess: (json: unknown) => unknown = identity
  ): ResponseDecoder<DecodedResponse<S, A>> =>
  async response => {
    if (response.status !== status) {
      return undefined;
    }
    const result = codec.decode(preprocess(await response.json()));
    return result._tag === "Left"
      ? result
      : t.success({ status, value: result.right, headers: response.headers });
  };

const bodilessDecoder =
  <S extends number, V>(
    status: S,
    read: (response: Response) => V | Promise<V>
  ): ResponseDecoder<DecodedResponse<S, V>> =>
  async response =>
    response.status === status
      ? t.success({ status, value: await read(response), headers: response.headers })
      : undefined;

export const constantResponseDecoder = <S extends number, V>(status: S, value: V) =>
  bodilessDecoder(status, () => value);

/** Gives the status text. */
export const basicErrorResponseDecoder = <S extends number>(status: S) =>
  bodilessDecoder(status, response => response.statusText);

export const bufferArrayResponseDecoder = <S extends number>(status: S) =>
  bodilessDecoder(status, async response => new Uint8Array(await response.arrayBuffer()));

/** The first decoder that handles the status decides, also when it refuses the body. */
export const composeResponseDecoders =
  <A extends DecodedResponse, B extends DecodedResponse>(
    first: ResponseDecoder<A>,
    second: ResponseDecoder<B>
  ): ResponseDecoder<A | B> =>
  async response =>
    (await first(response)) ?? (await second(response));

export const basicResponseDecoder = <A, O>(
  codec: t.Type<A, O>,
  preprocess?: (json: unknown) => unknown
) =>
  composeResponseDecoders(
    composeResponseDecoders(
      ioResponseDecoder(200, codec, preprocess),
      basicErrorResponseDecoder(404)
    ),
    basicErrorResponseDecoder(500)
  );

/** Builds a definition step by step; each step leaves the builder before it as it was. */
export class ApiRequestBuilder<P, R extends DecodedResponse> {
  private constructor(private readonly definition: RequestDefinition<P, R>) {}

  private static of(method: "get" | "post" | "put") {
    const hasBody = method !== "get";
    return new ApiRequestBuilder<unknown, never>({
      method,
      url: () => "",
      query: () => ({}),
      headers: () => (hasBody ? ApiHeaderJson() : {}),
      ...(hasBody && { body: () => "{}" }),
      response_decoder: async response => unexpected(response)
    });
  }

  static readonly ofGet = () => ApiRequestBuilder.of("get");
  static readonly ofPost = () => ApiRequestBuilder.of("post");
  static readonly ofPut = () => ApiRequestBuilder.of("put");

  withQuery<Q>(query: QueryProducer<Q>): ApiRequestBuilder<P & Q, R> {
    const old = this.definition.query;
    return new ApiRequestBuilder({
      ...this.definition,
      query: (params: P & Q) => ({ ...old(params), ...query(params) })
    });
  }

  withHeaders<Q>(headers: HeaderProducer<Q>): ApiRequestBuilder<P & Q, R> {
    return new ApiRequestBuilder<P & Q, R>({
      ...this.definition,
      headers: composeHeaderProducers(this.definition.headers, headers)
    });
  }

  withResponseDecoder<S extends DecodedResponse>(
    response_decoder: ResponseDecoder<S>
  ): ApiRequestBuilder<P, S> {
    return new ApiRequestBuilder({ ...this.definition, response_decoder });
  }

  get(): RequestDefinition<P, R> {
    return this.definition;
  }
}

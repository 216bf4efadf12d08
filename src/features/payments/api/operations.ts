/** How the clients are made whose token each call brings along: the payment platform's and the initiatives'. */
import { type ResponseOf, type Responses, responsesDecoder } from "@/api/backend/responses";
import { cautiousFetch, defaultRetryingFetch, insistentFetch } from "@/core/http/fetch";
import {
  type ApiOperation,
  createFetchRequestForApi,
  type FetchFunction,
  givenEntries,
  type RequestDefinition
} from "@/core/http/request";

interface Options<P> {
  readonly query?: (params: P) => Readonly<Record<string, string | number | undefined>>;
  readonly headers?: (params: P) => Readonly<Record<string, string | undefined>>;
  /** sent as JSON */
  readonly body?: (params: P) => unknown;
}

export const JSON_HEADER = { "Content-Type": "application/json" };

/** Each call brings its own token along. `questionHeaders`: what GET requests send */
export const platformOperations = <Token>(
  baseUrl: string,
  basePath: string,
  tokenOf: (params: Token) => string,
  questionHeaders: Readonly<Record<string, string>> = {}
) => {
  const through =
    (fetchApi: FetchFunction) =>
    <P, R extends Responses>(
      method: RequestDefinition<P, never>["method"],
      path: (params: P) => string,
      responses: R,
      { query, headers, body }: Options<P> = {}
    ): ApiOperation<P & Token, ResponseOf<R>> =>
      createFetchRequestForApi<P & Token, ResponseOf<R>>(
        {
          method,
          url: params => basePath + path(params),
          query: params => givenEntries(query?.(params) ?? {}),
          headers: params => ({
            Authorization: `Bearer ${tokenOf(params)}`,
            ...givenEntries(headers?.(params) ?? {}),
            ...(method === "get" ? questionHeaders : JSON_HEADER)
          }),
          body: body && (params => JSON.stringify(body(params))),
          response_decoder: responsesDecoder(responses)
        },
        { baseUrl, fetchApi }
      );
  return {
    ask: through(defaultRetryingFetch()),
    /** For a read whose failure would end the whole flow. */
    askTwice: through(insistentFetch()),
    /** What would do harm if done twice. */
    once: through(cautiousFetch())
  };
};

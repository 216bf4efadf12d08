/** The payment manager, through which notices were paid before. */
import { type ResponseOf, type Responses, responsesDecoder } from "@/api/backend/responses";
import { fetchPaymentManagerLongTimeout } from "@/app/config";
import { defaultRetryingFetch } from "@/core/http/fetch";
import {
  type ApiOperation,
  createFetchRequestForApi,
  ParamAuthorizationBearerHeaderProducer
} from "@/core/http/request";
import { PspResponse, SessionResponse, TransactionListResponse } from "./records";

/** transactions a page */
const PAGE_SIZE = 10;

const failures = { 401: "empty", 403: "empty", 404: "empty" } as const;
export const startSessionDefaultResponses = { 200: SessionResponse, ...failures } as const;
export const getTransactionsDefaultResponses = {
  200: TransactionListResponse,
  ...failures
} as const;
export const getPspDefaultResponses = { 200: PspResponse, ...failures } as const;

export const createPaymentManagerClient = (
  baseUrl: string,
  fetchApi = defaultRetryingFetch(fetchPaymentManagerLongTimeout, 0)
) => {
  /** with the token that `getSession` gives */
  const get = <P, R extends Responses>(
    path: (params: P) => string,
    responses: R
  ): ApiOperation<P & { readonly token: string }, ResponseOf<R>> =>
    createFetchRequestForApi<P & { readonly token: string }, ResponseOf<R>>(
      {
        method: "get",
        url: path,
        query: () => ({}),
        headers: ParamAuthorizationBearerHeaderProducer(),
        response_decoder: responsesDecoder(responses)
      },
      { baseUrl, fetchApi }
    );
  return {
    getSession: createFetchRequestForApi(
      {
        method: "get",
        url: () => "/v1/users/actions/start-session",
        query: ({ walletToken }: { readonly walletToken: string }) => ({ token: walletToken }),
        headers: () => ({}),
        response_decoder: responsesDecoder(startSessionDefaultResponses)
      },
      { baseUrl, fetchApi }
    ),
    getTransactions: get(
      ({ start }: { readonly start: number }) =>
        `/v1/transactions?start=${start}&size=${PAGE_SIZE}`,
      getTransactionsDefaultResponses
    ),
    getPsp: get(({ id }: { readonly id: number }) => `/v1/psps/${id}`, getPspDefaultResponses)
  };
};
export type PaymentManagerClient = ReturnType<typeof createPaymentManagerClient>;

/** The payment manager, through which notices were paid before: saved methods, past payments and providers. */
import { pathSegment } from "@/api/backend/client";
import { type ResponseOf, type Responses, responsesDecoder } from "@/api/backend/responses";
import { AbiListResponse } from "@/api/content/banks";
import { fetchPaymentManagerLongTimeout } from "@/app/config";
import { cautiousFetch } from "@/core/http/fetch";
import {
  ApiHeaderJson,
  type ApiOperation,
  createFetchRequestForApi,
  givenEntries,
  type HeaderProducer,
  type RequestDefinition
} from "@/core/http/request";
import { format } from "@/i18n/dates";
import { getLocalePrimaryWithFallback } from "@/i18n/locale";
import {
  type BancomatCardsRequest,
  type BPayRequest,
  type CobadgePaymentInstrumentsRequest,
  RestBPayResponse,
  RestCobadgeResponse,
  RestPanResponse
} from "./instruments";
import {
  type EnableableFunctions,
  PatchedDeleteWalletResponse,
  PatchedWalletV2ListResponse,
  PatchedWalletV2Response,
  type Wallet,
  WalletListResponse,
  type WalletPspRequest,
  WalletResponse
} from "./methods";
import {
  PaymentResponse,
  PaypalPspListResponse,
  PspDataListResponse,
  PspListResponse,
  PspResponse,
  pmLookupHeaderKey,
  SessionResponse,
  TallixErrorResponse,
  TransactionListResponse,
  TransactionResponse
} from "./records";

/** transactions a page */
const PAGE_SIZE = 10;

const refused = { 401: "empty", 403: "empty" } as const;
const found = <B extends Responses[number]>(body: B) =>
  ({ 200: body, ...refused, 404: "empty" }) as const;
const saved = <B extends Responses[number]>(body: B) => ({ ...found(body), 201: "empty" }) as const;
const deleted = <B extends Responses[number]>(body: B) =>
  ({ 200: body, 204: "empty", ...refused }) as const;

/** What every operation needs but the two that go without a session. */
export interface Access {
  /** what `getSession` gives */
  readonly token: string;
  /** tells which requests belong to one payment, while there is one */
  readonly lookUpId: string | undefined;
}

const bearer = ({ token, lookUpId }: Access) => ({
  Authorization: `Bearer ${token}`,
  ...(lookUpId && { [pmLookupHeaderKey]: lookUpId })
});

interface Id<T = number> {
  readonly id: T;
}
interface OfBank {
  readonly abi?: string;
}
interface ForPayment {
  readonly idPayment: string;
  readonly idWallet?: number;
}
interface Body<T> {
  readonly body: T;
}

const json = ({ body }: Body<unknown>) => JSON.stringify(body);
const language = () => ({ language: getLocalePrimaryWithFallback() });

const DAY_MS = 86_400_000;

/** Cards tell a day only, which was read as midnight in UTC. */
const dayOf = (date: Date) =>
  date.getTime() % DAY_MS === 0 ? date.toISOString().slice(0, 10) : format(date, "YYYY-MM-DD");

const cobadgeInstrumentReplacer = (name: string, value: unknown) =>
  name === "expiringDate" && typeof value === "string" ? dayOf(new Date(value)) : value;

interface Options<P> {
  readonly query?: (params: P) => Readonly<Record<string, string | number | boolean | undefined>>;
  readonly headers?: HeaderProducer<P>;
  readonly body?: (params: P) => string;
}

export const createPaymentManagerClient = (
  baseUrl: string,
  fetchApi = cautiousFetch(fetchPaymentManagerLongTimeout, 0)
) => {
  const withoutSession = <P, R extends Responses>(
    method: RequestDefinition<P, never>["method"],
    url: (params: P) => string,
    responses: R,
    { query = () => ({}), headers = () => ({}), body }: Options<P> = {}
  ): ApiOperation<P, ResponseOf<R>> =>
    createFetchRequestForApi(
      {
        method,
        url,
        query: params => givenEntries(query(params)),
        headers,
        body,
        response_decoder: responsesDecoder(responses)
      },
      { baseUrl, fetchApi }
    );
  const operation = <P, R extends Responses>(
    method: RequestDefinition<P, never>["method"],
    url: (params: P) => string,
    responses: R,
    { headers, ...options }: Options<P> = {}
  ) =>
    withoutSession<P & Access, R>(method, url, responses, {
      ...options,
      headers: params => ({
        ...bearer(params),
        ...(options.body && ApiHeaderJson()),
        ...headers?.(params)
      })
    });

  return {
    getSession: withoutSession(
      "get",
      (_: { readonly walletToken: string }) => "/v1/users/actions/start-session",
      found(SessionResponse),
      { query: ({ walletToken }) => ({ token: walletToken }) }
    ),

    // past payments
    getTransactions: operation(
      "get",
      (_: { readonly start: number }) => "/v1/transactions",
      found(TransactionListResponse),
      { query: ({ start }) => ({ start, size: PAGE_SIZE }) }
    ),
    getTransaction: operation(
      "get",
      ({ id }: Id) => `/v1/transactions/${id}`,
      found(TransactionResponse)
    ),

    // the payment under way
    /** After a 422, too, the payment may go on. */
    checkPayment: withoutSession(
      "get",
      ({ id }: Id<string>) => `/v1/payments/${pathSegment(id)}/actions/check`,
      { ...found(PaymentResponse), 422: "empty" } as const
    ),
    deletePayment: operation(
      "delete",
      ({ id }: Id<string>) => `/v1/payments/${pathSegment(id)}/actions/delete`,
      { ...deleted("empty"), 404: "empty" } as const,
      { headers: ApiHeaderJson }
    ),

    // providers
    getPspList: operation("get", (_: ForPayment) => "/v1/psps", found(PspListResponse), {
      query: ({ idPayment, idWallet }) => ({
        paymentType: "CREDIT_CARD",
        idPayment,
        idWallet: idWallet || undefined,
        ...language()
      })
    }),
    getAllPspList: operation(
      "get",
      (_: Required<ForPayment>) => "/v1/psps/all",
      found(PspListResponse),
      { query: ({ idPayment, idWallet }) => ({ idPayment, idWallet, ...language() }) }
    ),
    getPsp: operation("get", ({ id }: Id) => `/v1/psps/${id}`, found(PspResponse)),
    getPspV2: operation(
      "get",
      ({ idPayment }: Required<ForPayment>) => `/v2/payments/${pathSegment(idPayment)}/psps`,
      found(PspDataListResponse),
      { query: ({ idWallet }) => ({ ...language(), idWallet, isList: true }) }
    ),
    searchPayPalPsp: operation("get", () => "/v3/paypal/psps", found(PaypalPspListResponse), {
      query: language
    }),

    // saved methods
    getWallets: operation("get", () => "/v1/wallet", found(WalletListResponse)),
    getWalletsV2: operation("get", () => "/v3/wallet", found(PatchedWalletV2ListResponse)),
    addWalletCreditCard: operation(
      "post",
      (_: { readonly data: Omit<Wallet, "idWallet"> }) => "/v1/wallet/cc",
      { ...saved(WalletResponse), 422: TallixErrorResponse } as const,
      { body: ({ data }) => JSON.stringify({ data }) }
    ),
    updateWalletPsp: operation(
      "put",
      ({ id }: Id & Body<WalletPspRequest>) => `/v2/wallet/${id}`,
      saved(WalletResponse),
      { body: json }
    ),
    favouriteWallet: operation(
      "post",
      ({ id }: Id) => `/v1/wallet/${id}/actions/favourite`,
      saved(WalletResponse),
      { body: () => "" }
    ),
    updatePaymentStatus: operation(
      "put",
      ({ idWallet }: { readonly idWallet: number; readonly paymentEnabled: boolean }) =>
        `/v2/wallet/${idWallet}/payment-status`,
      {
        200: PatchedWalletV2Response,
        400: "empty",
        // if this weren't readable, an expired token would never be renewed
        401: "empty",
        404: "empty",
        500: "empty"
      } as const,
      { body: ({ paymentEnabled }) => JSON.stringify({ data: { tallix: paymentEnabled } }) }
    ),
    deleteWallet: operation("delete", ({ id }: Id) => `/v1/wallet/${id}`, deleted("empty")),
    deleteAllPaymentMethodsByFunction: operation(
      "delete",
      (_: { readonly service: EnableableFunctions }) => "/v2/wallet/delete-wallets",
      deleted(PatchedDeleteWalletResponse),
      { query: ({ service }) => ({ service }), headers: ApiHeaderJson }
    ),

    // what banks find, and what the citizen adds of it
    getAbi: operation("get", () => "/v1/bancomat/abi", found(AbiListResponse), {
      query: () => ({ size: 10_000 })
    }),
    getPans: operation("get", (_: OfBank) => "/v1/bancomat/pans", found(RestPanResponse), {
      query: ({ abi }) => ({ abi })
    }),
    addPans: operation(
      "post",
      (_: Body<BancomatCardsRequest>) => "/v1/bancomat/add-wallets",
      saved(PatchedWalletV2ListResponse),
      { body: json }
    ),
    searchBPay: operation("get", (_: OfBank) => "/v1/bpay/list", found(RestBPayResponse), {
      query: ({ abi }) => ({ abi })
    }),
    addBPayToWallet: operation(
      "post",
      (_: Body<BPayRequest>) => "/v1/bpay/add-wallets",
      saved(PatchedWalletV2ListResponse),
      { body: json }
    ),
    getCobadgePans: operation(
      "get",
      (_: { readonly abiCode?: string; readonly PanCode?: string }) => "/v1/cobadge/pans",
      found(RestCobadgeResponse),
      {
        query: ({ abiCode }) => ({ abiCode }),
        headers: ({ PanCode }) => givenEntries({ PanCode: PanCode || undefined })
      }
    ),
    searchCobadgePans: operation(
      "get",
      ({ searchRequestId }: { readonly searchRequestId: string }) =>
        `/v1/cobadge/search/${pathSegment(searchRequestId)}`,
      found(RestCobadgeResponse)
    ),
    addCobadgeToWallet: operation(
      "post",
      (_: Body<CobadgePaymentInstrumentsRequest>) => "/v1/cobadge/add-wallets",
      saved(PatchedWalletV2ListResponse),
      { body: ({ body }) => JSON.stringify(body, cobadgeInstrumentReplacer) }
    )
  };
};
export type PaymentManagerClient = ReturnType<typeof createPaymentManagerClient>;

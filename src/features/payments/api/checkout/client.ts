/** The checkout: everything from the codes of a notice to the bank's page. */
import { pathSegment } from "@/api/backend/client";
import { ProblemJson } from "@/api/backend/problem";
import { PaymentMethodsResponse } from "@/features/payments/api/catalogue";
import { platformOperations } from "@/features/payments/api/operations";
import {
  NodeProblemJson404,
  NodeProblemJson409,
  NodeProblemJson502,
  PartyConfigurationFaultPaymentProblemJson
} from "./faults";
import { UserLastPaymentMethodResponse, Wallets } from "./methods";
import {
  CalculateFeeResponse,
  NewTransactionResponse,
  PaymentRequestsGetResponse,
  type RequestAuthorizationRequest,
  RequestAuthorizationResponse,
  TransactionInfo,
  WalletTransactionCreateResponse
} from "./records";

/** what can be wrong with a notice */
const nodeFailures = {
  400: ProblemJson,
  401: "empty",
  404: NodeProblemJson404,
  409: NodeProblemJson409,
  502: NodeProblemJson502,
  503: PartyConfigurationFaultPaymentProblemJson
} as const;

export const getPaymentRequestInfoForZelvoDefaultResponses = {
  200: PaymentRequestsGetResponse,
  ...nodeFailures
} as const;
export const newTransactionForZelvoDefaultResponses = {
  200: NewTransactionResponse,
  ...nodeFailures
} as const;
export const createWalletForTransactionsForZelvoDefaultResponses = {
  201: WalletTransactionCreateResponse,
  400: ProblemJson,
  401: "empty",
  500: ProblemJson,
  502: ProblemJson,
  504: "empty"
} as const;
export const getTransactionInfoForZelvoDefaultResponses = {
  200: TransactionInfo,
  400: ProblemJson,
  401: "empty",
  404: ProblemJson,
  504: ProblemJson
} as const;
export const requestTransactionUserCancellationForZelvoDefaultResponses = {
  202: "empty",
  401: "empty",
  404: ProblemJson,
  409: ProblemJson,
  500: ProblemJson,
  504: ProblemJson
} as const;
export const requestTransactionAuthorizationForZelvoDefaultResponses = {
  200: RequestAuthorizationResponse,
  400: ProblemJson,
  401: "empty",
  404: ProblemJson,
  409: ProblemJson,
  422: ProblemJson,
  500: ProblemJson,
  504: ProblemJson
} as const;
export const getAllPaymentMethodsForZelvoDefaultResponses = {
  200: PaymentMethodsResponse,
  401: "empty",
  500: ProblemJson
} as const;
export const calculateFeesForZelvoDefaultResponses = {
  200: CalculateFeeResponse,
  400: ProblemJson,
  401: "empty",
  404: ProblemJson,
  500: ProblemJson
} as const;
export const getWalletsByIdZelvoUserDefaultResponses = {
  200: Wallets,
  400: ProblemJson,
  401: "empty",
  404: ProblemJson,
  502: ProblemJson,
  504: ProblemJson
} as const;
export const getUserLastPaymentMethodUsedDefaultResponses = {
  200: UserLastPaymentMethodResponse,
  400: ProblemJson,
  401: "empty",
  404: ProblemJson,
  500: ProblemJson
} as const;

interface TransactionId {
  readonly transactionId: string;
}
interface Body<T = unknown> {
  readonly body: T;
}
const asJson = { body: ({ body }: Body) => body };

export const createPaymentClient = (baseUrl: string) => {
  const { askTwice: ask, once } = platformOperations(
    baseUrl,
    "/ecommerce/zelvo/v2",
    (params: { readonly tallixPlatformSessionToken: string }) => params.tallixPlatformSessionToken
  );
  return {
    getPaymentRequestInfoForZelvo: ask(
      "get",
      ({ rpt_id }: { readonly rpt_id: string }) => `/payment-requests/${pathSegment(rpt_id)}`,
      getPaymentRequestInfoForZelvoDefaultResponses
    ),
    createWalletForTransactionsForZelvo: once(
      "post",
      ({ transactionId }: TransactionId & Body) =>
        `/transactions/${pathSegment(transactionId)}/wallets`,
      createWalletForTransactionsForZelvoDefaultResponses,
      asJson
    ),
    newTransactionForZelvo: once(
      "post",
      (_: Body) => "/transactions",
      newTransactionForZelvoDefaultResponses,
      asJson
    ),
    getTransactionInfoForZelvo: ask(
      "get",
      ({ transactionId }: TransactionId) => `/transactions/${pathSegment(transactionId)}`,
      getTransactionInfoForZelvoDefaultResponses
    ),
    requestTransactionUserCancellationForZelvo: once(
      "delete",
      ({ transactionId }: TransactionId) => `/transactions/${pathSegment(transactionId)}`,
      requestTransactionUserCancellationForZelvoDefaultResponses
    ),
    requestTransactionAuthorizationForZelvo: once(
      "post",
      ({ transactionId }: TransactionId & Body<RequestAuthorizationRequest>) =>
        `/transactions/${pathSegment(transactionId)}/auth-requests`,
      requestTransactionAuthorizationForZelvoDefaultResponses,
      asJson
    ),
    getAllPaymentMethodsForZelvo: ask(
      "get",
      (_: { readonly amount?: number }) => "/payment-methods",
      getAllPaymentMethodsForZelvoDefaultResponses,
      { query: ({ amount }) => ({ amount }) }
    ),
    // changes nothing, however often it is asked
    calculateFeesForZelvo: ask(
      "post",
      ({ id }: Body & { readonly id: string; readonly maxOccurrences?: number }) =>
        `/payment-methods/${pathSegment(id)}/fees`,
      calculateFeesForZelvoDefaultResponses,
      { ...asJson, query: ({ maxOccurrences }) => ({ maxOccurrences }) }
    ),
    getWalletsByIdZelvoUser: ask("get", () => "/wallets", getWalletsByIdZelvoUserDefaultResponses),
    getUserLastPaymentMethodUsed: ask(
      "get",
      () => "/user/lastPaymentMethodUsed",
      getUserLastPaymentMethodUsedDefaultResponses
    )
  };
};
export type PaymentClient = ReturnType<typeof createPaymentClient>;

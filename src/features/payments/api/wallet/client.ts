/** The payment wallet: the methods that can be saved, and those that the citizen has. */
import { pathSegment } from "@/api/backend/client";
import { ProblemJson } from "@/api/backend/problem";
import { PaymentMethodsResponse } from "@/features/payments/api/catalogue";
import { platformOperations } from "@/features/payments/api/operations";
import {
  type WalletApplicationInfo,
  WalletApplicationsPartialUpdate,
  WalletCreateResponse,
  WalletInfo,
  Wallets
} from "./records";

export const getAllPaymentMethodsForZelvoDefaultResponses = {
  200: PaymentMethodsResponse,
  400: ProblemJson,
  401: "empty",
  404: ProblemJson,
  500: ProblemJson,
  502: ProblemJson,
  504: "empty"
} as const;
export const createZelvoPaymentWalletDefaultResponses = {
  201: WalletCreateResponse,
  400: ProblemJson,
  401: "empty",
  500: ProblemJson,
  502: ProblemJson,
  504: "empty"
} as const;
export const getZelvoPaymentWalletsByIdUserDefaultResponses = {
  200: Wallets,
  400: ProblemJson,
  401: "empty",
  404: "empty",
  502: "empty",
  504: "empty"
} as const;
export const getZelvoPaymentWalletByIdDefaultResponses = {
  200: WalletInfo,
  400: ProblemJson,
  401: "empty",
  404: "empty",
  504: "empty"
} as const;
export const deleteZelvoPaymentWalletByIdDefaultResponses = {
  204: "empty",
  400: ProblemJson,
  401: "empty",
  404: "empty",
  504: "empty"
} as const;
export const updateZelvoPaymentWalletApplicationsByIdDefaultResponses = {
  204: "empty",
  400: ProblemJson,
  401: "empty",
  403: ProblemJson,
  404: "empty",
  409: WalletApplicationsPartialUpdate,
  504: "empty"
} as const;

interface WalletId {
  readonly walletId: string;
}

export const createWalletClient = (baseUrl: string) => {
  const { ask, once } = platformOperations(
    baseUrl,
    "/zelvo-payment-wallet/v1",
    (params: { readonly tallixPlatformSessionToken: string }) => params.tallixPlatformSessionToken
  );
  return {
    getAllPaymentMethodsForZelvo: ask(
      "get",
      (_: { readonly amount?: number }) => "/payment-methods",
      getAllPaymentMethodsForZelvoDefaultResponses,
      { query: ({ amount }) => ({ amount }) }
    ),
    createZelvoPaymentWallet: once(
      "post",
      (_: {
        readonly body: {
          readonly applications: ReadonlyArray<string>;
          readonly useDiagnosticTracing: boolean;
          readonly paymentMethodId: string;
        };
      }) => "/wallets",
      createZelvoPaymentWalletDefaultResponses,
      { body: ({ body }) => body }
    ),
    getZelvoPaymentWalletsByIdUser: ask(
      "get",
      () => "/wallets",
      getZelvoPaymentWalletsByIdUserDefaultResponses
    ),
    getZelvoPaymentWalletById: ask(
      "get",
      ({ walletId }: WalletId) => `/wallets/${pathSegment(walletId)}`,
      getZelvoPaymentWalletByIdDefaultResponses
    ),
    deleteZelvoPaymentWalletById: once(
      "delete",
      ({ walletId }: WalletId) => `/wallets/${pathSegment(walletId)}`,
      deleteZelvoPaymentWalletByIdDefaultResponses
    ),
    updateZelvoPaymentWalletApplicationsById: once(
      "put",
      ({
        walletId
      }: WalletId & {
        readonly body: { readonly applications: ReadonlyArray<WalletApplicationInfo> };
      }) => `/wallets/${pathSegment(walletId)}/applications`,
      updateZelvoPaymentWalletApplicationsByIdDefaultResponses,
      { body: ({ body }) => body }
    )
  };
};
export type WalletClient = ReturnType<typeof createWalletClient>;

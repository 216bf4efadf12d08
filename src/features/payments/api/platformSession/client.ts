/** Gives the token that the platform's other backends ask for. */
import { ProblemJson } from "@/api/backend/problem";
import { platformOperations } from "@/features/payments/api/operations";
import { SessionTokenResponse } from "./records";

export const generateSessionWalletDefaultResponses = {
  201: SessionTokenResponse,
  400: ProblemJson,
  401: "empty",
  500: ProblemJson,
  502: ProblemJson,
  504: "empty"
} as const;

export const createTallixClient = (baseUrl: string) => {
  const { ask } = platformOperations(
    baseUrl,
    "/session-wallet/v1",
    /** the session's wallet token */
    (params: { readonly Authorization: string }) => params.Authorization
  );
  return {
    generateSessionWallet: ask("post", () => "/session", generateSessionWalletDefaultResponses, {
      body: () => ({})
    })
  };
};
export type TallixClient = ReturnType<typeof createTallixClient>;

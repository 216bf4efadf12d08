/** This phone's wallet, as the wallet provider knows it. */
import {
  WalletInstanceCreationError,
  WalletInstanceCreationIntegrityError,
  WalletProviderResponseError
} from "@/walletProtocol/errors";
import type { IntegrityContext } from "@/walletProtocol/types";
import { getWalletProviderClient, type WalletProviderOptions } from "./client";
import { getNonce } from "./nonce";

const creationError = (error: unknown) => {
  if (!(error instanceof WalletProviderResponseError)) {
    return error;
  }
  const { claim, reason, statusCode } = error;
  return statusCode === 409
    ? new WalletInstanceCreationIntegrityError(
        "Unable to create a wallet instance that fails the integrity check",
        claim,
        reason
      )
    : new WalletInstanceCreationError(
        `Unable to create the wallet instance [response status code: ${statusCode}]`,
        claim,
        reason,
        { cause: error }
      );
};

/** Registers the hardware key, and gives its tag. */
export const createWalletInstance = async ({
  integrityContext,
  ...provider
}: WalletProviderOptions & { readonly integrityContext: IntegrityContext }): Promise<string> => {
  const client = getWalletProviderClient(provider);
  const challenge = await getNonce(client);
  const key_attestation = await integrityContext.getAttestation(challenge);
  const hardware_key_tag = integrityContext.getHardwareKeyTag();
  try {
    await client.post("/wallet-instances", {
      body: { challenge, key_attestation, hardware_key_tag }
    });
  } catch (error) {
    throw creationError(error);
  }
  return hardware_key_tag;
};

export const revokeCurrentWalletInstance = async (
  provider: WalletProviderOptions
): Promise<void> => {
  await getWalletProviderClient(provider).put("/wallet-instances/current/status", {
    body: { status: "REVOKED" }
  });
};

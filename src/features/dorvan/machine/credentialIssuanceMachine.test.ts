import { NotStoredError } from "@/features/dorvan/issuanceFailures";
import {
  CredentialIssuingNotSynchronousError,
  CredentialNotEntitledError,
  StatusAttestationInvalid,
  WalletInstanceIntegrityFailedError,
  WalletInstanceRevokedError
} from "@/walletProtocol/errors";
import { mapEventToFailure } from "./credentialIssuanceMachine";

it.each([
  ["NOT_ENTITLED", new CredentialNotEntitledError("no right")],
  ["NOT_ENTITLED", new StatusAttestationInvalid("revoked", "404")],
  ["ASYNC_ISSUANCE", new CredentialIssuingNotSynchronousError("later")],
  ["NOT_STORED", new NotStoredError()],
  ["WALLET_GONE", new WalletInstanceRevokedError("gone", "c", "r")],
  ["UNSUPPORTED_DEVICE", new WalletInstanceIntegrityFailedError("refused", "c", "r")],
  ["GENERIC", new Error("offline")]
])("a document that doesn't come: %s", (type, error) => {
  expect(mapEventToFailure({ error })).toEqual({ type, reason: error });
});

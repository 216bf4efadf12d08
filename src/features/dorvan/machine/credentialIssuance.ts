/** The steps by which a further document comes into the wallet. */
import * as O from "fp-ts/Option";
import { assign, fromPromise } from "xstate";
import type { useZelvoToast } from "@/design/toasts";
import {
  CREDENTIALS_MAP,
  trackSaveCredentialSuccess,
  writeProperties
} from "@/features/dorvan/analytics";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { isIdentityExpired } from "@/features/dorvan/identity";
import type { IssuanceMoves } from "@/features/dorvan/issuanceMoves";
import { getValidStatus } from "@/features/dorvan/statusAttestation";
import { dorvanCredentialsEidSelector } from "@/features/dorvan/store/credentials";
import { dorvanWalletInstanceAttestationSelector } from "@/features/dorvan/store/dorvan";
import { dorvanCredentialsStore } from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { I18n } from "@/i18n/engine";
import { display } from "@/platform/display";
import type {
  CredentialIssuanceContext,
  CredentialIssuanceEvent,
  dorvanCredentialIssuanceMachine,
  RequestedCredential
} from "./credentialIssuanceMachine";
import { obtainCredential, requestCredential } from "./documentRequests";
import type { Issuance } from "./obtainStoredCredential";
import {
  type AppStore,
  askWalletProvider,
  required,
  sharedActions,
  sharedGuards,
  waitUntilStored
} from "./shared";

type Steps = Parameters<typeof dorvanCredentialIssuanceMachine.provide>[0];

interface Snapshot {
  readonly context: CredentialIssuanceContext;
  readonly event: CredentialIssuanceEvent;
}

/** from the citizen's consent until the issuer has it */
const LONGEST_ANSWER_MS = 60_000;

export const createCredentialIssuanceGuardsImplementation = (store: AppStore) => ({
  ...sharedGuards,
  isIdentityExpired: () => {
    const eid = dorvanCredentialsEidSelector(store.getState());
    return O.isSome(eid) && isIdentityExpired(eid.value, new Date());
  },
  isRequestOld: ({ context: { requestedCredential } }: Snapshot) =>
    requestedCredential !== undefined &&
    Date.now() > requestedCredential.exp * 1000 - LONGEST_ANSWER_MS
});

export const createCredentialIssuanceActionsImplementation = (
  moves: IssuanceMoves,
  store: AppStore,
  toast: ReturnType<typeof useZelvoToast>
): Steps["actions"] => {
  const { ISSUANCE } = DORVAN_ROUTES;
  return {
    ...sharedActions(store),
    takeWalletInstanceAttestation: assign(() => ({
      walletInstanceAttestation: dorvanWalletInstanceAttestationSelector(store.getState())
    })),
    navigateToTrustIssuerScreen: () => moves.show(ISSUANCE.CREDENTIAL_TRUST_ISSUER),
    navigateToCredentialPreviewScreen: () => moves.show(ISSUANCE.CREDENTIAL_PREVIEW),
    navigateToFailureScreen: () => moves.show(ISSUANCE.CREDENTIAL_FAILURE),
    navigateToWallet: ({ context: { credentialType } }: Snapshot) => {
      toast.success(I18n.t("features.dorvan.issuance.credentialResult.toast"));
      const property = CREDENTIALS_MAP[credentialType ?? ""];
      if (property) {
        trackSaveCredentialSuccess(property);
        void writeProperties(store.getState(), { property, value: "valid" });
      }
      moves.goToTab();
    },
    closeIssuance: ({ event }: Snapshot) => {
      if (event.type === "close" && event.tab) {
        moves.goToTab(event.tab);
      } else {
        moves.close();
      }
    },
    storeCredential: ({ context }: Snapshot) => {
      store.dispatch(dorvanCredentialsStore([required(context.credential, "credential")]));
    }
  };
};

const obtain = async (issuance: Issuance, input: CredentialIssuanceContext) => {
  const pid = O.toUndefined(dorvanCredentialsEidSelector(issuance.store.getState()));
  return obtainCredential(issuance, {
    credentialType: required(input.credentialType, "credentialType"),
    walletInstanceAttestation: required(
      input.walletInstanceAttestation,
      "walletInstanceAttestation"
    ),
    requestedCredential: required(input.requestedCredential, "requestedCredential"),
    issuerConf: required(input.issuerConf, "issuerConf"),
    clientId: required(input.clientId, "clientId"),
    codeVerifier: required(input.codeVerifier, "codeVerifier"),
    credentialDefinition: required(input.credentialDefinition, "credentialDefinition"),
    pid: required(pid, "eID")
  });
};

export const createCredentialIssuanceActorsImplementation = (store: AppStore) => ({
  getWalletAttestation: fromPromise<string>(() => askWalletProvider(store, "attest")),
  requestCredential: fromPromise<RequestedCredential, CredentialIssuanceContext>(
    async ({ input }) =>
      requestCredential({
        credentialType: required(input.credentialType, "credentialType"),
        walletInstanceAttestation: required(
          input.walletInstanceAttestation,
          "walletInstanceAttestation"
        )
      })
  ),
  obtainCredential: fromPromise<
    { readonly credential: StoredCredential },
    CredentialIssuanceContext
  >(({ input, signal }) => display.keepOnDuring(() => obtain({ store, signal }, input))),
  obtainStatusAttestation: fromPromise<StoredCredential, CredentialIssuanceContext>(
    async ({ input }) => {
      const credential = required(input.credential, "credential");
      const status = await display.keepOnDuring(() => getValidStatus(credential));
      return { ...credential, storedStatusAttestation: status };
    }
  ),
  waitUntilStored: fromPromise<void>(() => waitUntilStored(store))
});

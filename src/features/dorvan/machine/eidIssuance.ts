/** The steps of the road to the citizen's identity. */
import * as O from "fp-ts/Option";
import { assign, fromPromise } from "xstate";
import type { useZelvoToast } from "@/design/toasts";
import {
  trackDorvanDeactivated,
  trackDorvanRequest,
  trackSaveCredentialSuccess
} from "@/features/dorvan/analytics";
import { getFiscalCodeFromCredential } from "@/features/dorvan/api/claims";
import type { CredentialType, StoredCredential } from "@/features/dorvan/api/credential";
import { isWithinIssuance } from "@/features/dorvan/identity";
import { IssuanceFailureType } from "@/features/dorvan/issuanceFailures";
import type { IssuanceMoves } from "@/features/dorvan/issuanceMoves";
import {
  dorvanIdentificationSelector,
  dorvanIntegrityKeyTagSelector,
  dorvanWalletInstanceAttestationSelector,
  walletEntries,
  walletInstanceEntry
} from "@/features/dorvan/store/dorvan";
import {
  DorvanLifecycleState,
  dorvanCredentialsStore,
  dorvanIdentificationBegun,
  dorvanIdentificationEnded,
  dorvanLifecycleStateUpdated,
  dorvanLifecycleWalletReset,
  dorvanStoreIntegrityKeyTag
} from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { profileFiscalCodeSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { os } from "@/platform/os";
import { isStored, tellOnceStored } from "@/ui/storing";
import { AuthorizationError, OperationAbortedError } from "@/walletProtocol/errors";
import {
  type BegunIdentification,
  type CieAuthContext,
  type dorvanEidIssuanceMachine,
  type EidIssuanceContext,
  mapEventToFailure,
  type OutsideIdentification
} from "./eidIssuanceMachine";
import { errorOf } from "./events";
import {
  AUTH_SESSION_CLOSED,
  completeCieAuthFlow,
  completeEarlierAuthFlow,
  getPid,
  startAndCompleteFullAuthFlow,
  startCieAuthFlow
} from "./identityRequests";
import type { Issuance } from "./obtainStoredCredential";
import {
  type AppStore,
  askWalletProvider,
  required,
  sharedActions,
  sharedGuards,
  waitUntilStored,
  whenInFront
} from "./shared";

type Steps = Parameters<typeof dorvanEidIssuanceMachine.provide>[0];

interface Snapshot {
  readonly context: EidIssuanceContext;
  readonly event: object;
}

export const createEidIssuanceGuardsImplementation = (
  store: AppStore,
  { bypassIdentityMatch = false }: { readonly bypassIdentityMatch?: boolean } = {}
) => ({
  ...sharedGuards,
  isIdentificationAnswered: () =>
    Boolean(dorvanIdentificationSelector(store.getState())?.callbackUrl),
  isNativeAuthSessionClosed: ({ event }: Snapshot) => {
    const error = errorOf(event);
    return (
      error instanceof AuthorizationError &&
      error.message === JSON.stringify({ error: AUTH_SESSION_CLOSED })
    );
  },
  /** Only after a `GENERIC` failure: a lost wallet begins again at the terms, an untrusted phone stays untrusted. */
  canTryAgain: ({ context, event }: Snapshot) =>
    context.identification !== undefined &&
    mapEventToFailure(event).type === IssuanceFailureType.GENERIC,
  issuedEidMatchesAuthenticatedUser: ({ context: { eid } }: Snapshot) =>
    bypassIdentityMatch ||
    profileFiscalCodeSelector(store.getState()) === getFiscalCodeFromCredential(eid)
});

export const createEidIssuanceActionsImplementation = (
  moves: IssuanceMoves,
  store: AppStore,
  toast: ReturnType<typeof useZelvoToast>
): Steps["actions"] => {
  const { DISCOVERY, IDENTIFICATION, ISSUANCE } = DORVAN_ROUTES;
  const show = (screen: Parameters<IssuanceMoves["show"]>[0]) => () => moves.show(screen);
  const lifecycle = (state: DorvanLifecycleState) => () => {
    store.dispatch(dorvanLifecycleStateUpdated(state));
  };
  const doneText = () => I18n.t("features.dorvan.issuance.eidResult.success.toast");
  return {
    ...sharedActions(store),
    onInit: assign(() => ({
      integrityKeyTag: O.toUndefined(dorvanIntegrityKeyTagSelector(store.getState())),
      walletInstanceAttestation: dorvanWalletInstanceAttestationSelector(store.getState())
    })),
    takeUpIdentification: assign(() => {
      const earlier = dorvanIdentificationSelector(store.getState());
      return {
        earlier,
        identification: earlier?.identification,
        wantedDocument: earlier?.wantedDocument
      };
    }),
    navigateToTosScreen: show(DISCOVERY.INFO),
    navigateToIpzsPrivacyScreen: show(DISCOVERY.IPZS_PRIVACY),
    navigateToIdentificationModeScreen: show(IDENTIFICATION.MODE_SELECTION),
    navigateToIdpSelectionScreen: show(IDENTIFICATION.IDP_SELECTION),
    navigateToCiePinScreen: show(IDENTIFICATION.CIE.PIN_SCREEN),
    navigateToNfcInstructionsScreen: show(IDENTIFICATION.CIE.ACTIVATE_NFC),
    navigateToCieReadCardScreen: show(IDENTIFICATION.CIE.CARD_READER_SCREEN),
    navigateToEidPreviewScreen: show(ISSUANCE.EID_PREVIEW),
    navigateToSuccessScreen: show(ISSUANCE.EID_RESULT),
    navigateToWantedDocument: ({ context }: Snapshot) => {
      const credentialType = required(context.wantedDocument, "wantedDocument");
      trackSaveCredentialSuccess("DORVAN_ID_V2");
      moves.replaceBy([
        DORVAN_ROUTES.MAIN,
        { screen: ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION, params: { credentialType } }
      ]);
    },
    navigateToFailureScreen: show(ISSUANCE.EID_FAILURE),
    navigateToWalletRevocationScreen: show(DORVAN_ROUTES.WALLET_REVOCATION_SCREEN),
    navigateToWallet: () => {
      toast.success(doneText());
      moves.goToTab();
    },
    navigateToCredentialCatalog: moves.openCatalogue,
    closeIssuance: moves.close,
    storeIntegrityKeyTag: ({ context }: Snapshot) => {
      store.dispatch(
        dorvanStoreIntegrityKeyTag(required(context.integrityKeyTag, "integrityKeyTag"))
      );
    },
    setWalletInstanceToOperational: lifecycle(DorvanLifecycleState.DORVAN_LIFECYCLE_OPERATIONAL),
    setWalletInstanceToValid: lifecycle(DorvanLifecycleState.DORVAN_LIFECYCLE_VALID),
    storeEidCredential: ({ context }: Snapshot) => {
      store.dispatch(dorvanCredentialsStore([required(context.eid, "eid")]));
    },
    resetWalletInstance: () => {
      store.dispatch(dorvanLifecycleWalletReset());
      void tellOnceStored(store.dispatch, walletEntries, doneText());
    },
    trackWalletInstanceRevocation: () => {
      trackDorvanDeactivated(store.getState());
    }
  };
};

/** The one that the identification began with: the issuer doesn't know the key of another. */
const heldAttestation = ({ getState }: AppStore) =>
  required(dorvanWalletInstanceAttestationSelector(getState()), "walletInstanceAttestation");

/** An app that starts anew must know whether there is still an answer to wait for. */
const keepIdentification = async ({ dispatch }: AppStore, begun?: BegunIdentification) => {
  dispatch(begun ? dorvanIdentificationBegun(begun) : dorvanIdentificationEnded());
  await isStored(dispatch, [walletInstanceEntry]);
};

const identifyOutside = async (
  { store, signal }: Issuance,
  identification: OutsideIdentification,
  wantedDocument: CredentialType | undefined
) => {
  const untilInFront = whenInFront(store, signal);
  const walletAttestation = await askWalletProvider(store, "attest");
  // on iPhones the browser's page closes when the system ends the app
  const outlastsApp = identification.mode === "cieId" || os.isAndroid;
  return startAndCompleteFullAuthFlow({
    walletAttestation,
    identification,
    keep: authorization =>
      keepIdentification(
        store,
        authorization && outlastsApp
          ? {
              ...authorization,
              identification,
              wantedDocument,
              begunAt: Date.now(),
              callbackUrl: ""
            }
          : undefined
      ),
    untilInFront,
    signal
  });
};

const finishIdentification = async ({ store }: Issuance, earlier: BegunIdentification) => {
  // its answer counts once
  await keepIdentification(store);
  if (!isWithinIssuance(earlier.begunAt, Date.now())) {
    throw new Error("The answer came too late");
  }
  return completeEarlierAuthFlow(earlier, heldAttestation(store));
};

const requestEid = async (
  issuance: Issuance,
  {
    identification,
    cieAuthContext,
    earlier,
    walletInstanceAttestation,
    wantedDocument
  }: EidIssuanceContext
): Promise<StoredCredential> => {
  const chosen = required(identification, "identification");
  required(walletInstanceAttestation, "walletInstanceAttestation");
  if (chosen.mode !== "ciePin") {
    const access = await (earlier
      ? finishIdentification(issuance, earlier)
      : identifyOutside(issuance, chosen, wantedDocument));
    if (issuance.signal.aborted) {
      throw new OperationAbortedError("requestEid");
    }
    trackDorvanRequest(chosen.mode);
    return getPid(issuance, access);
  }
  if (cieAuthContext === undefined) {
    throw new Error("cieAuthContext must exist when the identification mode is ciePin");
  }
  // an answer to an earlier identification would bring a second identity
  await keepIdentification(issuance.store);
  const access = await completeCieAuthFlow({
    ...cieAuthContext,
    walletAttestation: heldAttestation(issuance.store)
  });
  trackDorvanRequest(chosen.mode);
  return getPid(issuance, { ...cieAuthContext, ...access });
};

export const createEidIssuanceActorsImplementation = (store: AppStore) => ({
  createWalletInstance: fromPromise<string>(() => askWalletProvider(store, "create")),
  revokeWalletInstance: fromPromise<void>(async () => {
    await askWalletProvider(store, "revoke");
  }),
  getWalletAttestation: fromPromise<string, Pick<EidIssuanceContext, "integrityKeyTag">>(() =>
    askWalletProvider(store, "attest")
  ),
  startCieAuthFlow: fromPromise<
    CieAuthContext,
    Pick<EidIssuanceContext, "walletInstanceAttestation">
  >(async () => ({
    ...(await startCieAuthFlow({ walletAttestation: await askWalletProvider(store, "attest") })),
    callbackUrl: ""
  })),
  requestEid: fromPromise<StoredCredential, EidIssuanceContext>(({ input, signal }) =>
    requestEid({ store, signal }, input)
  ),
  waitUntilStored: fromPromise<void>(() => waitUntilStored(store))
});

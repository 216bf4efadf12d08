/** Adds one further document to a wallet that holds the citizen's identity. */
import { assign, fromPromise, setup } from "xstate";
import type { CredentialType, StoredCredential } from "@/features/dorvan/api/credential";
import {
  type CredentialIssuanceFailure,
  CredentialIssuanceFailureTypeEnum,
  IdentityRefusedError,
  isDeviceUnsupported,
  NotStoredError
} from "@/features/dorvan/issuanceFailures";
import { DorvanTags } from "@/features/dorvan/issuanceTags";
import { isWalletUnusable } from "@/features/dorvan/saga/walletInstance";
import type { NestedScreen } from "@/navigation/service/screens";
import type { AuthorizationDetail } from "@/walletProtocol/credential/authorizationRequest";
import type { RequestObject } from "@/walletProtocol/credential/requestObject";
import {
  CredentialIssuingNotSynchronousError,
  CredentialNotEntitledError,
  StatusAttestationInvalid
} from "@/walletProtocol/errors";
import type { IssuerConf } from "@/walletProtocol/trust/shapes";
import { errorOf, notImplemented } from "./events";

/** What the issuer wants to see before it issues, and what the wallet needs to answer. */
export interface RequestedCredential {
  readonly issuerConf: IssuerConf;
  readonly clientId: string;
  readonly codeVerifier: string;
  readonly credentialDefinition: AuthorizationDetail;
  readonly requestedCredential: RequestObject;
}

export interface CredentialIssuanceContext extends Partial<RequestedCredential> {
  readonly walletInstanceAttestation?: string;
  readonly credentialType?: CredentialType;
  /** not stored yet */
  readonly credential?: StoredCredential;
  readonly failure?: CredentialIssuanceFailure;
  /** to a request that has become too old meanwhile, and is made anew */
  readonly hasAgreed?: boolean;
  /** by an issuer, which may be mistaken once */
  readonly wasIdentityRefused?: boolean;
}

export const InitialContext: CredentialIssuanceContext = {};

export type CredentialIssuanceEvent =
  | {
      readonly type: "select-credential";
      readonly credentialType: CredentialType;
      /** the screen in front shows that it loads */
      readonly skipNavigation?: boolean;
    }
  | { readonly type: "confirm-trust-data" }
  /** `tab`: where that leads, unless another flow lies below */
  | { readonly type: "close"; readonly tab?: NestedScreen }
  | { readonly type: "add-to-wallet" }
  | { readonly type: "retry" }
  | { readonly type: "reset" }
  | { readonly type: "back" };

export const mapEventToFailure = (event: object): CredentialIssuanceFailure => {
  const reason = errorOf(event);
  if (reason === undefined) {
    return {
      type: CredentialIssuanceFailureTypeEnum.GENERIC,
      reason: new Error("Not an error event")
    };
  }
  // the issuer also makes documents that were revoked or suspended
  if (reason instanceof CredentialNotEntitledError || reason instanceof StatusAttestationInvalid) {
    return { type: CredentialIssuanceFailureTypeEnum.NOT_ENTITLED, reason };
  }
  if (reason instanceof NotStoredError) {
    return { type: CredentialIssuanceFailureTypeEnum.NOT_STORED, reason };
  }
  if (isWalletUnusable(reason)) {
    return { type: CredentialIssuanceFailureTypeEnum.WALLET_GONE, reason };
  }
  if (isDeviceUnsupported(reason)) {
    return { type: CredentialIssuanceFailureTypeEnum.UNSUPPORTED_DEVICE, reason };
  }
  return {
    type:
      reason instanceof CredentialIssuingNotSynchronousError
        ? CredentialIssuanceFailureTypeEnum.ASYNC_ISSUANCE
        : CredentialIssuanceFailureTypeEnum.GENERIC,
    reason
  };
};

const isIdentityRefused = (event: object) => errorOf(event) instanceof IdentityRefusedError;

/** After this time the citizen reads that it takes a while. */
const PATIENCE_MS = 4000;

type Wanted<Key extends keyof CredentialIssuanceContext> = Pick<CredentialIssuanceContext, Key>;
type ToObtain = Wanted<keyof RequestedCredential | "credentialType" | "walletInstanceAttestation">;

/** The issuer would refuse it: the citizen is told before it is asked. */
const ifIdentityExpired = {
  guard: "isIdentityExpired",
  actions: "setIdentityExpired",
  target: "Failure"
} as const;

export const dorvanCredentialIssuanceMachine = setup({
  types: {
    context: {} as CredentialIssuanceContext,
    events: {} as CredentialIssuanceEvent
  },
  actions: {
    /** the stored one, which others may have renewed */
    takeWalletInstanceAttestation: notImplemented,
    navigateToTrustIssuerScreen: notImplemented,
    navigateToCredentialPreviewScreen: notImplemented,
    navigateToFailureScreen: notImplemented,
    navigateToWallet: notImplemented,
    closeIssuance: notImplemented,
    storeWalletInstanceAttestation: notImplemented,
    storeCredential: notImplemented,
    handleSessionExpired: notImplemented,
    /** the provider no longer knows it */
    forgetWalletInstance: notImplemented,
    setFailure: assign(({ event }) => ({ failure: mapEventToFailure(event) })),
    setIdentityExpired: assign(({ event }) => ({
      failure: {
        type: CredentialIssuanceFailureTypeEnum.IDENTITY_EXPIRED,
        reason: errorOf(event)
      }
    })),
    choose: assign(({ event }) =>
      event.type === "select-credential" ? { credentialType: event.credentialType } : {}
    )
  },
  actors: {
    getWalletAttestation: fromPromise<string>(notImplemented),
    requestCredential: fromPromise<
      RequestedCredential,
      Wanted<"credentialType" | "walletInstanceAttestation">
    >(notImplemented),
    obtainCredential: fromPromise<{ readonly credential: StoredCredential }, ToObtain>(
      notImplemented
    ),
    obtainStatusAttestation: fromPromise<StoredCredential, Wanted<"credential">>(notImplemented),
    waitUntilStored: fromPromise<void>(notImplemented)
  },
  guards: {
    isSessionExpired: notImplemented,
    isWalletInstanceGone: notImplemented,
    isIdentityExpired: notImplemented,
    isRequestOld: notImplemented,
    hasValidWalletInstanceAttestation: notImplemented
  }
}).createMachine({
  id: "dorvanCredentialIssuanceMachine",
  context: InitialContext,
  initial: "Idle",
  states: {
    Idle: {
      on: {
        "select-credential": [
          {
            guard: ({ event }) => event.skipNavigation !== true,
            actions: ["choose", "navigateToTrustIssuerScreen"],
            target: "CheckingWalletInstanceAttestation"
          },
          { actions: "choose", target: "CheckingWalletInstanceAttestation" }
        ]
      }
    },
    CheckingWalletInstanceAttestation: {
      entry: "takeWalletInstanceAttestation",
      always: [
        ifIdentityExpired,
        { guard: "hasValidWalletInstanceAttestation", target: "RequestingCredential" },
        { target: "ObtainingWalletInstanceAttestation" }
      ]
    },
    ObtainingWalletInstanceAttestation: {
      tags: DorvanTags.Loading,
      invoke: {
        src: "getWalletAttestation",
        onDone: {
          actions: [
            assign(({ event }) => ({ walletInstanceAttestation: event.output })),
            "storeWalletInstanceAttestation"
          ],
          target: "RequestingCredential"
        },
        onError: [
          { guard: "isSessionExpired", target: "SessionExpired" },
          {
            guard: "isWalletInstanceGone",
            actions: ["setFailure", "forgetWalletInstance"],
            target: "Failure"
          },
          { actions: "setFailure", target: "Failure" }
        ]
      },
      on: { close: { actions: "closeIssuance" } }
    },
    RequestingCredential: {
      tags: DorvanTags.Loading,
      invoke: {
        src: "requestCredential",
        input: ({ context: { credentialType, walletInstanceAttestation } }) => ({
          credentialType,
          walletInstanceAttestation
        }),
        onDone: [
          {
            guard: ({ context }) => context.hasAgreed === true,
            actions: assign(({ event }) => ({ ...event.output, hasAgreed: false })),
            target: "Issuance"
          },
          { actions: assign(({ event }) => event.output), target: "DisplayingTrustIssuer" }
        ],
        onError: { actions: "setFailure", target: "Failure" }
      },
      on: { close: { actions: "closeIssuance" } }
    },
    DisplayingTrustIssuer: {
      entry: [assign({ hasAgreed: false }), "navigateToTrustIssuerScreen"],
      on: {
        // the citizen may have read for long
        "confirm-trust-data": [
          ifIdentityExpired,
          {
            guard: "isRequestOld",
            actions: assign({ hasAgreed: true }),
            target: "CheckingWalletInstanceAttestation"
          },
          { target: "Issuance" }
        ],
        close: { actions: "closeIssuance" }
      }
    },
    Issuance: {
      tags: DorvanTags.Issuing,
      initial: "ObtainingCredential",
      after: { [PATIENCE_MS]: { actions: "navigateToCredentialPreviewScreen" } },
      on: { close: { actions: "closeIssuance" } },
      onDone: "DisplayingCredentialPreview",
      states: {
        ObtainingCredential: {
          invoke: {
            src: "obtainCredential",
            input: ({ context }) => context,
            onDone: {
              actions: assign(({ event }) => ({ credential: event.output.credential })),
              target: "ObtainingStatusAttestation"
            },
            onError: [
              {
                guard: ({ context, event }) =>
                  context.wasIdentityRefused === true && isIdentityRefused(event),
                actions: "setIdentityExpired",
                target: "#dorvanCredentialIssuanceMachine.Failure"
              },
              {
                actions: [
                  "setFailure",
                  assign(({ context, event }) => ({
                    wasIdentityRefused: context.wasIdentityRefused || isIdentityRefused(event)
                  }))
                ],
                target: "#dorvanCredentialIssuanceMachine.Failure"
              }
            ]
          }
        },
        ObtainingStatusAttestation: {
          invoke: {
            src: "obtainStatusAttestation",
            input: ({ context: { credential } }) => ({ credential }),
            onDone: {
              actions: assign(({ event }) => ({ credential: event.output })),
              target: "Completed"
            },
            onError: {
              actions: "setFailure",
              target: "#dorvanCredentialIssuanceMachine.Failure"
            }
          }
        },
        Completed: { type: "final" }
      }
    },
    DisplayingCredentialPreview: {
      entry: "navigateToCredentialPreviewScreen",
      on: {
        "add-to-wallet": "Storing",
        close: { actions: "closeIssuance" }
      }
    },
    Storing: {
      tags: DorvanTags.Loading,
      entry: "storeCredential",
      invoke: {
        src: "waitUntilStored",
        onDone: { actions: "navigateToWallet", target: "Added" },
        onError: { actions: "setFailure", target: "Failure" }
      }
    },
    Added: {},
    Failure: {
      entry: [assign({ hasAgreed: false }), "navigateToFailureScreen"],
      on: {
        close: { actions: "closeIssuance" },
        reset: "Idle",
        // the attestation may be what failed
        retry: "CheckingWalletInstanceAttestation",
        // once the phone has room for it
        "add-to-wallet": "Storing"
      }
    },
    SessionExpired: {
      entry: "handleSessionExpired",
      always: [
        // the page of the request is still open
        { guard: ({ context }) => context.hasAgreed === true, target: "DisplayingTrustIssuer" },
        // the page of the failure is still open
        { guard: ({ context }) => context.failure !== undefined, target: "Failure" },
        { target: "Idle" }
      ]
    }
  }
});

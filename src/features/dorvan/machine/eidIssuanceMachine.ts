/** The road to the citizen's identity in the wallet, and the wallet's deactivation. */
import { assign, fromPromise, setup } from "xstate";
import type { CredentialType, StoredCredential } from "@/features/dorvan/api/credential";
import {
  type IssuanceFailure,
  IssuanceFailureType,
  isDeviceUnsupported,
  NotStoredError
} from "@/features/dorvan/issuanceFailures";
import { DorvanTags } from "@/features/dorvan/issuanceTags";
import { isWalletUnusable } from "@/features/dorvan/saga/walletInstance";
import type { AuthorizationDetail } from "@/walletProtocol/credential/authorizationRequest";
import type { IssuerConf } from "@/walletProtocol/trust/shapes";
import { errorOf, notImplemented } from "./events";

export type IdentificationContext =
  | { readonly mode: "ciePin"; readonly pin: string }
  | { readonly mode: "spid"; readonly idpId: string }
  | { readonly mode: "cieId" };

/** The citizen leaves the app for it. */
export type OutsideIdentification = Exclude<IdentificationContext, { readonly mode: "ciePin" }>;

/** What the card's reading needs of the authorisation's first half, and the second half of it. */
export interface CieAuthContext {
  readonly authUrl: string;
  readonly issuerConf: IssuerConf;
  readonly clientId: string;
  readonly codeVerifier: string;
  readonly credentialDefinition: AuthorizationDetail;
  /** "" until the card has been read, or the citizen is back */
  readonly callbackUrl: string;
}

/** What a new run of the app needs to go on, if the system has ended the one that the citizen left. */
export interface BegunIdentification extends Omit<CieAuthContext, "authUrl" | "issuerConf"> {
  readonly identification: OutsideIdentification;
  readonly wantedDocument: CredentialType | undefined;
  readonly begunAt: number;
}

export interface EidIssuanceContext {
  readonly walletInstanceAttestation?: string;
  readonly integrityKeyTag?: string;
  readonly identification?: IdentificationContext;
  readonly cieAuthContext?: CieAuthContext;
  /** begun by an earlier run of the app, and answered since */
  readonly earlier?: BegunIdentification;
  /** not stored yet */
  readonly eid?: StoredCredential;
  readonly failure?: IssuanceFailure;
  /** The citizen wanted this document, but the identity had expired: it is requested after the renewal. */
  readonly wantedDocument?: CredentialType;
}

export const InitialContext: EidIssuanceContext = {};

export type EidIssuanceEvent =
  | { readonly type: "start" }
  | { readonly type: "renew-identity"; readonly wantedDocument: CredentialType }
  | { readonly type: "finish-identification" }
  | { readonly type: "accept-tos" }
  | { readonly type: "accept-ipzs-privacy" }
  | { readonly type: "error"; readonly scope: "ipzs-privacy" }
  | { readonly type: "back" }
  | { readonly type: "close" }
  | {
      readonly type: "select-identification-mode";
      readonly mode: IdentificationContext["mode"];
    }
  | { readonly type: "select-spid-idp"; readonly idp: { readonly id: string } }
  | { readonly type: "cie-pin-entered"; readonly pin: string; readonly isNfcEnabled: boolean }
  | { readonly type: "nfc-enabled" }
  | { readonly type: "cie-identification-completed"; readonly url: string }
  | { readonly type: "abort" }
  | { readonly type: "identify-again" }
  | { readonly type: "add-to-wallet" }
  | { readonly type: "add-new-credential" }
  | { readonly type: "go-to-wallet" }
  | { readonly type: "revoke-wallet-instance" }
  | { readonly type: "reset" };

export const mapEventToFailure = (event: object): IssuanceFailure => {
  const reason = errorOf(event);
  if (reason === undefined) {
    return { type: IssuanceFailureType.GENERIC, reason: new Error("Not an error event") };
  }
  if (reason instanceof NotStoredError) {
    return { type: IssuanceFailureType.NOT_STORED, reason };
  }
  if (isWalletUnusable(reason)) {
    return { type: IssuanceFailureType.WALLET_GONE, reason };
  }
  return {
    type: isDeviceUnsupported(reason)
      ? IssuanceFailureType.UNSUPPORTED_DEVICE
      : IssuanceFailureType.GENERIC,
    reason
  };
};

const failureOf = (type: keyof typeof IssuanceFailureType) => ({
  type: IssuanceFailureType[type]
});

const isRenewal = ({ context }: { readonly context: EidIssuanceContext }) =>
  context.wantedDocument !== undefined;

/** The citizen has chosen a way of identification before, and it failed. */
const isIdentifiedAgain = ({ context }: { readonly context: EidIssuanceContext }) =>
  context.identification !== undefined;

const renewal = {
  actions: "keepWantedDocument",
  target: "WalletInstanceAttestationObtainment"
} as const;

type Wanted<Key extends keyof EidIssuanceContext> = Pick<EidIssuanceContext, Key>;

export const dorvanEidIssuanceMachine = setup({
  types: {
    context: {} as EidIssuanceContext,
    events: {} as EidIssuanceEvent
  },
  actions: {
    onInit: notImplemented,
    takeUpIdentification: notImplemented,
    navigateToTosScreen: notImplemented,
    navigateToIpzsPrivacyScreen: notImplemented,
    navigateToIdentificationModeScreen: notImplemented,
    navigateToIdpSelectionScreen: notImplemented,
    navigateToCiePinScreen: notImplemented,
    navigateToNfcInstructionsScreen: notImplemented,
    navigateToCieReadCardScreen: notImplemented,
    navigateToEidPreviewScreen: notImplemented,
    navigateToSuccessScreen: notImplemented,
    navigateToWantedDocument: notImplemented,
    navigateToFailureScreen: notImplemented,
    navigateToWallet: notImplemented,
    navigateToCredentialCatalog: notImplemented,
    navigateToWalletRevocationScreen: notImplemented,
    closeIssuance: notImplemented,
    storeIntegrityKeyTag: notImplemented,
    storeWalletInstanceAttestation: notImplemented,
    storeEidCredential: notImplemented,
    setWalletInstanceToOperational: notImplemented,
    setWalletInstanceToValid: notImplemented,
    handleSessionExpired: notImplemented,
    resetWalletInstance: notImplemented,
    /** the provider no longer knows it */
    forgetWalletInstance: notImplemented,
    trackWalletInstanceRevocation: notImplemented,
    setFailure: assign(({ event }) => ({ failure: mapEventToFailure(event) })),
    keepPin: assign(({ event }) =>
      event.type === "cie-pin-entered"
        ? { identification: { mode: "ciePin", pin: event.pin } as const }
        : {}
    ),
    keepWantedDocument: assign(({ event }) =>
      event.type === "renew-identity"
        ? { wantedDocument: event.wantedDocument, identification: undefined }
        : {}
    ),
    setFailureOf: assign(({ event }, { type }: { readonly type: IssuanceFailureType }) => ({
      failure: { type, reason: errorOf(event) }
    }))
  },
  actors: {
    createWalletInstance: fromPromise<string>(notImplemented),
    revokeWalletInstance: fromPromise<void>(notImplemented),
    getWalletAttestation: fromPromise<string, Wanted<"integrityKeyTag">>(notImplemented),
    startCieAuthFlow: fromPromise<CieAuthContext, Wanted<"walletInstanceAttestation">>(
      notImplemented
    ),
    requestEid: fromPromise<StoredCredential, EidIssuanceContext>(notImplemented),
    waitUntilStored: fromPromise<void>(notImplemented)
  },
  guards: {
    isIdentificationAnswered: notImplemented,
    isNativeAuthSessionClosed: notImplemented,
    isSessionExpired: notImplemented,
    isWalletInstanceGone: notImplemented,
    canTryAgain: notImplemented,
    issuedEidMatchesAuthenticatedUser: notImplemented,
    hasValidWalletInstanceAttestation: notImplemented
  }
}).createMachine({
  id: "dorvanEidIssuanceMachine",
  context: InitialContext,
  initial: "Idle",
  entry: "onInit",
  states: {
    Idle: {
      on: {
        start: "TosAcceptance",
        "renew-identity": renewal,
        "finish-identification": [
          {
            guard: "isIdentificationAnswered",
            actions: "takeUpIdentification",
            target: "Issuance"
          },
          // the identification was forgotten meanwhile: its screen would wait for ever
          { actions: "closeIssuance" }
        ],
        close: { actions: "closeIssuance" },
        "revoke-wallet-instance": "WalletInstanceRevocation"
      }
    },
    TosAcceptance: {
      entry: [assign({ identification: undefined }), "navigateToTosScreen"],
      on: { "accept-tos": "WalletInstanceCheck" }
    },
    WalletInstanceCheck: {
      // the provider may have ended the wallet while the citizen was reading
      entry: "onInit",
      always: [
        { guard: ({ context }) => !context.integrityKeyTag, target: "WalletInstanceCreation" },
        {
          guard: { type: "hasValidWalletInstanceAttestation" },
          target: "IpzsPrivacyAcceptance"
        },
        { target: "WalletInstanceAttestationObtainment" }
      ]
    },
    WalletInstanceCreation: {
      tags: DorvanTags.Loading,
      invoke: {
        src: "createWalletInstance",
        onDone: {
          actions: [
            assign(({ event }) => ({ integrityKeyTag: event.output })),
            "storeIntegrityKeyTag",
            "setWalletInstanceToOperational"
          ],
          target: "WalletInstanceAttestationObtainment"
        },
        onError: [
          { guard: "isSessionExpired", target: "SessionExpired" },
          { actions: "setFailure", target: "Failure" }
        ]
      }
    },
    WalletInstanceRevocation: {
      tags: DorvanTags.Loading,
      invoke: {
        src: "revokeWalletInstance",
        onDone: {
          actions: ["resetWalletInstance", "closeIssuance", "trackWalletInstanceRevocation"]
        },
        onError: [
          {
            guard: "isSessionExpired",
            actions: [
              { type: "setFailureOf", params: failureOf("WALLET_REVOCATION_GENERIC") },
              "handleSessionExpired"
            ],
            target: "Failure"
          },
          {
            actions: { type: "setFailureOf", params: failureOf("WALLET_REVOCATION_GENERIC") },
            target: "Failure"
          }
        ]
      }
    },
    WalletInstanceAttestationObtainment: {
      tags: DorvanTags.Loading,
      invoke: {
        src: "getWalletAttestation",
        input: ({ context }) => ({ integrityKeyTag: context.integrityKeyTag }),
        onDone: {
          actions: [
            assign(({ event }) => ({ walletInstanceAttestation: event.output })),
            "storeWalletInstanceAttestation"
          ],
          target: "PrivacyCheck"
        },
        onError: [
          { guard: "isSessionExpired", target: "SessionExpired" },
          {
            guard: "isWalletInstanceGone",
            actions: ["setFailure", "forgetWalletInstance"],
            target: "Failure"
          },
          {
            guard: "canTryAgain",
            actions: { type: "setFailureOf", params: failureOf("ISSUER_GENERIC") },
            target: "Failure"
          },
          { actions: "setFailure", target: "Failure" }
        ]
      },
      on: { close: { actions: "closeIssuance" } }
    },
    PrivacyCheck: {
      // who renews the identity, or identifies themselves again, has accepted it before
      always: [
        { guard: isRenewal, target: "UserIdentification" },
        { guard: isIdentifiedAgain, target: "UserIdentification" },
        { target: "IpzsPrivacyAcceptance" }
      ]
    },
    IpzsPrivacyAcceptance: {
      entry: "navigateToIpzsPrivacyScreen",
      on: {
        "accept-ipzs-privacy": "UserIdentification",
        error: { actions: assign({ failure: undefined }), target: "Failure" },
        back: "TosAcceptance"
      }
    },
    UserIdentification: {
      initial: "ModeSelection",
      entry: assign({ earlier: undefined }),
      onDone: "Issuance",
      states: {
        ModeSelection: {
          entry: "navigateToIdentificationModeScreen",
          on: {
            "select-identification-mode": [
              { guard: ({ event }) => event.mode === "spid", target: "Spid" },
              { guard: ({ event }) => event.mode === "ciePin", target: "CiePin" },
              {
                actions: assign(() => ({
                  identification: { mode: "cieId" } as const
                })),
                target: "Completed"
              }
            ],
            back: [
              { guard: isRenewal, target: "#dorvanEidIssuanceMachine.Idle" },
              { target: "#dorvanEidIssuanceMachine.IpzsPrivacyAcceptance" }
            ]
          }
        },
        Spid: {
          entry: "navigateToIdpSelectionScreen",
          on: {
            "select-spid-idp": {
              actions: assign(({ event }) => ({
                identification: {
                  mode: "spid",
                  idpId: event.idp.id
                } as const
              })),
              target: "Completed"
            },
            back: "ModeSelection"
          }
        },
        CiePin: {
          initial: "InsertingCardPin",
          onDone: "Completed",
          states: {
            InsertingCardPin: {
              entry: [assign({ cieAuthContext: undefined }), "navigateToCiePinScreen"],
              on: {
                "cie-pin-entered": [
                  {
                    guard: ({ event }) => event.isNfcEnabled,
                    actions: "keepPin",
                    target: "StartingCieAuthFlow"
                  },
                  { actions: "keepPin", target: "ActivateNfc" }
                ],
                back: "#dorvanEidIssuanceMachine.UserIdentification.ModeSelection"
              }
            },
            ActivateNfc: {
              entry: "navigateToNfcInstructionsScreen",
              on: { "nfc-enabled": "StartingCieAuthFlow", back: "InsertingCardPin" }
            },
            StartingCieAuthFlow: {
              tags: DorvanTags.Loading,
              entry: "navigateToCieReadCardScreen",
              invoke: {
                src: "startCieAuthFlow",
                input: ({ context }) => ({
                  walletInstanceAttestation: context.walletInstanceAttestation
                }),
                onDone: {
                  actions: assign(({ event }) => ({ cieAuthContext: event.output })),
                  target: "ReadingCieCard"
                },
                onError: {
                  actions: { type: "setFailureOf", params: failureOf("ISSUER_GENERIC") },
                  target: "#dorvanEidIssuanceMachine.Failure"
                }
              },
              on: { back: "InsertingCardPin" }
            },
            ReadingCieCard: {
              on: {
                "cie-identification-completed": {
                  actions: assign(({ context: { cieAuthContext }, event }) => {
                    if (cieAuthContext === undefined) {
                      throw new Error(
                        "cieAuthContext must be defined when completing CIE+pin flow"
                      );
                    }
                    return { cieAuthContext: { ...cieAuthContext, callbackUrl: event.url } };
                  }),
                  target: "Completed"
                },
                close: {
                  target: "#dorvanEidIssuanceMachine.UserIdentification",
                  reenter: true
                },
                back: "InsertingCardPin"
              }
            },
            Completed: { type: "final" }
          }
        },
        Completed: { type: "final" }
      }
    },
    Issuance: {
      initial: "RequestingEid",
      entry: "navigateToEidPreviewScreen",
      states: {
        RequestingEid: {
          tags: DorvanTags.Loading,
          invoke: {
            src: "requestEid",
            input: ({ context }) => context,
            onDone: {
              actions: assign(({ event }) => ({ eid: event.output })),
              target: "CheckingIdentityMatch"
            },
            onError: [
              {
                guard: "isNativeAuthSessionClosed",
                target: "#dorvanEidIssuanceMachine.UserIdentification"
              },
              {
                actions: { type: "setFailureOf", params: failureOf("ISSUER_GENERIC") },
                target: "#dorvanEidIssuanceMachine.Failure"
              }
            ]
          },
          on: {
            // at once, whatever it waits for
            abort: "#dorvanEidIssuanceMachine.UserIdentification"
          }
        },
        CheckingIdentityMatch: {
          tags: DorvanTags.Loading,
          always: [
            { guard: "issuedEidMatchesAuthenticatedUser", target: "DisplayingPreview" },
            {
              actions: assign({ failure: failureOf("NOT_MATCHING_IDENTITY") }),
              target: "#dorvanEidIssuanceMachine.Failure"
            }
          ]
        },
        DisplayingPreview: {
          on: {
            "add-to-wallet": "#dorvanEidIssuanceMachine.Storing",
            close: { actions: "closeIssuance" }
          }
        }
      }
    },
    Storing: {
      tags: DorvanTags.Loading,
      entry: ["storeEidCredential", "setWalletInstanceToValid"],
      invoke: {
        src: "waitUntilStored",
        onDone: [
          { guard: isRenewal, actions: "navigateToWantedDocument", target: "Success" },
          { actions: "navigateToSuccessScreen", target: "Success" }
        ],
        onError: { actions: "setFailure", target: "Failure" }
      }
    },
    Success: {
      on: {
        "add-new-credential": { actions: "navigateToCredentialCatalog" },
        "go-to-wallet": { actions: "navigateToWallet" },
        reset: "Idle"
      }
    },
    Failure: {
      entry: "navigateToFailureScreen",
      on: {
        close: { actions: "closeIssuance" },
        reset: "Idle",
        "renew-identity": renewal,
        // the attestation may be what failed
        "identify-again": "WalletInstanceAttestationObtainment",
        // once the phone has room for it
        "add-to-wallet": "Storing",
        "revoke-wallet-instance": {
          actions: "navigateToWalletRevocationScreen",
          target: "WalletInstanceRevocation"
        }
      }
    },
    SessionExpired: {
      entry: "handleSessionExpired",
      always: [
        // the page of the failure is still open
        { guard: isIdentifiedAgain, target: "Failure" },
        { guard: isRenewal, target: "Idle" },
        { target: "TosAcceptance" }
      ]
    }
  }
});

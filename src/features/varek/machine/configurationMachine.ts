/** Sets up an initiative that the citizen has joined: where refunds go, and which payment cards count. */
import { assign, fromCallback, fromPromise, not, sendTo, setup } from "xstate";
import { notImplemented } from "@/features/dorvan/machine/events";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import type { IbanDTO, IbanListDTO } from "@/features/varek/api/iban";
import type { InstrumentDTO } from "@/features/varek/api/instruments";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import {
  InitiativeFailure,
  type InitiativeFailureType
} from "@/features/varek/configurationFailures";
import { VarekTags } from "@/features/varek/flows";
import {
  changed,
  changing,
  type InstrumentStatuses,
  isAnyChanging,
  isChanging,
  refreshed
} from "@/features/varek/instrumentStatuses";
import { ConfigurationMode } from "@/features/varek/store/routes";
import { failureOf, isUnclear } from "./flow";

/** What is linked of an account. */
export type IbanBody = Pick<IbanDTO, "iban" | "description">;

export interface ConfigurationContext {
  readonly initiativeId: string;
  readonly mode: ConfigurationMode;
  readonly initiative?: InitiativeDTO;
  readonly ibanList: ReadonlyArray<IbanDTO>;
  /** not linked yet */
  readonly chosenIban?: IbanBody;
  /** the citizen's payment cards */
  readonly walletInstruments: ReadonlyArray<LegacyWallet>;
  readonly initiativeInstruments: ReadonlyArray<InstrumentDTO>;
  readonly instrumentStatuses: InstrumentStatuses;
  /** the citizen has no card, or wants none of them */
  readonly areInstrumentsSkipped: boolean;
  readonly failure?: InitiativeFailureType;
}

export const InitialContext: ConfigurationContext = {
  initiativeId: "",
  mode: ConfigurationMode.COMPLETE,
  initiative: undefined,
  ibanList: [],
  chosenIban: undefined,
  walletInstruments: [],
  initiativeInstruments: [],
  instrumentStatuses: {},
  areInstrumentsSkipped: false,
  failure: undefined
};

/** `walletId`: the card's id as text */
export type InstrumentChange =
  | { readonly type: "enroll-instrument"; readonly walletId: string }
  | {
      readonly type: "delete-instrument";
      readonly instrumentId: string;
      readonly walletId: string;
    };

export type InstrumentOutcome =
  | {
      readonly type: "update-instrument-success";
      readonly walletId: string;
      readonly enrolling: boolean;
    }
  | {
      readonly type: "update-instrument-failure";
      readonly walletId: string;
      readonly failure: InitiativeFailureType;
    };

export type ConfigurationEvent =
  | {
      readonly type: "start-configuration";
      readonly initiativeId: string;
      readonly mode: ConfigurationMode;
    }
  | { readonly type: "next" }
  | { readonly type: "back" }
  | { readonly type: "close" }
  | { readonly type: "new-iban-onboarding" }
  | { readonly type: "confirm-iban-onboarding"; readonly ibanBody: IbanBody }
  | { readonly type: "choose-iban"; readonly iban: IbanDTO }
  | { readonly type: "enroll-iban"; readonly iban: IbanDTO }
  | { readonly type: "skip-instruments" }
  | InstrumentChange
  | InstrumentOutcome;

interface OfInitiative {
  readonly initiativeId: string;
}
export interface IbanEnrollment extends OfInitiative {
  readonly iban?: IbanBody;
}

const ofInitiative = ({ context }: { readonly context: ConfigurationContext }): OfInitiative => ({
  initiativeId: context.initiativeId
});
const ibanEnrollment = ({
  context
}: {
  readonly context: ConfigurationContext;
}): IbanEnrollment => ({
  initiativeId: context.initiativeId,
  iban: context.chosenIban
});

/** A failure ends a set-up that consists of this step `alone`; any other goes back to `target`. */
const failing = <Alone extends string, Target extends string>(alone: Alone, target: Target) =>
  [
    {
      guard: alone,
      actions: "setFailure",
      target: "#varek-configuration.ConfigurationFailure"
    },
    { actions: ["setFailure", "showFailureToast"], target }
  ] as const;

const backFromIban = [
  { guard: "isIbanOnlyMode", target: "#varek-configuration.ConfigurationClosed" },
  { target: "#varek-configuration.DisplayingConfigurationIntro" }
] as const;
const backFromInstruments = [
  { guard: "isInstrumentsOnlyMode", target: "#varek-configuration.ConfigurationClosed" },
  { target: "#varek-configuration.ConfiguringIban" }
] as const;

const changeInstrument = {
  guard: not("isInstrumentChanging"),
  actions: ["forwardInstrumentChange", "updateInstrumentStatus"]
} as const;

const instrumentsFailing = failing("isInstrumentsOnlyMode", "#varek-configuration.ConfiguringIban");

export const varekConfigurationMachine = setup({
  types: {
    context: {} as ConfigurationContext,
    events: {} as ConfigurationEvent
  },
  actions: {
    navigateToConfigurationIntro: notImplemented,
    navigateToIbanEnrollmentScreen: notImplemented,
    navigateToIbanOnboardingScreen: notImplemented,
    navigateToIbanOnboardingFormScreen: notImplemented,
    navigateToInstrumentsEnrollmentScreen: notImplemented,
    navigateToConfigurationSuccessScreen: notImplemented,
    navigateToInitiativeDetailScreen: notImplemented,
    showUpdateIbanToast: notImplemented,
    showFailureToast: notImplemented,
    exitConfiguration: notImplemented,
    setFailure: assign(({ event }) => ({
      failure: failureOf(InitiativeFailure, event as unknown as { readonly error: unknown })
    })),
    ibanLinked: assign(({ context: { initiative, chosenIban } }) => ({
      initiative: initiative && { ...initiative, iban: chosenIban?.iban },
      chosenIban: undefined
    })),
    // if nobody knows where refunds go now, no account is shown as linked
    ibanNotLinked: assign(({ context: { initiative }, event }) => ({
      initiative:
        initiative && isUnclear((event as unknown as { readonly error: unknown }).error)
          ? { ...initiative, iban: undefined }
          : initiative,
      chosenIban: undefined
    })),
    forwardInstrumentChange: sendTo("instrumentsEnrollment", ({ event }) => event),
    updateInstrumentStatus: assign(({ context: { instrumentStatuses }, event }) =>
      "walletId" in event
        ? { instrumentStatuses: changing(instrumentStatuses, event.walletId) }
        : {}
    ),
    updateInstrumentStatusSuccess: assign(({ context: { instrumentStatuses }, event }) =>
      event.type === "update-instrument-success"
        ? {
            instrumentStatuses: changed(
              instrumentStatuses,
              event.walletId,
              event.enrolling ? "PENDING_ENROLLMENT_REQUEST" : "PENDING_DEACTIVATION_REQUEST"
            )
          }
        : {}
    ),
    updateInstrumentStatusFailure: assign(({ context: { instrumentStatuses }, event }) =>
      event.type === "update-instrument-failure"
        ? {
            instrumentStatuses: changed(instrumentStatuses, event.walletId),
            failure: event.failure
          }
        : {}
    ),
    updateAllInstrumentsStatus: assign(({ context: { initiativeInstruments } }) => ({
      instrumentStatuses: refreshed({}, initiativeInstruments, [])
    }))
  },
  actors: {
    getInitiative: fromPromise<InitiativeDTO, OfInitiative>(notImplemented),
    getIbanList: fromPromise<IbanListDTO, void>(notImplemented),
    enrollIban: fromPromise<void, IbanEnrollment>(notImplemented),
    getWalletInstruments: fromPromise<ReadonlyArray<LegacyWallet>, void>(notImplemented),
    getInitiativeInstruments: fromPromise<ReadonlyArray<InstrumentDTO>, OfInitiative>(
      notImplemented
    ),
    instrumentsEnrollmentLogic: fromCallback<InstrumentChange, OfInitiative>(notImplemented)
  },
  guards: {
    isOtherRun: ({ context, event }) =>
      event.type === "start-configuration" &&
      event.initiativeId !== "" &&
      (event.initiativeId !== context.initiativeId || event.mode !== context.mode),
    isInstrumentsOnlyMode: ({ context }) => context.mode === "INSTRUMENTS",
    isIbanOnlyMode: ({ context }) => context.mode === "IBAN",
    isConfigurationRequired: ({ context }) => context.initiative?.status === "NOT_REFUNDABLE",
    hasIbanList: ({ context }) => context.ibanList.length > 0,
    hasInstruments: ({ context }) => context.walletInstruments.length > 0,
    isInstrumentChanging: ({ context, event }) =>
      "walletId" in event && isChanging(context.instrumentStatuses, event.walletId),
    isAnyInstrumentChanging: ({ context }) => isAnyChanging(context.instrumentStatuses)
  },
  delays: { INSTRUMENTS_POLLING_INTERVAL: 3000 }
}).createMachine({
  id: "varek-configuration",
  context: InitialContext,
  initial: "Idle",
  on: {
    "start-configuration": {
      guard: "isOtherRun",
      actions: assign(({ event: { initiativeId, mode } }) => ({
        ...InitialContext,
        initiativeId,
        mode
      })),
      target: ".LoadingInitiative"
    },
    close: ".ConfigurationClosed"
  },
  states: {
    Idle: { tags: VarekTags.Loading },
    LoadingInitiative: {
      tags: VarekTags.Loading,
      invoke: {
        src: "getInitiative",
        input: ofInitiative,
        onDone: {
          actions: assign(({ event }) => ({ initiative: event.output })),
          target: "EvaluatingInitiativeConfiguration"
        },
        onError: { actions: "setFailure", target: "ConfigurationFailure" }
      }
    },
    EvaluatingInitiativeConfiguration: {
      always: [
        { guard: "isInstrumentsOnlyMode", target: "ConfiguringInstruments" },
        { guard: "isIbanOnlyMode", target: "ConfiguringIban" },
        { guard: "isConfigurationRequired", target: "DisplayingConfigurationIntro" },
        { target: "ConfigurationNotNeeded" }
      ]
    },
    DisplayingConfigurationIntro: {
      entry: "navigateToConfigurationIntro",
      on: { next: "ConfiguringIban" }
    },
    ConfiguringIban: {
      entry: "navigateToIbanEnrollmentScreen",
      initial: "LoadingIbanList",
      onDone: [
        { guard: "isIbanOnlyMode", target: "ConfigurationCompleted" },
        { target: "ConfiguringInstruments" }
      ],
      states: {
        LoadingIbanList: {
          tags: VarekTags.Loading,
          entry: assign({ chosenIban: undefined }),
          invoke: {
            src: "getIbanList",
            onDone: {
              actions: assign(({ event }) => ({ ibanList: event.output.ibanList })),
              target: "EvaluatingIbanList"
            },
            onError: failing("isIbanOnlyMode", "#varek-configuration.DisplayingConfigurationIntro")
          },
          on: { back: backFromIban }
        },
        EvaluatingIbanList: {
          always: [
            { guard: "hasIbanList", target: "DisplayingIbanList" },
            { target: "DisplayingIbanOnboardingLanding" }
          ]
        },
        DisplayingIbanOnboardingLanding: {
          entry: "navigateToIbanOnboardingScreen",
          on: { next: "DisplayingIbanOnboardingForm", back: backFromIban }
        },
        DisplayingIbanOnboardingForm: {
          entry: "navigateToIbanOnboardingFormScreen",
          on: {
            "confirm-iban-onboarding": {
              actions: assign(({ event }) => ({ chosenIban: event.ibanBody })),
              target: "OnboardingNewIban"
            },
            back: [
              { guard: "hasIbanList", target: "DisplayingIbanList" },
              { target: "DisplayingIbanOnboardingLanding" }
            ]
          }
        },
        OnboardingNewIban: {
          tags: VarekTags.Loading,
          invoke: {
            src: "enrollIban",
            input: ibanEnrollment,
            onDone: { actions: "ibanLinked", target: "IbanConfigurationCompleted" },
            onError: {
              actions: ["ibanNotLinked", "setFailure", "showFailureToast"],
              target: "DisplayingIbanOnboardingForm"
            }
          }
        },
        DisplayingIbanList: {
          entry: "navigateToIbanEnrollmentScreen",
          on: {
            "choose-iban": { actions: assign(({ event }) => ({ chosenIban: event.iban })) },
            "enroll-iban": {
              actions: assign(({ event }) => ({ chosenIban: event.iban })),
              target: "EnrollingIban"
            },
            "new-iban-onboarding": "DisplayingIbanOnboardingForm",
            back: backFromIban
          }
        },
        EnrollingIban: {
          tags: VarekTags.Upserting,
          // nobody leaves before the answer: it tells where refunds go
          on: { back: { actions: () => undefined } },
          invoke: {
            src: "enrollIban",
            input: ibanEnrollment,
            onDone: [
              {
                guard: "isIbanOnlyMode",
                actions: ["ibanLinked", "showUpdateIbanToast"],
                target: "DisplayingIbanList"
              },
              { actions: "ibanLinked", target: "IbanConfigurationCompleted" }
            ],
            onError: {
              actions: ["ibanNotLinked", "setFailure", "showFailureToast"],
              target: "DisplayingIbanList"
            }
          }
        },
        IbanConfigurationCompleted: { type: "final" }
      }
    },
    ConfiguringInstruments: {
      initial: "LoadingInstruments",
      onDone: [
        { guard: "isInstrumentsOnlyMode", target: "ConfigurationCompleted" },
        { target: "DisplayingConfigurationSuccess" }
      ],
      states: {
        LoadingInstruments: {
          tags: VarekTags.Loading,
          entry: "navigateToInstrumentsEnrollmentScreen",
          type: "parallel",
          on: { back: backFromInstruments },
          onDone: [
            { guard: "hasInstruments", target: "DisplayingInstruments" },
            { guard: "isInstrumentsOnlyMode", target: "DisplayingInstruments" },
            {
              actions: assign({ areInstrumentsSkipped: true }),
              target: "#varek-configuration.DisplayingConfigurationSuccess"
            }
          ],
          states: {
            LoadingWalletInstruments: {
              initial: "Loading",
              states: {
                Loading: {
                  invoke: {
                    src: "getWalletInstruments",
                    onDone: {
                      actions: assign(({ event }) => ({ walletInstruments: event.output })),
                      target: "Success"
                    },
                    onError: instrumentsFailing
                  }
                },
                Success: { type: "final" }
              }
            },
            LoadingInitiativeInstruments: {
              initial: "Loading",
              states: {
                Loading: {
                  invoke: {
                    src: "getInitiativeInstruments",
                    input: ofInitiative,
                    onDone: {
                      actions: assign(({ event }) => ({ initiativeInstruments: event.output })),
                      target: "Success"
                    },
                    onError: instrumentsFailing
                  }
                },
                Success: { type: "final" }
              }
            }
          }
        },
        DisplayingInstruments: {
          entry: "updateAllInstrumentsStatus",
          invoke: {
            id: "instrumentsEnrollment",
            src: "instrumentsEnrollmentLogic",
            input: ofInitiative
          },
          initial: "DisplayingInstrument",
          on: {
            "enroll-instrument": changeInstrument,
            "delete-instrument": changeInstrument,
            // a list that is being read may be from before the change: it is dropped
            "update-instrument-success": {
              actions: "updateInstrumentStatusSuccess",
              target: ".DisplayingInstrument"
            },
            "update-instrument-failure": {
              actions: ["updateInstrumentStatusFailure", "showFailureToast"],
              target: ".DisplayingInstrument"
            },
            next: {
              guard: not("isAnyInstrumentChanging"),
              target: "InstrumentsConfigurationCompleted"
            },
            "skip-instruments": {
              guard: not("isAnyInstrumentChanging"),
              actions: assign({ areInstrumentsSkipped: true }),
              target: "InstrumentsConfigurationCompleted"
            },
            back: backFromInstruments
          },
          states: {
            DisplayingInstrument: {
              after: { INSTRUMENTS_POLLING_INTERVAL: "RefreshingInstrumentState" }
            },
            RefreshingInstrumentState: {
              invoke: {
                src: "getInitiativeInstruments",
                input: ofInitiative,
                onDone: {
                  actions: assign(({ context, event }) => ({
                    initiativeInstruments: event.output,
                    instrumentStatuses: refreshed(
                      context.instrumentStatuses,
                      event.output,
                      context.initiativeInstruments
                    )
                  })),
                  target: "DisplayingInstrument"
                },
                onError: "DisplayingInstrument"
              }
            }
          }
        },
        InstrumentsConfigurationCompleted: { type: "final" }
      }
    },
    DisplayingConfigurationSuccess: {
      entry: "navigateToConfigurationSuccessScreen",
      on: { next: "ConfigurationCompleted", back: "ConfigurationCompleted" }
    },
    ConfigurationNotNeeded: {
      entry: "navigateToConfigurationSuccessScreen",
      on: { next: "ConfigurationCompleted", back: "ConfigurationCompleted" }
    },
    ConfigurationCompleted: { type: "final", entry: "navigateToInitiativeDetailScreen" },
    ConfigurationClosed: { type: "final", entry: "exitConfiguration" },
    ConfigurationFailure: { type: "final", entry: ["showFailureToast", "exitConfiguration"] }
  }
});

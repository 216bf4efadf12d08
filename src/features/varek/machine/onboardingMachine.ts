/** Leads a citizen into an initiative: what it is, what it asks for, what they declare. */
import { and, assign, fromPromise, not, setup } from "xstate";
import { errorOf, notImplemented } from "@/features/dorvan/machine/events";
import type {
  InitiativeDataDTO,
  OnboardingStatusEnum,
  RequiredCriteriaDTO,
  SelfDeclarationBoolDTO
} from "@/features/varek/api/onboarding";
import { VarekTags } from "@/features/varek/flows";
import { OnboardingFailure } from "@/features/varek/onboardingFailures";
import {
  type Declared,
  getBooleanSelfDeclarationListFromContext,
  getMultiSelfDeclarationListFromContext,
  isAllDeclared,
  type SelfDeclarationMultiAnswer
} from "@/features/varek/selfDeclarations";
import { failureOf, isRefusal, isUnclear } from "./flow";

export interface OnboardingContext extends Declared {
  /** of the service that offers the initiative */
  readonly serviceId: string;
  readonly initiative?: InitiativeDataDTO;
  /** the multiple-choice question in front, from 0 */
  readonly selfDeclarationsMultiPage: number;
  readonly failure?: OnboardingFailure;
  /** Nobody knows whether the backend has taken the request to join. */
  readonly isUnclear: boolean;
  /** to begin with once the consent that is being sent has its answer */
  readonly nextServiceId?: string;
}

export const InitialContext: OnboardingContext = {
  serviceId: "",
  initiative: undefined,
  requiredCriteria: undefined,
  selfDeclarationsBoolAnswers: {},
  selfDeclarationsMultiPage: 0,
  selfDeclarationsMultiAnwsers: {},
  failure: undefined,
  isUnclear: false,
  nextServiceId: undefined
};

export type OnboardingEvent =
  | { readonly type: "start-onboarding"; readonly serviceId: string }
  | { readonly type: "next" }
  | { readonly type: "back" }
  | { readonly type: "close" }
  /** `value`: where the switch stands now */
  | { readonly type: "toggle-bool-criteria"; readonly criteria: SelfDeclarationBoolDTO }
  | { readonly type: "select-multi-consent"; readonly data: SelfDeclarationMultiAnswer };

interface OfInitiative {
  readonly initiativeId?: string;
}
const selectInitiativeId = ({
  context
}: {
  readonly context: OnboardingContext;
}): OfInitiative => ({
  initiativeId: context.initiative?.initiativeId
});

const onError = { actions: "setFailure", target: "#varek-onboarding.OnboardingFailure" } as const;
/** of a step by which the citizen may have joined all the same */
const onErrorOfJoining = { ...onError, actions: ["setFailure", "setUnclear"] } as const;

export const varekOnboardingMachine = setup({
  types: {
    context: {} as OnboardingContext,
    events: {} as OnboardingEvent
  },
  actions: {
    navigateToInitiativeDetailsScreen: notImplemented,
    navigateToOmbrinCriteriaScreen: notImplemented,
    navigateToBoolSelfDeclarationListScreen: notImplemented,
    navigateToMultiSelfDeclarationListScreen: notImplemented,
    navigateToCompletionScreen: notImplemented,
    navigateToFailureScreen: notImplemented,
    navigateToInitiativeMonitoringScreen: notImplemented,
    closeOnboarding: notImplemented,
    /** of a request to join that has no page for it */
    tellOutcome: notImplemented,
    begin: assign(({ context: { nextServiceId = "" }, event }) => ({
      ...InitialContext,
      serviceId: event.type === "start-onboarding" ? event.serviceId : nextServiceId
    })),
    beginLater: assign(({ event }) =>
      event.type === "start-onboarding" ? { nextServiceId: event.serviceId } : {}
    ),
    setFailure: assign(({ event }) => ({
      failure: failureOf(OnboardingFailure, { error: errorOf(event) })
    })),
    setUnclear: assign(({ event }) => ({ isUnclear: isUnclear(errorOf(event)) })),
    forgetFailure: assign({ failure: undefined, isUnclear: false })
  },
  actors: {
    getInitiativeInfo: fromPromise<InitiativeDataDTO, string>(notImplemented),
    getOnboardingStatus: fromPromise<OnboardingStatusEnum | undefined, OfInitiative>(
      notImplemented
    ),
    acceptTos: fromPromise<void, OfInitiative>(notImplemented),
    isConsentTaken: fromPromise<boolean, OnboardingContext>(notImplemented),
    getRequiredCriteria: fromPromise<RequiredCriteriaDTO | undefined, OfInitiative>(notImplemented),
    acceptRequiredCriteria: fromPromise<void, OnboardingContext>(notImplemented)
  },
  guards: {
    assertServiceId: ({ event }) => event.type === "start-onboarding" && event.serviceId !== "",
    hasNextService: ({ context }) => context.nextServiceId !== undefined,
    isRefused: ({ event }) => isRefusal(OnboardingFailure, errorOf(event)),
    hasInitiative: ({ context }) => context.initiative !== undefined,
    // of a consent: any other failure ends the flow
    hasFailed: ({ context }) => context.failure !== undefined,
    /** Who has been here before goes on with their answers, unless there is a reason why they can't join. */
    hasAnswers: ({ context, event }) =>
      context.requiredCriteria !== undefined &&
      failureOf(OnboardingFailure, { error: errorOf(event) }) === "GENERIC",
    requiresNothing: ({ context }) => context.requiredCriteria === undefined,
    hasOmbrinCriteria: ({ context: { requiredCriteria } }) =>
      (requiredCriteria?.ombrinCriteria.length ?? 0) > 0,
    hasSelfDecalrationList: ({ context: { requiredCriteria } }) =>
      (requiredCriteria?.selfDeclarationList.length ?? 0) > 0,
    hasBooleanSelfDeclarationList: ({ context }) =>
      getBooleanSelfDeclarationListFromContext(context).length > 0,
    hasMultiSelfDeclarationList: ({ context }) =>
      getMultiSelfDeclarationListFromContext(context).length > 0,
    isAllDeclared: ({ context }) => isAllDeclared(context),
    // a second press answers for the question before
    isAnswerToQuestion: ({ context, event }) =>
      event.type === "select-multi-consent" &&
      getMultiSelfDeclarationListFromContext(context)[context.selfDeclarationsMultiPage]?.code ===
        event.data.code,
    isFirstMultiConsentPage: ({ context }) => context.selfDeclarationsMultiPage === 0,
    isLastMultiConsent: ({ context }) =>
      context.selfDeclarationsMultiPage >=
      getMultiSelfDeclarationListFromContext(context).length - 1
  }
}).createMachine({
  id: "varek-onboarding",
  context: InitialContext,
  initial: "Idle",
  on: {
    "start-onboarding": {
      guard: "assertServiceId",
      actions: "begin",
      target: ".LoadingInitiative"
    },
    close: { actions: "closeOnboarding" }
  },
  states: {
    Idle: { tags: VarekTags.Loading },
    LoadingInitiative: {
      tags: VarekTags.Loading,
      entry: "navigateToInitiativeDetailsScreen",
      initial: "LoadingInitiativeInfo",
      states: {
        LoadingInitiativeInfo: {
          invoke: {
            src: "getInitiativeInfo",
            input: ({ context }) => context.serviceId,
            onDone: {
              actions: assign(({ event }) => ({ initiative: event.output })),
              target: "LoadingOnboardingStatus"
            },
            onError
          }
        },
        LoadingOnboardingStatus: {
          invoke: {
            src: "getOnboardingStatus",
            input: selectInitiativeId,
            onDone: "#varek-onboarding.DisplayingInitiativeInfo",
            onError
          }
        }
      }
    },
    DisplayingInitiativeInfo: {
      entry: "navigateToInitiativeDetailsScreen",
      on: {
        next: [{ guard: "hasFailed", target: "ReturningToCriteria" }, { target: "AcceptingTos" }]
      }
    },
    /** After a failed consent the terms are accepted, and no other failure costs the answers. */
    ReturningToCriteria: {
      tags: VarekTags.Loading,
      invoke: {
        src: "isConsentTaken",
        input: ({ context }) => context,
        onDone: [
          { guard: ({ event }) => event.output, target: "OnboardingCompleted" },
          { target: "EvaluatingRequiredCriteria" }
        ],
        onError: "EvaluatingRequiredCriteria"
      }
    },
    AcceptingTos: {
      tags: VarekTags.Loading,
      invoke: {
        src: "acceptTos",
        input: selectInitiativeId,
        onDone: "LoadingCriteria",
        onError: [{ guard: "hasAnswers", target: "EvaluatingRequiredCriteria" }, onError]
      }
    },
    LoadingCriteria: {
      tags: VarekTags.Loading,
      invoke: {
        src: "getRequiredCriteria",
        input: selectInitiativeId,
        onDone: {
          actions: assign(({ event }) => ({ requiredCriteria: event.output })),
          target: "EvaluatingRequiredCriteria"
        },
        onError: [{ guard: "hasAnswers", target: "EvaluatingRequiredCriteria" }, onErrorOfJoining]
      }
    },
    EvaluatingRequiredCriteria: {
      always: [
        { guard: "hasOmbrinCriteria", target: "DisplayingOmbrinCriteria" },
        { guard: "hasSelfDecalrationList", target: "DisplayingSelfDeclarationList" },
        { guard: "requiresNothing", target: "OnboardingCompleted" },
        // the criteria are empty, but only who accepts them joins
        { target: "AcceptingCriteria" }
      ]
    },
    DisplayingOmbrinCriteria: {
      entry: "navigateToOmbrinCriteriaScreen",
      on: {
        next: [
          { guard: "hasSelfDecalrationList", target: "DisplayingSelfDeclarationList" },
          { target: "AcceptingCriteria" }
        ],
        back: "DisplayingInitiativeInfo"
      }
    },
    DisplayingSelfDeclarationList: {
      initial: "Evaluating",
      states: {
        Evaluating: {
          tags: VarekTags.Loading,
          always: [
            {
              guard: "hasBooleanSelfDeclarationList",
              target: "DisplayingBooleanSelfDeclarationList"
            },
            {
              guard: "hasMultiSelfDeclarationList",
              target: "DisplayingMultiSelfDeclarationList"
            }
          ]
        },
        DisplayingBooleanSelfDeclarationList: {
          entry: "navigateToBoolSelfDeclarationListScreen",
          on: {
            "toggle-bool-criteria": {
              actions: assign(({ context, event: { criteria } }) => ({
                selfDeclarationsBoolAnswers: {
                  ...context.selfDeclarationsBoolAnswers,
                  [criteria.code]: criteria.value
                }
              }))
            },
            next: [
              {
                guard: and(["isAllDeclared", "hasMultiSelfDeclarationList"]),
                target: "DisplayingMultiSelfDeclarationList"
              },
              { guard: "isAllDeclared", target: "#varek-onboarding.AcceptingCriteria" }
            ],
            back: [
              {
                guard: "hasOmbrinCriteria",
                target: "#varek-onboarding.DisplayingOmbrinCriteria"
              },
              { target: "#varek-onboarding.DisplayingInitiativeInfo" }
            ]
          }
        },
        DisplayingMultiSelfDeclarationList: {
          initial: "DisplayingMultiSelfDeclarationItem",
          states: {
            DisplayingMultiSelfDeclarationItem: {
              entry: "navigateToMultiSelfDeclarationListScreen",
              on: {
                "select-multi-consent": {
                  guard: "isAnswerToQuestion",
                  actions: assign(({ context, event }) => ({
                    selfDeclarationsMultiAnwsers: {
                      ...context.selfDeclarationsMultiAnwsers,
                      [context.selfDeclarationsMultiPage]: event.data
                    }
                  })),
                  target: "EvaluatingMultiSelfDeclarationList"
                },
                back: [
                  {
                    guard: not("isFirstMultiConsentPage"),
                    actions: assign(({ context }) => ({
                      selfDeclarationsMultiPage: context.selfDeclarationsMultiPage - 1
                    }))
                  },
                  {
                    guard: "hasBooleanSelfDeclarationList",
                    target:
                      "#varek-onboarding.DisplayingSelfDeclarationList.DisplayingBooleanSelfDeclarationList"
                  },
                  {
                    guard: "hasOmbrinCriteria",
                    target: "#varek-onboarding.DisplayingOmbrinCriteria"
                  },
                  { target: "#varek-onboarding.DisplayingInitiativeInfo" }
                ]
              }
            },
            EvaluatingMultiSelfDeclarationList: {
              always: [
                { guard: "isLastMultiConsent", target: "#varek-onboarding.AcceptingCriteria" },
                {
                  actions: assign(({ context }) => ({
                    selfDeclarationsMultiPage: context.selfDeclarationsMultiPage + 1
                  })),
                  target: "DisplayingMultiSelfDeclarationItem"
                }
              ]
            }
          }
        }
      }
    },
    AcceptingCriteria: {
      tags: VarekTags.Loading,
      on: { "start-onboarding": { guard: "assertServiceId", actions: "beginLater" } },
      invoke: {
        src: "acceptRequiredCriteria",
        input: ({ context }) => context,
        onDone: [
          {
            guard: "hasNextService",
            actions: ["forgetFailure", "tellOutcome", "begin"],
            target: "LoadingInitiative"
          },
          { target: "OnboardingCompleted" }
        ],
        onError: [
          {
            guard: "hasNextService",
            actions: ["setFailure", "setUnclear", "tellOutcome", "begin"],
            target: "LoadingInitiative"
          },
          { ...onErrorOfJoining, guard: "isRefused" },
          { actions: ["setFailure", "setUnclear", "tellOutcome"], target: "ReturningToAnswers" }
        ]
      }
    },
    /** Leads back to the last page with answers, from which the citizen can send them again. */
    ReturningToAnswers: {
      always: [
        {
          guard: "hasMultiSelfDeclarationList",
          target: "DisplayingSelfDeclarationList.DisplayingMultiSelfDeclarationList"
        },
        { guard: "hasBooleanSelfDeclarationList", target: "DisplayingSelfDeclarationList" },
        { guard: "hasOmbrinCriteria", target: "DisplayingOmbrinCriteria" },
        { target: "DisplayingInitiativeInfo" }
      ]
    },
    OnboardingCompleted: {
      entry: "navigateToCompletionScreen",
      on: { back: { actions: "closeOnboarding" } }
    },
    OnboardingFailure: {
      entry: "navigateToFailureScreen",
      on: {
        next: { guard: "hasInitiative", actions: "navigateToInitiativeMonitoringScreen" },
        back: { actions: "closeOnboarding" }
      }
    }
  }
});

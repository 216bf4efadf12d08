/** Shows the citizen what a merchant's till asks for, and pays it once they have confirmed it. */
import { and, assign, fromPromise, not, setup } from "xstate";
import { getNetworkError, isTimeoutError } from "@/core/errors";
import { errorOf, notImplemented } from "@/features/dorvan/machine/events";
import type { AuthPaymentResponseDTO } from "@/features/varek/api/payments";
import { VarekTags } from "@/features/varek/flows";
import { PaymentFailure, PaymentFailureEnum } from "@/features/varek/paymentFailures";
import { failureOf } from "./flow";

export interface PaymentContext {
  /** as the citizen typed it, or a link brought it */
  readonly trxCode: string;
  readonly transactionData?: AuthPaymentResponseDTO;
  readonly failure?: PaymentFailure;
  /** The citizen wants none of it, though the till hasn't heard of that yet. */
  readonly isDenied: boolean;
  /** to begin with once the confirmation that is being sent has its answer */
  readonly nextTrxCode?: string;
}

export const Context: PaymentContext = {
  trxCode: "",
  transactionData: undefined,
  failure: undefined,
  isDenied: false,
  nextTrxCode: undefined
};

export type PaymentEvent =
  | { readonly type: "authorize-payment"; readonly trxCode: string }
  /** `trxCode`: what the citizen has seen and confirmed */
  | { readonly type: "next"; readonly trxCode: string }
  | { readonly type: "close" }
  | { readonly type: "back" };

/** The request layer has given up for now, or the backend has none of its refusals to tell. */
const paymentFailureOf = (event: object): PaymentFailure => {
  const error = errorOf(event);
  return isTimeoutError(getNetworkError(error))
    ? PaymentFailureEnum.TOO_MANY_REQUESTS
    : failureOf(PaymentFailure, { error });
};

const selectTrxCode = ({ context }: { readonly context: PaymentContext }) => context.trxCode;

const toClose = {
  close: { actions: "closeAuthorization" },
  back: { actions: "closeAuthorization" }
} as const;
/** Nobody leaves before the answer: it tells what was paid. */
const noWayBack = { back: { actions: () => undefined } };

export const varekPaymentMachine = setup({
  types: {
    context: {} as PaymentContext,
    events: {} as PaymentEvent
  },
  actions: {
    navigateToAuthorizationScreen: notImplemented,
    navigateToResultScreen: notImplemented,
    closeAuthorization: notImplemented,
    showErrorToast: notImplemented,
    /** of a purchase that another one replaces at once */
    tellOutcome: notImplemented,
    begin: assign(({ context: { nextTrxCode = "" }, event }) => ({
      ...Context,
      trxCode: event.type === "authorize-payment" ? event.trxCode : nextTrxCode
    })),
    beginLater: assign(({ event }) =>
      event.type === "authorize-payment" ? { nextTrxCode: event.trxCode } : {}
    ),
    deny: assign({ isDenied: true }),
    setFailure: assign(({ event }) => ({ failure: paymentFailureOf(event) }))
  },
  actors: {
    preAuthorizePayment: fromPromise<AuthPaymentResponseDTO, string>(notImplemented),
    authorizePayment: fromPromise<void, string>(notImplemented),
    deletePayment: fromPromise<void, string>(notImplemented)
  },
  guards: {
    isSamePurchase: ({ context, event }) => "trxCode" in event && event.trxCode === context.trxCode,
    isDenied: ({ context }) => context.isDenied,
    hasNextPurchase: ({ context }) => context.nextTrxCode !== undefined,
    isWorthAnotherTry: ({ event }) =>
      paymentFailureOf(event) === PaymentFailureEnum.TOO_MANY_REQUESTS
  }
}).createMachine({
  id: "varek-payment",
  context: Context,
  initial: "Idle",
  on: {
    "authorize-payment": { actions: "begin", target: ".PreAuthorizing" }
  },
  states: {
    Idle: { tags: VarekTags.Loading },
    PreAuthorizing: {
      tags: VarekTags.Loading,
      invoke: {
        src: "preAuthorizePayment",
        input: selectTrxCode,
        onDone: [
          { guard: "isDenied", target: "Cancelling" },
          {
            actions: assign(({ event }) => ({ transactionData: event.output })),
            target: "AwaitingConfirmation"
          }
        ],
        onError: { actions: "setFailure", target: "AuthorizationFailure" }
      },
      on: {
        "authorize-payment": { guard: "isSamePurchase" },
        // the till learns of it as soon as the purchase is the citizen's; who presses again doesn't wait
        back: [{ guard: "isDenied", actions: "closeAuthorization" }, { actions: "deny" }]
      }
    },
    AwaitingConfirmation: {
      entry: "navigateToAuthorizationScreen",
      on: {
        "authorize-payment": { guard: "isSamePurchase" },
        next: {
          guard: "isSamePurchase",
          actions: assign({ isDenied: false }),
          target: "Authorizing"
        },
        close: "Cancelling",
        back: "Cancelling"
      }
    },
    Cancelling: {
      tags: VarekTags.Loading,
      on: noWayBack,
      invoke: {
        src: "deletePayment",
        input: selectTrxCode,
        onDone: "AuthorizationCancelled",
        onError: [
          {
            // a second time would hold the citizen here
            guard: and(["isWorthAnotherTry", not("isDenied")]),
            actions: ["showErrorToast", "deny"],
            target: "AwaitingConfirmation"
          },
          { actions: "setFailure", target: "AuthorizationFailure" }
        ]
      }
    },
    Authorizing: {
      tags: VarekTags.Loading,
      on: {
        ...noWayBack,
        "authorize-payment": [{ guard: "isSamePurchase" }, { actions: "beginLater" }]
      },
      invoke: {
        src: "authorizePayment",
        input: selectTrxCode,
        onDone: [
          {
            guard: "hasNextPurchase",
            actions: ["tellOutcome", "begin"],
            target: "PreAuthorizing"
          },
          { target: "AuthorizationSuccess" }
        ],
        onError: [
          {
            guard: "hasNextPurchase",
            actions: ["setFailure", "tellOutcome", "begin"],
            target: "PreAuthorizing"
          },
          { guard: "isWorthAnotherTry", actions: "showErrorToast", target: "AwaitingConfirmation" },
          { actions: "setFailure", target: "AuthorizationFailure" }
        ]
      }
    },
    AuthorizationSuccess: { entry: "navigateToResultScreen", on: toClose },
    AuthorizationCancelled: { entry: "navigateToResultScreen", on: toClose },
    AuthorizationFailure: { entry: "navigateToResultScreen", on: toClose }
  }
});

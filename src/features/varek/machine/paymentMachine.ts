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
  readonly isTyped: boolean;
  readonly transactionData?: AuthPaymentResponseDTO;
  readonly failure?: PaymentFailure;
  /** The citizen wants none of it, though the till couldn't be told. */
  readonly isDenied: boolean;
  /** to begin with once it is known what became of this one */
  readonly nextTrxCode?: string;
}

export const Context: PaymentContext = {
  trxCode: "",
  isTyped: false,
  transactionData: undefined,
  failure: undefined,
  isDenied: false,
  nextTrxCode: undefined
};

export type PaymentEvent =
  | { readonly type: "authorize-payment"; readonly trxCode: string; readonly isTyped?: boolean }
  /** `trxCode`: what the citizen has seen and confirmed */
  | { readonly type: "next"; readonly trxCode: string }
  | { readonly type: "close" }
  | { readonly type: "back" };

export interface DeniedPurchase extends Pick<PaymentContext, "trxCode"> {
  /** The till knows whose it is. */
  readonly isRead: boolean;
}

/** A time-out counts as "too many requests". Any other error without a known refusal is "GENERIC". */
export const paymentFailureOf = (event: object): PaymentFailure => {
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
const noWayBack = { actions: () => undefined };
/** Neither does another purchase begin before it. */
const inTurn = [{ guard: "isSamePurchase" }, { actions: "beginLater" }] as const;
const toNext = { guard: "hasNextPurchase", target: "PreAuthorizing" } as const;
const toNextAfterFailure = { ...toNext, actions: ["setFailure", "tellFailure", "begin"] } as const;

/** A typed code that no till knows may have one wrong character: the citizen can correct it in its field. */
const toField = {
  guard: "isMistyped",
  actions: ["setFailure", "navigateToInputScreen"],
  target: "Idle"
} as const;

const isRead = ({ context }: { readonly context: PaymentContext }) =>
  context.transactionData !== undefined;

export const varekPaymentMachine = setup({
  types: {
    context: {} as PaymentContext,
    events: {} as PaymentEvent
  },
  actions: {
    navigateToInputScreen: notImplemented,
    navigateToAuthorizationScreen: notImplemented,
    navigateToResultScreen: notImplemented,
    closeAuthorization: notImplemented,
    showErrorToast: notImplemented,
    // of a purchase that another one replaces at once
    tellSuccess: notImplemented,
    tellCancelled: notImplemented,
    tellFailure: notImplemented,
    begin: assign(({ context: { nextTrxCode = "" }, event }) => ({
      ...Context,
      ...(event.type === "authorize-payment"
        ? { trxCode: event.trxCode, isTyped: event.isTyped ?? false }
        : { trxCode: nextTrxCode })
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
    deletePayment: fromPromise<void, DeniedPurchase>(notImplemented)
  },
  guards: {
    isSamePurchase: ({ context, event }) => "trxCode" in event && event.trxCode === context.trxCode,
    isRead,
    isMistyped: ({ context, event }) =>
      context.isTyped &&
      !isRead({ context }) &&
      paymentFailureOf(event) === PaymentFailureEnum.TRANSACTION_EXPIRED,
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
        onDone: {
          actions: assign(({ event }) => ({ transactionData: event.output })),
          target: "AwaitingConfirmation"
        },
        onError: [toField, { actions: "setFailure", target: "AuthorizationFailure" }]
      },
      on: {
        "authorize-payment": { guard: "isSamePurchase" },
        back: "Cancelling"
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
      on: {
        // who hasn't seen the purchase yet needn't wait: the till is told all the same
        back: [{ guard: "isRead", ...noWayBack }, { actions: "closeAuthorization" }],
        "authorize-payment": inTurn
      },
      invoke: {
        src: "deletePayment",
        input: ({ context }) => ({ trxCode: context.trxCode, isRead: isRead({ context }) }),
        onDone: [
          { ...toNext, actions: ["tellCancelled", "begin"] },
          { target: "AuthorizationCancelled" }
        ],
        onError: [
          toNextAfterFailure,
          toField,
          {
            // a second time would hold the citizen here
            guard: and(["isWorthAnotherTry", "isRead", not("isDenied")]),
            actions: ["showErrorToast", "deny"],
            target: "AwaitingConfirmation"
          },
          { actions: "setFailure", target: "AuthorizationFailure" }
        ]
      }
    },
    Authorizing: {
      tags: VarekTags.Loading,
      on: { back: noWayBack, "authorize-payment": inTurn },
      invoke: {
        src: "authorizePayment",
        input: selectTrxCode,
        onDone: [
          { ...toNext, actions: ["tellSuccess", "begin"] },
          { target: "AuthorizationSuccess" }
        ],
        onError: [
          toNextAfterFailure,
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

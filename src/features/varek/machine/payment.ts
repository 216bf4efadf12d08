/** The steps of `varekPaymentMachine`: the requests of a payment, and where the citizen is led. */
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { fromPromise } from "xstate";
import { ROUTES } from "@/app/store/routes";
import { isOffline } from "@/core/offline";
import type { ZelvoToast } from "@/design/toasts";
import type { VarekClient } from "@/features/varek/api/client";
import type { TransactionErrorDTO } from "@/features/varek/api/errors";
import {
  type PaymentFailure,
  PaymentFailureEnum,
  toldFailure,
  VarekTransactionCode
} from "@/features/varek/paymentFailures";
import { VarekUnauthorizedError } from "@/features/varek/saga/request";
import { VarekPaymentRoutes } from "@/features/varek/store/routes";
import { varekPurchaseConfirm } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import type { useHeldNavigator } from "@/navigation/service/hooks";
import {
  type AppStore,
  changeReply,
  doFlowWork,
  fail,
  flowActor,
  isUnclear,
  varekReply
} from "./flow";
import { type DeniedPurchase, paymentFailureOf, type varekPaymentMachine } from "./paymentMachine";

type Steps = Parameters<typeof varekPaymentMachine.provide>[0];
type Code = TransactionErrorDTO["code"];

const failures: Partial<Record<Code, PaymentFailure>> = {
  PAYMENT_TRANSACTION_EXPIRED: "TRANSACTION_EXPIRED",
  PAYMENT_NOT_FOUND_OR_EXPIRED: "TRANSACTION_EXPIRED",
  PAYMENT_USER_SUSPENDED: "USER_SUSPENDED",
  PAYMENT_USER_NOT_ONBOARDED: "USER_NOT_ONBOARDED",
  PAYMENT_USER_UNSUBSCRIBED: "USER_UNSUBSCRIBED",
  PAYMENT_ALREADY_AUTHORIZED: "ALREADY_AUTHORIZED",
  PAYMENT_BUDGET_EXHAUSTED: "BUDGET_EXHAUSTED",
  PAYMENT_ALREADY_ASSIGNED: "ALREADY_ASSIGNED",
  PAYMENT_INITIATIVE_INVALID_DATE: "INVALID_DATE"
};
export const mapErrorCodeToFailure = (code: Code): PaymentFailure =>
  failures[code] ?? PaymentFailureEnum.GENERIC;

type Answer =
  { readonly status: 200 | 401 } | { readonly status: number; readonly value: TransactionErrorDTO };

const codeOf = (answer: Answer): Code =>
  "value" in answer && "code" in answer.value ? answer.value.code : "PAYMENT_GENERIC_ERROR";

/** Makes the purchase the citizen's. Asking again changes nothing. */
const readPurchase = (client: VarekClient, trxCode: string) =>
  varekReply(({ bearerAuth }) => client.putPreAuthPayment({ bearerAuth, trxCode }));

function* identify(client: VarekClient, trxCode: string) {
  if (!VarekTransactionCode.is(trxCode)) {
    // what the backend says of a code that no till has made
    return fail(PaymentFailureEnum.TRANSACTION_EXPIRED);
  }
  const answer = yield* readPurchase(client, trxCode);
  return answer.status === 200 ? answer.value : fail(mapErrorCodeToFailure(codeOf(answer)));
}

const isPaid = (client: VarekClient, trxCode: string) =>
  function* askForPurchase() {
    const answer = yield* readPurchase(client, trxCode);
    return answer.status === 200
      ? ["AUTHORIZATION_REQUESTED", "AUTHORIZED"].includes(answer.value.status)
      : codeOf(answer) === "PAYMENT_ALREADY_AUTHORIZED";
  };

/** `signal`: the citizen has left the purchase */
function* authorize(
  client: VarekClient,
  trxCode: string,
  signal: AbortSignal
): SagaGenerator<void> {
  // without a network this fails, and nothing is sent; but a phone may be wrong about having none
  let hasWaited = yield* call(isOffline);
  if (hasWaited) {
    yield* readPurchase(client, trxCode);
  }
  yield* put(varekPurchaseConfirm({ trxCode }));
  const answer = yield* changeReply(
    async ({ bearerAuth }) => {
      if (hasWaited && signal.aborted) {
        // the unlock code that has renewed the session was given for something else
        throw new VarekUnauthorizedError();
      }
      // this runs again only after a refusal and a renewal of the session
      hasWaited = true;
      return client.putAuthPayment({ bearerAuth, trxCode });
    },
    PaymentFailureEnum.GENERIC,
    isPaid(client, trxCode)
  );
  if (answer && answer.status !== 200) {
    fail(mapErrorCodeToFailure(codeOf(answer)));
  }
}

const gone: ReadonlyArray<Code> = ["PAYMENT_NOT_FOUND_OR_EXPIRED", "PAYMENT_ALREADY_CANCELLED"];

/** Sent again when the answer is lost: by then the purchase may be gone. */
function* deny(
  client: VarekClient,
  purchase: DeniedPurchase,
  isAgain = false
): SagaGenerator<void> {
  const { trxCode, isRead } = purchase;
  try {
    if (!(isRead || isAgain)) {
      // nobody can refuse what isn't theirs yet
      yield* identify(client, trxCode);
    }
    const answer = yield* varekReply(({ bearerAuth }) =>
      client.deletePayment({ bearerAuth, trxCode })
    );
    if (answer.status !== 200 && !(isAgain && gone.includes(codeOf(answer)))) {
      fail(mapErrorCodeToFailure(codeOf(answer)));
    }
  } catch (error) {
    if (isAgain || !isUnclear(error)) {
      throw error;
    }
    yield* deny(client, purchase, true);
  }
}

type Toast = Pick<typeof ZelvoToast, "error" | "success">;

const tellSuccess = (toast: Toast) => toast.success(I18n.t("varek.payment.result.success.title"));
const tellFailure = (toast: Toast, failure: PaymentFailure = PaymentFailureEnum.GENERIC) =>
  toast.error(I18n.t(`varek.payment.result.failure.${toldFailure(failure)}.title`));

export const createActorsImplementation = (store: AppStore, toast: Toast) => ({
  preAuthorizePayment: flowActor(store, identify),
  // a link may take the stack away, and the machine with it: who has confirmed learns the outcome all the same
  authorizePayment: fromPromise<void, string>(async ({ input, signal }) => {
    try {
      await doFlowWork(store, client => authorize(client, input, signal));
    } catch (error) {
      if (signal.aborted) {
        tellFailure(toast, paymentFailureOf({ error }));
      }
      throw error;
    }
    if (signal.aborted) {
      tellSuccess(toast);
    }
  }),
  // the till learns of it though the citizen has left, and the machine with them
  deletePayment: fromPromise<void, DeniedPurchase>(({ input }) =>
    doFlowWork(store, client => deny(client, input))
  )
});

const scanners = [VarekPaymentRoutes.VAREK_PAYMENT_CODE_SCAN, ROUTES.BARCODE_SCAN];

export const createActionsImplementation = (
  moves: Pick<ReturnType<typeof useHeldNavigator>, "leaveWith" | "show">,
  toast: Toast
): Steps["actions"] => ({
  navigateToInputScreen: () => moves.show(VarekPaymentRoutes.VAREK_PAYMENT_CODE_INPUT),
  navigateToAuthorizationScreen: () => moves.show(VarekPaymentRoutes.VAREK_PAYMENT_AUTHORIZATION),
  navigateToResultScreen: () => moves.show(VarekPaymentRoutes.VAREK_PAYMENT_RESULT),
  showErrorToast: () => toast.error(I18n.t("varek.payment.authorization.error")),
  tellSuccess: () => tellSuccess(toast),
  tellCancelled: () => toast.success(I18n.t("varek.payment.result.cancelled.title")),
  tellFailure: ({ context }) => tellFailure(toast, context.failure),
  closeAuthorization: () => moves.leaveWith(scanners)
});

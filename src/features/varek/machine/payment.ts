/** The steps of `varekPaymentMachine`: the requests of a payment, and where the citizen is led. */
import { put, type SagaGenerator } from "typed-redux-saga";
import { ROUTES } from "@/app/store/routes";
import type { ZelvoToast } from "@/design/toasts";
import type { VarekClient } from "@/features/varek/api/client";
import type { TransactionErrorDTO } from "@/features/varek/api/errors";
import {
  type PaymentFailure,
  PaymentFailureEnum,
  toldFailure,
  VarekTransactionCode
} from "@/features/varek/paymentFailures";
import { VarekPaymentRoutes } from "@/features/varek/store/routes";
import { varekPurchaseConfirm } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import type { useHeldNavigator } from "@/navigation/service/hooks";
import { type AppStore, fail, flowActor, isUnclear, varekReply } from "./flow";
import type { varekPaymentMachine } from "./paymentMachine";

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

/** Asking again changes nothing for the citizen whose purchase it is. */
const readPurchase = (client: VarekClient, trxCode: string) =>
  varekReply(({ bearerAuth }) => client.putPreAuthPayment({ bearerAuth, trxCode }));

function* isPaid(client: VarekClient, trxCode: string): SagaGenerator<boolean> {
  try {
    const answer = yield* readPurchase(client, trxCode);
    return answer.status === 200
      ? ["AUTHORIZATION_REQUESTED", "AUTHORIZED"].includes(answer.value.status)
      : codeOf(answer) === "PAYMENT_ALREADY_AUTHORIZED";
  } catch {
    return false;
  }
}

function* authorize(client: VarekClient, trxCode: string): SagaGenerator<void> {
  yield* put(varekPurchaseConfirm({ trxCode }));
  try {
    const answer = yield* varekReply(({ bearerAuth }) =>
      client.putAuthPayment({ bearerAuth, trxCode })
    );
    if (answer.status === 500) {
      // it may have failed after the payment
      throw new Error(answer.value.code);
    }
    if (answer.status !== 200) {
      fail(mapErrorCodeToFailure(codeOf(answer)));
    }
  } catch (error) {
    if (!isUnclear(error) || !(yield* isPaid(client, trxCode))) {
      throw error;
    }
  }
}

const gone: ReadonlyArray<Code> = ["PAYMENT_NOT_FOUND_OR_EXPIRED", "PAYMENT_ALREADY_CANCELLED"];

/** Sent again when the answer is lost: by then the purchase may be gone. */
function* deny(client: VarekClient, trxCode: string, isAgain = false): SagaGenerator<void> {
  try {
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
    yield* deny(client, trxCode, true);
  }
}

export const createActorsImplementation = (store: AppStore) => ({
  preAuthorizePayment: flowActor(store, function* (client, trxCode: string) {
    if (!VarekTransactionCode.is(trxCode)) {
      // what the backend says of a code that no till has made
      return fail(PaymentFailureEnum.TRANSACTION_EXPIRED);
    }
    const answer = yield* readPurchase(client, trxCode);
    return answer.status === 200 ? answer.value : fail(mapErrorCodeToFailure(codeOf(answer)));
  }),
  authorizePayment: flowActor(store, authorize),
  deletePayment: flowActor<void, string>(store, deny)
});

const scanners = [VarekPaymentRoutes.VAREK_PAYMENT_CODE_SCAN, ROUTES.BARCODE_SCAN];

export const createActionsImplementation = (
  moves: Pick<ReturnType<typeof useHeldNavigator>, "leaveWith" | "show">,
  toast: Pick<typeof ZelvoToast, "error" | "success">
): Steps["actions"] => ({
  navigateToAuthorizationScreen: () => moves.show(VarekPaymentRoutes.VAREK_PAYMENT_AUTHORIZATION),
  navigateToResultScreen: () => moves.show(VarekPaymentRoutes.VAREK_PAYMENT_RESULT),
  showErrorToast: () => toast.error(I18n.t("varek.payment.authorization.error")),
  tellOutcome: ({ context: { failure } }) => {
    if (failure) {
      toast.error(I18n.t(`varek.payment.result.failure.${toldFailure(failure)}.title`));
    } else {
      toast.success(I18n.t("varek.payment.result.success.title"));
    }
  },
  closeAuthorization: () => moves.leaveWith(scanners)
});

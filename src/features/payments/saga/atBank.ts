/**
 * Leads the citizen to their bank to confirm a payment, finds out what became of it, and tells them wherever they are.
 * This may take minutes, and lead to the bank's own app. On iOS the page's end is sure; on Android a link may
 * come later, and be any payment's: so the platform is asked how this one stands.
 */
import type { Action } from "@reduxjs/toolkit";
import { call, delay, fork, put, race, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { untilStored } from "@/app/saga/storing";
import { forkGuarded, onEachReconnection, sharingAnswers, takeEvery } from "@/app/saga/watch";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ZelvoToast } from "@/design/toasts";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import {
  getWalletPaymentOutcomeEnumByValue,
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import { outcomeIn, WALLET_WEBVIEW_OUTCOME_SCHEMA } from "@/features/payments/bankPage";
import {
  atBankPersistConfig,
  bankPageEndedAction,
  bankPageMissingAction,
  bankPageOpenedAction,
  checkPaymentAtBankAction,
  goToBankAction,
  isOutcomeAwaitedSelector,
  outcomeAwaitedAction,
  outcomeToldAction,
  type PaymentAtBank,
  paymentAtBankSelector,
  paymentStandsAction,
  selectPaymentsAtBank
} from "@/features/payments/store/atBank";
import {
  initPaymentStateAction,
  paymentCompletedSuccess
} from "@/features/payments/store/checkoutActions";
import { selectOngoingPaymentHistory } from "@/features/payments/store/history";
import { storePaymentOutcomeToHistory } from "@/features/payments/store/historyActions";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { isPageUnopened, tellUnopenedPage } from "@/features/payments/unopenedPage";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { isAtRest } from "@/navigation/service/atRest";
import { NavigationService } from "@/navigation/service/NavigationService";
import { loginSession } from "@/platform/loginSession";
import { os } from "@/platform/os";
import type { LoginError } from "@/platform/types";
import { isCitizenHereSelector } from "@/session/store/identification";
import { isAnySheetOpen } from "@/ui/sheets/openSheets";
import { nextOf, readOutcome } from "./bankOutcome";

const { SUCCESS, DUPLICATE_ORDER, WAITING_CONFIRMATION_EMAIL, IN_APP_BROWSER_CLOSED_BY_USER } =
  WalletPaymentOutcomeEnum;

/** While the app is behind or locked, it gets no answers, and nobody reads what it says. */
function* untilHere() {
  // the same return may lock the app a moment later
  yield* delay(0);
  while (!(yield* select(isCitizenHereSelector))) {
    yield* take();
  }
}

/** The platform's answer "no outcome yet" counts only if nothing has happened since the question. */
function* checkOnce(client: PaymentClient, transactionId: string, isLast: boolean) {
  yield* untilHere();
  const asked = yield* select(paymentAtBankSelector, transactionId);
  if (!asked) {
    return;
  }
  const platformOutcome = yield* readOutcome(client, asked);
  const state = yield* select();
  const payment = paymentAtBankSelector(state, transactionId);
  if (!payment) {
    return;
  }
  const isAwaited = isOutcomeAwaitedSelector(state, transactionId);
  const next = nextOf(payment, { platformOutcome, isLast, isAwaited });
  const isUnchanged =
    payment.phase === asked.phase &&
    payment.pageEnd === asked.pageEnd &&
    payment.linkEnd === asked.linkEnd;
  if (next.phase === "ended" || (isUnchanged && isCitizenHereSelector(state))) {
    yield* put(paymentStandsAction({ transactionId, ...next }));
  }
}

const REST_MS = 10_000;
const MOST_CHECKS = 6;

/**
 * While there is no outcome, asks again for a minute: the network may be weak, or the platform late to hear of what was
 * confirmed, above all in the bank's own app.
 */
function* checkUntilClear(
  client: PaymentClient,
  { payload: transactionId }: ReturnType<typeof checkPaymentAtBankAction>
) {
  const isAskedAgain = (action: Action) =>
    checkPaymentAtBankAction.match(action) && action.payload === transactionId;
  const phaseIn = (state: GlobalState) => paymentAtBankSelector(state, transactionId)?.phase;
  const isEndDue = (state: GlobalState) =>
    phaseIn(state) === "unclear" || phaseIn(state) === "waiting";
  let checksLeft = 0;
  while (true) {
    if ((yield* select(phaseIn)) === "asked") {
      checksLeft = MOST_CHECKS;
    } else if (!(yield* select(isEndDue)) || checksLeft === 0) {
      return;
    }
    checksLeft -= 1;
    yield* checkOnce(client, transactionId, checksLeft === 0);
    if (yield* select(isEndDue)) {
      yield* race({ again: take(isAskedAgain), rest: delay(REST_MS) });
    }
  }
}

/** Answers as soon as the platform has said how the payment stands, whoever has asked it. */
function* canStillConfirm(transactionId: string) {
  while ((yield* select(paymentAtBankSelector, transactionId))?.phase === "asked") {
    yield* take();
  }
  const state = yield* select();
  return (
    paymentAtBankSelector(state, transactionId)?.phase === "waiting" &&
    // who has gone elsewhere isn't led away from there
    isOutcomeAwaitedSelector(state, transactionId)
  );
}

function* goToBank({ payload: transactionId }: ReturnType<typeof goToBankAction>) {
  const payment = yield* select(paymentAtBankSelector, transactionId);
  if (!payment) {
    return;
  }
  yield* put(bankPageOpenedAction(transactionId));
  if (payment.phase !== "requested") {
    // the payment may have been decided since the citizen was at the bank
    yield* put(checkPaymentAtBankAction(transactionId));
    if (!(yield* canStillConfirm(transactionId))) {
      return;
    }
    yield* put(bankPageOpenedAction(transactionId));
  }
  // without this record, the app's next run would think that nobody has seen the page, and cancel the payment
  if (!(yield* untilStored([atBankPersistConfig.key], 2))) {
    ZelvoToast.error(I18n.t("global.noRoom.title"));
    yield* put(paymentStandsAction({ transactionId, phase: "waiting" }));
    return;
  }
  let end: Pick<PaymentAtBank, "pageEnd" | "linkEnd">;
  try {
    const address = yield* call(loginSession.open, payment.url, WALLET_WEBVIEW_OUTCOME_SCHEMA, {
      // the bank's own app may lead back after its page was closed
      isLateLinkWanted: true,
      isLinkDoubtful: true
    });
    const isOnly = (yield* select(selectPaymentsAtBank)).filter(({ url }) => url).length === 1;
    const outcome = outcomeIn(address);
    end = os.isIos || isOnly ? { pageEnd: outcome } : { linkEnd: outcome };
  } catch (error) {
    if (isPageUnopened(error)) {
      // who was there before may have confirmed it
      const isUnseen = payment.phase === "requested" || payment.isPageMissed;
      yield* put(
        isUnseen
          ? bankPageMissingAction(transactionId)
          : paymentStandsAction({ transactionId, phase: "waiting" })
      );
      yield* call(tellUnopenedPage);
      return;
    }
    const { userInfo } = error as LoginError;
    end = {
      // any app may send the link that has closed it
      pageEnd: userInfo?.url ? WAITING_CONFIRMATION_EMAIL : IN_APP_BROWSER_CLOSED_BY_USER
    };
  }
  yield* put(bankPageEndedAction({ transactionId, ...end }));
  yield* put(checkPaymentAtBankAction(transactionId));
}

/** On an iPhone an open page tells its end by itself. */
const isLeft = ({ phase }: PaymentAtBank) =>
  phase !== "requested" && phase !== "givenUp" && (phase !== "open" || os.isAndroid);

function* checkAll(isDue: (payment: PaymentAtBank) => boolean) {
  for (const payment of yield* select(selectPaymentsAtBank)) {
    if (isDue(payment)) {
      yield* put(checkPaymentAtBankAction(payment.transactionId));
    }
  }
}

const isReturn = (action: Action) =>
  applicationChangeState.match(action) && action.payload === "active";

const paidKinds: Partial<Record<WalletPaymentOutcome, "COMPLETED" | "DUPLICATED">> = {
  [SUCCESS]: "COMPLETED",
  [DUPLICATE_ORDER]: "DUPLICATED"
};

/** As the outcome's own page says it. Here the amount tells which payment it was. */
const messageOf = (outcome: WalletPaymentOutcome, amount: string): string => {
  const name = getWalletPaymentOutcomeEnumByValue(outcome);
  const nothingCharged = I18n.t("wallet.payment.outcome.GENERIC_ERROR.subtitle");
  switch (name) {
    case "SUCCESS":
      return I18n.t("wallet.payment.outcome.SUCCESS.title", { amount });
    case "DUPLICATE_ORDER":
      return I18n.t("wallet.errors.DUPLICATED");
    case "AUTH_ERROR":
    case "TIMEOUT":
    case "EXCESSIVE_AMOUNT":
      return `${I18n.t(`wallet.payment.outcome.${name}.title`)}: ${amount}. ${nothingCharged}`;
    case undefined:
    case "GENERIC_ERROR":
    case "INVALID_SESSION":
    case "KO_RETRIABLE":
    case "ORDER_NOT_PRESENT":
      return `${I18n.t("wallet.payment.outcome.GENERIC_ERROR.title")}: ${amount}. ${nothingCharged}`;
    default:
      return `${I18n.t(`wallet.payment.outcome.${name}.title`)}: ${amount}`;
  }
};

/** What no screen tells: another notice may be in front by then, which must not take this outcome for its own. */
function* tellElsewhere({
  payload: { transactionId }
}: ReturnType<typeof paymentStandsAction | typeof outcomeAwaitedAction>) {
  const payment = yield* select(paymentAtBankSelector, transactionId);
  const outcome = payment?.phase === "ended" && payment.outcome;
  if (!outcome || (yield* select(isOutcomeAwaitedSelector, transactionId))) {
    return;
  }
  const { rptId, total } = payment;
  const message = messageOf(outcome, formatNumberCentsToAmount(total, true, "right"));
  (outcome === SUCCESS ? ZelvoToast.success : ZelvoToast.error)(message);
  yield* put(outcomeToldAction({ payment, outcome }));
  const kind = paidKinds[outcome];
  if (kind) {
    yield* put(paymentCompletedSuccess({ rptId, kind }));
  }
}

function* noteOutcome({ payload: { payment, outcome } }: ReturnType<typeof outcomeToldAction>) {
  if ((yield* select(selectOngoingPaymentHistory))?.rptId === payment.rptId) {
    yield* put(storePaymentOutcomeToHistory(outcome));
  }
  if (outcome === WAITING_CONFIRMATION_EMAIL) {
    yield* put(checkPaymentAtBankAction(payment.transactionId));
  }
}

/** iOS has ended the app behind the bank's own app. The bank's page has closed with it, and can't tell an outcome. */
const isPageLost = ({ url, isPageMissed, told }: PaymentAtBank) =>
  os.isIos && url !== "" && !isPageMissed && told === undefined;

/** The citizen may think that they have paid: the notice says how the payment stands, and leads to the page. */
function* leadToNotice({ transactionId, rptId }: PaymentAtBank) {
  const phaseIn = (state: GlobalState) => paymentAtBankSelector(state, transactionId)?.phase;
  while (["asked", "unclear"].includes((yield* select(phaseIn)) ?? "")) {
    yield* take();
  }
  const payment = yield* select(paymentAtBankSelector, transactionId);
  if (payment?.phase !== "waiting" || (yield* select(isOutcomeAwaitedSelector, transactionId))) {
    return;
  }
  if (isAtRest() && !isAnySheetOpen()) {
    yield* put(initPaymentStateAction({}));
    NavigationService.navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR, {
      screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_DETAIL,
      params: { rptId }
    });
  } else {
    const title = I18n.t("wallet.payment.failure.PAYMENT_ONGOING.atBank.title");
    ZelvoToast.info(`${title}: ${formatNumberCentsToAmount(payment.total, true, "right")}`);
  }
  yield* put(outcomeToldAction({ payment, outcome: WAITING_CONFIRMATION_EMAIL }));
}

export function* watchPaymentAtBankSaga(client: PaymentClient) {
  yield* takeEvery(goToBankAction, goToBank);
  yield* takeEvery(checkPaymentAtBankAction, sharingAnswers(checkUntilClear), client);
  yield* takeEvery([paymentStandsAction, outcomeAwaitedAction], tellElsewhere);
  yield* takeEvery(outcomeToldAction, noteOutcome);
  yield* fork(onEachReconnection, checkAll, isLeft);
  yield* takeEvery(isReturn, checkAll, isLeft);
  const lost = (yield* select(selectPaymentsAtBank)).filter(isPageLost);
  // the app or the session has ended since: no page is open any more
  yield* checkAll(() => true);
  for (const payment of lost) {
    yield* forkGuarded(leadToNotice, payment);
  }
}

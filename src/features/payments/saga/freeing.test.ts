import { holdAnswer, untilAsked } from "@/../tests/answers";
import {
  answered,
  app,
  authorisations,
  authorise,
  begin,
  checkout,
  creation,
  creations,
  outlast,
  phone,
  platform,
  prepare,
  restart,
  startEachTime,
  statusOf
} from "@/../tests/checkout";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import {
  bankPageMissingAction,
  bankPageOpenedAction,
  goToBankAction,
  outcomeAwaitedAction,
  paymentAtBankSelector,
  selectPaymentsAtBank
} from "@/features/payments/store/atBank";
import {
  paymentReleasedAction,
  paymentStepsLeftAction,
  paymentsDeleteTransactionAction,
  paymentsStartPaymentAuthorizationAction
} from "@/features/payments/store/checkoutActions";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { logoutRequest, sessionExpired } from "@/session/store/authenticationActions";

startEachTime();

const unanswered = { kind: "silent", afterWork: true } as const;
const openAgain = async () => {
  begin(1250);
  await app.until(() => pot.isError(checkout().paymentDetails));
};
const giveUp = () => app.dispatch(paymentsStartPaymentAuthorizationAction.cancel());

it.each([
  ["before the authorisation", undefined, "CANCELED", undefined],
  ["before that could arrive", { kind: "silent" }, "CANCELED", undefined],
  ["before its answer came", unanswered, "CANCELED", undefined],
  ["before that came, and after a look at the notice", unanswered, "CANCELED", openAgain],
  ["after the authorisation was given up for another", unanswered, "CANCELED", giveUp],
  [
    "before the bank's page opened",
    { kind: "slow", delayMs: 0 },
    "AUTHORIZATION_REQUESTED",
    undefined
  ]
] as const)(
  "the app ends in the middle of a payment, %s: the notice is free unless the bank's page may have been seen",
  async (_, fault, status, happen) => {
    const request = await prepare(1250);
    const { transactionId } = request;
    if (fault) {
      phone.backend.addFault({ path: authorisations, ...fault });
      app.dispatch(authorise(request));
      await (fault.kind === "slow" ? answered() : outlast());
    }
    await happen?.();
    await restart();
    if (status === "CANCELED") {
      await app.until(() => statusOf(transactionId) === status);
      return;
    }
    await app.until(state => paymentAtBankSelector(state, transactionId)?.phase === "waiting");
    await outlast();
    expect(statusOf(transactionId)).toBe(status);
  }
);

/** Opens the notice, which the platform holds a moment longer than its payment. */
const findsHeldNotice = async () => {
  const faultCodeDetail = "PPT_PAGAMENTO_IN_CORSO";
  phone.backend.addFault({
    path: `${platform}/payment-requests/*`,
    kind: "status",
    status: 409,
    body: { faultCodeCategory: "PAYMENT_ONGOING", faultCodeDetail, title: "" },
    times: 1
  });
  begin(1250);
  const found = await app.until(() => {
    const { paymentDetails } = checkout();
    return !pot.isLoading(paymentDetails) && paymentDetails;
  });
  return pot.isStrictSome(found);
};

it.each([
  ["the session expires", sessionExpired()],
  ["the citizen logs out", logoutRequest({ withApiCall: true })]
])("%s in the middle of a payment: the notice is free after the next login", async (_, end) => {
  const { transactionId } = await prepare(1250);
  app.dispatch(end);
  await app.signIn();
  await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
  app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
  await app.until(() => statusOf(transactionId) === "CANCELED");
  expect(await findsHeldNotice()).toBe(true);
});

it("a payment that is left for another one frees its notice, unless a bank may know of it", async () => {
  const { transactionId: left } = await prepare(8000);
  const request = await prepare(1250);
  await app.until(() => statusOf(left) === "CANCELED");
  app.dispatch(authorise(request));
  await answered();
  begin(8000);
  await app.until(() => pot.isStrictSome(checkout().paymentDetails));
  expect(statusOf(request.transactionId)).toBe("AUTHORIZATION_REQUESTED");
});

it.each([
  ["for another one", () => begin(8000)],
  ["by leaving its steps", () => app.dispatch(paymentStepsLeftAction())]
])(
  "a payment that is left %s while its transaction is being made frees its notice, too",
  async (_, leave) => {
    const answer = holdAnswer(phone.backend, { path: creations, afterWork: true, times: 1 });
    begin(1250);
    app.dispatch(creation(1250));
    await untilAsked(phone.backend, creations);
    leave();
    answer();
    await app.until(() => app.events.includes(paymentReleasedAction.type));
    const [left] = phone.backend.payments.state.transactions.values();
    expect(left?.status).toBe("CANCELED");
    expect(pot.isStrictSome(checkout().transaction)).toBe(false);
    expect(await findsHeldNotice()).toBe(true);
  }
);

it.each([
  ["a page that nobody has opened", undefined],
  ["an answer that got lost, as did the cancellation's", { kind: "offline", afterWork: true }]
] as const)(
  "an authorisation with %s holds its notice no longer than the steps",
  async (_, fault) => {
    const request = await prepare(1250);
    app.dispatch(applicationChangeState("active"));
    const { transactionId } = request;
    if (fault) {
      phone.backend.addFault(
        { path: authorisations, ...fault },
        { path: `${creations}/*`, method: "DELETE", kind: "status", status: 500, times: 1 }
      );
    }
    app.dispatch(authorise(request));
    await answered();
    if (!fault) {
      // a look at the help, and back to the choice
      app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
      app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: false }));
      giveUp();
      app.dispatch(paymentStepsLeftAction());
    }
    await app.until(() => statusOf(transactionId) === "CANCELED");
    await app.until(state => selectPaymentsAtBank(state).length === 0);
  }
);

it.each([
  ["with its steps", false],
  ["at once where they have been left before", true]
])("a page that the phone can't open frees its notice, %s", async (_, isLeft) => {
  const { browserState }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  browserState.set({ isInstalled: false });
  const request = await prepare(1250);
  const { transactionId } = request;
  app.dispatch(applicationChangeState("active"));
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  app.dispatch(authorise(request));
  await answered();
  if (isLeft) {
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: false }));
    app.dispatch(paymentStepsLeftAction());
    await outlast();
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  }
  app.dispatch(goToBankAction(transactionId));
  await app.until(() => app.events.includes(bankPageMissingAction.type));
  if (!isLeft) {
    await outlast();
    expect(statusOf(transactionId)).toBe("AUTHORIZATION_REQUESTED");
    app.dispatch(paymentStepsLeftAction());
  }
  await app.until(() => statusOf(transactionId) === "CANCELED");
  await app.until(state => selectPaymentsAtBank(state).length === 0);
});

it("a transaction that is given up late leaves the next one alone", async () => {
  const { transactionId: left } = await prepare(8000);
  const deletion = { path: `${creations}/${left}`, method: "DELETE", afterWork: true, times: 1 };
  const answer = holdAnswer(phone.backend, deletion);
  app.dispatch(paymentsDeleteTransactionAction.request(left));
  const { transactionId } = await prepare(1250);
  answer();
  await app.until(() => app.events.includes(paymentReleasedAction.type));
  expect(pot.toUndefined(checkout().transaction)?.transactionId).toBe(transactionId);
});

it("a notice that the platform holds a moment longer than its payment is asked for again", async () => {
  const { transactionId } = await prepare(1250);
  app.dispatch(paymentsDeleteTransactionAction.request(transactionId));
  await app.until(() => app.events.includes(paymentReleasedAction.type));
  expect(await findsHeldNotice()).toBe(true);
});

it("a notice that stays held is told so, but not too soon, and is read again once it is free", async () => {
  const { transactionId } = await prepare(1250);
  const deletion = { path: `${creations}/${transactionId}`, method: "DELETE" };
  const answer = holdAnswer(phone.backend, deletion);
  app.dispatch(paymentsDeleteTransactionAction.request(transactionId));
  begin(1250);
  const hasFailed = () => pot.isError(checkout().paymentDetails);
  const reads = () => phone.backend.requests(`${platform}/payment-requests/*`).length;
  const many = reads() + 10;
  while (reads() < many && !hasFailed()) {
    // as when a start frees the notices of other payments
    app.dispatch(paymentReleasedAction());
    await new Promise(setImmediate);
  }
  expect(hasFailed()).toBe(false);
  await app.until(hasFailed);
  answer();
  await app.until(() => pot.isStrictSome(checkout().paymentDetails));
});

it("a notice whose payment is at its bank isn't read again because another one is free", async () => {
  const request = await prepare(1250);
  app.dispatch(authorise(request));
  await answered();
  app.dispatch(bankPageOpenedAction(request.transactionId));
  await openAgain();
  const reads = () => phone.backend.requests(`${platform}/payment-requests/*`).length;
  const before = reads();
  app.dispatch(paymentReleasedAction());
  await outlast();
  expect(reads()).toBe(before);
});

it("a payment that is left before its notice is activated frees it, too", async () => {
  begin(8000);
  app.dispatch(creation(8000));
  const { transactionId, status } = await app.until(() => {
    const { transaction } = checkout();
    return pot.isStrictSome(transaction) && transaction.value;
  });
  expect(status).toBe("ACTIVATION_REQUESTED");
  app.dispatch(paymentStepsLeftAction());
  await app.until(() => statusOf(transactionId) === "CANCELED");
});

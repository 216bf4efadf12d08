import type { Notice } from "@/../backends/data/mailbox";
import { holdAnswer, untilAsked } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { type PaymentInProgress, ROUTES } from "@/app/store/routes";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import * as pot from "@/core/pot";
import { LATEST_ARRIVAL_MS } from "@/features/paymentManager/api/providerChoices";
import type { PspData } from "@/features/paymentManager/api/records";
import { getLookUpId } from "@/features/paymentManager/store/lookUp";
import {
  addCreditCardOutcomeCode,
  paymentOutcomeCode
} from "@/features/paymentManager/store/outcomeCodes";
import { isPaymentOngoingSelector } from "@/features/paymentManager/store/payment";
import {
  abortRunningPayment,
  backToEntrypointPayment,
  type PaymentStartOrigin,
  paymentAttiva,
  paymentCheck,
  paymentCompletedFailure,
  paymentCompletedSuccess,
  paymentExecuteStart,
  paymentIdPolling,
  paymentInitializeEntrypointRoute,
  paymentInitializeState,
  paymentVerifica,
  paymentWebViewEnd,
  pspForPaymentV2WithCallbacks,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { fetchTransactionsRequestWithExpBackoff } from "@/features/paymentManager/store/transactionsActions";
import { getWalletsById } from "@/features/paymentManager/store/wallets";
import {
  fetchWalletsRequest,
  paymentUpdateWalletPsp
} from "@/features/paymentManager/store/walletsActions";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { sessionExpired } from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { identificationSuccess } from "@/session/store/identificationActions";
import { savedPendingActionsSelector } from "@/session/store/tokenRefresh";
import {
  askUserToRefreshSessionToken,
  refreshSessionToken
} from "@/session/store/tokenRefreshActions";

const emmaClark = "CLRMME90P61Z114T";
const deletions = "/payment-manager/v1/payments/*/actions/delete";
const checks = "/payment-manager/v1/payments/*/actions/check";
const polls = "/api/v1/payment-activations/*";
const card = 31;
const account = 36;

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
let notices: ReadonlyArray<Notice>;

beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
  notices = [...phone.backend.state.notices.values()].filter(({ refusal }) => !refusal);
});
afterEach(() => phone.off());

const state = () => app.store.getState();
const payment = () => state().wallet.payment;
const rptIdOf = ({ rptId }: Notice) =>
  (RptIdFromString.decode(rptId) as { readonly right: RptId }).right;

/** As the summary of a notice does when it opens. */
const open = async (notice: Notice, startOrigin: PaymentStartOrigin = "message") => {
  app.dispatch(paymentInitializeState());
  const rptId = rptIdOf(notice);
  const lookUpId = getLookUpId(state());
  app.dispatch(paymentVerifica.request({ rptId, startOrigin, lookUpId }));
  return app.until(() => pot.toUndefined(payment().verifica));
};

/** As it goes on, up to the payment's identifier, which is there at the given read. */
const activate = async (notice: Notice, readsUntilId = 1, startOrigin?: PaymentStartOrigin) => {
  const verifica = await open(notice, startOrigin);
  app.dispatch(paymentAttiva.request({ rptId: rptIdOf(notice), verifica }));
  await app.until(() => pot.isSome(payment().attiva));
  const { codiceContestoPagamento } = verifica;
  const activation = phone.backend.notices.state.activations.get(codiceContestoPagamento);
  Object.assign(activation ?? {}, { readsUntilId });
  app.dispatch(paymentIdPolling.request(verifica));
  return verifica;
};
const identified = () => app.until(() => pot.toUndefined(payment().paymentId));

const unlock = async () => {
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
};
/** With the unlock code, and the renewal that its screen asks for. */
const comeBackAfter = async (ms: number) => {
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now());
  app.dispatch(applicationChangeState("background"));
  clock.mockReturnValue(Date.now() + ms);
  app.dispatch(applicationChangeState("active"));
  clock.mockRestore();
  await unlock();
  const since = app.events.length;
  app.dispatch(
    refreshSessionToken.request({
      withUserInteraction: false,
      showIdentificationModalAtStartup: false,
      showLoader: true
    })
  );
  await app.until(() => app.events.includes("APPLICATION_INITIALIZED_ACTION", since));
};

it("a payment at the bank outlives four minutes away, and is never deleted", async () => {
  const [notice] = notices as [Notice];
  notice.amount = 7230;
  expect(await activate(notice)).toMatchObject({ importoSingoloVersamento: 7230 });
  const id = await identified();
  await comeBackAfter(240_000);
  expect(isPaymentOngoingSelector(state())).toBe(true);

  phone.backend.paymentManager.pay(id);
  const paymentMethodType = "CreditCard";
  app.dispatch(paymentCompletedSuccess({ kind: "COMPLETED", rptId: rptIdOf(notice) }));
  app.dispatch(paymentWebViewEnd({ reason: "EXIT_PATH", paymentMethodType }));
  app.dispatch(paymentOutcomeCode({ outcome: "0", paymentMethodType }));
  await comeBackAfter(60_000);
  expect(state().entities.paymentByRptId).toEqual({ [notice.rptId]: { kind: "COMPLETED" } });
  expect(state().payments.history).toMatchObject([{ success: true, outcomeCode: "0" }]);
  expect(phone.backend.requests(deletions)).toEqual([]);
});

/** As earlier versions of the app did, which stored only the newest payment. */
const storeWithoutOpenPayments = async () => {
  const { keyValueStore }: typeof import("@/platform/keyValueStore") =
    require("@/platform/keyValueStore");
  const stored = JSON.parse((await keyValueStore.getItem("persist:root")) ?? "");
  expect(stored.payments.open).toHaveLength(1);
  delete stored.payments.open;
  await keyValueStore.setItem("persist:root", JSON.stringify(stored));
};

it.each([
  ["that a crash has left", () => undefined],
  ["that an earlier version of the app has left", storeWithoutOpenPayments]
])("a payment %s is deleted once, beside the notice that opens meanwhile", async (_, store) => {
  const [left, next] = notices as [Notice, Notice];
  await activate(left);
  const id = await identified();
  await app.flush();
  await store();

  const answer = holdAnswer(phone.backend, { path: deletions, afterWork: true });
  app = await phone.launch();
  await unlock();
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  // as the first screen does, and like the deletion it needs a session first
  app.dispatch(fetchWalletsRequest());
  const verifica = await open(next);
  expect(state().payments.lastDeleted).toBeNull();
  answer();
  await app.until(() => state().payments.lastDeleted ?? undefined);
  expect(payment().verifica).toEqual(pot.some(verifica));
  expect(state().payments).toMatchObject({
    current: { kind: "INITIALIZED", initializationData: { rptId: rptIdOf(next) } },
    lastDeleted: { idPayment: id, rptId: rptIdOf(left) }
  });
  expect(phone.backend.paymentManager.state.deleted).toEqual([id]);
  expect(phone.backend.requests(deletions)).toHaveLength(1);
});

it("an identifier that comes late for a notice that was left isn't the next one's, and is deleted", async () => {
  const [left, next] = notices as [Notice, Notice];
  const answer = holdAnswer(phone.backend, { path: polls, afterWork: true });
  await activate(left);
  await open(next);
  answer();
  await app.until(() => phone.backend.requests(polls)[0]?.status === 200);
  expect(payment().paymentId).toEqual(pot.none);
  expect(state().payments.current.kind).toBe("INITIALIZED");
  await app.until(() => app.events.includes("PAYMENT_DELETE_PAYMENT_SUCCESS"));
  expect(phone.backend.paymentManager.state.deleted).toHaveLength(1);
  expect(state().payments.open).toEqual([{ rptId: rptIdOf(next) }]);
});

it("a payment over which another notice opens is deleted", async () => {
  const [left, next] = notices as [Notice, Notice];
  await activate(left);
  const id = await identified();
  await open(next);
  await app.until(() => app.events.includes("PAYMENT_DELETE_PAYMENT_SUCCESS"));
  expect(phone.backend.paymentManager.state.deleted).toEqual([id]);
});

const restart = async () => {
  await app.flush();
  app = await phone.launch();
  await unlock();
  await app.startup(StartupStatusEnum.AUTHENTICATED);
};
it("a start that deletes a payment says so: its citizen may have confirmed it in their bank's app", async () => {
  await activate(notices[0]!);
  await identified();
  app.dispatch(paymentExecuteStart.success("token"));
  await restart();
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  const [toast] = await app.until(() => shownToasts.get().length > 0 && shownToasts.get());
  expect(toast?.message).toBe(I18n.t("wallet.ConfirmPayment.leftPaymentCanceled"));
  expect(phone.backend.paymentManager.state.deleted).toHaveLength(1);
});

it.each([
  ["fails", "the app starts again", restart],
  ["lost", "the app starts again", restart],
  ["fails", "the citizen comes back", () => comeBackAfter(600_000)],
  ["fails", "the notice is opened again", () => open(notices[0]!)]
] as const)(
  "a deletion that %s is tried once more when %s, until nothing is left to delete",
  async (deletion, _, tryAgain) => {
    const { paymentManager } = phone.backend;
    await activate(notices[0]!);
    const id = await identified();
    paymentManager.state.deletion = deletion;
    app.dispatch(abortRunningPayment());
    app.dispatch(paymentInitializeState());
    await app.until(() => app.events.includes("PAYMENT_DELETE_PAYMENT_FAILURE"));
    paymentManager.state.deletion = "works";
    for (const _ of [1, 2]) {
      await tryAgain();
      await app.until(({ payments }) => payments.open.every(({ idPayment }) => !idPayment));
    }
    expect(paymentManager.state.deleted).toEqual([id]);
    expect(phone.backend.requests(deletions)).toHaveLength(2);
  }
);

it("a deletion that failed is tried again after growing pauses, unless the bank may know of the payment", async () => {
  const { paymentManager } = phone.backend;
  paymentManager.state.deletion = "fails";
  const failures = () =>
    app.events.filter(type => type === "PAYMENT_DELETE_PAYMENT_FAILURE").length;
  const ids: Array<string> = [];
  for (const outcome of ["4", "2"] as const) {
    await activate(notices[ids.length]!);
    const paymentId = await identified();
    ids.push(paymentId);
    app.dispatch(paymentExecuteStart.success("token"));
    app.dispatch(paymentCompletedFailure({ outcomeCode: outcome, paymentId }));
    app.dispatch(paymentOutcomeCode({ outcome, paymentMethodType: "CreditCard" }));
    await app.until(() => failures() === ids.length);
  }
  app.waits.length = 0;
  await open(notices[2]!);
  await app.until(() => failures() === 3);
  paymentManager.state.deletion = "works";
  await open(notices[2]!);
  await app.until(() => paymentManager.state.deleted.length > 0);
  expect(app.waits.filter(wait => [2000, 4000, 8000].includes(wait))).toEqual([4000, 8000]);
  const asked = phone.backend.requests(deletions).map(({ path }) => path.split("/")[4]);
  expect(asked).toEqual([ids[0], ids[1], ids[1], ids[1]]);
});

it("what became of a payment is told over no newer one", async () => {
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  const [notice] = notices as [Notice];
  const giveUp = async () => {
    await activate(notice);
    await identified();
    app.dispatch(abortRunningPayment({ isOutcomeTold: true }));
    app.dispatch(paymentInitializeState());
    return app.events.length;
  };
  const deleted = (since: number) =>
    app.until(() => app.events.includes("PAYMENT_DELETE_PAYMENT_SUCCESS", since));
  const answer = holdAnswer(phone.backend, { path: deletions, times: 1 });
  const since = await giveUp();
  await open(notice);
  answer();
  await deleted(since);
  expect(shownToasts.get()).toEqual([]);
  await deleted(await giveUp());
  expect(shownToasts.get()).toHaveLength(1);
  expect(phone.backend.requests(deletions)).toHaveLength(2);
});

it.each([
  ["the same one", 0, ["ConfirmPayment.transactionTimeout"]],
  ["another one", 1, []]
] as const)(
  "a payment given up at the bank may still go through: who has opened %s by then is warned so: %#",
  async (_, opened, told) => {
    const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
    await activate(notices[0]!);
    await identified();
    app.dispatch(paymentExecuteStart.success("token"));
    const answer = holdAnswer(phone.backend, { path: deletions, kind: "offline", times: 1 });
    app.dispatch(abortRunningPayment({ isOutcomeTold: true }));
    await open(notices[opened]!);
    answer();
    await app.until(() => app.events.includes("PAYMENT_DELETE_PAYMENT_FAILURE"));
    expect(shownToasts.get().map(({ message }) => message)).toEqual(
      told.map(key => I18n.t(`wallet.${key}`))
    );
  }
);

const noAnswer = { path: deletions, kind: "offline" } as const;
const lostAnswer = { ...noAnswer, afterWork: true, times: 1 } as const;
it.each([
  [
    "whose cancellation had no answer",
    lostAnswer,
    undefined,
    "ConfirmPayment.cancelPaymentSuccess"
  ],
  ["whose cancellation never arrives", noAnswer, undefined, undefined],
  ["of which the bank may know", lostAnswer, "open", "ConfirmPayment.transactionTimeout"],
  ["that the bank has taken without a word", undefined, "paid", "errors.DUPLICATED"]
] as const)("the citizen reads what became of a payment %s", async (_, fault, bank, key) => {
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  await activate(notices[0]!);
  const id = await identified();
  if (bank) {
    app.dispatch(paymentExecuteStart.success("token"));
  }
  if (bank === "paid") {
    phone.backend.paymentManager.pay(id);
  }
  if (fault) {
    phone.backend.addFault(fault);
  }
  app.dispatch(abortRunningPayment({ isOutcomeTold: true }));
  const [toast] = await app.until(() => shownToasts.get().length > 0 && shownToasts.get());
  expect(toast?.message).toBe(I18n.t(key ? `wallet.${key}` : "global.genericError"));
  expect(phone.backend.requests(deletions)).toHaveLength(bank ? 1 : 2);
  // what was paid belongs to the citizen's payments
  expect(app.events.includes(fetchTransactionsRequestWithExpBackoff.type)).toBe(bank === "paid");
});

it.each([true, false])(
  "without an answer a payment goes on if it was activated: %s",
  async isDone => {
    const path = "/api/v1/payment-activations";
    const fault = { path, kind: "offline", afterWork: isDone, times: 1 } as const;
    const answer = holdAnswer(phone.backend, fault);
    const [notice] = notices as [Notice];
    const verifica = await open(notice);
    app.dispatch(paymentAttiva.request({ rptId: rptIdOf(notice), verifica }));
    const { activations } = phone.backend.notices.state;
    while (isDone && activations.size === 0) {
      await new Promise(setImmediate);
    }
    for (const activation of activations.values()) {
      activation.readsUntilId = 1;
    }
    answer();
    await app.until(() => !pot.isLoading(payment().attiva));
    expect(pot.isSome(payment().attiva)).toBe(isDone);
    expect(phone.backend.requests(path)).toHaveLength(1);
  }
);

it("of a notice that was left nothing is asked any more", async () => {
  const [left, next] = notices as [Notice, Notice];
  await activate(left, 1000);
  await app.until(() => phone.backend.requests(polls).length > 0);
  // the questions for the first one are still under way
  await open(next);
  phone.backend.state.log.length = 0;
  const { codiceContestoPagamento } = await activate(next, 2);
  const id = await identified();
  app.dispatch(paymentCheck.request(id));
  await app.until(() => pot.isSome(payment().check));
  expect(phone.backend.state.activated.get(id)?.notice).toBe(next);
  const asked = [...phone.backend.requests(polls), ...phone.backend.requests(checks)];
  expect(asked.map(({ path }) => path.split("/").slice(4))).toEqual([
    [codiceContestoPagamento],
    [codiceContestoPagamento],
    [id, "actions", "check"]
  ]);
});

it("a step that an expired session has interrupted goes on, unless the payment was left", async () => {
  const [left, next] = notices as [Notice, Notice];
  const renew = async () => {
    app.dispatch(askUserToRefreshSessionToken.success("yes"));
    await unlock();
    const since = app.events.length;
    await app.until(() => app.events.includes("APPLICATION_INITIALIZED_ACTION", since));
    return app.events.slice(since).filter(type => type === "PAYMENT_VERIFICA_REQUEST");
  };
  const isAskedToRenew = (since: number) =>
    app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST", since));

  phone.backend.expireSessions();
  app.waits.length = 0;
  let verified = open(left);
  await isAskedToRenew(0);
  expect(await renew()).toEqual([]);
  await verified;
  // for workers that listen already
  expect(app.waits).not.toContain(3000);

  phone.backend.expireSessions();
  const since = app.events.length;
  void open(left);
  await isAskedToRenew(since);
  verified = open(next);
  expect(await renew()).toEqual([]);
  const { codiceContestoPagamento } = await verified;
  const { verified: byCode } = phone.backend.notices.state;
  expect(byCode.get(codiceContestoPagamento)).toBe(next.rptId);
});

it("a refused card leaves the payment alone, a refused payment is deleted", async () => {
  await activate(notices[0]!);
  const id = await identified();
  app.dispatch(addCreditCardOutcomeCode("2"));
  app.dispatch(paymentCheck.request(id));
  await app.until(() => pot.isSome(payment().check));
  expect(phone.backend.requests(deletions)).toEqual([]);

  app.dispatch(paymentOutcomeCode({ outcome: "2", paymentMethodType: "CreditCard" }));
  await app.until(() => app.events.includes("PAYMENT_DELETE_PAYMENT_SUCCESS"));
  expect(phone.backend.paymentManager.state.deleted).toEqual([id]);
});

it("a check that keeps failing is asked again after growing pauses", async () => {
  await activate(notices[0]!);
  const id = await identified();
  phone.backend.paymentManager.state.check = "fails";
  app.waits.length = 0;
  for (const pauses of [[], [2000], [2000, 4000]]) {
    app.dispatch(paymentCheck.request(id));
    await app.until(() => pot.isError(payment().check));
    expect(app.waits.filter(wait => [2000, 4000, 8000].includes(wait))).toEqual(pauses);
  }
});

it("no late answer counts for a payment that was left", async () => {
  const [left, next] = notices as [Notice, Notice];
  const verifica = await activate(left);
  const id = await identified();
  // so that the other steps find it
  phone.backend.paymentManager.state.deletion = "fails";
  // with a token no request is refused
  app.dispatch(fetchWalletsRequest());
  await app.until(() => pot.isSome(getWalletsById(state())));
  const told = jest.fn();
  const method = { idWallet: card, idPayment: id };
  const rptId = rptIdOf(left);
  const verify = paymentVerifica.request({ rptId, startOrigin: "message", lookUpId: undefined });
  const steps = [
    verify,
    paymentAttiva.request({ rptId, verifica }),
    paymentCheck.request(id),
    pspForPaymentV2WithCallbacks({ ...method, onSuccess: told, onFailure: told }),
    paymentExecuteStart.request({ ...method, language: "it" })
  ];
  const answer = holdAnswer(phone.backend, { path: "/*" });
  for (const step of steps) {
    app.dispatch(step);
  }
  phone.backend.state.log.length = 0;
  app.dispatch(paymentInitializeState());
  const empty = payment();
  // answered after all others
  app.dispatch(fetchWalletsRequest());
  await untilAsked(phone.backend, "*/payment-*", steps.length + 2);
  answer();
  await app.until(() => !pot.isLoading(getWalletsById(state())));
  expect(payment()).toEqual(empty);
  expect(told).not.toHaveBeenCalled();

  app.dispatch(verify);
  const { codiceContestoPagamento } = await open(next);
  const { verified } = phone.backend.notices.state;
  expect(verified.get(codiceContestoPagamento)).toBe(next.rptId);
});

it.each([
  [
    "while a list is getting a token",
    () => app.dispatch(fetchWalletsRequest()),
    [abortRunningPayment()]
  ],
  [
    "after the token has expired, in whatever order",
    async () => {
      app.dispatch(fetchWalletsRequest());
      await app.until(() => pot.isSome(getWalletsById(state())));
      phone.backend.paymentManager.expireTokens();
    },
    [backToEntrypointPayment(), runDeleteActivePaymentSaga(), paymentInitializeState()]
  ]
])("a payment that is given up %s is deleted", async (_, prepare, giveUp) => {
  await activate(notices[0]!);
  const id = await identified();
  app.dispatch(paymentInitializeEntrypointRoute({ name: ROUTES.MAIN, key: "main" }));
  await prepare();
  for (const action of giveUp) {
    app.dispatch(action);
  }
  expect(payment().paymentId).toEqual(pot.none);
  await app.until(() => app.events.includes("PAYMENT_DELETE_PAYMENT_SUCCESS"));
  expect(phone.backend.paymentManager.state.deleted).toEqual([id]);
});

it("a payment that is left with the expired session is deleted, and doesn't go on by itself", async () => {
  const [notice] = notices as [Notice];
  const verifica = await activate(notice);
  const id = await identified();
  app.dispatch(fetchWalletsRequest());
  await app.until(() => pot.isSome(getWalletsById(state())));
  phone.backend.expireSessions();
  app.dispatch(paymentAttiva.request({ rptId: rptIdOf(notice), verifica }));
  await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST"));
  app.dispatch(askUserToRefreshSessionToken.success("no"));
  expect(savedPendingActionsSelector(state())).toEqual([]);
  expect(state().payments.current.kind).toBe("UNSTARTED");
  await app.until(() => app.events.includes("PAYMENT_DELETE_PAYMENT_SUCCESS"));
  expect(phone.backend.paymentManager.state.deleted).toEqual([id]);
});

it("a payment doesn't go on by itself after a new login", async () => {
  const [notice] = notices as [Notice];
  const verifica = await open(notice);
  phone.backend.revokeSessions();
  app.dispatch(paymentAttiva.request({ rptId: rptIdOf(notice), verifica }));
  await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST"));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await unlock();
  const since = app.events.length;
  await app.signIn();
  await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
  app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
  await app.until(() => app.events.includes("APPLICATION_INITIALIZED_ACTION", since));
  const activations = phone.backend.requests("/api/v1/payment-activations");
  expect(activations.map(({ status }) => status)).toEqual([401]);
});

it("a payment that is given up while its identifier is awaited asks no more", async () => {
  await activate(notices[0]!, Number.POSITIVE_INFINITY);
  await app.until(() => phone.backend.requests(polls).length > 0);
  app.dispatch(abortRunningPayment());
  expect(payment().paymentId).toEqual(pot.noneError("PAYMENT_ID_TIMEOUT"));
  expect(phone.backend.requests(deletions)).toEqual([]);
});

it("another citizen finds nothing of a payment, and deletes none", async () => {
  const [notice] = notices as [Notice];
  app.dispatch(fetchWalletsRequest());
  await app.until(() => pot.isSome(getWalletsById(state())));
  await activate(notice);
  const id = await identified();
  const traces = () => {
    const held = JSON.stringify([state().wallet, state().payments]);
    const { organizationFiscalCode } = rptIdOf(notice);
    return [id, organizationFiscalCode, "Maria Rossi"].filter(trace => held.includes(trace));
  };
  expect(traces()).toHaveLength(3);

  phone.backend.revokeSessions();
  app.dispatch(sessionExpired());
  const since = app.events.length;
  await logIn(app, emmaClark);
  await app.until(() => app.events.includes("WALLET_PAYMENT_HANDLERS_INITIALIZED", since));
  expect(traces()).toEqual([]);
  expect(phone.backend.requests(deletions)).toEqual([]);
});

describe("who takes a payment", () => {
  const failures: Array<string> = [];
  const choose = (payment: PaymentInProgress, idWallet: number) => {
    const { dispatchPickPspOrConfirm }: typeof import("@/features/paymentManager/confirmation") =
      require("@/features/paymentManager/confirmation");
    return dispatchPickPspOrConfirm(app.store.dispatch)({
      payment,
      wallet: pot.toUndefined(getWalletsById(state()))?.[idWallet],
      onFailure: reason => failures.push(reason)
    });
  };
  const pay = async (startOrigin: PaymentStartOrigin): Promise<PaymentInProgress> => {
    failures.length = 0;
    app.dispatch(fetchWalletsRequest());
    await app.until(() => pot.isSome(getWalletsById(state())));
    const [notice] = notices as [Notice];
    const verifica = await activate(notice, 1, startOrigin);
    return { rptId: rptIdOf(notice), verifica, initialAmount: "0", idPayment: await identified() };
  };
  const offered = () => {
    const { psps } = payment().pspsV2;
    return psps.kind === "ready" && psps.value.map(({ idPsp }) => idPsp);
  };

  it("a postal slip goes to the postal bank, by card only", async () => {
    const slip = await pay("poste_datamatrix_scan");
    choose(slip, card);
    await app.shows(ROUTES.PAYMENT_PICK_PSP);
    expect(offered()).toEqual(["BancoPostale"]);
    choose(slip, account);
    await app.until(() => failures.length > 0);
    expect(failures).toEqual(["NO_PSPS_AVAILABLE"]);
  });

  it("any other notice to the method's own provider, unless the citizen has gone on", async () => {
    const notice = await pay("message");
    const callOff = choose(notice, card);
    callOff();
    await app.until(offered);
    choose(notice, account);
    await app.shows(ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD);
    expect(app.events).not.toContain("PAYMENT_UPDATE_WALLET_PSP_REQUEST");
    choose(notice, card);
    await app.shows(ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD);
    expect(phone.backend.paymentManager.state.psps.get(card)).toMatchObject({ idPsp: "PSP40" });
    expect(payment().pspsV2.pspSelected).toMatchObject({ idPsp: "PSP40" });
  });

  it("goes on with the methods known before, when their list can't be had", async () => {
    const notice = await pay("message");
    const known = getWalletsById(state());
    phone.backend.addFault({ path: "/payment-manager/v3/wallet", kind: "status", status: 500 });
    choose(notice, card);
    await app.shows(ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD);
    expect(payment().pspsV2.pspSelected).toMatchObject({ idPsp: "PSP40" });
    expect(getWalletsById(state())).toEqual(known);
  });

  it("a provider that is set after its payment was left opens nothing over the next one", async () => {
    const notice = await pay("message");
    choose(notice, card);
    await app.until(() => app.events.includes("PAYMENT_UPDATE_WALLET_PSP_REQUEST"));
    phone.backend.paymentManager.state.deletion = "fails";
    void open(notices[1]!);
    await app.until(() => app.events.includes("PAYMENT_UPDATE_WALLET_PSP_SUCCESS"));
    expect(app.events).not.toContain(`screen ${ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD}`);
  });

  describe("after the confirmation has shown one provider, and another was asked for", () => {
    const choices = "/payment-manager/v2/wallet/*";
    const chosen = () => phone.backend.paymentManager.state.psps.get(card)?.id;

    /** Gives what asks for the other one, and what pays by a provider. */
    const confirm = async () => {
      const notice = await pay("message");
      choose(notice, card);
      await app.shows(ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD);
      const { psps } = payment().pspsV2;
      const [shown, other] = psps.kind === "ready" ? psps.value : [];
      const wallet = pot.toUndefined(getWalletsById(state()))![card]!;
      const { idPayment } = notice;
      return {
        shown: shown!,
        other: other!,
        askFor: (psp: PspData) =>
          app.dispatch(paymentUpdateWalletPsp.request({ psp, wallet, idPayment })),
        payBy: (psp: PspData) =>
          app.dispatch(
            paymentExecuteStart.request({
              idWallet: card,
              idPayment,
              language: "it",
              provider: { psp, wallet }
            })
          )
      };
    };

    it("the page opens with the one that was shown, however late the other is set", async () => {
      const { shown, other, askFor, payBy } = await confirm();
      const answer = holdAnswer(phone.backend, { path: choices, method: "PUT", times: 1 });
      askFor(other);
      payBy(shown);
      await untilAsked(phone.backend, choices, 2);
      answer();
      await app.until(() => payment().pmSessionToken.kind === "ready");
      const answers = phone.backend.requests(choices, "PUT").map(({ status }) => status);
      expect([answers, chosen()]).toEqual([[200, 200, 200], shown.id]);
    });

    it("no page opens while the other may still be set, unless it is the one to pay by", async () => {
      const { shown, other, askFor, payBy } = await confirm();
      phone.backend.addFault({ path: choices, method: "PUT", kind: "offline", times: 1 });
      askFor(other);
      await app.until(() => app.events.includes("PAYMENT_UPDATE_WALLET_PSP_FAILURE"));
      payBy(shown);
      await app.until(() => app.events.includes("PAYMENT_EXECUTE_START_CANCEL"));
      expect(payment().pmSessionToken.kind).toBe("undefined");

      payBy(other);
      await app.until(() => payment().pmSessionToken.kind === "ready");
      expect(chosen()).toBe(other.id);
    });

    it("once the other can't be set any more, the one that was shown is set again", async () => {
      const { shown, other, askFor, payBy } = await confirm();
      phone.backend.addFault({ path: choices, method: "PUT", kind: "offline", times: 1 });
      askFor(other);
      payBy(shown);
      await app.until(() => app.events.includes("PAYMENT_EXECUTE_START_CANCEL"));
      const { psps } = phone.backend.paymentManager.state;
      // as if the lost request had come after all
      psps.set(card, { ...psps.get(card)!, id: other.id });
      const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + LATEST_ARRIVAL_MS);
      payBy(shown);
      await app.until(() => payment().pmSessionToken.kind === "ready");
      clock.mockRestore();
      expect(chosen()).toBe(shown.id);
    });

    it("another that was turned away as one request too many isn't in the way", async () => {
      const { shown, other, askFor, payBy } = await confirm();
      const tooMany = { kind: "status", status: 429, times: 1 } as const;
      phone.backend.addFault({ path: choices, method: "PUT", ...tooMany });
      askFor(other);
      await app.until(() => app.events.includes("PAYMENT_UPDATE_WALLET_PSP_FAILURE"));
      payBy(shown);
      await app.until(() => payment().pmSessionToken.kind === "ready");
      expect(chosen()).toBe(shown.id);
    });

    it("no page opens when the one that was shown can't be set again", async () => {
      const { shown, other, askFor, payBy } = await confirm();
      askFor(other);
      await app.until(() => chosen() === other.id);
      phone.backend.paymentManager.state.pspChoice = "fails";
      payBy(shown);
      await app.until(() => payment().pmSessionToken.kind === "error");
    });
  });
});

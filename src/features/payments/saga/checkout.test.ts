import type { Fault } from "@/../backends/state";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import type { WalletPaymentOutcome } from "@/features/payments/api/checkout/outcomes";
import {
  goToBankAction,
  outcomeAwaitedAction,
  outcomeToldAction,
  type PaymentAtBank,
  paymentAtBankSelector,
  paymentStandsAction,
  selectPaymentsAtBank
} from "@/features/payments/store/atBank";
import { selectCheckout } from "@/features/payments/store/checkout";
import {
  type AuthorizationRequest,
  initPaymentStateAction,
  paymentReleasedAction,
  paymentStepsLeftAction,
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsDeleteTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsGetPaymentMethodsAction,
  paymentsGetPaymentTransactionInfoAction,
  paymentsGetPaymentUserMethodsAction,
  paymentsGetRecentPaymentMethodUsedAction,
  paymentsStartPaymentAuthorizationAction,
  selectPaymentMethodAction,
  WalletPaymentStepEnum
} from "@/features/payments/store/checkoutActions";
import { storeNewPaymentAttemptAction } from "@/features/payments/store/historyActions";
import { profileLoadRequest } from "@/features/profile/store/profileActions";
import type { PhoneSettings } from "@/platform/simulated/phone";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";

const annaColombo = "CLMNNA68E61L219N";
const platform = "/wallet/ecommerce/zelvo/v2";
const creations = `${platform}/transactions`;
const authorisations = `${platform}/transactions/*/auth-requests`;
const platformSessions = "/wallet/session-wallet/v1/session";

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;

const posts = (path: string) => phone.backend.requests(path, "POST");
const checkout = () => selectCheckout(app.store.getState());

const noticeOver = (amount: number) => {
  const notice = phone.backend.state.paperNotices.find(candidate => candidate.amount === amount);
  if (!notice) {
    throw new Error(`There is no notice over ${amount} cents`);
  }
  return notice;
};

const creation = (amount: number, onError?: () => void) =>
  paymentsCreateTransactionAction.request({
    data: { paymentNotices: [{ rptId: noticeOver(amount).rptId, amount }] },
    onError
  });

const begin = (amount: number) => {
  app.dispatch(initPaymentStateAction({}));
  app.dispatch(paymentsGetPaymentDetailsAction.request(noticeOver(amount).rptId));
};

/** Up to the button that pays. */
const prepare = async (amount: number): Promise<AuthorizationRequest> => {
  begin(amount);
  app.dispatch(creation(amount));
  const transaction = await app.until(() => {
    const { transaction: found } = checkout();
    return pot.isStrictSome(found) && found.value;
  });
  const { transactionId } = transaction;
  app.dispatch(paymentsGetPaymentTransactionInfoAction.request({ transactionId }));
  await app.until(() => pot.isStrictSome(checkout().transaction));
  app.dispatch(paymentsGetPaymentTransactionInfoAction.request({ transactionId }));
  await app.until(() => pot.toUndefined(checkout().transaction)?.status === "ACTIVATED");
  return {
    rptId: noticeOver(amount).rptId,
    paymentAmount: amount,
    paymentFees: 70,
    pspId: "CassaMontefiorito",
    isAllCCP: false,
    transactionId,
    paymentMethodId: "cards"
  };
};

const authorise = paymentsStartPaymentAuthorizationAction.request;

const answered = () =>
  app.until(() => {
    const { authorizationUrl } = checkout();
    return !pot.isLoading(authorizationUrl) && authorizationUrl;
  });

beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch({ FETCH_TIMEOUT_MS: "2000" });
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
});
afterEach(async () => {
  await phone.off();
});

/** An end of the authorisation that names no address. */
const failureKind = (found: Awaited<ReturnType<typeof answered>>) =>
  pot.isError(found) ? found.error.kind : undefined;

it.each(["held", "missing"])(
  "presses of one button make one transaction, the token %s",
  async token => {
    if (token === "held") {
      app.dispatch(paymentsGetPaymentMethodsAction.request());
      await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
    }
    begin(1250);
    app.dispatch(creation(1250));
    app.dispatch(creation(1250, () => undefined));
    const made = await app.until(() => {
      const { transaction } = checkout();
      return pot.isStrictSome(transaction) && transaction.value;
    });
    // late, when the first has been answered already
    app.dispatch(creation(1250));
    expect(checkout().transaction).toEqual(pot.some(made));
    expect(posts(creations)).toHaveLength(1);
  }
);

it.each<[string, ReadonlyArray<Fault>, number, string | undefined]>([
  [
    "told to slow down twice",
    [{ path: authorisations, kind: "status", status: 429, times: 2 }],
    3,
    undefined
  ],
  [
    "begun, the answer lost",
    [{ path: authorisations, kind: "offline", afterWork: true }],
    1,
    "timeout"
  ],
  [
    "begun, though the platform says that it failed",
    [{ path: authorisations, kind: "status", status: 500, afterWork: true }],
    1,
    "timeout"
  ],
  [
    "begun, the answer not to be understood",
    [{ path: authorisations, kind: "status", status: 200, body: {}, afterWork: true }],
    1,
    "timeout"
  ],
  ["never arrived", [{ path: authorisations, kind: "offline" }], 1, "generic"],
  ["refused", [{ path: authorisations, kind: "status", status: 422 }], 1, "generic"],
  [
    "told nothing but to slow down",
    [{ path: "/wallet/*", kind: "status", status: 429 }],
    3,
    "generic"
  ],
  ["lost, and nothing known of it", [{ path: `${creations}/*`, kind: "offline" }], 1, "timeout"]
])("an authorisation %s", async (_, faults, requests, failure) => {
  const request = await prepare(1250);
  phone.backend.addFault(...faults);
  app.dispatch(authorise(request));
  app.dispatch(authorise(request));
  const found = await answered();
  expect(failureKind(found)).toBe(failure);
  expect(pot.isSome(found)).toBe(failure === undefined);
  expect(posts(authorisations)).toHaveLength(requests);
});

/** Up to the bank's page, which a screen leads to, as it tells the outcome. */
const goToBank = async (amount: number) => {
  const request = await prepare(amount);
  app.dispatch(authorise(request));
  await answered();
  const { transactionId, rptId } = request;
  const transaction = phone.backend.payments.state.transactions.get(transactionId)!;
  const atBank = () => paymentAtBankSelector(app.store.getState(), transactionId);
  const reach = (...phases: ReadonlyArray<PaymentAtBank["phase"]>) =>
    app.until(() => {
      const payment = atBank();
      return payment && phases.includes(payment.phase) && payment;
    });
  app.dispatch(applicationChangeState("active"));
  app.dispatch(goToBankAction(transactionId));
  await reach("open");
  return { transactionId, rptId, transaction, atBank, reach };
};
const kept = () => selectPaymentsAtBank(app.store.getState()).map(({ rptId }) => rptId);
const toasts = () => {
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  return shownToasts.get().map(({ variant, message }) => [variant, message]);
};
const browser = (): typeof import("@/platform/loginSession") => require("@/platform/loginSession");
const pageShown = () =>
  new Promise<void>(resolve => {
    const { browserSession } = browser();
    const end = browserSession.subscribe(() => {
      end();
      resolve();
    });
  });
const linkWith = (outcome: string) => {
  const { returnFromBrowser, loginSession } = browser();
  returnFromBrowser(`zelvowallet://localhost/wallets/outcomes?outcome=${outcome}`);
  loginSession.endPage();
};
const change = (settings: Partial<PhoneSettings>) => {
  const { changeSettings }: typeof import("@/platform/simulated/phone") =
    require("@/platform/simulated/phone");
  changeSettings(settings);
};

/** how the payment stands for the platform, what the page led back with, and what the citizen hears */
const ends = [
  ["NOTIFIED_OK", undefined, "ended", "0"],
  ["NOTIFIED_OK", "2", "ended", "0"],
  ["UNAUTHORIZED", undefined, "ended", "2"],
  ["UNAUTHORIZED", "0", "ended", "2"],
  ["UNAUTHORIZED", "10", "ended", "10"],
  ["UNAUTHORIZED", "17", "ended", "2"],
  ["REFUNDED", "0", "ended", "18"],
  ["EXPIRED", undefined, "ended", "24"],
  ["EXPIRED", "4", "ended", "4"],
  ["EXPIRED_NOT_AUTHORIZED", undefined, "ended", "4"],
  ["CANCELLATION_REQUESTED", undefined, "ended", "8"],
  // the platform may be late
  ["AUTHORIZATION_REQUESTED", "0", "unclear", "17"],
  ["AUTHORIZATION_REQUESTED", "1", "unclear", "17"],
  ["AUTHORIZATION_COMPLETED", "0", "unclear", "17"],
  // the bank may have taken the money, whatever its page said, and not have given it back
  ["AUTHORIZATION_COMPLETED", "10", "unclear", "17"],
  ["CLOSED", "17", "unclear", "17"],
  ["CLOSURE_ERROR", "17", "unclear", "17"],
  ["NOTIFIED_KO", "17", "unclear", "17"],
  ["REFUND_ERROR", "17", "unclear", "17"]
] as const;

it.each([
  [
    "android",
    [
      // the page may still be open
      ["AUTHORIZATION_REQUESTED", undefined, "waiting", undefined],
      // any app can send a link
      ["AUTHORIZATION_REQUESTED", "10", "unclear", "17"]
    ]
  ],
  [
    "ios",
    [
      ["AUTHORIZATION_REQUESTED", undefined, "waiting", "24"],
      ["AUTHORIZATION_REQUESTED", "10", "unclear", "10"],
      ["AUTHORIZATION_REQUESTED", "19", "unclear", "19"]
    ]
  ]
] as const)("who comes back from the bank on %s hears what is sure", async (os, own) => {
  change({ os });
  const { transactionId, transaction, reach } = await goToBank(1250);
  browser().closeBrowser();
  app.dispatch(applicationChangeState("active"));
  await reach("waiting");
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  const table = [...own, ...ends];
  const heard = [];
  for (const [status, link] of table) {
    transaction.status = "AUTHORIZATION_REQUESTED";
    const shown = pageShown();
    app.dispatch(goToBankAction(transactionId));
    await shown;
    Object.assign(transaction, { status });
    if (link) {
      linkWith(link);
    } else {
      browser().closeBrowser();
    }
    // the return may be told before the link
    app.dispatch(applicationChangeState("active"));
    const { phase, outcome } = await reach("waiting", "unclear", "ended");
    heard.push([status, link, phase, outcome]);
  }
  expect(heard).toEqual(table);
});

it("each payment left at the bank is asked about when the citizen or the network comes back", async () => {
  const first = await goToBank(1250);
  const second = await goToBank(8000);
  const isPaid = (rptId: string) =>
    app.until(({ entities }) => entities.paymentByRptId[rptId]?.kind === "COMPLETED");
  first.transaction.status = "NOTIFIED_OK";
  const reads = () => phone.backend.requests(`${creations}/*`, "GET").length;
  const before = reads();
  for (const state of ["active", "background", "active", "background", "active"] as const) {
    app.dispatch(applicationChangeState(state));
  }
  await isPaid(first.rptId);
  expect(kept()).toEqual([second.rptId]);
  expect(reads()).toBe(before + 2);
  await second.reach("waiting");
  change({ isOnline: false });
  second.transaction.status = "NOTIFIED_OK";
  change({ isOnline: true });
  await isPaid(second.rptId);
  expect(kept()).toEqual([]);
});

it.each([
  ["the network comes back", true, () => [false, true].map(isOnline => change({ isOnline }))],
  ["they come back to the app", true, () => app.dispatch(applicationChangeState("active"))],
  ["nothing happens", true, () => undefined],
  ["they leave the payment", false, () => undefined]
])("who goes to the bank again, while %s, gets there: %s", async (_, isAwaited, happen) => {
  const { transactionId, atBank, reach } = await goToBank(1250);
  browser().closeBrowser();
  app.dispatch(applicationChangeState("active"));
  await reach("waiting");
  const reads = () => phone.backend.requests(`${creations}/*`, "GET").length;
  const before = reads();
  // the platform is asked again, and answers that later
  const slow = { path: `${creations}/*`, kind: "slow", times: 1 } as const;
  phone.backend.addFault({ ...slow, delayMs: 50 }, { ...slow, delayMs: 200 });
  app.dispatch(goToBankAction(transactionId));
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited }));
  await app.until(() => reads() > before);
  happen();
  await reach("waiting");
  expect(atBank()?.phase).toBe(isAwaited ? "open" : "waiting");
});

it("a link leaves a payment to be confirmed if it may be another one's, and counts if there is no other", async () => {
  const first = await goToBank(8000);
  const second = await goToBank(1250);
  linkWith("0");
  await second.reach("waiting");
  first.transaction.status = "EXPIRED";
  app.dispatch(applicationChangeState("active"));
  await app.until(() => kept().length === 1);
  const { transactionId } = second;
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  const shown = pageShown();
  app.dispatch(goToBankAction(transactionId));
  await shown;
  linkWith("0");
  await second.reach("unclear");
});

it("a link that may be another payment's leaves the platform a moment to know this one's end", async () => {
  const first = await goToBank(8000);
  const second = await goToBank(1250);
  linkWith("0");
  app.dispatch(applicationChangeState("active"));
  // the first answer is that nothing has happened yet
  await first.reach("waiting");
  second.transaction.status = "NOTIFIED_OK";
  await app.until(() => kept().length === 1);
  expect(toasts()).toEqual([["success", "Hai pagato 13,20 €"]]);
});

it("a refusal has its reason from a link that may be another payment's, once the platform has refused this one", async () => {
  await goToBank(8000);
  const { transaction, transactionId, atBank } = await goToBank(1250);
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  transaction.status = "UNAUTHORIZED";
  linkWith("10");
  app.dispatch(applicationChangeState("active"));
  await app.until(() => atBank()?.phase === "ended");
  expect(atBank()?.outcome).toBe("10");
});

it("who hears elsewhere how a payment has ended hears what became of the money", async () => {
  const request = await prepare(1250);
  const { transactionId, rptId } = request;
  app.dispatch(applicationChangeState("active"));
  const end = async (outcome: WalletPaymentOutcome) => {
    const { ZelvoToast }: typeof import("@/design/toasts") = require("@/design/toasts");
    ZelvoToast.hideAll();
    app.dispatch(authorise(request));
    await answered();
    app.dispatch(paymentStandsAction({ transactionId, phase: "ended", outcome }));
    return toasts();
  };
  const isPaid = () => app.store.getState().entities.paymentByRptId[rptId]?.kind;
  expect(await end("2")).toEqual([["error", "Autorizzazione negata"]]);
  expect(await end("18")).toEqual([["error", "Il pagamento non è andato a buon fine"]]);
  expect(isPaid()).toBeUndefined();
  expect(await end("9")).toMatchObject([["error", expect.any(String)]]);
  expect(isPaid()).toBe("DUPLICATED");
  expect(await end("0")).toEqual([["success", "Hai pagato 13,20 €"]]);
  expect(isPaid()).toBe("COMPLETED");
  expect(kept()).toEqual([]);
});

it("an outcome that a screen awaits is told elsewhere only if that goes before", async () => {
  const { transactionId, transaction, reach } = await goToBank(1250);
  const await_ = (isAwaited: boolean) =>
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited }));
  await_(true);
  // the next screen comes before the last one has gone
  await_(true);
  await_(false);
  transaction.status = "NOTIFIED_OK";
  linkWith("0");
  await reach("ended");
  expect(toasts()).toEqual([]);
  app.dispatch(identificationRequest());
  await_(false);
  expect(toasts()).toEqual([]);
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  expect(toasts()).toEqual([["success", "Hai pagato 13,20 €"]]);
  expect(kept()).toEqual([]);
});

it.each([
  ["who was only told to wait hears of it", "17", false, ["Hai interrotto il pagamento"]],
  ["who was told that they have interrupted it knows", "24", false, []],
  ["who pays anew hears only of that", "17", true, []]
] as const)("a payment at the bank runs out: %s", async (_, outcome, isPaidAnew, expected) => {
  const { atBank, reach } = await goToBank(1250);
  browser().closeBrowser();
  app.dispatch(outcomeToldAction({ payment: atBank()!, outcome }));
  app.dispatch(applicationChangeState("active"));
  await reach("waiting");
  phone.backend.payments.expireTransactions();
  if (isPaidAnew) {
    await prepare(1250);
  }
  app.dispatch(applicationChangeState("active"));
  await app.until(() => kept().length === 0);
  expect(toasts().map(([, message]) => message)).toEqual(expected);
});

it.each([
  ["the platform agrees", "UNAUTHORIZED", []],
  ["it was paid after all", "NOTIFIED_OK", [["success", "Hai pagato 13,20 €"]]]
] as const)(
  "an iPhone's refusal is told before the platform knows, and once: %s",
  async (_, status, expected) => {
    change({ os: "ios" });
    const { transactionId, transaction, atBank, reach } = await goToBank(1250);
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
    linkWith("10");
    expect(await reach("unclear")).toMatchObject({ outcome: "10" });
    app.dispatch(outcomeToldAction({ payment: atBank()!, outcome: "10" }));
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: false }));
    transaction.status = status;
    // without a return or a press
    await app.until(() => kept().length === 0);
    expect(toasts()).toEqual(expected);
  }
);

it("a payment that never comes to an end is given up after a day, without a word", async () => {
  const { reach } = await goToBank(1250);
  app.dispatch(applicationChangeState("active"));
  await reach("waiting");
  const now = Date.now();
  const clock = jest.spyOn(Date, "now");
  clock.mockReturnValue(now + 23 * 3_600_000);
  app.dispatch(applicationChangeState("active"));
  await reach("asked");
  await reach("waiting");
  clock.mockReturnValue(now + 25 * 3_600_000);
  app.dispatch(applicationChangeState("active"));
  await app.until(() => kept().length === 0);
  clock.mockRestore();
  expect(toasts()).toEqual([]);
});

it("who comes back to a locked app unlocks it before the platform is asked, which may need another session", async () => {
  const { reach } = await goToBank(1250);
  browser().closeBrowser();
  const reads = () => phone.backend.requests(`${creations}/*`, "GET").length;
  const before = reads();
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now);
  app.dispatch(applicationChangeState("background"));
  clock.mockReturnValue(now + 30_000);
  app.dispatch(applicationChangeState("active"));
  clock.mockRestore();
  await app.until(({ identification }) => identification.progress.kind === "started");
  await outlast();
  expect(reads()).toBe(before);
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await reach("waiting");
});

/** The app ends, and the citizen opens it again. */
const restart = async () => {
  await app.flush();
  app = await phone.launch({ FETCH_TIMEOUT_MS: "2000" });
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  app.dispatch(applicationChangeState("active"));
};

it.each([
  ["before the authorisation", undefined, "CANCELED"],
  ["before that could arrive", { kind: "silent" }, "CANCELED"],
  ["before its answer came", { kind: "silent", afterWork: true }, "AUTHORIZATION_REQUESTED"],
  ["before the bank's page opened", { kind: "slow", delayMs: 0 }, "AUTHORIZATION_REQUESTED"]
] as const)(
  "the app ends in the middle of a payment, %s: the notice is free unless a bank may know of it",
  async (_, fault, status) => {
    const request = await prepare(1250);
    const { transactionId, rptId } = request;
    app.dispatch(storeNewPaymentAttemptAction(rptId));
    if (fault) {
      phone.backend.addFault({ path: authorisations, ...fault });
      app.dispatch(authorise(request));
      await (fault.kind === "slow" ? answered() : outlast());
    }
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

it("an authorisation names the notice's amount, its fee, and what the citizen pays with", async () => {
  const request = await prepare(1250);
  const ways = [
    [{ walletId: "w" }, { detailType: "wallet", walletId: "w" }],
    [{ paymentMethodManagement: "REDIRECT" }, { detailType: "redirect", paymentMethodId: "cards" }],
    [{}, { detailType: "apm", paymentMethodId: "cards" }]
  ] as const;
  for (const [way] of ways) {
    app.dispatch(authorise({ ...request, ...way }));
    await answered();
  }
  expect(posts(authorisations).map(({ body = "" }) => JSON.parse(body))).toEqual(
    ways.map(([, details]) => ({
      amount: 1250,
      fee: 70,
      isAllCCP: false,
      language: "IT",
      pspId: "CassaMontefiorito",
      details
    }))
  );
});

it("an authorisation after the transaction has run out: nothing was begun", async () => {
  const request = await prepare(1250);
  phone.backend.payments.expireTransactions();
  app.dispatch(authorise(request));
  expect(failureKind(await answered())).toBe("generic");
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

it("a transaction that is given up late leaves the next one alone", async () => {
  const { transactionId: left } = await prepare(8000);
  const slow = { kind: "slow", delayMs: 200, afterWork: true, times: 1 } as const;
  phone.backend.addFault({ path: `${creations}/${left}`, method: "DELETE", ...slow });
  app.dispatch(paymentsDeleteTransactionAction.request(left));
  const { transactionId } = await prepare(1250);
  await app.until(() => app.events.includes(paymentReleasedAction.type));
  expect(pot.toUndefined(checkout().transaction)?.transactionId).toBe(transactionId);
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

const statusOf = (id: string) => phone.backend.payments.state.transactions.get(id)?.status;

it("an authorisation without a network is never sent, and its notice is free once there is one", async () => {
  const request = await prepare(1250);
  const { changeSettings }: typeof import("@/platform/simulated/phone") =
    require("@/platform/simulated/phone");
  changeSettings({ isOnline: false });
  app.dispatch(authorise(request));
  expect(failureKind(await answered())).toBe("generic");
  app.dispatch(paymentsDeleteTransactionAction.request(request.transactionId));
  await app.until(() => pot.isError(checkout().transaction));
  changeSettings({ isOnline: true });
  await app.until(() => statusOf(request.transactionId) === "CANCELED");
  expect(posts(authorisations)).toEqual([]);
});

it.each([
  ["never arrived", false, "generic", "CANCELED"],
  ["was begun", true, "timeout", "AUTHORIZATION_REQUESTED"]
])(
  "the network goes during an authorisation, which %s: what holds is told once it is back",
  async (_, afterWork, failure, status) => {
    const request = await prepare(1250);
    phone.backend.addFault(
      { path: authorisations, kind: "offline", afterWork },
      { path: `${creations}/*`, method: "GET", kind: "offline", times: 4 }
    );
    app.dispatch(authorise(request));
    expect(failureKind(await answered())).toBe(failure);
    const reads = () => phone.backend.requests(`${creations}/*`, "GET").length;
    const before = reads();
    app.dispatch(paymentStepsLeftAction());
    await app.until(() => reads() > before && statusOf(request.transactionId) === status);
    expect(posts(authorisations)).toHaveLength(1);
  }
);

it("an authorisation without a token never leaves, nor later by itself", async () => {
  const request = await prepare(1250);
  phone.backend.payments.expireTokens();
  phone.backend.payments.state.platformSession = "withoutToken";
  app.dispatch(authorise(request));
  expect(failureKind(await answered())).toBe("generic");
  phone.backend.payments.state.platformSession = "works";
  app.dispatch(paymentsGetPaymentMethodsAction.request());
  await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
  expect(posts(authorisations).map(({ status }) => status)).toEqual([401]);
});

it("a notice left while its transaction is being made isn't the one that is paid", async () => {
  phone.backend.addFault({
    path: creations,
    kind: "slow",
    delayMs: 200,
    afterWork: true,
    times: 1
  });
  begin(8000);
  app.dispatch(creation(8000));
  await app.until(() => pot.isSome(checkout().paymentDetails));
  const request = await prepare(1250);
  await app.until(() => posts(creations)[0]?.status !== undefined || undefined);
  app.dispatch(authorise(request));
  expect(pot.isSome(await answered())).toBe(true);
  const [, paid] = [...phone.backend.payments.state.transactions.values()];
  expect(paid?.notices).toEqual([noticeOver(1250)]);
  expect(posts(authorisations).map(({ path }) => path)).toEqual([
    authorisations.replace("*", paid?.id ?? "")
  ]);
});

it("a creation whose answer got lost is told as a payment under way", async () => {
  const onError = jest.fn();
  const tracked = jest.spyOn(
    require("@/features/payments/analytics"),
    "trackPaymentMethodVerificaFatalError"
  );
  begin(1250);
  phone.backend.addFault({ path: creations, method: "POST", kind: "offline", afterWork: true });
  app.dispatch(creation(1250, onError));
  await app.until(() => onError.mock.calls.length > 0);
  expect(posts(creations)).toHaveLength(1);
  expect(tracked.mock.calls).toEqual([[expect.objectContaining({ attempt: 0 })]]);
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  const { I18n }: typeof import("@/i18n/engine") = require("@/i18n/engine");
  expect(shownToasts.get()).toMatchObject([{ message: I18n.t("wallet.errors.ONGOING") }]);
});

/** Waits until what was asked before has been answered. */
const outlast = async () => {
  const path = `${platform}/payment-methods`;
  phone.backend.addFault({ path, kind: "slow", delayMs: 200, times: 1 });
  app.dispatch(paymentsGetPaymentMethodsAction.request());
  await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
};

it("an authorisation that is given up opens nothing, and can be asked for again", async () => {
  const request = await prepare(1250);
  app.dispatch(authorise(request));
  // it leaves before the next turn, and is answered after it
  await new Promise(setImmediate);
  app.dispatch(paymentsStartPaymentAuthorizationAction.cancel());
  await outlast();
  expect(posts(authorisations).map(({ status }) => status)).toEqual([200]);
  expect(checkout().authorizationUrl).toEqual(pot.none);
  app.dispatch(authorise(request));
  expect(pot.isSome(await answered())).toBe(true);
});

it("the fees of a method that is no longer chosen lead nowhere", async () => {
  const { paymentMethodId, paymentAmount } = await prepare(1250);
  const fees = `${platform}/payment-methods/*/fees`;
  const payment = pot.toUndefined(checkout().transaction)?.payments[0];
  const ask = paymentsCalculatePaymentFeesAction.request({
    paymentMethodId,
    paymentAmount,
    paymentToken: payment?.paymentToken,
    transferList: payment?.transferList ?? []
  });
  app.dispatch(ask);
  app.dispatch(selectPaymentMethodAction({}));
  await outlast();
  expect(posts(fees).map(({ status }) => status)).toEqual([200]);
  expect(checkout()).toMatchObject({ pspList: pot.none, currentStep: WalletPaymentStepEnum.NONE });

  app.dispatch(ask);
  await app.until(() => pot.isStrictSome(checkout().pspList));
  expect(checkout().currentStep).toBe(WalletPaymentStepEnum.PICK_PSP);
});

it.each([
  ["a list", 200, [[expect.objectContaining({ walletId: expect.any(String) })]]],
  ["none", 404, []],
  ["a failure", 500, []]
])("whoever asks for the saved methods hears of %s", async (_, status, heard) => {
  if (status !== 200) {
    phone.backend.addFault({ path: `${platform}/wallets`, kind: "status", status });
  }
  const onResponse = jest.fn();
  app.dispatch(paymentsGetPaymentUserMethodsAction.request({ onResponse }));
  await app.until(() => !pot.isLoading(checkout().userWallets));
  expect(onResponse.mock.calls).toEqual([
    status === 200 ? [expect.arrayContaining(heard[0] ?? [])] : heard
  ]);
});

const fiveRequests = () => {
  const { rptId } = noticeOver(1250);
  app.dispatch(paymentsGetPaymentDetailsAction.request(rptId));
  app.dispatch(paymentsGetPaymentMethodsAction.request());
  app.dispatch(paymentsGetPaymentUserMethodsAction.request({}));
  app.dispatch(paymentsGetRecentPaymentMethodUsedAction.request());
  app.dispatch(paymentsGetPaymentTransactionInfoAction.request({ transactionId: "unknown" }));
};
const fiveEnds = () =>
  app.until(() => {
    const { paymentDetails, allPaymentMethods, userWallets, recentUsedPaymentMethod, transaction } =
      checkout();
    const ends: ReadonlyArray<pot.Pot<unknown, unknown>> = [
      paymentDetails,
      allPaymentMethods,
      userWallets,
      recentUsedPaymentMethod,
      transaction
    ];
    return ends.every(end => !pot.isLoading(end)) && ends;
  });

it.each([
  ["ended", "works", 2],
  ["refused for good", "refused", 5]
] as const)("five requests with a token that is %s", async (_, platformSession, failures) => {
  app.dispatch(paymentsGetPaymentMethodsAction.request());
  await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
  const before = posts(platformSessions).length;
  const since = phone.backend.requests(`${platform}/*`).length;
  phone.backend.payments.expireTokens();
  phone.backend.payments.state.platformSession = platformSession;
  fiveRequests();
  const ends = await fiveEnds();
  // nothing was paid yet, and the transaction is unknown
  expect(ends.filter(end => pot.isError(end))).toHaveLength(failures);
  expect(phone.backend.requests(`${platform}/*`).slice(since)).toHaveLength(10);
  expect(posts(platformSessions)).toHaveLength(before + 1);
});

describe("a session that expires at the authorisation", () => {
  const expire = async () => {
    const request = await prepare(1250);
    phone.backend.payments.expireTokens();
    phone.backend.expireSessions();
    app.dispatch(authorise(request));
    await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST"));
  };
  const unlock = async () => {
    app.dispatch(askUserToRefreshSessionToken.success("yes"));
    await app.until(({ identification }) => identification.progress.kind === "started");
    app.dispatch(identificationSuccess({ isBiometric: false }));
  };

  it("goes on with the renewed session's token", async () => {
    await expire();
    await unlock();
    expect(pot.isSome(await answered())).toBe(true);
    expect(posts(authorisations).map(({ status }) => status)).toEqual([401, 200]);
    const [refused, taken] = posts(platformSessions).slice(-2);
    expect([refused?.status, taken?.status]).toEqual([401, 201]);
  });

  it("ends although the renewed session's record can't be read, and later requests go on", async () => {
    await expire();
    phone.backend.addFault({ path: "/api/v1/session", kind: "status", status: 500, times: 1 });
    await unlock();
    await answered();
    app.dispatch(paymentsGetPaymentMethodsAction.request());
    await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
  });

  it("and isn't renewed: no authorisation leaves by itself", async () => {
    await expire();
    const renewal = "/api/v1/fast-login/nonce/generate";
    phone.backend.addFault({ path: renewal, kind: "status", status: 500 });
    await unlock();
    expect(failureKind(await answered())).toBe("generic");

    phone.backend.clearFaults();
    const since = app.events.length;
    app.dispatch(profileLoadRequest());
    await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST", since));
    await unlock();
    await app.until(() => app.events.includes("APPLICATION_INITIALIZED_ACTION", since));
    app.dispatch(paymentsGetPaymentMethodsAction.request());
    await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
    expect(posts(authorisations).map(({ status }) => status)).toEqual([401]);
  });

  it("leaves nothing of it to the next citizen", async () => {
    await expire();
    phone.backend.revokeSessions();
    await unlock();
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    const since = phone.backend.state.log.length;
    // so that nothing is asked of her but a code
    Object.assign(phone.backend.state.citizens.get(annaColombo)?.profile ?? {}, {
      email: "anna.colombo@posta.example",
      is_email_validated: true
    });
    await logIn(app, annaColombo);
    app.dispatch(paymentsGetPaymentMethodsAction.request());
    await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
    const asked = phone.backend.state.log
      .slice(since)
      .filter(({ path }) => path.startsWith("/wallet/"));
    expect(new Set(asked.map(({ citizen }) => citizen))).toEqual(new Set([annaColombo]));
    expect(posts(authorisations)).toHaveLength(1);
    expect(JSON.stringify(app.store.getState().features.payments)).not.toContain(
      noticeOver(1250).rptId
    );
  });
});

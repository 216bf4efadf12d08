import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import type { WalletPaymentOutcome } from "@/features/payments/api/checkout/outcomes";
import {
  askPaymentAtBankAction,
  paymentBackFromBankAction,
  paymentTakenToBankAction,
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
import { profileLoadRequest } from "@/features/profile/store/profileActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { identificationSuccess } from "@/session/store/identificationActions";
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

it("who comes back from the bank hears what the platform confirms, whatever a link told", async () => {
  app.dispatch(applicationChangeState("active"));
  const { transactionId, ...request } = await prepare(1250);
  app.dispatch(authorise({ transactionId, ...request }));
  await answered();
  const transaction = phone.backend.payments.state.transactions.get(transactionId)!;
  const ask = (told?: WalletPaymentOutcome) =>
    new Promise(onAnswer => {
      app.dispatch(askPaymentAtBankAction({ transactionId, told, onAnswer }));
    });
  const table = [
    // nothing: they can still confirm it
    ["AUTHORIZATION_REQUESTED", undefined, undefined],
    ["AUTHORIZATION_REQUESTED", "0", undefined],
    ["NOTIFIED_OK", undefined, "0"],
    ["NOTIFIED_OK", "2", "0"],
    ["UNAUTHORIZED", undefined, "2"],
    ["UNAUTHORIZED", "0", "2"],
    ["UNAUTHORIZED", "10", "10"],
    ["REFUNDED", "0", "18"],
    ["EXPIRED", undefined, "24"],
    ["EXPIRED_NOT_AUTHORIZED", undefined, "4"],
    ["AUTHORIZATION_COMPLETED", "0", "17"],
    ["CANCELLATION_REQUESTED", undefined, "8"],
    ["UNAUTHORIZED", "17", "2"],
    // the bank may have taken the money, and not have given it back
    ["CLOSED", "17", "17"],
    ["CLOSURE_ERROR", "17", "17"],
    ["NOTIFIED_KO", "17", "17"],
    ["REFUND_ERROR", "17", "17"]
  ] as const;
  const heard = [];
  for (const [status, told] of table) {
    Object.assign(transaction, { status });
    heard.push([status, told, await ask(told)]);
  }
  expect(heard).toEqual(table);
  // the bank's word may reach the app before the platform
  transaction.status = "NOTIFIED_OK";
  const late = { transactionId, status: "AUTHORIZATION_REQUESTED", payments: [] };
  phone.backend.addFault({
    path: `${creations}/*`,
    kind: "status",
    status: 200,
    body: late,
    times: 1
  });
  expect(await ask("0")).toBe("0");
  phone.backend.addFault({ path: `${creations}/*`, kind: "offline" });
  expect([await ask(), await ask("0"), await ask("2")]).toEqual(["17", "17", "17"]);
});

it("each payment left at the bank is asked about when the citizen or the network comes back", async () => {
  const { transactions } = phone.backend.payments.state;
  const leave = async (amount: number) => {
    const request = await prepare(amount);
    app.dispatch(authorise(request));
    await answered();
    const { transactionId } = request;
    const { rptId } = noticeOver(amount);
    const payment = { transactionId, rptId, url: "", total: amount, citizen: mariaRossi };
    app.dispatch(paymentTakenToBankAction(payment));
    // they have read that it has no end yet
    const told = { outcome: "17", isTold: true, isOver: false } as const;
    app.dispatch(paymentBackFromBankAction({ payment, ...told }));
    return { rptId, transaction: transactions.get(transactionId)! };
  };
  const first = await leave(1250);
  const second = await leave(8000);
  const kept = () => selectPaymentsAtBank(app.store.getState()).map(({ rptId }) => rptId);
  const isPaid = (rptId: string) =>
    app.until(({ entities }) => entities.paymentByRptId[rptId]?.kind === "COMPLETED");

  first.transaction.status = "NOTIFIED_OK";
  const before = phone.backend.requests(`${creations}/*`, "GET").length;
  for (const state of ["active", "background", "active", "background", "active"] as const) {
    app.dispatch(applicationChangeState(state));
  }
  await isPaid(first.rptId);
  expect(kept()).toEqual([second.rptId]);
  expect(phone.backend.requests(`${creations}/*`, "GET")).toHaveLength(before + 2);

  const { changeSettings }: typeof import("@/platform/simulated/phone") =
    require("@/platform/simulated/phone");
  changeSettings({ isOnline: false });
  second.transaction.status = "NOTIFIED_OK";
  changeSettings({ isOnline: true });
  await isPaid(second.rptId);
  expect(kept()).toEqual([]);
});

it("who hears elsewhere how a payment has ended hears what became of the money", async () => {
  const { shownToasts, ZelvoToast }: typeof import("@/design/toasts") = require("@/design/toasts");
  const { rptId } = noticeOver(1250);
  const end = (outcome: WalletPaymentOutcome, isTold = false, citizen = mariaRossi) => {
    ZelvoToast.hideAll();
    const payment = { transactionId: "t", url: "", rptId, total: 1320, citizen };
    app.dispatch(paymentBackFromBankAction({ payment, outcome, isTold, isOver: true }));
    const [toast] = shownToasts.get();
    return [toast?.variant, toast?.message];
  };
  const isPaid = () => app.store.getState().entities.paymentByRptId[rptId]?.kind;
  expect([end("0", true), end("0", false, annaColombo)]).toEqual(Array(2).fill([]));
  expect(end("2")).toEqual(["error", "Autorizzazione negata"]);
  expect(end("18")).toEqual(["error", "Il pagamento non è andato a buon fine"]);
  expect(isPaid()).toBeUndefined();
  expect(end("9")[0]).toBe("error");
  expect(isPaid()).toBe("DUPLICATED");
  expect(end("0")).toEqual(["success", "Hai pagato 13,20 €"]);
  expect(isPaid()).toBe("COMPLETED");
});

it.each([
  ["who was only told to wait hears of it", "17", false, ["Hai interrotto il pagamento"]],
  ["who was told that they have interrupted it knows", "24", false, []],
  ["who pays anew hears only of that", "17", true, []]
] as const)("a payment at the bank runs out: %s", async (_, outcome, isPaidAnew, toasts) => {
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  const request = await prepare(1250);
  app.dispatch(authorise(request));
  await answered();
  const { transactionId } = request;
  const { rptId } = noticeOver(1250);
  const payment = { transactionId, rptId, url: "", total: 1250, citizen: mariaRossi };
  app.dispatch(paymentTakenToBankAction(payment));
  app.dispatch(paymentBackFromBankAction({ payment, outcome, isTold: true, isOver: false }));
  phone.backend.payments.expireTransactions();
  if (isPaidAnew) {
    await prepare(1250);
  }
  app.dispatch(applicationChangeState("active"));
  await app.until(state => selectPaymentsAtBank(state).length === 0);
  expect(shownToasts.get().map(({ message }) => message)).toEqual(toasts);
});

it("a payment that never comes to an end is given up after a day, without a word", async () => {
  const request = await prepare(1250);
  app.dispatch(authorise(request));
  await answered();
  const { transactionId } = request;
  app.dispatch(paymentTakenToBankAction({ transactionId, url: "", total: 1250 }));
  const kept = () => selectPaymentsAtBank(app.store.getState()).length;
  const now = Date.now();
  const clock = jest.spyOn(Date, "now");
  const reads = () => phone.backend.requests(`${creations}/*`, "GET").length;
  const before = reads();
  clock.mockReturnValue(now + 23 * 3_600_000);
  app.dispatch(applicationChangeState("active"));
  await app.until(() => reads() > before);
  await outlast();
  expect(kept()).toBe(1);
  clock.mockReturnValue(now + 25 * 3_600_000);
  app.dispatch(applicationChangeState("active"));
  await app.until(() => kept() === 0);
  clock.mockRestore();
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  expect(shownToasts.get()).toEqual([]);
});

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

import { mariaRossi } from "@/../backends/data/citizens";
import { holdAnswer, untilAnswered } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import * as pot from "@/core/pot";
import {
  paymentExecuteStart,
  paymentInitializeState,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import {
  getTransactionsLoadedLength,
  latestTransactionsSelector
} from "@/features/paymentManager/store/transactions";
import {
  clearTransactions,
  fetchPsp,
  fetchTransactionsRequest,
  fetchTransactionsRequestWithExpBackoff
} from "@/features/paymentManager/store/transactionsActions";
import { profileLoadRequest } from "@/features/profile/store/profileActions";
import { sessionTokenSelector } from "@/session/store/authentication";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { identificationSuccess } from "@/session/store/identificationActions";
import {
  askUserToRefreshSessionToken,
  refreshSessionToken
} from "@/session/store/tokenRefreshActions";

const root = "/payment-manager/v1";
const transactions = `${root}/transactions`;
const sessions = `${root}/users/actions/start-session`;

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
beforeAll(async () => {
  phone = await switchOn();
  app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
});
afterAll(() => phone.off());
beforeEach(() => {
  app.dispatch(clearTransactions());
  phone.backend.state.log.length = 0;
  app.waits.length = 0;
});

const held = () => app.store.getState().wallet.transactions.transactions;
const load = async (start: number, request = fetchTransactionsRequestWithExpBackoff({ start })) => {
  app.dispatch(request);
  await app.until(() => !pot.isLoading(held()));
};
const walletToken = () => {
  const { authentication } = app.store.getState();
  return authentication.kind === "LoggedInWithSessionInfo"
    ? authentication.sessionInfo.walletToken
    : undefined;
};

it("payments come by pages, all with one token", async () => {
  for (const start of [0, 10, 20, 30]) {
    await load(start);
  }
  const state = app.store.getState();
  expect(getTransactionsLoadedLength(state)).toBe(34);
  // a failed one and a refused one aren't listed
  expect(pot.toUndefined(latestTransactionsSelector(state))).toHaveLength(32);
  const [session, ...others] = phone.backend.requests(sessions);
  expect(others).toEqual([]);
  expect(session?.headers).not.toHaveProperty("authorization");
  expect(phone.backend.requests(transactions).map(({ query }) => query)).toEqual([
    "?start=0&size=10",
    "?start=10&size=10",
    "?start=20&size=10",
    "?start=30&size=10"
  ]);
});

it("requests tell which payment they belong to, until it is given up", async () => {
  const lookUps: Array<string | undefined> = [];
  for (const action of [paymentInitializeState(), runDeleteActivePaymentSaga()]) {
    app.dispatch(action);
    await load(0);
    lookUps.push(phone.backend.requests(transactions).at(-1)?.headers["request-id"]);
  }
  expect(lookUps).toEqual([expect.stringMatching(/^[\da-f-]{36}$/), undefined]);
});

it("a request waits for the renewal of an expired session, and begins with the new wallet token", async () => {
  const before = walletToken();
  phone.backend.paymentManager.expireTokens();
  phone.backend.expireSessions();
  const loaded = load(0);
  await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST"));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await loaded;
  await app.until(() => ![before, undefined].includes(walletToken()));
  expect(getTransactionsLoadedLength(app.store.getState())).toBe(10);
  expect(phone.backend.requests(sessions)).toMatchObject([
    { query: `?token=${before}`, status: 401 },
    { query: `?token=${walletToken()}`, status: 200 }
  ]);
});

it("the bank's page opens once an expired session is renewed, without another press", async () => {
  phone.backend.expireSessions();
  const since = app.events.length;
  app.dispatch(paymentExecuteStart.request({ idWallet: 31, idPayment: "p", language: "it" }));
  await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST", since));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  const token = () => app.store.getState().wallet.payment.pmSessionToken.kind;
  await app.until(() => token() !== "loading");
  expect(token()).toBe("ready");
});

it("a wallet token that a renewal under way has made void isn't the last word", async () => {
  const before = sessionTokenSelector(app.store.getState()) ?? "";
  const renewal = { path: "/api/v1/fast-login", afterWork: true, times: 1 };
  const answer = holdAnswer(phone.backend, renewal);
  app.dispatch(
    refreshSessionToken.request({
      withUserInteraction: false,
      showIdentificationModalAtStartup: false,
      showLoader: true
    })
  );
  while (phone.backend.state.sessions.has(before)) {
    await new Promise(setImmediate);
  }
  app.dispatch(paymentExecuteStart.request({ idWallet: 31, idPayment: "p", language: "it" }));
  await untilAnswered(phone.backend, sessions);
  answer();
  await app.until(({ wallet }) => wallet.payment.pmSessionToken.kind !== "loading");
  expect(app.store.getState().wallet.payment.pmSessionToken.kind).toBe("ready");
  const after = sessionTokenSelector(app.store.getState());
  expect(phone.backend.requests(sessions)).toMatchObject([
    { query: `?token=wallet-${before}`, status: 401 },
    { query: `?token=wallet-${after}`, status: 200 }
  ]);
  await app.until(() => walletToken() === `wallet-${after}`);
});

it.each([
  ["comes late", { kind: "slow" }, "REFRESH_SESSION_TOKEN_SUCCESS"],
  [
    "the startup failed to read",
    { kind: "status", status: 500, times: 1 },
    "CHECK_CURRENT_SESSION_SUCCESS"
  ]
] as const)(
  "after a renewal a session begins with the new wallet token, which %s",
  async (_, fault, begin) => {
    // an earlier renewal may still be waiting for its own
    const before = await app.until(
      state => walletToken() === `wallet-${sessionTokenSelector(state)}` && walletToken()
    );
    const answer = holdAnswer(phone.backend, { path: "/api/v1/session", ...fault });
    if (fault.kind === "status") {
      answer();
    }
    app.dispatch(
      refreshSessionToken.request({
        withUserInteraction: false,
        showIdentificationModalAtStartup: false,
        showLoader: true
      })
    );
    const since = app.events.length;
    expect(await app.until(() => app.events.includes(begin, since) && walletToken())).toBe(before);
    app.dispatch(paymentExecuteStart.request({ idWallet: 31, idPayment: "p", language: "it" }));
    answer();
    const token = () => app.store.getState().wallet.payment.pmSessionToken.kind;
    await app.until(() => token() !== "loading");
    expect(token()).toBe("ready");
    const sessionToken = sessionTokenSelector(app.store.getState());
    expect(phone.backend.requests(sessions)).toMatchObject([
      { query: `?token=wallet-${sessionToken}` }
    ]);
    phone.backend.clearFaults();
  }
);

it("requests after failures wait longer and longer, but for no silent try", async () => {
  phone.backend.addFault({ path: transactions, kind: "status", status: 500, times: 5 });
  for (const _ of [1, 2, 3]) {
    await load(0);
    await load(0, fetchTransactionsRequest({ start: 0, isSilent: true }));
  }
  expect(pot.isStrictSome(held())).toBe(true);
  expect(app.waits.filter(wait => [2000, 4000].includes(wait))).toEqual([2000, 4000]);
});

it("a provider is told to who asked", async () => {
  const told: Array<string | undefined> = [];
  const ask = async (idPsp: number) => {
    const count = told.length;
    app.dispatch(
      fetchPsp.request({
        idPsp,
        onSuccess: ({ payload }) => told.push(payload.psp.businessName),
        onFailure: ({ payload }) => told.push(payload.error.message)
      })
    );
    await app.until(() => told.length > count);
  };
  await ask(40);
  await ask(99);
  expect(told).toEqual(["Banca di Valsole", "response status 404"]);
});

it("nothing is asked for a citizen whose e-mail address isn't confirmed", async () => {
  const profile = phone.backend.state.citizens.get(mariaRossi)?.profile;
  Object.assign(profile ?? {}, { is_email_validated: false });
  app.dispatch(profileLoadRequest());
  await app.until(({ profile: now }) => pot.toUndefined(now)?.is_email_validated === false);
  await load(0);
  expect(pot.isError(held())).toBe(true);
  expect(phone.backend.requests(`${root}/*`)).toEqual([]);
});

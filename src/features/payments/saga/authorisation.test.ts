import type { Fault } from "@/../backends/state";
import { holdAnswer, untilAnswered } from "@/../tests/answers";
import {
  answered,
  app,
  authorisations,
  authorise,
  checkout,
  creations,
  noticeOver,
  outlast,
  phone,
  posts,
  prepare,
  startEachTime,
  statusOf
} from "@/../tests/checkout";
import { logIn } from "@/../tests/launchedApp";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import { paymentAtBankSelector, selectPaymentsAtBank } from "@/features/payments/store/atBank";
import {
  type AuthorizationRequest,
  paymentStepsLeftAction,
  paymentsDeleteTransactionAction,
  paymentsGetPaymentMethodsAction,
  paymentsStartPaymentAuthorizationAction
} from "@/features/payments/store/checkoutActions";
import { profileLoadRequest } from "@/features/profile/store/profileActions";
import { identificationSuccess } from "@/session/store/identificationActions";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";

startEachTime();

const annaColombo = "CLMNNA68E61L219N";
const platformSessions = "/wallet/session-wallet/v1/session";

/** An end of the authorisation that names no address. */
const failureKind = (found: Awaited<ReturnType<typeof answered>>) =>
  pot.isError(found) ? found.error.kind : undefined;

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
    "generic"
  ],
  [
    "begun, though the platform says that it failed",
    [{ path: authorisations, kind: "status", status: 500, afterWork: true }],
    1,
    "generic"
  ],
  [
    "begun, the answer not to be understood",
    [{ path: authorisations, kind: "status", status: 200, body: {}, afterWork: true }],
    1,
    "generic"
  ],
  ["never arrived", [{ path: authorisations, kind: "offline" }], 1, "generic"],
  ["refused", [{ path: authorisations, kind: "status", status: 422 }], 1, "generic"],
  [
    "told nothing but to slow down",
    [{ path: "/wallet/*", kind: "status", status: 429 }],
    3,
    "generic"
  ],
  ["lost, and nothing known of it", [{ path: `${creations}/*`, kind: "offline" }], 1, "timeout"],
  [
    "begun, the answer lost, and not to be cancelled",
    [
      { path: authorisations, kind: "offline", afterWork: true },
      { path: `${creations}/*`, method: "DELETE", kind: "status", status: 500 }
    ],
    1,
    "timeout"
  ]
])("an authorisation %s", async (_, faults, requests, failure) => {
  const request = await prepare(1250);
  phone.backend.addFault(...faults);
  app.dispatch(authorise(request));
  app.dispatch(authorise(request));
  const found = await answered();
  expect(failureKind(found)).toBe(failure);
  expect(pot.isSome(found)).toBe(failure === undefined);
  if (failure === "generic") {
    // a "generic" failure promises that nothing is charged
    expect(statusOf(request.transactionId)).not.toBe("AUTHORIZATION_REQUESTED");
  }
  expect(posts(authorisations)).toHaveLength(requests);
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
  ["never arrived", false],
  ["was begun", true]
])(
  "the network goes during an authorisation, which %s: once it is back, nothing is charged, and the notice free",
  async (_, afterWork) => {
    const request = await prepare(1250);
    phone.backend.addFault(
      { path: authorisations, kind: "offline", afterWork },
      { path: `${creations}/*`, method: "GET", kind: "offline", times: 4 }
    );
    app.dispatch(authorise(request));
    expect(failureKind(await answered())).toBe("generic");
    app.dispatch(paymentStepsLeftAction());
    await app.until(() => statusOf(request.transactionId) === "CANCELED");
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

it("an authorisation that is given up opens nothing, and can be asked for again", async () => {
  const request = await prepare(1250);
  app.dispatch(authorise(request));
  // it leaves before the next turn, and is answered after it
  await new Promise(setImmediate);
  app.dispatch(paymentsStartPaymentAuthorizationAction.cancel());
  await untilAnswered(phone.backend, authorisations);
  await outlast();
  expect(posts(authorisations).map(({ status }) => status)).toEqual([200]);
  expect(checkout().authorizationUrl).toEqual(pot.none);
  app.dispatch(authorise(request));
  expect(pot.isSome(await answered())).toBe(true);
});

it("an authorisation that was given up is over before the next one, whose page it would take away", async () => {
  const request = await prepare(1250);
  phone.backend.addFault({ path: authorisations, kind: "slow", delayMs: 400, times: 1 });
  app.dispatch(authorise(request));
  await new Promise(setImmediate);
  app.dispatch(paymentsStartPaymentAuthorizationAction.cancel());
  app.dispatch(authorise(request));
  const url = await answered();
  expect(posts(authorisations).map(({ status }) => status)).toEqual([200, 200]);
  const { authorization } = phone.backend.payments.state.transactions.get(request.transactionId)!;
  expect(url).toEqual(pot.some(expect.stringContaining(`/${authorization?.id}`)));
});

it("the page of a payment that was left meanwhile is its own, and waits for a press", async () => {
  const left = await prepare(8000);
  const answer = holdAnswer(phone.backend, { path: authorisations, afterWork: true, times: 1 });
  app.dispatch(authorise(left));
  const request = await prepare(1250);
  app.dispatch(authorise(request));
  answer();
  await answered();
  const pageOf = ({ transactionId }: AuthorizationRequest) => {
    const id = phone.backend.payments.state.transactions.get(transactionId)?.authorization?.id;
    return expect.stringContaining(`/${id}`);
  };
  await app.until(state => paymentAtBankSelector(state, left.transactionId)?.phase === "waiting");
  expect(selectPaymentsAtBank(app.store.getState())).toMatchObject([
    { transactionId: left.transactionId, url: pageOf(left) },
    { transactionId: request.transactionId, url: pageOf(request), phase: "requested" }
  ]);
  expect(checkout().authorizationUrl).toEqual(pot.some(pageOf(request)));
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

import { type Action, combineReducers, configureStore, Tuple } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import createSagaMiddleware from "redux-saga";
import { take } from "typed-redux-saga";
import { applicationInitialized } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { DeferredPromise } from "@/core/deferred";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { watchCheckSessionSaga } from "@/session/saga/checkSession";
import { watchRefusedLoginSaga } from "@/session/saga/login";
import { watchPendingActionsSaga } from "@/session/saga/pendingActions";
import {
  askThroughRenewal,
  ThirdPartyTokenError,
  withRefreshApiCall,
  withThirdPartyRefreshApiCall
} from "@/session/saga/refreshApiCall";
import { watchSessionExpiredSaga } from "@/session/saga/sessionExpired";
import type { Session } from "@/session/session";
import { authenticationReducer, walletTokenSelector } from "@/session/store/authentication";
import {
  checkCurrentSession,
  idpSelected,
  loginSuccess,
  logoutRequest,
  sessionExpired,
  sessionInformationLoadSuccess,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { loginFeaturesReducer } from "@/session/store/loginFeatures";
import {
  refreshSessionToken,
  refreshTokenTransientError,
  savePendingAction
} from "@/session/store/tokenRefreshActions";

let mockIsFastLoginOn = false;
jest.mock("@/session/store/fastLogin", () => ({
  ...jest.requireActual("@/session/store/fastLogin"),
  isFastLoginEnabledSelector: () => mockIsFastLoginOn
}));

const answer = <S extends number>(status: S) =>
  Promise.resolve(E.right({ status, value: undefined, headers: new Headers() }));
const sessionOf = (getSession: unknown = undefined): Session => {
  let token = "token";
  return {
    token: () => token,
    replaceToken: next => {
      token = next;
    },
    keyInfo: {},
    // what the check of the session asks for
    client: { getSession } as Session["client"]
  };
};
const session = sessionOf();
const REMOVAL = { type: "REMOVE_ACCOUNT", payload: { choice: "DELETE" } };

const start = () => {
  const actions: Array<Action> = [];
  // a worker's failure is what some cases expect: no report of it
  const sagas = createSagaMiddleware({ onError: () => undefined });
  const store = configureStore({
    reducer: combineReducers({
      authentication: authenticationReducer,
      features: combineReducers({ loginFeatures: loginFeaturesReducer })
    }),
    middleware: () =>
      new Tuple(
        () => (next: (action: unknown) => unknown) => (action: unknown) => {
          actions.push(action as Action); // only actions are dispatched here
          return next(action);
        },
        sagas
      )
  });
  store.dispatch(idpSelected({ id: "posteid", name: "Poste ID", logo: "", profileUrl: "" }));
  store.dispatch(loginSuccess({ token: "token", idp: "posteid" }));
  actions.length = 0;
  const types = () => actions.map(({ type }) => type);
  return { store, actions, types, run: sagas.run };
};

beforeEach(() => {
  jest.useFakeTimers();
  mockIsFastLoginOn = false;
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

describe("a request to the app's backend", () => {
  const RENEWAL = {
    type: "REFRESH_SESSION_TOKEN_REQUEST",
    payload: {
      withUserInteraction: true,
      showIdentificationModalAtStartup: false,
      showLoader: true
    }
  };
  const EXPIRED = expect.objectContaining({ type: "SESSION_EXPIRED" });

  it.each([
    ["passes on another answer", 500, REMOVAL, false, [], "the answer"],
    [
      "keeps the action and asks for a renewal",
      401,
      REMOVAL,
      true,
      [savePendingAction({ pendingAction: REMOVAL }), RENEWAL],
      "the answer"
    ],
    ["ends the session without fast login", 401, undefined, false, [EXPIRED], "UNKNOWN"],
    ["fails with the caller's message", 401, { errorMessage: "no" }, false, [EXPIRED], "no"],
    [
      "leaves the 401 to the caller",
      401,
      { skipThrowingError: true },
      true,
      [RENEWAL],
      "the answer"
    ]
  ])("%s", async (_, status, options, isFastLoginOn, expectedActions, outcome) => {
    mockIsFastLoginOn = isFastLoginOn;
    const { run, actions } = start();
    const result: Awaited<ReturnType<typeof answer>> | string = await run(
      withRefreshApiCall,
      session,
      () => answer(status),
      options
    )
      .toPromise()
      .catch((error: Error) => error.message);
    expect(
      outcome === "the answer"
        ? typeof result !== "string" && E.isRight(result) && result.right.status
        : result
    ).toBe(outcome === "the answer" ? status : outcome);
    expect(actions).toEqual(expectedActions);
  });
});

it("a 401 that a logout has caused asks for no renewal", async () => {
  mockIsFastLoginOn = true;
  const { store, run, types } = start();
  store.dispatch(logoutRequest({ withApiCall: true }));
  await run(withRefreshApiCall, session, () => answer(401), REMOVAL).toPromise();
  expect(types()).toEqual(["LOGOUT_REQUEST", "SAVE_PENDING_ACTION"]);
});

it("whoever waits for a renewal is answered with its token, or keeps the action without asking again", async () => {
  mockIsFastLoginOn = true;
  const { run, types } = start();
  const renewed = sessionOf();
  const tokens: Array<string> = [];
  const ask = () => {
    tokens.push(renewed.token());
    return answer(renewed.token() === "new" ? 200 : 401);
  };
  const renew = (token?: string) => {
    const { e1, e2 } = DeferredPromise<void>();
    renewed.renewal = e1.then(() => {
      renewed.renewal = undefined;
    });
    return async () => {
      if (token) {
        renewed.replaceToken(token);
      }
      e2(undefined);
      await renewed.renewal;
    };
  };

  const endInVain = renew();
  const refused = run(withRefreshApiCall, renewed, ask, REMOVAL).toPromise();
  await jest.advanceTimersByTimeAsync(0);
  await endInVain();
  expect(await refused).toMatchObject(E.right({ status: 401 }));
  expect(types()).toEqual(["SAVE_PENDING_ACTION"]);

  const endWell = renew("new");
  const outcomes = [1, 2, 3].map(() => run(withRefreshApiCall, renewed, ask, REMOVAL).toPromise());
  await jest.advanceTimersByTimeAsync(0);
  await endWell();
  for (const outcome of await Promise.all(outcomes)) {
    expect(outcome).toMatchObject(E.right({ status: 200 }));
  }
  expect(tokens).toEqual(["token", "token", "token", "token", "new", "new", "new"]);
  expect(types()).toEqual(["SAVE_PENDING_ACTION"]);
});

it.each([
  ["goes out again with the new token", "new", ["token", "new"], 200],
  ["is given its 401 when there is none", undefined, ["token"], 401]
])("what can't be begun anew waits for the renewal, and %s", async (_, next, expected, status) => {
  mockIsFastLoginOn = true;
  const { run } = start();
  const expired = sessionOf();
  run(function* () {
    yield* take(refreshSessionToken.request);
    expired.renewal = Promise.resolve().then(() => {
      expired.renewal = undefined;
      expired.replaceToken(next ?? "token");
    });
  });
  const tokens: Array<string> = [];
  const outcome = await run(askThroughRenewal, expired, () => {
    tokens.push(expired.token());
    return answer(expired.token() === "new" ? 200 : 401);
  }).toPromise();
  expect(outcome).toMatchObject(E.right({ status }));
  expect(tokens).toEqual(expected);
});

describe("a request to a backend whose token comes with the session", () => {
  const record = (walletToken: string) =>
    Promise.resolve(E.right({ status: 200, value: { walletToken }, headers: new Headers() }));

  const ask = async (sessionAnswer: () => Promise<unknown>) => {
    const started = start();
    started.store.dispatch(sessionInformationLoadSuccess({ walletToken: "old" }));
    started.actions.length = 0;
    started.run(watchSessionExpiredSaga);
    started.run(watchCheckSessionSaga, sessionOf(sessionAnswer));
    const outcome = started
      .run(withThirdPartyRefreshApiCall, {
        token: walletTokenSelector,
        ask: (token: string) => answer(token === "new" ? 200 : 401),
        action: REMOVAL,
        errorHandling: { errorMessage: "refused" }
      })
      .toPromise()
      .catch((error: unknown) => error);
    await jest.advanceTimersByTimeAsync(0);
    return { ...started, outcome };
  };

  it("goes out again when the check of the session brings another token", async () => {
    const { outcome } = await ask(() => record("new"));
    expect(await outcome).toMatchObject(E.right({ status: 200 }));
  });

  it("fails at once, and keeps nothing, when it doesn't", async () => {
    const { outcome, types } = await ask(() => record("old"));
    const error = await outcome;
    expect(error).toBeInstanceOf(ThirdPartyTokenError);
    expect(error).toMatchObject({ message: "refused", type: "SESSION_IS_STILL_VALID" });
    expect(types()).not.toContain("SAVE_PENDING_ACTION");
  });

  it("waits for the renewal of an expired session", async () => {
    mockIsFastLoginOn = true;
    let check: () => Promise<unknown> = () => answer(401);
    const { outcome, store, types } = await ask(() => check());
    expect(types()).toContain("REFRESH_SESSION_TOKEN_REQUEST");
    check = () => record("new");
    store.dispatch(refreshSessionToken.success("renewed"));
    expect(await outcome).toMatchObject(E.right({ status: 200 }));
    expect(types()).not.toContain("SAVE_PENDING_ACTION");
  });

  it("is given its 401, and repeated later, when the renewal fails", async () => {
    mockIsFastLoginOn = true;
    const { outcome, store, types } = await ask(() => answer(401));
    store.dispatch(refreshTokenTransientError());
    expect(await outcome).toMatchObject(E.right({ status: 401 }));
    expect(types()).toContain("SAVE_PENDING_ACTION");
  });
});

it("a failed session check tells what was wrong, but no value of the answer", async () => {
  const { run, store, actions } = start();
  const refused = { value: "secret-token", context: [] };
  run(
    watchCheckSessionSaga,
    sessionOf(() => Promise.resolve(E.left([refused])))
  );
  store.dispatch(checkCurrentSession.request());
  await jest.advanceTimersByTimeAsync(0);
  const failure = actions.find(checkCurrentSession.failure.match);
  expect(failure?.payload.message).toBe("some value at [root] is not a known property");
});

it.each([
  [500, 0],
  [401, 1]
])("a check that is answered %i ends the session %i times", async (status, times) => {
  const { run, store, types } = start();
  run(
    watchCheckSessionSaga,
    sessionOf(() => answer(status))
  );
  store.dispatch(checkCurrentSession.request());
  await jest.advanceTimersByTimeAsync(0);
  expect(types().filter(type => type === "SESSION_EXPIRED")).toHaveLength(times);
});

it.each([
  [
    "reads so",
    ROUTES.AUTHENTICATION,
    ROUTES.AUTHENTICATION_IDP_LOGIN,
    sessionInvalid(),
    1,
    ["SPID"]
  ],
  [
    "is led to the first screen, which tells of an expiry",
    ROUTES.AUTHENTICATION,
    ROUTES.AUTHENTICATION_IDP_LOGIN,
    sessionExpired(),
    1,
    []
  ],
  [
    "stays at the first screen",
    ROUTES.AUTHENTICATION,
    ROUTES.AUTHENTICATION_LANDING,
    sessionInvalid(),
    0,
    []
  ],
  ["isn't meant within the app", ROUTES.MAIN, ROUTES.WALLET_HOME, sessionInvalid(), 0, []]
])("who isn't let in after the login %s", (_, root, screen, end, resets, errors) => {
  const { store, run } = start();
  const service = {
    state: jest.spyOn(NavigationService, "getCurrentState"),
    name: jest.spyOn(NavigationService, "getCurrentRouteName").mockReturnValue(screen),
    reset: jest.spyOn(NavigationService, "dispatchNavigationAction").mockReturnValue(undefined),
    navigate: jest.spyOn(NavigationService, "navigate").mockReturnValue(undefined)
  };
  service.state.mockReturnValue({ routes: [{ name: root }] } as never); // nothing else is read
  run(watchRefusedLoginSaga);
  store.dispatch(end);
  expect(service.reset).toHaveBeenCalledTimes(resets);
  expect(service.navigate.mock.calls).toEqual(
    errors.map(authMethod => [
      ROUTES.AUTHENTICATION,
      expect.objectContaining({
        screen: ROUTES.AUTH_ERROR_SCREEN,
        params: { authMethod, authLevel: "L2" }
      })
    ])
  );
});

describe("after the next startup", () => {
  const READY = { type: "HANDLERS_READY" };
  const initialized = applicationInitialized({ actionsToWaitFor: [READY] });
  const interrupted = async () => {
    const started = start();
    started.run(watchPendingActionsSaga);
    // twice, as when the citizen had pressed again
    await started.run(withRefreshApiCall, session, () => answer(401), REMOVAL).toPromise();
    await started.run(withRefreshApiCall, session, () => answer(401), { ...REMOVAL }).toPromise();
    const removals = () => started.types().filter(type => type === REMOVAL.type).length;
    return { ...started, removals };
  };

  it("an interrupted request is repeated once, when its worker is ready or after 3000 ms", async () => {
    const { store, removals } = await interrupted();
    store.dispatch(initialized);
    await jest.advanceTimersByTimeAsync(2999);
    expect(removals()).toBe(0);
    await jest.advanceTimersByTimeAsync(1);
    expect(removals()).toBe(1);

    store.dispatch(savePendingAction({ pendingAction: REMOVAL }));
    store.dispatch(initialized);
    store.dispatch(READY);
    expect(removals()).toBe(2);
    store.dispatch(initialized);
    store.dispatch(READY);
    expect(removals()).toBe(2);
  });

  it("what is interrupted during the wait is repeated too", async () => {
    const { store, types } = await interrupted();
    store.dispatch(initialized);
    store.dispatch(savePendingAction({ pendingAction: { type: "LATE" } }));
    store.dispatch(READY);
    expect(types().slice(-2)).toEqual([REMOVAL.type, "LATE"]);
  });

  it.each([true, false])(
    "another citizen's requests are gone (first of this phone: %s)",
    async isNewInstall => {
      const { store, removals } = await interrupted();
      store.dispatch(differentProfileLoggedIn({ isNewInstall }));
      store.dispatch(initialized);
      await jest.advanceTimersByTimeAsync(3000);
      expect(removals()).toBe(0);
    }
  );
});

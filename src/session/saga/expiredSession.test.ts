import { type Action, combineReducers, configureStore, Tuple } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import createSagaMiddleware from "redux-saga";
import { take } from "typed-redux-saga";
import { takeEvery } from "@/app/saga/watch";
import { applicationInitialized } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { watchCheckSessionSaga } from "@/session/saga/checkSession";
import { watchRefusedLoginSaga } from "@/session/saga/login";
import { watchPendingActionsSaga } from "@/session/saga/pendingActions";
import {
  type AfterRenewal,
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

const logIn = ({ dispatch }: { readonly dispatch: (action: Action) => unknown }) => {
  dispatch(idpSelected({ id: "posteid", name: "Poste ID", logo: "", profileUrl: "" }));
  dispatch(loginSuccess({ token: "token", idp: "posteid" }));
};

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
  logIn(store);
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

describe("a request that the expired session had refused", () => {
  /** Renewals end as told, one after the other: with another token or in vain. */
  const refuse = (ends: ReadonlyArray<string | undefined>, after?: AfterRenewal) => {
    mockIsFastLoginOn = true;
    const started = start();
    const expired = sessionOf();
    const tokens: Array<string> = [];
    const coming = [...ends];
    started.run(function* () {
      while (true) {
        yield* take(refreshSessionToken.request);
        const next = coming.shift();
        expired.renewal = Promise.resolve().then(() => {
          expired.renewal = undefined;
          expired.replaceToken(next ?? expired.token());
        });
      }
    });
    const ask = () => {
      tokens.push(expired.token());
      return answer(expired.token() === "good" ? 200 : 401);
    };
    const worker = () => started.run(withRefreshApiCall, expired, ask, after);
    return { ...started, expired, tokens, worker };
  };

  it.each<[string, string | undefined, boolean, ReadonlyArray<string>, number]>([
    ["goes out again with the new token", "good", false, ["token", "good"], 200],
    ["is given its 401 when there is none", undefined, false, ["token"], 401],
    [
      "asks for no second code when the new one is refused too",
      "bad",
      false,
      ["token", "bad"],
      401
    ],
    ["is given its 401 after the renewal if it mustn't be sent again", "good", true, ["token"], 401]
  ])("%s", async (_, end, isSentOnce, expected, status) => {
    const { expired, worker, tokens, types } = refuse([end], { isSentOnce });
    expect(await worker().toPromise()).toMatchObject(E.right({ status }));
    expect(tokens).toEqual(expected);
    expect(expired.token()).toBe(end ?? "token");
    expect(types().filter(type => type === "REFRESH_SESSION_TOKEN_REQUEST")).toHaveLength(1);
  });

  it("goes out again at once when there is another token already", async () => {
    const { run, types } = refuse([]);
    const renewed = sessionOf();
    const ask = () => {
      const isOld = renewed.token() === "token";
      renewed.replaceToken("good");
      return answer(isOld ? 401 : 200);
    };
    const outcome = await run(withRefreshApiCall, renewed, ask, { isSentOnce: true }).toPromise();
    expect(outcome).toMatchObject(E.right({ status: 200 }));
    expect(types()).toEqual([]);
  });

  it("waits with all others for one renewal", async () => {
    const { worker, tokens, types } = refuse(["good"]);
    const outcomes = [1, 2, 3].map(() => worker().toPromise());
    for (const outcome of await Promise.all(outcomes)) {
      expect(outcome).toMatchObject(E.right({ status: 200 }));
    }
    expect(tokens).toEqual(["token", "token", "token", "good", "good", "good"]);
    expect(types()).toEqual(["REFRESH_SESSION_TOKEN_REQUEST"]);
  });

  it.each<[string, (test: ReturnType<typeof refuse>) => void]>([
    [
      "a later renewal",
      ({ expired, store }) => {
        expired.replaceToken("good");
        store.dispatch(refreshSessionToken.success("good"));
      }
    ],
    [
      "the citizen asks for the same again, which has the session renewed",
      ({ store }) => void store.dispatch({ ...REMOVAL })
    ]
  ])("waits, if it is wanted however late, until %s", async (_, happens) => {
    const test = refuse([undefined, "good"], { repeat: REMOVAL });
    const outcome = test.worker().toPromise();
    await jest.advanceTimersByTimeAsync(600_000);
    expect(test.tokens).toEqual(["token"]);
    happens(test);
    expect(await outcome).toMatchObject(E.right({ status: 200 }));
    expect(test.tokens).toEqual(["token", "good"]);
    expect(test.types()).not.toContain("SAVE_PENDING_ACTION");
  });

  it.each<[string, Action | undefined, Action, number]>([
    ["is kept for the next login", REMOVAL, sessionExpired(), 1],
    ["is kept, too, if the code was forgotten", REMOVAL, sessionInvalid(), 1],
    ["is gone if it wasn't to be repeated", undefined, sessionExpired(), 0],
    ["is gone after a logout", REMOVAL, logoutRequest({ withApiCall: true }), 0],
    ["is gone when it was given up", REMOVAL, { type: "GIVEN_UP" }, 0]
  ])("%s", async (_, repeat, end, times) => {
    const { worker, store, types } = refuse([undefined], { repeat });
    const waiting = worker();
    await jest.advanceTimersByTimeAsync(0);
    store.dispatch(end);
    waiting.cancel();
    expect(types().filter(type => type === "SAVE_PENDING_ACTION")).toHaveLength(times);
  });
});

it("a 401 that a logout has caused asks for no renewal", async () => {
  mockIsFastLoginOn = true;
  const { store, run, types } = start();
  store.dispatch(logoutRequest({ withApiCall: true }));
  await run(withRefreshApiCall, session, () => answer(401)).toPromise();
  expect(types()).toEqual(["LOGOUT_REQUEST"]);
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
    [{ screen: ROUTES.AUTH_ERROR_SCREEN, params: { authMethod: "SPID", authLevel: "L2" } }]
  ],
  [
    "by the CieID app reads so on its own page",
    ROUTES.AUTHENTICATION,
    ROUTES.AUTHENTICATION_CIE_ID_LOGIN,
    sessionInvalid(),
    1,
    [{ screen: ROUTES.AUTHENTICATION_CIE_ID_ERROR }]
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
    errors.map(error => [ROUTES.AUTHENTICATION, expect.objectContaining(error)])
  );
});

describe("after the next startup", () => {
  const READY = { type: "HANDLERS_READY" };
  const initialized = applicationInitialized({ actionsToWaitFor: [READY] });
  const interrupted = () => {
    const started = start();
    started.run(watchPendingActionsSaga);
    // twice, as when the citizen had pressed again
    started.store.dispatch(savePendingAction({ pendingAction: REMOVAL }));
    started.store.dispatch(savePendingAction({ pendingAction: { ...REMOVAL } }));
    const removals = () => started.types().filter(type => type === REMOVAL.type).length;
    return { ...started, removals };
  };

  it("an interrupted request is repeated once, when its worker is ready or after 3000 ms", async () => {
    const { store, removals } = interrupted();
    store.dispatch(initialized);
    await jest.advanceTimersByTimeAsync(2999);
    expect(removals()).toBe(0);
    await jest.advanceTimersByTimeAsync(1);
    expect(removals()).toBe(1);

    store.dispatch(savePendingAction({ pendingAction: { ...REMOVAL } }));
    store.dispatch(initialized);
    store.dispatch(READY);
    expect(removals()).toBe(2);
    store.dispatch(initialized);
    store.dispatch(READY);
    expect(removals()).toBe(2);
  });

  it("a request that ends the new session, too, isn't repeated in the next one", async () => {
    const { store, run, types } = start();
    run(watchPendingActionsSaga);
    const spendSession = async (...asked: ReadonlyArray<Action>) => {
      logIn(store);
      const workers = run(function* () {
        yield* takeEvery(REMOVAL.type, (repeat: Action) =>
          withRefreshApiCall(session, () => answer(401), { repeat })
        );
      });
      store.dispatch(applicationInitialized({ actionsToWaitFor: [] }));
      asked.forEach(store.dispatch);
      await jest.advanceTimersByTimeAsync(0);
      workers.cancel();
      return types().filter(type => type === "SESSION_EXPIRED").length;
    };
    expect(await spendSession(REMOVAL)).toBe(1);
    expect(await spendSession()).toBe(2);
    expect(await spendSession()).toBe(2);
  });

  it("what is interrupted during the wait is repeated too", async () => {
    const { store, types } = interrupted();
    store.dispatch(initialized);
    store.dispatch(savePendingAction({ pendingAction: { type: "LATE" } }));
    store.dispatch(READY);
    expect(types().slice(-2)).toEqual([REMOVAL.type, "LATE"]);
  });

  it.each([true, false])(
    "another citizen's requests are gone (first of this phone: %s)",
    async isNewInstall => {
      const { store, removals } = interrupted();
      store.dispatch(differentProfileLoggedIn({ isNewInstall }));
      store.dispatch(initialized);
      await jest.advanceTimersByTimeAsync(3000);
      expect(removals()).toBe(0);
    }
  );
});

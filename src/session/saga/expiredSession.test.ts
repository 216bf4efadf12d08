import { type Action, combineReducers, configureStore, Tuple } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import createSagaMiddleware from "redux-saga";
import { applicationInitialized } from "@/app/store/applicationActions";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { watchCheckSessionSaga } from "@/session/saga/checkSession";
import { watchPendingActionsSaga } from "@/session/saga/pendingActions";
import {
  ThirdPartyTokenError,
  withRefreshApiCall,
  withThirdPartyRefreshApiCall
} from "@/session/saga/refreshApiCall";
import { watchSessionExpiredSaga } from "@/session/saga/sessionExpired";
import { authenticationReducer } from "@/session/store/authentication";
import {
  checkCurrentSession,
  idpSelected,
  loginSuccess,
  logoutRequest
} from "@/session/store/authenticationActions";
import { loginFeaturesReducer } from "@/session/store/loginFeatures";
import { savePendingAction } from "@/session/store/tokenRefreshActions";

let mockIsFastLoginOn = false;
jest.mock("@/session/store/fastLogin", () => ({
  ...jest.requireActual("@/session/store/fastLogin"),
  isFastLoginEnabledSelector: () => mockIsFastLoginOn
}));

const answer = <S extends number>(status: S) =>
  Promise.resolve(E.right({ status, value: undefined, headers: new Headers() }));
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
      answer(status),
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
  await run(withRefreshApiCall, answer(401), REMOVAL).toPromise();
  expect(types()).toEqual(["LOGOUT_REQUEST", "SAVE_PENDING_ACTION"]);
});

describe("a request to a backend whose token derives from the session", () => {
  const ask = async (sessionStatus: 200 | 401) => {
    const { run, types } = start();
    run(watchSessionExpiredSaga);
    run(
      watchCheckSessionSaga,
      () =>
        sessionStatus === 200
          ? Promise.resolve(E.right({ status: 200, value: {}, headers: new Headers() }))
          : answer(401),
      "(walletToken)"
    );
    const outcome = run(withThirdPartyRefreshApiCall, answer(401), {
      action: REMOVAL,
      errorHandling: { errorMessage: "refused" }
    })
      .toPromise()
      .catch((error: unknown) => error);
    await jest.advanceTimersByTimeAsync(0);
    return { outcome, types };
  };

  it("is given its 401 as soon as the renewal is asked for", async () => {
    mockIsFastLoginOn = true;
    const { outcome, types } = await ask(401);
    expect(await outcome).toMatchObject(E.right({ status: 401 }));
    expect(types()).toEqual(
      expect.arrayContaining(["SAVE_PENDING_ACTION", "REFRESH_SESSION_TOKEN_REQUEST"])
    );
  });

  it("fails at once, and keeps nothing, while the session is valid", async () => {
    const { outcome, types } = await ask(200);
    const error = await outcome;
    expect(error).toBeInstanceOf(ThirdPartyTokenError);
    expect(error).toMatchObject({ message: "refused", type: "SESSION_IS_STILL_VALID" });
    expect(types()).not.toContain("SAVE_PENDING_ACTION");
  });

  it("fails after 3000 ms when the session ends instead, and keeps the action", async () => {
    const { outcome, types } = await ask(401);
    await jest.advanceTimersByTimeAsync(3000);
    expect(await outcome).toBeInstanceOf(ThirdPartyTokenError);
    expect(types()).toEqual([
      "CHECK_CURRENT_SESSION_REQUEST",
      "CHECK_CURRENT_SESSION_SUCCESS",
      "SESSION_EXPIRED",
      "SAVE_PENDING_ACTION",
      "CLEAR_CACHE",
      "START_APPLICATION_INITIALIZATION"
    ]);
  });
});

it("a failed session check tells what was wrong, but no value of the answer", async () => {
  const { run, store, actions } = start();
  const refused = { value: "secret-token", context: [] };
  run(watchCheckSessionSaga, () => Promise.resolve(E.left([refused])), "(walletToken)");
  store.dispatch(checkCurrentSession.request());
  await jest.advanceTimersByTimeAsync(0);
  const failure = actions.find(checkCurrentSession.failure.match);
  expect(failure?.payload.message).toBe("some value at [root] is not a known property");
});

describe("after the next startup", () => {
  const READY = { type: "HANDLERS_READY" };
  const initialized = applicationInitialized({ actionsToWaitFor: [READY] });
  const interrupted = async () => {
    const started = start();
    started.run(watchPendingActionsSaga);
    // twice, as when the citizen had pressed again
    await started.run(withRefreshApiCall, answer(401), REMOVAL).toPromise();
    await started.run(withRefreshApiCall, answer(401), { ...REMOVAL }).toPromise();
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

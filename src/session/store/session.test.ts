import { type Action, combineReducers } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import * as config from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import {
  authenticationReducer,
  idpSelector,
  isSessionExpiredSelector,
  sessionTokenSelector
} from "@/session/store/authentication";
import {
  idpSelected,
  loginSuccess,
  logoutFailure,
  logoutRequest,
  logoutSuccess,
  resetAuthenticationState,
  sessionExpired,
  sessionInformationLoadSuccess,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { loginFeaturesReducer } from "@/session/store/loginFeatures";
import {
  isFastLoginUserInteractionNeededForSessionExpiredSelector,
  tokenRefreshSelector
} from "@/session/store/tokenRefresh";
import {
  askUserToRefreshSessionToken,
  refreshSessionToken,
  refreshTokenNoPinError,
  refreshTokenTransientError,
  showRefreshTokenLoader
} from "@/session/store/tokenRefreshActions";

jest.mock("@/app/config", () => ({ ...jest.requireActual("@/app/config"), __esModule: true }));
Object.assign(config, { fastLoginOptIn: true });

const idp = { id: "posteid", name: "Poste ID", logo: "", profileUrl: "" };
const login = [idpSelected(idp), loginSuccess({ token: "one", idp: "other" })];

describe("the session", () => {
  const reducer = combineReducers({ authentication: authenticationReducer });
  const infoLoaded = sessionInformationLoadSuccess({ walletToken: "w", bpdToken: "b" });

  it.each([
    [
      "needs a chosen provider",
      [login[1]!],
      { kind: "LoggedOutWithoutIdp", reason: "NOT_LOGGED_IN" }
    ],
    [
      "keeps the chosen provider",
      [...login, idpSelected({ ...idp, id: "late" })],
      { kind: "LoggedInWithoutSessionInfo", idp, sessionToken: "one" }
    ],
    [
      "replaces its record whole and its token alone",
      [
        ...login,
        infoLoaded,
        sessionInformationLoadSuccess({ walletToken: "x" }),
        refreshSessionToken.success("two")
      ],
      {
        kind: "LoggedInWithSessionInfo",
        idp,
        sessionToken: "two",
        sessionInfo: { walletToken: "x" }
      }
    ],
    [
      "keeps the support token over a new record, and over a renewal none that names the old session",
      [
        ...login,
        sessionInformationLoadSuccess({ zendeskToken: "z" }),
        sessionInformationLoadSuccess({ fimsToken: "f" }),
        refreshSessionToken.success("two")
      ],
      {
        kind: "LoggedInWithSessionInfo",
        idp,
        sessionToken: "two",
        sessionInfo: { zendeskToken: "z", fimsToken: undefined }
      }
    ],
    [
      "leaves no token when it expires, and ignores what comes late",
      [...login, infoLoaded, sessionExpired(), infoLoaded, refreshSessionToken.success("late")],
      { kind: "LoggedOutWithIdp", idp, reason: "SESSION_EXPIRED" }
    ],
    [
      "leaves no token when a login follows an unfinished logout",
      [...login, infoLoaded, logoutRequest({ withApiCall: true }), idpSelected(idp)],
      { kind: "LoggedOutWithIdp", idp, reason: "NOT_LOGGED_IN", chosenAt: expect.any(Number) }
    ],
    [
      "is forgotten as expired only when it was",
      [...login, sessionInvalid(), resetAuthenticationState()],
      { kind: "LoggedOutWithIdp", idp, reason: "NOT_LOGGED_IN" }
    ],
    [
      "starts anew after the login has told of its expiry",
      [...login, sessionExpired(), resetAuthenticationState()],
      { kind: "LoggedOutWithoutIdp", reason: "NOT_LOGGED_IN" }
    ],
    [
      "hasn't expired for who logs out",
      [...login, logoutSuccess()],
      { kind: "LoggedOutWithIdp", idp, reason: "NOT_LOGGED_IN" }
    ],
    [
      "hasn't expired for who logs out unheard",
      [...login, logoutFailure({ error: new Error() })],
      { kind: "LoggedOutWithIdp", idp, reason: "NOT_LOGGED_IN" }
    ]
  ])("%s", (_, actions, expected) => {
    const { authentication } = actions.reduce(reducer, reducer(undefined, { type: "START" }));
    expect(authentication).toEqual(expected);
  });

  it("counts as ended as soon as the logout is asked for", () => {
    const state = [...login, logoutRequest({ withApiCall: true })].reduce(
      reducer,
      reducer(undefined, { type: "START" })
    ) as GlobalState; // the selectors read this branch only
    expect(sessionTokenSelector(state)).toBeUndefined();
    expect(isSessionExpiredSelector(state)).toBe(false);
    expect(idpSelector(state)).toEqual(O.some(idp));
  });
});

describe("fast login", () => {
  const offered = { min_app_version: { android: "0.0.1", ios: "0.0.1" } };
  const never = { min_app_version: { android: "0.0.0", ios: "0.0.0" } };

  it.each([
    ["no document yet", undefined, true, true, false],
    ["the build leaves it out", { ...offered, opt_in: offered }, false, true, false],
    ["a minimum version of zeros", { ...never, opt_in: offered }, true, true, false],
    ["the citizen agreed", { ...offered, opt_in: offered }, true, true, true],
    ["the citizen refused", { ...offered, opt_in: offered }, true, false, false],
    ["the citizen was never asked", { ...offered, opt_in: offered }, true, undefined, false],
    ["the choice isn't offered", { ...offered, opt_in: never }, true, undefined, true]
  ])("%s", (_, fastLogin, isInBuild, choice, expected) => {
    Object.assign(config, { fastLoginEnabled: isInBuild });
    const state = {
      backendStatus: { status: fastLogin ? O.some({ config: { fastLogin } }) : O.none },
      features: {
        loginFeatures: loginFeaturesReducer(
          undefined,
          choice === undefined ? { type: "START" } : setFastLoginOptIn({ enabled: choice })
        )
      }
    } as unknown as GlobalState; // the selectors read these branches only
    expect(isFastLoginEnabledSelector(state)).toBe(expected);
  });
});

it("a new start takes back the question whether to renew the session", () => {
  const isAsked = (actions: ReadonlyArray<Action>) =>
    isFastLoginUserInteractionNeededForSessionExpiredSelector({
      features: { loginFeatures: actions.reduce(loginFeaturesReducer, undefined) }
    } as unknown as GlobalState); // the selector reads this branch only
  const asked = askUserToRefreshSessionToken.request();
  expect(isAsked([asked])).toBe(true);
  expect(isAsked([asked, startApplicationInitialization()])).toBe(false);
});

it.each([
  ["the wait for it", showRefreshTokenLoader(), "idle"],
  ["the page of its failure", refreshTokenTransientError(), "idle"],
  ["but not what tells that there is no code", refreshTokenNoPinError(), "no-pin-error"]
])("a renewal ends with its session, and so does %s", (_, shown, expected) => {
  for (const end of [sessionExpired(), sessionInvalid()]) {
    const state = {
      features: { loginFeatures: [shown, end].reduce(loginFeaturesReducer, undefined) }
    } as unknown as GlobalState; // the selector reads this branch only
    expect(tokenRefreshSelector(state).kind).toBe(expected);
  }
});

/** Sign-ins as the screen leads through them, without it: the real workers against a provider and a site. */
import { fork } from "typed-redux-saga";
import { mariaRossi } from "@/../backends/data/citizens";
import { addressOf, providerHost, siteHost } from "@/../backends/fims/state";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import { mixpanelTrack } from "@/analytics/client";
import {
  applicationChangeState,
  applicationInitialized,
  startApplicationInitialization
} from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { DeferredPromise } from "@/core/deferred";
import * as pot from "@/core/pot";
import {
  fimsCancelOrAbortAction,
  fimsGetConsentsListAction,
  fimsGetRedirectUrlAndOpenIABAction
} from "@/features/fims/store/fimsActions";
import { FIMS_ROUTES } from "@/features/fims/store/routes";
import { fimsConsentsDataSelector, fimsErrorStateSelector } from "@/features/fims/store/sso";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { navigationRef, setNavigationReady } from "@/navigation/service/NavigationService";
import { httpClient } from "@/platform/httpClient";
import { keyStore } from "@/platform/keyStore";
import { browserSession, browserState } from "@/platform/loginSession";
import { resetPhone } from "@/platform/simulated/phone";
import { watchCheckSessionSaga } from "@/session/saga/checkSession";
import {
  idpSelected,
  loginSuccess,
  sessionInformationLoadSuccess
} from "@/session/store/authenticationActions";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { watchFimsSSOSaga } from "./sso";

jest.mock("@/analytics/client", () => ({ mixpanelTrack: jest.fn() }));
let mockIsFastLoginOn = true;
jest.mock("@/session/store/fastLogin", () => ({
  ...jest.requireActual("@/session/store/fastLogin"),
  isFastLoginEnabledSelector: () => mockIsFastLoginOn
}));

/** The root stack, as far as workers ask for it. */
const createNavigator = () => {
  const below = [ROUTES.MAIN, MESSAGES_ROUTES.MESSAGES_NAVIGATOR];
  const listeners = new Set<() => void>();
  let routes: ReadonlyArray<string> = below;
  const show = (next: ReadonlyArray<string>) => {
    routes = next;
    for (const listener of [...listeners]) {
      listener();
    }
  };
  const navigator = {
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    removeListener: (_: string, listener: () => void) => listeners.delete(listener),
    getRootState: () => ({ index: routes.length - 1, routes: routes.map(name => ({ name })) }),
    getCurrentRoute: () => ({ name: routes.at(-1) }),
    dispatch: ({ type }: { type: string }) => type === "POP" && show(routes.slice(0, -1))
  };
  // only what the workers ask of a navigator
  navigationRef.current = navigator as unknown as typeof navigationRef.current;
  setNavigationReady();
  return {
    routes: () => routes,
    below,
    open: () => show([...below, FIMS_ROUTES.CONSENTS]),
    close: () => show(below)
  };
};

let backend: RunningBackend;
let session: SignedIn;
let screens: ReturnType<typeof createNavigator>;
let port: string;

const state = () => session.store.getState();
const consents = () => fimsConsentsDataSelector(state());
const reasons = () =>
  jest
    .mocked(mixpanelTrack)
    .mock.calls.flatMap(([event, properties]) =>
      event === "FIMS_ERROR" ? [properties?.reason] : []
    );

/** The record that each check of the session brings. */
const learnSession = () => {
  const { token = "" } = [...backend.state.sessions.values()].at(-1) ?? {};
  session.store.dispatch(sessionInformationLoadSuccess({ fimsToken: `fims-${token}` }));
};

beforeEach(async () => {
  await resetPhone();
  jest.mocked(mixpanelTrack).mockClear();
  mockIsFastLoginOn = true;
  screens = createNavigator();
  backend = await startBackend();
  ({ port } = new URL(backend.url));
  const changes = {
    config: { fims: { domain: new URL(addressOf(providerHost, backend.url)).origin } }
  };
  backend.changeContent({ changes });
  session = await signedIn(backend, function* (own) {
    yield* fork(watchCheckSessionSaga, own);
    yield* fork(watchFimsSSOSaga);
  });
  session.store.dispatch(applicationChangeState("active"));
  session.store.dispatch(idpSelected({ id: "posteid", name: "", logo: "", profileUrl: "" }));
  session.store.dispatch(loginSuccess({ token: "token", idp: "posteid" }));
  learnSession();
});
afterEach(async () => {
  jest.restoreAllMocks();
  session.end();
  await backend.close();
});

const begin = (ctaUrl = `${addressOf(siteHost, backend.url)}/accesso`) => {
  screens.open();
  session.store.dispatch(fimsGetConsentsListAction.request({ ctaText: "Accedi", ctaUrl }));
};
const settled = () => session.until(() => !pot.isLoading(consents()));
const accept = () =>
  session.store.dispatch(
    fimsGetRedirectUrlAndOpenIABAction.request({
      acceptUrl: pot.toUndefined(consents())?._links.consent.href,
      serviceId: "estratto-contributivo"
    })
  );
const failed = () => session.until(() => pot.isError(consents()));
const opened = () =>
  new Promise<string>(resolve => {
    const check = () => {
      const page = browserSession.get();
      if (page) {
        stop();
        resolve(page.url);
      }
    };
    const stop = browserSession.subscribe(check);
    check();
  });

it.each(["redirect", "form"] as const)(
  "after an answer by %s the site knows the citizen, and nothing else is left open",
  async answer => {
    backend.fims.state.answer = answer;
    begin();
    await settled();
    expect(pot.toUndefined(consents())?.user_metadata).toHaveLength(3);
    accept();
    // a press that comes twice
    accept();
    const page = await (await fetch(await opened())).text();
    expect(page).toContain("Ciao Maria");
    expect(screens.routes()).toEqual(screens.below);
    expect(backend.requests("*/consent", "POST")).toHaveLength(1);
    expect(backend.requests("*/consents")).toMatchObject([
      { headers: { "accept-language": "it-IT" } }
    ]);
    expect(reasons()).toEqual([]);
  }
);

/** Until the provider or the site has answered. */
const answered = async (path: string) => {
  while (backend.requests(path).at(-1)?.status === undefined) {
    await new Promise(setImmediate);
  }
};
/** Whatever was on its way has arrived by then. */
const aMoment = async () => {
  await fetch(`${backend.url}/nowhere`);
  await new Promise(setImmediate);
};
const asked = (path: string) => backend.requests(path).length;
const untilAsked = async (path: string) => {
  while (asked(path) === 0) {
    await new Promise(setImmediate);
  }
};
const signed = () => backend.state.log.filter(({ headers }) => headers.signature !== undefined);
const redirectTo = (path: string, location: string) =>
  backend.addFault({ path, kind: "status", status: 302, headers: { location } });

const SITE = "/sites/*/accesso";
const BACK_AT_SITE = "/sites/*/accesso/ritorno";

it.each<[string, () => void, string]>([
  [
    "the site only pretends to lead to the provider",
    () =>
      redirectTo(
        SITE,
        `http://127.0.0.1:${port}@localhost:${port}/sites/${siteHost}/accesso/consenso`
      ),
    "relying party did not redirect to provider"
  ],
  [
    "the site names no whole address",
    () => redirectTo(SITE, `/sites/${providerHost}/authorize`),
    "relying party did not redirect to provider"
  ],
  [
    "the provider leads back to a consent page of the site",
    () => {
      backend.fims.state.consents = "forged";
    },
    "consent data fetch error"
  ],
  [
    "the provider leads back with an error",
    () => {
      backend.fims.state.consents = "error";
    },
    "consent data fetch error"
  ],
  [
    "no browser can open the site",
    () => browserState.set({ isInstalled: false }),
    "The InApp Browser is not supported on this device"
  ]
])("nothing is asked of the citizen when %s", async (_, spoil, message) => {
  spoil();
  begin();
  await failed();
  expect(fimsErrorStateSelector(state())).toBe(message);
  expect(signed()).toEqual([]);
  expect(reasons()).toEqual([expect.stringMatching(`^${message}(, status \\d+)?$`)]);
});

it.each([`/sites/${siteHost}/accesso`, "\\@evil.test/x"])(
  "a message that leads to the provider's host with %s doesn't get the citizen's token there",
  async path => {
    const { origin } = new URL(addressOf(providerHost, backend.url));
    begin(origin + path);
    await settled();
    expect(backend.state.log.at(0)?.headers).toMatchObject({ host: new URL(origin).host });
    expect(backend.state.log.at(0)?.headers).not.toHaveProperty("cookie");
  }
);

it.each(["Tos-Challenge", "sign-challenge"])(
  "a site can't have %s signed, which would sign a document",
  async name => {
    redirectTo("*/answer", `${addressOf(siteHost, backend.url)}/accesso/ritorno?state=s&${name}=1`);
    begin();
    await settled();
    accept();
    await failed();
    expect(fimsErrorStateSelector(state())).toMatch("could not sign request with LolliPoP");
    expect(signed()).toEqual([]);
  }
);

it.each(["javascript:alert(1)", "intent://scan/#Intent;end", "file:///data/x"])(
  "a site can't have %s opened",
  async location => {
    redirectTo(BACK_AT_SITE, location);
    begin();
    await settled();
    accept();
    await failed();
    expect(fimsErrorStateSelector(state())).toBe("IAB url call failed or without a valid redirect");
    expect(browserSession.get()).toBeUndefined();
  }
);

it("what the provider and the site have answered stays on the phone", async () => {
  backend.fims.state.consents = "malformed";
  begin();
  await failed();
  const error = consents();
  expect(pot.isError(error) && error.error.debugMessage).toContain(mariaRossi);

  backend.fims.state.consents = "asked";
  const body = { citizen: mariaRossi, code: "one-time" };
  backend.addFault({ path: "*/consent", kind: "status", status: 500, body });
  begin();
  await settled();
  accept();
  await failed();
  expect(reasons()).toEqual([
    expect.stringContaining("some value at [root"),
    "could not get RelyingParty redirect URL, status 500"
  ]);
  expect(JSON.stringify(jest.mocked(mixpanelTrack).mock.calls)).not.toMatch(
    new RegExp(`${mariaRossi}|one-time`)
  );
});

const cancelTwice = () => {
  session.store.dispatch(fimsCancelOrAbortAction());
  session.store.dispatch(fimsCancelOrAbortAction());
};

it("a cancel tells the provider once, and closes nothing but the sign-in", async () => {
  begin();
  await settled();
  cancelTwice();
  await session.until(() => pot.isStrictNone(consents()));
  cancelTwice();
  expect(backend.fims.state.aborted).toHaveLength(1);
  expect(screens.routes()).toEqual(screens.below);
  expect(consents()).toBe(pot.none);
});

describe("while the provider is told of a cancel", () => {
  beforeEach(async () => {
    backend.addFault({ path: "*/abort", kind: "silent" });
    begin();
    await settled();
  });
  afterEach(() => {
    jest.useRealTimers();
  });
  const cancel = async () => {
    session.store.dispatch(fimsCancelOrAbortAction());
    await untilAsked("*/abort");
  };

  it("the citizen waits for 8 seconds at most", async () => {
    jest.useFakeTimers({ doNotFake: ["setImmediate", "nextTick", "queueMicrotask"] });
    await cancel();
    jest.advanceTimersByTime(7999);
    await new Promise(setImmediate);
    expect(screens.routes()).not.toEqual(screens.below);
    jest.advanceTimersByTime(1);
    await new Promise(setImmediate);
    expect(screens.routes()).toEqual(screens.below);
  });

  it("another sign-in can begin", async () => {
    await cancel();
    begin();
    await settled();
    expect(pot.isSome(consents())).toBe(true);
    expect(screens.routes()).not.toEqual(screens.below);
  });
});

it("a cancel before the site has answered shows no error", async () => {
  backend.addFault({ path: SITE, kind: "silent" });
  begin();
  await untilAsked(SITE);
  cancelTwice();
  await aMoment();
  expect(screens.routes()).toEqual(screens.below);
  expect(session.actions.filter(fimsGetConsentsListAction.failure.match)).toEqual([]);
  expect(reasons()).toEqual([]);
});

it("a cancel while the key signs lets no site open", async () => {
  const sign = keyStore.sign;
  const { e1: keyIsReady, e2: readyKey } = DeferredPromise<void>();
  const { e1: signs, e2: toldSigning } = DeferredPromise<void>();
  jest.spyOn(keyStore, "sign").mockImplementation(async (text, tag) => {
    toldSigning();
    await keyIsReady;
    return sign(text, tag);
  });
  begin();
  await settled();
  accept();
  await signs;
  cancelTwice();
  expect(screens.routes()).toEqual(screens.below);
  readyKey();
  await aMoment();
  expect([asked(BACK_AT_SITE), browserSession.get()]).toEqual([0, undefined]);
});

it.each<[string, () => void]>([
  ["the screen of an error is closed", () => screens.close()],
  ["the session ends", () => session.end()]
])("once %s, provider and site know nobody", async (_, end) => {
  backend.fims.state.consents = "malformed";
  begin();
  await failed();
  const hosts = [providerHost, siteHost] as const;
  const cookies = async () => {
    for (const host of hosts) {
      await httpClient.request({ verb: "get", url: `${addressOf(host, backend.url)}/who` });
    }
    return backend
      .requests("*/who")
      .slice(-2)
      .map(({ headers }) => headers.cookie);
  };
  expect(await cookies()).toEqual([expect.stringContaining("fims-"), expect.any(String)]);
  end();
  expect(await cookies()).toEqual([undefined, undefined]);
});

describe("a provider that knows no such session", () => {
  beforeEach(() => {
    backend.addFault({ path: "*/authorize", kind: "status", status: 401, times: 1 });
  });
  const renewalAsked = () =>
    session.until(() => session.actions.some(refreshSessionToken.request.match));
  const begun = () => session.actions.filter(fimsGetConsentsListAction.request.match).length;
  const startAnew = () => {
    session.store.dispatch(startApplicationInitialization({ handleSessionExpiration: true }));
    expect(begun()).toBe(1);
    session.store.dispatch(applicationInitialized({ actionsToWaitFor: [] }));
  };

  it("is asked again once the session is renewed and the app has started", async () => {
    begin();
    await renewalAsked();
    startAnew();
    await session.until(() => pot.isSome(consents()));
    expect(asked(SITE)).toBe(2);
  });

  it("is asked for no further code when it doesn't know the renewed session either", async () => {
    backend.addFault({ path: "*/authorize", kind: "status", status: 401 });
    begin();
    await renewalAsked();
    startAnew();
    await failed();
    expect(fimsErrorStateSelector(state())).toBe("consent data fetch error");
    expect(session.actions.filter(refreshSessionToken.request.match)).toHaveLength(1);
  });

  it.each<[string, () => void]>([
    ["cancelled", cancelTwice],
    ["left by another way", () => screens.close()]
  ])("isn't asked again when the sign-in was %s", async (_, leave) => {
    begin();
    await renewalAsked();
    leave();
    startAnew();
    expect(begun()).toBe(1);
  });

  it("is an error for who renews no session and has a valid one", async () => {
    mockIsFastLoginOn = false;
    begin();
    await failed();
    expect(fimsErrorStateSelector(state())).toBe("consent data fetch error");
    expect(asked("/api/v1/session")).toBe(1);
    expect(session.actions.filter(refreshSessionToken.request.match)).toEqual([]);
    startAnew();
    expect(begun()).toBe(1);
  });
});

it("a session just renewed is known to the provider by its own token", async () => {
  session.store.dispatch(sessionInformationLoadSuccess({ fimsToken: "fims-former" }));
  session.store.dispatch(refreshSessionToken.success("renewed"));
  begin();
  await settled();
  expect(pot.isSome(consents())).toBe(true);
});

it.each<[string, boolean]>([
  ["isn't asked again", false],
  ["is asked again by a site that now wants to know something else", true]
])("who consents while the session is being renewed %s", async (_, isOther) => {
  backend.addFault({ path: "*/consent", kind: "silent", times: 1 });
  begin();
  await settled();
  const before = pot.toUndefined(consents());
  accept();
  await untilAsked("*/consent");
  if (isOther) {
    const body = { ...before, user_metadata: [{ name: "email", display_name: "E-mail" }] };
    backend.addFault({ path: "*/consents", kind: "status", status: 200, body });
  }
  await session.renew();
  await (isOther ? session.until(() => pot.isSome(consents())) : opened());
  await aMoment();
  expect(asked("*/consent")).toBe(isOther ? 1 : 2);
});

it("who consents after the session has ended renews it, and goes on to the site", async () => {
  backend.addFault({ path: "*/consent", kind: "status", status: 401, times: 1 });
  begin();
  await settled();
  accept();
  await session.until(() => session.actions.some(refreshSessionToken.request.match));
  expect(pot.isError(consents())).toBe(false);
  await session.renew();
  expect(await opened()).toContain("/accesso/benvenuto");
});

it("a start that has forgotten the sign-in doesn't leave its screen waiting", async () => {
  backend.addFault({ path: SITE, kind: "silent", times: 1 });
  begin();
  await untilAsked(SITE);
  session.store.dispatch(startApplicationInitialization());
  session.store.dispatch(applicationInitialized({ actionsToWaitFor: [] }));
  await session.until(() => pot.isSome(consents()));
});

it("a site opens only for who has unlocked the phone", async () => {
  begin();
  await settled();
  session.store.dispatch(applicationChangeState("background"));
  accept();
  await answered(BACK_AT_SITE);
  await aMoment();
  session.store.dispatch(applicationChangeState("active"));
  session.store.dispatch(identificationRequest());
  await aMoment();
  expect(browserSession.get()).toBeUndefined();
  session.store.dispatch(identificationSuccess({ isBiometric: false }));
  expect(await opened()).toContain("/accesso/benvenuto");
});

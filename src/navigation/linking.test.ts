import { configureStore } from "@reduxjs/toolkit";
import type { SubscriptionState } from "@/api/backend/trials";
import { rootReducer } from "@/app/root/reducer";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import type { NonEmptyString } from "@/core/codecs/strings";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { trialSystemActivationStatus } from "@/features/dorvan/store/trialSystem";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { updateNotificationsPendingMessage } from "@/features/notifications/store/notificationsActions";
import { paymentsOnboardingPageOpenedAction } from "@/features/payments/store/methodsActions";
import { setProfileHashedFiscalCode } from "@/features/profile/store/crossSessionsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import {
  VarekDetailsRoutes,
  VarekOnboardingRoutes,
  VarekPaymentRoutes
} from "@/features/varek/store/routes";
import { links } from "@/platform/links";
import { browserSession, loginSession } from "@/platform/loginSession";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { idpSelected, loginSuccess, sessionExpired } from "@/session/store/authenticationActions";
import {
  identificationRequest,
  identificationStart,
  identificationSuccess
} from "@/session/store/identificationActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { actionOfLink, linkingSubscription } from "./linking";
import { openWebUrl } from "./links/openLink";
import { NavigationService } from "./service/NavigationService";

jest.mock("@react-navigation/native", () => jest.requireActual("@react-navigation/core"));
jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  dorvanIssuanceRedirectUriCie: "https://wallet.example/credential",
  dorvanTrialId: "trial"
}));

const everywhere = new Set<string>([
  ROUTES.MAIN,
  ROUTES.PROFILE_NAVIGATOR,
  SERVICES_ROUTES.SERVICES_NAVIGATOR,
  DORVAN_ROUTES.MAIN,
  DOD_ROUTES.DETAILS.MAIN,
  KESTO_ROUTES.MAIN,
  ROUTES.WORKUNIT_GENERIC_FAILURE
]);

it.each<readonly [url: string, name: string, params: object]>([
  ["zelvoit://main/messages", ROUTES.MAIN, { screen: MESSAGES_ROUTES.MESSAGES_HOME }],
  [
    "zelvoit://services/service-detail?serviceId=A&activate=true",
    SERVICES_ROUTES.SERVICES_NAVIGATOR,
    { screen: SERVICES_ROUTES.SERVICE_DETAIL, params: { serviceId: "A", activate: true } }
  ],
  ["zelvoit://main/profile", ROUTES.MAIN, { screen: ROUTES.PROFILE_MAIN }],
  // the stack's first screen needs to know which public body
  ["zelvoit://services", ROUTES.MAIN, { screen: SERVICES_ROUTES.SERVICES_HOME }],
  // nor can a page open without the service that it is about
  [
    "zelvoit://services/service-detail?activate=true",
    ROUTES.MAIN,
    { screen: SERVICES_ROUTES.SERVICES_HOME }
  ],
  [
    "zelvoit://dorvan/credential/issuance?credentialType=MDL",
    DORVAN_ROUTES.MAIN,
    {
      screen: DORVAN_ROUTES.ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION,
      params: { credentialType: "MDL" }
    }
  ],
  [
    "zelvoit://dod-details/categories-merchant/health",
    DOD_ROUTES.DETAILS.MAIN,
    { screen: DOD_ROUTES.DETAILS.MERCHANTS.LIST_BY_CATEGORY, params: { category: "health" } }
  ],
  [
    "zelvoit://kesto/main?signatureRequestId=A",
    KESTO_ROUTES.MAIN,
    { screen: KESTO_ROUTES.ROUTER, params: { signatureRequestId: "A" } }
  ],
  // nobody can activate a wallet that isn't offered, or activate it twice
  ["zelvoit://dorvan/discovery/info", ROUTES.WORKUNIT_GENERIC_FAILURE, {}],
  ["zelvoit://nowhere/at/all", ROUTES.WORKUNIT_GENERIC_FAILURE, {}],
  // its routes aren't there
  ["zelvoit://wallet/payments-history", ROUTES.WORKUNIT_GENERIC_FAILURE, {}]
])("%s leads to %s", (url, name, params) => {
  const targets = { mounted: everywhere, hasPayments: false, isWalletOffered: false };
  const action = actionOfLink(url, targets, true);
  expect(action).toMatchObject({ payload: { name, params } });
});

it.each(["activate=true", "%61ctivate=true", "activate=true&activate=true"])(
  "a link from outside with %s only shows the service, over all that is open",
  order => {
    const url = `zelvoit://services/service-detail?serviceId=A&${order}`;
    const targets = { mounted: everywhere, hasPayments: false, isWalletOffered: false };
    expect(actionOfLink(url, targets)).toMatchObject({
      payload: {
        params: { screen: SERVICES_ROUTES.SERVICE_DETAIL, params: { serviceId: "A" } },
        pop: false
      }
    });
    expect(JSON.stringify(actionOfLink(url, targets))).not.toContain('activate":');
  }
);

it.each([
  ["zelvoit://main/profile", ROUTES.PROFILE_NAVIGATOR, ROUTES.SETTINGS_MAIN],
  ["zelvoit://profile/privacy", ROUTES.PROFILE_NAVIGATOR, ROUTES.PROFILE_PRIVACY],
  ["zelvoit://dorvan/discovery/info", DORVAN_ROUTES.MAIN, DORVAN_ROUTES.DISCOVERY.INFO]
])("%s leads to %s where the profile has no tab and the wallet is offered", (url, name, screen) => {
  const targets = { mounted: everywhere, hasPayments: true, isWalletOffered: true };
  expect(actionOfLink(url, targets)).toMatchObject({ payload: { name, params: { screen } } });
});

it.each([
  "profile?screen=LOLLIPOP_PLAYGROUND",
  "profile?a=1&screen=PROFILE_LOGOUT",
  "dorvan?screen=DORVAN_PLAYGROUNDS",
  "main?screen=PROFILE_MAIN"
])("zelvoit://%s opens no screen that its path doesn't name", link => {
  const targets = { mounted: everywhere, hasPayments: false, isWalletOffered: true };
  expect(actionOfLink(`zelvoit://${link}`, targets)).toMatchObject({
    payload: { params: expect.not.objectContaining({ screen: expect.anything() }) }
  });
});

it.each([
  // it would say that something was added
  ["main/wallet?newMethodAdded=true", ROUTES.MAIN, {}],
  [
    "dod-details/categories-merchant/health?id=1&category=x",
    DOD_ROUTES.DETAILS.MAIN,
    { category: "health" }
  ],
  ["kesto/main?signatureRequestId=A&id=1", KESTO_ROUTES.MAIN, { signatureRequestId: "A" }],
  ["dorvan/credential/issuance?credentialType=A&id=1", DORVAN_ROUTES.MAIN, { credentialType: "A" }],
  // a stack alone would begin with a page that may not be offered
  ["dorvan", ROUTES.WORKUNIT_GENERIC_FAILURE, undefined],
  ["profile/", ROUTES.WORKUNIT_GENERIC_FAILURE, undefined],
  ["main", ROUTES.MAIN, undefined]
])("zelvoit://%s, from outside, gives %s no more than its path declares", (link, name, given) => {
  const targets = { mounted: everywhere, hasPayments: false, isWalletOffered: false };
  const action = actionOfLink(`zelvoit://${link}`, targets);
  expect(action).toMatchObject({ payload: { name } });
  expect(Object(action).payload.params?.params).toEqual(given);
});

const { VAREK_DETAILS_MAIN, VAREK_DETAILS_MONITORING } = VarekDetailsRoutes;
const { VAREK_ONBOARDING_MAIN, VAREK_ONBOARDING_INITIATIVE_DETAILS } = VarekOnboardingRoutes;
const { VAREK_PAYMENT_MAIN, VAREK_PAYMENT_AUTHORIZATION } = VarekPaymentRoutes;

it.each([
  [
    "initiative/I1",
    VAREK_DETAILS_MAIN,
    { screen: VAREK_DETAILS_MONITORING, params: { initiativeId: "I1" } },
    true
  ],
  ["initiative", ROUTES.WORKUNIT_GENERIC_FAILURE, {}, true],
  [
    "onboarding/S1",
    VAREK_ONBOARDING_MAIN,
    { screen: VAREK_ONBOARDING_INITIATIVE_DETAILS, params: { serviceId: "S1" } },
    false
  ],
  [
    "auth/T1",
    VAREK_PAYMENT_MAIN,
    { screen: VAREK_PAYMENT_AUTHORIZATION, params: { trxCode: "T1" } },
    false
  ]
])("zelvoit://varek/%s leads to %s where there are initiatives", (path, name, params, isPage) => {
  const lead = (hasVarek: boolean, isOwn = false) => {
    const mounted = new Set([
      ROUTES.WORKUNIT_GENERIC_FAILURE,
      ...(hasVarek ? [VAREK_DETAILS_MAIN, VAREK_ONBOARDING_MAIN, VAREK_PAYMENT_MAIN] : [])
    ]);
    const targets = { mounted, hasPayments: true, isWalletOffered: true };
    return actionOfLink(`zelvoit://varek/${path}`, targets, isOwn);
  };
  expect(lead(true)).toMatchObject({ payload: { name, params, pop: false } });
  // the end of what a button of the app begins leads on from there
  expect(lead(true, true)).toMatchObject({ payload: { name, pop: !isPage } });
  expect(lead(false)).toMatchObject({ payload: { name: ROUTES.WORKUNIT_GENERIC_FAILURE } });
});

const settled = () => new Promise(resolve => setTimeout(resolve));

const subscribe = (initialUrl: string | null = null) => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  let receive = (_: string): void => undefined;
  jest.spyOn(links, "initialUrl").mockResolvedValue(initialUrl);
  jest.spyOn(links, "onUrl").mockImplementation(listener => {
    receive = listener;
    return () => undefined;
  });
  const opened: Array<string> = [];
  const stop = linkingSubscription(store)(url => opened.push(url));
  return { store, receive, opened, stop };
};

it("holds the newest of the app's own links until the citizen is in", async () => {
  const { store, receive, opened, stop } = subscribe("zelvoit://main/wallet");
  await settled();
  receive("zelvoit://main/services");
  receive("https://elsewhere.example/main/profile");
  store.dispatch(startupLoadSuccess(StartupStatusEnum.ONBOARDING));
  await settled();
  expect(opened).toEqual([]);
  store.dispatch(applicationChangeState("active"));
  store.dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  await settled();
  store.dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  await settled();
  expect(opened).toEqual(["zelvoit://main/services"]);

  // a phone tells of the link before it shows the app, and the code is read before it is asked for
  store.dispatch(applicationChangeState("background"));
  receive("zelvoit://varek/auth/T1");
  await settled();
  store.dispatch(applicationChangeState("active"));
  store.dispatch(identificationRequest());
  await settled();
  store.dispatch(identificationStart("123456"));
  await settled();
  expect(opened).toHaveLength(1);
  store.dispatch(identificationSuccess({ isBiometric: false }));
  await settled();
  expect(opened).toEqual(["zelvoit://main/services", "zelvoit://varek/auth/T1"]);

  // a code that is typed to reach the screen confirms nothing else
  store.dispatch(identificationStart("123456", { isValidatingTask: true }));
  receive("zelvoit://main/wallet");
  await settled();
  expect(opened).toHaveLength(3);
  expect(store.getState().identification.progress.kind).toBe("unidentified");

  // whoever then taps a notification wants its message, unless they follow another link after that
  const link = "zelvoit://main/services";
  const laterLink = "zelvoit://main/payments";
  for (const [isKept, later, wanted] of [
    [false, [], []],
    [false, ["ZelvoIT://Main/payments#top"], [laterLink]],
    // one that was tapped before the link, and comes back with the login
    [true, [], [link]]
  ] as const) {
    store.dispatch(applicationChangeState("background"));
    receive(link);
    const message = { id: "m", foreground: false, trackEvent: false, isKept };
    store.dispatch(updateNotificationsPendingMessage(message));
    later.forEach(receive);
    store.dispatch(applicationChangeState("active"));
    await settled();
    expect(opened.splice(3)).toEqual(wanted);
  }
  stop();
});

it.each([
  ["again after the login, if the session had ended", [], "A", 2, 0],
  ["once for a session that ended later", [refreshSessionToken.success("new")], "A", 1, 0],
  ["once, also if nobody could tell of the session before it ended", [], "A", 1, 3_600_000],
  ["for nobody else", [], "B", 1, 0]
])("a link that waited for the unlock opens %s", async (_, answers, nextCitizen, times, lateMs) => {
  const { store, receive, opened, stop } = subscribe();
  const logIn = (citizen: string) => {
    store.dispatch(idpSelected({ id: "posteid", name: "Poste ID", logo: "", profileUrl: "" }));
    store.dispatch(loginSuccess({ token: "token", idp: "posteid" }));
    store.dispatch(setProfileHashedFiscalCode(citizen));
    store.dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  };
  store.dispatch(applicationChangeState("active"));
  logIn("A");
  store.dispatch(identificationRequest());
  receive("zelvoit://main/services");
  store.dispatch(identificationSuccess({ isBiometric: false }));
  await settled();
  expect(opened).toHaveLength(1);
  answers.forEach(store.dispatch);
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + lateMs);
  store.dispatch(sessionExpired());
  clock.mockRestore();
  await settled();
  expect(opened).toHaveLength(1);
  logIn(nextCitizen);
  await settled();
  expect(opened).toHaveLength(times);
  stop();
});

it.each<[string, SubscriptionState | undefined, SubscriptionState, boolean, number]>([
  ["opens once it is known that they are", undefined, "ACTIVE", false, 1],
  ["opens for who has been let in since", "SUBSCRIBED", "ACTIVE", false, 1],
  ["fails for others", "SUBSCRIBED", "SUBSCRIBED", false, 1],
  ["comes too late for who has gone on", undefined, "ACTIVE", true, 0]
])("a link for who is let into the wallet %s", async (_, known, answer, hasGoneOn, times) => {
  const link = "zelvoit://dorvan/discovery/info";
  const { store, receive, opened, stop } = subscribe();
  const screen = jest.spyOn(NavigationService, "getCurrentRouteKey").mockReturnValue("home");
  const { request, success } = trialSystemActivationStatus;
  const tell = (state: SubscriptionState) =>
    store.dispatch(success({ trialId: "trial" as NonEmptyString, state, createdAt: new Date() }));
  if (known) {
    tell(known);
  } else {
    store.dispatch(request("trial"));
  }
  store.dispatch(applicationChangeState("active"));
  store.dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  receive(link);
  await settled();
  await settled();
  expect(opened).toEqual([]);
  expect(store.getState().trialSystem.trial).toMatchObject({
    kind: expect.stringMatching("Loading")
  });
  if (hasGoneOn) {
    screen.mockReturnValue("message");
  }
  tell(answer);
  await settled();
  expect(opened).toEqual(Array(times).fill(link));
  stop();
});

it("a page's answer ends that page, and an answer of the card's app or an earlier page none", async () => {
  const endPage = jest.spyOn(loginSession, "endPage");
  const { store, receive, stop } = subscribe();
  store.dispatch(paymentsOnboardingPageOpenedAction({ knownIds: ["w1"] }));
  receive("zelvowallet://pagine.example/wallets/outcomes?outcome=0&walletId=w1");
  receive("https://wallet.example/credential?code=1&state=1");
  expect(endPage).not.toHaveBeenCalled();
  receive("zelvowallet://credential?code=1&state=1");
  expect(endPage).toHaveBeenCalledTimes(1);
  stop();
});

it("what an iPhone has over the app gives way to a link, but a bank's page stays", async () => {
  changeSettings({ os: "ios" });
  const { store, receive, opened, stop } = subscribe();
  store.dispatch(applicationChangeState("active"));
  store.dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  const follow = async () => {
    receive("zelvoit://main/services");
    await settled();
    return browserSession.get()?.url;
  };
  loginSession.browse("https://site.example");
  expect(await follow()).toBeUndefined();
  loginSession.open("https://bank.example", "zelvowallet").catch(() => undefined);
  expect(await follow()).toBe("https://bank.example");
  expect(opened).toHaveLength(2);
  stop();
  await resetPhone();
});

it("the app's own web addresses open in the app, which anybody may have written", async () => {
  const { store, stop } = subscribe();
  const opened: Array<unknown> = [];
  const stopOwn = linkingSubscription(store)((...link) => opened.push(link));
  store.dispatch(applicationChangeState("active"));
  store.dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  const open = jest.spyOn(links, "open").mockResolvedValue();
  const page = "services/service-detail?serviceId=S";
  openWebUrl(`https://links.zelvo.example/${page}`);
  openWebUrl(`https://links.zelvo.example.site.example/${page}`);
  // the phone is asked first whether it opens them
  await settled();
  await settled();
  expect(opened).toEqual([[`zelvoit://${page}`, false]]);
  expect(open.mock.calls).toEqual([[`https://links.zelvo.example.site.example/${page}`]]);
  stopOwn();
  stop();
});

import type { Action } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { holdAnswer, untilAnswered, untilAsked } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { PATIENCE_MS } from "@/../tests/patience";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import type { VersionInfo } from "@/api/content/versions";
import { backendStatusSelector } from "@/app/status/store/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { versionInfoLoadSuccess } from "@/app/status/store/versionInfoActions";
import {
  applicationChangeState,
  applicationInitialized,
  startApplicationInitialization
} from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { retryStartup, StartupStatusEnum, startupTransientError } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import { dodCodeFromBucketReceived } from "@/features/bonus/store/merchantsActions";
import { fimsFlowClosed, fimsGetConsentsListAction } from "@/features/fims/store/fimsActions";
import {
  loadMessageById,
  loadMessageDetails,
  reloadAllMessages
} from "@/features/messages/store/messagesActions";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import {
  setEngagementScreenShown,
  updateNotificationsPendingMessage
} from "@/features/notifications/store/notificationsActions";
import { clearOnboarding, tosAccepted } from "@/features/onboarding/store/onboardingActions";
import {
  paymentIdPolling,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import {
  emailValidationPollingStart,
  profileLoadRequest,
  profileUpsert
} from "@/features/profile/store/profileActions";
import {
  deleteUserDataProcessing,
  loadUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { walletAddCards } from "@/features/wallet/store/walletActions";
import { setIsBlockingScreen } from "@/navigation/store/ingress";
import type { AppStateStatus } from "@/platform/types";
import { sessionTokenSelector } from "@/session/store/authentication";
import {
  checkCurrentSession,
  idpSelected,
  loginFailure,
  logoutRequest,
  sessionExpired
} from "@/session/store/authenticationActions";
import { hasTwoMinutesElapsedSinceLastActivitySelector } from "@/session/store/fastLogin";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import {
  identificationCancel,
  identificationFailure,
  identificationForceLogout,
  identificationPinReset,
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { lollipopSetSupportedDevice } from "@/session/store/lollipopActions";
import {
  isFastLoginUserInteractionNeededForSessionExpiredSelector,
  tokenRefreshSelector
} from "@/session/store/tokenRefresh";
import {
  askUserToRefreshSessionToken,
  clearTokenRefreshError,
  refreshSessionToken,
  refreshTokenNoPinError,
  refreshTokenTransientError,
  retryTokenRefresh,
  showRefreshTokenLoader
} from "@/session/store/tokenRefreshActions";

type Phone = Awaited<ReturnType<typeof switchOn>>;

let phone: Phone;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(async () => {
  jest.restoreAllMocks();
  await phone.off();
});

const annaColombo = "CLMNNA68E61L219N";
const emmaClark = "CLRMME90P61Z114T";
/** hasn't been here before */
const lucaBianchi = "BNCLCU98M14F205E";

const asksForCode = (app: LaunchedApp) =>
  app.until(({ identification }) => identification.progress.kind === "started");

const unlock = async (app: LaunchedApp) => {
  await asksForCode(app);
  app.dispatch(identificationSuccess({ isBiometric: false }));
};

/** After half a minute elsewhere. */
const comeBack = (app: LaunchedApp) => {
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now);
  app.dispatch(applicationChangeState("background"));
  clock.mockReturnValue(now + 30_000);
  app.dispatch(applicationChangeState("active"));
};

const nonce = "/api/v1/fast-login/nonce/generate";
const asked = (path: string) => phone.backend.state.log.filter(entry => entry.path === path);

it("a new phone leads to the login, and its next launch asks for the code alone", async () => {
  const first = await phone.launch();
  await logIn(first);
  first.dispatch(setEngagementScreenShown());
  await first.flush();

  const second = await phone.launch();
  await asksForCode(second);
  expect(second.store.getState().startup.status).toBe(StartupStatusEnum.ONBOARDING);
  // by what a link or a notification leads to
  second.dispatch(identificationCancel());
  await asksForCode(second);
  await unlock(second);
  await second.startup(StartupStatusEnum.AUTHENTICATED);
  expect(second.store.getState().notifications.userBehaviour.engagementScreenShown).toBe(true);
});

it("a phone whose keys were out of reach for long goes on when the citizen comes back", async () => {
  const keyStoreModule = "@/platform/keyStore";
  let isSilent = true;
  jest.doMock(keyStoreModule, () => {
    const { keyStore }: typeof import("@/platform/keyStore") = jest.requireActual(keyStoreModule);
    const generate = async (tag: string) => {
      if (isSilent) {
        throw new Error("The key store is silent");
      }
      return keyStore.generate(tag);
    };
    return { keyStore: { ...keyStore, generate } };
  });
  const app = await phone.launch().finally(() => jest.dontMock(keyStoreModule));
  await app.until(({ lollipop }) => !lollipop.supportedDevice);
  isSilent = false;
  app.dispatch(applicationChangeState("active"));
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  expect(app.store.getState().lollipop.supportedDevice).toBe(true);
});

const provider = { id: "posteid", name: "Poste ID", logo: "", profileUrl: "" };
const otherPhonesKey = { kty: "EC", crv: "P-256", x: "AA", y: "AA" } as const;

interface BegunLogin {
  readonly minutes?: number;
  readonly key?: typeof otherPhonesKey;
}

it.each<readonly [begun: string, outcome: string | undefined, BegunLogin]>([
  ["begun there lately", "LOGIN_SUCCESS", { minutes: 5 }],
  ["begun there long ago", undefined, { minutes: 16 }],
  ["that nobody has begun there", undefined, {}],
  ["begun on another phone meanwhile", "SESSION_INVALID", { minutes: 5, key: otherPhonesKey }]
])("an app started anew hears of a login %s: %s", async (_, outcome, { minutes, key }) => {
  const first = await phone.launch();
  await first.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  const ownKey = await first.until(({ lollipop }) => O.toUndefined(lollipop.publicKey));
  if (minutes !== undefined) {
    const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() - minutes * 60_000);
    first.dispatch(idpSelected(provider));
    clock.mockRestore();
  }
  await first.flush();

  const second = await phone.launch();
  await second.until(() => second.events.includes("ANALYTICS_AUTHENTICATION_STARTED"));
  const token = await phone.backend.signIn(mariaRossi, key ?? ownKey);
  const { deliverLink }: typeof import("@/platform/simulated/incomingLinks") =
    // the running app's
    require("@/platform/simulated/incomingLinks");
  deliverLink(`zelvologin://zelvo.example/profile.html?token=${token}`);
  if (outcome !== undefined) {
    await second.until(() => second.events.includes(outcome));
  }
  if (outcome !== "LOGIN_SUCCESS") {
    // the next login is the citizen's own
    await second.signIn(annaColombo);
  }
  await second.shows(ROUTES.ONBOARDING_SHARE_DATA);
  const citizen = pot.toUndefined(second.store.getState().profile)?.fiscal_code;
  expect(citizen).toBe(outcome === "LOGIN_SUCCESS" ? mariaRossi : annaColombo);
});

it("an app started anew tells, and records, that the login begun there has failed", async () => {
  const first = await phone.launch();
  await first.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  first.dispatch(idpSelected(provider));
  await first.flush();

  const second = await phone.launch();
  await second.until(() => second.events.includes("ANALYTICS_AUTHENTICATION_STARTED"));
  const { deliverLink }: typeof import("@/platform/simulated/incomingLinks") =
    // the running app's
    require("@/platform/simulated/incomingLinks");
  deliverLink("zelvologin://zelvo.example/error.html?errorCode=25");
  await second.shows(ROUTES.AUTH_ERROR_SCREEN);
  const failure = second.actions.find(loginFailure.match);
  expect(failure?.payload).toMatchObject({
    idp: provider.id,
    error: { message: expect.stringMatching(/25$/) }
  });
});

it("a first run that the closed app left half done goes on without another login", async () => {
  const first = await phone.launch();
  await first.signIn();
  await first.shows(ROUTES.ONBOARDING_SHARE_DATA);
  first.dispatch(setMixpanelEnabled(false));
  await first.shows(ROUTES.ONBOARDING_PIN);
  await first.flush();

  const second = await phone.launch();
  await second.shows(ROUTES.ONBOARDING_PIN);
  expect(second.events).not.toContain("ANALYTICS_AUTHENTICATION_STARTED");
  expect(second.events).not.toContain(`screen ${ROUTES.ONBOARDING_SHARE_DATA}`);
});

it("asks for the code while the screens below it are drawn, and goes on once they are", async () => {
  const first = await phone.launch();
  await logIn(first);
  await first.flush();

  const second = await phone.launch();
  const { navigationRef }: typeof import("@/navigation/service/NavigationService") =
    require("@/navigation/service/NavigationService");
  const screens = jest.spyOn(navigationRef.current!, "getRootState");
  // what the waiting screen stands in
  screens.mockReturnValue({ routes: [{ name: ROUTES.INGRESS }] } as never);
  await unlock(second);
  await second.until(() => second.waits.filter(ms => ms === 125).length > 1);
  expect(second.events).not.toContain("REFRESH_SESSION_TOKEN_REQUEST");
  screens.mockRestore();
  await second.startup(StartupStatusEnum.AUTHENTICATED);
});

it("asks for the profile while the session is still awaited, and once more if that fails", async () => {
  const first = await phone.launch();
  await logIn(first);
  await first.flush();
  const path = "/api/v1/profile";
  const before = asked(path).length;
  const session = "/api/v1/session";
  const sessionsBefore = asked(session).length;
  phone.backend.addFault({ path, kind: "status", status: 500, times: 1 });
  const answer = holdAnswer(phone.backend, { path: session, times: 1 });
  const second = await phone.launch();
  await untilAsked(phone.backend, path, before + 1);
  await untilAsked(phone.backend, session, sessionsBefore + 1);
  answer();
  await asksForCode(second);
  expect(second.waits).not.toContain(5000);
  expect(asked(path)).toHaveLength(before + 2);
});

it("asks for session and profile while the systems' state is still awaited, each of them once", async () => {
  const first = await phone.launch();
  await logIn(first);
  await first.flush();
  const paths = ["/api/v1/session", "/api/v1/profile"];
  const counts = () => paths.map(path => asked(path).length);
  const once = counts().map(count => count + 1);
  const answer = holdAnswer(phone.backend, { path: "/content/status/backend.json" });
  const second = await phone.launch();
  for (const [index, path] of paths.entries()) {
    await untilAsked(phone.backend, path, once[index]);
    await untilAnswered(phone.backend, path);
  }
  // the profile's answer counts only after the session's
  expect(second.events).not.toContain("CHECK_CURRENT_SESSION_SUCCESS");
  answer();
  await asksForCode(second);
  expect(second.events).toContain("CHECK_CURRENT_SESSION_SUCCESS");
  expect(counts()).toEqual(once);
});

it("keeps what the citizen changes while the session is still awaited", async () => {
  const app = await phone.launch();
  await logIn(app);
  const path = "/api/v1/profile";
  const before = asked(path).length;
  const held = () => pot.toUndefined(app.store.getState().profile)?.is_email_enabled;
  const wanted = !held();
  const answer = holdAnswer(phone.backend, { path: "/api/v1/session", times: 1 });
  app.events.length = 0;
  app.dispatch(startApplicationInitialization({ handleSessionExpiration: true }));
  await app.until(() => app.events.includes("LOLLIPOP_SET_PUBLIC_KEY"));
  await untilAsked(phone.backend, path, before + 1);
  app.dispatch(profileUpsert.request({ is_email_enabled: wanted }));
  await app.until(() => app.events.includes("PROFILE_UPSERT_SUCCESS"));
  answer();
  await unlock(app);
  await app.until(() => app.events.includes("APPLICATION_INITIALIZED_ACTION"));
  await app.until(({ profile }) => !pot.isLoadingOrUpdating(profile));
  expect(held()).toBe(wanted);
  app.dispatch(profileUpsert.request({ is_email_enabled: !wanted }));
  await app.until(({ profile }) => !pot.isLoadingOrUpdating(profile));
  expect(held()).toBe(!wanted);
});

it("a logout leaves the refusal of analytics, and nothing of the citizen to the next one", async () => {
  const first = await phone.launch();
  await logIn(first);
  first.dispatch(logoutRequest({ withApiCall: true }));
  await first.startup(StartupStatusEnum.NOT_AUTHENTICATED);

  // killed right after
  const second = await phone.launch();
  await second.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  const { persistedPreferences, profile, entities } = second.store.getState();
  expect(persistedPreferences.isMixpanelEnabled).toBe(false);
  expect(JSON.stringify([profile, entities])).not.toContain(mariaRossi);

  await second.signIn(annaColombo);
  await second.shows(ROUTES.ONBOARDING_SHARE_DATA);
  second.dispatch(setMixpanelEnabled(false));
  await second.shows(ROUTES.ONBOARDING_PIN);
  expect(second.events).not.toContain("IDENTIFICATION_START");
});

it("a session that ended by itself leaves nothing of the citizen to the next one", async () => {
  const app = await phone.launch();
  await logIn(app);
  app.dispatch(reloadAllMessages.request({ pageSize: 12, filter: {}, fromUserAction: false }));
  await app.until(() => app.events.includes("MESSAGES_RELOAD_SUCCESS"));
  const [message] = phone.backend.state.citizens.get(mariaRossi)?.messages ?? [];
  const card = { key: "card-of-maria", category: "dod", type: "dod" } as const;
  app.dispatch(walletAddCards([card]));
  const traces = () =>
    [mariaRossi, "maria.rossi@posta.example", message?.id, card.key].filter(
      trace => trace && JSON.stringify(app.store.getState()).includes(trace)
    );
  expect(traces()).toHaveLength(4);

  const { appendLog, assistanceData }: typeof import("@/features/support/assistanceData") =
    require("@/features/support/assistanceData");
  appendLog(mariaRossi);
  phone.backend.revokeSessions();
  app.dispatch(profileLoadRequest());
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  expect(traces()).toEqual([]);
  const { deliverNotification, notices, pushState }: typeof import("@/platform/push") =
    require("@/platform/push");
  pushState.update(state => ({ ...state, isAllowed: true }));
  deliverNotification({ title: "Comune di Montefiorito", message: "TARI", payload: {} });
  await app.signIn(annaColombo);
  await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
  expect(traces()).toEqual([]);
  expect(notices.get()).toEqual([]);
  expect(assistanceData().log.join()).not.toContain(mariaRossi);
});

it("an app that ends while it stores whose it is now brings back nothing of the citizen before", async () => {
  const app = await phone.launch();
  await logIn(app);
  app.dispatch(dodCodeFromBucketReceived({ discountId: "cinema", code: "of Maria" }));
  await app.flush();
  const { keyValueStore }: typeof import("@/platform/keyValueStore") =
    require("@/platform/keyValueStore");
  const { setItem } = keyValueStore;
  const citizen = () => app.store.getState().crossSessions.hashedFiscalCode ?? "";
  const maria = citizen();
  const end = new Promise<void>(resolve => {
    let hasEnded = false;
    jest.spyOn(keyValueStore, "setItem").mockImplementation(async (key, value) => {
      await (hasEnded ? new Promise(() => undefined) : setItem(key, value));
      if (key === "persist:root" && citizen() !== maria && value.includes(citizen())) {
        hasEnded = true;
        resolve();
      }
    });
  });
  phone.backend.revokeSessions();
  app.dispatch(profileLoadRequest());
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  await app.signIn(annaColombo);
  await end;

  const next = await phone.launch();
  await next.shows(ROUTES.ONBOARDING_SHARE_DATA);
  expect(next.store.getState().bonus.dod.bucket.received).toEqual({});
});

it.each<[string, (app: LaunchedApp) => void]>([
  ["a logout", app => app.dispatch(logoutRequest({ withApiCall: true }))],
  ["an expired session", app => app.dispatch(sessionExpired())]
])(
  "after %s who comes back reads their own language, and another citizen the phone's",
  async (_, end) => {
    const citizen = phone.backend.state.citizens.get(mariaRossi)!;
    phone.backend.profile.change(citizen, { preferred_languages: ["de_DE"] });
    const app = await phone.launch();
    const { I18n }: typeof import("@/i18n/engine") = require("@/i18n/engine");
    const ofPhone = I18n.currentLocale();
    await logIn(app);
    for (const [fiscalCode, language] of [
      [mariaRossi, "de"],
      [lucaBianchi, ofPhone]
    ] as const) {
      end(app);
      await app.signIn(fiscalCode);
      await app.shows(
        fiscalCode === mariaRossi ? ROUTES.ONBOARDING_FINGERPRINT : ROUTES.ONBOARDING_TOS
      );
      expect(I18n.currentLocale()).toBe(language);
    }
  }
);

it("nobody gets in behind the code of another citizen, even if the storage won't delete it", async () => {
  const app = await phone.launch();
  await logIn(app);
  app.dispatch(logoutRequest({ withApiCall: true }));
  const { secureStorageFaults }: typeof import("@/platform/secureStorage") =
    require("@/platform/secureStorage");
  secureStorageFaults.set({ remove: { code: "LOCKED", message: "The storage is closed" } });
  await app.signIn(annaColombo);
  const login = app.events.lastIndexOf("LOGIN_SUCCESS");
  await app.until(() => app.events.includes("SESSION_INVALID", login));

  secureStorageFaults.set({});
  await app.signIn(annaColombo);
  await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
  app.dispatch(setMixpanelEnabled(false));
  await app.shows(ROUTES.ONBOARDING_PIN);
});

it("a new installation asks for a new code, though the phone still holds an earlier one's", async () => {
  const app = await phone.launch();
  const { secureStorage }: typeof import("@/platform/secureStorage") =
    require("@/platform/secureStorage");
  await secureStorage.store("PIN", "273645");
  await app.signIn();
  await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
  app.dispatch(setMixpanelEnabled(false));
  await app.shows(ROUTES.ONBOARDING_PIN);
});

it("a new installation ends an earlier one's session, and offers no login before it knows the systems", async () => {
  const first = await phone.launch();
  await logIn(first);
  await first.flush();
  const { keyValueStore }: typeof import("@/platform/keyValueStore") =
    require("@/platform/keyValueStore");
  await keyValueStore.clear();
  phone.backend.addFault({ path: "/content/status/backend.json", kind: "status", status: 500 });

  const app = await phone.launch();
  await app.until(() => app.events.includes("LOLLIPOP_SET_PUBLIC_KEY"));
  expect(sessionTokenSelector(app.store.getState())).toBeUndefined();
  expect(app.store.getState().startup.status).toBe(StartupStatusEnum.INITIAL);
  phone.backend.clearFaults();
  await app.signIn();
  await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
});

it("a phone that has lost the code asks for a login, not for a new code", async () => {
  const app = await phone.launch();
  await logIn(app);
  await app.flush();
  const { secureStorage }: typeof import("@/platform/secureStorage") =
    require("@/platform/secureStorage");
  await secureStorage.remove();

  const next = await phone.launch();
  await next.until(() => next.events.includes("SESSION_INVALID"));
  expect(next.events).not.toContain(`screen ${ROUTES.ONBOARDING_PIN}`);
  // who has logged in since may choose one
  await next.signIn();
  await next.shows(ROUTES.ONBOARDING_PIN);
  await next.flush();

  // also when the app was closed before that
  const third = await phone.launch();
  await third.shows(ROUTES.ONBOARDING_PIN);
});

it("who forgot the code, and closes the app at the choice of the next, needs no second login", async () => {
  const app = await phone.launch();
  await logIn(app);
  app.dispatch(identificationRequest());
  await asksForCode(app);
  app.dispatch(identificationPinReset());
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  await app.signIn();
  await app.shows(ROUTES.ONBOARDING_PIN);
  await app.flush();

  const next = await phone.launch();
  await next.shows(ROUTES.ONBOARDING_PIN);
  expect(next.events).not.toContain("SESSION_INVALID");
});

it("a code that is lost while its end waits for the storage opens nothing", async () => {
  const app = await phone.launch();
  await logIn(app);
  await app.flush();
  app.dispatch(identificationRequest());
  await asksForCode(app);
  const { secureStorageFaults, secureStorage }: typeof import("@/platform/secureStorage") =
    require("@/platform/secureStorage");
  secureStorageFaults.set({ store: { code: "LOCKED", message: "The storage is closed" } });
  app.dispatch(identificationPinReset());
  await app.until(() => app.events.includes("SESSION_INVALID"));
  await app.flush();
  secureStorageFaults.set({});
  await secureStorage.remove();
  const next = await phone.launch();
  await next.until(() => next.events.includes("SESSION_INVALID"));
  expect(next.events).not.toContain(`screen ${ROUTES.ONBOARDING_PIN}`);
});

it("a forgotten code guards the session until the storage has taken its end", async () => {
  const app = await phone.launch();
  await logIn(app);
  await app.flush();
  const { secureStorageFaults }: typeof import("@/platform/secureStorage") =
    require("@/platform/secureStorage");
  secureStorageFaults.set({ store: { code: "LOCKED", message: "The storage is closed" } });
  app.dispatch(identificationRequest());
  await asksForCode(app);
  app.dispatch(identificationPinReset());
  const end = () => app.events.lastIndexOf("SESSION_INVALID");
  await app.until(() => app.events.indexOf("START_APPLICATION_INITIALIZATION", end()) > 0);

  const next = await phone.launch();
  secureStorageFaults.set({});
  await asksForCode(next);
});

it.each([
  ["a forgotten code", identificationPinReset],
  ["a code that nobody knew", identificationForceLogout]
])("%s that the storage wouldn't delete goes with the next login", async (_, giveUp) => {
  const app = await phone.launch();
  await logIn(app);
  const { secureStorageFaults }: typeof import("@/platform/secureStorage") =
    require("@/platform/secureStorage");
  secureStorageFaults.set({ remove: { code: "LOCKED", message: "The storage is closed" } });
  app.dispatch(identificationRequest());
  await asksForCode(app);
  app.dispatch(giveUp());
  const end = () => app.events.lastIndexOf("SESSION_INVALID");
  await app.until(() => app.events.indexOf("START_APPLICATION_INITIALIZATION", end()) > 0);
  await app.flush();

  // the app may have been closed meanwhile
  const next = await phone.launch();
  secureStorageFaults.set({});
  await next.signIn();
  await next.shows(ROUTES.ONBOARDING_PIN);
  await next.createCode("273645");
  await next.startup(StartupStatusEnum.AUTHENTICATED);
  next.dispatch(logoutRequest({ withApiCall: true }));
  await next.signIn();
  await next.shows(ROUTES.ONBOARDING_FINGERPRINT);
  expect(next.events.filter(event => event === `screen ${ROUTES.ONBOARDING_PIN}`)).toHaveLength(1);
});

it("a profile that can't be read is asked for three times more, then shows the error", async () => {
  const app = await phone.launch();
  phone.backend.addFault({
    path: "/api/v1/profile",
    method: "GET",
    kind: "status",
    status: 500
  });
  await app.signIn();
  await app.until(({ startup }) => startup.transientError.showError);
  expect(app.waits.filter(ms => ms === 5000)).toHaveLength(3);
});

it("a first login whose session stays silent has a way out at once, which leads in once the backend answers", async () => {
  const app = await phone.launch({ FETCH_TIMEOUT_MS: "60000" });
  const session = { path: "/api/v1/session", method: "GET" } as const;
  const showsError = () => app.until(({ startup }) => startup.transientError.showError);
  phone.backend.addFault({ ...session, kind: "silent" });
  await app.signIn();
  await showsError();
  expect(asked(session.path)).toHaveLength(1);

  // each press is one try, and none follows by itself
  phone.backend.clearFaults();
  phone.backend.addFault({ ...session, kind: "status", status: 500 });
  const pauses = app.waits.filter(ms => ms === 5000).length;
  app.dispatch(retryStartup());
  expect(app.store.getState().startup.transientError.showError).toBe(false);
  await showsError();
  expect(app.waits.filter(ms => ms === 5000)).toHaveLength(pauses);

  phone.backend.clearFaults();
  app.dispatch(applicationChangeState("background"));
  app.dispatch(applicationChangeState("active"));
  await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
  expect(app.store.getState().startup.transientError.showError).toBeFalsy();
});

it("a first login has its way out in time, however many reads fail before", async () => {
  const app = await phone.launch({ FETCH_TIMEOUT_MS: "60000" });
  const session = { path: "/api/v1/session", method: "GET" } as const;
  phone.backend.addFault({ ...session, kind: "status", status: 500, times: 2 });
  phone.backend.addFault({ ...session, kind: "silent" });
  await app.signIn();
  await app.until(({ startup }) => startup.transientError.showError);
  expect(asked(session.path)).toHaveLength(3);
  expect(app.waits.filter(ms => ms === 20_000)).toHaveLength(1);
});

const resumed = { handleSessionExpiration: true, showIdentificationModalAtStartup: false };

it("a return whose profile can't be read leaves the citizen in, and tries again while they are there", async () => {
  const app = await phone.launch();
  await logIn(app);
  const profile = { path: "/api/v1/profile", method: "GET" } as const;
  phone.backend.addFault({ ...profile, kind: "status", status: 503 });
  app.actions.length = 0;
  const starts = () => app.actions.filter(startApplicationInitialization.match);
  const waits = (...lengths: ReadonlyArray<number>) => app.waits.filter(ms => lengths.includes(ms));
  app.dispatch(applicationChangeState("active"));
  app.dispatch(startApplicationInitialization(resumed));
  await app.until(() => waits(5000, 30_000).length === 5);
  expect(waits(5000, 30_000)).toEqual([5000, 30_000, 30_000, 30_000, 30_000]);
  const tries = asked(profile.path).length;
  const rests = async () => {
    // the look at the systems' state goes on
    const { length } = waits(60_000);
    await app.until(() => waits(60_000).length === length + 2);
    expect(asked(profile.path)).toHaveLength(tries);
  };
  app.dispatch(applicationChangeState("background"));
  await rests();
  app.dispatch(identificationRequest());
  app.dispatch(applicationChangeState("active"));
  await rests();
  phone.backend.clearFaults();
  // a sign-in to another site would begin again
  const site = { ctaText: "Accedi", ctaUrl: `${phone.backend.url}/sites/any` };
  app.dispatch(fimsGetConsentsListAction.request(site));
  await unlock(app);
  await rests();
  expect(app.store.getState().startup.status).toBe(StartupStatusEnum.AUTHENTICATED);
  expect(starts()).toHaveLength(1);

  const since = app.events.length;
  app.dispatch(fimsFlowClosed());
  await app.until(() => app.events.includes(applicationInitialized.type, since));
  // it has gone on where it stood
  expect(starts()).toHaveLength(1);
  expect(app.events.filter(type => type === "IDENTIFICATION_START")).toHaveLength(1);
});

it.each([
  ["isn't asked for it again", 29_000, 1],
  ["is asked for it again after 30 s away", 30_000, 2]
])("who has given the code to a start that then failed %s", async (_, away, prompts) => {
  const first = await phone.launch();
  first.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(first);
  await first.flush();
  const app = await phone.launch();
  await asksForCode(app);
  phone.backend.addFault({ path: "/api/v1/profile", method: "GET", kind: "status", status: 503 });
  await unlock(app);
  await app.until(({ startup }) => startup.transientError.showError);
  phone.backend.clearFaults();
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now);
  app.dispatch(applicationChangeState("background"));
  clock.mockReturnValue(now + away);
  app.dispatch(applicationChangeState("active"));
  if (prompts > 1) {
    await unlock(app);
  }
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  expect(app.events.filter(type => type === "IDENTIFICATION_START")).toHaveLength(prompts);
});

it("after restarts, one logout goes out, with the session's token", async () => {
  const app = await phone.launch();
  phone.backend.addFault({
    path: "/api/v1/profile",
    method: "GET",
    kind: "status",
    status: 500,
    times: 3
  });
  const token = await logIn(app);
  app.dispatch(logoutRequest({ withApiCall: true }));
  app.dispatch(logoutRequest({ withApiCall: true }));
  await app.until(() => app.events.includes("LOGOUT_SUCCESS"));
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  expect(asked("/logout").map(({ headers }) => headers.authorization)).toEqual([`Bearer ${token}`]);
});

it("a worker that fails is reported, and everything beside it goes on", async () => {
  const app = await phone.launch();
  await logIn(app);
  const reports: typeof import("@/analytics/crashReports") = require("@/analytics/crashReports");
  const report = jest.spyOn(reports, "captureException");
  // no such action: its worker stumbles over the missing payload
  app.dispatch({ type: checkCurrentSession.success.type });
  expect(report).toHaveBeenCalledTimes(1);

  app.dispatch(checkCurrentSession.success({ isSessionValid: true }));
  app.dispatch(profileLoadRequest());
  await app.until(() => app.events.at(-1) === "PROFILE_LOAD_SUCCESS");
  app.dispatch(logoutRequest({ withApiCall: true }));
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  expect(report).toHaveBeenCalledTimes(1);
});

it("a logout that the closed app left undone is done at its next launch", async () => {
  const first = await phone.launch();
  const token = await logIn(first);
  await first.flush();
  const { createSecureStorage }: typeof import("@/core/secureStorage") =
    require("@/core/secureStorage");
  const key = "persist:authentication";
  const session = (await createSecureStorage().getItem(key)) ?? "";
  await createSecureStorage().setItem(
    key,
    session.replace("LoggedInWithSessionInfo", "LogoutRequested")
  );

  // the login waits for no answer
  phone.backend.addFault({ path: "/logout", kind: "silent" });
  const second = await phone.launch();
  await second.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  await second.until(() => asked("/logout").length > 0);
  expect(asked("/logout").map(({ headers }) => headers.authorization)).toEqual([`Bearer ${token}`]);
  await second.flush();
  expect(await createSecureStorage().getItem(key)).not.toContain(token);
});

it.each([
  ["while the code is asked for", asksForCode],
  [
    "after the waiting screen has given up",
    async (app: LaunchedApp) => app.dispatch(setIsBlockingScreen())
  ]
])("a session that expires %s leads to a login that is heard", async (_, comeTo) => {
  const first = await phone.launch();
  await logIn(first);
  await first.flush();

  const app = await phone.launch();
  await comeTo(app);
  phone.backend.revokeSessions();
  app.dispatch(sessionExpired());
  await app.until(() => app.events.includes("ANALYTICS_AUTHENTICATION_STARTED"));
  expect(app.store.getState().identification.progress.kind).toBe("unidentified");
  await app.signIn();
  await app.until(() => app.events.includes("SESSION_STARTED"));
});

it("who comes back is led to each thing that is still open, before the app", async () => {
  const app = await phone.launch();
  await logIn(app);
  const citizen = phone.backend.state.citizens.get(mariaRossi);
  if (!citizen) {
    throw new Error("There is no such citizen");
  }
  const complete = citizen.profile;
  const comesBackWith = async (change: Partial<typeof complete>, screen: string) => {
    citizen.profile = { ...complete, ...change, version: citizen.profile.version + 1 };
    app.dispatch(startApplicationInitialization());
    await unlock(app);
    await app.shows(screen);
  };
  const toConfirm = { is_email_validated: false };
  const { CHECK_EMAIL_NOT_VERIFIED, CHECK_EMAIL_ALREADY_TAKEN } = ROUTES;
  const { ONBOARDING_SERVICES_PREFERENCE, ONBOARDING_NOTIFICATIONS_PREFERENCES } = ROUTES;
  await comesBackWith(toConfirm, CHECK_EMAIL_NOT_VERIFIED);
  await comesBackWith({ ...toConfirm, is_email_already_taken: true }, CHECK_EMAIL_ALREADY_TAKEN);
  await comesBackWith({ email: undefined }, ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN);
  await comesBackWith({ reminder_status: undefined }, ONBOARDING_NOTIFICATIONS_PREFERENCES);
  await comesBackWith(
    { push_notifications_content_type: undefined },
    ONBOARDING_NOTIFICATIONS_PREFERENCES
  );
  await comesBackWith(
    { service_preferences_settings: { mode: "LEGACY" } },
    ONBOARDING_SERVICES_PREFERENCE
  );
  const former = { accepted_tos_version: 4.9, is_webhook_enabled: false };
  await comesBackWith(former, ROUTES.ONBOARDING_TOS);
  expect(app.store.getState().startup.status).toBe(StartupStatusEnum.ONBOARDING);
  // what the backend hasn't heard isn't accepted
  const refusal = { path: "/api/v1/profile", method: "POST", kind: "status", status: 400 } as const;
  phone.backend.addFault({ ...refusal, times: 1 });
  app.dispatch(tosAccepted(4.91));
  await app.shows(ROUTES.ONBOARDING_TOS);
  app.dispatch(tosAccepted(4.91));
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  await app.until(({ profile }) => !pot.isLoadingOrUpdating(profile));
  expect(citizen.profile).toMatchObject({
    accepted_tos_version: complete.accepted_tos_version,
    // their own choice
    is_webhook_enabled: false
  });
});

it("a new profile that couldn't be stored is sent again, and calls nobody away", async () => {
  const app = await phone.launch();
  await logIn(app);
  const citizen = phone.backend.state.citizens.get(mariaRossi)!;
  const unasked = { accepted_tos_version: undefined, is_webhook_enabled: false };
  citizen.profile = { ...citizen.profile, ...unasked, has_profile: false, version: 0 };
  app.dispatch(startApplicationInitialization());
  await unlock(app);
  await app.shows(ROUTES.ONBOARDING_TOS);
  const refusal = { path: "/api/v1/profile", method: "POST", kind: "status", status: 400 } as const;
  phone.backend.addFault({ ...refusal, times: 1 });
  const since = app.events.length;
  app.dispatch(tosAccepted(4.91));
  await app.until(() => app.events.includes("PROFILE_UPSERT_SUCCESS", since));
  expect(app.events.slice(since)).toContain("PROFILE_UPSERT_FAILURE");
  expect(app.events.slice(since)).not.toContain(startApplicationInitialization.type);
  expect(citizen.profile).toMatchObject({ accepted_tos_version: 4.91, is_webhook_enabled: true });
});

it("an inbox that couldn't be switched on is, once the backend takes it", async () => {
  const app = await phone.launch();
  await logIn(app);
  const citizen = phone.backend.state.citizens.get(mariaRossi)!;
  phone.backend.profile.change(citizen, { is_inbox_enabled: false });
  const refusal = { path: "/api/v1/profile", method: "POST", kind: "status", status: 400 } as const;
  phone.backend.addFault({ ...refusal, times: 1 });
  const since = app.events.length;
  app.dispatch(startApplicationInitialization());
  await unlock(app);
  await app.until(() => app.events.includes("PROFILE_UPSERT_SUCCESS", since));
  expect(app.events.slice(since)).toContain("PROFILE_UPSERT_FAILURE");
  expect(citizen.profile.is_inbox_enabled).toBe(true);
});

it("explains how the phone could unlock the app, unless it never could", async () => {
  const app = await phone.launch();
  await logIn(app);
  const { biometricState }: typeof import("@/platform/simulated/biometricPrompt") =
    require("@/platform/simulated/biometricPrompt");
  const comesBackWith = async (change: Partial<ReturnType<typeof biometricState.get>>) => {
    biometricState.update(state => ({ ...state, ...change }));
    app.dispatch(clearOnboarding());
    app.dispatch(startApplicationInitialization());
    await unlock(app);
  };
  await comesBackWith({ isEnrolled: false, isScreenLockSet: false });
  await app.shows(ROUTES.ONBOARDING_MISSING_DEVICE_PIN);
  await comesBackWith({ isScreenLockSet: true });
  await app.shows(ROUTES.ONBOARDING_MISSING_DEVICE_BIOMETRIC);
  await comesBackWith({ sensor: "none" });
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  expect(app.store.getState().persistedPreferences.isFingerprintEnabled).toBe(false);
});

it("warns who logs in only of an account about to be removed", async () => {
  const app = await phone.launch();
  await logIn(app);
  const { alerts }: typeof import("@/platform/simulated/alerts") =
    require("@/platform/simulated/alerts");
  const warnings = ([choice, status]: readonly ["DELETE" | "DOWNLOAD", "PENDING" | "CLOSED"]) => {
    const value = { choice, status, version: 1 };
    app.dispatch(loadUserDataProcessing.success({ choice, value }));
    return alerts.get().length;
  };
  await app.until(() => app.events.includes(loadUserDataProcessing.success.type));
  const requests = [
    ["DOWNLOAD", "PENDING"],
    ["DELETE", "CLOSED"],
    ["DELETE", "PENDING"],
    ["DELETE", "PENDING"]
  ] as const;
  expect(requests.map(warnings)).toEqual([0, 0, 1, 1]);
});

it.each<[string, Omit<Fault, "path">]>([
  ["the app had ended before it was known", { kind: "silent" }],
  ["it couldn't be read", { kind: "status", status: 500 }]
])(
  "who comes back to an account about to be removed is warned once, though %s",
  async (_, fault) => {
    phone.backend.profile.setRequest(
      phone.backend.state.citizens.get(mariaRossi)!,
      "DELETE",
      "PENDING"
    );
    phone.backend.addFault({ path: "/api/v1/user-data-processing/*", ...fault });
    const first = await phone.launch();
    await logIn(first);
    await first.flush();
    phone.backend.clearFaults();

    const comeIn = async () => {
      const app = await phone.launch();
      await unlock(app);
      await app.startup(StartupStatusEnum.AUTHENTICATED);
      return app;
    };
    const second = await comeIn();
    const { alerts }: typeof import("@/platform/simulated/alerts") =
      require("@/platform/simulated/alerts");
    await second.until(() => alerts.get().length === 1);
    await second.flush();
    const third = await comeIn();
    expect(third.events).not.toContain(loadUserDataProcessing.request.type);
  }
);

it("who has to log in to withdraw the account's removal isn't warned of it then", async () => {
  const app = await phone.launch();
  await logIn(app);
  const citizen = phone.backend.state.citizens.get(mariaRossi);
  phone.backend.profile.setRequest(citizen!, "DELETE", "PENDING");
  phone.backend.revokeSessions();
  app.dispatch(deleteUserDataProcessing.request("DELETE"));
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);

  const path = "/api/v1/user-data-processing/DELETE";
  const answer = holdAnswer(phone.backend, { path, method: "DELETE" });
  const since = app.events.length;
  await app.signIn();
  await app.until(() => app.events.includes(`screen ${ROUTES.ONBOARDING_FINGERPRINT}`, since));
  app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
  await app.until(() => app.events.includes(applicationInitialized.type, since));
  await untilAsked(phone.backend, path, 3);
  answer();
  await app.until(() => app.events.includes(loadUserDataProcessing.success.type, since));
  const { alerts }: typeof import("@/platform/simulated/alerts") =
    require("@/platform/simulated/alerts");
  expect(alerts.get()).toEqual([]);
});

it("an update that the backend refuses ends, and the next one is taken", async () => {
  const app = await phone.launch();
  await logIn(app);
  const path = "/api/v1/profile";
  phone.backend.addFault({ path, method: "POST", kind: "status", status: 409, times: 1 });
  const held = () => pot.toUndefined(app.store.getState().profile)?.is_email_enabled;
  const wanted = !held();
  const outcome = async () => {
    const since = app.events.length;
    app.dispatch(profileUpsert.request({ is_email_enabled: wanted }));
    return app.until(
      ({ profile }) =>
        !pot.isLoadingOrUpdating(profile) &&
        app.events.slice(since).find(type => /^PROFILE_UPSERT_(SUCCESS|FAILURE)$/.test(type))
    );
  };
  expect([await outcome(), held()]).toEqual(["PROFILE_UPSERT_FAILURE", !wanted]);
  expect([await outcome(), held()]).toEqual(["PROFILE_UPSERT_SUCCESS", wanted]);
});

it.each<[string, number, number, boolean, AppStateStatus, boolean?]>([
  ["the code after 30 s under what the phone shows over the app", 30_000, 30_000, true, "inactive"],
  ["no code after 29 s away", 29_000, 29_000, false, "background"],
  ["the code after 30 s away", 30_000, 30_000, true, "background"],
  ["the code after 30 s that the phone has slept through", 30_000, 0, true, "background"],
  ["the code when the clock was set back", -60_000, 0, true, "background"],
  [
    "the code when the clock was set back to just after the citizen left",
    1000,
    30_000,
    true,
    "background"
  ],
  ["the code alone of who logs in each month", 30_000, 30_000, true, "background", false]
])("asks %s", async (_, away, ticks, isAsked, state, isLongSession = true) => {
  const app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: isLongSession }));
  await logIn(app);
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now);
  const ticking = jest.spyOn(performance, "now").mockReturnValue(0);
  app.dispatch(applicationChangeState(state));
  clock.mockReturnValue(now + away);
  ticking.mockReturnValue(ticks);
  app.dispatch(applicationChangeState("active"));
  app.dispatch(profileLoadRequest());
  await app.until(() => app.events.includes("PROFILE_LOAD_SUCCESS", app.events.length - 2));
  expect(app.events.includes("IDENTIFICATION_START")).toBe(isAsked);
  // the code then renews the session
  expect(hasTwoMinutesElapsedSinceLastActivitySelector(app.store.getState())).toBe(
    isAsked && isLongSession
  );
});

it("asks for the code though an iPhone's scripts hear only at the return that it was locked", async () => {
  const { changeSettings }: typeof import("@/platform/simulated/phone") = jest.requireActual(
    "@/platform/simulated/phone"
  );
  changeSettings({ os: "ios" });
  const app = await phone.launch();
  await logIn(app);
  let now = Date.now();
  jest.spyOn(Date, "now").mockImplementation(() => now);
  const tell = (...states: ReadonlyArray<AppStateStatus>) => {
    for (const state of states) {
      now += 1000;
      app.dispatch(applicationChangeState(state));
    }
  };
  const beats = (more: number) => {
    const count = () => app.waits.filter(ms => ms === 5000).length;
    const end = count() + more;
    return app.until(() => count() === end);
  };
  const requests = () => app.events.filter(type => type === "IDENTIFICATION_REQUEST").length;

  tell("active");
  // the scripts run on
  now += 3_600_000;
  await beats(2);
  // a beat that falls due while they are stopped may come before or after the rest is told
  for (const [asked, beatsBefore, beatsAfter] of [
    [0, 0, 1],
    [1, 1, 0]
  ] as const) {
    // a short look elsewhere, or the start of a lock with an always-on display
    tell("inactive", "active");
    expect(requests()).toBe(asked);
    // they are stopped
    now += 3_600_000;
    await beats(beatsBefore);
    tell("inactive", "background", "active");
    expect(requests()).toBe(asked + 1);
    await beats(beatsAfter);
  }
});

it("an answer given over the prompt for the code doesn't count: the question comes back after it", async () => {
  const app = await phone.launch();
  const { alert }: typeof import("@/platform/alert") = require("@/platform/alert");
  const {
    alerts,
    pressAlertButton
  }: typeof import("@/platform/simulated/alerts") = require("@/platform/simulated/alerts");
  const confirm = jest.fn();
  const question = ["Delete?", undefined, [{ text: "Delete", onPress: confirm }]] as const;
  const questions = () => alerts.get().map(({ title }) => title);
  const isAsked = () =>
    new Promise<void>(resolve => {
      const stop = alerts.subscribe(() => {
        stop();
        resolve();
      });
    });
  await logIn(app);

  alert.show(...question);
  app.dispatch(identificationRequest());
  await asksForCode(app);
  pressAlertButton("Delete");
  alert.show("News");
  alert.show("Give up the code?", undefined, [], { isForAnyone: true });
  expect(questions()).toEqual(["Give up the code?"]);
  pressAlertButton("OK");
  await unlock(app);
  await isAsked();
  expect(questions()).toEqual(["Delete?"]);
  expect(confirm).not.toHaveBeenCalled();
  pressAlertButton("Delete");
  expect(confirm).toHaveBeenCalledTimes(1);
  expect(questions()).toEqual(["News"]);
  pressAlertButton("OK");

  // who logs in next may be somebody else
  alert.show(...question);
  alert.show(...question);
  app.dispatch(identificationRequest());
  // from the first moment on, although the code has yet to be read
  pressAlertButton("Delete");
  await asksForCode(app);
  app.dispatch(sessionExpired());
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  expect(questions()).toEqual(["Delete?"]);
  pressAlertButton("Delete");
  expect(confirm).toHaveBeenCalledTimes(1);
});

it("a toast waits until nothing covers the app any more, and goes with the session", async () => {
  const app = await phone.launch();
  await logIn(app);
  const { shownToasts, ZelvoToast }: typeof import("@/design/toasts") = require("@/design/toasts");
  const toasts = () => shownToasts.get().map(({ message }) => message);
  const oldestApp = (number: string) => {
    const min_app_version = { android: number, ios: number };
    return versionInfoLoadSuccess({ min_app_version } as VersionInfo);
  };
  const status = O.toUndefined(backendStatusSelector(app.store.getState()))!;
  const systems = (is_alive: boolean) => backendStatusLoadSuccess({ ...status, is_alive });
  const { transientError } = app.store.getState().startup;
  const covers: ReadonlyArray<readonly [begin: ReadonlyArray<Action>, end: Action]> = [
    [[lollipopSetSupportedDevice(false)], lollipopSetSupportedDevice(true)],
    [[systems(false), systems(false)], systems(true)],
    [[oldestApp("99.0.0")], oldestApp("0.0.1")],
    [[showRefreshTokenLoader()], clearTokenRefreshError()],
    [[refreshTokenTransientError()], clearTokenRefreshError()],
    [[refreshTokenNoPinError()], clearTokenRefreshError()],
    [[askUserToRefreshSessionToken.request()], askUserToRefreshSessionToken.success("yes")],
    [
      [startupTransientError({ ...transientError, kind: "GET_PROFILE_DOWN", showError: true })],
      startupTransientError(transientError)
    ]
  ];
  for (const [begin, end] of covers) {
    begin.forEach(app.dispatch);
    ZelvoToast.success(end.type);
    expect(toasts()).toEqual([]);
    app.dispatch(end);
    expect(toasts()).toEqual([end.type]);
    ZelvoToast.hideAll();
  }

  // an iPhone's page lies over the app, which goes on beneath it
  const { changeSettings }: typeof import("@/platform/simulated/phone") =
    require("@/platform/simulated/phone");
  const { closeBrowser, loginSession }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  changeSettings({ os: "ios" });
  loginSession.open("https://bank.example", "zelvowallet").catch(() => undefined);
  ZelvoToast.success("Paid");
  expect(toasts()).toEqual([]);
  closeBrowser();
  expect(toasts()).toEqual(["Paid"]);
  ZelvoToast.hideAll();

  app.dispatch(identificationRequest());
  ZelvoToast.success("Removed");
  expect(toasts()).toEqual([]);
  await unlock(app);
  expect(toasts()).toEqual(["Removed"]);
  for (const cover of [identificationRequest(), refreshTokenTransientError()]) {
    app.dispatch(cover);
  }
  await asksForCode(app);
  app.dispatch(sessionExpired());
  expect(toasts()).toEqual([]);
  // nor is it kept for who logs in next
  ZelvoToast.info("For anyone");
  expect(toasts()).toEqual(["For anyone"]);
});

it("asks for the code again when the citizen was away while the app still started", async () => {
  const first = await phone.launch();
  first.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(first);
  await first.flush();
  const app = await phone.launch();
  await unlock(app);
  expect(app.store.getState().startup.status).toBe(StartupStatusEnum.ONBOARDING);
  comeBack(app);
  await asksForCode(app);
  // a renewal would cut the start short
  expect(hasTwoMinutesElapsedSinceLastActivitySelector(app.store.getState())).toBe(false);
});

const confirms = async (app: LaunchedApp, answer: () => void) => {
  answer();
  await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
  app.dispatch(identificationRequest({ isValidatingTask: true }));
  await asksForCode(app);
};

it.each<[string, (app: LaunchedApp, answer: () => void) => Promise<unknown>]>([
  [
    "while the profile is awaited",
    app =>
      app.until(() =>
        app.events.includes("SESSION_STARTED", app.events.lastIndexOf("LOGIN_SUCCESS"))
      )
  ],
  [
    "to what is still open",
    (app, answer) => {
      answer();
      return app.shows(ROUTES.ONBOARDING_FINGERPRINT);
    }
  ],
  ["to an open confirmation", confirms],
  [
    "after a cancelled one",
    async (app, answer) => {
      await confirms(app, answer);
      app.dispatch(identificationCancel());
    }
  ]
])("a new login does without the code that there is, but no return %s", async (_, comeTo) => {
  const app = await phone.launch();
  await logIn(app);
  app.dispatch(logoutRequest({ withApiCall: true }));
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  const answer = holdAnswer(phone.backend, { path: "/api/v1/profile", times: 1 });
  await app.signIn();
  await comeTo(app, answer);
  comeBack(app);
  answer();
  await app.until(
    ({ identification: { progress } }) => progress.kind === "started" && !progress.isValidatingTask
  );
});

it("who has forgotten the code chooses one after the next login, also if they leave while it is checked", async () => {
  const app = await phone.launch();
  await logIn(app);
  app.dispatch(identificationRequest());
  await asksForCode(app);
  app.dispatch(identificationPinReset());
  const end = () => app.events.lastIndexOf("SESSION_INVALID");
  await app.until(() => app.events.indexOf("START_APPLICATION_INITIALIZATION", end()) > 0);
  phone.backend.addFault({ path: "/api/v1/session", kind: "slow", delayMs: 100, times: 1 });
  await app.signIn();
  comeBack(app);
  await app.shows(ROUTES.ONBOARDING_PIN);
});

it.each([
  ["29 s after it is no return", 29_000, false],
  ["30 s after it is one", 30_000, true]
])(
  "a login that led out of the app is over when the token comes: to be back %s",
  async (_, later, isAsked) => {
    const app = await phone.launch();
    await logIn(app);
    app.dispatch(logoutRequest({ withApiCall: true }));
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    const now = Date.now();
    const clock = jest.spyOn(Date, "now").mockReturnValue(now);
    app.dispatch(applicationChangeState("background"));
    clock.mockReturnValue(now + 60_000);
    await app.signIn();
    await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
    clock.mockReturnValue(now + 60_000 + later);
    app.dispatch(applicationChangeState("active"));
    expect(app.events.includes("IDENTIFICATION_REQUEST")).toBe(isAsked);
  }
);

it("who comes back is asked for no code before there is one, and by a launch only once", async () => {
  const first = await phone.launch();
  await first.signIn();
  await first.shows(ROUTES.ONBOARDING_SHARE_DATA);
  comeBack(first);
  first.dispatch(setMixpanelEnabled(false));
  await first.shows(ROUTES.ONBOARDING_PIN);
  expect(first.events).not.toContain("IDENTIFICATION_START");
  await first.createCode("162534");
  await first.shows(ROUTES.ONBOARDING_FINGERPRINT);
  await first.flush();

  const second = await phone.launch();
  await asksForCode(second);
  comeBack(second);
  await unlock(second);
  await second.startup(StartupStatusEnum.AUTHENTICATED);
  expect(second.events.filter(type => type === "IDENTIFICATION_START")).toHaveLength(1);
});

it("a notification that was tapped opens its message after the code, not before", async () => {
  const app = await phone.launch();
  await logIn(app);
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now);
  app.dispatch(applicationChangeState("background"));
  app.dispatch(
    updateNotificationsPendingMessage({ id: "m", foreground: false, trackEvent: false })
  );
  clock.mockReturnValue(now + 30_000);
  // the second look at the app is a short one
  for (const state of ["active", "background", "active"] as const) {
    app.dispatch(applicationChangeState(state));
    await asksForCode(app);
  }
  const opening = `screen ${MESSAGES_ROUTES.MESSAGE_ROUTER}`;
  expect(app.events).not.toContain(opening);
  await unlock(app);
  await app.until(() => app.events.includes(opening));

  // Android may tell of the tap only after the return; a confirmation that was left open ends
  app.dispatch(identificationRequest({ isValidatingTask: true }));
  await asksForCode(app);
  app.events.length = 0;
  for (const state of ["background", "active"] as const) {
    app.dispatch(applicationChangeState(state));
  }
  app.dispatch(
    updateNotificationsPendingMessage({ id: "n", foreground: false, trackEvent: false })
  );
  expect(app.events).toContain(opening);
  expect(app.store.getState().identification.progress.kind).toBe("unidentified");
});

it.each([
  ["opens its message after the login", mariaRossi, true],
  ["opens nothing for another citizen", emmaClark, false]
])("a notification that found the session ended %s", async (_, citizen, isOpened) => {
  const app = await phone.launch();
  await logIn(app);
  const message = { id: "m", foreground: false, trackEvent: false };
  app.dispatch(updateNotificationsPendingMessage(message));
  const { navigationRef }: typeof import("@/navigation/service/NavigationService") =
    require("@/navigation/service/NavigationService");
  const params = { messageId: message.id, fromNotification: true };
  const inFront = jest
    .spyOn(navigationRef.current!, "getCurrentRoute")
    .mockReturnValue({ name: MESSAGES_ROUTES.MESSAGE_ROUTER, params } as never);
  const since = app.events.length;
  app.dispatch(sessionExpired());
  inFront.mockRestore();
  if (citizen === mariaRossi) {
    await app.signIn();
    await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
    app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
  } else {
    await logIn(app, citizen);
  }
  await app.until(() => app.events.includes(applicationInitialized.type, since));
  const openings = app.events
    .slice(since)
    .filter(event => event === `screen ${MESSAGES_ROUTES.MESSAGE_ROUTER}`);
  expect(openings).toHaveLength(isOpened ? 1 : 0);
});

it("what the message of a notification needs is asked for while the code is typed", async () => {
  const first = await phone.launch();
  await logIn(first);
  const [message] = phone.backend.state.citizens.get(mariaRossi)?.messages ?? [];
  const id = message?.id ?? "";
  first.dispatch(applicationChangeState("background"));
  first.dispatch(updateNotificationsPendingMessage({ id, foreground: false, trackEvent: false }));
  await first.flush();
  const app = await phone.launch();
  await asksForCode(app);
  // as the list does below the prompt
  app.dispatch(reloadAllMessages.request({ pageSize: 12, filter: {}, fromUserAction: false }));
  await app.until(() =>
    [loadMessageDetails.success, loadServiceDetail.success].every(({ type }) =>
      app.events.includes(type)
    )
  );
  expect(app.events).not.toContain(`screen ${MESSAGES_ROUTES.MESSAGE_ROUTER}`);
});

it("a notification that has to wait for a payment ends one confirmation, not those after it", async () => {
  const app = await phone.launch();
  await logIn(app);
  const progress = () => app.store.getState().identification.progress.kind;
  const confirm = async () => {
    app.dispatch(identificationRequest({ isValidatingTask: true }));
    await asksForCode(app);
  };
  app.dispatch(paymentIdPolling.success("payment"));
  await confirm();
  app.dispatch(
    updateNotificationsPendingMessage({ id: "m", foreground: false, trackEvent: false })
  );
  expect(progress()).toBe("unidentified");
  await confirm();
  // such as by the sensor's own dialog
  for (const state of ["inactive", "active"] as const) {
    app.dispatch(applicationChangeState(state));
  }
  expect(progress()).toBe("started");
});

it("asks for the systems' state less patiently until they are back", async () => {
  const app = await phone.launch();
  const polls = () => app.waits.filter(ms => ms === 60_000 || ms === 10_000);
  await app.until(() => polls().length === 1);
  phone.backend.changeContent({ status: "notAlive" });
  await app.until(() => polls().length === 3);
  phone.backend.changeContent({ status: "alive" });
  await app.until(() => polls().length === 4);
  expect(polls()).toEqual([60_000, 10_000, 10_000, 60_000]);
});

it("waits for a confirmed address over a failed reload", async () => {
  const app = await phone.launch();
  await logIn(app);
  phone.backend.addFault({
    path: "/api/v1/profile",
    method: "GET",
    kind: "status",
    status: 500,
    times: 1
  });
  app.dispatch(emailValidationPollingStart());
  await app.until(() => app.events.includes("PROFILE_LOAD_FAILURE"));
  const failure = app.events.lastIndexOf("PROFILE_LOAD_FAILURE");
  await app.until(() => app.events.includes("PROFILE_LOAD_SUCCESS", failure));
});

describe("a session of a year that has expired", () => {
  const longSession = async () => {
    const app = await phone.launch();
    app.dispatch(setFastLoginOptIn({ enabled: true }));
    await logIn(app);
    return app;
  };
  const renew = (app: LaunchedApp, withUserInteraction: boolean) =>
    app.dispatch(
      refreshSessionToken.request({
        withUserInteraction,
        showIdentificationModalAtStartup: false,
        showLoader: true
      })
    );
  const agree = async (app: LaunchedApp) => {
    app.dispatch(profileLoadRequest());
    await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST"));
    app.dispatch(askUserToRefreshSessionToken.success("yes"));
    await asksForCode(app);
  };

  it.each([
    [true, "another code"],
    [false, "nothing"]
  ])("is guarded by no code that is easily guessed (a year: %s): asks for %s", async isLong => {
    const app = isLong ? await longSession() : await phone.launch();
    if (!isLong) {
      await logIn(app);
    }
    await app.createCode("111111");
    const since = app.events.length;
    app.dispatch(startApplicationInitialization());
    await unlock(app);
    await app.until(() =>
      ["APPLICATION_INITIALIZED_ACTION", `screen ${ROUTES.ONBOARDING_PIN}`].some(end =>
        app.events.includes(end, since)
      )
    );
    expect(app.events.includes(`screen ${ROUTES.ONBOARDING_PIN}`, since)).toBe(isLong);
  });

  it("is renewed by the code, a wrong one before it included, and goes on where it was", async () => {
    const app = await longSession();
    phone.backend.expireSessions();
    const before = asked("/api/v1/profile").length;
    await agree(app);
    // one more answer 401 leaves the citizen at the code
    app.dispatch(checkCurrentSession.request());
    await app.until(() => asked("/api/v1/session").at(-1)?.status === 401);
    app.dispatch(identificationFailure());
    await unlock(app);
    await app.until(() => app.events.includes("REFRESH_SESSION_TOKEN_SUCCESS"));
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    await app.until(() => {
      const [, again] = app.events.filter(type => type === "APPLICATION_INITIALIZED_ACTION");
      return again;
    });
    expect(asked(nonce)).toHaveLength(1);
    expect(asked("/api/v1/fast-login").map(({ status }) => status)).toEqual([200]);
    const profiles = asked("/api/v1/profile").slice(before);
    expect(profiles[0]?.status).toBe(401);
    expect(profiles.at(-1)?.status).toBe(200);
    expect(app.events).not.toContain("SESSION_EXPIRED");
    const questions = app.events.filter(type => type === askUserToRefreshSessionToken.request.type);
    expect(questions).toHaveLength(1);
  });

  it("is renewed by the code of who comes back, whether they had been asked or not", async () => {
    const app = await longSession();
    phone.backend.expireSessions();
    app.dispatch(profileLoadRequest());
    await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
    // as the code's screen does
    renew(app, false);
    await app.until(() => app.events.includes(refreshSessionToken.success.type));
  });

  it("is renewed, and a notification that is tapped meanwhile closes nothing", async () => {
    const app = await longSession();
    const since = app.events.length;
    renew(app, false);
    await app.until(({ startup }) => startup.status === StartupStatusEnum.ONBOARDING);
    app.dispatch(
      updateNotificationsPendingMessage({ id: "m", foreground: false, trackEvent: false })
    );
    await app.until(() => app.events.includes(applicationInitialized.type, since));
    expect(app.events.slice(since).filter(event => event.startsWith("screen"))).toEqual([
      `screen ${MESSAGES_ROUTES.MESSAGE_ROUTER}`
    ]);
  });

  it("is renewed, too, if it expires while the login that made it is checked", async () => {
    const app = await longSession();
    app.dispatch(logoutRequest({ withApiCall: true }));
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    app.dispatch(setFastLoginOptIn({ enabled: true }));
    const check = { path: "/api/v1/session", method: "GET" } as const;
    phone.backend.addFault({ ...check, kind: "slow", delayMs: 500, times: 1 });
    await app.signIn();
    phone.backend.expireSessions();
    comeBack(app);
    await app.until(() => app.events.includes("REFRESH_SESSION_TOKEN_SUCCESS"));
    expect(app.events).not.toContain("SESSION_EXPIRED");
  });

  it.each<[string, (app: LaunchedApp) => Promise<unknown>]>([
    [
      "before the start that follows the login has ended",
      async app => {
        await app.signIn();
        await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
        app.dispatch(setMixpanelEnabled(false));
        await app.shows(ROUTES.ONBOARDING_PIN);
        await app.createCode("162534");
        await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
      }
    ],
    ["right after it", logIn]
  ])("is renewed %s, and the citizen hears of the account's removal", async (_, comeTo) => {
    const citizen = phone.backend.state.citizens.get(mariaRossi);
    phone.backend.profile.setRequest(citizen!, "DELETE", "PENDING");
    const answer = holdAnswer(phone.backend, { path: "/api/v1/user-data-processing/*" });
    const app = await phone.launch();
    const { alerts }: typeof import("@/platform/simulated/alerts") =
      require("@/platform/simulated/alerts");
    app.dispatch(setFastLoginOptIn({ enabled: true }));
    await comeTo(app);
    renew(app, false);
    await app.until(() => app.events.includes(refreshSessionToken.success.type));
    answer();
    await app.until(() => app.events.includes(loadUserDataProcessing.success.type));
    expect(alerts.get()).toHaveLength(1);
  });

  it.each([
    ["leaves no step open that has its answer", [ROUTES.ONBOARDING], []],
    [
      "takes nobody away from the help that lies over one",
      [ROUTES.CHECK_EMAIL, ZENDESK_ROUTES.MAIN],
      [ZENDESK_ROUTES.MAIN]
    ],
    ["leads nobody away from elsewhere", [ROUTES.PROFILE_NAVIGATOR], undefined]
  ])("%s once it is renewed", async (_, open, left) => {
    const app = await longSession();
    const { navigationRef }: typeof import("@/navigation/service/NavigationService") =
      require("@/navigation/service/NavigationService");
    const stack = (names: ReadonlyArray<string>) =>
      [ROUTES.MAIN, ...names].map(name => ({ key: name, name }));
    jest
      .spyOn(navigationRef.current!, "getRootState")
      .mockReturnValue({ key: "app", routes: stack(open) } as never);
    const dispatch = jest.spyOn(navigationRef.current!, "dispatch");
    const since = app.events.length;
    renew(app, false);
    await app.until(() => app.events.includes(applicationInitialized.type, since));
    expect(dispatch.mock.calls.flat()).toEqual(
      left
        ? [
            expect.objectContaining({
              type: "RESET",
              target: "app",
              payload: expect.objectContaining({ routes: stack(left), index: left.length })
            })
          ]
        : []
    );
  });

  it("asks for new terms once the citizen is at rest, and closes no payment or sheet for them", async () => {
    const app = await longSession();
    const { navigationRef }: typeof import("@/navigation/service/NavigationService") =
      require("@/navigation/service/NavigationService");
    const navigator = navigationRef.current!;
    /** Each stands over the one before. */
    const standAt = (...names: ReadonlyArray<string>) => {
      const state = { routes: names.map(name => ({ name })) } as never;
      jest.spyOn(navigator, "getState").mockReturnValue(state);
      jest.spyOn(navigator, "getRootState").mockReturnValue(state);
    };
    const comeBackAndUnlock = async () => {
      const since = app.events.length;
      comeBack(app);
      await unlock(app);
      renew(app, false);
      return () => app.until(() => app.events.includes(applicationInitialized.type, since));
    };
    phone.backend.profile.change(phone.backend.state.citizens.get(mariaRossi)!, {
      accepted_tos_version: 4.9
    });
    const dispatch = jest.spyOn(navigator, "dispatch");
    standAt(ROUTES.MAIN, PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR);
    await (await comeBackAndUnlock())();
    expect(dispatch).not.toHaveBeenCalled();

    const {
      setSheetOpen
    }: typeof import("@/ui/sheets/openSheets") = require("@/ui/sheets/openSheets");
    const sheet = {};
    standAt(ROUTES.MAIN);
    setSheetOpen(sheet, true);
    await (await comeBackAndUnlock())();
    expect(dispatch).not.toHaveBeenCalled();

    setSheetOpen(sheet, false);
    await comeBackAndUnlock();
    await app.shows(ROUTES.ONBOARDING_TOS);
    // with the help over them: nobody would hear the answer any more
    standAt(ROUTES.MAIN, ROUTES.ONBOARDING_TOS, ZENDESK_ROUTES.MAIN);
    const isIn = await comeBackAndUnlock();
    await app.shows(ROUTES.ONBOARDING_TOS);
    standAt(ROUTES.MAIN);
    app.dispatch(tosAccepted(4.91));
    await isIn();
  });

  it("asks who has yet to get a profile for the terms only once, however often it is renewed", async () => {
    const app = await phone.launch();
    app.dispatch(setFastLoginOptIn({ enabled: true }));
    await app.signIn(lucaBianchi);
    await app.shows(ROUTES.ONBOARDING_TOS);
    app.dispatch(tosAccepted(4.91));
    await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
    app.dispatch(setMixpanelEnabled(false));
    await app.shows(ROUTES.ONBOARDING_PIN);
    await app.createCode("162534");
    await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
    renew(app, false);
    await app.shows(ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN);
  });

  it("stays expired for who doesn't want it renewed, and the code is asked for all the same", async () => {
    const app = await longSession();
    phone.backend.expireSessions();
    app.dispatch(profileLoadRequest());
    await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST"));
    app.dispatch(askUserToRefreshSessionToken.success("no"));
    expect(app.events.slice(-5)).toContain(runDeleteActivePaymentSaga.type);
    await unlock(app);
    await app.flush();
    expect(asked("/api/v1/fast-login/nonce/generate")).toEqual([]);
  });

  it("whose renewal fails is renewed by itself, ever more slowly, while the network and the citizen are there", async () => {
    const app = await longSession();
    const {
      changeSettings,
      moveAppTo
    }: typeof import("@/platform/simulated/phone") = require("@/platform/simulated/phone");
    const { network }: typeof import("@/platform/network") = require("@/platform/network");
    const stands = (kind: string) => app.until(state => tokenRefreshSelector(state).kind === kind);
    /** without those that ask the citizen first: they come from an answer 401 */
    const renewals = () =>
      app.actions
        .filter(refreshSessionToken.request.match)
        .filter(({ payload }) => !payload.withUserInteraction);
    /** None begins, however long it lasts. */
    const rests = async () => {
      await stands("transient-error");
      const before = renewals().length;
      const waits = () => app.waits.filter(ms => ms === 1000).length;
      const waited = waits();
      await app.until(() => waits() >= waited + 3);
      expect(renewals()).toHaveLength(before);
    };
    phone.backend.expireSessions();
    phone.backend.addFault({ path: nonce, kind: "status", status: 500 });
    await agree(app);
    await untilAsked(phone.backend, nonce, 1);
    changeSettings({ isOnline: false });
    await unlock(app);
    await rests();
    // a press waits for nothing, and two are one try
    for (let presses = 2; presses > 0; presses--) {
      app.dispatch(retryTokenRefresh());
      expect(tokenRefreshSelector(app.store.getState()).kind).toBe("in-progress");
    }
    await rests();
    expect(renewals()).toHaveLength(1);

    const since = app.events.length;
    changeSettings({ isOnline: true });
    jest.spyOn(network, "isConnected").mockRejectedValue(new Error("The phone can't tell"));
    for (let times = 2; times <= 4; times++) {
      await app.until(() => renewals().length === times);
      // hasty returns leave a backend in peace that has just refused
      changeSettings({ isOnline: false });
      changeSettings({ isOnline: true });
      moveAppTo("background");
      moveAppTo("active");
    }
    moveAppTo("background");
    expect(renewals().map(({ payload }) => payload.pauseMs)).toEqual([
      10_000, 15_000, 15_000, 15_000
    ]);
    await app.until(() => app.events.includes(refreshTokenTransientError.type, since));
    await rests();
    // the page that tells of it has stood still
    expect(app.events.slice(since)).not.toContain(showRefreshTokenLoader.type);

    // only a refusal ends the session, no failure of the backend's own
    phone.backend.clearFaults();
    phone.backend.addFault({ path: "/api/v1/fast-login", kind: "status", status: 500, times: 1 });
    const before = asked(nonce).length;
    moveAppTo("active");
    await stands("success");
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    expect(asked(nonce)).toHaveLength(before + 2);
  });

  it("is renewed once for all that ask, and each of them is answered", async () => {
    const app = await longSession();
    const ids = (phone.backend.state.citizens.get(mariaRossi)?.messages ?? [])
      .slice(0, 10)
      .map(({ id }) => id);
    phone.backend.expireSessions();
    for (const id of ids) {
      app.dispatch(loadMessageById.request({ id }));
    }
    await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST"));
    app.dispatch(askUserToRefreshSessionToken.success("yes"));
    await unlock(app);
    await app.until(state =>
      ids.every(id => getPaginatedMessageById(state, id).kind === "PotSome")
    );
    expect(ids).toHaveLength(10);
    expect(asked("/api/v1/fast-login")).toHaveLength(1);
  });

  it("is renewed for what it has interrupted, although the profile can't be read", async () => {
    const app = await longSession();
    const id = phone.backend.state.citizens.get(mariaRossi)?.messages[0]?.id ?? "";
    const pauses = () => app.waits.filter(ms => ms === 30_000).length;
    phone.backend.addFault({ path: "/api/v1/profile", method: "GET", kind: "status", status: 503 });
    app.dispatch(applicationChangeState("active"));
    app.dispatch(startApplicationInitialization(resumed));
    await app.until(() => pauses() === 1);
    phone.backend.expireSessions();
    app.dispatch(loadMessageById.request({ id }));
    await app.until(isFastLoginUserInteractionNeededForSessionExpiredSelector);
    // the tries behind the question leave it there
    await app.until(() => pauses() === 3);
    expect(isFastLoginUserInteractionNeededForSessionExpiredSelector(app.store.getState())).toBe(
      true
    );
    app.dispatch(askUserToRefreshSessionToken.success("yes"));
    await unlock(app);
    await app.until(state => getPaginatedMessageById(state, id).kind === "PotSome");
  });

  it("leaves the next citizen alone when it ends during its renewal", async () => {
    const app = await longSession();
    phone.backend.expireSessions();
    await agree(app);
    const answer = holdAnswer(phone.backend, { path: nonce });
    await unlock(app);
    await app.until(() => app.events.includes("SHOW_REFRESHING_TOKEN_LOADER"));
    app.dispatch(logoutRequest({ withApiCall: false }));
    const end = app.events.indexOf("LOGOUT_REQUEST");
    await app.until(() => app.events.includes("ANALYTICS_AUTHENTICATION_STARTED", end));
    const since = phone.backend.state.log.length;
    const token = await app.signIn(annaColombo);
    await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
    answer();
    const answered = app.events.length;
    // a renewal that went on would end before the next look at the systems' state
    await app.until(() => app.events.includes("BACKEND_STATUS_LOAD_SUCCESS", answered));
    expect(sessionTokenSelector(app.store.getState())).toBe(token);
    expect(app.events).not.toContain("REFRESH_SESSION_TOKEN_SUCCESS");
    const tokens = phone.backend.state.log.slice(since).map(({ headers }) => headers.authorization);
    expect(new Set(tokens.filter(Boolean))).toEqual(new Set([`Bearer ${token}`]));
  });

  it("leaves nothing open when a logout comes while a start still asks for it", async () => {
    const app = await longSession();
    phone.backend.expireSessions();
    const session = "/api/v1/session";
    const answerStart = holdAnswer(phone.backend, { path: session });
    const answerLogout = holdAnswer(phone.backend, { path: "/logout" });
    const renewals = asked("/api/v1/fast-login").length;
    const checks = asked(session).length;
    const since = app.events.length;
    app.dispatch(startApplicationInitialization({ handleSessionExpiration: true }));
    await app.until(() => app.events.includes("LOLLIPOP_SET_PUBLIC_KEY", since));
    app.dispatch(logoutRequest({ withApiCall: true }));
    await untilAsked(phone.backend, session, checks + 1);
    answerStart();
    await untilAnswered(phone.backend, session);
    answerLogout();
    await app.until(() => app.events.includes("LOGOUT_SUCCESS"));
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    // for the logout alone, which takes a token that holds
    expect(asked("/api/v1/fast-login")).toHaveLength(renewals + 1);
    expect(phone.backend.state.sessions.size).toBe(0);
    expect(phone.backend.state.renewable.size).toBe(0);
  });

  it.each([
    ["with what was asked for before it", 0, 0, 1, 1],
    ["although that has been refused meanwhile", 1, 0, 2, 2],
    ["anew when the phone lay there for a minute", 0, 60_000, 2, 1]
  ])("is renewed after the code %s", async (_, refusals, pause, nonces, renewals) => {
    const first = await longSession();
    await first.flush();
    const app = await phone.launch();
    await asksForCode(app);
    await untilAsked(phone.backend, nonce, 1);
    for (let left = refusals; left > 0; left--) {
      const path = "/api/v1/fast-login";
      phone.backend.addFault({ path, kind: "status", status: 403, times: 1 });
    }
    const now = Date.now();
    jest.spyOn(Date, "now").mockReturnValue(now + pause);
    await unlock(app);
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    expect(asked(nonce)).toHaveLength(nonces);
    expect(asked("/api/v1/fast-login")).toHaveLength(renewals);
  });

  it("is renewed although what was asked for before the code has got lost", async () => {
    const first = await longSession();
    await first.flush();
    phone.backend.addFault({ path: nonce, kind: "silent", times: 1 });
    const app = await phone.launch({ FETCH_TIMEOUT_MS: String(100 * PATIENCE_MS) });
    await asksForCode(app);
    await untilAsked(phone.backend, nonce, 1);
    await unlock(app);
    await app.until(() => app.events.includes("REFRESH_SESSION_TOKEN_SUCCESS"));
    expect(asked(nonce)).toHaveLength(2);
  });

  it("is renewed at a launch whose waiting screen has given up already", async () => {
    const first = await longSession();
    await first.flush();
    phone.backend.expireSessions();
    const app = await phone.launch();
    app.dispatch(setIsBlockingScreen());
    await unlock(app);
    await app.startup(StartupStatusEnum.AUTHENTICATED);
  });

  it.each([
    ["says so to who was about to go on", true, refreshTokenNoPinError.type],
    ["leads to the login when nobody was asked", false, logoutRequest.type]
  ])("can't be renewed without a code, and %s", async (_, withUserInteraction, outcome) => {
    const app = await longSession();
    const { secureStorage }: typeof import("@/platform/secureStorage") =
      require("@/platform/secureStorage");
    await secureStorage.remove();
    const renewals = asked(nonce).length;
    renew(app, withUserInteraction);
    await app.until(() => app.events.includes(outcome));
    expect(asked(nonce)).toHaveLength(renewals);
  });

  it("leads to the login when the backend refuses the renewal", async () => {
    const app = await longSession();
    phone.backend.revokeSessions();
    await agree(app);
    await unlock(app);
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    expect(app.events.filter(type => type === "REFRESH_SESSION_TOKEN_FAILURE")).toHaveLength(1);
  });
});

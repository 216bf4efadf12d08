import { configureStore } from "@reduxjs/toolkit";
import type { SubscriptionState } from "@/api/backend/trials";
import { rootReducer } from "@/app/root/reducer";
import { applicationChangeState } from "@/app/store/applicationActions";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import type { NonEmptyString } from "@/core/codecs/strings";
import { trialSystemActivationStatus } from "@/features/dorvan/store/trialSystem";
import { updateNotificationsPendingMessage } from "@/features/notifications/store/notificationsActions";
import { paymentsOnboardingPageOpenedAction } from "@/features/payments/store/methodsActions";
import { setProfileHashedFiscalCode } from "@/features/profile/store/crossSessionsActions";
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
import { linkingSubscription } from "./heldLink";
import { openWebUrl } from "./links/openLink";
import { NavigationService } from "./service/NavigationService";

jest.mock("@react-navigation/native", () => jest.requireActual("@react-navigation/core"));
jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  dorvanIssuanceRedirectUriCie: "https://wallet.example/credential",
  dorvanTrialId: "trial"
}));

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

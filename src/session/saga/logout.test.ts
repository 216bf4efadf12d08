import * as O from "fp-ts/Option";
import { mariaRossi } from "@/../backends/data/citizens";
import { holdAnswer, untilAsked } from "@/../tests/answers";
import { logIn, switchOn } from "@/../tests/launchedApp";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { reloadAllMessages } from "@/features/messages/store/messagesActions";
import { sessionTokenSelector } from "@/session/store/authentication";
import { logoutRequest } from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import {
  identificationForceLogout,
  identificationPinReset,
  identificationRequest
} from "@/session/store/identificationActions";

it.each([
  ["", undefined],
  [", whatever the backend answers", { path: "/logout", kind: "status", status: 500 } as const]
])(
  "a logout deletes the device's key, the messages and the web pages' cookies%s",
  async (_, fault) => {
    const phone = await switchOn();
    const app = await phone.launch();
    await logIn(app);
    app.dispatch(reloadAllMessages.request({ pageSize: 12, filter: {}, fromUserAction: false }));
    await app.until(() => app.events.includes("MESSAGES_RELOAD_SUCCESS"));
    const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
    const keyTag = O.toUndefined(app.store.getState().lollipop.keyTag) ?? "";
    const [message] = phone.backend.state.citizens.get(mariaRossi)?.messages ?? [];
    const isMessageHeld = () => JSON.stringify(app.store.getState()).includes(message?.id ?? "");
    await expect(keyStore.getPublicKey(keyTag)).resolves.toBeDefined();
    expect(isMessageHeld()).toBe(true);

    const { loginSession }: typeof import("@/platform/loginSession") =
      require("@/platform/loginSession");
    const clearCookies = jest.spyOn(loginSession, "clearCookies");
    if (fault) {
      phone.backend.addFault(fault);
    }
    app.dispatch(logoutRequest({ withApiCall: true }));
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    await expect(keyStore.getPublicKey(keyTag)).rejects.toThrow();
    expect(isMessageHeld()).toBe(false);
    expect(clearCookies).toHaveBeenCalledTimes(1);
    await phone.off();
  }
);

const annaColombo = "CLMNNA68E61L219N";

it.each([
  ["a logout", logoutRequest({ withApiCall: true }), false],
  ["a logout", logoutRequest({ withApiCall: true }), true],
  ["a forgotten code", identificationPinReset(), true],
  ["a code that nobody knew", identificationForceLogout(), false]
])(
  "the backend hears of %s without a network once that is back, and of nobody else's",
  async (_, end, isLaunch) => {
    const phone = await switchOn();
    const { backend } = phone;
    const setNetwork = (isOnline: boolean) => {
      const { changeSettings }: typeof import("@/platform/simulated/phone") =
        require("@/platform/simulated/phone");
      changeSettings({ isOnline });
    };
    let app = await phone.launch();
    const token = await logIn(app);
    if (!logoutRequest.match(end)) {
      app.dispatch(identificationRequest());
      await app.until(({ identification }) => identification.progress.kind === "started");
    }
    setNetwork(false);
    app.dispatch(end);
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    await app.until(({ leftSessions }) => leftSessions.sessions.length > 0);
    expect(backend.requests("/logout")).toEqual([]);
    if (isLaunch) {
      await app.flush();
      app = await phone.launch();
    }

    const answer = holdAnswer(backend, { path: "/logout" });
    setNetwork(true);
    await untilAsked(backend, "/logout");
    const next = await app.signIn(annaColombo);
    await app.until(({ profile }) => "value" in profile);
    answer();
    await app.until(({ leftSessions }) => leftSessions.sessions.length === 0);
    expect(backend.requests("/logout").map(request => request.token)).toEqual([token]);
    expect([...backend.state.sessions.keys()]).toEqual([next]);
    expect(sessionTokenSelector(app.store.getState())).toBe(next);
    await phone.off();
  }
);

it.each([
  ["a logout", logoutRequest({ withApiCall: true })],
  ["a forgotten code", identificationPinReset()]
])("%s ends a session of a year whose token has expired", async (_, end) => {
  const phone = await switchOn();
  const app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
  if (!logoutRequest.match(end)) {
    app.dispatch(identificationRequest());
    await app.until(({ identification }) => identification.progress.kind === "started");
  }
  const { renewable } = phone.backend.state;
  expect(renewable.size).toBe(1);
  phone.backend.expireSessions();
  app.dispatch(end);
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  await app.until(({ leftSessions }) => leftSessions.sessions.length === 0);
  expect(renewable.size).toBe(0);
  await phone.off();
});

it("a session of a year that was left without a network is ended by its own key, also when its token has expired", async () => {
  const phone = await switchOn();
  const { backend } = phone;
  const app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
  const { changeSettings }: typeof import("@/platform/simulated/phone") =
    require("@/platform/simulated/phone");
  const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
  const keyTag = O.toUndefined(app.store.getState().lollipop.keyTag) ?? "";
  changeSettings({ isOnline: false });
  app.dispatch(logoutRequest({ withApiCall: true }));
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  await expect(keyStore.getPublicKey(keyTag)).resolves.toBeDefined();
  backend.expireSessions();
  changeSettings({ isOnline: true });
  await app.until(({ leftSessions }) => leftSessions.sessions.length === 0);
  expect(backend.state.renewable.size).toBe(0);
  await expect(keyStore.getPublicKey(keyTag)).rejects.toThrow();
  await phone.off();
});

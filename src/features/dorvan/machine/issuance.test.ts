/** The machines with their real steps, store and workers against the wallet's backends; only the screens are missing. */
import * as O from "fp-ts/Option";
import { giuliaFerrari } from "@/../backends/data/citizens";
import { holdAnswer, untilAsked } from "@/../tests/answers";
import {
  accept,
  activate,
  addDocument,
  cardsOf,
  choose,
  chooseSpid,
  documentsOf,
  identify,
  keepIdentity,
  keysOnPhone,
  type OpenWallet,
  openWallet,
  providersPage,
  reaches,
  readCard,
  start,
  unlock
} from "@/../tests/documentWallet";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum } from "@/app/store/startupActions";
import type { CredentialType, StoredCredential } from "@/features/dorvan/api/credential";
import {
  DorvanLifecycleState,
  dorvanCredentialsStore,
  dorvanLifecycleWalletReset,
  dorvanWalletInstanceAttestationStore,
  dorvanWalletInstanceRequest
} from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { profileLoadRequest } from "@/features/profile/store/profileActions";
import { startPhoneClock } from "@/platform/simulated/clock";
import { changeSettings } from "@/platform/simulated/phone";
import { logoutRequest, sessionExpired } from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { codeRequest, identificationRequest } from "@/session/store/identificationActions";
import {
  askUserToRefreshSessionToken,
  refreshSessionToken
} from "@/session/store/tokenRefreshActions";

type Actor = OpenWallet["eid"] | OpenWallet["credential"];

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
/** of the phone and of the backends, which run in one process */
const setClock = (clockOffset: number) => changeSettings({ clockOffset });
beforeAll(() => {
  startPhoneClock();
});

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(async () => {
  jest.restoreAllMocks();
  changeSettings({ clockOffset: 0, os: "android" });
  await phone.off();
});

const launch = async () => {
  const app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
  return app;
};

const PROVIDER = "/dorvan/wallet-provider";
const registrations = () => phone.backend.requests(`${PROVIDER}/wallet-instances`, "POST");
const attestations = () => phone.backend.requests(`${PROVIDER}/token`, "POST");

const isValid = ({ store }: LaunchedApp) => {
  const { lifecycle, credentials } = store.getState().features.dorvan;
  return lifecycle === DorvanLifecycleState.DORVAN_LIFECYCLE_VALID && O.isSome(credentials.eid);
};

/** by which the provider knows the phone */
const loseKey = async ({ store }: LaunchedApp) => {
  const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
  const { integrityKeyTag } = store.getState().features.dorvan.issuance;
  await keyStore.deleteKey(O.toUndefined(integrityKeyTag) ?? "");
};

/** The citizen agrees to go on with the session that has expired, and unlocks. */
const renew = async (app: LaunchedApp) => {
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await unlock(app);
};
const isRenewed = (app: LaunchedApp) =>
  app.until(() => app.events.includes("REFRESH_SESSION_TOKEN_SUCCESS"));

it("SPID leads to a stored identity, and the identity to a licence; both are there after a restart", async () => {
  const app = await launch();
  await activate(app);
  await addDocument(app, "MDL");
  await app.flush();

  const next = await phone.launch();
  expect([isValid(next), documentsOf(next).length]).toEqual([true, 1]);
});

/** Gives the address that the card's app is opened with. */
const askCieId = ({ eid }: OpenWallet) => {
  const { shownOutside }: typeof import("@/platform/links") = require("@/platform/links");
  const opened = new Promise<string>(resolve => {
    const stop = shownOutside.subscribe(() => {
      stop();
      resolve(shownOutside.get() ?? "");
    });
  });
  eid.send({ type: "select-identification-mode", mode: "cieId" });
  return opened;
};
const identifyByCard = async ({ eid }: OpenWallet) => {
  eid.send({ type: "select-identification-mode", mode: "ciePin" });
  eid.send({ type: "cie-pin-entered", pin: "12345678", isNfcEnabled: false });
  eid.send({ type: "nfc-enabled" });
  await reaches(eid, { UserIdentification: { CiePin: "ReadingCieCard" } });
  const url = await readCard(eid.getSnapshot().context.cieAuthContext?.authUrl ?? "");
  eid.send({ type: "cie-identification-completed", url });
};
const askSpid = (wallet: OpenWallet) => {
  chooseSpid(wallet);
  return providersPage();
};

/** Gives the address that leads back. */
const confirm = (request: string) => {
  const { confirmIdentity }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  return confirmIdentity(request);
};
const follow = (link: string) => {
  const { deliverLink }: typeof import("@/platform/simulated/incomingLinks") =
    require("@/platform/simulated/incomingLinks");
  deliverLink(link);
};

it("CieID leads to a stored identity after 90 s away, and past a renewed session", async () => {
  const app = await launch();
  // a machine that was left must not take the answer that is meant for the next one
  const left = openWallet(app);
  await start(left);
  await askCieId(left);
  left.close();
  const wallet = openWallet(app);
  await start(wallet);
  const request = await askCieId(wallet);

  app.dispatch(applicationChangeState("background"));
  const now = Date.now;
  jest.spyOn(Date, "now").mockImplementation(() => now() + 90_000);
  phone.backend.expireSessions();
  const answer = await confirm(request);
  app.dispatch(applicationChangeState("active"));
  follow(answer);
  await unlock(app);
  // as the unlock's screen does after a while away
  app.dispatch(
    refreshSessionToken.request({
      withUserInteraction: false,
      showIdentificationModalAtStartup: false,
      showLoader: true
    })
  );
  await isRenewed(app);
  await keepIdentity(wallet);
  const codes = phone.backend.requests("/dorvan/identity-provider/token", "POST");
  expect([isValid(app), codes.length]).toEqual([true, 1]);
});

describe("an identification that outlasts the app", () => {
  const codes = () => phone.backend.requests("/dorvan/identity-provider/token", "POST").length;
  const kept = ({ store }: LaunchedApp) =>
    store.getState().features.dorvan.walletInstance.identification;

  /** The system ends the app at once: what it has to remember is stored by the time that the page opens. */
  const leaveFor = async (ask: typeof askSpid, wantedDocument?: CredentialType) => {
    const app = await launch();
    if (wantedDocument) {
      await activate(app);
    }
    const wallet = openWallet(app);
    if (wantedDocument) {
      wallet.eid.send({ type: "renew-identity", wantedDocument });
      await reaches(wallet.eid, { UserIdentification: "ModeSelection" });
    } else {
      await start(wallet);
    }
    return confirm(await ask(wallet));
  };
  const startBy = (link: string) => {
    const { launchUrl }: typeof import("@/platform/links") = require("@/platform/links");
    launchUrl.set(link);
    return phone.launch();
  };
  const comeIn = async (app: LaunchedApp) => {
    app.dispatch(applicationChangeState("active"));
    await unlock(app);
  };
  /** as the preview's screen does */
  const goOn = async (app: LaunchedApp) => {
    await app.shows(DORVAN_ROUTES.MAIN);
    const wallet = openWallet(app);
    wallet.eid.send({ type: "finish-identification" });
    return wallet;
  };

  it("goes on where the link starts the app, also if that is ended before the unlock or the issuer's configuration can't be read at once, and only once", async () => {
    const answer = await leaveFor(askSpid);
    const ended = await startBy(answer);
    await ended.until(() => kept(ended)?.callbackUrl);
    await ended.flush();
    const app = await phone.launch();
    await comeIn(app);
    const path = "/dorvan/identity-provider/.well-known/openid-federation";
    phone.backend.addFault({ path, kind: "status", status: 503, times: 1 });
    const wallet = await goOn(app);
    await keepIdentity(wallet);
    expect([isValid(app), codes(), wallet.shown.at(-1)]).toEqual([
      true,
      1,
      DORVAN_ROUTES.ISSUANCE.EID_RESULT
    ]);
    expect(kept(app)).toBeUndefined();
  });

  it("goes on where the app was opened by its icon first, with the document that a renewal is for", async () => {
    changeSettings({ os: "ios" });
    const answer = await leaveFor(askCieId, "MDL" as CredentialType);
    const app = await phone.launch();
    await comeIn(app);
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    follow("https://elsewhere.example/?code=1&state=1");
    follow(answer.replace(/\?.*/, ""));
    follow(answer);
    follow(answer);
    const wallet = await goOn(app);
    await keepIdentity(wallet);
    expect([codes(), wallet.shown.at(-1)]).toEqual([2, DORVAN_ROUTES.MAIN]);
  });

  it("ends the prompt that asks to authorise what was begun meanwhile", async () => {
    const answer = await leaveFor(askSpid);
    const app = await phone.launch();
    await comeIn(app);
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    app.dispatch(codeRequest(() => undefined));
    await app.until(({ identification }) => identification.progress.kind === "started");
    follow(answer);
    await goOn(app);
    expect(app.store.getState().identification.progress.kind).toBe("unidentified");
  });

  it("waits for the same citizen's new login where the session has expired", async () => {
    const answer = await leaveFor(askSpid);
    const app = await phone.launch();
    await comeIn(app);
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    app.dispatch(sessionExpired());
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    follow(answer);
    await app.signIn();
    await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
    app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
    const wallet = await goOn(app);
    await keepIdentity(wallet);
    expect(isValid(app)).toBe(true);
  });

  it("waits for that login also where the app learns only after the unlock that the session is over", async () => {
    const answer = await leaveFor(askSpid);
    const app = await phone.launch();
    await comeIn(app);
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    phone.backend.revokeSessions();
    app.dispatch(identificationRequest());
    follow(answer);
    await unlock(app);
    await renew(app);
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    expect(app.events).not.toContain(`screen ${DORVAN_ROUTES.ISSUANCE.EID_PREVIEW}`);
    await app.signIn();
    await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
    app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
    await keepIdentity(await goOn(app));
    expect(isValid(app)).toBe(true);
  });

  it("counts no more once the card has brought the identity", async () => {
    await leaveFor(askCieId);
    const app = await phone.launch();
    await comeIn(app);
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    const wallet = openWallet(app);
    await start(wallet);
    await identifyByCard(wallet);
    await keepIdentity(wallet);
    expect(kept(app)).toBeUndefined();
  });

  it.each([
    ["unanswered", false],
    ["unused", true]
  ])("is forgotten where it stays %s", async (_, isAnswered) => {
    const answer = await leaveFor(askSpid);
    if (isAnswered) {
      const ended = await startBy(answer);
      await ended.until(() => kept(ended)?.callbackUrl);
      await ended.flush();
    }
    setClock(3 * HOUR_MS);
    const app = await phone.launch();
    await app.until(() => kept(app) === undefined);
    const { eid, shown } = openWallet(app);
    eid.send({ type: "finish-identification" });
    expect(shown).toEqual(["closed"]);
  });

  it.each([
    ["a logout", logoutRequest({ withApiCall: true })],
    ["another citizen's login", differentProfileLoggedIn({ isNewInstall: false })]
  ])("is forgotten at %s", async (_, end) => {
    const answer = await leaveFor(askSpid);
    const app = await phone.launch();
    await comeIn(app);
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    expect(kept(app)).toBeDefined();
    app.dispatch(end);
    await app.until(() => kept(app) === undefined);
    follow(answer);
    expect([kept(app), app.events.includes("DORVAN_IDENTIFICATION_ANSWERED")]).toEqual([
      undefined,
      false
    ]);
  });

  /** as for an attestation that has expired */
  const changeKey = async (app: LaunchedApp) => {
    await app.startup(StartupStatusEnum.AUTHENTICATED);
    app.dispatch(dorvanWalletInstanceAttestationStore(""));
    await new Promise<string>((onSuccess, onFailure) =>
      app.dispatch(dorvanWalletInstanceRequest({ operation: "attest", onSuccess, onFailure }))
    );
  };

  it.each<readonly [string, { answer?: string; late?: number; isKeyChanged?: true }, number]>([
    ["comes after ten minutes", { late: 11 * 60_000 }, 0],
    ["comes when the wallet's key is another", { isKeyChanged: true }, 1],
    ["is a refusal", { answer: "zelvowallet://credential?error=access_denied" }, 0],
    ["isn't the one that was asked for", { answer: "zelvowallet://credential?code=1&state=1" }, 1]
  ])(
    "an answer that %s leads back to the choice",
    async (_, { answer, late = 0, isKeyChanged }, asked) => {
      const confirmed = await leaveFor(askSpid);
      setClock(late);
      const app = await startBy(answer ?? confirmed);
      await comeIn(app);
      if (isKeyChanged) {
        await changeKey(app);
      }
      const { eid } = await goOn(app);
      await reaches(eid, "Failure");
      expect([eid.getSnapshot().context.failure?.type, codes()]).toEqual(["ISSUER_GENERIC", asked]);
      eid.send({ type: "identify-again" });
      await reaches(eid, { UserIdentification: "ModeSelection" });
    }
  );
});

it("the provider's page doesn't open over the prompt for the code", async () => {
  const app = await launch();
  const { browserSession }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  const wallet = openWallet(app);
  await start(wallet);
  chooseSpid(wallet);
  app.dispatch(identificationRequest());
  const isAccepted = () =>
    phone.backend.state.log.some(({ path, status }) => path.endsWith("/par") && status === 201);
  const askBackend = async () => {
    const since = app.events.length;
    app.dispatch(profileLoadRequest());
    await app.until(() => app.events.includes("PROFILE_LOAD_SUCCESS", since));
  };
  while (!isAccepted()) {
    await askBackend();
  }
  // long enough for the page to open
  await askBackend();
  expect(browserSession.get()).toBeUndefined();
  await unlock(app);
  await identify(await providersPage());
  await keepIdentity(wallet);
});

it("an identification can be called off at any time, also while nobody answers: the choice comes back", async () => {
  const app = await launch();
  const wallet = openWallet(app);
  await start(wallet);
  const { closeBrowser }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  const appsPhone: typeof import("@/platform/simulated/phone") =
    require("@/platform/simulated/phone");
  // Android tells only a moment later that the browser was closed
  appsPhone.changeSettings({ os: "ios" });
  chooseSpid(wallet);
  await providersPage();
  closeBrowser();
  appsPhone.changeSettings({ os: "android" });
  await reaches(wallet.eid, { UserIdentification: "ModeSelection" });

  const callOff = () => {
    wallet.eid.send({ type: "abort" });
    const { value, context } = wallet.eid.getSnapshot();
    expect([value, context.failure]).toEqual([{ UserIdentification: "ModeSelection" }, undefined]);
  };
  const path = "/dorvan/identity-provider/par";
  const asked = phone.backend.requests(path).length;
  phone.backend.addFault({ path, kind: "silent", times: 1 });
  chooseSpid(wallet);
  await app.until(() => phone.backend.requests(path).length > asked);
  callOff();
  chooseSpid(wallet);
  await providersPage();
  callOff();
});

it("nobody else's identity comes into the citizen's wallet", async () => {
  const app = await launch();
  const wallet = openWallet(app);
  await start(wallet);
  chooseSpid(wallet);
  await identify(await providersPage(), giuliaFerrari);
  await reaches(wallet.eid, "Failure");
  expect(wallet.eid.getSnapshot().context.failure?.type).toBe("NOT_MATCHING_IDENTITY");
  expect(isValid(app)).toBe(false);
});

it("an issuer's failure leads back to the choice of how to identify, whichever way was taken", async () => {
  const app = await launch();
  const wallet = openWallet(app);
  const { eid, shown } = wallet;
  await start(wallet);
  const chooseCard = () => {
    eid.send({ type: "select-identification-mode", mode: "ciePin" });
    eid.send({ type: "cie-pin-entered", pin: "12345678", isNfcEnabled: true });
  };
  const chooseCieId = () => eid.send({ type: "select-identification-mode", mode: "cieId" });
  const fail = async (identifyBy: () => void) => {
    const path = "/dorvan/identity-provider/par";
    phone.backend.addFault({ path, kind: "status", status: 500, times: 1 });
    identifyBy();
    await reaches(eid, "Failure");
    expect(eid.getSnapshot().context.failure?.type).toBe("ISSUER_GENERIC");
    eid.send({ type: "identify-again" });
  };
  for (const identifyBy of [chooseCard, chooseCieId, () => chooseSpid(wallet)]) {
    await fail(identifyBy);
    await reaches(eid, { UserIdentification: "ModeSelection" });
    expect(shown.at(-1)).toBe(DORVAN_ROUTES.IDENTIFICATION.MODE_SELECTION);
  }
  // the privacy notice isn't the issuer's failure
  eid.send({ type: "back" });
  eid.send({ type: "error", scope: "ipzs-privacy" });
  const { value, context } = eid.getSnapshot();
  expect([value, context.failure]).toEqual(["Failure", undefined]);
  eid.send({ type: "identify-again" });
  await reaches(eid, { UserIdentification: "ModeSelection" });
  chooseSpid(wallet);
  await identify(await providersPage());
  await keepIdentity(wallet);
  expect(isValid(app)).toBe(true);
});

it.each([
  ["is gone", "instance"],
  ["the phone has forgotten", "key"]
])(
  "who tries again with a wallet that %s isn't asked to identify themselves in vain",
  async (_, missing) => {
    const app = await launch();
    const wallet = openWallet(app);
    await start(wallet);
    setClock(2 * HOUR_MS);
    if (missing === "instance") {
      phone.backend.addFault({ path: `${PROVIDER}/token`, kind: "status", status: 403, times: 4 });
    } else {
      await loseKey(app);
    }
    chooseSpid(wallet);
    await reaches(wallet.eid, "Failure");
    wallet.eid.send({ type: "identify-again" });
    await reaches(wallet.eid, "Failure");
    expect(wallet.eid.getSnapshot().context.failure?.type).toBe("WALLET_GONE");
  }
);

it.each(["first identity", "renewed identity", "document"])(
  "a %s that failed can be tried again once the network is back, and after a login",
  async kind => {
    const app = await launch();
    if (kind !== "first identity") {
      await activate(app);
    }
    phone.backend.addFault({ path: "/dorvan/*/par", kind: "status", status: 500, times: 1 });
    const wallet = openWallet(app);
    const { eid, credential } = wallet;
    const modes = { UserIdentification: "ModeSelection" };
    const [actor, goal, tryAgain] =
      kind === "document"
        ? ([credential, "DisplayingTrustIssuer", () => credential.send({ type: "retry" })] as const)
        : ([eid, modes, () => eid.send({ type: "identify-again" })] as const);
    if (kind === "document") {
      choose(wallet, "MDL");
    } else {
      if (kind === "first identity") {
        await start(wallet);
      } else {
        eid.send({ type: "renew-identity", wantedDocument: "MDL" as CredentialType });
      }
      await reaches(eid, modes);
      chooseSpid(wallet);
    }
    await reaches(actor, "Failure");
    const failure = () => actor.getSnapshot().context.failure?.type;
    const told = failure();

    // the attestation is too old by now
    setClock(2 * HOUR_MS);
    phone.backend.addFault({ path: `${PROVIDER}/token`, kind: "offline", times: 1 });
    tryAgain();
    await reaches(actor, "Failure");
    expect(failure()).toBe(told);

    phone.backend.expireSessions();
    tryAgain();
    await renew(app);
    await isRenewed(app);
    tryAgain();
    await reaches(actor, goal);
  }
);

it("nobody else's document comes into the citizen's wallet, nor takes the place of their own", async () => {
  const app = await launch();
  await activate(app);
  const { state } = phone.backend.documentIssuer;
  const refuse = async () => {
    state.flaw = "person";
    const wallet = openWallet(app);
    choose(wallet, "EuropeanHealthInsuranceCard");
    await reaches(wallet.credential, "DisplayingTrustIssuer");
    wallet.credential.send({ type: "confirm-trust-data" });
    await reaches(wallet.credential, "Failure");
    expect(wallet.credential.getSnapshot().context.failure?.type).toBe("GENERIC");
    wallet.close();
    state.flaw = "";
  };
  await refuse();
  await addDocument(app, "EuropeanHealthInsuranceCard");
  const own = documentsOf(app);
  await refuse();
  expect(documentsOf(app)).toEqual(own);
});

it("card and PIN lead to a stored identity; an attestation that outlasts the session is asked for once", async () => {
  const app = await launch();
  const token = { path: `${PROVIDER}/token`, afterWork: true, times: 1 };
  const answer = holdAnswer(phone.backend, token);
  const wallet = openWallet(app);
  const started = start(wallet);
  await reaches(wallet.eid, "WalletInstanceAttestationObtainment");
  phone.backend.expireSessions();
  app.dispatch(profileLoadRequest());
  await renew(app);
  await isRenewed(app);
  expect(wallet.eid.getSnapshot().value).toBe("WalletInstanceAttestationObtainment");
  answer();
  await started;

  await identifyByCard(wallet);
  await keepIdentity(wallet);
  await addDocument(app, "MDL");
  expect([isValid(app), attestations().length]).toEqual([true, 1]);
});

it("a registration whose answer is lost is sent once, and fails once", async () => {
  const app = await launch();
  phone.backend.addFault({
    path: `${PROVIDER}/wallet-instances`,
    kind: "offline",
    afterWork: true,
    times: 1
  });
  const { eid, close } = openWallet(app);
  eid.send({ type: "start" });
  eid.send({ type: "accept-tos" });
  await reaches(eid, "Failure");
  expect(registrations()).toHaveLength(1);
  close();
  await activate(app);
  expect([isValid(app), registrations().length]).toEqual([true, 2]);
});

it("a wallet that its provider or the phone has forgotten is registered anew by the next try", async () => {
  const app = await launch();
  const path = `${PROVIDER}/token`;
  const fail = async () => {
    const { eid, close } = openWallet(app);
    eid.send({ type: "start" });
    eid.send({ type: "accept-tos" });
    await reaches(eid, "Failure");
    close();
    return O.toUndefined(app.store.getState().features.dorvan.issuance.integrityKeyTag);
  };
  for (const status of [403, 404]) {
    phone.backend.addFault({ path, kind: "status", status, times: 2 });
    expect(await fail()).toBeUndefined();
  }
  phone.backend.addFault({ path, kind: "status", status: 500, times: 1 });
  const tag = await fail();
  expect([tag, registrations().length]).toEqual([expect.any(String), 3]);
  await loseKey(app);
  expect(await fail()).toBeUndefined();
  await activate(app);
  expect([isValid(app), registrations().length]).toEqual([true, 4]);
});

it("a wallet that is emptied while its pages are open can be activated there", async () => {
  const app = await launch();
  await activate(app);
  const wallet = openWallet(app);
  wallet.eid.send({ type: "start" });
  app.dispatch(dorvanLifecycleWalletReset());
  wallet.eid.send({ type: "accept-tos" });
  await reaches(wallet.eid, "IpzsPrivacyAcceptance");
  expect(registrations()).toHaveLength(2);
});

it("an expired attestation is renewed by a retry, once for all who need it; the issuance can be called off", async () => {
  const app = await launch();
  await activate(app);
  const now = Date.now;
  jest.spyOn(Date, "now").mockImplementation(() => now() + 2 * 3_600_000);
  phone.backend.addFault({ path: `${PROVIDER}/token`, kind: "status", status: 500, times: 2 });
  const wallets = [openWallet(app), openWallet(app)];
  for (const wallet of wallets) {
    choose(wallet, "MDL");
  }
  await Promise.all(wallets.map(({ credential }) => reaches(credential, "Failure")));
  const before = attestations().length;
  for (const { credential } of wallets) {
    credential.send({ type: "retry" });
  }
  await Promise.all(wallets.map(({ credential }) => reaches(credential, "DisplayingTrustIssuer")));
  expect(attestations()).toHaveLength(before + 1);

  const [{ credential, shown }] = wallets as [OpenWallet, OpenWallet];
  credential.send({ type: "confirm-trust-data" });
  credential.send({ type: "close" });
  expect(shown.at(-1)).toBe("closed");
});

it("a revocation reports the expired session, and goes through while it is renewed: nothing stays", async () => {
  const app = await launch();
  const before = await keysOnPhone();
  await activate(app);
  await addDocument(app, "MDL");
  phone.backend.expireSessions();
  const { eid, shown } = openWallet(app);
  eid.send({ type: "revoke-wallet-instance" });
  await reaches(eid, "Failure");
  const answer = holdAnswer(phone.backend, { path: "/api/v1/fast-login", times: 1 });
  await renew(app);
  await app.until(() => app.events.includes("SHOW_REFRESHING_TOKEN_LOADER"));
  const path = `${PROVIDER}/nonce`;
  const asked = phone.backend.requests(path).length;
  eid.send({ type: "revoke-wallet-instance" });
  await untilAsked(phone.backend, path, asked + 1);
  answer();
  await app.until(({ features }) => features.dorvan.keyTags.length === 0);
  expect(shown.at(-1)).toBe("closed");
  expect([isValid(app), documentsOf(app), cardsOf(app)]).toEqual([false, [], []]);
  expect(await keysOnPhone()).toEqual(before);
});

it("a revocation that the provider has carried out before counts, also after the app was killed in it", async () => {
  const app = await launch();
  await activate(app);
  const path = `${PROVIDER}/wallet-instances/current/status`;
  phone.backend.addFault({ path, kind: "status", status: 404, times: 1 });
  const { eid, shown } = openWallet(app);
  eid.send({ type: "revoke-wallet-instance" });
  await app.until(() => !isValid(app));
  expect(shown.at(-1)).toBe("closed");

  await activate(app);
  phone.backend.addFault({ path, kind: "silent", afterWork: true });
  openWallet(app).eid.send({ type: "revoke-wallet-instance" });
  await app.until(() => phone.backend.requests(path).length === 2);
  await app.flush();
  const next = await phone.launch();
  await unlock(next);
  await next.until(({ features }) => O.isNone(features.dorvan.credentials.eid));
});

it.each<[string, () => void]>([
  [
    "another phone has the newest one",
    () => {
      const { instances } = phone.backend.walletProvider.state;
      for (const [citizen, instance] of instances) {
        instances.set(citizen, { ...instance, hardwareKeyTag: "another" });
      }
    }
  ],
  [
    "the provider no longer trusts this one",
    () => {
      const path = `${PROVIDER}/token`;
      phone.backend.addFault({ path, kind: "status", status: 409 });
    }
  ],
  [
    "this one refuses its keys",
    () => {
      const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
      jest.spyOn(keyStore, "sign").mockRejectedValue(new Error("refused"));
    }
  ]
])("a deactivation empties this phone, and ends no wallet, where %s", async (_, happen) => {
  const app = await launch();
  await activate(app);
  happen();
  const { eid, shown } = openWallet(app);
  eid.send({ type: "revoke-wallet-instance" });
  await app.until(() => !isValid(app));
  expect(shown.at(-1)).toBe("closed");
  const { instances } = phone.backend.walletProvider.state;
  expect([...instances.values()].map(({ isRevoked }) => isRevoked)).toEqual([false]);
});

it("a revocation at which the provider fails leaves the wallet, and says so", async () => {
  const app = await launch();
  await activate(app);
  const path = `${PROVIDER}/wallet-instances/current/status`;
  phone.backend.addFault({ path, kind: "status", status: 500 });
  const { eid } = openWallet(app);
  eid.send({ type: "revoke-wallet-instance" });
  await reaches(eid, "Failure");
  expect(isValid(app)).toBe(true);
});

it("an expired identity is renewed on the way to a fourth document, and the other three stay", async () => {
  const app = await launch();
  await activate(app);
  await addDocument(app, "EuropeanHealthInsuranceCard");
  await addDocument(app, "EuropeanDisabilityCard");
  const [health] = documentsOf(app);
  // of a kind that is no longer issued
  app.dispatch(dorvanCredentialsStore([{ ...health!, credentialType: "ResidencePermit" }]));
  const three = documentsOf(app);
  const identity = () =>
    O.toUndefined(app.store.getState().features.dorvan.credentials.eid) as StoredCredential;
  const first = identity();
  expect(Date.parse(first.jwt.expiration ?? "")).toBeGreaterThan(Date.now() + 360 * DAY_MS);
  const reader = openWallet(app);
  choose(reader, "MDL");
  await reaches(reader.credential, "DisplayingTrustIssuer");
  setClock(370 * DAY_MS);
  reader.credential.send({ type: "confirm-trust-data" });

  const wallet = openWallet(app);
  choose(wallet, "MDL");
  for (const { credential } of [reader, wallet]) {
    await reaches(credential, "Failure");
    expect(credential.getSnapshot().context.failure?.type).toBe("IDENTITY_EXPIRED");
  }
  reader.close();
  const renewal = { type: "renew-identity", wantedDocument: "MDL" as CredentialType } as const;
  wallet.eid.send(renewal);
  await reaches(wallet.eid, { UserIdentification: "ModeSelection" });
  // the notice is in front again, and leads there again
  wallet.eid.send({ type: "back" });
  wallet.eid.send(renewal);
  await reaches(wallet.eid, { UserIdentification: "ModeSelection" });
  chooseSpid(wallet);
  await identify(await providersPage());
  await reaches(wallet.eid, { Issuance: "DisplayingPreview" });
  wallet.eid.send({ type: "add-to-wallet" });
  await reaches(wallet.eid, "Success");
  expect(wallet.shown.at(-1)).toBe(DORVAN_ROUTES.MAIN);
  wallet.close();

  await addDocument(app, "MDL");
  expect(identity().keyTag).not.toBe(first.keyTag);
  expect(documentsOf(app)).toEqual([...three, expect.objectContaining({ credentialType: "MDL" })]);
});

it("documents outlast one refusal of the wallet, and whatever a gateway says of it", async () => {
  const app = await launch();
  await activate(app);
  await addDocument(app, "MDL");
  const refuse = (fault: object) => {
    app.dispatch(dorvanWalletInstanceAttestationStore(""));
    phone.backend.addFault({ path: `${PROVIDER}/token`, kind: "status", ...fault });
  };
  for (const status of [403, 404]) {
    refuse({ status, times: 1 });
    const wallet = openWallet(app);
    choose(wallet, "EuropeanDisabilityCard");
    await reaches(wallet.credential, "DisplayingTrustIssuer");
    wallet.close();
  }
  refuse({ status: 404, body: "<html>Not found</html>" });
  const wallet = openWallet(app);
  choose(wallet, "EuropeanDisabilityCard");
  await reaches(wallet.credential, "Failure");
  expect(wallet.credential.getSnapshot().context.failure?.type).toBe("GENERIC");
  expect([isValid(app), documentsOf(app).length]).toEqual([true, 1]);
});

it("the display stays on while the identity or a document is being made, and no longer", async () => {
  const app = await launch();
  const { displayKeepers }: typeof import("@/platform/display") = require("@/platform/display");
  const wallet = openWallet(app);
  const expectKept = async (begin: () => unknown, ...paths: ReadonlyArray<string>) => {
    expect(displayKeepers.get()).toBe(0);
    const answers = paths.map(path => holdAnswer(phone.backend, { path, times: 1 }));
    await begin();
    for (const [index, path] of paths.entries()) {
      await untilAsked(phone.backend, path);
      expect(displayKeepers.get()).toBe(1);
      answers[index]?.();
    }
  };
  await start(wallet);
  chooseSpid(wallet);
  const page = await providersPage();
  const identityIssuer = "/dorvan/identity-provider";
  await expectKept(() => identify(page), `${identityIssuer}/token`, `${identityIssuer}/credential`);
  await keepIdentity(wallet);

  choose(wallet, "MDL");
  await reaches(wallet.credential, "DisplayingTrustIssuer");
  const documentIssuer = "/dorvan/attestation-provider";
  await expectKept(
    () => wallet.credential.send({ type: "confirm-trust-data" }),
    `${documentIssuer}/credential`,
    `${documentIssuer}/status`
  );
  await reaches(wallet.credential, "DisplayingCredentialPreview");
  expect(displayKeepers.get()).toBe(0);
});

it.each<[string, (app: LaunchedApp) => unknown]>([
  [
    "issuers refuse",
    ({ store }) => {
      phone.backend.documentIssuer.state.course = "presentation";
      // another one of today would be refused, too
      const identity = O.toUndefined(store.getState().features.dorvan.credentials.eid);
      const issuedAt = new Date(Date.now() - 2 * DAY_MS).toISOString();
      const earlier = { ...identity!, jwt: { ...identity!.jwt, issuedAt } };
      store.dispatch(dorvanCredentialsStore([earlier as StoredCredential]));
    }
  ],
  [
    "has lost its key",
    ({ store }) => {
      const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
      const identity = O.toUndefined(store.getState().features.dorvan.credentials.eid);
      return keyStore.deleteKey(identity?.keyTag ?? "");
    }
  ]
])("an identity that %s can be renewed after a second try", async (_, happen) => {
  const app = await launch();
  await activate(app);
  await addDocument(app, "EuropeanHealthInsuranceCard");
  await happen(app);
  const wallet = openWallet(app);
  const { eid, credential } = wallet;
  choose(wallet, "MDL");
  for (const type of ["GENERIC", "IDENTITY_EXPIRED"]) {
    await reaches(credential, "DisplayingTrustIssuer");
    credential.send({ type: "confirm-trust-data" });
    await reaches(credential, "Failure");
    expect(credential.getSnapshot().context.failure?.type).toBe(type);
    if (type === "GENERIC") {
      credential.send({ type: "retry" });
    }
  }
  phone.backend.documentIssuer.state.course = "";
  eid.send({ type: "renew-identity", wantedDocument: "MDL" as CredentialType });
  await reaches(eid, { UserIdentification: "ModeSelection" });
  chooseSpid(wallet);
  await identify(await providersPage());
  await keepIdentity(wallet);
  wallet.close();
  await addDocument(app, "MDL");
  expect(documentsOf(app)).toHaveLength(2);
});

it("a consent that was read for long counts, also after a new session", async () => {
  const app = await launch();
  await activate(app);
  const wallet = openWallet(app);
  const { credential, shown } = wallet;
  choose(wallet, "MDL");
  await reaches(credential, "DisplayingTrustIssuer");
  setClock(55 * 60_000);
  phone.backend.expireSessions();
  credential.send({ type: "confirm-trust-data" });
  await renew(app);
  await isRenewed(app);
  await reaches(credential, "DisplayingTrustIssuer");
  const before = shown.length;
  credential.send({ type: "confirm-trust-data" });
  await reaches(credential, "DisplayingCredentialPreview");
  expect(shown.slice(before)).toEqual([DORVAN_ROUTES.ISSUANCE.CREDENTIAL_PREVIEW]);
});

it("a phone without the services that vouch for it says so, and registers nothing", async () => {
  const app = await launch();
  const { appIntegrityState, isIntegrityTokenPrepared }: typeof import("@/platform/appIntegrity") =
    require("@/platform/appIntegrity");
  const lose = (hasPlayServices: boolean) => {
    appIntegrityState.update(state => ({ ...state, hasPlayServices }));
    isIntegrityTokenPrepared.set(false);
  };
  const wallet = openWallet(app);
  const expectUnsupported = async (actor: Actor) => {
    await reaches(actor, "Failure");
    expect(actor.getSnapshot().context.failure?.type).toBe("UNSUPPORTED_DEVICE");
  };
  lose(false);
  wallet.eid.send({ type: "start" });
  wallet.eid.send({ type: "accept-tos" });
  await expectUnsupported(wallet.eid);
  expect(registrations()).toHaveLength(0);
  lose(true);
  await activate(app);

  app.dispatch(dorvanWalletInstanceAttestationStore(""));
  lose(false);
  choose(wallet, "MDL");
  await expectUnsupported(wallet.credential);
  lose(true);
  phone.backend.addFault({ path: `${PROVIDER}/token`, kind: "status", status: 409 });
  wallet.credential.send({ type: "retry" });
  await expectUnsupported(wallet.credential);
});

it("a wallet that its provider has revoked says so, and can be activated anew", async () => {
  const app = await launch();
  await activate(app);
  await addDocument(app, "MDL");
  setClock(2 * HOUR_MS);
  const path = `${PROVIDER}/token`;
  phone.backend.addFault({ path, kind: "status", status: 403, times: 2 });
  const wallet = openWallet(app);
  choose(wallet, "EuropeanDisabilityCard");
  await reaches(wallet.credential, "Failure");
  expect(wallet.credential.getSnapshot().context.failure?.type).toBe("WALLET_GONE");
  wallet.close();
  await app.until(() => cardsOf(app).length === 0);
  await activate(app);

  // most learn of it when they open the app
  await addDocument(app, "MDL");
  await app.flush();
  setClock(4 * HOUR_MS);
  phone.backend.addFault({ path, kind: "status", status: 403, times: 2 });
  const next = await phone.launch();
  const { alerts }: typeof import("@/platform/simulated/alerts") =
    require("@/platform/simulated/alerts");
  await unlock(next);
  const told = new Promise(resolve => {
    alerts.subscribe(() => resolve(alerts.get().at(-1)?.title));
  });
  await next.until(() => documentsOf(next).length === 0);
  expect(await told).toBe("Documenti su Zelvo è stato disattivato");
});

it("a wallet whose key the phone has lost says so at every try, and keeps its documents until it is activated anew", async () => {
  const app = await launch();
  await activate(app);
  await addDocument(app, "MDL");
  /** without the tag, the documents wouldn't be shown after a restart */
  const held = () => {
    const { issuance, lifecycle, credentials } = app.store.getState().features.dorvan;
    return { issuance, lifecycle, credentials };
  };
  const before = held();
  setClock(2 * HOUR_MS);
  const { keyStoreState }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
  const wallet = openWallet(app);
  const expectFailure = async (actor: Actor, type: string) => {
    await reaches(actor, "Failure");
    expect(actor.getSnapshot().context.failure?.type).toBe(type);
    expect(held()).toEqual(before);
  };
  // a phone that can't tell has lost nothing
  keyStoreState.update(state => ({ ...state, isWorking: false }));
  choose(wallet, "EuropeanDisabilityCard");
  await expectFailure(wallet.credential, "GENERIC");
  keyStoreState.update(state => ({ ...state, isWorking: true }));
  await loseKey(app);
  for (let tries = 0; tries < 2; tries++) {
    wallet.credential.send({ type: "retry" });
    await expectFailure(wallet.credential, "WALLET_GONE");
  }
  wallet.eid.send({ type: "renew-identity", wantedDocument: "MDL" as CredentialType });
  await expectFailure(wallet.eid, "WALLET_GONE");
  wallet.close();

  app.dispatch(dorvanLifecycleWalletReset());
  await activate(app);
  await addDocument(app, "EuropeanDisabilityCard");
  expect([isValid(app), documentsOf(app).length]).toEqual([true, 1]);
});

it("a moment with a wrong clock costs the wallet no more than the try", async () => {
  const app = await launch();
  await activate(app);
  const wallet = openWallet(app);
  setClock(2 * HOUR_MS);
  phone.backend.addFault({ path: `${PROVIDER}/token`, kind: "status", status: 500, times: 1 });
  choose(wallet, "MDL");
  await reaches(wallet.credential, "Failure");
  setClock(0);
  wallet.credential.send({ type: "retry" });
  await accept(wallet);
  await reaches(wallet.credential, "Added");
});

it.each([
  ["10 min ahead", 10 * 60_000],
  ["1 h behind", -HOUR_MS]
])("a clock that is %s is known for it by who refuses the phone", async (_, offset) => {
  const app = await launch();
  const { isClockWrong }: typeof import("@/walletProtocol/errors") =
    require("@/walletProtocol/errors");
  const isToldOfClock = async (path: string, begin: (wallet: OpenWallet) => Actor) => {
    phone.backend.addFault({ path, kind: "status", status: 400, times: 1 });
    const wallet = openWallet(app);
    const actor = begin(wallet);
    await reaches(actor, "Failure");
    wallet.close();
    return isClockWrong(actor.getSnapshot().context.failure?.reason);
  };
  const activation = ({ eid }: OpenWallet) => {
    eid.send({ type: "start" });
    eid.send({ type: "accept-tos" });
    return eid;
  };
  const addition = (wallet: OpenWallet) => {
    choose(wallet, "MDL");
    return wallet.credential;
  };
  expect(await isToldOfClock(`${PROVIDER}/token`, activation)).toBe(false);
  setClock(offset);
  expect(await isToldOfClock(`${PROVIDER}/token`, activation)).toBe(true);
  setClock(0);
  await activate(app);
  setClock(offset);
  expect(await isToldOfClock("/dorvan/attestation-provider/par", addition)).toBe(true);
});

it("nothing is said to be done that a full phone hasn't stored", async () => {
  const app = await launch();
  const { files }: typeof import("@/platform/files") = require("@/platform/files");
  const fill = () => jest.spyOn(files, "writeBase64").mockRejectedValue(new Error("ENOSPC"));
  const wallet = openWallet(app);
  await start(wallet);
  chooseSpid(wallet);
  await identify(await providersPage());
  await reaches(wallet.eid, { Issuance: "DisplayingPreview" });
  const expectFailure = async (actor: Actor) => {
    const full = fill();
    actor.send({ type: "add-to-wallet" });
    await reaches(actor, "Failure");
    expect(actor.getSnapshot().context.failure?.type).toBe("NOT_STORED");
    full.mockRestore();
    actor.send({ type: "add-to-wallet" });
  };
  await expectFailure(wallet.eid);
  await reaches(wallet.eid, "Success");

  choose(wallet, "MDL");
  await reaches(wallet.credential, "DisplayingTrustIssuer");
  wallet.credential.send({ type: "confirm-trust-data" });
  await reaches(wallet.credential, "DisplayingCredentialPreview");
  await expectFailure(wallet.credential);
  await reaches(wallet.credential, "Added");
  const next = await phone.launch();
  expect([isValid(next), documentsOf(next).length]).toEqual([true, 1]);
});

describe("issuances that are broken off", () => {
  const toBrowser = async (wallet: OpenWallet) => {
    await start(wallet);
    chooseSpid(wallet);
    return providersPage();
  };
  const toTrust = async (wallet: OpenWallet) => {
    choose(wallet, "MDL");
    await reaches(wallet.credential, "DisplayingTrustIssuer");
  };
  const toIssuance = async (wallet: OpenWallet) => {
    await toTrust(wallet);
    wallet.credential.send({ type: "confirm-trust-data" });
  };
  const toPreview = async (wallet: OpenWallet) => {
    await toIssuance(wallet);
    await reaches(wallet.credential, "DisplayingCredentialPreview");
  };

  it("leave no key behind, at whatever step", async () => {
    const app = await launch();
    await activate(app);
    await addDocument(app, "MDL");
    const { keyTags } = app.store.getState().features.dorvan;
    const before = (await keysOnPhone()).length;
    /** the step at which a document's key has just been made */
    const key = () => app.until(({ features }) => features.dorvan.keyTags.length > keyTags.length);
    const steps: ReadonlyArray<(wallet: OpenWallet) => Promise<unknown>> = [
      start,
      async wallet => {
        const page = await toBrowser(wallet);
        wallet.close();
        await identify(page);
      },
      async wallet => identify(await toBrowser(wallet)),
      async wallet => {
        await identify(await toBrowser(wallet));
        await key();
      },
      async wallet => {
        await identify(await toBrowser(wallet));
        await reaches(wallet.eid, { Issuance: "DisplayingPreview" });
      },
      async wallet => choose(wallet, "MDL"),
      toTrust,
      async wallet => {
        await toIssuance(wallet);
        await reaches(wallet.credential, { Issuance: "ObtainingStatusAttestation" });
      },
      toPreview,
      toIssuance
    ];
    for (const step of steps) {
      const wallet = openWallet(app);
      await step(wallet);
      wallet.close();
      await app.until(({ features }) => features.dorvan.keyTags.length === keyTags.length);
    }
    expect(await keysOnPhone()).toHaveLength(before);
    // by the time that another gets this far, the last one would have made its key as well
    await toPreview(openWallet(app));
    expect(await keysOnPhone()).toHaveLength(before + 1);
  });
});

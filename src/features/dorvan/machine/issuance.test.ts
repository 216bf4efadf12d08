/** The machines with their real steps, store and workers against the wallet's backends; only the screens are missing. */
import * as O from "fp-ts/Option";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import {
  activate,
  addDocument,
  choose,
  holderKeys,
  openWallet,
  reaches,
  walletOf
} from "@/../tests/launchedWallet";
import type { CredentialType } from "@/features/dorvan/api/credential";
import { dorvanWalletInstanceAttestationStore } from "@/features/dorvan/store/dorvanActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(() => phone.off());

const provider = "/dorvan/wallet-provider";
const asked = (path: string) => phone.backend.requests(provider + path, "POST");

/** A session that can be renewed. */
const start = async () => {
  const app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
  return app;
};

const renew = async (app: LaunchedApp) => {
  const since = app.events.length;
  phone.backend.expireSessions();
  app.dispatch(
    refreshSessionToken.request({
      withUserInteraction: false,
      showIdentificationModalAtStartup: false,
      showLoader: false
    })
  );
  await app.until(() => app.events.includes("REFRESH_SESSION_TOKEN_SUCCESS", since));
};

it("SPID leads to a stored identity, and the identity to a licence; both are there after a restart", async () => {
  const app = await start();
  const wallet = await activate(app);
  expect(wallet.eid.getSnapshot().value).toBe("Success");
  await addDocument(wallet);
  expect(wallet.shown.at(-1)).toBe("wallet");
  await app.until(({ features }) => features.wallet.cards.DORVAN_MDL);
  await app.flush();

  const next = await phone.launch();
  const { eid, credentials } = walletOf(next).credentials;
  expect(O.isSome(eid) && credentials.length).toBe(1);
});

it("the card's app brings the citizen back after 90 s and a renewed session", async () => {
  const app = await start();
  const wallet = openWallet(app);
  await choose(wallet);
  const { deliverLink, shownOutside }: typeof import("@/platform/links") =
    require("@/platform/links");
  const { confirmIdentity }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  wallet.eid.send({ type: "select-identification-mode", mode: "cieId" });
  const url = await new Promise<string>(resolve => {
    const stop = shownOutside.subscribe(() => {
      const shown = shownOutside.get();
      if (shown) {
        stop();
        resolve(shown);
      }
    });
  });
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockImplementation(() => now + 90_000);
  await renew(app);
  deliverLink(await confirmIdentity(url));
  await reaches(wallet.eid, { Issuance: "DisplayingPreview" });
  clock.mockRestore();
});

it("the card and its PIN bring the identity too", async () => {
  const app = await start();
  const { eid } = openWallet(app);
  await choose({ eid } as ReturnType<typeof openWallet>);
  eid.send({ type: "select-identification-mode", mode: "ciePin" });
  eid.send({ type: "cie-pin-entered", pin: "12345678", isNfcEnabled: true });
  await reaches(eid, { UserIdentification: { CiePin: "ReadingCieCard" } });
  const page = await fetch(eid.getSnapshot().context.cieAuthContext?.authUrl ?? "");
  const [, reading = ""] = /href="([^"]*card-reading)"/.exec(await page.text()) ?? [];
  const proof = await fetch(reading, { method: "POST", body: "{}" });
  const consent = await (await fetch((await proof.json()).url)).text();
  const [, link = ""] = /href="([^"]*citizen=[^"]*)"/.exec(consent) ?? [];
  const end = await fetch(link.replaceAll("&amp;", "&"), { redirect: "manual" });
  eid.send({
    type: "cie-identification-completed",
    url: end.headers.get("location") ?? ""
  });
  await reaches(eid, { Issuance: "DisplayingPreview" });
});

it("an attestation that outlives its session's token is asked for once, and serves", async () => {
  phone.backend.walletProvider.state.lifetime = "60";
  const app = await start();
  const wallet = await activate(app);
  const before = asked("/token").length;
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockImplementation(() => now + 70_000);
  phone.backend.addFault({
    path: `${provider}/token`,
    kind: "slow",
    afterWork: true,
    delayMs: 300,
    times: 1
  });
  const { credential } = wallet;
  credential.send({ type: "select-credential", credentialType: "MDL" as CredentialType });
  // who asks meanwhile, such as a second start, gets the same answer
  const { askWalletProvider }: typeof import("./shared") = require("./shared");
  const [other] = await Promise.all([askWalletProvider(app.store, "attest"), renew(app)]);
  await reaches(credential, "DisplayingTrustIssuer");
  expect(asked("/token")).toHaveLength(before + 1);
  expect(credential.getSnapshot().context.walletInstanceAttestation).toBe(other);
  credential.send({ type: "confirm-trust-data" });
  await reaches(credential, "DisplayingCredentialPreview");
  clock.mockRestore();
});

it("a registration whose answer got lost is one request and one failure; the next try succeeds", async () => {
  const app = await start();
  phone.backend.addFault({
    path: `${provider}/wallet-instances`,
    kind: "offline",
    afterWork: true,
    times: 1
  });
  const { eid } = openWallet(app);
  eid.send({ type: "start" });
  eid.send({ type: "accept-tos" });
  await reaches(eid, "Failure");
  expect(asked("/wallet-instances")).toHaveLength(1);
  await choose(openWallet(app));
});

it.each(["revoked", "unknown"] as const)(
  "a wallet that its provider calls %s is emptied, and the next activation registers anew",
  async answer => {
    const app = await start();
    const { credential } = await activate(app);
    app.dispatch(dorvanWalletInstanceAttestationStore("expired"));
    phone.backend.walletProvider.state.nextAnswer = answer;
    // the wallet's stack still holds the attestation that it began with
    const { credential: next } = openWallet(app);
    credential.stop();
    next.send({ type: "select-credential", credentialType: "MDL" as CredentialType });
    await reaches(next, "Failure");
    await app.until(({ features }) => O.isNone(features.dorvan.credentials.eid));
    await activate(app);
    expect(asked("/wallet-instances")).toHaveLength(2);
  }
);

it("a phone that has lost the wallet's key registers anew at the next try", async () => {
  const app = await start();
  await activate(app);
  const tag = O.toUndefined(walletOf(app).issuance.integrityKeyTag) ?? "";
  const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
  await keyStore.deleteKey(tag);
  app.dispatch(dorvanWalletInstanceAttestationStore("expired"));
  const { eid } = openWallet(app);
  eid.send({ type: "start" });
  eid.send({ type: "accept-tos" });
  await reaches(eid, "Failure");
  await activate(app);
});

it("a deactivation goes through a renewal, and leaves no document, card or key", async () => {
  const app = await start();
  await addDocument(await activate(app));
  await app.until(({ features }) => features.wallet.cards.DORVAN_MDL);
  const path = `${provider}/wallet-instances/current/status`;
  phone.backend.addFault({ path, kind: "slow", delayMs: 100, times: 1 });
  const { eid, shown } = openWallet(app);
  eid.send({ type: "revoke-wallet-instance" });
  await renew(app);
  await app.until(({ features }) => O.isNone(features.dorvan.credentials.eid));
  expect(shown.at(-1)).toBe("closed");
  await app.until(({ features }) => features.dorvan.keyTags.length === 0);
  expect(await holderKeys(app)).toEqual([]);
  expect(app.store.getState().features.wallet.cards).not.toHaveProperty("DORVAN_MDL");
});

it("issuances that are broken off leave no key behind", async () => {
  const app = await start();
  await addDocument(await activate(app));
  const steps = [
    ".well-known/openid-federation",
    "par",
    "authorize",
    "presentation*",
    "token",
    "credential",
    "status*"
  ];
  for (const step of steps) {
    const { credential } = openWallet(app);
    phone.backend.addFault({
      path: `/dorvan/attestation-provider/${step}`,
      kind: "status",
      status: 500,
      times: 1
    });
    credential.send({ type: "select-credential", credentialType: "MDL" as CredentialType });
    credential.subscribe(({ value }) => {
      if (value === "DisplayingTrustIssuer") {
        credential.send({ type: "confirm-trust-data" });
      }
    });
    await reaches(credential, "Failure");
    credential.stop();
    app.dispatch({ type: "DORVAN_ISSUANCE_ENDED" });
  }
  // one that succeeds, and isn't taken
  const { credential } = openWallet(app);
  credential.send({ type: "select-credential", credentialType: "MDL" as CredentialType });
  await reaches(credential, "DisplayingTrustIssuer");
  credential.send({ type: "confirm-trust-data" });
  await reaches(credential, "DisplayingCredentialPreview");
  credential.stop();
  app.dispatch({ type: "DORVAN_ISSUANCE_ENDED" });
  // identity, licence and the wallet's own
  await app.until(({ features }) => features.dorvan.keyTags.length === 3);
  expect(await holderKeys(app)).toHaveLength(2);
});

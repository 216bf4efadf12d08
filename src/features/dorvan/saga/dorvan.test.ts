/** What the wallet's workers do with the documents that it holds. */
import * as O from "fp-ts/Option";
import { mariaRossi } from "@/../backends/data/citizens";
import { logIn, switchOn } from "@/../tests/launchedApp";
import { activate, addDocument, holderKeys, openWallet, walletOf } from "@/../tests/launchedWallet";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import {
  dorvanCredentialsRemove,
  dorvanCredentialsStatusUpdated,
  dorvanIssuanceEnded,
  dorvanLifecycleIdentityCheckCompleted,
  dorvanLifecycleWalletReset
} from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { trialSystemActivationStatus } from "@/features/dorvan/store/trialSystem";
import { sessionExpired } from "@/session/store/authenticationActions";
import { identificationSuccess } from "@/session/store/identificationActions";

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(() => phone.off());

const emmaClark = "CLRMME90P61Z114T";
const types = ["MDL", "EuropeanDisabilityCard", "EuropeanHealthInsuranceCard"];

const launchWithDocuments = async (count: number) => {
  const app = await phone.launch();
  await logIn(app);
  await activate(app);
  for (const type of types.slice(0, count)) {
    await addDocument(openWallet(app), type);
  }
  const documents = walletOf(app).credentials.credentials.flatMap(document =>
    O.isSome(document) ? [document.value] : []
  );
  expect(documents).toHaveLength(count);
  return { app, documents };
};

it("a document removed while its status is asked for stays away, with its card and key", async () => {
  const { app, documents } = await launchWithDocuments(2);
  const [licence, card] = documents;
  app.dispatch(
    dorvanCredentialsStatusUpdated(
      documents.map(({ keyTag }) => ({
        keyTag,
        storedStatusAttestation: { credentialStatus: "unknown" as const }
      }))
    )
  );
  await app.flush();
  phone.backend.addFault({
    path: "*/status*",
    kind: "slow",
    afterWork: true,
    delayMs: 500,
    times: 2
  });

  const next = await phone.launch();
  await next.until(({ identification }) => identification.progress.kind === "started");
  next.dispatch(identificationSuccess({ isBiometric: false }));
  await next.until(() => phone.backend.requests("/dorvan/attestation-provider/status").length > 3);
  next.dispatch(dorvanCredentialsRemove(card!));
  await next.until(() => next.events.includes("DORVAN_CREDENTIALS_STATUS_UPDATED"));
  await next.until(({ features }) => !features.dorvan.keyTags.includes(card!.keyTag));
  expect(Object.keys(next.store.getState().features.wallet.cards)).toEqual(["DORVAN_MDL"]);
  expect(walletOf(next).credentials.credentials).toMatchObject([
    { value: { keyTag: licence!.keyTag, storedStatusAttestation: { credentialStatus: "valid" } } }
  ]);
  expect(await holderKeys(next)).not.toContain(card!.keyTag);
});

it("a key that can't be deleted keeps no card, and goes later", async () => {
  const { app, documents } = await launchWithDocuments(3);
  const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
  jest.spyOn(keyStore, "deleteKey").mockRejectedValueOnce(new Error("busy"));
  for (const document of documents) {
    app.dispatch(dorvanCredentialsRemove(document));
  }
  const [first, ...others] = documents.map(({ keyTag }) => keyTag);
  await app.until(({ features }) => others.every(tag => !features.dorvan.keyTags.includes(tag)));
  expect(app.store.getState().features.wallet.cards).toEqual({});
  const keys = await holderKeys(app);
  expect([first, ...others].filter(tag => keys.includes(tag!))).toEqual([first]);
  app.dispatch(dorvanIssuanceEnded());
  await app.until(({ features }) => !features.dorvan.keyTags.includes(first!));
  expect(await holderKeys(app)).not.toContain(first);
});

it("another citizen says what becomes of the documents before they get in", async () => {
  const { app } = await launchWithDocuments(1);
  app.dispatch(sessionExpired());
  const login = logIn(app, emmaClark);
  await app.shows(DORVAN_ROUTES.IDENTITY_NOT_MATCHING_SCREEN);
  expect(app.store.getState().startup.status).not.toBe(StartupStatusEnum.AUTHENTICATED);
  app.dispatch(dorvanLifecycleWalletReset());
  app.dispatch(dorvanLifecycleIdentityCheckCompleted());
  await login;
  expect(walletOf(app).credentials).toEqual({ eid: O.none, credentials: [] });
  expect(app.store.getState().features.wallet.cards).toEqual({});
});

it("the pilot programme is asked until it answers, and joined by who isn't in it", async () => {
  phone.backend.trials.setState(mariaRossi, "UNSUBSCRIBED");
  const path = "/api/v1/trials/*";
  phone.backend.addFault({ path, kind: "status", status: 500, times: 1 });
  const app = await phone.launch();
  await logIn(app);
  await app.until(() => app.events.includes("TRIAL_SYSTEM_ACTIVATION_UPSERT_SUCCESS"));
  expect(phone.backend.requests(path).map(({ method }) => method)).toEqual(["GET", "GET", "POST"]);
  phone.backend.trials.setState(mariaRossi, "ACTIVE");
  app.dispatch(
    trialSystemActivationStatus.request(Object.keys(app.store.getState().trialSystem)[0]!)
  );
  await app.until(({ trialSystem }) =>
    Object.values(trialSystem).some(state => pot.toUndefined(state) === "ACTIVE")
  );
});

/** What becomes of stored documents, their cards and their keys. */
import { holdAnswer, untilAsked } from "@/../tests/answers";
import {
  activate,
  addDocument,
  cardsOf,
  documentsOf,
  keysOnPhone,
  unlock
} from "@/../tests/documentWallet";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { StartupStatusEnum } from "@/app/store/startupActions";
import {
  DorvanLifecycleState,
  dorvanCredentialsRemove,
  dorvanCredentialsStatusUpdated,
  dorvanKeysDeleted,
  dorvanLifecycleIdentityCheckCompleted,
  dorvanLifecycleStateUpdated,
  dorvanLifecycleWalletReset
} from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { profileLoadRequest } from "@/features/profile/store/profileActions";
import { logoutRequest } from "@/session/store/authenticationActions";
import { identificationRequest } from "@/session/store/identificationActions";

const emmaClark = "CLRMME90P61Z114T";

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(() => phone.off());

const launchAgain = async (last: LaunchedApp) => {
  await last.flush();
  const app = await phone.launch();
  await unlock(app);
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  return app;
};

it("a document that is removed while its status is asked for stays away, and so does its key", async () => {
  const first = await phone.launch();
  await logIn(first);
  await activate(first);
  await addDocument(first, "EuropeanDisabilityCard");
  await addDocument(first, "MDL");
  const unknown = documentsOf(first).map(({ keyTag }) => ({
    keyTag,
    storedStatusAttestation: { credentialStatus: "unknown" } as const
  }));
  first.dispatch(dorvanCredentialsStatusUpdated(unknown));
  // a former version of the app noted no keys
  first.dispatch(dorvanKeysDeleted(unknown.map(({ keyTag }) => keyTag)));
  // as if the app had been killed between storing the identity and this
  first.dispatch(dorvanLifecycleStateUpdated(DorvanLifecycleState.DORVAN_LIFECYCLE_OPERATIONAL));
  const path = "/dorvan/attestation-provider/status";
  const asked = phone.backend.requests(path).length;
  const answer = holdAnswer(phone.backend, { path });
  const app = await launchAgain(first);
  await app.until(() => cardsOf(app).length === 2);
  const [card, licence] = documentsOf(app);
  await untilAsked(phone.backend, path, asked + 1);
  app.dispatch(dorvanCredentialsRemove(card!));
  answer();
  await app.until(() => app.events.includes("DORVAN_CREDENTIALS_STATUS_UPDATED"));
  const expectLicenceAlone = async (now: LaunchedApp) => {
    await now.until(() => cardsOf(now).length > 0);
    expect(cardsOf(now)).toEqual(["DORVAN_MDL"]);
    expect(documentsOf(now)).toMatchObject([
      { keyTag: licence!.keyTag, storedStatusAttestation: { credentialStatus: "valid" } }
    ]);
    const keys = await keysOnPhone();
    expect([keys.includes(card!.keyTag), keys.includes(licence!.keyTag)]).toEqual([false, true]);
  };
  await expectLicenceAlone(app);
  const last = await launchAgain(app);
  await expectLicenceAlone(last);

  await addDocument(last, "MDL");
  await last.until(({ features }) => !features.dorvan.keyTags.includes(licence!.keyTag));
  expect(await keysOnPhone()).not.toContain(licence!.keyTag);
});

it("a document that is withdrawn while the app stays open is known as such after an unlock", async () => {
  const app = await phone.launch();
  await logIn(app);
  await activate(app);
  await addDocument(app, "MDL");
  const { state } = phone.backend.documentIssuer;
  const asked = (path: string) => phone.backend.requests(path).length;
  const status = "/dorvan/attestation-provider/status";
  const before = [asked(status), asked("/dorvan/wallet-provider/*")];
  state.status = "failure";
  const { now } = Date;
  const clock = jest.spyOn(Date, "now").mockImplementation(() => now() + 2 * 86_400_000);
  const isKnownAs = async (credentialStatus: string) => {
    app.dispatch(identificationRequest());
    await unlock(app);
    await app.until(
      () => documentsOf(app)[0]?.storedStatusAttestation?.credentialStatus === credentialStatus
    );
  };
  await isKnownAs("unknown");
  state.status = "invalid";
  await isKnownAs("invalid");
  expect(app.store.getState().features.wallet.cards.DORVAN_MDL).toMatchObject({
    status: "expired"
  });
  // the wallet itself may be in the middle of an issuance
  expect([asked(status), asked("/dorvan/wallet-provider/*")]).toEqual([before[0]! + 2, before[1]]);
  clock.mockRestore();
});

it("a key that the phone won't delete holds up neither its card nor the others, and goes later", async () => {
  const app = await phone.launch();
  await logIn(app);
  await activate(app);
  await addDocument(app, "EuropeanHealthInsuranceCard");
  await addDocument(app, "EuropeanDisabilityCard");
  await addDocument(app, "MDL");
  const documents = documentsOf(app);
  const left = async () => {
    const keys = await keysOnPhone();
    return documents.filter(({ keyTag }) => keys.includes(keyTag)).length;
  };
  /** beside those of the identity and of the wallet itself */
  const knows = (count: number) =>
    app.until(({ features }) => features.dorvan.keyTags.length === 2 + count);
  const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
  const { createEncryptedStorage }: typeof import("@/app/store/encryptedStorage") =
    require("@/app/store/encryptedStorage");
  const { deleteKey } = keyStore;
  const isStillStored: Array<boolean | undefined> = [];
  const refusing = jest.spyOn(keyStore, "deleteKey").mockImplementation(async tag => {
    const entry = await createEncryptedStorage().getItem("persist:dorvanCredentials");
    isStillStored.push(entry?.includes(tag));
    if (tag === documents[0]?.keyTag) {
      throw new Error("refused");
    }
    await deleteKey(tag);
  });
  for (const document of documents) {
    app.dispatch(dorvanCredentialsRemove(document));
  }
  await knows(1);
  expect([documents.length, cardsOf(app), await left()]).toEqual([3, [], 1]);
  // an app that is killed must not come back to a document without its key
  expect(new Set(isStillStored)).toEqual(new Set([false]));

  refusing.mockRestore();
  await addDocument(app, "MDL");
  await knows(1);
  app.dispatch(dorvanCredentialsRemove(documentsOf(app)[0]!));
  await knows(0);
  expect([cardsOf(app), await left()]).toEqual([[], 0]);
});

it("another citizen's wallet waits for its owner, unless this one empties it", async () => {
  const app = await phone.launch();
  await logIn(app);
  await activate(app);
  await addDocument(app, "MDL");
  const [licence] = documentsOf(app);
  const logOut = () => app.dispatch(logoutRequest({ withApiCall: true }));
  const comesUpon = async () => {
    const login = logIn(app, emmaClark);
    await app.shows(DORVAN_ROUTES.IDENTITY_NOT_MATCHING_SCREEN);
    const { features, trialSystem } = app.store.getState();
    expect([cardsOf(app), features.dorvan.walletInstance]).toEqual([[], {}]);
    expect(JSON.stringify(trialSystem)).not.toContain("ACTIVE");
    return { login };
  };

  phone.backend.revokeSessions();
  app.dispatch(profileLoadRequest());
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  await comesUpon();
  logOut();
  await logIn(app);
  await app.until(() => cardsOf(app).includes("DORVAN_MDL"));
  expect(documentsOf(app)).toEqual([licence]);

  logOut();
  const { login } = await comesUpon();
  app.dispatch(dorvanLifecycleWalletReset());
  app.dispatch(dorvanLifecycleIdentityCheckCompleted());
  await login;
  await app.until(({ features }) => features.dorvan.keyTags.length === 0);
  expect([documentsOf(app), cardsOf(app)]).toEqual([[], []]);
  expect(await keysOnPhone()).not.toContain(licence?.keyTag);
});

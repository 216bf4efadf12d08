import * as O from "fp-ts/Option";
import { logIn, switchOn } from "@/../tests/launchedApp";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import { dorvanStoreIntegrityKeyTag } from "@/features/dorvan/store/dorvanActions";
import { logoutSuccess } from "@/session/store/authenticationActions";

type Phone = Awaited<ReturnType<typeof switchOn>>;

let phone: Phone;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(async () => {
  jest.restoreAllMocks();
  await phone.off();
});

it("the help texts of the last launch stay until new ones have come", async () => {
  const first = await phone.launch();
  const texts = await first.until(({ content }) => pot.toUndefined(content.contextualHelp));
  await first.flush();

  phone.backend.addFault({ path: "*contextualhelp*", kind: "status", status: 500 });
  for (const _ of ["after one failed load", "after two"]) {
    const next = await phone.launch();
    const held = () => next.store.getState().content.contextualHelp;
    expect(held()).toEqual(pot.someLoading(texts));
    await next.until(() => pot.isError(held()));
    expect(pot.toUndefined(held())).toEqual(texts);
    await next.flush();
  }
});

const closedOnce = {
  "the plain storage": () => {
    const { records }: typeof import("@/platform/simulated/records") =
      require("@/platform/simulated/records");
    const texts = records<string>("keyValueStore");
    const read = texts.get;
    jest.spyOn(texts, "get").mockImplementation(key => {
      if (key !== "persist:root") {
        return read(key);
      }
      jest.restoreAllMocks();
      return Promise.reject(new Error("The storage is busy"));
    });
  },
  "the secure storage": () => {
    const { secureStorageFaults }: typeof import("@/platform/secureStorage") =
      require("@/platform/secureStorage");
    secureStorageFaults.set({
      get read() {
        secureStorageFaults.set({});
        return { code: "LOCKED", message: "The storage is closed" };
      }
    });
  }
};

it.each(Object.entries(closedOnce))(
  "%s that is closed for a moment ends no session, and no refusal is forgotten",
  async (_, close) => {
    const first = await phone.launch();
    await logIn(first);
    await first.flush();
    close();

    const next = await phone.launch();
    expect(next.store.getState().persistedPreferences.isMixpanelEnabled).toBe(false);
    await next.until(({ identification }) => identification.progress.kind === "started");
    expect(next.events).not.toContain("SESSION_INVALID");
    expect(next.events).not.toContain("SET_IS_MIXPANEL_INITIALIZED");
  }
);

it("who gives up a storage that can't be read any more begins at a login, which is stored", async () => {
  const first = await phone.launch();
  await logIn(first);
  first.dispatch(dorvanStoreIntegrityKeyTag("refused as well"));
  await first.flush();
  const { isStorageKeyLost }: typeof import("@/platform/secureStorage") =
    require("@/platform/secureStorage");
  isStorageKeyLost.set(true);
  const starting = phone.launch();
  const { giveUpStorage }: typeof import("@/app/root/store") = require("@/app/root/store");
  await giveUpStorage();

  const next = await starting;
  expect(next.store.getState().features.dorvan.issuance.integrityKeyTag).toEqual(O.none);
  await next.signIn();
  await next.shows(ROUTES.ONBOARDING_PIN);
  await next.createCode("162534");
  await next.startup(StartupStatusEnum.AUTHENTICATED);
  await next.flush();
  const last = await phone.launch();
  await last.until(({ identification }) => identification.progress.kind === "started");
});

it("what the phone has told a citizen goes with them, and outlasts a restart", async () => {
  const first = await phone.launch();
  await logIn(first);
  await first.flush();
  const { deliverNotification, notices, pushState }: typeof import("@/platform/push") =
    require("@/platform/push");
  pushState.update(state => ({ ...state, isAllowed: true }));
  deliverNotification({ title: "Comune di Montefiorito", message: "TARI", payload: {} });
  const next = await phone.launch();
  await next.until(({ identification }) => identification.progress.kind === "started");
  expect(notices.get()).toHaveLength(1);
  next.store.dispatch(logoutSuccess());
  expect(notices.get()).toEqual([]);
});

it("an app that is restored on another phone begins at the login", async () => {
  const first = await phone.launch();
  await logIn(first);
  await first.flush();
  // secure storage and keys stay on the old phone
  const { records }: typeof import("@/platform/simulated/records") =
    require("@/platform/simulated/records");
  const keys = records("keyStore");
  await keys.delete(await keys.keys());
  const { createSecureStorage }: typeof import("@/core/secureStorage") =
    require("@/core/secureStorage");
  await createSecureStorage().removeItem("persist:authentication");
  const { deletePin }: typeof import("@/session/pin") = require("@/session/pin");
  await deletePin();

  const restored = await phone.launch();
  await restored.signIn();
  await restored.shows(ROUTES.ONBOARDING_PIN);
});

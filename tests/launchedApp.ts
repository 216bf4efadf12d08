/**
 * The whole app but its screens, as a phone runs it: the real store, workers and storage against a local
 * backend. The phone outlives the app, so that a test can launch it again.
 *
 *     const phone = await switchOn();
 *     const app = await phone.launch();
 *     await logIn(app);
 */
import type { Action } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import type { Settings } from "@/app/config/settings";
import type { GlobalState } from "@/app/root/state";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { isRecord } from "@/core/collections";
import { createPinSuccess } from "@/features/onboarding/store/onboardingActions";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { idpSelected, loginSuccess } from "@/session/store/authenticationActions";
import { configRoutes } from "../backends/config";
import { mariaRossi } from "../backends/data/citizens";
import { type RunningBackend, startBackend } from "../backends/testing";
import { PATIENCE_MS } from "./patience";

/** The workers' pauses are this many times shorter. */
const HASTE = 100;
/** An answer keeps its time, and may come after the hastened app has given it up: the app goes on then. */
const LATE_MS = 10_000;

// an app goes on after its test, for as long as the process: its waits must not keep that running
const { setTimeout: start } = globalThis;
globalThis.setTimeout = Object.assign(
  (...timer: Parameters<typeof start>) => start(...timer).unref(),
  start
);

interface Wait {
  timer?: ReturnType<typeof start>;
}

const STEP_MS = 2;

/**
 * Waits step by step. On a busy machine each takes longer, as does all that is waited for: no limit of the app
 * is over before its time.
 */
const startWait = (ms: number, end: () => void, wait: Wait = {}): Wait => {
  const left = ms - STEP_MS;
  wait.timer = setTimeout(
    () => (left > 0 ? startWait(left, end, wait) : end()),
    Math.min(ms, STEP_MS)
  );
  return wait;
};

const provider = { id: "posteid", name: "Poste ID", logo: "", profileUrl: "" };

const phoneModule = "@/platform/simulated/phone";
const crashReportsModule = "@/analytics/crashReports";
const recordsModule = "@/platform/simulated/records";

/** What the phone keeps of an app that isn't running. */
const keptMemory = () => {
  const phone: typeof import("@/platform/simulated/phone") = jest.requireActual(phoneModule);
  const actual: typeof import("@/platform/simulated/records") = jest.requireActual(recordsModule);
  const kept = new Map<string, unknown>();
  const records = (name: string) => {
    const known = kept.get(name) ?? actual.records(name);
    kept.set(name, known);
    return known;
  };
  return () => {
    jest.doMock(phoneModule, () => phone);
    jest.doMock(recordsModule, () => ({ ...actual, records }));
  };
};

/** The innermost screen that a navigation leads to. */
const targetOf = (params: unknown): string | undefined =>
  isRecord(params)
    ? (targetOf(params.params) ??
      [params.screen, params.name].find(value => typeof value === "string"))
    : undefined;

interface Process {
  hasEnded: boolean;
}

const launch = async (backend: RunningBackend, process: Process) => {
  const waits: Array<number> = [];
  const listeners = new Set<() => void>();
  const changed = () => {
    for (const listener of [...listeners]) {
      listener();
    }
  };
  const hastened = (resolve: (value?: unknown) => void, ms: number, value?: unknown) => {
    waits.push(ms);
    changed();
    // an ended app would ask its backend for as long as other tests run, and slow them more and more
    return startWait(ms / HASTE, () => process.hasEnded || resolve(value));
  };
  jest.doMock("@redux-saga/delay-p", () => ({
    __esModule: true,
    default: (ms: number, value = true) => new Promise(resolve => hastened(resolve, ms, value))
  }));
  jest.doMock("@/platform/timers", () => ({
    backgroundTimer: {
      setTimeout: hastened,
      clearTimeout: (wait?: Wait) => clearTimeout(wait?.timer),
      setInterval,
      clearInterval
    }
  }));
  // what an ended app still asked or heard would count as the next one's
  jest.doMock("@/platform/http", () => {
    const http: typeof import("@/platform/http") = jest.requireActual("@/platform/http");
    const stopOnceEnded = () =>
      process.hasEnded ? new Promise<never>(() => undefined) : undefined;
    const httpFetch: typeof http.httpFetch = (...request) =>
      stopOnceEnded() ?? http.httpFetch(...request).finally(stopOnceEnded);
    return { ...http, httpFetch };
  });
  // the workers without the screens
  jest.doMock("@/navigation/AuthenticatedStack", () => ({}));
  const events: Array<string> = [];
  const actions: Array<Action> = [];
  let isLoginHeard = false;
  jest.doMock("@/analytics/tracker", () => ({
    actionTracking: () => (next: (action: Action) => unknown) => (action: Action) => {
      if (startApplicationInitialization.match(action) || loginSuccess.match(action)) {
        isLoginHeard = false;
      }
      isLoginHeard ||= action.type === "ANALYTICS_AUTHENTICATION_STARTED";
      events.push(action.type);
      actions.push(action);
      return next(action);
    }
  }));

  let failure: unknown;
  const crashReports: typeof import("@/analytics/crashReports") =
    jest.requireActual(crashReportsModule);
  jest.doMock(crashReportsModule, () => ({
    ...crashReports,
    // what the storage refuses names its entry, and is tried again
    captureException: (error: unknown, entry?: string) => {
      if (
        entry === undefined &&
        store.getState().startup.status !== StartupStatusEnum.AUTHENTICATED
      ) {
        failure ??= error;
        changed();
      }
    }
  }));

  const {
    navigationRef,
    setNavigationReady
  }: typeof import("@/navigation/service/NavigationService") =
    require("@/navigation/service/NavigationService");
  const {
    store,
    persistor,
    started
  }: typeof import("@/app/root/store") = require("@/app/root/store");
  const { setPin }: typeof import("@/session/pin") = require("@/session/pin");

  const screens: Array<string> = [];
  store.subscribe(changed);

  /** Rejects when a worker of the start fails, or the app says that it can't go on and stays at that. */
  const until = <T>(find: (state: GlobalState) => T | undefined | false) =>
    new Promise<T>((resolve, reject) => {
      const isStuck = () => store.getState().startup.transientError.showError;
      const wasStuck = isStuck();
      let lateness: ReturnType<typeof start> | undefined;
      const end = () => {
        clearTimeout(patience);
        clearTimeout(lateness);
        listeners.delete(check);
      };
      const giveUp = (cause?: unknown) => {
        end();
        const { status } = store.getState().startup;
        // some are repeated for as long as the app runs
        const different = events.filter((event, index) => event !== events[index - 1]);
        const seen = [`The startup stands at "${status}", after:`, ...different.slice(-25)];
        reject(new Error(seen.join("\n"), { cause }));
      };
      const check = () => {
        const found = find(store.getState());
        if (found !== undefined && found !== false) {
          end();
          resolve(found);
        } else if (failure !== undefined) {
          giveUp(failure);
        } else if (wasStuck || !isStuck()) {
          clearTimeout(lateness);
          lateness = undefined;
        } else {
          lateness ??= setTimeout(giveUp, LATE_MS);
        }
      };
      const patience = setTimeout(() => giveUp(), PATIENCE_MS);
      listeners.add(check);
      check();
    });

  await started;
  const navigator = {
    addListener: () => () => undefined,
    removeListener: () => undefined,
    getRootState: () => {
      const isLogin = store.getState().startup.status === StartupStatusEnum.NOT_AUTHENTICATED;
      return { routes: [{ name: isLogin ? ROUTES.AUTHENTICATION : ROUTES.MAIN }] };
    },
    getState: () => ({ routes: [{ name: ROUTES.MAIN }] }),
    getCurrentRoute: () => ({ name: screens.at(-1) }),
    dispatch: ({ payload }: { payload?: unknown }) => {
      const screen = targetOf(payload) ?? ROUTES.MAIN;
      screens.push(screen);
      events.push(`screen ${screen}`);
      changed();
    }
  };
  // only what the app's workers ask of a navigator
  navigationRef.current = navigator as unknown as typeof navigationRef.current;
  setNavigationReady();
  store.dispatch(startApplicationInitialization());

  const startup = (status: StartupStatusEnum) => until(state => state.startup.status === status);

  return {
    store,
    waits,
    events,
    /** all that were dispatched, as they were */
    actions,
    until,
    /** waits until a worker leads to this screen, counted from the last one waited for */
    shows: async (screen: string) => {
      await until(() => screens.includes(screen));
      screens.length = 0;
    },
    startup,
    dispatch: (action: Action) => store.dispatch(action),
    /** as the login's screens do, with a token that the backend gives to the device's key */
    signIn: async (fiscalCode = mariaRossi) => {
      // the status alone may tell of the session before
      await until(() => isLoginHeard);
      const publicKey = await until(({ lollipop }) => O.toUndefined(lollipop.publicKey));
      const token = await backend.signIn(fiscalCode, publicKey);
      store.dispatch(idpSelected(provider));
      store.dispatch(loginSuccess({ token, idp: provider.id }));
      return token;
    },
    /** as the screen does that asks for a new one */
    createCode: async (code: string) => {
      await setPin(code);
      store.dispatch(createPinSuccess());
    },
    flush: persistor.flush
  };
};

export const switchOn = async () => {
  const backend = await startBackend();
  const settings = await (await configRoutes().request(`${backend.url}/config.js`)).text();
  const restoreMemory = keptMemory();
  let running: Process = { hasEnded: false };
  return {
    backend,
    /** a new process; what an earlier one held in memory is gone */
    launch: (changes: Settings = {}) => {
      jest.resetModules();
      restoreMemory();
      // the server's own script, as a browser runs it
      new Function(settings)();
      globalThis.ZELVO_CONFIG = { ...globalThis.ZELVO_CONFIG, ...changes };
      running.hasEnded = true;
      running = { hasEnded: false };
      return launch(backend, running);
    },
    off: () => {
      running.hasEnded = true;
      return backend.close();
    }
  };
};

export type LaunchedApp = Awaited<ReturnType<typeof launch>>;

/** Logs in and answers what a citizen with a complete profile is asked on a new phone. */
export const logIn = async (app: LaunchedApp, fiscalCode = mariaRossi) => {
  const token = await app.signIn(fiscalCode);
  await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
  app.dispatch(setMixpanelEnabled(false));
  await app.shows(ROUTES.ONBOARDING_PIN);
  await app.createCode("162534");
  await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
  app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  // the profile then learns the app's version
  await app.until(() => app.events.includes("PROFILE_UPSERT_SUCCESS"));
  return token;
};

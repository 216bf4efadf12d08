/** What becomes of a change that the expired session had refused, whatever the citizen does next. */
import { mariaRossi } from "@/../backends/data/citizens";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import { ROUTES } from "@/app/store/routes";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { profileUpsert } from "@/features/profile/store/profileActions";
import { upsertUserDataProcessing } from "@/features/profile/store/userDataProcessingActions";
import { logoutRequest } from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import {
  identificationPinReset,
  identificationSuccess
} from "@/session/store/identificationActions";
import {
  isFastLoginUserInteractionNeededForSessionExpiredSelector,
  tokenRefreshSelector
} from "@/session/store/tokenRefresh";
import {
  askUserToRefreshSessionToken,
  refreshSessionToken
} from "@/session/store/tokenRefreshActions";

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(() => phone.off());

const emmaClark = "CLRMME90P61Z114T";
const exports = "/api/v1/user-data-processing";
const nonce = "/api/v1/fast-login/nonce/generate";
const exportData = upsertUserDataProcessing.request(UserDataProcessingChoiceEnum.DOWNLOAD);

const answer = async (app: LaunchedApp, choice: "yes" | "no") => {
  await app.until(isFastLoginUserInteractionNeededForSessionExpiredSelector);
  app.dispatch(askUserToRefreshSessionToken.success(choice));
  await app.until(({ identification: { progress } }) => progress.kind === "started");
};
const unlock = (app: LaunchedApp) => app.dispatch(identificationSuccess({ isBiometric: false }));
const renew = async (app: LaunchedApp) => {
  await answer(app, "yes");
  unlock(app);
};
/** as the code's screen does for who has been away for a while */
const comeBack = (app: LaunchedApp) =>
  app.dispatch(
    refreshSessionToken.request({
      withUserInteraction: false,
      showIdentificationModalAtStartup: false,
      showLoader: true
    })
  );

const passFingerprint = async (app: LaunchedApp) => {
  await app.shows(ROUTES.ONBOARDING_FINGERPRINT);
  app.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }));
};
const logInAgain = async (app: LaunchedApp) => {
  await app.signIn();
  await passFingerprint(app);
};
const logInWithNewCode = async (app: LaunchedApp) => {
  // a real login has a key of its own, which ends no session but its own
  await app.until(({ leftSessions }) => leftSessions.sessions.length === 0);
  await app.signIn();
  await app.shows(ROUTES.ONBOARDING_PIN);
  await app.createCode("273645");
};

it.each<[string, "a month" | "a year", (app: LaunchedApp) => Promise<unknown>, boolean]>([
  ["the session is renewed", "a year", renew, true],
  [
    "the renewal fails for a while",
    "a year",
    async app => {
      phone.backend.addFault({ path: nonce, kind: "status", status: 500 });
      await renew(app);
      await app.until(state => tokenRefreshSelector(state).kind === "transient-error");
      phone.backend.clearFaults();
    },
    true
  ],
  [
    "the citizen didn't want it renewed, and asks for the same again",
    "a year",
    async app => {
      await answer(app, "no");
      unlock(app);
      app.dispatch(exportData);
      await renew(app);
    },
    true
  ],
  [
    "the citizen didn't want it renewed, and comes back later",
    "a year",
    async app => {
      await answer(app, "no");
      comeBack(app);
    },
    true
  ],
  [
    "the citizen must log in again",
    "a year",
    async app => {
      phone.backend.revokeSessions();
      await renew(app);
      await logInAgain(app);
    },
    true
  ],
  ["the citizen must log in again", "a month", logInAgain, true],
  [
    "the citizen has forgotten the code",
    "a year",
    async app => {
      await answer(app, "yes");
      app.dispatch(identificationPinReset());
      await logInWithNewCode(app);
    },
    true
  ],
  [
    "the phone has lost the code, which leaves a logout alone",
    "a year",
    async app => {
      await answer(app, "no");
      unlock(app);
      const { secureStorage }: typeof import("@/platform/secureStorage") =
        require("@/platform/secureStorage");
      await secureStorage.remove();
      app.dispatch(exportData);
      await app.until(state => tokenRefreshSelector(state).kind === "no-pin-error");
      app.dispatch(logoutRequest({ withApiCall: false }));
      await logInWithNewCode(app);
      await passFingerprint(app);
    },
    false
  ],
  [
    "the citizen logs out",
    "a year",
    async app => {
      await answer(app, "yes");
      app.dispatch(logoutRequest({ withApiCall: true }));
      await logInAgain(app);
    },
    false
  ],
  ["another citizen logs in", "a month", app => logIn(app, emmaClark), false]
])("when %s, after %s", async (_, duration, happens, isDone) => {
  const app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: duration === "a year" }));
  await logIn(app);
  phone.backend.expireSessions();
  const { length: before } = app.events;
  const { length: since } = phone.backend.state.log;
  app.dispatch(exportData);
  // pressed twice
  app.dispatch(exportData);
  app.dispatch(profileUpsert.request({ is_email_enabled: false }));
  await happens(app);
  await app.until(() => app.events.includes("APPLICATION_INITIALIZED_ACTION", before));
  await app.until(() => !isDone || app.events.includes(upsertUserDataProcessing.success.type));
  const done = phone.backend.state.log
    .slice(since)
    .filter(({ method, path, status }) => method === "POST" && path === exports && status !== 401);
  expect(done.map(({ citizen }) => citizen)).toEqual(isDone ? [mariaRossi] : []);
  // an update of the profile isn't sent again
  expect(phone.backend.state.citizens.get(mariaRossi)?.profile.is_email_enabled).toBe(true);
});

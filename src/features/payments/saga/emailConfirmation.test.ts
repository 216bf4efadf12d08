import { mariaRossi } from "@/../backends/data/citizens";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { isEmailConfirmationAwaitedSelector } from "@/features/payments/store/emailConfirmation";
import { isProfileEmailValidatedSelector } from "@/features/profile/store/profile";
import { profileLoadRequest, profileLoadSuccess } from "@/features/profile/store/profileActions";
import { sessionInvalid } from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { identificationSuccess } from "@/session/store/identificationActions";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
const path = "/api/v1/profile";

const change = (is_email_validated: boolean) =>
  phone.backend.profile.change(phone.backend.state.citizens.get(mariaRossi)!, {
    is_email_validated
  });
const isKnownAsConfirmed = () => isProfileEmailValidatedSelector(app.store.getState());

const readProfile = () => {
  const since = app.events.length;
  app.dispatch(profileLoadRequest());
  return app.until(() => app.events.includes("PROFILE_LOAD_SUCCESS", since));
};

/** The app knows her new address as unconfirmed. */
beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch();
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
  app.dispatch(applicationChangeState("active"));
  change(false);
  await readProfile();
  phone.backend.state.log.length = 0;
});
afterEach(() => phone.off());

/** Gives what the citizen has met, and waits for the first of it. */
const press = (times = 1) => {
  const { onceEmailIsConfirmed }: typeof import("@/features/payments/emailConfirmation") =
    require("@/features/payments/emailConfirmation");
  const { alerts }: typeof import("@/platform/simulated/alerts") =
    require("@/platform/simulated/alerts");
  const met: Array<string> = [];
  return new Promise<typeof met>(resolve => {
    const meet = (what: string) => {
      met.push(what);
      resolve(met);
    };
    alerts.subscribe(() => meet("question"));
    for (let count = 0; count < times; count++) {
      onceEmailIsConfirmed(app.store, () => meet("payment"));
    }
  });
};

it.each([
  ["was confirmed since", true, undefined, "payment"],
  ["is still to be confirmed", false, undefined, "question"],
  ["can't be looked up", true, "status", "question"],
  ["isn't told in time", true, "silent", "question"]
] as const)("who presses and whose address %s", async (_, isConfirmed, kind, expected) => {
  change(isConfirmed);
  if (kind) {
    phone.backend.addFault({ path, method: "GET", kind, status: 500 });
  }
  expect(await press()).toEqual([expected]);
});

it("who presses twice pays once, after one look", async () => {
  change(true);
  const met = await press(2);
  expect(phone.backend.requests(path, "GET")).toHaveLength(1);
  await readProfile();
  expect(met).toEqual(["payment"]);
});

it("an expired session is renewed first, however long that takes", async () => {
  change(true);
  phone.backend.expireSessions();
  phone.backend.addFault({ path: "/api/v1/fast-login", kind: "slow", delayMs: 200 });
  const met = press();
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  expect(await met).toEqual(["payment"]);
});

it("who leaves the app meanwhile is asked nothing there, and may have confirmed it at the return", async () => {
  const since = app.events.length;
  const met = press();
  app.dispatch(applicationChangeState("background"));
  await app.until(() => app.events.includes(profileLoadSuccess.type, since));
  change(true);
  app.dispatch(applicationChangeState("active"));
  expect(await met).toEqual(["payment"]);
});

it("no button waits on for a session that has ended", () => {
  const isAwaited = () => isEmailConfirmationAwaitedSelector(app.store.getState());
  void press();
  expect(isAwaited()).toBe(true);
  app.dispatch(sessionInvalid());
  expect(isAwaited()).toBe(false);
});

it("a return finds out, and the next ones don't look any more", async () => {
  const comeBack = () => {
    app.dispatch(applicationChangeState("background"));
    app.dispatch(applicationChangeState("active"));
  };
  change(true);
  comeBack();
  await app.until(isKnownAsConfirmed);
  comeBack();
  await readProfile();
  expect(phone.backend.requests(path, "GET")).toHaveLength(2);
});

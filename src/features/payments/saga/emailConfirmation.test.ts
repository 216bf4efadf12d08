import { mariaRossi } from "@/../backends/data/citizens";
import { holdAnswer } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { isProfileEmailValidatedSelector } from "@/features/profile/store/profile";
import { profileLoadRequest } from "@/features/profile/store/profileActions";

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
  await logIn(app);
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

it("who presses twice pays once", async () => {
  change(true);
  const answer = holdAnswer(phone.backend, { path, method: "GET", times: 1 });
  const met = await press(2);
  answer();
  await readProfile();
  expect(met).toEqual(["payment"]);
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

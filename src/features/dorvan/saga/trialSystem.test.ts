import { mariaRossi } from "@/../backends/data/citizens";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import type { GlobalState } from "@/app/root/state";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import {
  trialSystemActivationStatus,
  trialSystemActivationStatusUpsert
} from "@/features/dorvan/store/trialSystem";
import { identificationSuccess } from "@/session/store/identificationActions";

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeAll(async () => {
  phone = await switchOn();
});
afterAll(() => phone.off());

it("the wallet's start asks until there is an answer, and enrols who isn't; each further answer counts", async () => {
  const { backend } = phone;
  const path = "/api/v1/trials/*";
  backend.trials.setState(mariaRossi, "UNSUBSCRIBED");
  backend.addFault({ path, method: "GET", kind: "status", status: 500, times: 2 });
  const app = await phone.launch();
  await logIn(app);
  const entry = await app.until(({ trialSystem }) =>
    Object.entries(trialSystem).find(([, state]) => pot.toUndefined(state) === "SUBSCRIBED")
  );
  const [trialId] = entry;
  expect(app.waits.filter(ms => ms === 5000 || ms === 10_000)).toEqual([5000, 10_000]);
  expect(backend.requests(path, "POST").map(({ body }) => body)).toEqual(["{}"]);

  const held = async (request: Parameters<typeof app.dispatch>[0]) => {
    app.dispatch(request);
    return app.until(({ trialSystem }) => {
      const now = trialSystem[trialId] ?? pot.none;
      return !pot.isLoading(now) && !pot.isUpdating(now) && now;
    });
  };
  const read = () => held(trialSystemActivationStatus.request(trialId));
  const enrol = () => held(trialSystemActivationStatusUpsert.request(trialId));
  const trials: typeof import("@/features/dorvan/store/trialSystem") =
    require("@/features/dorvan/store/trialSystem");
  const isOffered = () => trials.isDorvanTrialActiveSelector(app.store.getState());
  for (const state of ["SUBSCRIBED", "DISABLED", "ACTIVE"] as const) {
    backend.trials.setState(mariaRossi, state);
    expect(await read()).toEqual(pot.some(state));
  }
  expect(isOffered()).toBe(true);
  backend.addFault({ path, kind: "status", status: 500, times: 1 });
  expect(await read()).toEqual(pot.toError(pot.some("ACTIVE"), new Error("response status 500")));
  expect(isOffered()).toBe(true);

  backend.trials.setState(mariaRossi, "");
  expect(await read()).toEqual(pot.none);
  expect(isOffered()).toBe(false);
  backend.trials.state.enrolsLater = true;
  expect(await enrol()).toEqual(pot.toError(pot.none, new Error("response status 202")));
});

it("what the citizen is offered is known while the code is typed; nobody is enrolled before it", async () => {
  const { backend } = phone;
  const path = "/api/v1/trials/*";
  backend.trials.setState(mariaRossi, "UNSUBSCRIBED");
  const enrolments = () => backend.requests(path, "POST").length;
  const before = enrolments();
  const app = await phone.launch();
  await app.until(({ trialSystem }) =>
    Object.values(trialSystem).some(entry => pot.toUndefined(entry) === "UNSUBSCRIBED")
  );
  await app.until(({ identification }) => identification.progress.kind === "started");
  expect(enrolments()).toBe(before);
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await app.until(() => enrolments() > before);
});

it.each([
  [
    "each start",
    (app: LaunchedApp) =>
      app.dispatch(
        startApplicationInitialization({
          handleSessionExpiration: true,
          showIdentificationModalAtStartup: false
        })
      )
  ],
  [
    "each return that the code ends",
    (app: LaunchedApp) => app.dispatch(identificationSuccess({ isBiometric: false }))
  ]
])("%s finds out whether the citizen has been let in since", async (_, happen) => {
  const { backend } = phone;
  const path = "/api/v1/trials/*";
  backend.trials.setState(mariaRossi, "SUBSCRIBED");
  const app = await phone.launch();
  const isHeld =
    (state: string) =>
    ({ trialSystem }: GlobalState) =>
      Object.values(trialSystem).some(
        entry => pot.toUndefined(entry) === state && !pot.isLoading(entry)
      );
  await app.until(isHeld("SUBSCRIBED"));
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  const before = backend.requests(path, "GET").length;
  backend.trials.setState(mariaRossi, "ACTIVE");
  happen(app);
  await app.until(isHeld("ACTIVE"));
  expect(backend.requests(path, "GET")).toHaveLength(before + 1);
});

import { logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { cacheClearingRequest } from "@/features/developer/store/developerActions";
import { identificationSuccess } from "@/session/store/identificationActions";

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeEach(async () => {
  phone = await switchOn();
});
afterEach(async () => {
  jest.restoreAllMocks();
  await phone.off();
});

it("tells whoever went elsewhere meanwhile that nothing was cleared", async () => {
  const app = await phone.launch();
  await logIn(app);
  const { NavigationService }: typeof import("@/navigation/service/NavigationService") =
    require("@/navigation/service/NavigationService");
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  const variants = () => shownToasts.get().map(({ variant }) => variant);
  const screen = jest.spyOn(NavigationService, "getCurrentRouteKey").mockReturnValue("settings");
  app.dispatch(cacheClearingRequest());
  expect(variants()).toEqual([undefined]);
  screen.mockReturnValue("messages");
  await app.until(() => variants().includes("error"));
  expect(app.events).not.toContain("CLEAR_CACHE");
});

it("clears what can be loaded again, and opens by the code, however long the citizen was away", async () => {
  const app = await phone.launch({ FETCH_MAX_RETRIES: "1" });
  await logIn(app);
  const path = "/api/v1/profile";
  phone.backend.addFault({ path, kind: "offline" });
  app.dispatch(cacheClearingRequest());
  await app.until(() => app.events.includes("PROFILE_LOAD_FAILURE"));
  phone.backend.clearFaults();
  expect(app.store.getState().startup.status).toBe(StartupStatusEnum.AUTHENTICATED);

  app.dispatch(cacheClearingRequest());
  await app.startup(StartupStatusEnum.INITIAL);
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now);
  app.dispatch(applicationChangeState("background"));
  clock.mockReturnValue(now + 2 * 60 * 60 * 1000);
  app.dispatch(applicationChangeState("active"));
  await app.until(({ identification }) => identification.progress.kind === "started");
  expect(app.events.filter(type => type === "CLEAR_CACHE")).toHaveLength(1);
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await app.startup(StartupStatusEnum.AUTHENTICATED);
});

import { logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { korvelActivationUpsert } from "@/features/korvel/store/korvelActions";
import { identificationSuccess } from "@/session/store/identificationActions";

const path = "/api/v1/korvel/activation";

it("who switches the service off and leaves for 31 s learns after the unlock that it is done", async () => {
  const phone = await switchOn();
  // notifications that are off for everybody can still be refused for oneself
  phone.backend.korvel.enable(false);
  const app = await phone.launch();
  await logIn(app);
  phone.backend.addFault({ path, method: "POST", kind: "silent", afterWork: true });
  const calls: Array<string> = [];
  app.dispatch(
    korvelActivationUpsert.request({
      value: false,
      onSuccess: () => calls.push("onSuccess"),
      onFailure: () => calls.push("onFailure")
    })
  );
  await app.until(() => phone.backend.requests(path, "POST").length === 1);

  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now);
  app.dispatch(applicationChangeState("background"));
  clock.mockReturnValue(now + 31_000);
  app.dispatch(applicationChangeState("active"));
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await app.until(({ identification }) => identification.progress.kind === "identified");

  // the connection didn't survive
  const { changeSettings }: typeof import("@/platform/simulated/phone") =
    require("@/platform/simulated/phone");
  changeSettings({ isOnline: false });
  changeSettings({ isOnline: true });
  await app.until(() => app.events.includes("KORVEL_ACTIVATION_UPSERT_SUCCESS"));
  expect(calls).toEqual(["onSuccess"]);
  clock.mockRestore();
  await phone.off();
});

import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { ROUTES } from "@/app/store/routes";
import { getNetworkErrorMessage } from "@/core/errors";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import {
  getZendeskConfig,
  getZendeskToken,
  zendeskSelectedCategory,
  zendeskStopPolling,
  zendeskSupportCancel,
  zendeskSupportCompleted,
  zendeskSupportFailure,
  zendeskSupportStart
} from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { zendeskKESTOCategory } from "@/features/support/ticketFields";
import { zendeskTokenSelector } from "@/session/store/authentication";
import {
  checkCurrentSession,
  logoutRequest,
  sessionExpired,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";

type Phone = Awaited<ReturnType<typeof switchOn>>;

let phone: Phone;
let app: LaunchedApp;
beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch();
  await logIn(app);
});
afterEach(() => phone.off());

const tokenStatus = (status: string) =>
  app.until(({ assistanceTools }) => assistanceTools.zendesk.getZendeskTokenStatus === status);
const count = (type: string) => app.events.filter(event => event === type).length;
const happens = (type: string, times = 1) => app.until(() => count(type) >= times);

const general = {
  startingRoute: "n/a",
  assistanceForPayment: false,
  assistanceForCard: false,
  assistanceForKesto: false
};

it("a check of the session leaves the support token to the citizen's open request", async () => {
  app.dispatch(getZendeskToken.request());
  await tokenStatus("success");
  const token = zendeskTokenSelector(app.store.getState());
  expect(token).toBeDefined();

  const checks = count(checkCurrentSession.success.type);
  app.dispatch(checkCurrentSession.request());
  await happens(checkCurrentSession.success.type, checks + 1);
  expect(zendeskTokenSelector(app.store.getState())).toBe(token);
});

it("the session is checked until the desk has closed, and once after", async () => {
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  const checks = count(checkCurrentSession.success.type);
  app.dispatch(zendeskSupportCompleted());
  await happens(checkCurrentSession.success.type, checks + 2);
  app.dispatch(zendeskStopPolling());
  const passes = count("ZENDESK_POLLING_ITERATION");
  await happens(checkCurrentSession.success.type, checks + passes);
  // whatever follows the last check has run by the end of another request
  app.dispatch(getZendeskToken.request());
  await tokenStatus("success");
  expect(count("ZENDESK_POLLING_ITERATION")).toBe(passes);
});

it.each([
  ["general questions", {}, ZENDESK_ROUTES.HELP_CENTER],
  ["a signature", { assistanceForKesto: true }, ZENDESK_ROUTES.ASK_PERMISSIONS]
])("help about %s opens its screen, and a failure is told", async (_, matter, screen) => {
  app.dispatch(zendeskSupportStart({ ...general, ...matter }));
  await app.shows(screen);
  app.dispatch(zendeskSupportFailure("no topic"));
  await app.shows(ROUTES.WORKUNIT_GENERIC_FAILURE);
});

it("without a desk a request about a signature is a mail at once", async () => {
  const { isSupportDeskInstalled }: typeof import("@/platform/supportDesk") =
    require("@/platform/supportDesk");
  const { openedLinks }: typeof import("@/platform/links") = require("@/platform/links");
  isSupportDeskInstalled.set(false);
  app.dispatch(zendeskSupportStart({ ...general, assistanceForKesto: true }));
  app.dispatch(zendeskSelectedCategory(zendeskKESTOCategory));
  await happens(zendeskSupportCompleted.type);
  expect(openedLinks.get()).toEqual([expect.stringMatching(/^mailto:.*=Firma con Zelvo$/)]);
});

it("help closes alone, whatever was begun over it and though another request has ended", async () => {
  const { isSupportDeskInstalled }: typeof import("@/platform/supportDesk") =
    require("@/platform/supportDesk");
  const { navigationRef }: typeof import("@/navigation/service/NavigationService") =
    require("@/navigation/service/NavigationService");
  const [home, message, help] = [
    ROUTES.MAIN,
    MESSAGES_ROUTES.MESSAGES_NAVIGATOR,
    ZENDESK_ROUTES.MAIN
  ].map(name => ({ name }));
  const open = jest.spyOn(navigationRef.current!, "getRootState");
  const dispatch = jest.spyOn(navigationRef.current!, "dispatch");
  isSupportDeskInstalled.set(false);
  app.dispatch(zendeskSupportStart(general));
  app.dispatch(zendeskSupportStart({ ...general, assistanceForKesto: true }));
  app.dispatch(zendeskSelectedCategory(zendeskKESTOCategory));
  await happens(zendeskSupportCompleted.type);
  dispatch.mockClear();
  open.mockReturnValue({ routes: [home, message, help] } as never);
  app.dispatch(zendeskSupportCancel());
  expect(dispatch.mock.calls.flat()).toEqual([
    expect.objectContaining({ type: "RESET", payload: { routes: [home, message], index: 1 } })
  ]);
});

it("the desk closes when the session is renewed or ends", () => {
  const { deskScreen, supportDesk }: typeof import("@/platform/supportDesk") =
    require("@/platform/supportDesk");
  const renewal = refreshSessionToken.request({
    withUserInteraction: false,
    showIdentificationModalAtStartup: false,
    showLoader: false
  });
  const logout = logoutRequest({ withApiCall: false });
  for (const action of [renewal, logout, sessionExpired(), sessionInvalid()]) {
    const onClose = jest.fn();
    supportDesk.showTickets(onClose);
    expect(deskScreen.get()).toBeDefined();
    app.dispatch(action);
    expect([action.type, deskScreen.get()]).toEqual([action.type, undefined]);
    expect(onClose).toHaveBeenCalledTimes(1);
  }
});

it.each([
  ["are missing", { kind: "status", status: 404 }, "response status 404"],
  ["never come", { kind: "offline" }, "timeout"]
] as const)("topics that %s are a failure that says why", async (_, fault, reason) => {
  phone.backend.addFault({ path: "/content/assistanceTools/zendesk.json", ...fault });
  app.dispatch(getZendeskConfig.request());
  const error = await app.until(
    ({ assistanceTools: { zendesk } }) =>
      zendesk.zendeskConfig.kind === "error" && zendesk.zendeskConfig.error
  );
  expect(getNetworkErrorMessage(error)).toBe(reason);
});

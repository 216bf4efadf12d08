import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { InitializedProfile } from "@/api/backend/profile";
import type { ContextualHelp } from "@/api/content/contextualHelp";
import type { Zendesk } from "@/api/content/zendesk";
import { loadContextualHelpData } from "@/app/content/store/contentActions";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import type { SignatureRequestDetailView } from "@/features/kesto/api/records";
import { kestoSignatureRequestFromId } from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { assistanceData } from "@/features/support/assistanceData";
import {
  getZendeskConfig,
  getZendeskToken,
  zendeskSupportCompleted
} from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { zendeskKestoId } from "@/features/support/ticketFields";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { links, openedLinks } from "@/platform/links";
import { changeSettings } from "@/platform/simulated/phone";
import { isSupportDeskInstalled } from "@/platform/supportDesk";
import { idpSelected, loginSuccess } from "@/session/store/authenticationActions";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { ZendeskSupportHelpCenter } from "./ZendeskSupportHelpCenter";

const { HELP_CENTER, ASK_PERMISSIONS, CHOOSE_CATEGORY, PANIC_MODE, ERROR_REQUEST_ZENDESK_TOKEN } =
  ZENDESK_ROUTES;
const ask = () => screen.queryByText(I18n.t("support.helpCenter.cta.contactSupport"));

const about = {
  startingRoute: "n/a",
  assistanceForPayment: false,
  assistanceForCard: false,
  assistanceForKesto: false
};
const open = (assistanceForPayment: boolean, ...earlier: ReadonlyArray<Action>) =>
  openScreen(
    {
      [HELP_CENTER]: ZendeskSupportHelpCenter,
      [ASK_PERMISSIONS]: undefined,
      [CHOOSE_CATEGORY]: undefined,
      [PANIC_MODE]: undefined,
      [ERROR_REQUEST_ZENDESK_TOKEN]: undefined
    },
    { params: { ...about, assistanceForPayment }, earlier }
  );
const loggedIn = [
  idpSelected({ id: "posteid", name: "Poste ID", logo: "", profileUrl: "" }),
  loginSuccess({ token: "session", idp: "posteid" })
];
const topics = (panicMode: boolean) => getZendeskConfig.success({ panicMode } as Zendesk);
const noTopics = getZendeskConfig.failure({ kind: "timeout" });

it.each([
  ["about anything", topics(false), false, true, CHOOSE_CATEGORY],
  ["about a payment", topics(false), true, true, ASK_PERMISSIONS],
  ["while the desk is out of order", topics(true), true, true, PANIC_MODE],
  ["without topics", noTopics, false, true, ASK_PERMISSIONS],
  ["without topics and desk", noTopics, false, false, HELP_CENTER]
])("a request %s", async (_, config, isPayment, hasDesk, next) => {
  isSupportDeskInstalled.set(hasDesk);
  const { dispatch, navigation, count } = open(isPayment, config);
  fireEvent.press(ask()!);
  // those that had failed are asked for once more
  await dispatch(config);
  expect(navigation.getCurrentRoute()?.name).toBe(next);
  const isMail = next === HELP_CENTER;
  expect([count(zendeskSupportCompleted), openedLinks.get().length]).toEqual(
    isMail ? [1, 1] : [0, 0]
  );
});

it("a press outlasts another screen while its token comes, and the unlock prompt while the topics do", async () => {
  isSupportDeskInstalled.set(true);
  const { dispatch, navigation } = open(false, ...loggedIn);
  const shown = () => navigation.getCurrentRoute()?.name;
  fireEvent.press(ask()!);
  await act(async () => navigation.navigate(PANIC_MODE));
  await dispatch(getZendeskToken.success());
  expect(shown()).toBe(PANIC_MODE);
  await act(async () => navigation.goBack());
  await dispatch(identificationRequest());
  await dispatch(topics(false));
  expect(shown()).toBe(HELP_CENTER);
  await dispatch(identificationSuccess({ isBiometric: false }));
  expect(shown()).toBe(CHOOSE_CATEGORY);
  await act(async () => navigation.goBack());
  expect(shown()).toBe(HELP_CENTER);
});

it("who is logged in needs a token first, and reads when there is none", async () => {
  isSupportDeskInstalled.set(true);
  const { dispatch, navigation, count } = open(false, topics(false), ...loggedIn);
  fireEvent.press(ask()!);
  expect([count(getZendeskToken.request), navigation.getCurrentRoute()?.name]).toEqual([
    1,
    HELP_CENTER
  ]);
  await dispatch(getZendeskToken.failure());
  expect(navigation.getCurrentRoute()?.name).toBe(ERROR_REQUEST_ZENDESK_TOKEN);
});

it.each([
  ["can write to the desk once their address is confirmed", true, true, true],
  ["can't before", true, false, false],
  ["can write a mail all the same where there is no desk", false, false, true]
])("a citizen %s", (_, hasDesk, is_email_validated, canAsk) => {
  isSupportDeskInstalled.set(hasDesk);
  const profile = { email: "maria@example.org", is_email_validated } as InitializedProfile;
  open(false, topics(false), profileLoadSuccess(profile));
  expect(ask() !== null).toBe(canAsk);
});

it.each([
  ["was left", ROUTES.MAIN, {}],
  ["is under way", KESTO_ROUTES.MAIN, { [zendeskKestoId]: "R" }]
] as const)("a ticket names only a signing that is under way: one %s", (_, asking, fields) => {
  const signing = kestoSignatureRequestFromId.success({ id: "R" } as SignatureRequestDetailView);
  openScreen(
    { [asking]: undefined, [HELP_CENTER]: ZendeskSupportHelpCenter },
    { earlier: [signing] }
  );
  act(() => NavigationService.navigate(HELP_CENTER, about));
  expect(assistanceData().customFields).toEqual(fields);
});

it("help that is missing is asked for as the page opens, and again as the network comes back", async () => {
  const recover_password = "https://posteid.example/recupero";
  const idps = { posteid: { recover_password } };
  const document = { version: 1, it: { idps, screens: [] }, en: { idps, screens: [] } };
  const { dispatch, count } = openScreen(
    { [HELP_CENTER]: ZendeskSupportHelpCenter },
    {
      params: { ...about, faqCategories: ["authentication_IPD_selection"] },
      earlier: [
        applicationChangeState("active"),
        loadContextualHelpData.failure(new Error("offline"))
      ]
    }
  );
  const asked = () => count(loadContextualHelpData.request);
  expect(asked()).toBe(1);
  changeSettings({ isOnline: false });
  await dispatch(loadContextualHelpData.failure(new Error("offline")));
  await act(async () => changeSettings({ isOnline: true }));
  expect(asked()).toBe(2);

  fireEvent.press(screen.getByText(I18n.t("faq.8.title")));
  expect(screen.queryByText("Poste ID")).toBeNull();
  await dispatch(loadContextualHelpData.success(document as unknown as ContextualHelp));
  fireEvent.press(await screen.findByText("Poste ID"));
  await act(async () => undefined);
  expect(openedLinks.get().at(-1)).toBe(recover_password);
});

it.each([
  ["doesn't lead into an app that hasn't started", StartupStatusEnum.ONBOARDING, []],
  ["leads into the app", StartupStatusEnum.AUTHENTICATED, ["zelvoit://main/services"]]
])("help %s", async (_, status, opened) => {
  const heard: Array<string> = [];
  const stop = links.onUrl(url => heard.push(url));
  const contextualHelp = { title: "", body: "Apri i [Servizi](zelvoit://main/services)" };
  openScreen(
    { [HELP_CENTER]: ZendeskSupportHelpCenter },
    { params: { ...about, contextualHelp }, earlier: [startupLoadSuccess(status)] }
  );
  fireEvent.press(await screen.findByText(/Servizi$/));
  await act(async () => undefined);
  stop();
  expect(heard).toEqual(opened);
});

it("where there is no desk, the mail names the signing that is under way", async () => {
  isSupportDeskInstalled.set(false);
  const signing = kestoSignatureRequestFromId.success({ id: "R-77" } as SignatureRequestDetailView);
  const { dispatch } = openScreen(
    { [KESTO_ROUTES.MAIN]: undefined, [HELP_CENTER]: ZendeskSupportHelpCenter },
    { earlier: [signing, noTopics] }
  );
  act(() => NavigationService.navigate(HELP_CENTER, about));
  fireEvent.press(ask()!);
  await dispatch(noTopics);
  expect(openedLinks.get().at(-1)).toContain("R-77");
});

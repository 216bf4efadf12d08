import { mariaRossi } from "@/../backends/data/citizens";
import { supportDeskAccount as known } from "@/../backends/supportDesk/account";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { resetPhone } from "@/platform/simulated/phone";
import {
  addToTicket,
  deskScreen,
  isSupportDeskInstalled,
  loadDeskAccount,
  sendTicket,
  supportDesk,
  writeDraft
} from "./supportDesk";
import { supportDesk as nativeDesk } from "./supportDesk.native";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  backend.reset();
  await resetPhone();
});

const details = { customFields: { "1900004702053": "messaggi" }, tags: ["3.0.0"], log: ["a"] };

const introduce = (token?: string, isNamed = token !== undefined) => {
  supportDesk.configure({
    url: `${backend.url}/support-desk`,
    key: known.ZENDESK_KEY,
    logId: known.ZENDESK_LOG_ID,
    appId: isNamed ? known.ZENDESK_JWT_APP_ID : known.ZENDESK_ANONYMOUS_APP_ID,
    clientId: isNamed ? known.ZENDESK_JWT_CLIENT_ID : known.ZENDESK_ANONYMOUS_CLIENT_ID
  });
  supportDesk.identify({ token });
};
const supportToken = async (citizen?: string) => `support-${await backend.signIn(citizen)}`;

const open = (about = details) => {
  const handlers = { onSent: jest.fn(), onClose: jest.fn() };
  supportDesk.openTicket(about, handlers);
  const screen = deskScreen.get();
  if (screen?.kind !== "newTicket") {
    throw new Error("The desk has no new ticket open");
  }
  return { screen, ...handlers };
};
const write = async (text: string) => {
  const { user } = await loadDeskAccount();
  writeDraft(user, text);
  return user;
};

const loseAnswer = () =>
  backend.addFault({ path: "/support-desk/tickets/*", kind: "offline", afterWork: true, times: 1 });

it("keeps a citizen's tickets through a new token, and apart from anybody else's", async () => {
  introduce(await supportToken());
  const { screen, onSent, onClose } = open();
  await sendTicket(await write("Non ricevo messaggi"), screen);
  expect([onSent.mock.calls.length, onClose.mock.calls.length]).toEqual([1, 0]);
  expect(backend.supportDesk.state.tickets).toMatchObject([{ user: mariaRossi, details }]);

  introduce();
  expect(await supportDesk.countTickets()).toBe(0);
  await sendTicket(await write("Non riesco a entrare"), open().screen);
  expect(await supportDesk.countTickets()).toBe(1);

  backend.revokeSessions();
  introduce(await supportToken());
  backend.supportDesk.reply();
  const { tickets } = await loadDeskAccount();
  expect(tickets).toMatchObject([{ comments: [{ text: "Non ricevo messaggi" }] }]);
  writeDraft(tickets[0]!.id, "E ora?");
  expect((await addToTicket(tickets[0]!.id)).tickets[0]?.comments).toHaveLength(2);
});

it.each([
  ["a citizen's token under the anonymous configuration", "support-none", false],
  ["a token that nobody was given", "support-none", true],
  ["nobody under the citizens' configuration", undefined, true]
])("refuses %s", async (_, token, isNamed) => {
  introduce(token, isNamed);
  await expect(supportDesk.countTickets()).rejects.toThrow("401");
});

it("a text whose answer got lost makes one ticket, and what wasn't sent stays for its writer alone", async () => {
  const token = await supportToken();
  introduce(token);
  const { screen, onSent, onClose } = open();
  const maria = await write("Aiuto");
  loseAnswer();
  await expect(sendTicket(maria, screen)).rejects.toThrow();
  supportDesk.dismiss();
  supportDesk.dismiss();
  expect([onSent.mock.calls.length, onClose.mock.calls.length]).toEqual([0, 1]);

  introduce();
  expect((await loadDeskAccount()).user).not.toBe(maria);
  introduce(token);
  const account = await sendTicket(maria, open().screen);
  expect(account.tickets).toMatchObject([{ comments: [{ text: "Aiuto" }] }]);
});

it.each([
  ["another text", "Non pago", details],
  ["another topic", "Aiuto", { ...details, customFields: { "1900004702053": "pagamenti" } }]
])("%s makes a ticket of its own after an answer got lost", async (_, text, about) => {
  introduce(await supportToken());
  loseAnswer();
  await expect(sendTicket(await write("Aiuto"), open().screen)).rejects.toThrow();
  await sendTicket(await write(text), open(about).screen);
  expect(backend.supportDesk.state.tickets).toMatchObject([
    { details: about, comments: [{ text }] },
    { details, comments: [{ text: "Aiuto" }] }
  ]);
});

it.each([
  ["a real phone", nativeDesk],
  ["a simulated one without it", supportDesk]
])("without a desk, as on %s, its screens close at once", async (_, desk) => {
  isSupportDeskInstalled.set(false);
  const onClose = jest.fn();
  desk.openTicket(details, { onSent: onClose, onClose });
  desk.showTickets(onClose);
  desk.dismiss();
  expect(desk.isAvailable()).toBe(false);
  expect(onClose).toHaveBeenCalledTimes(2);
});

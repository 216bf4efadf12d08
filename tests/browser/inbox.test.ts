/** The lists of messages: what a citizen does with them before opening any. */
import { mariaRossi } from "@/../backends/data/citizens";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
});
afterEach(() => phone.close());

/** as a finger does */
const draw = async (dx: number, dy: number) => {
  const { mouse } = phone.page;
  await mouse.move(195, 400);
  await mouse.down();
  await mouse.move(195 + dx, 400 + dy, { steps: 8 });
  await mouse.up();
};

const isGone = (message: RegExp) =>
  phone.page.getByRole("button", { name: message }).waitFor({ state: "detached" });

it("shows the newest messages, older ones page by page, and moves them to the archive and back", async () => {
  const { control, state } = phone.backend;
  const citizen = state.citizens.get(mariaRossi)!;
  citizen.messages = citizen.messages.filter(({ isArchived }) => !isArchived).slice(0, 29);
  await phone.page.reload();
  await phone.settled();

  await phone.finds("button", /TARI/);
  control.deliver({ subject: "Appena arrivato" });
  await draw(0, 200);
  await phone.finds("button", /Appena arrivato/);

  state.log = [];
  for (const last of [11, 23, 29]) {
    await phone.page.mouse.wheel(0, 10_000);
    await phone.page.getByTestId(`wrapped_message_list_item_${last}`).waitFor();
  }
  expect(state.log.filter(({ path }) => path === "/api/v1/messages")).toHaveLength(2);

  await draw(-150, 0);
  await phone.heading("Il tuo archivio è vuoto");
  await draw(150, 0);
  // leads back to the top of the list
  await phone.tap(/^Messaggi$/);
  await phone.hold(/Appena arrivato/);
  // ends the selection only
  await phone.gesture("goBack");
  await phone.finds("tab", /^Messaggi/);
  await phone.hold(/Appena arrivato/);
  await phone.tap(/TARI/);
  await phone.tap(/^Archivia$/);
  await phone.sees("Operazione riuscita!");
  await isGone(/Appena arrivato/);

  await phone.tap("Archiviati");
  await phone.finds("button", /TARI/);
  await phone.hold(/Appena arrivato/);
  await phone.tap("Ripristina");
  await isGone(/Appena arrivato/);
  expect(citizen.messages.filter(({ isArchived }) => isArchived)).toMatchObject([
    { subject: "TARI: avviso di pagamento della prima rata" }
  ]);
});

it.each([
  ["link", () => phone.gesture("followLink", "zelvoit://main/wallet")],
  ["notification", () => phone.tapNotification(phone.backend.control.deliver().id)]
])(
  "messages are all moved, and the citizen hears of it, though a %s leads elsewhere",
  async (_, lead) => {
    const { control, state } = phone.backend;
    const archived = () =>
      state.citizens.get(mariaRossi)!.messages.filter(({ isArchived }) => isArchived).length;
    await phone.settled();
    const before = archived();
    await phone.hold(/TARI/);
    await phone.tap(/Biblioteca civica/);
    const answer = holdAnswer(control, { path: "/api/v1/messages/*/message-status" });
    const moving = phone.page.waitForRequest("**/message-status");
    await phone.tap(/^Archivia$/);
    await moving;
    await lead();
    answer();
    await phone.sees("Operazione riuscita!");
    expect(archived()).toBe(before + 2);
  }
);

it("finds messages by their words, and has a citizen agree before it opens a delicate one", async () => {
  await phone.settled();
  await phone.tap(/^Cerca/);
  await phone.sees("Inserisci almeno tre caratteri");
  await phone.type("Inserisci il testo", "REFERTO");
  await phone.finds("button", /Un nuovo referto/);
  await phone.sees(/scorri prima la lista/);
  await phone.type("Inserisci il testo", "referto smarrito");
  await isGone(/Un nuovo referto/);
  await phone.sees("Nessun risultato trovato");
  await phone.sees(/Cerchiamo tra i titoli.* scorri prima la lista/);

  await phone.type("Inserisci il testo", "referto");
  const path = "/api/v1/third-party-messages/*/precondition";
  phone.backend.control.addFault({ path, kind: "status", status: 500, times: 1 });
  await phone.tap(/Un nuovo referto/);
  await phone.tap("Riprova");
  await phone.heading("Questo messaggio contiene dati sanitari");
  await phone.tap("Chiudi");
  await phone.tap(/Un nuovo referto/);
  await phone.tap("Continua");
  await phone.heading("Referto degli esami del sangue");
});

it("a message that was withdrawn says so, and leaves the results of a search", async () => {
  await phone.settled();
  await phone.tap(/^Cerca/);
  const { messages } = phone.backend.state.citizens.get(mariaRossi)!;
  for (const [text, row] of [
    ["tari", /TARI/],
    // its citizen would have to agree first
    ["referto", /Un nuovo referto/]
  ] as const) {
    await phone.type("Inserisci il testo", text);
    await phone.finds("button", row);
    messages.splice(
      messages.findIndex(({ subject }) => row.test(subject)),
      1
    );
    await phone.tap(row);
    await phone.heading("Questo messaggio non è più disponibile");
    expect(await phone.page.getByRole("button", { name: "Riprova" }).count()).toBe(0);
    await phone.tap("Chiudi");
    await isGone(row);
  }
});

it("a list or a message that couldn't be loaded is tried again when the citizen comes back", async () => {
  const { control } = phone.backend;
  const comeBack = async (clockOffset: number) => {
    control.clearFaults();
    await phone.gesture("moveAppTo", "background");
    // too short for the unlock code
    await phone.gesture("changeSettings", { clockOffset });
    await phone.gesture("moveAppTo", "active");
  };
  control.addFault({ path: "/api/v1/messages", kind: "status", status: 500 });
  await phone.settled();
  await phone.finds("button", "Riprova");
  await comeBack(12_000);
  await phone.finds("button", /TARI/);

  control.addFault({ path: "/api/v1/messages/*", kind: "status", status: 500 });
  await phone.tap(/TARI/);
  await phone.finds("button", "Riprova");
  await comeBack(24_000);
  await phone.heading(/^TARI/);
});

it("a list or a message that failed without a network comes with it", async () => {
  const setOnline = (isOnline: boolean) => phone.gesture("changeSettings", { isOnline });
  const { messages } = phone.backend.state.citizens.get(mariaRossi)!;
  const { subject } = messages.find(({ isArchived }) => isArchived)!;
  await phone.settled();
  await phone.finds("button", /TARI/);
  await setOnline(false);
  await phone.tap("Archiviati");
  await phone.finds("button", "Riprova");
  await setOnline(true);
  const archived = await phone.finds("button", new RegExp(subject));

  await setOnline(false);
  await archived.click();
  await phone.finds("button", "Riprova");
  await setOnline(true);
  await phone.heading(subject);
});

it("lets the phone rest: nothing moves but what shows the citizen that they wait", async () => {
  const { page } = phone;
  const isMoving = (expected: boolean) =>
    page.waitForFunction(
      wanted =>
        document.getAnimations().some(({ playState }) => playState === "running") === wanted,
      expected
    );
  // below the prompt for the unlock code, and beside an archive that nobody has opened yet
  await page.getByText(/TARI/).first().waitFor({ state: "attached" });
  await isMoving(false);
  await phone.settled();
  await isMoving(false);

  const answer = holdAnswer(phone.backend.control, { path: "/api/v1/messages" });
  await phone.tap("Archiviati");
  await isMoving(true);
  await phone.tap("Servizi");
  await phone.heading("Servizi");
  await isMoving(false);
  await phone.tap("Messaggi");
  await isMoving(true);
  answer();
  await isMoving(false);
});

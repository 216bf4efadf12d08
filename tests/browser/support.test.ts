/** The support desk: from a "?" to a request, its answer, or a mail. */
import { mariaRossi } from "@/../backends/data/citizens";
import { DeferredPromise } from "@/core/deferred";
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
afterEach(() => phone.close());

const topics = "/content/assistanceTools/zendesk.json";
const helpButton = () => I18n.t("global.accessibility.contextualHelp.open.label");

const openMessage = async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap(/TARI/);
  await isOnMessage();
};
const isOnMessage = () => phone.heading("TARI: avviso di pagamento della prima rata");

const askForHelp = async () => {
  await phone.tap(helpButton());
  await phone.heading("Hai bisogno d’aiuto?");
};
const holdTopics = async () => {
  const { e1: released, e2: letGo } = DeferredPromise<void>();
  await phone.page.route(`**${topics}`, async route => {
    await released;
    await route.continue();
  });
  return letGo;
};
/** The token for the desk has come, and the topics are still missing. */
const askTooEarly = async () => {
  const answered = phone.page.waitForResponse(response => response.url().includes("fields=(z"));
  await phone.tap("Apri una richiesta");
  await answered;
};
const chooseTopic = async (topic: string) => {
  await phone.heading("Seleziona un argomento");
  await phone.tap(topic);
};
const writeAndSend = async (text: string) => {
  await phone.type("Scrivi come possiamo aiutarti", text);
  await phone.tap("Invia");
  await phone.finds("textbox", "Aggiungi un messaggio");
};
const tickets = () => phone.backend.supportDesk.state.tickets;
const openedLinks = () => phone.page.evaluate(() => window.simulatedPhone!.openedLinks.get());

const comeBackAfter40Seconds = async () => {
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 40_000 });
  await phone.gesture("openApp");
  await phone.unlock();
};

it("a request from a message tells the desk what it is about, and its answer is read there", async () => {
  await openMessage();
  await askForHelp();
  await phone.tap("Apri una richiesta");
  await chooseTopic("Messaggi");
  await phone.heading("Puoi darci più dettagli?");
  await phone.tap("Non ricevo messaggi");
  await phone.heading("Ci dai il tuo consenso?");
  await phone.sees("Maria Rossi");
  await phone.tap("Consenti");
  await writeAndSend("Dov'è la seconda rata?");
  expect(tickets()).toMatchObject([
    {
      user: mariaRossi,
      details: {
        customFields: {
          "1900004702053": "messaggi",
          "1900004702093": "non_ricevuti",
          "4414316795921": expect.stringMatching(/^Simulated Android phone · Android 14$/),
          "4414316660369": "3.0.0"
        },
        tags: ["3.0.0"]
      }
    }
  ]);
  await phone.tap("Chiudi");
  await isOnMessage();

  phone.backend.supportDesk.reply("Arriva a giugno.");
  await askForHelp();
  await phone.tap("Richieste in corso");
  await phone.heading("Ci dai il tuo consenso?");
  await phone.tap("Consenti");
  await phone.tap(/Dov'è la seconda rata/);
  await phone.sees("Arriva a giugno.");
});

it("a request stays the citizen's over an unlock, with the text begun and the last topic alone", async () => {
  await openMessage();
  await askForHelp();
  await phone.tap("Apri una richiesta");
  await chooseTopic("Messaggi");
  await phone.tap("Non ricevo messaggi");
  await phone.heading("Ci dai il tuo consenso?");
  await phone.gesture("goBack");
  await phone.heading("Puoi darci più dettagli?");
  await phone.gesture("goBack");
  await chooseTopic("Pagamenti");
  await phone.heading("Ci dai il tuo consenso?");
  await comeBackAfter40Seconds();
  await phone.tap("Consenti");
  await phone.type("Scrivi come possiamo aiutarti", "Ho pagato due volte");

  await phone.gesture("changeSettings", { clockOffset: 0 });
  await comeBackAfter40Seconds();
  await isOnMessage();
  await askForHelp();
  await phone.tap("Apri una richiesta");
  await chooseTopic("Pagamenti");
  await phone.tap("Consenti");
  await phone.finds("textbox", "Scrivi come possiamo aiutarti");
  await phone.sees("Ho pagato due volte");
  await phone.tap("Invia");
  await phone.finds("textbox", "Aggiungi un messaggio");
  expect(tickets()).toMatchObject([{ user: mariaRossi, details: { tags: ["3.0.0"] } }]);
  expect(tickets()[0]?.details.customFields).toMatchObject({ "1900004702053": "pagamenti" });
  expect(tickets()[0]?.details.customFields).not.toHaveProperty("1900004702093");
});

it("help that was asked for twice closes once, and the next press opens it again", async () => {
  await openMessage();
  for (const _ of ["first", "second"]) {
    // the second press meets what has come to stand there
    await (await phone.finds("button", helpButton())).dblclick();
    await phone.heading("Hai bisogno d’aiuto?");
    const close = await phone.finds("button", I18n.t("global.accessibility.contextualHelp.close"));
    // for a moment it takes no press
    await phone.rest();
    await close.click();
    await isOnMessage();
    await phone.rest();
  }
});

it("a press that comes before the topics waits for them; the mail names a topic whole", async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.control.addFault({
    path: topics,
    kind: "status",
    status: 200,
    body: {
      panicMode: false,
      zendeskCategories: {
        id: "1",
        categories: [{ value: "bonus", description: { "it-IT": "Bonus & rimborsi #2" } }]
      }
    }
  });
  await phone.settled();
  const letTopicsCome = await holdTopics();
  await askForHelp();
  await askTooEarly();
  await phone.heading("Hai bisogno d’aiuto?");
  letTopicsCome();
  await chooseTopic("Bonus & rimborsi #2");
  await phone.tap("Non consentire");
  await phone.sees(/^mailto:/);
  expect(await openedLinks()).toEqual([
    "mailto:assistenza@zelvo.example?subject=Bonus %26 rimborsi %232"
  ]);
  await phone.gesture("openApp");
  await phone.finds("tab", "Messaggi");
});

it("topics that were out of reach when the help opened are there at the press", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  phone.backend.control.addFault({ path: topics, kind: "status", status: 500 });
  const failed = phone.page.waitForResponse(response => response.url().includes(topics));
  await askForHelp();
  await failed;
  phone.backend.control.clearFaults();
  await phone.tap("Apri una richiesta");
  await chooseTopic("Messaggi");
});

it("topics that come late open nothing for who has turned to the requests made before", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  const letTopicsCome = await holdTopics();
  await askForHelp();
  await askTooEarly();
  for (const _ of ["before they come", "after"]) {
    await phone.tap("Richieste in corso");
    await phone.sees(/^Per caricare le tue richieste/);
    letTopicsCome();
    await phone.gesture("goBack");
    await phone.heading("Hai bisogno d’aiuto?");
  }
});

it("before the login, topics that can't be read end on the failure screen, and that in the login", async () => {
  phone = await openPhone();
  phone.backend.control.addFault({ path: topics, kind: "status", status: 500 });
  await phone.tap("Entra con SPID");
  await phone.tap(/accesso rapido/);
  await phone.sees(/^Poste ID$/i);
  await phone.tap(helpButton());
  await phone.tap("Apri una richiesta");
  await phone.tap("Chiudi");
  await phone.sees(/^Poste ID$/i);
});

it("on a phone without a desk a request ends in a mail, and nothing asks for tickets", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.page.evaluate(() => window.simulatedPhone!.isSupportDeskInstalled.set(false));
  await phone.settled();
  await askForHelp();
  expect(await phone.page.getByRole("button", { name: "Richieste in corso" }).count()).toBe(0);
  await phone.tap("Apri una richiesta");
  await chooseTopic("Messaggi");
  await phone.tap("Non ricevo messaggi");
  await phone.sees(/^mailto:/);
  expect(await openedLinks()).toEqual([
    "mailto:assistenza@zelvo.example?subject=Messaggi: Non ricevo messaggi"
  ]);
  await phone.gesture("openApp");
  await phone.finds("tab", "Messaggi");

  phone.backend.control.addFault({ path: topics, kind: "status", status: 500 });
  await phone.tap(helpButton());
  await phone.tap("Apri una richiesta");
  await phone.sees(/^mailto:/);
  expect((await openedLinks()).at(-1)).toBe("mailto:assistenza@zelvo.example?subject=Assistenza");
  expect(phone.backend.control.requests("/api/v1/session")).not.toContainEqual(
    expect.objectContaining({ query: expect.stringContaining("(zendeskToken)") })
  );
});

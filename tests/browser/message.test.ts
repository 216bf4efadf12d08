/** One message: what it says, and all that a citizen does with it. */
import { randomBytes } from "node:crypto";
import { PDFDocument } from "@cantoo/pdf-lib";
import { mariaRossi } from "@/../backends/data/citizens";
import { DeferredPromise } from "@/core/deferred";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  // These tests begin behind the login, with Maria's mailbox.
  phone = await openPhone({ signedIn: true });
  await phone.settled();
});
afterEach(() => phone.close());

/**
 * The text of a message is shown in a frame of its own. The locator looks for it anew at each use,
 * so it also fits a message opened later.
 */
const text = () => phone.page.frameLocator("iframe").last();

const tapNotification = (id: string) => phone.tapNotification(id);

// The reminder is set, removed, and set again after its calendar has gone. The numbers and the
// sender's address follow.
it("reminds of a notice, shows how it stands, and tells its numbers and whom to ask", async () => {
  const { notice } = phone.backend.state.citizens
    .get(mariaRossi)!
    .messages.find(({ subject }) => subject.startsWith("TARI"))!.payment!;
  await phone.tap(/TARI/);
  await phone.heading("TARI: avviso di pagamento della prima rata");
  await phone.finds("button", /124,50 €/);
  await phone.finds("button", "Paga");

  await phone.tap("Aggiungi promemoria");
  await phone.tap("Famiglia");
  await phone.sees("Promemoria aggiunto");
  // Reads the simulated calendar anew at each call, since the events change between the checks.
  const events = () => phone.page.evaluate(() => window.simulatedPhone!.calendarState.get().events);
  // The array has to match in length, so a second event for the same notice would fail here.
  expect(await events()).toMatchObject([
    { title: "TARI: avviso di pagamento della prima rata", calendarId: "family", allDay: true }
  ]);
  await phone.tap("Rimuovi promemoria");
  await phone.tap("Rimuovi il promemoria");
  await phone.sees("Promemoria rimosso");
  expect(await events()).toEqual([]);
  // the phone no longer has the chosen calendar
  await phone.page.evaluate(() =>
    window.simulatedPhone!.calendarState.update(state => ({
      ...state,
      calendars: state.calendars.filter(({ id }) => id !== "family")
    }))
  );
  // The calendar is asked for again, though one was chosen before: the reminder must not go to one
  // that no longer exists.
  await phone.tap("Aggiungi promemoria");
  await phone.tap("Personale");
  // The button changes once the reminder is set. Waiting for it keeps the next line from reading
  // the calendar too early.
  await phone.finds("button", "Rimuovi promemoria");
  expect(await events()).toMatchObject([{ calendarId: "personal" }]);

  await phone.tap("Mostra altri dati");
  await phone.tap(/^Codice avviso/);
  // Compared strictly with the number in the backend, so a label or a space copied along would
  // fail.
  expect(await phone.page.evaluate(() => window.simulatedPhone!.clipboardText.get())).toBe(
    notice.number
  );
  await phone.gesture("goBack");
  await phone.tap("Contatta il mittente");
  await phone.tap("Invia un’email");
  expect(await phone.page.evaluate(() => window.simulatedPhone!.openedLinks.get())).toEqual([
    expect.stringMatching(/^mailto:.+@/)
  ]);
});

it("shows a document, keeps and shares it, and says when it can't be had", async () => {
  const { control, state } = phone.backend;
  const certificates = state.citizens
    .get(mariaRossi)!
    .messages.find(({ subject }) => subject.startsWith("I certificati"))!;
  // a sender's name for a file may say anything
  const [certificate, family] = certificates.thirdParty!.attachments;
  // Changes the backend's own message before it is opened. Only the name of the second attachment
  // differs from before.
  Object.assign(certificates, {
    thirdParty: { attachments: [certificate, { ...family, name: "../../x.pdf" }] }
  });
  await phone.tap(/I certificati che hai chiesto/);
  // Fails once, so the same tap works the second time and shows that a failed download can be
  // repeated.
  control.addFault({ path: "*/attachments/*", kind: "status", status: 500, times: 1 });
  await phone.tap("../../x.pdf");
  await phone.sees(/Non sono riuscito a scaricare/);
  await phone.tap("../../x.pdf");
  const drawn = phone.page.getByLabel("Anteprima del documento PDF").locator("img").first();
  // The picture's own pixels, not its size on the screen: stretching it by style would leave this
  // number as it is.
  const sharpness = () => drawn.evaluate((picture: HTMLImageElement) => picture.naturalWidth);
  // The width before zooming. After the double click 951 is expected, about 2.6 times as much.
  expect(await sharpness()).toBe(366);
  await drawn.dblclick();
  // drawn anew as it is seen, not stretched
  await phone.page.waitForFunction(() =>
    [...document.querySelectorAll("section img")].some(
      picture => picture instanceof HTMLImageElement && picture.naturalWidth === 951
    )
  );
  await phone.tap("Salva il documento");
  // The message repeats the name just as the sender wrote it, path and all.
  await phone.sees("Il documento ../../x.pdf è stato salvato nella cartella Download.");
  await phone.tap("Condividi il documento");
  await phone.tap("Invia");

  await phone.gesture("goBack");
  // This time the download itself succeeds but brings no readable document, so the app has to say
  // that there is no preview instead of asking to try again.
  control.addFault({ path: "*/attachments/*", kind: "malformed", times: 1 });
  await phone.tap("Certificato di residenza.pdf");
  await phone.heading("L’anteprima non è disponibile");
  await phone.sees(/Contatta l'ente mittente/);
});

it("shows a large document whose pages have any shape, though the script that reads such ones can't be had", async () => {
  // The two pages are extremes: the first is 1440 times as wide as it is high, the second nine
  // times as high as it is wide.
  const large = await PDFDocument.create();
  large.addPage([14_400, 10]);
  large.addPage([100, 900]);
  // Random bytes can't be compressed, so the saved file really stays above two million bytes.
  await large.attach(randomBytes(2_000_000), "large.bin");
  const body = Buffer.from(await large.save());
  await phone.page.route("**/attachments/*", route =>
    route.fulfill({ body, contentType: "application/pdf" })
  );
  // Remembers that the script was asked for. Without this the test would also pass if the document
  // were never large enough to need it.
  let isRefused = false;
  await phone.page.route("**/documentWorker*", route => {
    isRefused = true;
    return route.abort();
  });
  await phone.tap(/I certificati che hai chiesto/);
  await phone.tap("Certificato di residenza.pdf");
  const strip = phone.page.getByLabel("Anteprima del documento PDF").locator("img").nth(1);
  // The position counts from the picture's upper left corner. Without it the click would go to the
  // middle of the long strip.
  await strip.dblclick({ position: { x: 100, y: 100 } });
  await phone.page.waitForFunction(() =>
    [...document.querySelectorAll("section img")].some(
      picture => picture instanceof HTMLImageElement && picture.naturalWidth === 951
    )
  );
  expect(isRefused).toBe(true);
});

it("has nothing to press below a text that is still to come, and would move it", async () => {
  // Handlers wait for e1, and calling e2 lets them go on. The later tests use the same pair to
  // hold an answer back.
  const { e1: released, e2: release } = DeferredPromise<void>();
  // Holds the script that the text needs, so that the message is open while its text is missing.
  await phone.page.route("**/markup-*.js", async route => {
    await released;
    await route.continue();
  });
  await phone.tap(/I certificati che hai chiesto/);
  await phone.heading("I certificati che hai chiesto sono pronti");
  // Matches an attachment and the button for contacting the sender, both of which stand below the
  // text.
  const below = phone.page
    .getByText(/residenza\.pdf|Contatta il mittente/)
    .filter({ visible: true });
  // Counting doesn't wait, so the heading above has to be there first, or an empty page would
  // pass.
  expect(await below.count()).toBe(0);
  release();
  // The second match is waited for, so both are there again. The text is then looked at once,
  // without waiting, since it may not come later than they do.
  await below.nth(1).waitFor();
  expect(await text().getByText("sei mesi").isVisible()).toBe(true);
});

it("runs nothing that a text holds, and leaves no word of it out", async () => {
  // Four of the paragraphs try to change the title of the page, by a script, by two kinds of image
  // and by a link. In the last one the colon before the account number could be taken for markup,
  // and the number would be lost.
  phone.backend.control.deliver({
    subject: "Coordinate per il bonifico",
    markdown: [
      "<script>top.document.title = 'taken'</script>",
      ":img[x]{src=x onerror=\"top.document.title='taken'\"}",
      "<img src=x onerror=\"top.document.title='taken'\">",
      "[Non aprire](javascript:top.document.title='taken')",
      "Versa la somma a IBAN:IT60X0542811101000000123456 entro domani"
    ].join("\n\n")
  });
  // Loads the app anew so that it fetches the delivered message; after that it is locked.
  await phone.page.reload();
  await phone.unlock();
  await phone.tap(/Coordinate per il bonifico/);
  await text().getByText("IBAN:IT60X0542811101000000123456 entro domani").waitFor();
  await text().getByText("Non aprire").click();
  expect(await text().locator("[onerror], [href]").count()).toBe(0);
  // Read last, after the link was clicked, so that each of the attempts has had its chance.
  expect(await phone.page.title()).toBe("Zelvo");
});

it("opens from its notification, but a legal one only where the citizen can agree first", async () => {
  const { control, state } = phone.backend;
  const legal = control.deliver({
    subject: "Una notifica a valore legale",
    service: "korvel-notifiche",
    tag: "KORVEL",
    thirdParty: { attachments: [] }
  });
  // What the backend was asked about the legal message's contents. Such a request would count as
  // opening it.
  const reads = () =>
    state.log.filter(({ path }) => path.includes(`third-party-messages/${legal.id}`));
  // Without a consent to show, the notification may lead only to the inbox: the message stays
  // unread and its contents aren't requested.
  await tapNotification(legal.id);
  await phone.finds("tab", "Ricevuti");
  expect([legal.isRead, reads()]).toEqual([false, []]);

  // how one opening ended says nothing of the next
  control.addFault({ path: "/api/v1/messages/*", kind: "status", status: 500, times: 1 });
  await phone.tap(/Biblioteca civica/);
  await phone.heading("C'è un problema temporaneo, riprova.");
  await phone.tap("Riprova");
  await phone.heading("Il libro che hai prenotato è arrivato");

  // This notification comes while another message is open, and going back has to lead to that one.
  await tapNotification(control.deliver({ subject: "Il tuo turno allo sportello" }).id);
  await phone.heading("Il tuo turno allo sportello");
  await phone.gesture("goBack");
  await phone.heading("Il libro che hai prenotato è arrivato");
});

it("a document that arrives late opens over its message only", async () => {
  const { messages } = phone.backend.state.citizens.get(mariaRossi)!;
  const { thirdParty } = messages.find(({ subject }) => subject.startsWith("I certificati"))!;
  // Gives the notice the attachments of the certificates, so that one message has both a document
  // to load and a payment to move on to.
  Object.assign(messages.find(({ subject }) => subject.startsWith("TARI"))!, { thirdParty });
  const { e1: released, e2: arrive } = DeferredPromise<void>();
  await phone.page.route("**/attachments/**", async route => {
    await released;
    await route.continue();
  });
  const preview = phone.page.getByLabel("Anteprima del documento PDF");

  await phone.tap(/TARI/);
  await phone.tap("Certificato di residenza.pdf");
  // Leaves the message while its download is still held back.
  await phone.tap("Paga");
  const payment = await phone.finds("button", "Vai al pagamento");
  arrive();
  // Only when the download has ended does a missing preview prove anything.
  await phone.page.getByLabel("Download in corso").waitFor({ state: "detached" });
  expect([await payment.isVisible(), await preview.count()]).toEqual([true, 0]);

  // The document waited for its message: it opens once the citizen is back there, and a further
  // step back closes it.
  await phone.gesture("goBack");
  await preview.waitFor();
  await phone.gesture("goBack");
  await phone.heading(/^TARI/);
});

// Covers two sheets: the one with a notice's numbers and the one that asks for consent.
it("a tapped notification takes the sheet of another message away, and its message is listed at once", async () => {
  const { control } = phone.backend;
  await phone.tap(/TARI/);
  await phone.tap("Mostra altri dati");
  // Kept to check later that this very sheet has gone, not just that the new message is in front.
  const sheet = await phone.heading("Dati identificativi");
  await tapNotification(control.deliver({ subject: "Il tuo turno allo sportello" }).id);
  await phone.heading("Il tuo turno allo sportello");
  await sheet.waitFor({ state: "hidden" });
  await phone.gesture("goBack");
  await phone.heading(/^TARI/);
  await phone.gesture("goBack");
  // No reload comes before this, so the list must have taken in the new message by itself.
  await phone.finds("button", /Il tuo turno allo sportello/);

  // a sheet that asks for consent stands over the search, though the list of messages owns it
  await phone.tap(/^Cerca/);
  await phone.type("Inserisci il testo", "referto");
  await phone.tap(/Un nuovo referto/);
  const consent = await phone.heading("Questo messaggio contiene dati sanitari");
  await tapNotification(control.deliver({ subject: "La biblioteca chiude prima" }).id);
  await phone.heading("La biblioteca chiude prima");
  await consent.waitFor({ state: "hidden" });
});

it("what was begun from a message lies below the one that a notification opens, also if that is the same", async () => {
  const { id } = phone.backend.state.citizens
    .get(mariaRossi)!
    .messages.find(({ subject }) => subject.startsWith("TARI"))!;
  await phone.tap(/TARI/);
  await phone.tap("Paga");
  await phone.finds("button", "Vai al pagamento");
  // The first round puts the message above the payment, the second finds it already in front. The
  // second may not stack it again, or the single step back below would end at the message and not
  // at the payment.
  for (const _ of ["opens it", "finds it open"]) {
    await tapNotification(id);
    await phone.heading(/^TARI/);
  }
  await phone.gesture("goBack");
  await phone.tap("Vai al pagamento");
  await phone.heading("Seleziona un metodo");
});

it("a payment that was given up leaves its notice payable, and who comes back reads how it stands by then", async () => {
  const { notice } = phone.backend.state.citizens
    .get(mariaRossi)!
    .messages.find(({ subject }) => subject.startsWith("TARI"))!.payment!;
  const { e1: released, e2: deleteIt } = DeferredPromise<void>();
  // Only the request that gives the payment up is held. The others pass at once, so the payment
  // can begin as usual.
  await phone.page.route("**/transactions/*", async route => {
    if (route.request().method() === "DELETE") {
      await released;
    }
    await route.continue();
  });
  await phone.tap(/TARI/);
  await phone.tap("Paga");
  await phone.tap("Vai al pagamento");
  await (await phone.finds("radio", /Visa/)).click();
  await phone.tap("Continua");
  await phone.heading("Scegli chi gestirà il pagamento");
  // a step back, then out
  await phone.gesture("goBack");
  await phone.heading("Seleziona un metodo");
  await phone.gesture("goBack");
  await phone.tap("Sì, interrompi");
  await phone.tap("Chiudi");
  // As long as the backend hasn't confirmed the end of the payment, the notice counts as being
  // paid. Once it has, the button returns without a tap by the citizen.
  await phone.sees("In corso");
  deleteIt();
  await phone.finds("button", "Paga");

  // by somebody else
  notice.refusal = "PAA_PAGAMENTO_DUPLICATO";
  await phone.gesture("moveAppTo", "background");
  // Two minutes pass in the background. The app then asks for the code, and afterwards it must
  // show the new state and not the one it remembers.
  await phone.gesture("changeSettings", { clockOffset: 2 * 60_000 });
  await phone.gesture("moveAppTo", "active");
  await phone.unlock();
  await phone.sees("Pagato");
});

it("a notification whose message needs consent leads to the top of the inbox, and asks for it there", async () => {
  const { control } = phone.backend;
  // Enough messages to make the inbox much longer than the screen.
  control.fillMailbox(60, mariaRossi);
  await phone.page.reload();
  await phone.settled();
  // Delivers a message that needs consent, taps its notification and declines. Its row then has to
  // be in full view, whatever place the citizen came from.
  const land = async (subject: string) => {
    const { id } = control.deliver({
      subject,
      precondition: { when: "ALWAYS", title: `Prima di aprire: ${subject}`, markdown: "Leggi." },
      thirdParty: { attachments: [] }
    });
    await tapNotification(id);
    const consent = await phone.heading(`Prima di aprire: ${subject}`);
    await phone.tap("Annulla");
    await consent.waitFor({ state: "hidden" });
    const row = await phone.finds("button", new RegExp(subject));
    // All four edges have to lie within the window. It is waited for, as the list may still be
    // scrolling.
    await phone.page.waitForFunction(
      element => {
        const { left, top, right, bottom } = element!.getBoundingClientRect();
        return left >= 0 && top >= 0 && right <= innerWidth && bottom <= innerHeight;
      },
      await row.elementHandle()
    );
  };
  await phone.tap("Archiviati");
  await phone.page.getByTestId("message_list_archive").getByRole("button").first().waitFor();
  await land("Referto di marzo");

  // The wheel scrolls what lies under the mouse, so the mouse is put over the list first.
  await phone.page.mouse.move(195, 400);
  // Starts waiting before the scrolling does. The row at 20 joins the page only when the list has
  // come down far enough, which ends the scrolling.
  const isLow = phone.page
    .getByTestId("wrapped_message_list_item_20")
    .waitFor({ state: "attached" });
  await phone.scrollUntil("message_list_inbox", isLow);
  await land("Referto di aprile");
});

// Each case leaves another screen open under the services tab. The second is the hardest: the page
// that the message leads to is already there, and going back must still end at the message.
it.each([
  ["services", () => phone.tap("Agenzia Nazionale dei Tributi")],
  [
    "the same service",
    () =>
      phone.gesture(
        "followLink",
        "zelvoit://services/service-detail?serviceId=anagrafe-montefiorito"
      )
  ],
  ["settings", () => phone.tap("Impostazioni")]
])(
  "back from its service, or from where its button leads, is the message, with %s below",
  async (_, open) => {
    await phone.tap("Servizi");
    await open();
    const subject = "Il tuo turno allo sportello";
    // The part between the dashes describes a button and where it leads. Only the last word is
    // text.
    const markdown =
      '---\nit:\n  cta_1:\n    text: "Scegli la lingua"\n    action: "zelvoit://profile/preferences"\n---\nDomani.';
    await tapNotification(phone.backend.control.deliver({ subject, markdown }).id);
    await phone.heading(subject);
    await phone.tap("Carta d'identità e certificati");
    // The switch shows that the service's page has opened, before the step back is taken.
    await phone.finds("switch", "Contattarti in app");
    await phone.gesture("goBack");
    await phone.heading(subject);
    await phone.tap("Scegli la lingua");
    await phone.heading("Preferenze");
    await phone.gesture("goBack");
    await phone.heading(subject);
  }
);

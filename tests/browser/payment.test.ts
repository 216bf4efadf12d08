/** A notice is paid: from its message over the steps of the payment to the bank's page, and back. */
import { mariaRossi } from "@/../backends/data/citizens";
import { DeferredPromise } from "@/core/deferred";
import { type OpenPhone, openPhone } from "./phone";

const subject = "TARI: seconda rata";
const authorization = "/wallet/ecommerce/zelvo/v2/transactions/*/auth-requests";

/**
 * The pattern ends right after the id: /v2/transactions/abc matches,
 * /v2/transactions/abc/auth-requests doesn't. A route on it holds back the question about a
 * transaction and lets the authorisation pass.
 */
const transaction = /\/v2\/transactions\/[^/]+$/;

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  // Amounts are in cents: 6140 shows as 61,40 €, and the fee of 1,10 € that goOnToSummary()
  // chooses makes it 62,50 €.
  phone.backend.control.deliver({ subject, pay: { amount: 6140, reason: subject } });
  await phone.settled();
});
afterEach(() => phone.close());

const choose = async (name: string | RegExp) => (await phone.finds("radio", name)).click();

/** with the card of a bank that asks 1,10 € */
const goOnToSummary = async (message = subject, price = "62,50 €") => {
  await phone.tap(message);
  await phone.tap("Paga");
  await phone.tap("Vai al pagamento");
  await choose(/Visa/);
  await phone.tap("Continua");
  await phone.heading("Scegli chi gestirà il pagamento");
  await phone.tap("Continua");
  // Looks for the button without pressing it, so that a test can still cut the network before it
  // pays. The price has to include the fee: 30,00 € and 1,10 € make 31,10 €.
  await phone.finds("button", `Paga ${price}`);
};

/**
 * A locator is looked up anew at each use, so this may be called before the bank's page is there,
 * and a click waits for it. The last frame in the document is taken for the bank's.
 */
const bankButton = () =>
  phone.page.frameLocator("iframe").last().getByRole("link", { name: /^Paga/ });
const payAtBank = () => bankButton().click();
/**
 * The other endings lie behind "Altri esiti", so that is opened first. The frame is handed back
 * for callers that go on reading the bank's page, as payAndStay() does.
 */
const endAtBank = async (end: string) => {
  const bank = phone.page.frameLocator("iframe").last();
  await bank.getByText("Altri esiti").click();
  await bank.getByRole("link", { name: end }).click();
  return bank;
};
/** The page stays open, and doesn't lead back to the app. */
const payAndStay = async () => {
  const bank = await endAtBank("Pagato, senza ritorno");
  await bank.getByRole("heading", { name: "Pagamento eseguito" }).waitFor();
};
/** The platform doesn't know yet what the bank has decided. */
const delayPlatform = () =>
  phone.backend.control.addFault({
    path: "/wallet/ecommerce/zelvo/v2/transactions/*",
    method: "GET",
    kind: "status",
    status: 200,
    body: { transactionId: "", status: "AUTHORIZATION_REQUESTED", payments: [] }
  });
/** Until the app has asked what they did there. */
const closeBankPage = async () => {
  // Without this wait the gesture could come before the bank's page and leave the summary instead.
  await bankButton().waitFor();
  await phone.gesture("goBack");
  await phone.page.locator("[aria-busy=true]").waitFor({ state: "detached" });
};
/**
 * Tests that leave the bank and return expect one request here: a second would mean that the
 * payment was authorised anew and not taken up where it was.
 */
const authorizations = () => phone.backend.control.requests(authorization, "POST");
/**
 * The reload starts the app again on the chosen system, so this has to come before
 * goOnToSummary(), whose steps it would throw away.
 */
const choosePhone = async (os: string) => {
  await phone.gesture("changeSettings", { os });
  await phone.page.reload();
  await phone.settled();
};

it("minutes at the bank and an unlock later, the outcome shows, and the notice stays paid", async () => {
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await bankButton().waitFor();
  // The order makes the case: the app is left with the bank's page open, four minutes (240,000 ms)
  // pass, and then the citizen pays on that page. The outcome arrives at an app that first has to
  // be unlocked.
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 4 * 60_000 });
  await phone.gesture("showLeftPage");
  await payAtBank();
  await phone.unlock();
  await phone.heading("Hai pagato 62,50 €");
  await phone.tap("Ok, chiudi");
  await phone.sees("Pagato");

  // A reload empties the page's memory, so the mark has to come from what was stored or from the
  // backend.
  await phone.page.reload();
  await phone.settled();
  await phone.sees("Pagato");
});

it.each(["android", "ios"])(
  "who closes the bank's page on %s reads what they did there",
  async os => {
    await choosePhone(os);
    await goOnToSummary();
    await phone.tap("Paga 62,50 €");
    // This ending has no link back to the app, so closing the page brings no outcome with it and
    // the app has to ask for it.
    await payAndStay();
    await phone.gesture("goBack");
    await phone.heading("Hai pagato 62,50 €");
    await phone.tap("Ok, chiudi");
    await phone.sees("Pagato");
  }
);

it("an Android phone's closed page is the one that the button leads back to", async () => {
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await closeBankPage();
  await phone.tap("Paga 62,50 €");
  await payAtBank();
  await phone.heading("Hai pagato 62,50 €");
  expect(authorizations()).toHaveLength(1);
});

const waitsAtBank = "Hai già iniziato a pagare questo avviso";

it("an iPhone's closed page is the one that the notice leads back to", async () => {
  await choosePhone("ios");
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  // The bank's page is closed twice before anything is paid: once to leave and return by the
  // notice's mark, once to press the button again at once. Both ways have to end at the one
  // authorisation counted below.
  await closeBankPage();
  await phone.tap("Indietro");
  await phone.heading(waitsAtBank);
  await phone.tap("Chiudi");
  await phone.tap(/In corso/);
  await phone.heading(waitsAtBank);
  await phone.tap("Paga 62,50 €");
  await closeBankPage();
  await phone.tap("Paga 62,50 €");
  await payAtBank();
  await phone.heading("Hai pagato 62,50 €");
  await phone.tap("Ok, chiudi");
  await phone.sees("Pagato");
  expect(authorizations()).toHaveLength(1);
});

it("who goes back while the platform still answers is told once, and finds the way back to the bank", async () => {
  await choosePhone("ios");
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await bankButton().waitFor();
  const { e1: released, e2: answer } = DeferredPromise<void>();
  // Listens before the page is closed, since a request that has already gone by isn't found
  // afterwards.
  const asked = phone.page.waitForRequest(transaction);
  // Set up when the bank's page already stands, so the requests that led there went through. Those
  // that follow wait until answer() is called, which keeps the outcome open while the citizen goes
  // back.
  await phone.page.route(transaction, async route => {
    await released;
    await route.continue();
  });
  await phone.gesture("goBack");
  await asked;
  await phone.tap("Indietro");
  await phone.heading(waitsAtBank);
  answer();
  await phone.tap("Chiudi");
  await phone.tap(/In corso/);
  await phone.finds("button", "Paga 62,50 €");
  // count() looks once and doesn't wait, so the button above has to be found first.
  expect(await phone.page.getByText("Attendi la conferma del pagamento").count()).toBe(0);
});

it.each([
  ["made", payAndStay],
  ["still to be made", () => bankButton().waitFor()]
])("a payment left without a network is told once there is one: it is %s", async (_, decide) => {
  await choosePhone("ios");
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await decide();
  // The network goes before the page is closed, so the question about the outcome gets no answer.
  await phone.gesture("changeSettings", { isOnline: false });
  await phone.gesture("goBack");
  // as long as the app waits for an answer
  await phone.gesture("changeSettings", { clockOffset: 2 * 60_000 });
  await phone.heading("Attendi la conferma del pagamento");
  // No tap follows: the app has to notice the network and ask again by itself.
  await phone.gesture("changeSettings", { isOnline: true });
  // The row is recognised by the function itself, so payAndStay has to be handed over as it is,
  // not wrapped in another function. In the other row nothing is paid yet, and the way leads
  // through the bank once more.
  if (decide !== payAndStay) {
    await phone.heading(waitsAtBank);
    await phone.tap("Paga 62,50 €");
    await payAtBank();
  }
  await phone.heading("Hai pagato 62,50 €");
  await phone.tap("Ok, chiudi");
  await phone.sees("Pagato");
  expect(authorizations()).toHaveLength(1);
});

it("a payment confirmed in the bank's own app is told to who comes back", async () => {
  await choosePhone("ios");
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  // Read while the page is open, because the link goes with the frame.
  const end = await bankButton().getAttribute("href");
  await closeBankPage();
  await phone.tap("Indietro");
  await phone.heading(waitsAtBank);
  await phone.tap("Chiudi");
  await phone.gesture("moveAppTo", "background");
  // The 0 at the link's end becomes "stay", and the request is sent beside the page, so the
  // payment is made while nothing in the app's window moves. A link with another ending would go
  // out unchanged.
  await phone.page.request.get(end!.replace(/0$/, "stay"));
  await phone.gesture("moveAppTo", "active");
  await phone.sees("Hai pagato 62,50 €");
  await phone.sees("Pagato");
});

it.each([
  ["android", "PayPal rimosso", /Potresti avere rimosso Tallix/],
  ["ios", "Importo troppo alto", /hai sforato i limiti/]
])("on %s a refusal says why, also before an iPhone's platform knows", async (os, end, reason) => {
  if (os === "ios") {
    await choosePhone(os);
  }
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await bankButton().waitFor();
  // Planted once the bank's page has opened, and not cleared again: the platform keeps answering
  // AUTHORIZATION_REQUESTED, so the reason shown can't come from the transaction's state.
  if (os === "ios") {
    delayPlatform();
  }
  await endAtBank(end);
  await phone.sees(reason);
});

it("who has paid isn't asked to pay again while the platform is late", async () => {
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await bankButton().waitFor();
  delayPlatform();
  await payAtBank();
  await phone.heading("Attendi la conferma del pagamento");
  // From here on the platform tells the true state, and the heading has to change without a tap.
  phone.backend.control.clearFaults();
  await phone.heading("Hai pagato 62,50 €");
});

it("another payment's link leaves this one to be confirmed on its page", async () => {
  const pay = { amount: 3000, reason: "Mensa" };
  phone.backend.control.deliver({ subject: "Mensa scolastica", pay });
  await phone.gesture("restartApp");
  await phone.settled();
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await closeBankPage();
  await phone.tap("Indietro");
  await phone.heading(waitsAtBank);
  await phone.tap("Chiudi");
  await phone.gesture("goBack");
  await goOnToSummary("Mensa scolastica", "31,10 €");
  await phone.tap("Paga 31,10 €");
  // The second payment's page gets a link that tells an outcome but names no transaction. It must
  // not count for this payment, which is why the button with its price is expected again and the
  // payment is then made at the bank.
  await bankButton().evaluate(link =>
    link.setAttribute("href", "zelvowallet://localhost/wallets/outcomes?outcome=0")
  );
  await payAtBank();
  await phone.page.locator("[aria-busy=true]").waitFor({ state: "detached" });
  await phone.tap("Paga 31,10 €");
  await payAtBank();
  await phone.heading("Hai pagato 31,10 €");
  expect(authorizations()).toHaveLength(2);
});

it.each([
  ["told", payAndStay],
  ["still to be made, on the same page", () => bankButton().waitFor()]
])("a payment at whose bank the citizen was when the app ended is %s", async (_, decide) => {
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await decide();
  await phone.gesture("restartApp");
  await phone.settled();
  // A payment that was made is told without a tap. One that wasn't is found through the message
  // and its mark, and is made under the authorisation given before the restart.
  if (decide === payAndStay) {
    await phone.sees("Hai pagato 62,50 €");
    await phone.sees("Pagato");
  } else {
    await phone.tap(subject);
    await phone.tap(/In corso/);
    await phone.tap("Paga 62,50 €");
    await payAtBank();
    await phone.heading("Hai pagato 62,50 €");
  }
  expect(authorizations()).toHaveLength(1);
});

it("an iPhone whose app has ended behind the bank's own leads to the notice, whose page is gone", async () => {
  await choosePhone("ios");
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await bankButton().waitFor();
  await phone.gesture("restartApp");
  // the notice may cover the messages at once
  await phone.unlock();
  await phone.heading(waitsAtBank);
  await phone.tap("Paga 62,50 €");
  await payAtBank();
  await phone.heading("Hai pagato 62,50 €");
  expect(authorizations()).toHaveLength(1);
});

it("an address still to be confirmed covers no outcome, and the next payment asks for it", async () => {
  const { control, profile, state } = phone.backend;
  const maria = state.citizens.get(mariaRossi)!;
  control.deliver({ subject: "Mensa scolastica", pay: { amount: 3000, reason: "Mensa" } });
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await bankButton().waitFor();
  // Taken away once the bank's page is there, because from now on a new payment stops at the
  // request to confirm the address. The one under way must still reach its outcome.
  profile.change(maria, { is_email_validated: false });
  await phone.gesture("changeSettings", { clockOffset: 4 * 60_000 });
  await payAtBank();
  await phone.unlock();
  await phone.heading("Hai pagato 62,50 €");
  await phone.tap("Ok, chiudi");
  await phone.gesture("goBack");

  await phone.tap("Mensa scolastica");
  await phone.tap("Paga");
  await phone.sees("Conferma la tua email per pagare");
  await phone.tap("Conferma l’email");
  await phone.heading("Ti abbiamo inviato un’email");
  await phone.tap("Indietro");
  await phone.tap("Paga");
  await phone.tap("Conferma l’email");
  // Changed in the backend while the app shows its request; the app has to find out without a tap.
  profile.change(maria, { is_email_validated: true });
  await phone.heading("Email confermata!");
  await phone.tap("Continua");
  await phone.tap("Paga");
  await phone.finds("button", "Vai al pagamento");
});

it("an app that is too old to pay shows its update, and the message lies below", async () => {
  phone.backend.control.changeContent({ appTooOldToPay: true });
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.tap(subject);
  await phone.tap("Paga");
  await phone.heading("Aggiornamento richiesto");
  await phone.tap("Indietro");
  await phone.finds("button", "Paga");
});

it("the receipt comes to the payments that were open before, as soon as there is one", async () => {
  // Visited before the payment, so that the tab is already open and has to renew its list later.
  await phone.tap("Pagamenti");
  await phone.sees("Vedi tutte");
  await phone.tap("Messaggi");
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await payAtBank();
  await phone.heading("Hai pagato 62,50 €");
  const receipts = phone.backend.payments.state.receipts.get(mariaRossi) ?? [];
  // Takes the first receipt out of the backend's own array, in place, and unshift() puts it back
  // at the front below. Working on a copy would leave the backend's receipts as they were.
  const written = receipts.splice(0, 1);
  await phone.tap("Ok, chiudi");
  await phone.gesture("goBack");
  // The receipt is put back after the tab has received a list without it, so seeing 62,50 € shows
  // that the tab asked again.
  const asked = phone.page.waitForResponse(/paids\?size=5/);
  await phone.tap("Pagamenti");
  await asked;
  receipts.unshift(...written);
  await phone.sees("62,50 €");
  await phone.tap("Vedi tutte");
  await phone.heading("Ricevute Tallix");
  await phone.sees("62,50 €");
});

it("a payment that was given up opens no page at the bank, and the one after it only its own", async () => {
  const { e1: released, e2: answer } = DeferredPromise<void>();
  // Holds back the first authorisation until answer() is called. The promise then stays settled,
  // so the second one passes at once.
  await phone.page.route("**/auth-requests", async route => {
    await released;
    await route.continue();
  });
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await phone.tap("Indietro");
  answer();
  await choose(/Cassa Rurale/);
  await phone.tap("Continua");
  await phone.tap("Paga 62,10 €");
  await payAtBank();
  await phone.heading("Hai pagato 62,10 €");
  const pages = phone.backend.state.log.filter(({ path }) => /\/pages\/bank\/[^/]+$/.test(path));
  expect(pages).toHaveLength(1);
});

it.each([
  ["was refused", { kind: "status", status: 500 }],
  ["was granted, but nobody knows its page", { kind: "offline", afterWork: true }]
] as const)(
  "a payment whose authorisation %s is free of charge, and can be made at once",
  async (_, fault) => {
    // The fault is spent on the first attempt (times: 1), so the second, with the same steps, goes
    // through.
    phone.backend.control.addFault({ path: authorization, ...fault, times: 1 });
    await goOnToSummary();
    await phone.tap("Paga 62,50 €");
    await phone.sees("Non è stato addebitato alcun importo.");
    await phone.tap("Chiudi");
    await phone.gesture("goBack");
    await goOnToSummary();
    await phone.tap("Paga 62,50 €");
    await payAtBank();
    await phone.heading("Hai pagato 62,50 €");
  }
);

it("a payment pressed without a network wasn't begun, and can be made once there is one", async () => {
  await goOnToSummary();
  await phone.gesture("changeSettings", { isOnline: false });
  await phone.tap("Paga 62,50 €");
  await phone.sees("Non è stato addebitato alcun importo.");
  // No tap causes this request: the app sends the DELETE by itself once the network is back.
  // Listening starts before that, or the answer could be missed.
  const freed = phone.page.waitForResponse(response => response.request().method() === "DELETE");
  await phone.gesture("changeSettings", { isOnline: true });
  expect((await freed).status()).toBe(202);
  await phone.tap("Chiudi");
  await phone.gesture("goBack");
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await payAtBank();
  await phone.heading("Hai pagato 62,50 €");
});

it("an outcome counts for the notice whose page it was, whatever is open by then", async () => {
  const other = phone.backend.control.deliver({
    subject: "Mensa scolastica",
    pay: { amount: 3000, reason: "Mensa" }
  });
  await goOnToSummary();
  await phone.tap("Paga 62,50 €");
  await bankButton().waitFor();
  // The function runs in the browser and sees none of the test's variables, so the id is passed as
  // an argument. The second message's notification arrives in the background and is opened, which
  // brings that message to the front while the first payment is still at the bank.
  await phone.page.evaluate(message_id => {
    const { pushState, moveAppTo, deliverNotification, notices, openNotification } =
      window.simulatedPhone!;
    pushState.update(state => ({ ...state, isAllowed: true }));
    moveAppTo("background");
    deliverNotification({ title: "Zelvo", message: "", payload: { message_id } });
    openNotification(notices.get().at(-1)!.id);
  }, other.id);
  await phone.heading("Mensa scolastica");
  await phone.tap("Paga");
  await phone.sees("Vai al pagamento");

  await phone.gesture("showLeftPage");
  await payAtBank();
  await phone.sees("Hai pagato 62,50 €");
  // The outcome just told belongs to the first notice, so the open one must still be payable. The
  // steps back then lead down to the first notice, which must be known as paid.
  await phone.finds("button", "Vai al pagamento");
  await phone.gesture("goBack");
  await phone.finds("button", "Paga");
  await phone.gesture("goBack");
  await phone.heading("Questo avviso è stato già pagato!");
  await phone.tap("Chiudi");
  await phone.heading(subject);
  await phone.sees("Pagato");
});

it("a notice can be typed, outlasts a failure, and counts as paid wherever it shows", async () => {
  const messages = [...phone.backend.state.citizens.values()].flatMap(citizen => citizen.messages);
  const { notice } = messages.find(message => message.subject === subject)!.payment!;
  const typeCodes = async () => {
    await phone.tap("Inquadra");
    await phone.tap("Digita");
    await phone.heading("Inserisci il codice avviso");
    // Puts a space after each group of four digits: 302000000000000184 is typed as 3020 0000 0000
    // 0001 84.
    await phone.type("Codice avviso", notice.number.replace(/\d{4}/g, "$& "));
    await phone.tap("Continua");
    await phone.heading(/codice fiscale dell’Ente/);
    await phone.type("Codice fiscale Ente Creditore", notice.payeeFiscalCode);
    await phone.tap("Continua");
  };
  await typeCodes();
  await phone.sees("61,40 €");
  await phone.tap("Indietro");
  await phone.sees("Ci serve il tuo permesso");
  await phone.tap("Chiudi");

  await typeCodes();
  const path = "/wallet/ecommerce/zelvo/v2/payment-methods";
  // Without a number of times the fault lasts until clearFaults(), so a repeated request would
  // fail too.
  phone.backend.control.addFault({ path, kind: "status", status: 500 });
  await phone.tap("Vai al pagamento");
  await phone.heading("Si è verificato un errore imprevisto");
  phone.backend.control.clearFaults();
  await phone.tap("Chiudi");
  await phone.tap("Vai al pagamento");
  await choose(/Visa/);
  await phone.tap("Continua");
  await phone.heading("Scegli chi gestirà il pagamento");
  await phone.tap("Continua");
  await phone.tap("Paga 62,50 €");
  await payAtBank();
  await phone.heading("Hai pagato 62,50 €");
  await phone.tap("Ok, chiudi");

  await phone.tap("Messaggi");
  await phone.sees("Pagato");
  await typeCodes();
  await phone.heading("Questo avviso è stato già pagato!");
  await phone.tap("Chiudi");
});

it("the fees that came while something else was in front are the page to return to", async () => {
  const { e1: released, e2: answer } = DeferredPromise<void>();
  await phone.page.route("**/fees", async route => {
    await released;
    await route.continue();
  });
  await phone.tap(subject);
  await phone.tap("Paga");
  await phone.tap("Vai al pagamento");
  await choose(/Visa/);
  // Listens before the step that asks for the fees. They are let through and awaited with the help
  // in front, so the way back is taken when they have already come.
  const fees = phone.page.waitForResponse(/fees$/);
  await phone.tap("Continua");
  await phone.tap("Aiuto contestuale");
  await phone.finds("button", "Apri una richiesta");
  answer();
  await fees;
  await phone.gesture("goBack");
  // Being in the document isn't enough, because a screen may lie beside the visible one. In a
  // window 400 wide, a title that starts at 20 passes and one that starts at 420 doesn't.
  const title = await phone.heading("Scegli chi gestirà il pagamento");
  // in sight, not beside the screen
  await phone.page.waitForFunction(
    element => element !== null && element.getBoundingClientRect().left < window.innerWidth / 2,
    await title.elementHandle()
  );
});

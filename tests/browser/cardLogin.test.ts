/** The ways in with the identity card: held to the phone, by its app, and the login for tests. */
import { mariaRossi, password } from "@/../backends/data/citizens";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

const page = () => phone.page.frameLocator("iframe").last();
const forgedError = "zelvologincie:cieiderror?cieid_error_message=Chiama l'899 000 000";
const isIn = () => phone.heading("I tuoi dati su Zelvo");

/** up to the moment when the phone waits for the card */
const typePin = async (pin: string) => {
  await phone.heading("Inserisci il PIN della CIE");
  await phone.type(/pin della Carta/, pin);
  await phone.heading(/^Appoggia la CIE/);
  await phone.page.waitForFunction(() => window.simulatedPhone?.isReading.get());
};

it("reads the identity card, and never spends a try that the citizen didn't ask for", async () => {
  const holdCard = (card = "identityCard") => phone.gesture("holdCard", card);
  const sent: Array<string> = [];
  phone.page.on("request", request => sent.push(request.url() + request.postData()));

  await phone.tap("Entra con CIE");
  await phone.tap("Entra con CIE + PIN");
  await phone.tap(/accesso rapido/);

  await typePin("11111111");
  await holdCard("lostCard");
  await phone.heading("Hai rimosso la carta troppo presto");
  await holdCard();
  await phone.heading("Il PIN non è corretto");
  await phone.sees(/ancora 2 tentativi/);
  await phone.tap("Riprova");

  await typePin("22222222");
  await holdCard();
  await phone.heading("Hai inserito un PIN errato per 2 volte");
  // the card still lies at the phone
  await holdCard();
  expect(await phone.page.evaluate(() => window.simulatedPhone?.identityCard.get().triesLeft)).toBe(
    1
  );
  await phone.tap("Riprova");

  await typePin("12345678");
  await holdCard();
  await page().getByText("Nega il consenso").click();
  await phone.heading("Non hai dato il consenso all’invio dei dati");
  await phone.tap("Riprova");

  await typePin("12345678");
  await holdCard();
  await page().getByText("Maria Rossi").click();
  await isIn();
  // no report of any kind holds a PIN
  expect(sent.length).toBeGreaterThan(0);
  expect(sent.join()).not.toMatch(/11111111|22222222|12345678/);
});

it("logs in by the CieID app, and takes no address from anyone else", async () => {
  const forged = `zelvologincie:${phone.backend.url}/profile.html?token=forged`;
  const open = async () => {
    await phone.tap("Entra con CIE");
    await phone.tap("Entra con CieID");
    await phone.tap(/accesso rapido/);
  };
  phone.backend.login.state.wrongRequestId = true;
  await open();
  await phone.heading("Non riesci a entrare con CieID?");
  await phone.tap("Chiudi");

  phone.backend.control.addFault({ path: "/login", kind: "status", status: 503, times: 1 });
  await open();
  await phone.heading("Non riesci a entrare con CieID?");
  await phone.tap("Chiudi");

  await open();
  const toApp = page().getByText("Apri l'app CieID");
  await toApp.waitFor();
  await phone.gesture("followLink", forged);
  await toApp.click();
  await phone.finds("button", "Conferma in CieID");
  await phone.gesture("followLink", forged);
  await phone.gesture("followLink", forgedError);
  // on Android a refusal looks to the app as if the citizen had come back by its icon
  await phone.tap("Rifiuta in CieID");
  await phone.tap("Riprova");
  await phone.tap("Conferma in CieID");
  await page().getByText("Maria Rossi").click();
  await isIn();
});

it("shows nobody else's words on an iPhone, and still takes the CieID app's answer", async () => {
  await phone.gesture("changeSettings", { os: "ios" });
  await phone.page.reload();
  await phone.tap("Entra con CIE");
  await phone.tap("Entra con CieID");
  await phone.tap(/accesso rapido/);
  await page().getByText("Apri l'app CieID").click();
  await phone.finds("button", "Conferma in CieID");
  await phone.gesture("followLink", forgedError);
  const alert = await phone.finds("alertdialog", "Non riesci a entrare con CieID?");
  expect(await alert.innerText()).not.toContain("899");
  await phone.tap("OK");
  await phone.tap("Conferma in CieID");
  await page().getByText("Maria Rossi").click();
  await isIn();
});

it("lets go who refuses in the CieID app of an iPhone", async () => {
  await phone.gesture("changeSettings", { os: "ios" });
  await phone.page.reload();
  await phone.tap("Entra con CIE");
  await phone.tap("Entra con CieID");
  await phone.tap(/accesso rapido/);
  await page().getByText("Apri l'app CieID").click();
  await phone.tap("Rifiuta in CieID");
  await phone.tap("OK");
  await phone.tap("Indietro");
  await phone.finds("button", /accesso rapido/);
});

it.each(["android", "ios"])("tells who has no CieID app on %s where to get it", async os => {
  await phone.gesture("changeSettings", { os });
  await phone.page.reload();
  await phone.tap("Entra con CIE");
  await phone.tap("Entra con CieID");
  await phone.finds("button", /accesso rapido/);
  // no phone tells more than that the app doesn't open
  await phone.page.evaluate(() => window.simulatedPhone?.cieIdApp.set({ isInstalled: false }));
  await phone.tap(/accesso rapido/);
  await page().getByText("Apri l'app CieID").click();
  await phone.heading("Non riusciamo a trovare l'app CieID");
  await phone.tap("Chiudi");
  await phone.finds("button", "Entra con CIE");
});

it("logs in a test citizen by name and password", async () => {
  await phone.tap("Entra con SPID");
  await phone.tap(/accesso rapido/);
  const banner = phone.page.getByTestId("idp-selection-banner");
  await banner.click({ clickCount: 5 });
  await phone.type("Nome utente", mariaRossi);
  await phone.type("Password", password);
  await phone.tap("Conferma");
  await isIn();
});

/** Two quick presses with one finger: the second is never meant for what the first has brought. */
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
afterEach(() => phone.close());

/** with the time between two presses that a hand needs */
const pressTwice = async (...[role, name]: Parameters<OpenPhone["finds"]>) => {
  const control = await phone.finds(role, name);
  // waits until it can be pressed
  await control.click({ trial: true });
  const { x, y, width, height } = (await control.boundingBox())!;
  const press = () => phone.page.mouse.click(x + width / 2, y + height / 2);
  await press();
  await phone.page.waitForTimeout(120);
  await press();
};

it("chooses no identity provider with the press that asked for their list", async () => {
  phone = await openPhone();
  await phone.tap("Entra con SPID");
  await pressTwice("button", /accesso rapido/);
  await phone.rest();
  await phone.tap("Poste ID");
  await phone.page.frameLocator("iframe").last().getByText("Maria Rossi").click();
  await phone.heading("I tuoi dati su Zelvo");
});

it("doesn't reach the tab below what it has closed", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://kesto/main?signatureRequestId=unknown");
  await pressTwice("button", "Chiudi");
  await phone.rest();
  await phone.finds("tab", "Messaggi");
});

it("doesn't reach a row of the page that it has opened", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap("Impostazioni");
  await pressTwice("button", /^Preferenze/);
  await phone.rest();
  await phone.heading("Preferenze");
});

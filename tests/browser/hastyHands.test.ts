/** Two quick presses with one finger: the second is never meant for what the first has brought. */
import { I18n } from "@/i18n/engine";
import { HASTE_MS } from "@/platform/hastyPresses";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
afterEach(() => phone.close());

const inbox = async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
};

type Control = Parameters<OpenPhone["finds"]>;

/** Where to press it, once it can be and the last press is over. */
const spotOf = async (...[role, name]: Control) => {
  // what lies below may hold another one
  const control = phone.page.getByRole(role, { name }).filter({ visible: true }).last();
  await control.click({ trial: true });
  await phone.rest();
  const { x, y, width, height } = (await control.boundingBox())!;
  return [x + width / 2, y + height / 2] as const;
};

/** A busy machine is slower than a hand: the page's clock stands still until the returned function is called. */
const holdTime = (hasteMs: number) => {
  const { setTimeout } = window;
  const { now } = Date;
  const since = now();
  const held: Array<() => void> = [];
  Date.now = () => since;
  const set = (act: () => void, ms?: number, ...values: Array<unknown>) => {
    if (ms === hasteMs) {
      held.push(act);
      return 0;
    }
    return setTimeout(act, ms, ...values);
  };
  Object.assign(window, { setTimeout: set });
  return () => {
    Object.assign(window, { setTimeout });
    Date.now = now;
    for (const act of held) {
      setTimeout(act, hasteMs);
    }
  };
};

/** with the time between two presses that a hand needs */
const pressTwice = async (...control: Control) => {
  const spot = await spotOf(...control);
  const goOn = await phone.page.evaluateHandle(holdTime, HASTE_MS);
  await phone.page.mouse.click(...spot);
  await phone.page.waitForTimeout(100);
  await phone.page.mouse.click(...spot);
  await goOn.evaluate(go => go());
  await phone.rest();
};

/** by a finger that comes down there */
const swipeUp = async (x: number, y: number) => {
  const session = await phone.page.context().newCDPSession(phone.page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...way: ReadonlyArray<number>) =>
    session.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: way.map(up => ({ x, y: y - up }))
    });
  await touch("touchStart", 0);
  for (const up of [20, 60, 100, 140]) {
    await touch("touchMove", up);
  }
  await touch("touchEnd");
};

it("chooses no identity provider with the press that asked for their list", async () => {
  phone = await openPhone();
  await phone.tap("Entra con SPID");
  await pressTwice("button", /accesso rapido/);
  await phone.tap("Poste ID");
  await phone.page.frameLocator("iframe").last().getByText("Maria Rossi").click();
  await phone.heading("I tuoi dati su Zelvo");
});

it("doesn't reach what lies below what it has closed", async () => {
  phone = await openPhone({ signedIn: true });
  const prompt = await phone.heading("Ciao Maria!");
  const lastDigit = await spotOf("button", "3");
  await phone.enterCode();
  await prompt.waitFor({ state: "detached" });
  await phone.page.mouse.click(...lastDigit);
  await phone.rest();
  await phone.finds("tab", "Messaggi");

  await phone.gesture("followLink", "zelvoit://kesto/main?signatureRequestId=unknown");
  await pressTwice("button", "Chiudi");
  await phone.finds("tab", "Messaggi");

  await phone.tap("Impostazioni");
  await phone.tap("Esci da Zelvo");
  await pressTwice("button", "Annulla");
  await phone.heading("Impostazioni");

  await phone.tap(I18n.t("global.accessibility.contextualHelp.open.label"));
  await phone.tap("Apri una richiesta");
  await phone.tap("Messaggi");
  await phone.tap("Non ricevo messaggi");
  await phone.tap("Consenti");
  await pressTwice("button", "Chiudi");
  await phone.heading("Impostazioni");
});

it("leads on by one screen, and back by one", async () => {
  await inbox();
  await phone.tap("Impostazioni");
  await pressTwice("button", /^Preferenze/);
  await phone.heading("Preferenze");
  await pressTwice("button", "Indietro");
  await phone.heading("Impostazioni");
});

it("leaves open what it has opened, until somebody presses beside it", async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.control.deliver({
    subject: "Cambia ancora",
    hasRemoteContent: true,
    thirdParty: { attachments: [] }
  });
  await phone.settled();
  await phone.tap(/Cambia ancora/);
  await pressTwice("button", "Scopri di più");
  const sheet = await phone.heading("Cos'è un messaggio dinamico?");
  // one that is closing can't be pressed
  await (await phone.finds("button", "Chiudi")).click({ trial: true });
  await phone.page.mouse.click(195, 60);
  // a finger that comes at once doesn't catch it
  await swipeUp(195, 760);
  await sheet.waitFor({ state: "detached" });
});

it("holds off nothing but that press", async () => {
  await inbox();
  await phone.page.setViewportSize({ width: 320, height: 568 });
  const services = await spotOf("tab", "Servizi");
  await phone.page.mouse.click(...(await spotOf("tab", "Pagamenti")));
  await phone.page.mouse.click(...services);
  await phone.heading("Servizi");

  // a finger that opens a message, which it knows already, and then moves it up
  await phone.tap("Messaggi");
  await phone.tap(/TARI/);
  await phone.sees("Contatta il mittente");
  await phone.tap("Indietro");
  const [x, y] = await spotOf("button", /TARI/);
  await phone.page.mouse.click(x, y);
  await phone.sees("Contatta il mittente");
  await swipeUp(x, y);
  await phone.page.waitForFunction(() =>
    [...document.querySelectorAll("*")].some(({ scrollTop }) => scrollTop > 50)
  );
});

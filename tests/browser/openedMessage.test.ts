/** What a citizen still reads of a message, and can do with it, when something beside its text fails. */
import { mariaRossi } from "@/../backends/data/citizens";
import { DeferredPromise } from "@/core/deferred";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeAll(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.korvel.deliver("One notice, one F24");
  phone.backend.control.deliver({
    subject: "La retta di gennaio",
    pay: { amount: 4200, reason: "Mensa" }
  });
  await phone.settled();
});
afterAll(() => phone.close());

const text = (words: string) => phone.page.frameLocator("iframe").last().getByText(words).waitFor();

/** How far down its page something stands, wherever the page is on its way to. */
const placeOf = async (words: string) =>
  (await phone.sees(words)).evaluate(element => {
    let top = 0;
    for (let at: Element | null = element; at instanceof HTMLElement; at = at.offsetParent) {
      top += at.offsetTop;
    }
    return top;
  });

/** However often the app has asked by itself until then. */
const askAgain = async () => {
  const { e1: isAsked, e2: answer } = DeferredPromise<void>();
  await phone.page.route("**/third-party-messages/*", async route => {
    await isAsked;
    await route.continue();
  });
  phone.backend.control.clearFaults();
  await phone.tap("Riprova");
  answer();
};

it.each<[string, ReadonlyArray<string>, RegExp, () => Promise<unknown>]>([
  [
    "its service",
    ["/api/v1/services/*"],
    /TARI/,
    async () => {
      await phone.heading("TARI: avviso di pagamento della prima rata");
      await text("84 m²");
      await phone.sees("Comune di Montefiorito");
      expect(await phone.page.getByRole("link", { name: /^Tassa sui rifiuti/ }).count()).toBe(0);
      await phone.tap("Paga");
      await phone.finds("button", "Vai al pagamento");
      await phone.gesture("goBack");

      const place = await placeOf("Mostra altri dati");
      phone.backend.control.clearFaults();
      await phone.gesture("moveAppTo", "background");
      await phone.gesture("changeSettings", { clockOffset: 15_000 });
      await phone.gesture("moveAppTo", "active");
      await phone.sees("Contatta il mittente");
      await phone.finds("link", /^Tassa sui rifiuti/);
      expect(await placeOf("Mostra altri dati")).toBe(place);
    }
  ],
  [
    "the check of its notice",
    ["/api/v1/payment-requests/*"],
    /La retta di gennaio/,
    async () => {
      await text("domani alle 10:30");
      await phone.finds("button", /Errore/);
    }
  ],
  [
    "the mark that it was read",
    ["*/message-status"],
    /La tua patente/,
    () => text("visita medica")
  ],
  [
    "its documents",
    ["/api/v1/third-party-messages/:id"],
    /I certificati che hai chiesto/,
    async () => {
      await text("sei mesi");
      const place = await placeOf("Allegati");
      await askAgain();
      await phone.finds("button", "Certificato di residenza.pdf");
      expect(await placeOf("Allegati")).toBe(place);
    }
  ],
  [
    "the text that its sender keeps",
    ["/api/v1/third-party-messages/:id"],
    /Un nuovo referto/,
    async () => {
      await phone.tap("Continua");
      await text("solo dopo la tua conferma");
      await askAgain();
      await phone.heading("Referto degli esami del sangue");
    }
  ],
  [
    "a legal notification's service, and that it was read",
    ["/api/v1/services/*", "*/message-status"],
    /comunicazione a valore legale/,
    async () => {
      await phone.tap("Continua");
      await phone.heading("Verbale di accertamento V/4471");
    }
  ]
])("without %s", async (_, paths, subject, sees) => {
  const { control, state } = phone.backend;
  const { id } = state.citizens.get(mariaRossi)!.messages.find(one => subject.test(one.subject))!;
  for (const path of paths) {
    control.addFault({ path: path.replace(":id", id), kind: "status", status: 500 });
  }
  await phone.tap(subject);
  await sees();
  control.clearFaults();
  await phone.sees("Mostra altri dati");
  await phone.gesture("goBack");
  await phone.page.getByText("Mostra altri dati").waitFor({ state: "detached" });
});

/** A notification with legal value: what it asks of the citizen, and all that it holds. */
import { mariaRossi } from "@/../backends/data/citizens";
import type { CaseName } from "@/../backends/korvel/notifications";
import { DeferredPromise } from "@/core/deferred";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  // the only one in the list
  const maria = phone.backend.state.citizens.get(mariaRossi)!;
  maria.messages = maria.messages.filter(({ tag }) => tag !== "KORVEL");
});
afterEach(() => phone.close());

const consent = async () => {
  await phone.heading("Stai per aprire una comunicazione a valore legale");
  await phone.tap("Continua");
};

const agree = async () => {
  await phone.tap(/comunicazione a valore legale/);
  await consent();
};

const open = async (name: CaseName) => {
  const message = phone.backend.korvel.deliver(name);
  await phone.settled();
  await agree();
  return message;
};

/** The notices whose checks were asked for. Their answers wait until they are let go, but for that of the one given. */
const holdChecks = async (answered?: number) => {
  const asked: Array<string> = [];
  const { e1: released, e2: letGo } = DeferredPromise<void>();
  await phone.page.route(/\/api\/v1\/payment-requests\//, async route => {
    asked.push(new URL(route.request().url()).pathname.split("/").at(-1)!);
    if (asked.length !== answered) {
      await released;
    }
    await route.continue();
  });
  return { asked, letGo };
};

interface Recipient {
  taxId: string;
  payment: { creditorTaxId: string; noticeCode: string };
}
const recipientsOf = (details: unknown) =>
  (details as { recipients: ReadonlyArray<Recipient> }).recipients;

const payButton = () => phone.page.getByRole("button", { name: "Vai al pagamento" });
const documentShown = () => phone.page.getByLabel("Anteprima del documento PDF").waitFor();

it("leads from its push notification to the list, and opens once the citizen has agreed, with every document", async () => {
  await phone.settled();
  const { id } = phone.backend.korvel.deliver("Two F24 forms");
  await phone.page.evaluate(message_id => {
    const { pushState, moveAppTo, deliverNotification, notices, openNotification } =
      window.simulatedPhone!;
    pushState.update(state => ({ ...state, isAllowed: true }));
    moveAppTo("background");
    deliverNotification({ title: "Zelvo", message: "Una notifica", payload: { message_id } });
    openNotification(notices.get().at(-1)!.id);
  }, id);
  await consent();
  await phone.heading("Avviso di liquidazione del registro");
  await phone.sees("Valore legale");
  await phone.sees(/^Atto del Comune/);
  await phone.tap("Avviso di liquidazione del registro.pdf");
  await documentShown();
  await phone.gesture("goBack");
  await phone.tap("Vedi i modelli F24");
  await phone.tap("Modello F24, seconda rata.pdf");
  await documentShown();
  await phone.gesture("goBack");
  await phone.tap("Stato della notifica");
  await phone.sees("Consegnata");
  await phone.sees("Avvenuto accesso");
  await phone.tap("Accedi a Korvel");
  expect(await phone.page.evaluate(() => window.simulatedPhone!.openedLinks.get())).toHaveLength(1);
});

it("warns of the first opening alone", async () => {
  const read = phone.page.waitForResponse(/message-status$/);
  await open("No notice");
  await phone.heading("Comunicazione di avvio del procedimento");
  await read;
  await phone.gesture("goBack");
  await phone.tap(/comunicazione a valore legale/);
  await phone.heading("Comunicazione di avvio del procedimento");
});

it("asks only about the citizen's own notices, and offers to pay as soon as one can be paid", async () => {
  const { asked, letGo } = await holdChecks();
  const { thirdParty } = await open("Three notices, one of someone else");
  await phone.heading("Avviso di accertamento IMU 2024");
  await payButton().waitFor();
  expect(await payButton().isDisabled()).toBe(true);
  letGo();
  await phone.finds("button", /87,33 €/);
  await phone.finds("button", /112,33 €/);
  await phone.tap("Vai al pagamento");
  await phone.heading("Quale avviso vuoi pagare?");
  const [first, , third] = recipientsOf(thirdParty?.details).map(
    ({ payment }) => payment.creditorTaxId + payment.noticeCode
  );
  expect(asked.toSorted()).toEqual([first, third]);

  // whoever comes back from the payment may have paid
  await (await phone.finds("button", /112,33 €/)).click();
  const sheet = phone.page.getByRole("heading", { name: "Quale avviso vuoi pagare?" });
  await phone.finds("button", "Vai al pagamento");
  await sheet.waitFor({ state: "hidden" });
  const checked = phone.page.waitForRequest(request =>
    request.url().includes(`/api/v1/payment-requests/${third}`)
  );
  await phone.gesture("goBack");
  await checked;
  await phone.finds("button", /112,33 €/);
  expect(asked).toHaveLength(3);
});

it("offers no payment where every check has failed", async () => {
  phone.backend.control.addFault({
    path: "/api/v1/payment-requests/*",
    kind: "status",
    status: 500
  });
  await open("Three notices, one of someone else");
  await phone.heading("Avviso di accertamento IMU 2024");
  await payButton().waitFor({ state: "detached" });
  expect(await phone.page.getByText("Errore", { exact: true }).count()).toBe(2);
});

it("over a payment, the consent is for the one tapped last, and leads back to the payment", async () => {
  const { control, korvel } = phone.backend;
  const notice = control.deliver({
    subject: "Prima rata",
    pay: { amount: 1000, reason: "Prima rata" }
  });
  const [first, last] = [
    korvel.deliver("Two F24 forms"),
    korvel.deliver("Cancelled, one notice paid")
  ];
  await phone.settled();
  await phone.tapNotification(notice.id);
  await phone.tap("Paga");
  await phone.finds("button", "Vai al pagamento");
  await phone.tapNotification(first.id);
  await phone.heading("Stai per aprire una comunicazione a valore legale");
  const asked = phone.page.waitForResponse(response =>
    response.url().endsWith(`/${last.id}/precondition`)
  );
  await phone.tapNotification(last.id);
  await asked;
  await consent();
  await phone.sees(/è stata annullata dall'ente mittente/);
  await phone.tap("Indietro");
  await phone.finds("button", "Vai al pagamento");
});

it("back closes the notices' sheet, then leaves, and nothing more is asked about them", async () => {
  const { control, korvel } = phone.backend;
  for (const subject of ["Prima rata", "Seconda rata", "Terza rata"]) {
    control.deliver({ subject, pay: { amount: 1000, reason: subject } });
  }
  korvel.deliver("Seven notices, one of someone else");
  await phone.settled();
  const { asked, letGo } = await holdChecks(3);
  const openNotice = async (subject: string) => {
    await phone.tap(new RegExp(subject));
    await phone.heading(subject);
  };
  // five are asked about at a time: with these two, the notification's last ones have to wait
  for (const subject of ["Prima rata", "Seconda rata"]) {
    await openNotice(subject);
    await phone.gesture("goBack");
  }
  await agree();
  await phone.finds("button", /87,33 €/);
  await phone.tap("Vai al pagamento");
  await phone.heading("Quale avviso vuoi pagare?");
  await phone.gesture("goBack");
  await phone.heading(/Rateizzazione/);
  await phone.gesture("goBack");
  await phone.finds("tab", "Messaggi");
  expect(asked).toHaveLength(6);
  letGo();
  await openNotice("Terza rata");
  await phone.finds("button", /10,00 €/);
  expect(asked).toHaveLength(7);
});

it("of a cancelled one nothing can be paid or opened, and a paid notice says so", async () => {
  await open("Cancelled, one notice paid");
  await phone.sees(/è stata annullata dall'ente mittente\. .+ rimborso/);
  await phone.finds("group", /Verbale di accertamento V-4102\.pdf/);
  expect(await payButton().count()).toBe(0);
  expect(await phone.page.getByText("Modelli F24").count()).toBe(0);
  await phone.tap(/^Codice avviso/);
  await phone.heading("Questo avviso è stato già pagato!");
  await phone.tap("Chiudi");
  await phone.heading("Verbale di accertamento V/4102");
});

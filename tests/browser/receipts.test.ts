/** What was paid: from the payments tab to a receipt and its document. */
import { mariaRossi } from "@/../backends/data/citizens";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

const paids = "/wallet/bizevents/notices-service-jwt/v1/paids";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap("Pagamenti");
  await phone.sees("Vedi tutte");
});
afterEach(() => phone.close());

it("loads the receipts as they are scrolled, each page once", async () => {
  const { control } = phone.backend;
  control.addFault({ path: paids, kind: "status", status: 500, times: 1 });
  await phone.tap("Vedi tutte");
  await phone.sees("Mostra precedenti");
  await phone.tap("Riprova");
  await phone.scrollUntil("receipts", phone.finds("button", "Mostra precedenti"));
  const list = phone.page.getByTestId("receipts");
  await list.evaluate(element => {
    element.scrollTop = 0;
  });
  await phone.heading("Ricevute Tallix");
  const pages = control.requests(paids).filter(({ query }) => query.includes("size=10"));
  expect(pages.map(({ status }) => status)).toEqual([500, 200, 200, 200]);
});

it("opens the document of the receipt in front, and shares it under its name", async () => {
  const { control, payments } = phone.backend;
  const [first] = payments.state.receipts.get(mariaRossi) ?? [];
  const document = `${paids}/*/pdf`;
  const answer = holdAnswer(control, { path: document, times: 1 });
  await phone.tap(/^Regione Valsole; /);
  await phone.finds("button", /26,90 €/);
  const late = phone.page.waitForResponse(/pdf$/);
  await phone.tap("Ottieni ricevuta");
  await phone.gesture("goBack");
  await phone.tap(/^Azienda Sanitaria Valsole Nord; /);
  await phone.finds("button", /234,00 €/);
  answer();
  await late;
  control.addFault({ path: document, kind: "status", status: 500, times: 1 });
  await phone.tap("Ottieni ricevuta");
  await phone.sees("Non è stato possibile recuperare la ricevuta.");
  await phone.gesture("goBack");

  await phone.tap(/^Regione Valsole; /);
  await phone.tap("Ottieni ricevuta");
  await phone.tap("Salva o condividi");
  await phone.sees(`ricevuta-${first?.paidAt.slice(0, 10)}.pdf`);
});

it("keys turn the pages of a receipt for several notices", async () => {
  await phone.tap(/^Pagamento multiplo; /);
  await phone.tap("Ottieni ricevuta");
  await phone.sees("Pagina 1 di 3");
  const document = phone.page.getByLabel("Anteprima del documento PDF");
  await document.locator("> :not([inert])").focus();
  await phone.page.keyboard.press("ArrowRight");
  await phone.sees("Pagina 2 di 3");
  await document.locator("> :focus", { hasText: "Mensa scolastica, rata 2" }).waitFor();
});

it("older payments come at the second try, without those that failed", async () => {
  const { control } = phone.backend;
  const path = "/payment-manager/v1/transactions";
  control.addFault({ path, kind: "offline", times: 1 });
  await phone.tap("Vedi tutte");
  await phone.scrollUntil("receipts", phone.finds("button", "Mostra precedenti"));
  await phone.tap("Mostra precedenti");
  await phone.tap("Riprova");
  const list = "older_transactions";
  await phone.scrollUntil(list, phone.finds("button", /17 maggio 2023/));
  const rows = phone.page.getByTestId(list).getByRole("button", { name: /€$/ });
  expect(await rows.count()).toBe(32);
  const starts = control.requests(path).map(({ query }) => /start=\d+/.exec(query)?.[0]);
  expect(starts).toEqual(["start=0", "start=0", "start=10", "start=20", "start=30"]);

  await rows.first().click();
  await phone.heading("Dettaglio operazione");
  await phone.sees(/1,00 € di commissione, applicata da Banca di Valsole/);
  await phone.tap(/^Mensa scolastica, ottobre/);
  await phone.sees("Oggetto del pagamento");
});

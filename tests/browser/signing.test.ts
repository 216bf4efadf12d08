/** Reading the documents of a signing, and choosing where to sign. */
import { mariaRossi } from "@/../backends/data/citizens";
import { untilDelivered } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
});
afterEach(() => phone.close());

const followLink = () =>
  phone.gesture("followLink", "zelvoit://kesto/main?signatureRequestId=01J0SIGNATURE");
const checkbox = (name: RegExp) => phone.finds("checkbox", name);

/** Goes from the first page of a document to its last, and on. */
const read = async (document: number, pages: number) => {
  await phone.sees(`Documento ${document} di 3`);
  await phone.sees(`Pagina 1 di ${pages}`);
  await phone.rest();
  // a hasty second press doesn't skip it
  await (await phone.finds("button", "Continua")).dblclick();
  await phone.sees(`Pagina ${pages} di ${pages}`);
  await phone.tap("Vai alla firma");
};

it("leads from the message to the signature, and the signed documents come", async () => {
  phone.backend.state.handlingMs = 0;
  await phone.tap(/orto 27/);
  await phone.tap("Leggi e firma");
  await read(1, 8);
  await phone.heading("Firma qui");
  await phone.tap("Vedi sul documento");
  await phone.sees("Pagina 7 di 8");
  await phone.sees(/Art\. 7 - Il Comune può riprendere l'orto/);
  // a page is no picture to take away
  const taken = await phone.page.evaluateHandle(() => {
    const events: Array<string> = [];
    for (const name of ["selectstart", "dragstart"]) {
      document.addEventListener(name, () => events.push(name));
    }
    return events;
  });
  const reader = phone.page.locator("section").filter({ visible: true }).last();
  await reader.dblclick({ position: { x: 200, y: 10 } });
  await reader.hover();
  await phone.page.mouse.down();
  await phone.page.mouse.move(100, 300, { steps: 5 });
  await phone.page.mouse.up();
  expect(await taken.jsonValue()).toEqual([]);
  await phone.tap("Torna alle firme");
  await (await checkbox(/articolo 7/)).click();
  await (await checkbox(/scambio dei semi/)).click();
  await phone.tap("Continua");
  await read(2, 40);
  await phone.heading("Firma l’intero documento");
  await phone.tap("Firma");
  await read(3, 2);
  await phone.heading("Firma qui");
  await phone.tap("Firma");
  await phone.heading("Vuoi condividere questi dati?");
  await phone.tap("Ok");
  await phone.heading("Ci siamo quasi!");
  for (const clause of [/Dichiaro/, /Approvo/, /Chiedo/]) {
    await (await checkbox(clause)).click();
  }
  await phone.tap("informativa sulla privacy");
  await phone.heading("Anteprima");
  await (await phone.finds("button", "Indietro")).dblclick();
  await phone.tap("Continua");
  await phone.heading("Firma i documenti");
  await phone.enterCode();
  await phone.heading("Fatto!");
  expect(phone.backend.kesto.state.signatures).toHaveLength(1);

  const maria = phone.backend.state.citizens.get(mariaRossi)!;
  await phone.tapNotification((await untilDelivered(maria, "Documenti firmati")).id);
  await phone.tap("Concessione di un orto urbano.pdf");
  await phone.page.getByLabel("Anteprima del documento PDF").waitFor();
  await followLink();
  await phone.heading("Hai già firmato questi documenti");
  await phone.sees(/messaggio intitolato “Documenti firmati”/);
});

it("stays where it was when its message leads there again, and shows no document for another", async () => {
  await followLink();
  await read(1, 8);
  await (await checkbox(/articolo 7/)).click();
  await (await checkbox(/scambio dei semi/)).click();
  const { messages } = phone.backend.state.citizens.get(mariaRossi)!;
  const followMessage = async () => {
    await phone.tapNotification(messages.find(({ subject }) => /orto 27/.test(subject))!.id);
    await phone.tap("Leggi e firma");
  };
  await followMessage();
  await phone.heading("Firma qui");
  for (const field of [/articolo 7/, /scambio dei semi/, /Accetto la concessione/]) {
    expect(await (await checkbox(field)).isChecked()).toBe(true);
  }

  const { control } = phone.backend;
  control.addFault({ path: "/sign-files/*RULES/*", kind: "status", status: 403 });
  await phone.tap("Continua");
  await phone.heading("C’è un problema sui nostri sistemi");
  expect(
    await phone.page
      .getByText(/Vai alla firma|Pagina/)
      .filter({ visible: true })
      .count()
  ).toBe(0);
  control.clearFaults();
  await phone.tap("Riprova");
  await phone.sees("Pagina 1 di 40");

  // whoever reads for long has links that open nothing any more
  phone.backend.kesto.expireLinks();
  await read(2, 40);
  await phone.tap("Firma");
  await phone.sees("Documento 3 di 3");
  await phone.sees("Pagina 1 di 2");
  await phone.gesture("goBack");
  await phone.sees("Pagina 40 di 40");

  // another text than the one that was read
  phone.backend.kesto.replaceDocument("contract");
  await phone.gesture("goBack");
  await phone.gesture("goBack");
  await phone.sees("Pagina 1 di 8");

  await read(1, 8);
  await phone.heading("Firma qui");
  // on another phone
  phone.backend.kesto.change("SIGNED");
  await followMessage();
  await phone.heading("Hai già firmato questi documenti");
});

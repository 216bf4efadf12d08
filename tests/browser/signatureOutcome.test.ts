/** The last steps of a signing: the provider's document, its clauses, and what became of the signature. */
import { DeferredPromise } from "@/core/deferred";
import type { SigningInput } from "@/features/kesto/api/records";
import { type OpenPhone, openPhone } from "./phone";

const SIGNATURES = "/api/v1/sign/signatures";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
});
afterEach(() => phone.close());

/** From the first document to the provider's clauses. */
const readAll = async () => {
  for (const document of [1, 2, 3]) {
    await phone.sees(`Documento ${document} di 3`);
    await phone.tap("Continua");
    await phone.tap("Vai alla firma");
    await phone.heading(/^Firma (qui|l’intero documento)$/);
    if (document === 1) {
      await (await phone.finds("checkbox", /articolo 7/)).check();
    }
    await phone.tap(document === 1 ? "Continua" : /^Firma$/);
  }
  await phone.heading("Vuoi condividere questi dati?");
  await phone.tap("Ok");
};

const acceptAndSign = async () => {
  for (const clause of [/Dichiaro/, /Approvo/, /Chiedo/]) {
    await (await phone.finds("checkbox", clause)).check();
  }
  await phone.tap("Continua");
  await phone.heading("Autorizza l'operazione");
  await phone.enterCode();
};

const comeBackAfter40Seconds = async () => {
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 40_000 });
  await phone.gesture("openApp");
  await phone.unlock();
};

it("waits for the provider's document, tries again when told to, and never signs twice", async () => {
  const { kesto, control } = phone.backend;
  kesto.state.filledDocument = "never";
  kesto.state.signatureAnswer = "failed";
  const sent: Array<SigningInput> = [];
  const { e1: released, e2: letGo } = DeferredPromise<void>();
  await phone.page.route(`**${SIGNATURES}`, async route => {
    sent.push(route.request().postDataJSON());
    await released;
    await route.continue();
  });
  await phone.gesture("followLink", "zelvoit://kesto/main?signatureRequestId=01J0SIGNATURE");
  await readAll();
  await comeBackAfter40Seconds();
  for (const document of kesto.state.filledDocuments.values()) {
    document.readsUntilReady = 0;
  }
  const asked = phone.page.waitForRequest(`**${SIGNATURES}`);
  await acceptAndSign();
  await asked;
  // nothing leads away while it is being signed
  await phone.gesture("goBack");
  await phone.gesture("followLink", "zelvoit://kesto/main?signatureRequestId=01J0SIGNATURE");
  letGo();
  await phone.heading("La firma non è andata a buon fine");

  kesto.state.filledDocument = "ready";
  kesto.state.signatureAnswer = "lost";
  await phone.tap("Riprova");
  await readAll();
  await acceptAndSign();
  await phone.heading("La firma è in elaborazione");
  expect(control.requests(SIGNATURES, "POST")).toHaveLength(2);
  expect(sent.map(({ qtsp_clauses }) => qtsp_clauses.nonce)).toEqual([
    ...kesto.state.nonces.keys()
  ]);
  expect(
    sent.map(({ qtsp_clauses }) => atob(qtsp_clauses.filled_document_url).split("/").at(-1))
  ).toEqual([...kesto.state.filledDocuments.keys()]);
  await phone.gesture("goBack");
  await phone.finds("tab", "Messaggi");
});

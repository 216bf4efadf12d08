/** What the citizen sees when the backends fail, and how the road goes on. */
import { mariaRossi } from "@/../backends/data/citizens";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
afterEach(() => phone.close());

const fail = (path: string, method = "GET") =>
  phone.backend.control.addFault({ path, method, kind: "status", status: 500, times: 1 });

/** back in the list once the message's page has gone */
const leaveMessage = async () => {
  await phone.sees("Mostra altri dati");
  await phone.gesture("goBack");
  await phone.page.getByText("Mostra altri dati").waitFor({ state: "detached" });
};

it("loads what failed when asked again, and says that a slow logout is under way", async () => {
  phone = await openPhone({ signedIn: true });
  const { control } = phone.backend;
  fail("/api/v1/profile");
  fail("/api/v1/messages");
  await phone.page.reload();
  await phone.settled();
  await phone.sees("Non è stato possibile caricare i messaggi");
  await phone.tap("Riprova");

  fail("/api/v1/payment-requests/*");
  await phone.tap(/TARI/);
  await phone.finds("button", /Errore/);
  await leaveMessage();

  await phone.tap(/comunicazione a valore legale/);
  await phone.heading("Stai per aprire una comunicazione a valore legale");
  fail("/api/v1/third-party-messages/*");
  await phone.tap("Continua");
  await phone.heading("Non è stato possibile recuperare i dettagli del messaggio");
  await phone.tap("Riprova");
  await phone.heading("Verbale di accertamento V/4471");
  await leaveMessage();

  // a second press within moments would count as the first
  await phone.gesture("changeSettings", { clockOffset: 1000 });
  await phone.tap(/TARI/);
  await phone.finds("button", /^Paga$/);
  await leaveMessage();

  const answer = holdAnswer(control, { path: "/logout" });
  await phone.tap("Impostazioni");
  await phone.tap("Esci da Zelvo");
  await phone.tap(/^Esci$/);
  await phone.heading("Stai uscendo da Zelvo");
  answer();
  await phone.sees("Entra con SPID");
});

it("takes up what an expired session interrupted, once", async () => {
  phone = await openPhone({ signedIn: true });
  const { control, state } = phone.backend;
  const logInAgain = async () => {
    await phone.tap("Accedi");
    await phone.enterCode();
  };
  await phone.settled();

  await phone.expireSessionAt("**/message-status");
  await phone.hold(/TARI/);
  await phone.tap(/Un nuovo referto/);
  await phone.tap(/^Archivia$/);
  await logInAgain();
  await phone.sees("Operazione riuscita!");
  const moved = state.citizens
    .get(mariaRossi)!
    .messages.filter(({ subject, isArchived }) => isArchived && /TARI|referto/.test(subject));
  expect(moved).toHaveLength(2);

  // the request after the message's own
  control.addFault({
    path: "/api/v1/third-party-messages/*",
    kind: "status",
    status: 401,
    times: 1
  });
  await phone.tap(/I certificati che hai chiesto/);
  await logInAgain();
  await phone.heading("I certificati che hai chiesto sono pronti");

  await phone.expireSessionAt("**/attachments/**");
  await phone.tap("Certificato di residenza.pdf");
  await logInAgain();
  const preview = phone.page.getByLabel("Anteprima del documento PDF");
  await preview.waitFor();
  await phone.gesture("goBack");

  control.addFault({ path: "*/attachments/*", kind: "malformed", times: 1 });
  await phone.tap(/^Stato di famiglia/);
  await phone.heading("L’anteprima non è disponibile");
  await phone.gesture("goBack");
  await phone.tap(/^Stato di famiglia/);
  await preview.waitFor();
});

it("doesn't call failed what the backend did, though its answer got lost", async () => {
  phone = await openPhone();
  await phone.logIn("Marco Esposito");
  await phone.tap("Condividi");
  await phone.chooseCode();
  await phone.tap("Non ora");
  const { control, state } = phone.backend;
  control.addFault({
    path: "/api/v1/profile",
    method: "POST",
    kind: "status",
    status: 401,
    times: 1
  });
  const label = "Indirizzo email personale";
  await phone.tap("Modifica email");
  await phone.type(label, "");
  await phone.page.keyboard.type("marco@casa.example", { delay: 30 });
  await phone.tap(/^Continua$/);
  await phone.tap("Accedi");
  await phone.enterCode();
  // what was typed is still there
  await phone.finds("button", /^Continua$/);
  expect(await phone.page.getByLabel(label).inputValue()).toBe("marco@casa.example");
  // nobody was told of a mail to the old address
  expect(state.log.filter(({ path }) => path.endsWith("email-validation-process"))).toEqual([]);

  control.addFault({
    path: "/api/v1/profile",
    method: "POST",
    kind: "offline",
    afterWork: true,
    times: 1
  });
  await phone.tap(/^Continua$/);
  await phone.heading("Ti abbiamo inviato un’email");
  expect(state.faults).toEqual([]);
});

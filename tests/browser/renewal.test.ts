/** Every unlock after a while away renews the session. What was under way goes on. */
import type { Route } from "playwright-core";
import { mariaRossi } from "@/../backends/data/citizens";
import { DeferredPromise } from "@/core/deferred";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
});
afterEach(() => phone.close());

it("loads, downloads and moves to the archive outlast the renewed session, each asked for once", async () => {
  const { page, backend } = phone;
  let clockOffset = 0;
  /** Whoever asks for this is answered only after an unlock and the renewal that follows it. */
  const renewDuring = async (path: RegExp, ask: () => Promise<void>) => {
    const { e1: released, e2: answer } = DeferredPromise<void>();
    const handler = async (route: Route) => {
      const response = await route.fetch();
      await released;
      await route.fulfill({ response });
    };
    await page.route(path, handler, { times: 1 });
    const asked = page.waitForRequest(path);
    await ask();
    await asked;
    clockOffset += 31_000;
    await phone.gesture("moveAppTo", "background");
    await phone.gesture("changeSettings", { clockOffset });
    await phone.gesture("openApp");
    // the renewed session starts anew
    const restarted = page
      .waitForResponse(/\/fast-login$/)
      .then(() => page.waitForResponse(/\/profile$/));
    await phone.unlock();
    await restarted;
    answer();
  };
  await phone.settled();
  await phone.hold(/TARI/);
  const since = backend.control.requests("*").length;

  await renewDuring(/\/message-status$/, () => phone.tap(/^Archivia$/));
  await phone.sees("Operazione riuscita!");
  await renewDuring(/\/messages\?.*archived=true/, () => phone.tap("Archiviati"));
  await phone.finds("button", /TARI/);
  await phone.tap(/^Ricevuti$/);

  await phone.tap(/I certificati che hai chiesto/);
  await renewDuring(/\/attachments\//, () => phone.tap("Certificato di residenza.pdf"));
  await page.getByLabel("Anteprima del documento PDF").waitFor();

  const asked = backend.control.requests("*").slice(since);
  const count = (path: RegExp, method = "GET") =>
    asked.filter(request => request.method === method && path.test(request.path + request.query))
      .length;
  expect({
    lists: count(/^\/api\/v1\/messages\?.*archived=true/),
    moves: count(/\/message-status$/, "PUT"),
    documents: count(/\/attachments\//),
    renewals: count(/\/fast-login$/, "POST")
  }).toEqual({ lists: 1, moves: 2, documents: 1, renewals: 3 });
});

it("who waits for the e-mail goes on there once the session is renewed, unless the address is confirmed by then", async () => {
  const { profile, state, control } = phone.backend;
  const isConfirmed = (is_email_validated: boolean) =>
    profile.change(state.citizens.get(mariaRossi)!, { is_email_validated });
  isConfirmed(false);
  // the e-mail never arrives: nothing confirms the address by itself
  control.addFault({ path: "/api/v1/email-validation-process", kind: "status", status: 202 });
  await phone.unlock();
  await phone.tap("Sì, conferma");
  await phone.heading("Ti abbiamo inviato un’email");
  control.expireSessions();
  const restarted = phone.page
    .waitForResponse(/\/fast-login$/)
    .then(() => phone.page.waitForResponse(/\/profile$/));
  await phone.tap("Accedi");
  await phone.unlock();
  await restarted;
  await phone.tap("Non è corretto?");
  await phone.type("Indirizzo email personale", "maria@casa.example");
  await phone.tap(/^Continua$/);
  await phone.heading("Ti abbiamo inviato un’email");

  control.expireSessions();
  isConfirmed(true);
  await phone.tap("Accedi");
  await phone.unlock();
  await phone.tap("Archiviati");
  await phone.sees("Acque di Valsole S.p.A.");
});

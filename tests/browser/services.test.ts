/** From the services tab to a service, through lists that load as they are scrolled. */
import { DeferredPromise } from "@/core/deferred";
import { type OpenPhone, openPhone } from "./phone";

const NATIONAL = "national_institutions";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap("Servizi");
  await phone.sees("Agenzia Nazionale del Territorio");
});
afterEach(() => phone.close());

it("leads to any service of a body that three letters find", async () => {
  const search = "Cerca tra tutti i servizi locali";
  await phone.scrollUntil(NATIONAL, phone.finds("button", search));
  await phone.tap(search);
  await phone.type("Cerca un ente", "pre");
  await phone.tap("Istituto Nazionale della Previdenza");
  await phone.sees("46 servizi disponibili");
  const last = "Visite mediche di controllo - Sede Centro";
  await phone.scrollUntil("institution_services", phone.finds("button", last));
  await phone.tap(last);
  await phone.heading(last);
  await phone.gesture("goBack");
  await phone.finds("button", last);
});

it("shows each body once, though the session was renewed while they loaded", async () => {
  const { control } = phone.backend;
  const { e1: released, e2: letGo } = DeferredPromise<void>();
  await phone.page.route(/offset=10/, async route => {
    await released;
    await route.continue();
  });
  const asked = phone.page.waitForRequest(/offset=10/);
  // one flick, down to the last row
  await phone.page.getByTestId(NATIONAL).evaluate(list => {
    list.scrollTop = list.scrollHeight;
  });
  await asked;
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 31_000 });
  await phone.gesture("openApp");
  // from then on the token that the request bears has ended
  const renewed = phone.page.waitForResponse(/\/fast-login$/);
  await phone.unlock();
  await renewed;
  letGo();

  await phone.finds("button", "Garante dei Consumatori");
  const list = phone.page.getByTestId(NATIONAL);
  let rows: ReadonlyArray<string> = [];
  // the tab may be out of reach for a moment while the renewed session starts
  while (rows.length < 20) {
    const names = await list.getByRole("button").allTextContents();
    rows = names.slice(names.indexOf("Agenzia Nazionale dei Tributi"));
  }
  expect([rows.length, new Set(rows).size]).toEqual([20, 20]);
  expect(control.requests("/api/v2/institutions").map(({ status }) => status)).toEqual([
    200, 401, 200
  ]);
});
